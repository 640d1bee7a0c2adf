/*
 * Holds clips, picker and playback limit as settable data, which the New methods fill in one call.
 * Those for a single clip wrap it in a list and end in the one that takes a list.
 */
namespace Oskel;

public sealed class OskelSoundAsset : ConfigAsset, ISoundAsset
{
    public IReadOnlyList<AudioClipReference> ClipAssetReferences { get; set; } = [];

    public OskelClipReferencePickerData? PickerData { get; set; }

    /// <summary>How many plays of this asset may sound at once; 0 is any number.</summary>
    public int SimultaneousPlaybackLimit { get; set; }

    /// <summary>Makes an asset with one clip.</summary>
    public static OskelSoundAsset New(AudioClipReference reference, int playbackLimit = 0) =>
        New<SingleClipReferencePicker>([reference], playbackLimit);

    public static OskelSoundAsset New<TPicker>(AudioClipReference reference, int playbackLimit = 0)
        where TPicker : OskelClipReferencePicker => New<TPicker>([reference], playbackLimit);

    /// <summary>
    /// A negative limit becomes 0, which means no limit. Only this path does so: the property
    /// itself takes any value.
    /// </summary>
    public static OskelSoundAsset New<TPicker>(IReadOnlyList<AudioClipReference> references, int playbackLimit = 0)
        where TPicker : OskelClipReferencePicker =>
        new()
        {
            // The caller's list is kept, not copied, so later changes to it show in the asset.
            ClipAssetReferences = references,
            PickerData = OskelClipReferencePickerData.Of<TPicker>(),
            SimultaneousPlaybackLimit = Math.Max(playbackLimit, 0),
        };
}
