namespace Orlith;

/// <summary>Measures how long something takes, and writes it as "15ms" for the log.</summary>
public sealed class TimeTracker
{
    private readonly long _start = Game.Current.Clock.GetTimestamp();

    public int Millis => (int)Game.Current.Clock.GetElapsedTime(_start).TotalMilliseconds;

    public override string ToString() => $"{Millis}ms";
}
