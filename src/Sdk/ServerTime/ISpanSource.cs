namespace Orlith.ServerTime;

/// <summary>Counts the time from the moment when it is made. Changes of the device's date don't matter.</summary>
public interface ISpanSource
{
    double SecondsSinceReceived { get; }
}

/// <summary>Counts by the game's frames, and so stands still while the game does.</summary>
public sealed class EngineTimeSpanSource : ISpanSource
{
    private readonly double _start = Time.RealNow;

    public double SecondsSinceReceived => Time.RealNow - _start;
}

/// <summary>Counts by the machine.</summary>
public sealed class TickCount : ISpanSource
{
    private readonly long _start = Environment.TickCount64;

    public double SecondsSinceReceived => (Environment.TickCount64 - _start) / 1000.0;
}
