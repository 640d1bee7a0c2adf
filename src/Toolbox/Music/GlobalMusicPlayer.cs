using Oskel;

namespace Torvik.Music;

/// <summary>
/// Plays one track at a time, the one that was wanted last. It is for places with a single tune. Where several things
/// want music at once, the <see cref="BackgroundMusicPlayer"/> chooses.
/// </summary>
public sealed class GlobalMusicPlayer : MonoSingleton<GlobalMusicPlayer>
{
    private ISoundStreamer? _currentTrack;
    private int _lastWish;

    /// <summary>Seconds for a change of tracks: half for fading out, half for fading in.</summary>
    public float TrackChangeTime { get; set; }

    /// <summary>The track that was set last.</summary>
    [Runtime]
    public ISoundSource? CurrentMapBG { get; private set; }

    /// <summary>Plays a track from the beginning, even if it is playing already.</summary>
    public void SetBackgroundSound(ISoundSource source)
    {
        CurrentMapBG = source;
        source.GetLifetime().TryUse();
        var wish = ++_lastWish;
        source.Play(track => ChangeTrack(track, wish));
    }

    public void PlayCurrentCaveBgSound()
    {
        if (CurrentMapBG is { } source)
            SetBackgroundSound(source);
    }

    public void StopBgSound()
    {
        _lastWish++;
        _currentTrack.TryStop();
    }

    private void ChangeTrack(ISoundStreamer track, int wish)
    {
        // A track takes its time to load, and another one may be wanted by now.
        if (wish != _lastWish)
        {
            track.Stop();
            return;
        }
        _currentTrack.FadeOutAndStop(TrackChangeTime / 2);
        _currentTrack = track;
        track.FadeIn(TrackChangeTime / 2);
    }
}
