namespace Oskel;

/// <summary>Counts who needs an asset. While somebody does, its clips are in memory.</summary>
public interface ISoundAssetUser
{
    void Use(ISoundAsset asset);

    void Release(ISoundAsset asset);

    bool IsUsed(ISoundAsset asset);
}
