using Torvik.Economy;
using Torvik.Items;

namespace Torvik.Shop;

/// <summary>Contents and price of an offer as remote values and codes write them.</summary>
public sealed class OfferData
{
    public List<CountedId> Items { get; set; } = [];
    public List<CountedId> Currencies { get; set; } = [];
    public List<Pool> RandomItems { get; set; } = [];
    public List<CountedId> Upgrades { get; set; } = [];
    public int Price { get; set; }

    /// <summary>Of the offer as a whole; empty for that of its first part.</summary>
    public string CustomIcon { get; set; } = "";

    public sealed class CountedId
    {
        public string Id { get; set; } = "";
        public int Amount { get; set; } = 1;
    }

    /// <summary>Some of it, by chance.</summary>
    public sealed class Pool
    {
        public List<PoolItem> Items { get; set; } = [];

        /// <summary>Of draws.</summary>
        public int Amount { get; set; } = 1;

        internal RandomItems Read()
        {
            var entries = Items.FindAll(static entry => entry.Chance > 0 && Item(entry.ItemId) != null);
            var all = Math.Max(1, entries.Sum(static entry => entry.Chance));
            return new RandomItems(Draw, ChanceOf, Amount);

            GameItem? Draw()
            {
                var place = Dice.Range(0, all);
                var drawn = entries.Find(entry => (place -= entry.Chance) < 0);
                return drawn == null ? null : new GameItem(Item(drawn.ItemId)!, drawn.Amount);
            }

            float ChanceOf(Rarity rarity) =>
                entries.Where(entry => Item(entry.ItemId)!.Rarity == rarity).Sum(static entry => entry.Chance)
                / (float)all;
        }
    }

    public sealed class PoolItem
    {
        public string ItemId { get; set; } = "";
        public int Amount { get; set; } = 1;

        /// <summary>Compared with the others of the pool.</summary>
        public int Chance { get; set; } = 1;
    }

    /// <summary>What this version of the game does not know is left out, before anybody pays for it.</summary>
    public IReadOnlyList<OfferItem> ReadItems() =>
        [
            .. Known(Items, one => Item(one.Id) is { } item ? new GameItem(item, one.Amount) : null),
            .. Known(
                Currencies,
                static one =>
                    CurrencyConfig.Instance.List.FirstOrDefault(node => node.Id == one.Id) is { } node
                        ? new CurrencyItem(node, one.Amount)
                        : null
            ),
            .. RandomItems.Select(static pool => pool.Read()),
            .. Known(
                Upgrades,
                static one =>
                    Assets.All<UpgradeNode>().FirstOrDefault(node => node.Id == one.Id) is { } node
                        ? new UpgradeLevels(node, one.Amount)
                        : null
            ),
        ];

    private static IEnumerable<OfferItem> Known(List<CountedId> all, Func<CountedId, OfferItem?> read)
    {
        foreach (var one in all)
        {
            if (read(one) is { } item)
                yield return item;
            else
                GameLog.Current.Warning($"An offer holds '{one.Id}', which this game does not know.");
        }
    }

    private static InventoryItem? Item(string id) => InventoryItemsCollection.Instance.GetItemById(id);
}
