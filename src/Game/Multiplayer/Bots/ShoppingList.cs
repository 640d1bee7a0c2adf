namespace Torvik.Multiplayer;

/// <summary>
/// What a bot wants to have, in this order: it saves for the next thing instead of buying whatever it can. When it has all of
/// it, it hires as many again as the list ends with.
/// </summary>
public sealed record ShoppingList(string Name, params IReadOnlyList<ShoppingList.Wish> Wishes)
{
    public enum Ware
    {
        Pickaxe,
        Weapon,
        Backpack,

        /// <summary>Of the best kind.</summary>
        Clerks,
    }

    /// <param name="Amount">The level of a tool; how many clerks at once.</param>
    public readonly record struct Wish(Ware Ware, int Amount);
}
