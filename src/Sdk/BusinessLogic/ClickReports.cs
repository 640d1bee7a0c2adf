/*
 * Sends a click on an advertisement as an event to Facebook, attribution and TikTok. The public
 * Track picks the event name and the three configured flags by the kind of provider, and the
 * private one asks ReportingRules for each partner in turn.
 */
using Orlith.Advertisements;
using Orlith.Attribution;
using Orlith.Partners;

namespace Orlith.BusinessLogic;

/// <summary>Tells those partners of clicks on advertisements who want to know.</summary>
internal sealed class ClickReports(ReportingRules rules)
{
    /// <param name="provider">Whose advertisement it was.</param>
    public void Track(IAdState? provider)
    {
        var settings = rules.Settings;
        // A null provider is no ICrossPromoProvider and so counts as mediation.
        if (provider is ICrossPromoProvider)
            Track(
                "cp_click",
                settings.FacebookCrossPromotionClickedEvents,
                settings.MmpCrossPromotionClickedEvents,
                settings.TikTokCrossPromotionClickedEvents
            );
        else
            Track(
                "mediation_click",
                settings.FacebookMediationClickedEvents,
                settings.MmpMediationClickedEvents,
                settings.TiktokMediationClickedEvents
            );
    }

    private void Track(string name, bool toSocial, bool toAttribution, bool toFilms)
    {
        // For cp_click the keys are CP_CLICK_FB, CP_CLICK_MMP and CP_CLICK_TIKTOK, each passed
        // with the configured flag.
        var key = name.ToUpperInvariant();
        if (rules.IsOn($"{key}_FB", toSocial))
            Core.GetService<IFacebookService>()?.LogEvent(name);
        if (rules.IsOn($"{key}_MMP", toAttribution))
            Core.GetService<IAttributionService>()?.SendEvent(name);
        if (rules.IsOn($"{key}_TIKTOK", toFilms))
            Core.GetService<ITikTokAppEventsService>()?.TrackCustomEvent(name);
    }
}
