/*
 * Ties each kind of advertisement to its cross-promotion unit and its type of result, while
 * CrossPromoProviderBase does the waiting, showing and reporting. The banner and the list of games
 * can also be hidden from outside, through IHideableAdProvider. The rewarded provider alone adds
 * to its result at the end, in Complete.
 */
using Orlith.CrossPromo;

namespace Orlith.Advertisements.CrossPromoProvider;

public sealed class CrossPromoBannerProvider : CrossPromoProviderBase<IBannerAdResult>, IHideableAdProvider
{
    protected override AdUnit Unit => AdUnit.Banner;

    public override void Show(string placement)
    {
        // Remembered here because the base replaces CurrentAd. The base also removes its handlers,
        // so hiding the old banner below doesn't report Finished while the new one is shown.
        var before = CurrentAd;
        base.Show(placement);
        // If the next banner has not taken its place, this one could never be removed later.
        before?.Hide();
    }

    public void Hide() => CurrentAd?.Hide();

    protected override IBannerAdResult CreateResult(string placement) => new BannerAdResult(placement);
}

public sealed class CrossPromoInterstitialProvider : CrossPromoProviderBase<IInterstitialAdResult>
{
    protected override AdUnit Unit => AdUnit.Interstitial;

    protected override IInterstitialAdResult CreateResult(string placement) => new InterstitialAdResult(placement);
}

public sealed class CrossPromoRewardedProvider : CrossPromoProviderBase<IRewardedAdResult>
{
    protected override AdUnit Unit => AdUnit.Rewarded;

    protected override IRewardedAdResult CreateResult(string placement) => new RewardedAdResult(placement);

    /// <summary>
    /// Read when the ad is hidden, whether or not Rewarded was raised before.
    /// </summary>
    protected override void Complete(IRewardedAdResult result, IAd ad) => result.WasRewarded = ad.GrantReward;
}

public sealed class CrossPromoMoreGamesProvider : CrossPromoProviderBase<IMoreGamesAdResult>, IHideableAdProvider
{
    protected override AdUnit Unit => AdUnit.MoreGames;

    /// <summary>
    /// CurrentAd is kept here, so that the ad's Hidden event can still lead to Finished.
    /// </summary>
    public void Hide() => CurrentAd?.Hide();

    protected override IMoreGamesAdResult CreateResult(string placement) => new MoreGamesResult(placement);
}
