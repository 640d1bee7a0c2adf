namespace Engine;

/// <summary>Conditions that need no parameter.</summary>
public static class When
{
    /// <summary>The clip has ended; a looping clip: the moment at which a turn is complete.</summary>
    public static readonly AnimCondition End = new(null, Comparison.ClipEnded, 1);

    public static readonly AnimCondition Always = new(null, Comparison.Always, 0);

    /// <summary>From this part of the clip on, 0 to 1. Of a looping clip 2.5 is the middle of its third turn.</summary>
    public static AnimCondition After(float part) => new(null, Comparison.ClipReached, part);
}
