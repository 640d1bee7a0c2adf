/*
 * Ties AssociatedAssets to the use of the referenced source: its used event adds one use for each
 * asset, and its released event takes that use back. The flag _areUsed keeps both sides in
 * balance.
 */
namespace Oskel;

/// <summary>Keeps further assets in memory while the source is in use.</summary>
public sealed class OskelExtraAssociatedAssets : OskelSoundComponent
{
    private ISoundAssetUser _assetUser = null!;
    private bool _areUsed;

    public OskelSoundAsset[] AssociatedAssets { get; set; } = [];

    protected override void OnCreate()
    {
        _assetUser = OskelSoundsManager.InternalInstance.GetSoundAssetUser();
        OnReferencedSoundUsed += UseAssociatedAssets;
        OnReferencedSoundReleased += ReleaseAssociatedAssets;
    }

    protected override void OnDestroy()
    {
        OnReferencedSoundUsed -= UseAssociatedAssets;
        OnReferencedSoundReleased -= ReleaseAssociatedAssets;
        // The source may still be in use when this component goes, and the released event no
        // longer reaches it. If the release came earlier, _areUsed makes this call do nothing.
        ReleaseAssociatedAssets([]);
    }

    private void UseAssociatedAssets()
    {
        _areUsed = true;
        foreach (var asset in AssociatedAssets)
            _assetUser.Use(asset);
    }

    private void ReleaseAssociatedAssets(IReadOnlyList<ISoundStreamer> streamers)
    {
        if (!_areUsed)
            return;

        _areUsed = false;
        foreach (var asset in AssociatedAssets)
            _assetUser.Release(asset);
    }
}
