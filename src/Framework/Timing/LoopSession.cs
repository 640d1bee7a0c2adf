using System.Diagnostics;

namespace Velmora;

/// <summary>
/// Spreads a long loop over frames: <c>if (session.ShouldSkipWithAutoReset) yield return Wait.Frame;</c> after each element.
/// </summary>
/// <param name="splitThreshold">Milliseconds of work a frame.</param>
public sealed class LoopSession(long splitThreshold)
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private int _frame = Time.Frame;

    /// <summary>True when the time of this frame is used up.</summary>
    public bool ShouldSkipWithAutoReset
    {
        get
        {
            if (_frame == Time.Frame)
                return _watch.ElapsedMilliseconds >= splitThreshold;

            // What the frame took meanwhile was not the loop's work: slow frames would leave it one element each.
            _frame = Time.Frame;
            _watch.Restart();
            return false;
        }
    }
}
