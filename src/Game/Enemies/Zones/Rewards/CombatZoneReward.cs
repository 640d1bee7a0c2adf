namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Gives something each time the combat zone beside it is won.</summary>
public abstract class CombatZoneReward : Component
{
    [Runtime]
    protected CombatZone CombatZone { get; private set; } = null!;

    protected abstract void SpawnReward();

    protected override void OnCreate() => CombatZone = Need<CombatZone>();

    protected override void OnEnable() => CombatZone.OnCompleted.Add(SpawnReward);

    protected override void OnDisable() => CombatZone.OnCompleted.Remove(SpawnReward);
}
