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
    /// <summary>
    /// The result of the current or last showing. It is complete with <see cref="AdState.Finished"/>.
    /// </summary>
    TResult? CurrentResult { get; }

    bool IsReady { get; }

    /// <summary>The dollars that the loaded advertisement will bring.</summary>
    double ExpectedRevenue { get; }

    void Initialize();

    void Deinitialize();

    /// <summary>
    /// Loads an advertisement. Ends with <see cref="AdState.Ready"/> or <see cref="AdState.PrepareFailed"/>.
    /// </summary>
    void Prepare(string placement);

    /// <summary>
    /// Shows the advertisement. Ends with <see cref="AdState.Finished"/> or <see cref="AdState.ShowFailed"/>.
    /// </summary>
    void Show(string placement);

    /// <param name="customData">What the advertisement is for, for networks that want to know.</param>
    /// <inheritdoc cref="Show(string)"/>
    void Show(string placement, string? customData) => Show(placement);

    /// <summary>
    /// Called when the showing isn't wanted any more. If the advertisement has not appeared yet, it must not.
    /// </summary>
    void Withdraw() { }
}

/// <summary>Marks a provider that sells to several networks. The configuration may choose one of this kind.</summary>
public interface IMediationProvider;

/// <summary>
/// Marks a provider that replaces others while a game is made or tested. It is only used if the configuration allows
/// it.
/// </summary>
public interface IDummyProvider;

/// <summary>Shows the studio's own games.</summary>
public interface ICrossPromoProvider
{
    /// <summary>True if its advertisement was kept for a player without a network.</summary>
    bool IsOfflineFill { get; }

    /// <summary>Adds a parameter to the next showing.</summary>
    void AddTrackingParameter(string key, string value);
}

/// <summary>Takes part in an open auction, which can be told the least price.</summary>
public interface IBiddingProvider
{
    /// <param name="bidFloor">The least price for a thousand showings.</param>
    /// <param name="currency">The currency in three letters.</param>
    void SetBidFloor(decimal bidFloor, string currency);
}

/// <summary>Limits the showings of one moment of the game.</summary>
public interface IPlacementCap
{
    /// <summary>True if there are no more for the time being.</summary>
    bool IsCapped(string placement);
}

/// <summary>Can let go of the advertisement that it has found, to free memory.</summary>
public interface IDestroyableAdProvider
{
    void Destroy();
}

/// <summary>Its advertisement stands beside the game and can be removed.</summary>
public interface IHideableAdProvider
{
    void Hide();
}
