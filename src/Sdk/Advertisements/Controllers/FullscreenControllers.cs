namespace Orlith.Advertisements;

/// <summary>Shows advertisements between two moments of the game.</summary>
public sealed class InterstitialController : AdUnitController<IInterstitialAdResult>
{
    protected override IInterstitialAdResult CreateResult(string placement) => new InterstitialAdResult(placement);
}

/// <summary>Shows advertisements to players who want a reward for it.</summary>
public sealed class RewardedController : AdUnitController<IRewardedAdResult>
{
    /// <summary>
    /// The usual length in seconds, for networks that don't tell how long their films are. A player who leaves sooner
    /// has skipped it.
    /// </summary>
    private const double UsualLength = 15;

    /// <summary>Seconds by which the clocks of a network and the game may differ.</summary>
    private const double Tolerance = 0.5;

    protected override IRewardedAdResult CreateResult(string placement) => new RewardedAdResult(placement);

    /// <summary>
    /// The player gets his reward if he has watched for long enough, even if the network doesn't report it.
    /// </summary>
    protected override bool WasSeen(IRewardedAdResult result, double seconds)
    {
        var length = result.Length > 0 ? result.Length : UsualLength;
        if (result.WasSuccess && seconds >= length - Tolerance)
            result.WasRewarded = true;
        return result.WasRewarded;
    }
}

/// <summary>Shows advertisements to players who open the game.</summary>
public sealed class AppOpenAdsController : AdUnitController<IAppOpenAdResult>
{
    protected override IAppOpenAdResult CreateResult(string placement) => new AppOpenAdResult(placement);
}

/// <summary>
/// Shows the list of games. It makes room for an advertisement that covers the screen, and comes back after it.
/// </summary>
public sealed class MoreGamesController : AdUnitController<IMoreGamesAdResult>
{
    private string? _interruptedPlacement;

    public override void Initialize(IAdvertisementsService service)
    {
        base.Initialize(service);
        service.FullscreenAdShown += OnFullscreenAdShown;
    }

    protected override IMoreGamesAdResult CreateResult(string placement) => new MoreGamesResult(placement);

    private void OnFullscreenAdShown(bool isShown)
    {
        if (isShown)
        {
            var isSeen = CurrentProvider is { State: AdState.Showing or AdState.Clicked };
            if (!isSeen || CurrentProvider is not IHideableAdProvider list)
                return;
            _interruptedPlacement = ((IAdUnitProvider<IMoreGamesAdResult>)list).CurrentResult!.Placement;
            list.Hide();
        }
        else if (_interruptedPlacement is { } placement)
        {
            _interruptedPlacement = null;
            ShowAgainAsync(placement).Forget();
        }
    }

    private async Task ShowAgainAsync(string placement)
    {
        await Frames.Until(() => !IsShowing);
        Show(placement: placement);
    }
}
