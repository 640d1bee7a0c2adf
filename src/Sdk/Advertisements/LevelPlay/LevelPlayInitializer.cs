using Device;
using Orlith.Advertisements.UserJourney;
using Orlith.Attribution;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>Starts the network once the player has said what it may know about him.</summary>
internal sealed class LevelPlayInitializer
{
    private static readonly PerGame<LevelPlayInitializer> OfGame = new(() => new LevelPlayInitializer());
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private Task<bool>? _start;

    /// <summary>The service with the player's answers, which the network follows.</summary>
    private IConsentService? _followed;

    /// <summary>When the services start anew, there is another consent service, so the network is told anew.</summary>
    private LevelPlayInitializer() => Core.Deinitialized += () => _start = null;

    public static LevelPlayInitializer Current => OfGame.Value;

    private static AdNetwork Network => Handset.Current.Mediation;

    /// <summary>
    /// Starts the network, or joins a start that is on its way. After one that failed, the next request tries again.
    /// </summary>
    /// <returns>Whether the network has started.</returns>
    public Task<bool> StartAsync() =>
        _start is null or { IsCompletedSuccessfully: true, Result: false } or { IsFaulted: true }
            ? _start = StartOnceAsync()
            : _start;

    private async Task<bool> StartOnceAsync()
    {
        var settings = Core.Config.GetConfigNode<LevelPlayConfigNode>();
        await TellConsentAsync(settings);
        Network.SetMetaData("debug", settings.EnableMediationLogs ? "enable" : "disable");
        if (settings.EnableTestSuite)
            Network.SetMetaData("is_test_suite", "enable");

        var answer = new TaskCompletionSource<bool>();
        Network.Started += OnStarted;
        Network.StartFailed += OnFailed;
        try
        {
            Core.GetService<IUserJourneyService>()?.StartUserJourney(settings.AppKey);
            Network.Start(settings.AppKey, Core.GetService<IAttributionService>()?.UniqueDeviceId);
            return await answer.Task.WaitAsync(Patience, Game.Current.Clock);
        }
        catch (TimeoutException)
        {
            OnFailed("no answer");
            return false;
        }
        finally
        {
            Network.Started -= OnStarted;
            Network.StartFailed -= OnFailed;
        }

        void OnStarted() => answer.TrySetResult(true);

        void OnFailed(string reason)
        {
            Log.WarningFormat("[LevelPlay] Initialization failed: {0}", reason);
            answer.TrySetResult(false);
        }
    }

    private async Task TellConsentAsync(LevelPlayConfigNode settings)
    {
        if (Core.GetService<IConsentService>() is not { } service)
        {
            // The player was not asked.
            TellConsent(isGranted: false);
            return;
        }

        await service.WaitUntilKnown(ConsentType.AdvertisingIdentifier);
        await service.WaitUntilKnown(ConsentType.AgeCompliance);
        await service.WaitUntilKnown(ConsentType.Legal);
        TellConsent(service, settings);
        if (_followed == service)
            return;
        _followed = service;
        service.ConsentChanged += type =>
        {
            if (type == ConsentType.Legal)
                TellConsent(service, settings);
        };
    }

    private static void TellConsent(IConsentService service, LevelPlayConfigNode settings)
    {
        TellConsent(service.GetConsentStatus(settings.ServiceId) == ConsentStatus.Granted);
        // A child may have told his age even where the law doesn't ask for it. A player who tells none may be a child.
        var isChild =
            Handset.Current.Privacy.Answers is null or { Age: AgeGroup.Child }
            || service.GetConsents(ConsentType.AgeCompliance).FirstOrDefault() is { Status: ConsentStatus.Denied } age
                && !age.ContextFlags.HasFlag(ConsentContextFlags.NoStrictAgeSignal);
        Network.SetMetaData("is_child_directed", isChild ? "true" : "false");
    }

    private static void TellConsent(bool isGranted)
    {
        Network.SetMetaData("consent", isGranted ? "true" : "false");
        Network.SetMetaData("do_not_sell", isGranted ? "false" : "true");
    }
}
