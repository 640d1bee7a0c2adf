using Orlith.Advertisements.UserJourney;
using Orlith.CrossPromo;
using Orlith.Firebase;

namespace Orlith.Advertisements;

/// <summary>Makes one controller for each kind of advertisement; their classes are found.</summary>
/// <remarks>
/// Other services know it by its class, because the revenue tracker wants to start after the interface.
/// </remarks>
[InitializeAfterServices(
    typeof(IMonoBehaviourHostService),
    typeof(IConsentService),
    typeof(IFirebaseRemoteConfigService),
    typeof(IUserJourneyService),
    typeof(CrossPromoService)
)]
public sealed class AdvertisementsService : CoreService, IAdvertisementsService
{
    private readonly List<IAdUnitControllerBase> _controllers = [];

    /// <summary>The units whose advertisement covers the screen, or soon does.</summary>
    private readonly HashSet<IAdUnitControllerBase> _covering = [];

    public event Action<bool>? FullscreenAdShown;

    public Action<IAdImpressionInfo>? AdImpression { get; set; }

    public IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult => _controllers.OfType<IAdUnitController<T>>().FirstOrDefault();

    public IBannerController? GetBannerController() => _controllers.OfType<IBannerController>().FirstOrDefault();

    protected override void Initialize()
    {
        foreach (var type in ReflectionUtility.GetInheritingTypes(typeof(AdUnitControllerBase<>)))
            Start((IAdUnitControllerBase)Activator.CreateInstance(type)!);
        TellOf(GetAdUnitController<IInterstitialAdResult>());
        TellOf(GetAdUnitController<IRewardedAdResult>());
    }

    protected override void Deinitialize()
    {
        foreach (var controller in _controllers)
            controller.Deinitialize();
        _controllers.Clear();
    }

    /// <summary>Starts one kind. If it can't start, the others go on.</summary>
    private void Start(IAdUnitControllerBase controller)
    {
        try
        {
            controller.Initialize(this);
            _controllers.Add(controller);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[Advertisements] {0} can't start: {1}", controller.GetType().Name, error);
        }
    }

    private void TellOf<T>(IAdUnitController<T>? controller)
        where T : class, IAdResult
    {
        if (controller == null)
            return;
        controller.WillShow += () =>
        {
            if (_covering.Add(controller) && _covering.Count == 1)
                Listeners.Tell(FullscreenAdShown, true);
        };
        // An advertisement may have been refused because another one is shown. That doesn't uncover the game.
        controller.Finished += _ =>
        {
            if (_covering.Remove(controller) && _covering.Count == 0)
                Listeners.Tell(FullscreenAdShown, false);
        };
    }
}
