/*
 * Lets the local player of a running game act on a whim. A walk draws an entry of the list at
 * random and calls it inside that player's game, since the entries reach him through
 * PlayerFacade.Instance at the moment of the call. A returned text goes into the walk's story,
 * while null leaves no trace there. LetLoose is listed twice and so comes up in two draws of ten.
 */
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Items;
using Torvik.Multiplayer;
using Torvik.Skills;

namespace Bench.Play;

/// <summary>Sudden ideas of players in the middle of a match.</summary>
internal static class PlayerFancies
{
    /// <summary>Each one does something and returns a text about it; null if it can't be done now.</summary>
    public static IReadOnlyList<Func<Game, string?>> All { get; } =
    [
        static _ => Buy(Me.WeaponUpgrade.Node),
        static _ => Buy(Me.PickaxeUpgrade.Node),
        static _ => Buy(Me.BackpackUpgrade.Node),
        static _ => Me.Tea.Drink() ? "drinks" : null,
        Faint,
        LetLoose,
        LetLoose,
        Dress,
        HealFellow,
        Hire,
    ];

    private static PlayerFacade Me => PlayerFacade.Instance!;

    /// <summary>
    /// Grants the price beforehand, so an empty purse can't be what stops the purchase, and then
    /// tells success by the level having risen.
    /// </summary>
    private static string? Buy(UpgradeNode tool)
    {
        Currencies.MatchCoins.Add(tool.Price);
        var level = tool.Level;
        tool.BuyLevel();
        return tool.Level > level ? $"buys {tool.Id.Split('_')[0]} {tool.Level}" : null;
    }

    private static string? Faint(Game game)
    {
        if (Me.Health.IsDead)
            return null;
        Me.Health.Kill();
        return "faints";
    }

    private static string? LetLoose(Game game)
    {
        // Next(3) gives 0 to 2, so Learn gets 1 to 3.
        SkillCheats.Learn(1 + game.Random.Next(3));
        var slot = Me.Skills.Slots[game.Random.Next(Me.Skills.Slots.Count)];
        return Me.Skills.Use(slot) ? $"uses {slot.Skill!.Id}" : null;
    }

    private static string? Dress(Game game)
    {
        var wares = InventoryItemsCollection.Instance.List;
        var item = wares[game.Random.Next(wares.Count)];
        Me.Inventory.Controller.EquipItem(item);
        return $"puts on {item.Id}";
    }

    private static string? HealFellow(Game game)
    {
        if (PlayerFacade.All.FirstOrDefault(static one => !one.IsLocal && !one.Health.IsDead) is not { } fellow)
            return null;
        fellow.Health.HealFully();
        return "heals another";
    }

    private static string? Hire(Game game)
    {
        if (game.Scenes.FindAll<MinionSpawnShop>() is not { Count: > 0 } shops)
            return null;
        var shop = shops.MinBy(static shop => Vectors.FlatDistance(shop.Transform.Position, Me.Transform.Position))!;
        var item = shop.Items[game.Random.Next(shop.Items.Count)];
        // The price is granted first, as in Buy.
        Currencies.MatchCoins.Add(item.Price);
        shop.Buy(item);
        return "hires somebody";
    }
}
