namespace Oskel;

/// <summary>Stops the plays of a released source, newest first.</summary>
public sealed class OskelSoundStopReleaseAction : OskelSoundReleaseAction
{
    protected override void Released(IReadOnlyList<ISoundStreamer> streamers)
    {
        foreach (var streamer in streamers.Reverse().ToArray())
            streamer.TryStop();
    }
}
