using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <param name="Match">Text key of its kind.</param>
public sealed record MatchOutcome(string Match, bool IsWon);

/// <summary>What is told after a match.</summary>
/// <param name="Players">This game's own player first.</param>
/// <param name="Prizes">What it has brought.</param>
/// <param name="Waves">Null where none came.</param>
public sealed record MatchSummary(
    MatchOutcome Outcome,
    IReadOnlyList<SummaryPlayer> Players,
    IReadOnlyList<Prize> Prizes,
    SeasonGain Season,
    AgainOffer Again,
    WavesView? Waves = null
);

public sealed record SummaryPlayer(PlayerFace Face, AgainAnswer Answer = AgainAnswer.None);

public enum AgainAnswer
{
    None,

    /// <summary>Wants to play again, and has paid for it.</summary>
    Again,

    /// <summary>Has gone home: the others play again without him.</summary>
    Gone,
}

/// <param name="Experience">The experience that the match has brought.</param>
/// <param name="From">Level of the season before, as in 14.6.</param>
/// <param name="To">And after it.</param>
public sealed record SeasonGain(int Experience, float From, float To);

/// <param name="IsAsked">The player wants it; the others may still think about it.</param>
public sealed record AgainOffer(Cost Price, bool IsAsked = false);

/// <summary>What the player asks for after a match.</summary>
public abstract record MatchSummaryWish
{
    /// <param name="From">Where it was pressed, in pixels: tickets fly there.</param>
    public sealed record Again(Vector2 From) : MatchSummaryWish;

    public sealed record GoHome : MatchSummaryWish;
}
