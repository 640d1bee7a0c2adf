namespace Orlith;

/// <summary>Tells the log how long something has taken: "15ms".</summary>
public sealed class TimeTracker
{
    private readonly long _start = Game.Current.Clock.GetTimestamp();

    public int Millis => (int)Game.Current.Clock.GetElapsedTime(_start).TotalMilliseconds;

    public override string ToString() => $"{Millis}ms";
}
