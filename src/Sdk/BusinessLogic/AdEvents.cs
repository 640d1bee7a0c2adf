using Orlith.Firebase;

namespace Orlith.BusinessLogic;

/// <summary>What analytics hears of an advertisement.</summary>
internal static class AdEvents
{
    /// <summary>The type of those that are seen for a reward.</summary>
    public const string Film = "rewarded";

    public static void TrackFill(string adType) => Report("ad_fill", ("ad_type", adType));

    public static void TrackDisplay(string adType, string placement)
    {
        Report("ad", ("ad_type", adType), ("ad_location", placement));
        if (adType == Film)
            Report("ad_video", ("ad_location", placement));
    }

    public static void TrackFail(string adType, string placement) =>
        Report("ad_fail", ("ad_type", adType), ("ad_location", placement));

    private static void Report(string name, params ReadOnlySpan<(string Name, string Value)> parameters)
    {
        var all = new Dictionary<string, object?>();
        foreach (var (key, value) in parameters)
            all[key] = value;
        Core.GetService<IFirebaseService>()?.LogEvent(name, all);
    }
}
