namespace Orlith.BusinessLogic;

/// <summary>
/// Reports on what kind of device the game is played. That decides what an advertiser pays for its player.
/// </summary>
internal sealed class DeviceReports(ReportingRules rules, PartnerNews news)
{
    private const float UsualPixelsPerInch = 96;
    private const float SmallestTablet = 7;

    private bool _isFast;

    /// <summary>The diagonal in inches; here of the window.</summary>
    public static float Size => Display.Current.Pixels.Length() / PixelsPerInch;

    public static float PixelsPerInch => UsualPixelsPerInch * Display.Current.Density;

    public static bool IsTablet => Size >= SmallestTablet;

    public void TrackSize()
    {
        if (!IsTablet)
            news.ToAnalytics("no_tablet", static service => service.LogEventOnce("no_tablet"));
    }

    /// <summary>Remote values name the models that are good enough, and the partners to tell.</summary>
    public void TrackPerformance()
    {
        const string name = "high_performance_device";
        // A list that is withdrawn changes nothing before the next start.
        if (rules.Find("HIGH_PERFORMANCE_DEVICES") is { } models)
            _isFast = models.Contains(Machine.Model, StringComparison.Ordinal);
        if (!_isFast)
            return;
        news.ToAnalytics(name, static service => service.LogEventOnce(name));
        if (!rules.IsOff("HIGH_PERFORMANCE_FACEBOOK_TRACKING"))
            news.ToSocial(name);
        if (!rules.IsOff("HIGH_PERFORMANCE_TIKTOK_TRACKING"))
            news.ToFilms(name);
        if (rules.IsOn("HIGH_PERFORMANCE_APPSFLYER_TRACKING"))
            news.ToAttribution(name);
    }
}
