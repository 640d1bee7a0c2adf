using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>All fights of a match's map, which are below its object.</summary>
public sealed class NetworkCombatController : MonoSingleton<NetworkCombatController>
{
    private List<NetworkCombatZone> _combatZones = [];
    private bool _isOn;

    /// <summary>What happens to enemies that are left; null until the match is over.</summary>
    private Action<Enemy>? _dismiss;

    /// <summary>
    /// Starts the fights. A player who comes back to a match that nobody else has kept finds them as they were.
    /// </summary>
    public void StartCombatZones() => _isOn = true;

    /// <summary>
    /// Ends the fights because the match is over. Clerks that players have hired, or their places have sent, go with
    /// the others.
    /// </summary>
    /// <inheritdoc cref="NetworkEnemySpawner.ForceComplete"/>
    public void StopCombatZones(bool canComplete)
    {
        _isOn = false;
        foreach (var zone in _combatZones)
            zone.ForceComplete(canComplete);
        _dismiss = canComplete ? static enemy => enemy.Health.Kill() : static enemy => enemy.ReturnToPool();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _combatZones = GetAllInChildren<NetworkCombatZone>(inactive: true);
    }

    /// <summary>
    /// Starts fights that are still due. The leader may change at the very moment of the start, and the new one then
    /// catches up on it.
    /// </summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        // This happens in each frame: a clerk that another player has hired in the last moment comes later, and other
        // games may have led some of the enemies until now.
        if (_dismiss is not null)
            foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
                if (enemy.IsDecidedHere && !enemy.Health.IsDead)
                    _dismiss(enemy);
        if (!_isOn)
            return;
        foreach (var zone in _combatZones)
            if (!zone.IsLeft)
                zone.Play();
    }
}
