namespace Torvik.Music;

/// <summary>Silences all music as long as its object is active.</summary>
public sealed class QuietWhileShown : Component
{
    protected override void OnEnable() => BackgroundMusicPlayer.Instance?.PauseCurrentMusic();

    protected override void OnDisable() => BackgroundMusicPlayer.Instance?.ResumeCurrentMusic();
}
