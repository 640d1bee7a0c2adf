namespace Engine;

/// <summary>
/// Game time and real time, moved by frames. Also a standard TimeProvider, so that <c>Task.Delay(span, clock)</c>
/// follows the time that a test lets pass.
/// </summary>
public sealed class Clock : TimeProvider
{
    private readonly List<ClockTimer> _timers = [];
    private readonly List<ClockTimer> _due = [];

    /// <summary>Seconds of game time since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Real seconds since the start. Never goes back, whatever happens to the date.</summary>
    public double RealNow { get; private set; }

    public float Delta { get; private set; }
    public float RealDelta { get; private set; }
    public int Frame { get; private set; }
    public float Scale { get; set; } = 1;
    public float FixedDelta { get; set; } = 0.02f;

    /// <summary>The date at the start.</summary>
    public DateTimeOffset Utc { get; set; } = DateTimeOffset.UnixEpoch;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => Utc + TimeSpan.FromSeconds(RealNow);

    public override long GetTimestamp() => (long)(RealNow * TimestampFrequency);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new ClockTimer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        RealNow += seconds;
        Now += Delta;
    }

    internal void FireTimers()
    {
        lock (_timers)
            foreach (var timer in _timers)
                if (timer.At <= RealNow + 1e-6)
                    _due.Add(timer);
        if (_due.Count == 0)
            return;
        _due.Sort(static (one, other) => one.At.CompareTo(other.At));
        foreach (var timer in _due)
            timer.Fire();
        _due.Clear();
    }

    internal void Set(ClockTimer timer, bool isRunning)
    {
        lock (_timers)
        {
            _timers.Remove(timer);
            if (isRunning)
                _timers.Add(timer);
        }
    }
}
