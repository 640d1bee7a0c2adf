namespace Orlith.CrossPromo;

/// <summary>How the studio's other games are advertised.</summary>
public sealed class CrossPromoConfigNode : ConfigNode
{
    /// <summary>The longest time that a timer can take.</summary>
    private const float LongestDelayHours = 1000;

    public override string Key => "CrossPromo";

    /// <summary>The address of the server. Without one, the phone's own server is asked.</summary>
    public string ServerUrl { get; set; } = "";

    /// <summary>
    /// True to fetch advertisements when the SDK starts. Otherwise they are fetched with the first request for one.
    /// </summary>
    public bool PrepareQueuesOnInit { get; set; } = true;

    /// <summary>Hours until the server is asked again; 0 for never.</summary>
    public float WaterfallsRefreshDelayHours { get; set; } = 12;

    public int MaximumConcurrentDownloads { get; set; } = 3;

    /// <summary>The number of advertisements of each queue that are downloaded ahead.</summary>
    public int AdsDownloadedInAdvance { get; set; } = 4;

    /// <summary>The settings of films that stand among the game's own windows.</summary>
    public EmbeddedSquareConfiguration EmbeddedSquareConfiguration { get; set; } = new();

    /// <summary>Moments of the game that have queues of their own; all others share one.</summary>
    public List<string> AdditionalQueues { get; set; } = [];

    /// <summary>True if the server is asked for this kind.</summary>
    public bool QueryForBanners { get; set; } = true;

    /// <inheritdoc cref="QueryForBanners"/>
    public bool QueryForEmbeddedSquare { get; set; } = true;

    /// <inheritdoc cref="QueryForBanners"/>
    public bool QueryForInterstitials { get; set; } = true;

    /// <inheritdoc cref="QueryForBanners"/>
    public bool QueryForRewarded { get; set; } = true;

    /// <inheritdoc cref="QueryForBanners"/>
    public bool QueryForInteractiveIcons { get; set; } = true;

    /// <inheritdoc cref="QueryForBanners"/>
    public bool QueryForMoreGames { get; set; } = true;

    public override bool Validate()
    {
        var hours = WaterfallsRefreshDelayHours;
        WaterfallsRefreshDelayHours = Math.Min(hours, LongestDelayHours);
        return hours != WaterfallsRefreshDelayHours;
    }

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (ServerUrl.Length > 0 && !Links.TryParse(ServerUrl, out _))
            yield return new(ValidationSeverity.Error, $"'serverUrl' is no web address: {ServerUrl}");
    }

    [DontSerializeToJson]
    public IEnumerable<AdUnit> Units
    {
        get
        {
            (AdUnit Unit, bool IsWanted)[] all =
            [
                (AdUnit.Banner, QueryForBanners),
                (AdUnit.EmbeddedSquare, QueryForEmbeddedSquare),
                (AdUnit.Rewarded, QueryForRewarded),
                (AdUnit.Interstitial, QueryForInterstitials),
                (AdUnit.InteractiveIcon, QueryForInteractiveIcons),
            ];
            return all.Where(static one => one.IsWanted).Select(static one => one.Unit);
        }
    }
}

public sealed class EmbeddedSquareConfiguration
{
    public EmbeddedSquareBehaviourOnClick BehaviourOnClick { get; set; } = EmbeddedSquareBehaviourOnClick.ShowNextVideo;

    /// <summary>The delay in seconds.</summary>
    public float NextVideoDelay { get; set; } = .5f;
}

public enum EmbeddedSquareBehaviourOnClick
{
    DoNothing,

    /// <summary>The next film comes with the second click: a player who comes back to a film has seen it.</summary>
    ShowNextVideo,
    Hide,
}
