/*
 * Turns what happens to an advertisement into named events and passes them to PartnerNews. Fills,
 * displays and failures go to analytics alone, through Report. Clicks go to the other partners
 * instead, each of them only if its own rule is on.
 */
using Orlith.Advertisements;

namespace Orlith.BusinessLogic;

/// <summary>Reports advertisements to analytics, and clicks on them also to partners that want to know.</summary>
internal sealed class AdEvents(ReportingRules rules)
{
    /// <summary>The type of advertisements that are watched for a reward.</summary>
    public const string Film = "rewarded";

    public PartnerNews News { get; } = new("Basic Analytics Tracking");

    public void TrackFill(string adType) => Report("ad_fill", ("ad_type", adType));

    public void TrackDisplay(string adType, string placement)
    {
        Report("ad", ("ad_type", adType), ("ad_location", placement));
        // A film is reported a second time under its own name, so it counts in both "ad" and
        // "ad_video".
        if (adType == Film)
            Report("ad_video", ("ad_location", placement));
    }

    public void TrackFail(string adType, string placement) =>
        Report("ad_fail", ("ad_type", adType), ("ad_location", placement));

    /// <param name="provider">The provider of the advertisement.</param>
    public void TrackClick(IAdState? provider)
    {
        var settings = rules.Settings;
        // Cross promotion has its own event name and its own switches. Null counts as mediation.
        if (provider is ICrossPromoProvider)
            TrackClick(
                "cp_click",
                settings.FacebookCrossPromotionClickedEvents,
                settings.MmpCrossPromotionClickedEvents,
                settings.TikTokCrossPromotionClickedEvents
            );
        else
            TrackClick(
                "mediation_click",
                settings.FacebookMediationClickedEvents,
                settings.MmpMediationClickedEvents,
                settings.TiktokMediationClickedEvents
            );
    }

    private void TrackClick(string name, bool toSocial, bool toAttribution, bool toFilms)
    {
        // The event name also forms the rule names: "cp_click" asks for CP_CLICK_FB, CP_CLICK_MMP
        // and CP_CLICK_TIKTOK, each with its setting from the configuration.
        var key = name.ToUpperInvariant();
        if (rules.IsOn($"{key}_FB", toSocial))
            News.ToSocial(name);
        if (rules.IsOn($"{key}_MMP", toAttribution))
            News.ToAttribution(name);
        if (rules.IsOn($"{key}_TIKTOK", toFilms))
            News.ToFilms(name);
    }

    private void Report(string name, params ReadOnlySpan<(string Name, string Value)> parameters)
    {
        // Copied because the lambda below can't capture a span.
        var all = new Dictionary<string, object?>();
        foreach (var (key, value) in parameters)
            all[key] = value;
        // The first argument is the readable text: a film shown at "shop" gives "ad rewarded -
        // shop".
        News.ToAnalytics($"{name} {string.Join(" - ", all.Values)}", service => service.LogEvent(name, all));
    }
}
