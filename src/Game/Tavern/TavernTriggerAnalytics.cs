/*
 * Hooks analytics events onto a detector's two signals, one for coming in and one for leaving.
 */
using Torvik.Analytics;
using Torvik.Hero;

namespace Torvik.Tavern;

/// <summary>Reports visits to the tavern.</summary>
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
        // Leaving also counts as entering the town, reported after the exit.
        GameEvents.AreaEntered("town", "hub");
    }
}
