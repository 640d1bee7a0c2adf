namespace Oskel;

/// <summary>Counts the users of an asset. While there are any, its clips are in memory.</summary>
public interface ISoundAssetUser
{
    void Use(ISoundAsset asset);

    void Release(ISoundAsset asset);

    bool IsUsed(ISoundAsset asset);
}
