using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>A kind of match, as the board shows it.</summary>
/// <param name="Name">The text key of its name, as in "closing_time".</param>
/// <param name="Players">The most players.</param>
/// <param name="Prizes">What the player may win now: some of it grows with the player's way up.</param>
public sealed record MatchKind(
    string Name,
    int LeastPlayers,
    int Players,
    bool IsAgainst,
    Func<IReadOnlyList<Prize>> Prizes
);

/// <summary>All that the board of the Night Shift shows.</summary>
/// <param name="Entries">One entry for each kind of match, in their order.</param>
public sealed record MatchBoard(PlayerFace Me, SeasonStep Season, IReadOnlyList<MatchEntry> Entries);

/// <summary>The price of a match.</summary>
/// <param name="FreeIn">The time until the next match that costs nothing; null while this one does.</param>
public sealed record MatchEntry(Cost Price, string? FreeIn)
{
    public bool IsFree => FreeIn is null;
}

/// <param name="Share">The part of the way to the next level.</param>
public sealed record SeasonStep(int Level, float Share);

/// <summary>What the player asks for at the board.</summary>
public abstract record MatchBoardWish
{
    /// <param name="From">The place that was pressed, in pixels: tickets fly there.</param>
    public sealed record Join(string Match, Vector2 From) : MatchBoardWish;

    public sealed record ChangeFace : MatchBoardWish;

    public sealed record OpenSeason : MatchBoardWish;
}
