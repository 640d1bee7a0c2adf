using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Measures frames and holds them to a rate.</summary>
internal sealed class FrameTimer
{
    /// <summary>
    /// The longest frame that the game is told of. After a long stop it goes on from where it was instead of leaping.
    /// </summary>
    private const double LongestFrame = 1 / 3.0;

    /// <summary>A sleeping thread may wake this much too late, so the rest of the wait is spent awake.</summary>
    private const double SleepError = .0015;

    private long _start = Stopwatch.GetTimestamp();

    public float Next(int limit)
    {
        if (limit > 0)
            WaitUntil(1.0 / limit);

        var now = Stopwatch.GetTimestamp();
        var seconds = Stopwatch.GetElapsedTime(_start, now).TotalSeconds;
        _start = now;
        return (float)Math.Min(seconds, LongestFrame);
    }

    public void Restart() => _start = Stopwatch.GetTimestamp();

    private void WaitUntil(double length)
    {
        var rest = length - Stopwatch.GetElapsedTime(_start).TotalSeconds;
        if (rest > SleepError)
            Thread.Sleep(TimeSpan.FromSeconds(rest - SleepError));
        while (Stopwatch.GetElapsedTime(_start).TotalSeconds < length)
            Thread.SpinWait(20);
    }
}
