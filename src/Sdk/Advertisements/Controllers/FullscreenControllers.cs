namespace Orlith.Advertisements;

/// <summary>Between two moments of the game.</summary>
public sealed class InterstitialController : AdUnitController<IInterstitialAdResult>
{
    protected override IInterstitialAdResult CreateResult(string placement) => new InterstitialAdResult(placement);
}

/// <summary>For players who want something for it.</summary>
public sealed class RewardedController : AdUnitController<IRewardedAdResult>
{
    protected override IRewardedAdResult CreateResult(string placement) => new RewardedAdResult(placement);
}

/// <summary>For whoever opens the game.</summary>
public sealed class AppOpenAdsController : AdUnitController<IAppOpenAdResult>
{
    protected override IAppOpenAdResult CreateResult(string placement) => new AppOpenAdResult(placement);
}

public sealed class MoreGamesController : AdUnitController<IMoreGamesAdResult>
{
    protected override IMoreGamesAdResult CreateResult(string placement) => new MoreGamesResult(placement);
}
