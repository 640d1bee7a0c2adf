namespace Orlith.Advertisements;

public interface IAdState
{
    event Action<AdState>? StateChanged;

    AdState State { get; }
}

/// <summary>
/// One source of one kind of advertisement. Every class that implements it is found and made once. All outcomes are
/// reported as states, on the main thread.
/// </summary>
public interface IAdUnitProvider<TResult> : IAdState
    where TResult : IAdResult
{
    /// <summary>Of the current or last showing; complete with <see cref="AdState.Finished"/>.</summary>
    TResult? CurrentResult { get; }

    bool IsReady { get; }

    /// <summary>Dollars that the loaded advertisement will bring.</summary>
    double ExpectedRevenue { get; }

    void Initialize();

    void Deinitialize();

    /// <summary>Ends with <see cref="AdState.Ready"/> or <see cref="AdState.PrepareFailed"/>.</summary>
    void Prepare(string placement);

    /// <summary>Ends with <see cref="AdState.Finished"/> or <see cref="AdState.ShowFailed"/>.</summary>
    void Show(string placement);

    /// <param name="customData">What the advertisement is for, for networks that want to know.</param>
    /// <inheritdoc cref="Show(string)"/>
    void Show(string placement, string? customData) => Show(placement);

    /// <summary>Nobody waits any more for what was to be shown: if it has not appeared yet, it must not.</summary>
    void Withdraw() { }
}

/// <summary>Sells to several networks; the configuration may choose one provider of this kind.</summary>
public interface IMediationProvider;

/// <summary>Stands in for others while a game is made or tested; without the configuration's leave it isn't there.</summary>
public interface IDummyProvider;

/// <summary>Shows the studio's own games.</summary>
public interface ICrossPromoProvider
{
    /// <summary>Its advertisement was kept for a player without a network.</summary>
    bool IsOfflineFill { get; }

    /// <summary>Goes with the next showing.</summary>
    void AddTrackingParameter(string key, string value);
}

/// <summary>Takes part in an open auction, which can be told the least price.</summary>
public interface IBiddingProvider
{
    /// <param name="bidFloor">For a thousand showings.</param>
    /// <param name="currency">Three letters.</param>
    void SetBidFloor(decimal bidFloor, string currency);
}

/// <summary>Limits the showings of one moment of the game.</summary>
public interface IPlacementCap
{
    /// <summary>There are no more for the time being.</summary>
    bool IsCapped(string placement);
}

/// <summary>Can let go of what it has found, so that it takes no room.</summary>
public interface IDestroyableAdProvider
{
    void Destroy();
}

/// <summary>Its advertisement stands beside the game and can be taken away.</summary>
public interface IHideableAdProvider
{
    void Hide();
}
