namespace Orlith.Advertisements;

/// <summary>Between two moments of the game.</summary>
public sealed class InterstitialController : AdUnitController<IInterstitialAdResult>
{
    protected override IInterstitialAdResult CreateResult(string placement) => new InterstitialAdResult(placement);
}

/// <summary>For players who want something for it.</summary>
public sealed class RewardedController : AdUnitController<IRewardedAdResult>
{
    /// <summary>Seconds that a film takes at least. Whoever leaves it sooner has skipped it.</summary>
    private const double ShortestFilm = 14.5;

    protected override IRewardedAdResult CreateResult(string placement) => new RewardedAdResult(placement);

    /// <summary>The player has kept his side of the bargain, whatever the network forgets.</summary>
    protected override bool WasSeen(IRewardedAdResult result, double seconds)
    {
        if (result.WasSuccess && seconds >= ShortestFilm)
            result.WasRewarded = true;
        return result.WasRewarded;
    }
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
