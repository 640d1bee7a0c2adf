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

    /// <inheritdoc cref="NetworkEnemySpawner.ForceComplete"/>
    public void StopCombatZones(bool canComplete)
    {
        foreach (var zone in _combatZones)
            zone.ForceComplete(canComplete);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _combatZones = GetAllInChildren<NetworkCombatZone>(inactive: true);
    }
}
