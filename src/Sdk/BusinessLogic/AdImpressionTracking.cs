/*
 * Tells the partners what each showing has earned, then adds the amount to a sum in
 * LifetimeRevenue. Track does both in that order and hands the sum from before the showing to
 * TrackSteps and TrackWorth. They compare it with the new sum, so a threshold is reported by the
 * showing that crosses it. Each partner has its own list of steps and its own form of event names.
 */
using System.Globalization;
using Orlith.Advertisements;

namespace Orlith.BusinessLogic;

/// <summary>Reports the revenue of each showing, and when the sum of all reaches a step.</summary>
internal sealed class AdImpressionTracking(ReportingRules rules)
{
    /// <summary>
    /// In dollars; used when the remote value is missing or isn't a number.
    /// </summary>
    private const double UsualWorth = 0.05;

    private readonly LifetimeRevenue _sum = new("Pim_LIFETIME_REVENUE");

    public PartnerNews News { get; } = new("Ad Impression Tracking");

    public void Track(IAdImpressionInfo impression)
    {
        var (revenue, network, format) = (impression.Revenue, impression.AdNetwork, impression.AdFormat);
        var what = string.Create(CultureInfo.InvariantCulture, $"{format} of {network} for {revenue:0.####} USD");
        // Analytics gets "ironSource" in place of "LevelPlay", while the attribution partner below
        // gets the name unchanged.
        var parameters = new Dictionary<string, object?>
        {
            ["ad_platform"] = impression.Mediation == "LevelPlay" ? "ironSource" : impression.Mediation,
            ["ad_source"] = network,
            ["ad_format"] = format,
            ["ad_unit_name"] = impression.Placement,
            ["currency"] = "USD",
            ["value"] = revenue,
        };
        // This network reports to analytics by itself, and the revenue would count twice.
        if (impression.Mediation != "AdMob")
            News.ToAnalytics(what, service => service.LogEvent("ad_impression", parameters));
        News.ToAttribution(what, service => service.LogAdRevenue(network, impression.Mediation, revenue, format));
        var dollars = new Dictionary<string, object?> { ["fb_currency"] = "USD" };
        News.ToSocial(what, service => service.LogEvent("AdImpression", revenue, dollars));

        // Increase returns the sum without this showing. It must run before the two checks, which
        // need both the old and the new sum.
        var before = _sum.Increase(impression.Revenue);
        TrackSteps(before);
        TrackWorth(before);
    }

    private void TrackSteps(double before)
    {
        var settings = rules.Settings;
        foreach (var step in _sum.Reached(settings.FirebaseAdRevenueThresholds, before))
        {
            var name = PlainNameOf(step);
            News.ToAnalytics(name, service => service.LogEventOnce(name));
        }
        // Two conditions must hold for the attribution partner. The steps for analytics and films
        // depend on their lists alone.
        if (rules.IsOn("AF_TRACKING_IMPRESSION") && rules.WantsToKnow("AF"))
            foreach (var step in _sum.Reached(settings.MmpAdRevenueThresholds, before))
                News.ToAttribution(PlainNameOf(step));
        if (rules.WantsToKnow("FB"))
            foreach (var step in _sum.Reached(settings.FacebookAdRevenueThresholds, before))
                News.ToSocial(NameOf(step));
        foreach (var step in _sum.Reached(settings.TikTokAdRevenueThresholds, before))
            News.ToFilms(NameOf(step));
    }

    /// <summary>Reports the player once he has brought a certain sum, which can be changed remotely.</summary>
    private void TrackWorth(double before)
    {
        var text = rules.Find("AD_REVENUE_DYNAMIC_THRESHOLD");
        // Parsed with the invariant culture, so "0.1" means the same on each device.
        var worth = double.TryParse(text, CultureInfo.InvariantCulture, out var chosen) ? chosen : UsualWorth;
        // Goes on only when this showing crosses the limit. With 0.05, a sum that grows from 0.04
        // to 0.06 is reported, and the next showing starts at 0.06 and returns here. Reaching the
        // limit exactly counts.
        if (before >= worth || _sum.Revenue < worth)
            return;
        var settings = rules.Settings;
        if (rules.IsOn("AD_REVENUE_DYNAMIC_FB", settings.UseDynamicRevenueFb))
            News.ToSocial("ad_revenue_dynamic_fb");
        if (rules.IsOn("AD_REVENUE_DYNAMIC_TIKTOK", settings.UseDynamicRevenueTikTok))
            News.ToFilms("ad_revenue_dynamic_tiktok");
        if (rules.IsOn("AD_REVENUE_DYNAMIC_MMP", settings.UseDynamicRevenueMmp))
            News.ToAttribution("ad_revenue_dynamic_mmp");
    }

    /// <summary>
    /// As short as the number allows: 0.5 gives "ad_revenue_over_0_5".
    /// </summary>
    private static string PlainNameOf(float step) =>
        "ad_revenue_over_" + step.ToString(CultureInfo.InvariantCulture).Replace('.', '_');

    /// <summary>
    /// Two decimals are always written: 0.5 gives "ad_revenue_0_50_usd". Steps that differ only
    /// after the second decimal can end up with the same name.
    /// </summary>
    private static string NameOf(float step) =>
        $"ad_revenue_{step.ToString("0.00", CultureInfo.InvariantCulture).Replace('.', '_')}_usd";
}
