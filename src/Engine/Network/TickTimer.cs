namespace Engine;

/// <summary>
/// A time to come, as a tick that all peers count to: it stays right when another peer takes the object over.
/// </summary>
public readonly record struct TickTimer(int Target)
{
    public static TickTimer None => default;

    /// <summary>True also after it has expired; only <see cref="None"/> doesn't run.</summary>
    public bool IsRunning => Target > 0;

    public bool IsExpired => IsRunning && NetworkClock.Current.Tick >= Target;

    /// <summary>Seconds that are left; null if it doesn't run.</summary>
    public float? RemainingSeconds =>
        IsRunning ? Math.Max(0, Target - NetworkClock.Current.Tick) * NetworkClock.TickSeconds : null;

    /// <summary>Makes a timer that takes at least one tick.</summary>
    public static TickTimer FromSeconds(float seconds)
    {
        var ticks = (int)MathF.Ceiling(seconds * NetworkClock.TicksPerSecond - 0.001f);
        return new TickTimer(NetworkClock.Current.Tick + Math.Max(1, ticks));
    }
}
