using Torvik.Items;

namespace Torvik.Luck;

/// <summary>What the screen of the Refund Wheel shows.</summary>
/// <param name="Prizes">Clockwise from the top.</param>
/// <param name="Won">The number of the prize that came out; null before the first turn.</param>
/// <param name="IsFilmFree">There are no films, or the player has seen one already. What he would pay for is free.</param>
public sealed record WheelPage(
    IReadOnlyList<WheelPrize> Prizes,
    WheelTurn Turn,
    int? Won = null,
    bool IsFilmFree = false
);

/// <param name="Chance">To come out in the next turn, in percent.</param>
public sealed record WheelPrize(Prize Prize, int Chance);

public enum WheelTurn
{
    Free,

    Turning,

    /// <summary>For a film.</summary>
    Video,
    Over,
}

/// <summary>What the player asks for at the wheel.</summary>
public abstract record WheelWish
{
    public sealed record Pull : WheelWish;

    public sealed record Leave : WheelWish;
}
