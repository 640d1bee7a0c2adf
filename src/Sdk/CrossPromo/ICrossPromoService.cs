namespace Orlith.CrossPromo;

/// <summary>Has advertisements for the studio's own games.</summary>
public interface ICrossPromoService : ICoreService
{
    /// <summary>Leaves out the games that the player has.</summary>
    IAdFilter AdFilter { get; }

    /// <summary>True without a network. Then only advertisements that were kept on the device can be shown.</summary>
    bool IsOffline { get; }

    /// <summary>Fetches advertisements. Only the first call does something.</summary>
    void PrepareQueues();

    bool IsAdAvailable(AdUnit unit, string placement = PromotionClient.DefaultQueue);

    /// <summary>
    /// The next advertisement of a kind; null if there is none. Hide an icon when its place is free again.
    /// </summary>
    /// <param name="placement">The moment of the game; some have a queue of their own.</param>
    IAd? GetAd(AdUnit unit, string placement = PromotionClient.DefaultQueue);

    /// <summary>How the server wants the providers of a unit to take turns; null if it doesn't say.</summary>
    /// <param name="queue">
    /// The queue for which the server is asked. It may have another order for a moment of the game that has its own
    /// queue.
    /// </param>
    Task<SelectorData?> GetPatternSelectorDataAsync(
        AdUnit unit,
        CancellationToken cancellation,
        string queue = PromotionClient.DefaultQueue
    );
}

/// <summary>One advertisement for a game of the studio.</summary>
public interface IAd
{
    event Action? Shown;
    event Action? Hidden;
    event Action? ShowFailed;
    event Action? Clicked;

    /// <summary>Raised when <see cref="GrantReward"/> has become true. Only films raise it.</summary>
    event Action? Rewarded
    {
        add { }
        remove { }
    }

    /// <summary>The advertised game; null for a list of games.</summary>
    DisplayedAdInfo? DisplayedAdInfo => null;

    /// <summary>True if a player who watched it to its end has earned what was promised.</summary>
    bool GrantReward { get; }

    void AddTrackingParam(string key, string value);

    void Show();

    void Hide();
}

/// <summary>The game that an advertisement shows.</summary>
/// <param name="PromotedAppId">Its package name.</param>
public sealed record DisplayedAdInfo(
    string PromotedAppId,
    string CampaignId,
    string CreativeId,
    string CreativeName,
    string StoreUrl
);

public enum AdUnit
{
    EmbeddedSquare,
    Banner,
    Interstitial,
    Rewarded,
    MoreGames,
    InteractiveIcon,
}
