using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>Cards that go into one thing and make it better, be it by a part of a level.</summary>
public sealed class InventoryEnchantCalculator : FuseCalculatorBase
{
    /// <summary>The thing into which the cards go; null while there is none.</summary>
    public InventoryItem? Item { get; private set; }

    public void Begin(InventoryItem? item)
    {
        Clear();
        Item = item;
    }

    public EnchantInfo Plan()
    {
        var upgrades = Item!.Upgrades;
        var (level, dust) = (upgrades.Level, upgrades.InvestedDust + Sum);
        for (; level < upgrades.MaxLevel && dust >= Need(level + 1); level++)
            dust -= Need(level + 1);

        var price = upgrades.GetUpgradeCostToLevel(level);
        if (level == upgrades.MaxLevel)
            return new EnchantInfo(level - upgrades.Level, 0, 0, price);
        var next = upgrades.CostTable.GetPriceForLevel(level + 1) * (float)dust / Need(level + 1);
        return new EnchantInfo(level - upgrades.Level, dust, Need(level + 1), price + (int)MathF.Ceiling(next));
    }

    /// <summary>Pays, takes the cards and makes the thing better. It happens as a whole or not at all.</summary>
    /// <returns>False if there are too few cards or coins.</returns>
    public bool Enchant()
    {
        var plan = Plan();
        if (Sum == 0 || !Item!.Upgrades.CostTable.PriceCurrency.CanAfford(plan.Price))
            return false;
        DataSaveManager.Instance.Together(() =>
        {
            ConsumeItems();
            Item.Upgrades.Upgrade(plan);
        });
        return true;
    }

    /// <summary>Cards of the thing itself that are spent on its levels stay in it.</summary>
    public override int GetAll(InventoryItem item) => item == Item ? 0 : base.GetAll(item);

    public override int GetUseful(InventoryItem item) =>
        (int)
            MathF.Ceiling(
                (Item!.Upgrades.GetDustCostToLevel(Item.Upgrades.MaxLevel) - Sum) / (float)GetDustPerItem(item)
            );

    public override bool CanAdd(InventoryItem item) => GetUseful(item) > 0 && base.CanAdd(item);

    private int Need(int level) => Item!.Upgrades.CostTable.GetRequiredDustForLevel(level);
}
