using Oskel;

namespace Torvik.Music;

/// <summary>Music that somebody may want to be heard. Of all that is wanted, the <see cref="BackgroundMusicPlayer"/> plays one.</summary>
public sealed class BackgroundMusic : Component
{
    /// <summary>A loop; its volume is that of the music.</summary>
    public required OskelSoundSourceCompatibilityWrapper Source { get; init; }
    public BackgroundMusicPriority Priority { get; init; }

    /// <summary>Seconds in which it fades in, and the music before it fades out.</summary>
    public float Transition { get; init; } = 2;

    public void AddToPlayStack() => BackgroundMusicPlayer.Instance?.AddToPlayStack(this);

    public void RemoveFromPlayStack() => BackgroundMusicPlayer.Instance?.RemoveFromPlayStack(this);

    protected override void OnDisable() => RemoveFromPlayStack();
}
