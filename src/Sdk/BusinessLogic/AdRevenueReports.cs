using System.Globalization;
using Orlith.Advertisements;
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.Partners;

namespace Orlith.BusinessLogic;

/// <summary>Reports what each showing of an advertisement brings, and the steps of the sum.</summary>
internal sealed class AdRevenueReports(BusinessLogicConfigNode settings)
{
    private readonly LifetimeRevenue _sum = new("Pim_LIFETIME_REVENUE");

    private static IFirebaseService? Analytics => Core.GetService<IFirebaseService>();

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
        Core.GetService<IAttributionService>()
            ?.LogAdRevenue(impression.AdNetwork, impression.Mediation, impression.Revenue, impression.AdFormat);
        var social = Core.GetService<IFacebookService>();
        social?.LogEvent("AdImpression", impression.Revenue, "USD");

        var before = _sum.Increase(impression.Revenue);
        foreach (var step in _sum.Reached(settings.FirebaseAdRevenueThresholds, before))
            Analytics?.LogEventOnce("ad_revenue_over_" + step.ToString(CultureInfo.InvariantCulture).Replace('.', '_'));
        foreach (var step in _sum.Reached(settings.FacebookAdRevenueThresholds, before))
            social?.LogEvent(NameOf(step));
        foreach (var step in _sum.Reached(settings.TikTokAdRevenueThresholds, before))
            Core.GetService<ITikTokAppEventsService>()?.TrackCustomEvent(NameOf(step));
    }

    private static string NameOf(float step) =>
        $"ad_revenue_{step.ToString("0.00", CultureInfo.InvariantCulture).Replace('.', '_')}_usd";
}
