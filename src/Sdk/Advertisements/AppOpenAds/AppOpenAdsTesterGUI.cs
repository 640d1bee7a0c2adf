/*
 * Gives testers buttons that act on the app-open service and lines that show its state. The
 * buttons call the service's usual methods, so "Show ad" still obeys each condition.
 */
using Orlith.TesterGUI;

namespace Orlith.Advertisements.AppOpenAds;

/// <summary>Tells why a player who opens the game sees an advertisement first, or doesn't.</summary>
public sealed class AppOpenAdsTesterGUI : ITesterGUIFoldout
{
    public string Name => "App Open Ads";

    public void FillContent(ElementFactory factory)
    {
        // The countdowns, the obstacle and the reset are internal to the class and not part of the
        // interface.
        if (Core.GetService<IAppOpenAdsService>() is not AppOpenAdsService service)
        {
            factory.AddLabel("No app-open ads service.");
            return;
        }
        var row = factory.AddRow();
        row.AddButton("Show ad", service.ShowAdIfConditionsAreMet);
        row.AddButton("Reset conditions", service.ResetConditions);
        row.AddButton("Load ad", service.LoadAdIfConditionsAreMet);
        factory.AddBoolStatus("App open ad is ready", () => service.IsAdReady);
        factory.AddBoolStatus("App open ads disabled", () => service.AdsDisabled);
        factory.AddBoolStatus("App open ads disabled remotely", () => service.AdsRemotelyDisabled);
        factory.AddLabel(() => $"Days until app open ads start showing: {service.DaysUntilFirst:N0}");
        // Covers the two intervals only, and rounds: 0.4 seconds read as 0 while the obstacle
        // remains.
        factory.AddLabel(() => $"Countdown to next app open ad: {service.SecondsUntilNext:N0}");
        factory.AddLabel(() => $"Obstacle: {service.GetObstacle() ?? "none"}");
    }
}
