namespace Engine;

/// <summary>
/// Game time and real time, moved by frames. Also a standard TimeProvider: <c>Task.Delay(span, clock)</c> follows the
/// time that a test lets pass.
/// </summary>
public sealed class Clock : TimeProvider
{
    private const float LongestSeen = .1f;

    private readonly List<ClockTimer> _timers = [];
    private readonly List<ClockTimer> _due = [];

    /// <summary>Seconds of game time since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Real seconds since the start. Never goes back, whatever happens to the date.</summary>
    public double RealNow { get; private set; }

    /// <summary>
    /// Seconds for which the player has seen the game move. While a place loads, a frame can stand for longer than he
    /// waits between two presses, and shows him nothing new.
    /// </summary>
    public double SeenNow { get; private set; }

    /// <summary>Game seconds of this frame; during a physics step the length of the step.</summary>
    public float Delta => IsInPhysicsStep ? FixedDelta : FrameDelta;

    public float RealDelta { get; private set; }

    /// <summary>The real length of a frame, evened out over about ten.</summary>
    public float SmoothDelta { get; private set; }

    public int Frame { get; private set; }

    /// <summary>Decides on the game's speed.</summary>
    public TimeScale TimeScale { get; } = new();

    /// <summary>The present speed. Setting it is a request like any other: a slower one of other code holds.</summary>
    public float Scale
    {
        get => TimeScale.Value;
        set => TimeScale.General = value;
    }

    public float FixedDelta { get; set; } = 0.02f;

    /// <summary>The date at the start, for games whose date is not the device's.</summary>
    public DateTimeOffset Utc { get; set; } = DateTimeOffset.UnixEpoch;

    /// <summary>
    /// Whether the date is the device's, which players may change at any time. Timers don't follow it.
    /// </summary>
    public bool HasDeviceDate { get; set; }

    internal bool IsInPhysicsStep { get; set; }
    internal float FrameDelta { get; private set; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() =>
        HasDeviceDate ? System.GetUtcNow() : Utc + TimeSpan.FromSeconds(RealNow);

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
        SmoothDelta = SmoothDelta == 0 ? seconds : SmoothDelta + (seconds - SmoothDelta) * 0.1f;
        FrameDelta = seconds * Scale;
        RealNow += seconds;
        SeenNow += Math.Min(seconds, LongestSeen);
        Now += FrameDelta;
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
            try
            {
                timer.Fire();
            }
            catch (Exception error)
            {
                Game.Current.Report(error, timer);
            }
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
