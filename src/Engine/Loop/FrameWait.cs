/*
 * Pairs a task with conditions that must all hold; FrameWaits calls TryEnd once a frame until it
 * returns true.
 */
namespace Engine;

/// <summary>What one task waits for.</summary>
internal readonly struct FrameWait(CancellationToken cancellation)
{
    /// <summary>
    /// Continuations can run inside TryEnd, so they may add waits while FrameWaits loops.
    /// </summary>
    public readonly TaskCompletionSource Done = new();
    public readonly CancellationToken Cancellation = cancellation;

    public Func<bool>? Test { get; init; }
    public int AfterFrame { get; init; }

    /// <summary>When the wait ends, in seconds of game time.</summary>
    public double At { get; init; }
    public double RealAt { get; init; }

    public bool TryEnd(Clock clock)
    {
        if (Cancellation.IsCancellationRequested)
            return Done.TrySetCanceled(Cancellation);
        try
        {
            // Unset times are 0 and pass; Test runs last, once the others hold.
            if (clock.Frame <= AfterFrame || clock.Now < At || clock.RealNow < RealAt || Test?.Invoke() == false)
                return false;
        }
        catch (Exception error)
        {
            return Done.TrySetException(error);
        }
        return Done.TrySetResult();
    }
}
