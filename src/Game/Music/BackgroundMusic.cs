using Oskel;

namespace Torvik.Music;

/// <summary>
/// A piece of music that can ask to be heard. Of all that ask, the <see cref="BackgroundMusicPlayer"/> plays one.
/// </summary>
public sealed class BackgroundMusic : Component
{
    /// <summary>The loop that is played. Its volume is that of the music.</summary>
    public required OskelSoundSourceCompatibilityWrapper Source { get; init; }
    public BackgroundMusicPriority Priority { get; init; }

    /// <summary>Seconds in which it fades in and the music before it fades out.</summary>
    public float Transition { get; init; } = 2;

    public void AddToPlayStack() => BackgroundMusicPlayer.Instance?.AddToPlayStack(this);

    public void RemoveFromPlayStack() => BackgroundMusicPlayer.Instance?.RemoveFromPlayStack(this);

    protected override void OnDisable() => RemoveFromPlayStack();
}
