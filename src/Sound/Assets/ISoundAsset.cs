namespace Oskel;

/// <summary>What a sound source plays: clips, how the next one is chosen, and how many may sound at once.</summary>
public interface ISoundAsset
{
    IReadOnlyList<AudioClipReference> ClipAssetReferences { get; }

    OskelClipReferencePickerData? PickerData { get; }

    /// <summary>How many plays of the asset may sound at once. Below 1 there is no limit.</summary>
    int SimultaneousPlaybackLimit { get; }
}
