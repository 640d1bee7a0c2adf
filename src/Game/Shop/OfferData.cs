using System.Text.Json.Serialization;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Levels;

namespace Torvik.Shop;

/// <summary>
/// Contents and price of an offer, in the form of remote values and codes. All names in it belong to things that this
/// game has.
/// </summary>
public sealed class OfferData
{
    /// <summary>The highest amount of a currency, and the highest price.</summary>
    private const int MostMoney = 1_000_000;

    /// <summary>The highest amount of everything else.</summary>
    private const int MostThings = 1000;

    public List<CountedId> Items { get; set; } = [];
    public List<CountedId> Currencies { get; set; } = [];
    public List<Pool> RandomItems { get; set; } = [];
    public List<CountedId> Upgrades { get; set; } = [];

    /// <summary>Levels that it brings at once, without experience.</summary>
    public List<CountedId> Levels { get; set; } = [];

    /// <summary>The price; null keeps the present one.</summary>
    public int? Price { get; set; }

    /// <summary>The icon of the whole offer; empty for that of its first part.</summary>
    public string CustomIcon { get; set; } = "";

    /// <summary>
    /// Reads the description. A single fault makes all of it invalid. Otherwise the rest of a bundle would be sold at
    /// the price of the whole.
    /// </summary>
    /// <param name="name">The name of the owner, for the log.</param>
    /// <returns>Null if the description can't be used.</returns>
    public OfferContents? Read(string name)
    {
        var faults = FindFaults().ToList();
        if (faults.Count == 0)
            return new OfferContents(ReadItems(), Price, FindIcon(name));
        GameLog.Current.Warning($"The description of '{name}' is left out: {string.Join(", ", faults)}.");
        return null;
    }

    /// <summary>Describes present contents, for people who write another description from them.</summary>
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

    /// <returns>Empty if the game has no such icon: the offer is worth the same without it.</returns>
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

    /// <summary>A pool of things of which some are drawn at random.</summary>
    public sealed class Pool
    {
        public List<PoolItem> Items { get; set; } = [];

        /// <summary>The number of draws.</summary>
        public int Amount { get; set; } = 1;

        /// <summary>The rarity of the whole pool, which gives it its colours.</summary>
        [JsonPropertyName("rarityID")]
        public int RarityId { get; set; }

        /// <summary>The rarity; null for the lowest, which is also the default.</summary>
        internal Rarity? Rarity => RarityId > 0 ? (Rarity)RarityId : null;

        /// <summary>
        /// Describes a random draw. If its cards change with the player's progress, the present ones are described.
        /// </summary>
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

        /// <summary>How likely it is, compared with the others of the pool.</summary>
        public int Chance { get; set; } = 1;
    }
}

/// <summary>The result of reading a description.</summary>
/// <param name="Items">The new contents; empty to keep the present ones.</param>
/// <param name="Price">The new price; null to keep the present one.</param>
/// <param name="Icon">The icon of the whole offer; empty for that of its first part.</param>
public sealed record OfferContents(IReadOnlyList<OfferItem> Items, int? Price, string Icon);
