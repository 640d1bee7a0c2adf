using Torvik.Multiplayer;
using static Torvik.Multiplayer.ShoppingList.Ware;

namespace Torvik.Content.Matches;

/// <summary>
/// How people go about a match against each other. None of them is the best: <c>bench NeighboursGames</c> lets them
/// meet.
/// </summary>
internal static class ShoppingLists
{
    /// <summary>A bot that digs first and becomes rich, if nobody comes before that.</summary>
    public static readonly ShoppingList Digger = new(
        nameof(Digger),
        new(Pickaxe, 4),
        new(Weapon, 3),
        new(Pickaxe, 6),
        new(Weapon, 6),
        new(Clerks, 2),
        new(Weapon, 8),
        new(Clerks, 3)
    );

    /// <summary>A bot that is the first one in the street.</summary>
    public static readonly ShoppingList Fighter = new(
        nameof(Fighter),
        new(Weapon, 3),
        new(Pickaxe, 3),
        new(Weapon, 6),
        new(Pickaxe, 5),
        new(Weapon, 8),
        new(Clerks, 3)
    );

    /// <summary>A bot that lets clerks do the work.</summary>
    public static readonly ShoppingList Employer = new(
        nameof(Employer),
        new(Pickaxe, 4),
        new(Weapon, 3),
        new(Clerks, 1),
        new(Pickaxe, 6),
        new(Weapon, 5),
        new(Clerks, 3)
    );

    public static IReadOnlyList<ShoppingList> All => [Digger, Fighter, Employer];
}
