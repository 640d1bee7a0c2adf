namespace Oskel;

/// <summary>Something that plays sounds. It must be in use, which its lifetime decides.</summary>
public interface ISoundSource
{
    /// <summary>A play has started; raised once for each play.</summary>
    event StreamerConfiguration? OnStarted;

    /// <summary>A clip of a play has started: the first, and the next at every turn of a looping play.</summary>
    event StreamerConfiguration? OnPlayed;
    event StreamerConfiguration? OnStopped;
    event Action? OnUsed;

    /// <summary>Raised with the plays that are still alive, oldest first. The list shrinks as they stop.</summary>
    event Action<IReadOnlyList<ISoundStreamer>>? OnReleased;

    /// <summary>The plays that are alive, oldest first; none while the source is not in use.</summary>
    IReadOnlyList<ISoundStreamer> Streamers { get; }
    ISoundAsset? SoundAsset { get; }

    /// <summary>Every play starts with these.</summary>
    ISoundSettings DefaultSettings { get; }

    /// <param name="asset">Null for the source's own.</param>
    /// <returns>Null when the asset's limit is reached or no clip could be loaded.</returns>
    ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset);

    ISoundDecorator GetDecorator();

    ISoundLifetime GetLifetime();

    ISoundCoroutineRunner GetCoroutineRunner();
}
