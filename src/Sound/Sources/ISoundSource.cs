namespace Oskel;

/// <summary>Something that plays sounds. It must be in use, which its lifetime decides.</summary>
public interface ISoundSource
{
    /// <summary>Raised when a play has started, once for each play.</summary>
    event StreamerConfiguration? OnStarted;

    /// <summary>
    /// Raised when a clip of a play has started: the first one, and the next one at every turn of a looping play.
    /// </summary>
    event StreamerConfiguration? OnPlayed;
    event StreamerConfiguration? OnStopped;
    event Action? OnUsed;

    /// <summary>
    /// Raised when the source is released, with the plays that still go on, oldest first. The list shrinks as they
    /// stop.
    /// </summary>
    event Action<IReadOnlyList<ISoundStreamer>>? OnReleased;

    /// <summary>The present plays, oldest first. There are none while the source is not in use.</summary>
    IReadOnlyList<ISoundStreamer> Streamers { get; }
    ISoundAsset? SoundAsset { get; }

    /// <summary>The settings with which every play starts.</summary>
    ISoundSettings DefaultSettings { get; }

    /// <param name="asset">The asset to play; null for the source's own.</param>
    /// <returns>Null when the asset's limit is reached or no clip could be loaded.</returns>
    ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset);

    ISoundDecorator GetDecorator();

    ISoundLifetime GetLifetime();

    ISoundCoroutineRunner GetCoroutineRunner();
}
