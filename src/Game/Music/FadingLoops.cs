using Oskel;

namespace Torvik.Music;

/// <summary>
/// Fades in those of its loops that are wanted, and fades out all others. Each loop goes on where it stopped, so that a
/// player who comes home every minute does not hear the same bars every minute. The loops fade in real time. Otherwise
/// two of them would sound at once for as long as the world stands still behind a screen.
/// </summary>
public sealed class FadingLoops
{
    private readonly HashSet<OskelSoundSourceCompatibilityWrapper> _starting = [];

    /// <summary>The position at which each loop was left. Only loops that are heard stay in memory.</summary>
    private readonly Dictionary<OskelSoundSourceCompatibilityWrapper, int> _left = [];
    private OskelSoundSourceCompatibilityWrapper[] _wanted = [];
    private float _fadeIn;
    private float _fadeOut;

    /// <param name="sounds">All loops that shall be heard from now on.</param>
    /// <param name="fadeIn">Seconds in which new loops fade in.</param>
    /// <param name="fadeOut">Seconds in which the other loops fade out.</param>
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

    /// <summary>Stops all loops for good: next time they begin from the start.</summary>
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

    /// <summary>
    /// Called when a loop begins to play. A long piece is only loaded when it is to be heard, so the player may be
    /// elsewhere by then.
    /// </summary>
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

    /// <summary>Replaces any other fade of the same loop, which would go on changing its volume.</summary>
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
