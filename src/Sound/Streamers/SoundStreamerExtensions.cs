/*
 * Tests and stops streamers that may be null or already over, so callers need no check of their
 * own.
 */
using System.Diagnostics.CodeAnalysis;

namespace Oskel;

public static class SoundStreamerExtensions
{
    /// <summary>
    /// The pattern fails for null as well as for a finished play, so a false result proves to the
    /// compiler that the streamer isn't null.
    /// </summary>
    public static bool IsNullOrDisabled([NotNullWhen(false)] this ISoundStreamer? streamer) =>
        streamer is not { CanEditSound: true };

    /// <returns>False when there is nothing left to stop.</returns>
    public static bool TryStop(this ISoundStreamer? streamer)
    {
        if (streamer.IsNullOrDisabled())
            return false;

        streamer.Stop();
        return true;
    }
}
