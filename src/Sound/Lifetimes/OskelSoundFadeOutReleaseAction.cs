namespace Oskel;

/// <summary>Fades the plays of a released source out.</summary>
public sealed class OskelSoundFadeOutReleaseAction : OskelSoundReleaseAction
{
    /// <summary>The length of the fade in seconds of game time.</summary>
    public float FadeOutDuration { get; set; }

    protected override void Released(IReadOnlyList<ISoundStreamer> streamers)
    {
        foreach (var streamer in streamers.ToArray())
            streamer.FadeOutAndStop(FadeOutDuration);
    }
}
