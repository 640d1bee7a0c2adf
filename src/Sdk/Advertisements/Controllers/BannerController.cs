/*
 * Runs a loop that changes banners as long as three conditions hold: a banner is wanted, no
 * fullscreen advertisement covers the game, and the game has not lost focus. Show, Hide and the
 * two event handlers set their flag and call Refresh, which alone starts and stops the loop.
 * ChangeAsync searches for a banner, shows it, waits and then hands its result to the selector.
 * _changing holds the token source of the current loop, and is null while banners are not to be
 * shown.
 */
namespace Orlith.Advertisements;

/// <summary>
/// Shows banners, a new one every now and then, as long as they are wanted and nothing covers the game.
/// </summary>
public sealed class BannerController : AdUnitControllerBase<IBannerAdResult>, IBannerController
{
    private string _placement = "";
    private bool _isWanted;
    private bool _isCovered;
    private bool _isAway;
    private CancellationTokenSource? _changing;

    public override void Initialize(IAdvertisementsService service)
    {
        base.Initialize(service);
        service.FullscreenAdShown += OnFullscreenAdShown;
        // Without this setting _isAway stays false. With it, lost focus hides the banners through
        // Refresh, but doesn't call Destroy on the providers.
        if (Settings.DestroyBannersOnFocusLost)
            Core.MonoBehaviourHost!.ApplicationFocus += OnFocus;
        if (!Settings.GetConfigForAdUnit(typeof(IBannerAdResult)).AutoPrepare)
            return;
        foreach (var provider in Providers)
            provider.Prepare("initialPlacement");
    }

    public override void Deinitialize()
    {
        // Must come first: the base empties Providers, and HideAllBut would then find nothing to
        // hide.
        Hide();
        base.Deinitialize();
    }

    public void Show(string placement = "default")
    {
        // A running loop isn't restarted. It uses the new placement when it next searches or
        // shows.
        _placement = placement;
        _isWanted = true;
        Refresh();
    }

    public void Hide()
    {
        _isWanted = false;
        Refresh();
    }

    public void Destroy()
    {
        Hide();
        foreach (var provider in Providers.OfType<IDestroyableAdProvider>())
            provider.Destroy();
    }

    private void OnFullscreenAdShown(bool isShown)
    {
        _isCovered = isShown;
        Refresh();
    }

    private void OnFocus(bool isFocused)
    {
        _isAway = !isFocused;
        Refresh();
    }

    private void Refresh()
    {
        var isShown = _isWanted && !_isCovered && !_isAway;
        // Nothing to do if the loop matches the flags already. When an advertisement covers a
        // wanted banner, isShown is false while _changing is set, so the loop stops. When it has
        // gone, a new loop searches at once and doesn't wait out the rest of the interval.
        if (isShown == (_changing != null))
            return;

        if (isShown)
        {
            // Each run needs its own source, as a cancelled one can't be used again.
            _changing = new CancellationTokenSource();
            ChangeAsync(_changing.Token).Forget();
        }
        else
        {
            _changing!.Cancel();
            _changing = null;
            HideAllBut(null);
            Tell(AdState.Hidden, listeners: null);
        }
    }

    private async Task ChangeAsync(CancellationToken cancellation)
    {
        while (!cancellation.IsCancellationRequested)
        {
            var provider = await FindReadyAsync(_placement, immediate: false, cancellation);
            if (provider != null)
            {
                // Hide may have been called during the search. Without this check the banner would
                // appear after all were hidden.
                cancellation.ThrowIfCancellationRequested();
                Change(provider);
            }
            // Waits after a failed search as well, while the last banner stays. A cancellation
            // ends the loop from here.
            await Task.Delay(TimeSpan.FromMilliseconds(Settings.BannerRefreshTimeMs), Game.Current.Clock, cancellation);
            if (provider?.CurrentResult is not { } result)
                continue;
            // This banner has had its turn.
            result.ProviderType = provider.GetType();
            Selector.OnFinished(result);
        }
    }

    /// <summary>Shows another banner. If it fails, the next ones still come.</summary>
    private void Change(IAdUnitProvider<IBannerAdResult> provider)
    {
        CurrentProvider = provider;
        try
        {
            // The others are hidden afterwards, so the old banner stays until Show returns, and
            // also if it throws.
            provider.Show(_placement);
            HideAllBut(provider);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}] Exception while showing {1}", GetType().Name, error);
        }
    }

    private void HideAllBut(IAdUnitProvider<IBannerAdResult>? shown)
    {
        foreach (var provider in Providers)
            if (provider != shown && provider is IHideableAdProvider hideable)
                hideable.Hide();
    }
}
