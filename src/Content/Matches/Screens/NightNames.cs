namespace Torvik.Content.Matches;

/// <summary>Names for players without a name, and for bots. They are the same in every language.</summary>
public static class NightNames
{
    public static IReadOnlyList<string> All { get; } =
    [
        "Pebble",
        "Biscuit",
        "Miss Gravel",
        "Old Rusty",
        "Pumpernickel",
        "Captain Crumb",
        "Lefty Spade",
        "Button",
        "Dusty Knees",
        "Mr. Turnip",
        "Tin Lizzie",
        "Moppet",
        "Sir Digsalot",
        "Clementine",
        "Half Past Nine",
        "Marmalade",
        "Knuckles",
        "Aunt Thunder",
        "Nobody Special",
        "Pickles",
        "Lady Lantern",
        "Wobble",
        "Bumble",
        "Late Again",
    ];
}
