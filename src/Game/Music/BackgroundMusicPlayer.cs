namespace Torvik.Music;

/// <summary>
/// Plays the most important of all pieces of music that ask to be heard. Among equally important ones, it plays the
/// latest.
/// </summary>
public sealed class BackgroundMusicPlayer : MonoSingleton<BackgroundMusicPlayer>
{
    private const float PauseFade = .4f;

    /// <summary>All music that asks to be heard. The last piece in the list is played.</summary>
    private readonly List<BackgroundMusic> _wanted = [];
    private readonly FadingLoops _loops = new();
    private bool _isPaused;

    public BackgroundMusic? Current => _wanted.Count > 0 ? _wanted[^1] : null;

    /// <summary>Does nothing if the music is in the list already.</summary>
    public void AddToPlayStack(BackgroundMusic music)
    {
        if (_wanted.Contains(music))
            return;

        _wanted.Insert(_wanted.FindLastIndex(other => other.Priority <= music.Priority) + 1, music);
        if (Current == music)
            PlayCurrent(music.Transition);
    }

    public void RemoveFromPlayStack(BackgroundMusic music)
    {
        var wasHeard = Current == music;
        if (_wanted.Remove(music) && wasHeard)
            PlayCurrent(music.Transition);
    }

    /// <summary>Silences the music until <see cref="ResumeCurrentMusic"/>.</summary>
    public void PauseCurrentMusic()
    {
        _isPaused = true;
        PlayCurrent(PauseFade);
    }

    public void ResumeCurrentMusic()
    {
        _isPaused = false;
        PlayCurrent(PauseFade);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _wanted.Clear();
        _loops.Stop(PauseFade);
    }

    private void PlayCurrent(float transition) =>
        _loops.Play(_isPaused || Current is not { } music ? [] : [music.Source], transition, transition);
}
