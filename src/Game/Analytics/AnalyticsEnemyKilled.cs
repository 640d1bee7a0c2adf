using Torvik.Combat;

namespace Torvik.Analytics;

/// <summary>Reports the first death of an enemy.</summary>
public sealed class AnalyticsEnemyKilled : AnalyticsComponent<IHealth>
{
    /// <summary>Whether the enemy stands in a match.</summary>
    public bool IsMultiplayer { get; set; }

    protected override void RegisterEventSending(IHealth reported) => reported.Died += OnDied;

    private void OnDied(IHealth health)
    {
        health.Died -= OnDied;
        if (IsMultiplayer)
            GameEvents.MultiplayerAreaAction("enemy_killed", AnalyticsId);
        else
            GameEvents.EnemyKilled(AnalyticsId);
    }
}
