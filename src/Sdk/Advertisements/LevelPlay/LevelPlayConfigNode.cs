using Device;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>Settings of the network that sells the game's places for advertisements to others.</summary>
public sealed class LevelPlayConfigNode : ConfigNode
{
    public override string Key => "LevelPlayConfigNode";

    /// <summary>The game's name at the network.</summary>
    public string AppKey { get; set; } = "invalid";

    /// <summary>Its name at another network that buys through this one.</summary>
    public string AdMobAppId { get; set; } = "invalid";

    /// <summary>The network's name at the consent platform.</summary>
    public string ServiceId { get; set; } = "6qbbpP165";

    public bool EnableTestSuite { get; set; } = true;
    public bool EnableMediationLogs { get; set; }

    /// <summary>
    /// True to start the network with the SDK, and not only when the first advertisement is searched for.
    /// </summary>
    public bool StartMediationOnInitialization { get; set; } = true;

    /// <summary>True to tell the network how well the player's last advertisement would have paid.</summary>
    public bool InterstitialDynamicSegmentation { get; set; }

    /// <inheritdoc cref="InterstitialDynamicSegmentation"/>
    public bool RewardedDynamicSegmentation { get; set; }

    public AdUnitsConfiguration AdUnitsConfiguration { get; set; } = new();
    public AdUnitManagerConfiguration AdUnitManagerConfiguration { get; set; } = new();

    public List<DynamicSegment> DynamicSegments { get; set; } =
    [
        new("HighestValuable", 300),
        new("HigherValuable", 150),
        new("HighValuable", 90),
        new("Valuable", 60),
        new("LowValuable", 30),
        new("LowerValuable", 20),
        new("LowestValuable", 0),
    ];

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (Enum.GetValues<AdFormat>().All(format => GetAdUnitIds(format).Count == 0))
            yield return new(
                ValidationSeverity.Error,
                "[LevelPlay] no identifiers are set, ads will not work! Set the identifiers in the configuration."
            );
    }

    internal List<string> GetAdUnitIds(AdFormat format) =>
        AdUnitsConfiguration.Split(
            format switch
            {
                AdFormat.Rewarded => AdUnitsConfiguration.RewardedIds,
                AdFormat.Interstitial => AdUnitsConfiguration.InterstitialIds,
                _ => AdUnitsConfiguration.BannerIds,
            }
        );

    /// <returns>
    /// The lowest segment that the revenue does not exceed; null when it exceeds all, or the network isn't to be told.
    /// </returns>
    internal string? GetSegment(AdFormat format, double revenue)
    {
        var isTold =
            (format == AdFormat.Interstitial && InterstitialDynamicSegmentation)
            || (format == AdFormat.Rewarded && RewardedDynamicSegmentation && revenue > 0);
        return isTold
            ? DynamicSegments
                .Where(segment => segment.AndroidThreshold >= revenue * 1000)
                .MinBy(static segment => segment.AndroidThreshold)
                ?.SegmentName
            : null;
    }
}

/// <summary>The places that the network sells. For each kind there are several, which bid against each other.</summary>
public sealed class AdUnitsConfiguration
{
    /// <summary>Ids with commas between them.</summary>
    public string InterstitialIds { get; set; } = "";

    /// <inheritdoc cref="InterstitialIds"/>
    public string RewardedIds { get; set; } = "";

    /// <inheritdoc cref="InterstitialIds"/>
    public string BannerIds { get; set; } = "";

    internal static List<string> Split(string ids) =>
        [.. ids.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];
}

public sealed class AdUnitManagerConfiguration
{
    /// <summary>True if places that have an advertisement search for a better one.</summary>
    public bool ReloadAdsDespiteReady { get; set; }

    public bool ReloadAdsOnClose { get; set; } = true;

    /// <summary>
    /// True if a place that could not show its advertisement searches again at once, not only with the next search.
    /// </summary>
    public bool ReloadAdsOnFailed { get; set; }

    public AdLoadStrategy LoadStrategy { get; set; }

    /// <summary>The percentage by which the next offer must exceed the best one.</summary>
    public uint IncreaseBidFloorByPercentRewarded { get; set; } = 20;

    /// <inheritdoc cref="IncreaseBidFloorByPercentRewarded"/>
    public uint IncreaseBidFloorByPercentInterstitial { get; set; } = 15;

    /// <summary>The number of refusals after which less is asked for.</summary>
    public uint NumberOfRetriesInterstitial { get; set; } = 1;

    /// <inheritdoc cref="NumberOfRetriesInterstitial"/>
    public uint NumberOfRetriesRewarded { get; set; } = 1;

    /// <summary>The dollars that a showing is assumed to bring when the network doesn't tell.</summary>
    public double FixedRevenue { get; set; } = 0.001f;
}

public enum AdLoadStrategy
{
    ReadyWhenFirst,
    WaitForAllLoaded,
}

/// <param name="segmentName">The network's name for such players.</param>
/// <param name="androidThreshold">Dollars for a thousand showings.</param>
public sealed class DynamicSegment(string segmentName, double androidThreshold)
{
    public DynamicSegment()
        : this("", 0) { }

    public string SegmentName { get; set; } = segmentName;
    public double AndroidThreshold { get; set; } = androidThreshold;
}
