namespace Engine;

/// <summary>A timer that fires in the frame when its time has come. Other threads may set and dispose it.</summary>
internal sealed class ClockTimer(Clock clock, TimerCallback callback, object? state) : ITimer
{
    private double _period;

    /// <summary>When it fires, in real seconds of the clock.</summary>
    public double At { get; private set; }

    public bool Change(TimeSpan dueTime, TimeSpan period)
    {
        At = clock.RealNow + dueTime.TotalSeconds;
        _period = period > TimeSpan.Zero ? period.TotalSeconds : 0;
        clock.Set(this, isRunning: dueTime >= TimeSpan.Zero);
        return true;
    }

    public void Fire()
    {
        if (_period > 0)
            At += _period;
        else
            clock.Set(this, isRunning: false);
        callback(state);
    }

    public void Dispose() => clock.Set(this, isRunning: false);

    public ValueTask DisposeAsync()
    {
        Dispose();
        return ValueTask.CompletedTask;
    }
}
