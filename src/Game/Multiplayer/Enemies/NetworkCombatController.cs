using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>All fights of a match place, which lie below its object.</summary>
public sealed class NetworkCombatController : MonoSingleton<NetworkCombatController>
{
    private List<NetworkCombatZone> _combatZones = [];

    /// <summary>Whoever comes back to a match that nobody else has kept finds them as they were.</summary>
    public void StartCombatZones()
    {
        foreach (var zone in _combatZones)
            zone.Play();
    }

    /// <summary>The match is over. Whom players have hired, or their places have sent, goes with the others.</summary>
    /// <inheritdoc cref="NetworkEnemySpawner.ForceComplete"/>
    public void StopCombatZones(bool canComplete)
    {
        foreach (var zone in _combatZones)
            zone.ForceComplete(canComplete);
        foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
        {
            if (!enemy.IsDecidedHere || enemy.Health.IsDead)
                continue;
            if (canComplete)
                enemy.Health.Kill();
            else
                enemy.ReturnToPool();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _combatZones = GetAllInChildren<NetworkCombatZone>(inactive: true);
    }
}
