using Torvik.Combat;

namespace Torvik.Analytics;

/// <summary>Reports the first death of an enemy; of those in a match, where it is decided.</summary>
public sealed class AnalyticsEnemyKilled : AnalyticsComponent<IHealth>
{
    /// <summary>Whether the enemy stands in a match.</summary>
    public bool IsMultiplayer { get; set; }

    protected override void RegisterEventSending(IHealth reported) => reported.Died += OnDied;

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
