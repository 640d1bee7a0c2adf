using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;

namespace Torvik.Collectables;

/// <summary>
/// Lets an enemy lose what can be taken only once its whole camp is beaten: what it drops needs a
/// <see cref="CombatZoneCollectableBlocker"/>.
/// </summary>
public sealed class BonusCaveEggDropper : CollectableDropper
{
    protected override void OnCollectableDropped(GenericCollectable collectable) =>
        collectable.Get<CombatZoneCollectableBlocker>()?.SetCombatZone(Get<Enemy>()?.Arena?.Get<CombatZone>());
}
