namespace Oskel;

/// <summary>Plays for one source while that is in use.</summary>
internal interface ISoundPlayer
{
    /// <summary>The present plays, the oldest first.</summary>
    IReadOnlyList<ISoundStreamer> Streamers { get; }

    /// <summary>Plays the source's own asset.</summary>
    ValueTask<ISoundStreamer?> PlayAsync();

    ValueTask<ISoundStreamer?> PlayExternalAssetAsync(ISoundAsset asset);
}
