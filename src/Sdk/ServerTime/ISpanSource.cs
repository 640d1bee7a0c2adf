namespace Orlith.ServerTime;

/// <summary>Counts from the moment it is made, whatever happens to the device's date.</summary>
public interface ISpanSource
{
    double SecondsSinceReceived { get; }
}

/// <summary>Follows the game's frames, and so stands still while the game does.</summary>
public sealed class EngineTimeSpanSource : ISpanSource
{
    private readonly double _start = Time.RealNow;

    public double SecondsSinceReceived => Time.RealNow - _start;
}

/// <summary>Follows the machine.</summary>
public sealed class TickCount : ISpanSource
{
    private readonly long _start = Environment.TickCount64;

    public double SecondsSinceReceived => (Environment.TickCount64 - _start) / 1000.0;
}
