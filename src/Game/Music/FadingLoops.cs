using Oskel;

namespace Torvik.Music;

/// <summary>
/// Fades in those of its loops that are wanted, and all others out. Each goes on where it stopped, so that a player who comes
/// home every minute does not hear the same bars every minute. They fade in real time: the world may stand still behind a
/// screen, and two tunes at once would go on as long.
/// </summary>
public sealed class FadingLoops
{
    private readonly HashSet<OskelSoundSourceCompatibilityWrapper> _starting = [];

    /// <summary>Where each loop was left. Only what is heard stays in memory.</summary>
    private readonly Dictionary<OskelSoundSourceCompatibilityWrapper, int> _left = [];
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
        _left.Clear();
    }

    private void Enter(OskelSoundSourceCompatibilityWrapper sound)
    {
        if (sound.LastPlayedSound is { CanEditSound: true } fading)
            Fade(fading, sound.GetOskelSoundSource().DefaultSettings.Volume, _fadeIn);
        else if (_starting.Add(sound))
            sound.PlaySound(play => OnStarted(sound, play));
    }

    /// <summary>A long piece is loaded when it is to be heard; the player may be elsewhere by then.</summary>
    private void OnStarted(OskelSoundSourceCompatibilityWrapper sound, ISoundStreamer play)
    {
        _starting.Remove(sound);
        if (_left.Remove(sound, out var position))
            play.Position = position;
        var volume = play.Settings.Volume;
        play.Settings.Volume = 0;
        if (_wanted.Contains(sound))
            Fade(play, volume, _fadeIn);
        else
            Release(sound, play);
    }

    private void Leave(OskelSoundSourceCompatibilityWrapper sound)
    {
        if (sound.LastPlayedSound is { CanEditSound: true } heard)
            Fade(heard, 0, _fadeOut, play => Release(sound, play));
    }

    private void Release(OskelSoundSourceCompatibilityWrapper sound, ISoundStreamer play)
    {
        _left[sound] = play.Position;
        play.Stop();
        sound.GetOskelSoundSource().GetLifetime().TryRelease();
    }

    /// <summary>In place of any other fade, which would go on pulling at the volume.</summary>
    private static void Fade(ISoundStreamer play, float volume, float seconds, StreamerConfiguration? ended = null)
    {
        var runner = play.Owner.GetCoroutineRunner();
        runner.StopAll();
        runner.StartCoroutine(Slide(play, volume, seconds, ended));
    }

    private static IEnumerator<Wait> Slide(
        ISoundStreamer play,
        float volume,
        float seconds,
        StreamerConfiguration? ended
    )
    {
        var from = play.Settings.Volume;
        for (var elapsed = 0f; play.CanEditSound && elapsed < seconds; elapsed += Time.RealDelta)
        {
            play.Settings.Volume = float.Lerp(from, volume, elapsed / seconds);
            yield return Wait.Frame;
        }
        if (!play.CanEditSound)
            yield break;
        play.Settings.Volume = volume;
        ended?.Invoke(play);
    }
}
