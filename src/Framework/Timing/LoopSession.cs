namespace Velmora;

/// <summary>
/// Spreads a long loop over frames: <c>if (session.ShouldSkipWithAutoReset) yield return Wait.Frame;</c> after each
/// element.
/// </summary>
/// <param name="splitThreshold">Milliseconds of work a frame.</param>
public sealed class LoopSession(long splitThreshold, TimeProvider? clock = null)
{
    private readonly TimeProvider _clock = clock ?? TimeProvider.System;
    private long _start = (clock ?? TimeProvider.System).GetTimestamp();
    private int _frame = Time.Frame;

    /// <summary>True when the time of this frame is used up.</summary>
    public bool ShouldSkipWithAutoReset
    {
        get
        {
            if (_frame == Time.Frame)
                return _clock.GetElapsedTime(_start).TotalMilliseconds >= splitThreshold;

            // The loop's time begins now, because the rest of the frame was not its work. Otherwise slow frames would
            // leave it one element each.
            _frame = Time.Frame;
            _start = _clock.GetTimestamp();
            return false;
        }
    }
}
