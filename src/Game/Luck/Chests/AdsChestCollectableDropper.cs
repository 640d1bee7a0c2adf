using Torvik.Collectables;

namespace Torvik.Luck;

/// <summary>
/// Lets the <see cref="CollectableDropper"/> beside a chest drop something more when the chest is opened.
/// </summary>
public sealed class AdsChestCollectableDropper : Component
{
    private AdsChest _chest = null!;
    private CollectableDropper _dropper = null!;

    protected override void OnCreate()
    {
        _dropper = Need<CollectableDropper>();
        _chest = Need<AdsChest>();
        _chest.RewardSuccessfullyAcquired.Add(_dropper.Drop);
    }

    protected override void OnDestroy() => _chest.RewardSuccessfullyAcquired.Remove(_dropper.Drop);
}
