using Torvik.Combat;

namespace Torvik.Analytics;

/// <summary>
/// Reports the death of an enemy, once for each life that it gets from its pool. In a match, the game that decides
/// reports it.
/// </summary>
public sealed class AnalyticsEnemyKilled : AnalyticsComponent<IHealth>
{
    private IHealth? _health;

    /// <summary>True if the enemy is in a match.</summary>
    public bool IsMultiplayer { get; set; }

    protected override void RegisterEventSending(IHealth reported) => _health = reported;

    protected override void OnEnable() => _health?.Died += OnDied;

    protected override void OnDisable() => _health?.Died -= OnDied;

    private void OnDied(IHealth health)
    {
        health.Died -= OnDied;
        if (health is NetworkBehaviour { HasStateAuthority: false })
            return;
        if (IsMultiplayer)
            GameEvents.MultiplayerAreaAction("enemy_killed", AnalyticsId);
        else
            GameEvents.EnemyKilled(AnalyticsId);
    }
}
