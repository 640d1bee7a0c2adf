namespace Orlith.Advertisements;

/// <summary>Between two moments of the game.</summary>
public sealed class InterstitialController : AdUnitController<IInterstitialAdResult>
{
    protected override IInterstitialAdResult CreateResult(string placement) => new InterstitialAdResult(placement);
}

/// <summary>For players who want something for it.</summary>
public sealed class RewardedController : AdUnitController<IRewardedAdResult>
{
    /// <summary>Seconds, for networks that don't say how long theirs are. Whoever leaves sooner has skipped it.</summary>
    private const double UsualLength = 15;

    /// <summary>Between the clocks of a network and the game.</summary>
    private const double Tolerance = 0.5;

    protected override IRewardedAdResult CreateResult(string placement) => new RewardedAdResult(placement);

    /// <summary>The player has kept his side of the bargain, whatever the network forgets.</summary>
    protected override bool WasSeen(IRewardedAdResult result, double seconds)
    {
        var length = result.Length > 0 ? result.Length : UsualLength;
        if (result.WasSuccess && seconds >= length - Tolerance)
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
