using System.Text.Json.Serialization;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Levels;

namespace Torvik.Shop;

/// <summary>
/// Contents and price of an offer as remote values and codes write them. All names in it are those of things that this game
/// has.
/// </summary>
public sealed class OfferData
{
    /// <summary>Of a currency, and of a price.</summary>
    private const int MostMoney = 1_000_000;

    /// <summary>Of everything else.</summary>
    private const int MostThings = 1000;

    public List<CountedId> Items { get; set; } = [];
    public List<CountedId> Currencies { get; set; } = [];
    public List<Pool> RandomItems { get; set; } = [];
    public List<CountedId> Upgrades { get; set; } = [];

    /// <summary>Levels that it brings at once. Otherwise experience brings them.</summary>
    public List<CountedId> Levels { get; set; } = [];

    /// <summary>Null for the one that it had.</summary>
    public int? Price { get; set; }

    /// <summary>Of the offer as a whole; empty for that of its first part.</summary>
    public string CustomIcon { get; set; } = "";

    /// <summary>
    /// A single fault makes the whole description count for nothing. Otherwise the rest of a bundle would be sold at the price
    /// of all.
    /// </summary>
    /// <param name="name">Names the owner for the log.</param>
    /// <returns>Null for one that can't be used.</returns>
    public OfferContents? Read(string name)
    {
        var faults = FindFaults().ToList();
        if (faults.Count == 0)
            return new OfferContents(ReadItems(), Price, FindIcon(name));
        GameLog.Current.Warning($"The description of '{name}' is left out: {string.Join(", ", faults)}.");
        return null;
    }

    /// <summary>The other way round, for whoever writes another description from what there is.</summary>
    internal static OfferData Of(IReadOnlyList<OfferItem> items, int price, string icon)
    {
        return new()
        {
            Items = [.. items.OfType<GameItem>().Select(static one => Count(one.Item.Id, one))],
            Currencies = [.. items.OfType<CurrencyItem>().Select(static one => Count(one.Node.Id, one))],
            RandomItems = [.. items.OfType<RandomItems>().Select(Pool.Of)],
            Upgrades = [.. items.OfType<UpgradeLevels>().Select(static one => Count(one.Node.Id, one))],
            Levels = [.. items.OfType<EarnedLevels>().Select(static one => Count(one.Node.Id, one))],
            Price = price,
            CustomIcon = icon,
        };

        static CountedId Count(string id, OfferItem item) => new() { Id = id, Amount = item.Amount };
    }

    private IEnumerable<string> FindFaults()
    {
        foreach (var one in Items.Where(static one => Item(one.Id) == null))
            yield return $"no item '{one.Id}'";
        foreach (var one in Currencies.Where(static one => Currency(one.Id) == null))
            yield return $"no currency '{one.Id}'";
        foreach (var one in Upgrades.Where(static one => Upgrade(one.Id) == null))
            yield return $"no upgrade '{one.Id}'";
        foreach (var one in Levels.Where(static one => Level(one.Id) == null))
            yield return $"no level '{one.Id}'";
        foreach (var fault in RandomItems.SelectMany(static pool => pool.FindFaults()))
            yield return fault;
        if (
            Currencies.Exists(static one => !IsAmount(one.Amount, MostMoney))
            || Items.Concat(Upgrades).Concat(Levels).Any(static one => !IsAmount(one.Amount, MostThings))
        )
            yield return "an impossible amount";
        if (Price is < 0 or > MostMoney)
            yield return $"a price of {Price}";
    }

    /// <returns>Empty for one that the game lacks: the offer is worth the same without it.</returns>
    private string FindIcon(string name)
    {
        if (CustomIcon.Length == 0 || Canvases.Current.Icons is not { } icons || icons.Find(CustomIcon) != null)
            return CustomIcon;
        GameLog.Current.Warning($"'{name}' has no icon of its own: there is no '{CustomIcon}'.");
        return "";
    }

    private IReadOnlyList<OfferItem> ReadItems() =>
        [
            .. Items.Select(static one => new GameItem(Item(one.Id)!, one.Amount)),
            .. Currencies.Select(static one => new CurrencyItem(Currency(one.Id)!, one.Amount)),
            .. RandomItems.Select(static pool => pool.Read()),
            .. Upgrades.Select(static one => new UpgradeLevels(Upgrade(one.Id)!, one.Amount)),
            .. Levels.Select(static one => new EarnedLevels(Level(one.Id)!, one.Amount)),
        ];

    private static bool IsAmount(int amount, int most) => amount > 0 && amount <= most;

    private static InventoryItem? Item(string id) => InventoryItemsCollection.Instance.GetItemById(id);

    private static CurrencyNode? Currency(string id) =>
        CurrencyConfig.Instance.List.FirstOrDefault(node => node.Id == id);

    private static LevelNode? Level(string id) => Assets.All<LevelNode>().FirstOrDefault(node => node.Id == id);

    private static UpgradeNode? Upgrade(string id) => Assets.All<UpgradeNode>().FirstOrDefault(node => node.Id == id);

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

        /// <summary>Of the pool as a whole, which gives it its colours.</summary>
        [JsonPropertyName("rarityID")]
        public int RarityId { get; set; }

        /// <summary>Null for the lowest, which is also the default.</summary>
        internal Rarity? Rarity => RarityId > 0 ? (Rarity)RarityId : null;

        /// <summary>Cards that change with the player's way are described as they are drawn now.</summary>
        internal static Pool Of(RandomItems drawn) =>
            drawn.Pool
            ?? new()
            {
                Amount = drawn.Amount,
                Items =
                [
                    .. from item in InventoryItemsCollection.Instance.List
                    group item by item.Rarity into kind
                    let chance = drawn.ChanceOf(kind.Key) / kind.Count()
                    where chance > 0
                    from item in kind
                    select new PoolItem { ItemId = item.Id, Chance = (int)MathF.Ceiling(chance * MostThings) },
                ],
            };

        internal IEnumerable<string> FindFaults()
        {
            foreach (var entry in Items.Where(static entry => Item(entry.ItemId) == null))
                yield return $"no item '{entry.ItemId}'";
            if (!IsAmount(Amount, MostThings) || Items.Exists(static entry => !IsAmount(entry.Amount, MostThings)))
                yield return "an impossible amount";
            if (Items.Count == 0 || Items.Exists(static entry => !IsAmount(entry.Chance, MostThings)))
                yield return "an impossible chance";
            if (!Enum.IsDefined((Rarity)RarityId))
                yield return $"no rarity {RarityId}";
        }

        internal RandomItems Read()
        {
            var all = Items.Sum(static entry => entry.Chance);
            return new RandomItems(Draw, ChanceOf, Amount) { Pool = this };

            GameItem Draw()
            {
                var place = Dice.Range(0, all);
                var drawn = Items.First(entry => (place -= entry.Chance) < 0);
                return new GameItem(Item(drawn.ItemId)!, drawn.Amount);
            }

            float ChanceOf(Rarity rarity) =>
                Items.Where(entry => Item(entry.ItemId)!.Rarity == rarity).Sum(static entry => entry.Chance)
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
}

/// <summary>What a description comes to.</summary>
/// <param name="Items">Empty for those that there were.</param>
/// <param name="Price">Null for the one that there was.</param>
/// <param name="Icon">The icon of the whole; empty for that of its first part.</param>
public sealed record OfferContents(IReadOnlyList<OfferItem> Items, int? Price, string Icon);
