using Torvik.Analytics;

namespace Torvik.Machines;

/// <summary>Reports that the player has paid for a bridge.</summary>
public sealed class BridgeAnalytics : AnalyticsComponent<Bridge>
{
    protected override void RegisterEventSending(Bridge reported) =>
        reported.Built += () => GameEvents.AreaAction("unlock", "bridge", AnalyticsId);
}
