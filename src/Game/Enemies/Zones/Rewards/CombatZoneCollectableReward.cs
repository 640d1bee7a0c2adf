using Torvik.Collectables;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Lets the <see cref="CollectableDropper"/> beside it drop something.</summary>
public sealed class CombatZoneCollectableReward : CombatZoneReward
{
    private CollectableDropper _dropper = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _dropper = Need<CollectableDropper>();
    }

    protected override void SpawnReward() => _dropper.Drop();
}
