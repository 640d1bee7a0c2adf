using Torvik.Analytics;
using Torvik.Hero;

namespace Torvik.Tavern;

/// <summary>Reports who comes to the tavern and who leaves it.</summary>
public sealed class TavernTriggerAnalytics : AnalyticsComponent<PlayerDetector>
{
    protected override void RegisterEventSending(PlayerDetector reported)
    {
        reported.Detected.Add(GameEvents.EnterTavern);
        reported.DetectionLost.Add(OnLeft);
    }

    private static void OnLeft()
    {
        GameEvents.AreaAction("exit");
        GameEvents.AreaEntered("town", "hub");
    }
}
