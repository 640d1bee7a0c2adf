/*
 * Wraps a sound source so that a subclass can change how it plays, while events, settings and
 * services pass straight to the source beneath. The constructor goes through the given source's
 * decorator and takes the source that it holds at that moment, which is how decorations stack. A
 * subclass overrides PlayAsync and calls DecoratedSoundSource from there.
 */
namespace Oskel;

/// <summary>
/// Base of decorations that change the plays of a source. Each of them plays through those that were there before it.
/// </summary>
public abstract class SoundSourceDecoration(ISoundSource source) : ISoundSource
{
    /// <summary>
    /// Evaluated once, when the decoration is made, so whatever the decorator holds later doesn't
    /// change what this one plays through.
    /// </summary>
    protected ISoundSource DecoratedSoundSource { get; } = source.GetDecorator().DecoratedSoundSource;

    /// <summary>
    /// Handlers go to the inner source and none are kept here, so this class has no event of its
    /// own to raise.
    /// </summary>
    public event StreamerConfiguration? OnStarted
    {
        add => DecoratedSoundSource.OnStarted += value;
        remove => DecoratedSoundSource.OnStarted -= value;
    }

    public event StreamerConfiguration? OnPlayed
    {
        add => DecoratedSoundSource.OnPlayed += value;
        remove => DecoratedSoundSource.OnPlayed -= value;
    }

    public event StreamerConfiguration? OnStopped
    {
        add => DecoratedSoundSource.OnStopped += value;
        remove => DecoratedSoundSource.OnStopped -= value;
    }

    public event Action? OnUsed
    {
        add => DecoratedSoundSource.OnUsed += value;
        remove => DecoratedSoundSource.OnUsed -= value;
    }

    public event Action<IReadOnlyList<ISoundStreamer>>? OnReleased
    {
        add => DecoratedSoundSource.OnReleased += value;
        remove => DecoratedSoundSource.OnReleased -= value;
    }

    public IReadOnlyList<ISoundStreamer> Streamers => DecoratedSoundSource.Streamers;
    public ISoundAsset? SoundAsset => DecoratedSoundSource.SoundAsset;
    public ISoundSettings DefaultSettings => DecoratedSoundSource.DefaultSettings;

    public virtual ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset) => DecoratedSoundSource.PlayAsync(asset);

    public ISoundDecorator GetDecorator() => DecoratedSoundSource.GetDecorator();

    public ISoundLifetime GetLifetime() => DecoratedSoundSource.GetLifetime();

    public ISoundCoroutineRunner GetCoroutineRunner() => DecoratedSoundSource.GetCoroutineRunner();
}
