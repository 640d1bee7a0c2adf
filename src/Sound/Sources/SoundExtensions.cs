namespace Oskel;

/// <summary>Plays and stops sources.</summary>
public static class SoundExtensions
{
    /// <summary>Plays the source's own asset.</summary>
    public static ValueTask<ISoundStreamer?> PlayAsync(this ISoundSource source) => source.PlayAsync(null);

    public static void Play(this ISoundSource source) => source.PlayAsync(null).Forget();

    public static void Play(this ISoundSource source, ISoundAsset? asset) => source.PlayAsync(asset).Forget();

    public static void Play(this ISoundSource source, StreamerConfiguration configure) => source.Play(null, configure);

    /// <param name="configure">Called once when the sound has really started.</param>
    public static void Play(this ISoundSource source, ISoundAsset? asset, StreamerConfiguration configure) =>
        PlayAndConfigure(source, asset, configure).Forget();

    /// <summary>Stops all plays of the source, the newest first.</summary>
    public static void StopAllStreamers(this ISoundSource source)
    {
        // Each stop takes the streamer out of the source's list.
        ISoundStreamer[] streamers = [.. source.Streamers];
        for (int i = streamers.Length - 1; i >= 0; i--)
            streamers[i].Stop();
    }

    private static async Task PlayAndConfigure(ISoundSource source, ISoundAsset? asset, StreamerConfiguration configure)
    {
        if (await source.PlayAsync(asset) is { } streamer)
            configure(streamer);
    }
}
