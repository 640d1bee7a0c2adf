/*
 * Sends each play to the wrapped source through PlayDelayedAsync, with a delay fixed at
 * construction.
 */
namespace Oskel;

public sealed class SoundSourceDelayedPlayDecoration(ISoundSource source, float delay) : SoundSourceDecoration(source)
{
    public override ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset) =>
        DecoratedSoundSource.PlayDelayedAsync(asset, delay);
}
