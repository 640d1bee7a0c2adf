/*
 * Translates events of the game, the Facebook service and the advertisement controllers into one
 * flat set of events without arguments. Start has to be called once to connect it; Follow then
 * subscribes when the services are ready. Listeners should subscribe before Start, because
 * Starting, and possibly FacebookStarted, are raised during that call.
 */
using Orlith;
using Orlith.Advertisements;
using Orlith.Partners;

namespace Fennick.Pimvale;

/// <summary>Listens to the present services and raises the events of the older interface.</summary>
internal sealed class PimEvents
{
    /// <summary>
    /// One instance per game, so that the flag and the listeners belong to that game.
    /// </summary>
    private static readonly PerGame<PimEvents> OfGame = new(static () => new PimEvents());

    private bool _hasStarted;

    public event Action? VideoDisplayed;
    public event Action? VideoClicked;
    public event Action? VideoSucceeded;
    public event Action? VideoCancelled;
    public event Action? VideoFailed;
    public event Action? InterstitialDisplayed;
    public event Action? InterstitialClicked;
    public event Action? InterstitialClosed;
    public event Action? InterstitialFailed;
    public event Action? BannerDisplayed;
    public event Action? Starting;
    public event Action? Resumed;
    public event Action? FacebookStarted;

    public static PimEvents Current => OfGame.Value;

    public void Start()
    {
        if (_hasStarted)
            return;
        // Set before Starting is raised, so that a listener which calls Start again returns at
        // once instead of subscribing twice.
        _hasStarted = true;
        Starting?.Invoke();
        Game.Current.Paused += OnPaused;
        Core.InitializationSucceeded += Follow;
        // If the services are already up, waiting for the event alone would miss them, so the
        // subscription is made right away.
        if (Core.IsInitialized)
            Follow();
    }

    /// <summary>
    /// The game reports both directions through one event; only the end of a pause is passed on.
    /// </summary>
    private void OnPaused(bool isPaused)
    {
        if (!isPaused)
            Resumed?.Invoke();
    }

    /// <summary>Subscribes to the units. They live as long as the services, so this never has to end.</summary>
    private void Follow()
    {
        if (Core.GetService<IFacebookService>() is { } facebook)
        {
            // The service may have started during its own initialization, before anyone could
            // listen here. Its event is then over, so it is made up for at once.
            if (facebook.IsSdkInitialized)
                FacebookStarted?.Invoke();
            else
                facebook.SdkInitialized += () => FacebookStarted?.Invoke();
        }
        if (Core.GetService<IAdvertisementsService>() is not { } service)
            return;
        if (service.GetInterstitialController() is { } interstitials)
        {
            // The lambda reads the event when the advertisement shows, so listeners that are added
            // after this subscription are reached as well. The same holds for those below.
            interstitials.Showing += () => InterstitialDisplayed?.Invoke();
            interstitials.Clicked += () => InterstitialClicked?.Invoke();
            // One result becomes one of two events, closed after a success and failed otherwise.
            // Nothing happens if the chosen one has no listeners.
            interstitials.Finished += result => (result.WasSuccess ? InterstitialClosed : InterstitialFailed)?.Invoke();
        }
        if (service.GetRewardedController() is { } films)
        {
            films.Showing += () => VideoDisplayed?.Invoke();
            films.Clicked += () => VideoClicked?.Invoke();
            films.Finished += OnFilmFinished;
        }
        if (service.GetBannerController() is { } banner)
        {
            banner.Showing += () => BannerDisplayed?.Invoke();
            // Old code waits for this one event before it makes room, even if the banner has failed.
            banner.ShowFailed += () => BannerDisplayed?.Invoke();
        }
    }

    private void OnFilmFinished(IRewardedAdResult result)
    {
        // Failure is checked first, so a reward counts only after a success. A film that succeeded
        // without a reward was cancelled: WasSuccess true and WasRewarded false raise
        // VideoCancelled.
        var told =
            !result.WasSuccess ? VideoFailed
            : result.WasRewarded ? VideoSucceeded
            : VideoCancelled;
        told?.Invoke();
    }
}
