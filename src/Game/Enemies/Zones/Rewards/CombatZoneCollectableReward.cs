using Torvik.Collectables;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Lets a <see cref="CollectableDropper"/> drop something.</summary>
public sealed class CombatZoneCollectableReward : CombatZoneReward
{
    private CollectableDropper _dropper = null!;

    /// <summary>The dropper; null for the one beside it.</summary>
    public CollectableDropper? Dropper { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _dropper = Dropper ?? Need<CollectableDropper>();
    }

    protected override void SpawnReward() => _dropper.Drop();
}
