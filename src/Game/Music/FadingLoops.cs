using Oskel;

namespace Torvik.Music;

/// <summary>
/// Loops of which some are wanted: these fade in, and all others out. Each goes on where it stopped, so that whoever comes
/// home every minute does not hear the same bars every minute.
/// </summary>
public sealed class FadingLoops
{
    private readonly HashSet<OskelSoundSourceCompatibilityWrapper> _starting = [];
    private OskelSoundSourceCompatibilityWrapper[] _wanted = [];
    private float _fadeIn;
    private float _fadeOut;

    /// <param name="sounds">All that shall be heard from now on.</param>
    /// <param name="fadeIn">Seconds.</param>
    /// <param name="fadeOut">Seconds.</param>
    public void Play(OskelSoundSourceCompatibilityWrapper[] sounds, float fadeIn, float fadeOut)
    {
        (_fadeIn, _fadeOut) = (fadeIn, fadeOut);
        var before = _wanted;
        _wanted = sounds;
        foreach (var sound in before)
        {
            if (sound.Exists() && !sounds.Contains(sound))
                Leave(sound);
        }
        foreach (var sound in sounds)
        {
            if (!before.Contains(sound))
                Enter(sound);
        }
    }

    /// <summary>For good: the next time they begin anew.</summary>
    public void Stop(float fadeOut)
    {
        foreach (var sound in _wanted)
            sound.OrNull()?.StopSound(fadeOut);
        _wanted = [];
    }

    private void Enter(OskelSoundSourceCompatibilityWrapper sound)
    {
        if (sound.LastPlayedSound is { CanEditSound: true } play)
        {
            // A fade-in that the place was left in has gone on, unheard, since it paused.
            var volume = play.IsPlaying ? play.Settings.Volume : 0;
            play.Resume();
            play.Fade(volume, sound.GetOskelSoundSource().DefaultSettings.Volume, _fadeIn);
        }
        else if (_starting.Add(sound))
            sound.PlaySound(_fadeIn, _ => OnStarted(sound));
    }

    /// <summary>A long piece is computed when it is first heard; the player may be elsewhere by then.</summary>
    private void OnStarted(OskelSoundSourceCompatibilityWrapper sound)
    {
        _starting.Remove(sound);
        if (!_wanted.Contains(sound))
            Leave(sound);
    }

    private void Leave(OskelSoundSourceCompatibilityWrapper sound) =>
        sound.LastPlayedSound.FadeOut(
            _fadeOut,
            play =>
            {
                if (!_wanted.Contains(sound))
                    play.Pause();
            }
        );
}
