using Torvik.Items;

namespace Torvik.Luck;

/// <summary>Everything that the screen of the Refund Wheel shows.</summary>
/// <param name="Prizes">The prizes, clockwise from the top.</param>
/// <param name="Won">The number of the prize that came out; null before the first turn.</param>
/// <param name="IsFilmFree">
/// True if the second turn needs no film: there are none, or the player has already seen one.
/// </param>
public sealed record WheelPage(
    IReadOnlyList<WheelPrize> Prizes,
    WheelTurn Turn,
    int? Won = null,
    bool IsFilmFree = false
);

/// <param name="Chance">The chance that it comes out in the next turn, in percent.</param>
public sealed record WheelPrize(Prize Prize, int Chance);

public enum WheelTurn
{
    Free,

    Turning,

    /// <summary>A turn that costs a film.</summary>
    Video,
    Over,
}

/// <summary>What the player asks for at the wheel.</summary>
public abstract record WheelWish
{
    public sealed record Pull : WheelWish;

    public sealed record Leave : WheelWish;
}
