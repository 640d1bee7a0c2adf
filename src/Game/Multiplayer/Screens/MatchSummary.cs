using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <param name="Match">The text key of the kind of match.</param>
public sealed record MatchOutcome(string Match, bool IsWon);

/// <summary>What players see after a match.</summary>
/// <param name="Players">The players, this game's own first.</param>
/// <param name="Prizes">The prizes that the match has brought.</param>
/// <param name="Waves">How far they have come against the waves; null if there were none.</param>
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

    /// <summary>He wants to play again, and can pay for it.</summary>
    Again,

    /// <summary>He has gone home: the others play again without him.</summary>
    Gone,
}

/// <param name="Experience">The experience that the match has brought.</param>
/// <param name="From">The level of the season before the match, as in 14.6.</param>
/// <param name="To">The same after the match.</param>
public sealed record SeasonGain(int Experience, float From, float To);

/// <param name="IsAsked">True if the player wants another match; the others may still think about it.</param>
public sealed record AgainOffer(Cost Price, bool IsAsked = false);

/// <summary>What the player asks for after a match.</summary>
public abstract record MatchSummaryWish
{
    /// <param name="From">The place that was pressed, in pixels: tickets fly there.</param>
    public sealed record Again(Vector2 From) : MatchSummaryWish;

    public sealed record GoHome : MatchSummaryWish;
}
