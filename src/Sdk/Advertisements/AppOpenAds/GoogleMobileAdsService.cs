using Device;

namespace Orlith.GoogleMobileAds;

public sealed class GoogleMobileAdsConfigNode : ConfigNode
{
    public override string Key => "GoogleMobileAds";

    public string AdMobAppId { get; set; } = "";

    /// <summary>The id of the place that is sold; without it there is none.</summary>
    public string AdmobAppOpenAdId { get; set; } = "";

    public bool RegisterTestDevices { get; set; }

    /// <summary>Names of machines on which advertisements bring no money.</summary>
    public List<string> TestAndroidDevices { get; set; } = [];

    public bool DisableService { get; set; }
}

/// <summary>Starts the advertising network, as soon as it may know what the player has agreed to.</summary>
[InitializeAfterServices(typeof(IConsentService))]
public sealed class GoogleMobileAdsService : CoreService
{
    private const string ConsentIdentifier = "r7rvuoyDz";

    /// <summary>The time until a network that has not started is asked again.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromMinutes(1);

    private readonly TaskCompletionSource _started = new();

    /// <summary>Ends once the player has been asked and the network runs.</summary>
    public Task Started => _started.Task;

    private static AdNetwork Network => Handset.Current.OpeningAds;

    private static GoogleMobileAdsConfigNode Settings => Core.Config.GetConfigNode<GoogleMobileAdsConfigNode>();

    protected override void Initialize()
    {
        if (Settings.DisableService)
            return;
        Network.TestDevices = Settings.RegisterTestDevices ? Settings.TestAndroidDevices : [];
        StartAsync().Forget();
    }

    protected override void Deinitialize() { }

    private static void TellConsent()
    {
        var isGranted =
            Core.GetService<IConsentService>()?.GetConsentStatus(ConsentIdentifier) == ConsentStatus.Granted;
        Network.SetMetaData("personalized", isGranted ? "true" : "false");
    }

    private async Task StartAsync()
    {
        if (Core.GetService<IConsentService>() is { } service)
        {
            await service.WaitUntilKnown(ConsentType.Legal);
            service.ConsentChanged += type =>
            {
                if (type == ConsentType.Legal)
                    TellConsent();
            };
        }
        TellConsent();
        Network.Started += () => _started.TrySetResult();
        Network.StartFailed += reason => Log.WarningFormat("Google Mobile Ads SDK does not start: {0}", reason);
        do
        {
            Network.Start(Settings.AdMobAppId, userId: null);
            await Task.WhenAny(Started, Task.Delay(Pause, Game.Current.Clock));
        } while (!Started.IsCompleted && IsInitialized);
    }
}
