using System.Diagnostics;

namespace Engine;

/// <summary>The part of a frame's real time for work that can go on in the next frame.</summary>
internal readonly struct FrameShare(double milliseconds)
{
    private readonly long _end = Game.Current.KeepsFrameRate
        ? Stopwatch.GetTimestamp() + (long)(milliseconds * Stopwatch.Frequency / 1000)
        : long.MaxValue;

    public bool IsOver => Stopwatch.GetTimestamp() >= _end;
}
