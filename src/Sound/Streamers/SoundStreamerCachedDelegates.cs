/*
 * Keeps each operation in a static field, so it can be passed to Play or added to a source's
 * events without writing a lambda, and removed later through the same field.
 */
namespace Oskel;

/// <summary>Operations of a streamer as ready-made callbacks.</summary>
public static class SoundStreamerCachedDelegates
{
    public static readonly StreamerConfiguration Stop = streamer => streamer.Stop();
    public static readonly StreamerConfiguration TryStop = streamer => streamer.TryStop();
    public static readonly StreamerConfiguration Pause = streamer => streamer.Pause();
    public static readonly StreamerConfiguration Resume = streamer => streamer.Resume();
    public static readonly StreamerConfiguration Restart = streamer => streamer.Restart();
}
