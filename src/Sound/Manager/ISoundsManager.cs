/*
 * Hands out the asset user, through which callers keep clips loaded.
 */
namespace Oskel;

public interface ISoundsManager
{
    ISoundAssetUser GetSoundAssetUser();
}
