using Torvik.Economy;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Localization;

namespace Torvik.Shop;

/// <summary>A part of an offer's contents.</summary>
public abstract record OfferItem(int Amount)
{
    /// <summary>The part as the player sees it.</summary>
    public abstract Prize Prize { get; }

    /// <summary>False if it would bring nothing now. Then it is neither promised nor given.</summary>
    public virtual bool IsOfUse => true;

    /// <summary>
    /// False if the player already has everything that it could be good for. A shelf then offers something better.
    /// </summary>
    public virtual bool IsWanted => true;

    /// <summary>Gives it to the player.</summary>
    /// <returns>What the player has got, which may have been drawn by chance.</returns>
    public abstract IReadOnlyList<OfferItem> Collect();
}

public sealed record CurrencyItem(CurrencyNode Node, int Amount) : OfferItem(Amount)
{
    public override Prize Prize => new(Node.Icon, Node.ToDisplay(Amount));

    public override IReadOnlyList<OfferItem> Collect()
    {
        Node.Add(Amount);
        return [this];
    }
}

/// <summary>Cards of a piece of equipment.</summary>
public sealed record GameItem(InventoryItem Item, int Amount = 1) : OfferItem(Amount)
{
    public override Prize Prize => new(Item.Icon, Amount > 1 ? Amount : 0, Item.Rarity);

    public override bool IsWanted => !Item.Upgrades.IsMaxLevel;

    public override IReadOnlyList<OfferItem> Collect()
    {
        Item.Upgrades.AddCard(Amount);
        return [this];
    }
}

/// <summary>Cards that are drawn by chance.</summary>
/// <param name="Draw">Draws a card; null if there is nothing to draw from.</param>
/// <param name="ChanceOf">The chance of each rarity, from 0 to 1, for players who ask before they pay.</param>
/// <param name="Amount">The number of draws.</param>
public sealed record RandomItems(Func<GameItem?> Draw, Func<Rarity, float> ChanceOf, int Amount) : OfferItem(Amount)
{
    /// <summary>The pool from which they are drawn, if that stays the same; otherwise null.</summary>
    public OfferData.Pool? Pool { get; init; }

    /// <summary>True if one draw decides over all cards.</summary>
    public bool IsOneKind { get; init; }

    public override Prize Prize => new("card", Amount) { Chances = DescribeChances(), PoolRarity = Pool?.Rarity };

    public override IReadOnlyList<OfferItem> Collect()
    {
        if (IsOneKind)
            return Draw() is { } kind ? (kind with { Amount = Amount }).Collect() : [];

        var drawn = new List<OfferItem>();
        for (var i = 0; i < Amount; i++)
        {
            if (Draw() is { } item)
                drawn.AddRange(item.Collect());
        }
        return drawn;
    }

    private string DescribeChances()
    {
        var chances = Enum.GetValues<Rarity>()
            .Select(rarity => (Name: $"rarity_{rarity}".ToLowerInvariant(), Chance: ChanceOf(rarity)))
            .Where(static one => one.Chance > 0)
            .Select(static one =>
                string.Create(
                    NumberText.Format,
                    $"{LocalizationController.GetString(one.Name)}: {one.Chance * 100:0.##}%"
                )
            );
        var amount = string.Format(
            NumberText.Format,
            LocalizationController.GetString("contains_x_items", "{0}"),
            Amount
        );
        return string.Join("   ", chances.Prepend(amount));
    }
}

/// <summary>Levels that experience would bring otherwise. Experience towards the next level stays.</summary>
public sealed record EarnedLevels(LevelNode Node, int Amount) : OfferItem(Amount)
{
    public override Prize Prize => new(Node.Icon, Amount);

    public override bool IsOfUse => Node.HasMore?.Invoke() ?? true;

    public override IReadOnlyList<OfferItem> Collect()
    {
        Node.AddExp(Node.GetRequiredExpForLevels(Amount));
        return [this];
    }
}

/// <summary>Levels of an upgrade.</summary>
public sealed record UpgradeLevels(UpgradeNode Node, int Amount) : OfferItem(Amount)
{
    public override Prize Prize => new(Node.Icon, Amount);

    public override IReadOnlyList<OfferItem> Collect()
    {
        for (var i = 0; i < Amount; i++)
            Node.BuyLevelForFree();
        return [this];
    }
}
