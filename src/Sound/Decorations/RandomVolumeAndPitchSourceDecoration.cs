/*
 * Lets the wrapped source play, then varies the resulting streamer. Apply starts from the source's
 * default settings, so it replaces volume and pitch set by inner links.
 */
namespace Oskel;

public sealed class RandomVolumeAndPitchSourceDecoration(
    ISoundSource source,
    float volumeDeviation,
    float pitchDeviation
) : SoundSourceDecoration(source)
{
    private readonly PitchAndVolumeDeviation _deviation = new(volumeDeviation, pitchDeviation);

    public override async ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset)
    {
        // Null when nothing was played; Apply then does nothing.
        var streamer = await DecoratedSoundSource.PlayAsync(asset);
        _deviation.Apply(streamer);
        return streamer;
    }
}
