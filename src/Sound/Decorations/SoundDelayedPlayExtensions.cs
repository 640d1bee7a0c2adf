namespace Oskel;

/// <summary>
/// Plays after some seconds of game time. A play that still waits when its source goes out of use never comes.
/// </summary>
public static class SoundDelayedPlayExtensions
{
    public static ValueTask<ISoundStreamer?> PlayDelayedAsync(this ISoundSource source, float delay) =>
        source.PlayDelayedAsync(null, delay);

    public static async ValueTask<ISoundStreamer?> PlayDelayedAsync(
        this ISoundSource source,
        ISoundAsset? asset,
        float delay
    )
    {
        bool isDue = delay <= 0 || await source.GetCoroutineRunner().StartCoroutineAsTask(Delay(delay));
        return isDue ? await source.PlayAsync(asset) : null;
    }

    public static void PlayDelayed(this ISoundSource source, float delay) => source.PlayDelayed(null, delay);

    public static void PlayDelayed(this ISoundSource source, ISoundAsset? asset, float delay) =>
        source.PlayDelayedAsync(asset, delay).Forget();

    public static void PlayDelayed(this ISoundSource source, float delay, StreamerConfiguration configure) =>
        source.PlayDelayed(null, delay, configure);

    /// <param name="configure">Called once when the sound has really started.</param>
    public static void PlayDelayed(
        this ISoundSource source,
        ISoundAsset? asset,
        float delay,
        StreamerConfiguration configure
    ) => PlayAndConfigure(source, asset, delay, configure).Forget();

    /// <summary>Only makes the decoration. The source's decorator installs it.</summary>
    public static SoundSourceDelayedPlayDecoration AsDelayedPlayDecoration(this ISoundSource source, float delay) =>
        new(source, delay);

    private static async Task PlayAndConfigure(
        ISoundSource source,
        ISoundAsset? asset,
        float delay,
        StreamerConfiguration configure
    )
    {
        if (await source.PlayDelayedAsync(asset, delay) is { } streamer)
            configure(streamer);
    }

    private static IEnumerator<Wait> Delay(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }
}
