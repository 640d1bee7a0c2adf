using Torvik.Collectables;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>
/// Drops things for an enemy that nobody can take before the camp of that enemy is won: things with a
/// <see cref="CombatZoneCollectableBlocker"/>.
/// </summary>
public sealed class BonusCaveEggDropper : CollectableDropper
{
    protected override void OnCollectableDropped(GenericCollectable collectable) =>
        collectable
            .Get<CombatZoneCollectableBlocker>()
            ?.SetCombatZone(Get<Enemy>()?.Arena?.Get<CombatZone>(), forfeit: () => Return(collectable));
}
