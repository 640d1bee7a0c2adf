namespace Sessions;

/// <summary>
/// Counts the ticks that all players of a session live by. It never jumps for a small error, but runs a little faster
/// or slower.
/// </summary>
internal sealed class SessionClock
{
    private const double SmallError = .3;
    private const double Slew = .05;
    private const double Smoothing = .1;

    /// <summary>Ticks of an error that is too large to be made up for in any useful time.</summary>
    private const double LargeError = 15;

    private double _error;

    public double Now { get; private set; }

    public void Set(int tick) => (Now, _error) = (tick, 0);

    /// <summary>Notes the server's tick. It was there half a round trip ago.</summary>
    public void Hear(int tick, float roundTrip)
    {
        var wanted = tick + roundTrip / 2 * SessionHall.TicksPerSecond;
        if (Math.Abs(wanted - Now) > LargeError)
            (Now, _error) = (wanted, 0);
        else
            _error += (wanted - Now - _error) * Smoothing;
    }

    public void Advance(double seconds)
    {
        var passed = seconds * SessionHall.TicksPerSecond;
        var correction = Math.Abs(_error) < SmallError ? 0 : passed * Slew * Math.Sign(_error);
        Now += passed + correction;
        _error -= correction;
    }
}
