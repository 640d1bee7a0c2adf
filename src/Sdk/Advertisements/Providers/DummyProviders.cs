/*
 * Serves banners, interstitials and rewarded films from the creatives of the handset's AdDisplay,
 * so the flow of a showing runs without a network. Show makes a new result, lets the subclass open
 * the display, and reports Showing or ShowFailed before it returns. Clicks and closing come
 * through callbacks of the display, which write to the current result first and then report a
 * state. DummyMediationProviderSource maps three result interfaces to these classes.
 */
using Device;

namespace Orlith.Advertisements;

/// <summary>Always has something to show, even without a network. It brings no money.</summary>
public abstract class DummyProviderBase<T> : StateEventBase, IAdUnitProvider<T>, IDummyProvider
    where T : class, IAdResult
{
    public T? CurrentResult { get; private set; }

    public bool IsReady => Display.Creatives.Count > 0;

    /// <summary>
    /// In PatternSelection, IsWorthIt compares 0 * 1000 with EcpmThreshold, so this provider passes
    /// there only if the threshold is 0 or less.
    /// </summary>
    public double ExpectedRevenue => 0;

    protected static AdDisplay Display => Handset.Current.AdDisplay;

    protected static string Creative => Display.Creatives[0];

    public void Initialize() { }

    public void Deinitialize() { }

    /// <summary>
    /// Reports before it returns, so a listener must subscribe first, as PrepareOrTimeout does.
    /// </summary>
    public void Prepare(string placement) => SetState(IsReady ? AdState.Ready : AdState.PrepareFailed);

    public void Show(string placement)
    {
        CurrentResult = CreateResult(placement);
        // IsReady is tested first because Open reads Creatives[0], which would throw on an empty
        // list.
        if (!IsReady || !Open())
        {
            SetState(AdState.ShowFailed);
            return;
        }
        // Set before Showing is reported, so that listeners already read a success.
        CurrentResult.WasSuccess = true;
        SetState(AdState.Showing);
    }

    protected abstract T CreateResult(string placement);

    /// <returns>Whether it can be seen.</returns>
    protected abstract bool Open();

    protected void OnClicked()
    {
        CurrentResult!.WasClicked = true;
        SetState(AdState.Clicked);
    }
}

public abstract class DummyFullscreenProvider<T> : DummyProviderBase<T>
    where T : class, IAdResult
{
    protected abstract AdFormat Format { get; }

    protected virtual void OnClosed(T result, AdShowing showing) { }

    protected override bool Open()
    {
        if (Display.Show(new AdPage([new AdPage.Place(Creative)]), Format) is not { } showing)
            return false;
        showing.Clicked += _ => OnClicked();
        showing.Seen += () => SetState(AdState.Rewarded);
        showing.Closed += () =>
        {
            OnClosed(CurrentResult!, showing);
            SetState(AdState.Finished);
        };
        return true;
    }
}

public sealed class DummyInterstitialProvider : DummyFullscreenProvider<IInterstitialAdResult>
{
    protected override AdFormat Format => AdFormat.Interstitial;

    protected override IInterstitialAdResult CreateResult(string placement) => new InterstitialAdResult(placement);
}

public sealed class DummyRewardedProvider : DummyFullscreenProvider<IRewardedAdResult>
{
    protected override AdFormat Format => AdFormat.Rewarded;

    protected override IRewardedAdResult CreateResult(string placement) => new RewardedAdResult(placement);

    /// <summary>
    /// Read at the moment of closing; the Rewarded state that Seen reports doesn't set it.
    /// </summary>
    protected override void OnClosed(IRewardedAdResult result, AdShowing showing) =>
        result.WasRewarded = showing.IsOver;
}

public sealed class DummyBannerProvider : DummyProviderBase<IBannerAdResult>, IHideableAdProvider
{
    public void Hide()
    {
        Display.HideBanner(this);
        SetState(AdState.Hidden);
    }

    protected override IBannerAdResult CreateResult(string placement) => new BannerAdResult(placement);

    protected override bool Open()
    {
        Display.ShowBanner(this, Creative, OnClicked);
        return true;
    }
}

public sealed class DummyMediationProviderSource : IMediationProviderSource
{
    /// <summary>
    /// Compares exact types: the class BannerAdResult gives null, and so do IAppOpenAdResult and
    /// IMoreGamesAdResult.
    /// </summary>
    public Type? GetProviderType(Type unit) =>
        unit == typeof(IBannerAdResult) ? typeof(DummyBannerProvider)
        : unit == typeof(IInterstitialAdResult) ? typeof(DummyInterstitialProvider)
        : unit == typeof(IRewardedAdResult) ? typeof(DummyRewardedProvider)
        : null;
}
