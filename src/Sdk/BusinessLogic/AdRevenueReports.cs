/*
 * Sends each ad impression with its revenue to Firebase, attribution and Facebook, then adds the
 * revenue to a lifetime sum. Track is the way in: it keeps the sum as it stood before the increase
 * and hands that to TrackSteps and TrackWorth, which report the thresholds that this impression
 * has crossed. Which partners hear of them depends in part on ReportingRules. Services are looked
 * up at each use, and one that isn't there is skipped.
 */
using System.Globalization;
using Orlith.Advertisements;
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.Partners;

namespace Orlith.BusinessLogic;

/// <summary>Reports what each showing of an advertisement brings, and the steps of the sum.</summary>
internal sealed class AdRevenueReports(ReportingRules rules)
{
    private const double UsualWorth = 0.05;

    private readonly LifetimeRevenue _sum = new("Pim_LIFETIME_REVENUE");

    private static IFirebaseService? Analytics => Core.GetService<IFirebaseService>();
    private static IFacebookService? Social => Core.GetService<IFacebookService>();
    private static IAttributionService? Attribution => Core.GetService<IAttributionService>();
    private static ITikTokAppEventsService? Films => Core.GetService<ITikTokAppEventsService>();

    public void Track(IAdImpressionInfo impression)
    {
        Analytics?.LogEvent(
            "ad_impression",
            new Dictionary<string, object?>
            {
                ["ad_platform"] = impression.Mediation == "LevelPlay" ? "ironSource" : impression.Mediation,
                ["ad_source"] = impression.AdNetwork,
                ["ad_format"] = impression.AdFormat,
                ["ad_unit_name"] = impression.Placement,
                ["currency"] = "USD",
                ["value"] = impression.Revenue,
            }
        );
        Attribution?.LogAdRevenue(impression.AdNetwork, impression.Mediation, impression.Revenue, impression.AdFormat);
        Social?.LogEvent("AdImpression", impression.Revenue, "USD");

        // The increase has to come first, as both methods below compare the old sum with the new
        // one in _sum.
        var before = _sum.Increase(impression.Revenue);
        TrackSteps(before);
        TrackWorth(before);
    }

    private void TrackSteps(double before)
    {
        var settings = rules.Settings;
        foreach (var step in _sum.Reached(settings.FirebaseAdRevenueThresholds, before))
            Analytics?.LogEventOnce(PlainNameOf(step));
        // Attribution hears of steps only if both rules agree and Facebook needs one, while
        // Firebase and TikTok are told without a check.
        if (rules.IsOn("AF_TRACKING_IMPRESSION") && rules.WantsToKnow("AF"))
            foreach (var step in _sum.Reached(settings.MmpAdRevenueThresholds, before))
                Attribution?.SendEvent(PlainNameOf(step));
        if (rules.WantsToKnow("FB"))
            foreach (var step in _sum.Reached(settings.FacebookAdRevenueThresholds, before))
                Social?.LogEvent(NameOf(step));
        foreach (var step in _sum.Reached(settings.TikTokAdRevenueThresholds, before))
            Films?.TrackCustomEvent(NameOf(step));
    }

    /// <summary>From one sum on, which can be changed from afar, a player is worth telling of.</summary>
    private void TrackWorth(double before)
    {
        var text = rules.Find("AD_REVENUE_DYNAMIC_THRESHOLD");
        // Missing or unreadable text falls back to 0.05.
        var worth = double.TryParse(text, CultureInfo.InvariantCulture, out var chosen) ? chosen : UsualWorth;
        // Only the impression that crosses the sum goes on. With 0.05, a rise from 0.04 to 0.06 is
        // reported, and the next one starts at 0.06 and returns here.
        if (before >= worth || _sum.Revenue < worth)
            return;
        if (rules.IsOn("AD_REVENUE_DYNAMIC_FB"))
            Social?.LogEvent("ad_revenue_dynamic_fb");
        if (rules.IsOn("AD_REVENUE_DYNAMIC_TIKTOK"))
            Films?.TrackCustomEvent("ad_revenue_dynamic_tiktok");
        if (rules.IsOn("AD_REVENUE_DYNAMIC_MMP"))
            Attribution?.SendEvent("ad_revenue_dynamic_mmp");
    }

    /// <summary>
    /// Drops needless zeros: 0.5 gives ad_revenue_over_0_5 and 1 gives ad_revenue_over_1.
    /// </summary>
    private static string PlainNameOf(float step) =>
        "ad_revenue_over_" + step.ToString(CultureInfo.InvariantCulture).Replace('.', '_');

    /// <summary>
    /// Keeps two decimals: 0.5 gives ad_revenue_0_50_usd and 1 gives ad_revenue_1_00_usd.
    /// </summary>
    private static string NameOf(float step) =>
        $"ad_revenue_{step.ToString("0.00", CultureInfo.InvariantCulture).Replace('.', '_')}_usd";
}
