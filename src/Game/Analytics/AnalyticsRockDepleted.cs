using Torvik.Combat;

namespace Torvik.Analytics;

/// <summary>Reports that a rock of a match is dug up.</summary>
public sealed class AnalyticsRockDepleted : AnalyticsComponent<IHealth>
{
    protected override void RegisterEventSending(IHealth reported) => reported.Died += OnDied;

    private void OnDied(IHealth health)
    {
        health.Died -= OnDied;
        GameEvents.MultiplayerAreaAction("rock_depleted", AnalyticsId);
    }
}
