namespace Torvik.Items;

/// <summary>All equipment that can be found, and what the player has of it.</summary>
public sealed class InventoryItemsCollection : ConfigAssetSingleton<InventoryItemsCollection>
{
    public enum OwnershipStatus
    {
        Ignore,
        Own,
        NotOwn,
    }

    public enum EquipStatus
    {
        Ignore,
        Equipped,
        NotEquipped,
    }

    public IReadOnlyList<InventoryItem> List { get; set; } = [];

    public List<InventoryItem> Get(FilterOptions options) => [.. List.Where(options.IsPassing)];

    /// <summary>Sorts items: first the one that the player wears, then the rarest.</summary>
    public static List<InventoryItem> Sort(IEnumerable<InventoryItem> items)
    {
        List<InventoryItem> sorted = [.. items.OrderByDescending(item => item.Rarity)];
        var worn = sorted.FindIndex(static item => item.IsWorn);
        if (worn > 0)
        {
            var item = sorted[worn];
            sorted.RemoveAt(worn);
            sorted.Insert(0, item);
        }
        return sorted;
    }

    public InventoryItem? GetItemById(string id) => List.FirstOrDefault(item => item.Id == id);

    public List<InventoryItem> GetItemsNotOwned() => Sort(Get(new() { OwnershipStatus = OwnershipStatus.NotOwn }));

    public List<InventoryItem> GetOwnedByType(params InventoryItemType[] types) =>
        Sort(Get(new() { OwnershipStatus = OwnershipStatus.Own, Types = types }));

    public List<InventoryItem> GetOwnedItemsNotEquipped() =>
        Sort(Get(new() { OwnershipStatus = OwnershipStatus.Own, EquipStatus = EquipStatus.NotEquipped }));

    public int GetOwnedItemsCount() => List.Count(item => item.Upgrades.HasItem);

    public bool OwnsItemWithRarity(Rarity rarity) =>
        Get(new() { OwnershipStatus = OwnershipStatus.Own, Rarity = rarity }).Count > 0;

    public bool IsAnyNewItemWithType(InventoryItemType type) =>
        List.Any(item => item.Type == type && item.Upgrades is { HasItem: true, IsNew: true });

    /// <summary>
    /// Draws an item of a rarity, whether the player owns it or not, but never one on its last level.
    /// </summary>
    /// <returns>Null if there is none to draw.</returns>
    public InventoryItem? GetRandomItemFromRarity(Rarity rarity, params InventoryItem[] exclude)
    {
        var candidates = Get(
            new()
            {
                Rarity = rarity,
                ExcludeItems = exclude,
                ExcludeMaxedCards = true,
            }
        );
        return candidates.Count > 0 ? Dice.Pick(candidates) : null;
    }

    /// <summary>Draws one item of each kind, whether the player owns it or not.</summary>
    public List<InventoryItem> GetRandomItemForEachType() =>
        [.. List.GroupBy(item => item.Type).Select(kind => Dice.Pick(kind.ToList()))];

    /// <summary>Conditions for items. Without any change every item passes.</summary>
    public readonly record struct FilterOptions()
    {
        public OwnershipStatus OwnershipStatus { get; init; }

        public EquipStatus EquipStatus { get; init; }

        /// <summary>The kinds that pass; empty for all.</summary>
        public IReadOnlyList<InventoryItemType> Types { get; init; } = [];

        public IReadOnlyList<InventoryItem> ExcludeItems { get; init; } = [];

        public Rarity? Rarity { get; init; }

        /// <summary>True to leave out items on their last level.</summary>
        public bool ExcludeMaxedCards { get; init; }

        public bool IsPassing(InventoryItem item) =>
            (
                OwnershipStatus == OwnershipStatus.Ignore
                || item.Upgrades.HasItem == (OwnershipStatus == OwnershipStatus.Own)
            )
            && (EquipStatus == EquipStatus.Ignore || item.IsWorn == (EquipStatus == EquipStatus.Equipped))
            && (Types.Count == 0 || Types.Contains(item.Type))
            && (Rarity == null || item.Rarity == Rarity)
            && !(ExcludeMaxedCards && item.Upgrades.IsMaxLevel)
            && !ExcludeItems.Contains(item);
    }
}
