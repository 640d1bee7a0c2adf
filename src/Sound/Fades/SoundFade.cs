namespace Oskel;

/// <summary>Moves the volume of a play evenly from one value to another. Making one starts it.</summary>
public readonly struct SoundFade
{
    /// <param name="fadeDuration">Seconds of game time.</param>
    /// <param name="fadeEnded">Called when the fade is over, also because the play has stopped.</param>
    public SoundFade(
        ISoundStreamer streamer,
        float fadeFrom,
        float fadeTo,
        float fadeDuration,
        StreamerConfiguration? fadeEnded = null
    )
    {
        if (!streamer.CanEditSound)
        {
            fadeEnded?.Invoke(streamer);
            return;
        }
        if (fadeFrom == fadeTo || fadeDuration <= 0)
        {
            streamer.Settings.Volume = fadeTo;
            fadeEnded?.Invoke(streamer);
            return;
        }
        var runner = streamer.Owner.GetCoroutineRunner();
        runner.StartCoroutine(Fade(streamer, fadeFrom, fadeTo, fadeDuration, fadeEnded));
    }

    private static IEnumerator<Wait> Fade(
        ISoundStreamer streamer,
        float from,
        float to,
        float duration,
        StreamerConfiguration? fadeEnded
    )
    {
        for (float elapsed = 0; streamer.CanEditSound && elapsed < duration; elapsed += Time.Delta)
        {
            streamer.Settings.Volume = float.Lerp(from, to, elapsed / duration);
            yield return Wait.Frame;
        }
        if (streamer.CanEditSound)
            streamer.Settings.Volume = to;
        fadeEnded?.Invoke(streamer);
    }
}
