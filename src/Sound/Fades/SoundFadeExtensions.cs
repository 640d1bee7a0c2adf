/*
 * Builds all its fades on SoundFade, adding tolerance for plays that are missing or over. The
 * FadeIn and FadeOut variants only choose the start and end volumes and meet in Fade. The
 * PlayAndFade variants meet in the PlayAndFadeAsync that takes an asset and both volumes: it waits
 * for the play and then fades it. Those that return nothing drop the task, and some hand the play
 * to a callback instead.
 */
namespace Oskel;

/// <summary>Fades of single plays, and plays that begin with one. All durations are seconds of game time.</summary>
public static class SoundFadeExtensions
{
    /// <summary>Fades a play. Nothing happens when it is over already.</summary>
    public static void Fade(
        this ISoundStreamer? streamer,
        float fadeFrom,
        float fadeTo,
        float fadeDuration,
        StreamerConfiguration? fadeEnded = null
    )
    {
        // For a null or disabled play fadeEnded isn't called either, so callers can't count on it
        // for cleanup in that case.
        if (!streamer.IsNullOrDisabled())
            _ = new SoundFade(streamer, fadeFrom, fadeTo, fadeDuration, fadeEnded);
    }

    /// <summary>
    /// Starts from 0 whatever the volume is now. With fadeTo 0.8 and a duration of 2, the volume is
    /// about 0.4 after one second.
    /// </summary>
    public static void FadeIn(
        this ISoundStreamer? streamer,
        float fadeDuration,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) => streamer.Fade(0, fadeTo, fadeDuration, fadeEnded);

    /// <summary>Fades from silence up to the volume that the play has now.</summary>
    public static void FadeIn(
        this ISoundStreamer? streamer,
        float fadeDuration,
        StreamerConfiguration? fadeEnded = null
    ) => streamer.Fade(0, GetVolume(streamer), fadeDuration, fadeEnded);

    /// <summary>
    /// The start volume is read at the time of the call, so a play at 0.5 sinks from 0.5 without a
    /// jump.
    /// </summary>
    public static void FadeOut(
        this ISoundStreamer? streamer,
        float fadeDuration,
        StreamerConfiguration? fadeEnded = null
    ) => streamer.Fade(GetVolume(streamer), 0, fadeDuration, fadeEnded);

    /// <summary>
    /// The stop is the end callback of the fade. With a duration of 0 SoundFade sets the volume and
    /// calls back at once, so an editable play is stopped without delay.
    /// </summary>
    public static void FadeOutAndStop(this ISoundStreamer? streamer, float fadeDuration) =>
        streamer.FadeOut(fadeDuration, SoundStreamerCachedDelegates.TryStop);

    public static ValueTask<ISoundStreamer?> PlayAndFadeAsync(
        this ISoundSource source,
        float fadeDuration,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) => source.PlayAndFadeAsync(null, fadeDuration, fadeFrom, fadeTo, fadeEnded);

    /// <summary>
    /// A null asset is passed on to the source's PlayAsync as it is.
    /// </summary>
    public static async ValueTask<ISoundStreamer?> PlayAndFadeAsync(
        this ISoundSource source,
        ISoundAsset? asset,
        float fadeDuration,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    )
    {
        var streamer = await source.PlayAsync(asset);
        // The duration goes last here but first in this method's own parameters. All three are
        // floats, so the compiler wouldn't notice a swap. A null play is ignored by Fade and still
        // returned.
        streamer.Fade(fadeFrom, fadeTo, fadeDuration, fadeEnded);
        return streamer;
    }

    /// <summary>Plays a source and fades from silence up to its own volume.</summary>
    public static ValueTask<ISoundStreamer?> PlayAndFadeAsync(
        this ISoundSource source,
        ISoundAsset? asset,
        float fadeDuration,
        StreamerConfiguration? fadeEnded = null
    ) => source.PlayAndFadeAsync(asset, fadeDuration, 0, source.DefaultSettings.Volume, fadeEnded);

    public static void PlayAndFade(
        this ISoundSource source,
        float fadeDuration,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) => source.PlayAndFade(null, fadeDuration, fadeFrom, fadeTo, fadeEnded);

    /// <summary>
    /// The caller can't wait for this or get the play; the overload with configure is for that.
    /// </summary>
    public static void PlayAndFade(
        this ISoundSource source,
        ISoundAsset? asset,
        float fadeDuration,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) => source.PlayAndFadeAsync(asset, fadeDuration, fadeFrom, fadeTo, fadeEnded).Forget();

    /// <param name="configure">Called with the play, or with null when there was none.</param>
    public static void PlayAndFade(
        this ISoundSource source,
        ISoundAsset? asset,
        float fadeDuration,
        Action<ISoundStreamer?> configure,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) =>
        PlayAndConfigure(source.PlayAndFadeAsync(asset, fadeDuration, fadeFrom, fadeTo, fadeEnded), configure).Forget();

    public static void PlayAndFade(
        this ISoundSource source,
        float fadeDuration,
        Action<ISoundStreamer?> configure,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) => source.PlayAndFade(null, fadeDuration, configure, fadeFrom, fadeTo, fadeEnded);

    /// <summary>Only makes the decoration. The source's decorator installs it.</summary>
    public static SoundSourceFadeDecoration AsFadeDecoration(
        this ISoundSource source,
        float fadeDuration,
        float fadeFrom,
        float fadeTo,
        StreamerConfiguration? fadeEnded = null
    ) => new(source, fadeFrom, fadeTo, fadeDuration, fadeEnded);

    /// <summary>
    /// Runs before Fade checks for null, so it has to accept null itself. The 0 is never heard, as
    /// Fade then does nothing.
    /// </summary>
    private static float GetVolume(ISoundStreamer? streamer) => streamer?.Settings.Volume ?? 0;

    /// <summary>
    /// The fade has been started by the time configure is called, so with a duration of 0 fadeEnded
    /// may already have run.
    /// </summary>
    private static async Task PlayAndConfigure(ValueTask<ISoundStreamer?> play, Action<ISoundStreamer?> configure) =>
        configure(await play);
}
