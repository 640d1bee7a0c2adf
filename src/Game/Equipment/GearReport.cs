using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Equipment;

/// <summary>Describes things to wear in the way that the equipment screen shows them.</summary>
internal static class GearReport
{
    public static GearSlot Slot(InventoryItemType type, bool isOpen, bool isMakingBetter)
    {
        var worn = PlayerFacade.Instance?.Inventory.Controller.GetItemForType(type);
        var card = worn is null ? null : Card(worn);
        // While cards are given away, dust means something else.
        if (!isMakingBetter && card is not null)
            card = card with { IsReady = false };
        return new GearSlot(type.Id, card, isOpen);
    }

    public static GearCard Card(InventoryItem item, bool isChosen = false)
    {
        var upgrades = item.Upgrades;
        if (!upgrades.HasItem)
            return new GearCard(item.Id, item.Rarity, 0, IsWorn: item.IsWorn, IsChosen: isChosen);
        var next = upgrades.Level + 1;
        return new GearCard(
            item.Id,
            item.Rarity,
            upgrades.Level,
            item.OwnedDust,
            upgrades.IsMaxLevel ? 0 : upgrades.GetDustCostToLevel(next),
            upgrades.Cards,
            IsWorn: item.IsWorn,
            IsNew: upgrades.IsNew && !item.IsWorn,
            IsChosen: isChosen,
            IsReady: !upgrades.IsMaxLevel && PriceOf(item, next).CanPay
        );
    }

    /// <summary>Describes the part of a thing that can still be put into a tray.</summary>
    /// <returns>Null if nothing of the thing can be given.</returns>
    public static GearCard? Offer(InventoryItem item, FuseCalculatorBase tray)
    {
        var (spare, all, worth) = (tray.GetSpare(item), tray.GetAll(item), tray.GetDustPerItem(item));
        if (spare + all == 0)
            return null;
        var isLast = spare == 0;
        return new GearCard(
            item.Id,
            item.Rarity,
            item.Upgrades.Level,
            Spare: isLast ? all : spare,
            Worth: isLast ? worth * all : worth,
            IsLast: isLast
        );
    }

    public static IReadOnlyList<TrayCard> Cards(FuseCalculatorBase tray) =>
        [
            .. tray.Items.Select(one => new TrayCard(
                one.Key.Id,
                one.Key.Rarity,
                one.Value,
                one.Value * tray.GetDustPerItem(one.Key)
            )),
        ];

    /// <param name="aimed">The level whose numbers the player looks at.</param>
    public static GearDetail Detail(InventoryItem item, int aimed)
    {
        var upgrades = item.Upgrades;
        var isMining = PlayerFacade.Instance!.Inventory.Controller.IsItemMining(item);
        var worn = PlayerFacade.Instance.Inventory.Controller.GetItemForType(item.Type);
        if (!upgrades.HasItem || upgrades.IsMaxLevel && item.IsWorn)
            return new GearDetail(
                Card(item),
                upgrades.Level,
                ItemFigures.Compare(upgrades.Stats, null, isMining),
                null
            );

        var against = item.IsWorn ? item : worn!;
        var bought = Math.Max(aimed, upgrades.Level + 1);
        var dust = upgrades.IsMaxLevel ? 0 : upgrades.GetDustCostToLevel(bought);
        return new GearDetail(
            Card(item) with
            {
                Needed = dust,
            },
            aimed,
            ItemFigures.Compare(against.Upgrades.Stats, upgrades.GetStatsByLevel(aimed), isMining),
            upgrades.IsMaxLevel ? null : PriceOf(item, bought),
            item.IsWorn ? null : against.Id,
            CanAimLower: aimed > LeastAim(item),
            CanAimHigher: aimed < upgrades.MaxLevel
        );
    }

    /// <summary>
    /// The lowest level to look at. A thing that is worn can only be compared with its own next level.
    /// </summary>
    public static int LeastAim(InventoryItem item) =>
        item.IsWorn ? Math.Min(item.Upgrades.Level + 1, item.Upgrades.MaxLevel) : item.Upgrades.Level;

    /// <summary>
    /// The price of a level in coins. If the player has too little dust, it is the price in dust instead.
    /// </summary>
    public static Cost PriceOf(InventoryItem item, int level)
    {
        var upgrades = item.Upgrades;
        var dust = upgrades.GetDustCostToLevel(level);
        return item.Type.Dust.CanAfford(dust)
            ? upgrades.CostTable.PriceCurrency.CostOf(upgrades.GetUpgradeCostToLevel(level))
            : item.Type.Dust.CostOf(dust);
    }

    /// <summary>The price of getting a card of that rarity.</summary>
    public static Cost PriceOfMerge(InventoryItemCostTable tier) => tier.PriceCurrency.CostOf(tier.Price);
}
