/*
 * Begins each play of the wrapped source with the fade given at construction, by turning PlayAsync
 * into PlayAndFadeAsync.
 */
namespace Oskel;

public sealed class SoundSourceFadeDecoration(
    ISoundSource source,
    float fadeFrom,
    float fadeTo,
    float fadeDuration,
    StreamerConfiguration? fadeEnded = null
) : SoundSourceDecoration(source)
{
    public override ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset) =>
        DecoratedSoundSource.PlayAndFadeAsync(asset, fadeDuration, fadeFrom, fadeTo, fadeEnded);
}
