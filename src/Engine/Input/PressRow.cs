namespace Engine;

/// <summary>
/// Presses in such quick succession that nobody looks up between them. All are meant for what was there at the first
/// one.
/// </summary>
public sealed class PressRow
{
    /// <summary>Seconds from one press to the next, at most: two in a second still are in a row.</summary>
    internal const float Pause = .52f;

    /// <summary>Seconds after which the player must have seen what has come up meanwhile, even if it slid in.</summary>
    internal const float SecondsToSee = 1.3f;

    private double _last = double.NegativeInfinity;

    /// <summary>When the first press came.</summary>
    public double Begin { get; private set; }

    /// <summary>True while another press would still belong to the row.</summary>
    public bool IsGoingOn => Time.SeenNow - _last < Pause;

    /// <summary>True if the row has more than one press.</summary>
    public bool IsHammering => _last > Begin;

    /// <param name="arrival">When the thing arrived that the last press would reach.</param>
    /// <returns>Whether the player has hammered on since before that moment, and can't have seen it yet.</returns>
    public bool IsBlindTo(double arrival) => Begin < arrival && _last >= arrival && _last < arrival + SecondsToSee;

    internal void Add(double time)
    {
        if (time - _last > Pause)
            Begin = time;
        _last = time;
    }
}
