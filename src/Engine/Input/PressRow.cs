namespace Engine;

/// <summary>
/// Presses in such quick succession that nobody looks up between them. All are meant for what was there at the first one.
/// </summary>
public sealed class PressRow
{
    /// <summary>Seconds from one press to the next, at most: two in a second still are in a row.</summary>
    internal const float Pause = .52f;

    /// <summary>Seconds after which the player must have seen what came meanwhile, though it slid in, and means it.</summary>
    internal const float SecondsToSee = 1.3f;

    private double _last = double.NegativeInfinity;

    /// <summary>When the first one came.</summary>
    public double Begin { get; private set; }

    /// <summary>The next press may still belong to it.</summary>
    public bool IsGoingOn => Time.SeenNow - _last < Pause;

    /// <summary>The last press was not the first.</summary>
    public bool IsHammering => _last > Begin;

    /// <param name="arrival">Of what the last press would reach.</param>
    /// <returns>Whether the player has hammered on since before that, and can't have seen it yet.</returns>
    public bool IsBlindTo(double arrival) => Begin < arrival && _last >= arrival && _last < arrival + SecondsToSee;

    internal void Add(double time)
    {
        if (time - _last > Pause)
            Begin = time;
        _last = time;
    }
}
