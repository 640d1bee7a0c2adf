namespace Engine;

/// <summary>Conditions that need no parameter.</summary>
public static class When
{
    /// <summary>The clip has ended; a looping clip: the moment at which a turn is complete.</summary>
    public static readonly AnimCondition End = new(null, Comparison.ClipEnded, 1);

    public static readonly AnimCondition Always = new(null, Comparison.Always, 0);

    /// <summary>From this part (0 to 1) of the clip on.</summary>
    public static AnimCondition After(float part) => new(null, Comparison.ClipReached, part);
}
