using Torvik.Content.Hero;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Fills the assets of items: ten levels between two numbers, in even steps.</summary>
internal static class Gear
{
    private const int Levels = 10;

    public static void Fill<TStats>(
        this InventoryItem item,
        string id,
        InventoryItemCostTable tier,
        InventoryItemType type,
        Template model,
        InventoryItemUpgrades<TStats> upgrades,
        Func<float, TStats> row
    )
        where TStats : IComparableStats<TStats>
    {
        item.Id = item.Icon = id;
        item.Type = type;
        item.Model = model;
        item.Upgrades = upgrades;
        upgrades.Name = item.Name;
        upgrades.Id = id;
        upgrades.CostTable = tier;
        upgrades.Rows = [.. Enumerable.Range(0, Levels).Select(level => row(level / (Levels - 1f)))];
    }

    /// <summary>For armour: it gives health and takes a part of each hit.</summary>
    public static void FillArmour(
        this InventoryItem item,
        InventoryItemType type,
        string id,
        InventoryItemCostTable tier,
        Template model,
        (float, float) health,
        (float, float) hitReduction
    ) =>
        item.Fill(
            id,
            tier,
            type,
            model,
            new InventoryItemUpgradesArmor(),
            part => new InventoryArmorStats { Health = health.WholeAt(part), HitReduction = hitReduction.WholeAt(part) }
        );

    /// <param name="range">The values at the first level and at the last.</param>
    /// <param name="part">How far the level is on that way, from 0 to 1.</param>
    public static float At(this (float First, float Last) range, float part) =>
        MathF.Round(float.Lerp(range.First, range.Last, part), 3);

    public static int WholeAt(this (float First, float Last) range, float part) =>
        (int)MathF.Round(float.Lerp(range.First, range.Last, part));

    /// <summary>A thing that bends with the body of its wearer.</summary>
    public static GameObject Wear(Model model, InventoryItemPrefab prefab) =>
        new()
        {
            new SkinnedRenderer { Model = model, Surface = PlayerEffects.Edge() },
            prefab,
        };
}
