namespace Torvik.Multiplayer;

/// <summary>
/// The things that a bot wants, in this order: it saves for the next one instead of buying whatever it can. When it has
/// all of them, it hires as many clerks again as the end of the list says.
/// </summary>
public sealed record ShoppingList(string Name, params IReadOnlyList<ShoppingList.Wish> Wishes)
{
    public enum Ware
    {
        Pickaxe,
        Weapon,
        Backpack,

        /// <summary>Clerks of the best kind.</summary>
        Clerks,
    }

    /// <param name="Amount">The level of a tool, or the number of clerks to hire at once.</param>
    public readonly record struct Wish(Ware Ware, int Amount);
}
