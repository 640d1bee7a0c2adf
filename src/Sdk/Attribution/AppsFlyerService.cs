using System.Globalization;
using Orlith.GameServices;
using Orlith.Partners;

namespace Orlith.Attribution;

/// <summary>
/// Starts once the player has agreed, the platform has said who he is, and all parts of the SDK have said what they have to
/// add. None of them can hold it up for long.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IConsentService), typeof(IGameServicesService))]
public sealed class AppsFlyerService : PartnerService, IAttributionService
{
    private const float SignInPatience = 15;

    private static readonly TimeSpan DataPatience = TimeSpan.FromSeconds(5);

    /// <summary>Nobody on this machine has seen an advertisement for the game.</summary>
    private static readonly Dictionary<string, string> Organic = new() { ["af_status"] = "Organic" };

    public event Action<IReadOnlyDictionary<string, string>>? ConversionDataReceived;
    public event Action? AttributionProviderStarted;

    public bool IsAttributionProviderStarted { get; private set; }
    public IReadOnlyDictionary<string, string>? ConversionData { get; private set; }

    protected override string Partner => "attribution";

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        Report(eventName, parameters?.ToDictionary(static pair => pair.Key, static pair => (object?)pair.Value));

    public void LogAdRevenue(string network, string mediation, double revenue, string adFormat) =>
        Report(
            "ad revenue",
            new Dictionary<string, object?>
            {
                ["network"] = network,
                ["mediation"] = mediation,
                ["revenue"] = revenue,
                ["ad_unit"] = adFormat,
            }
        );

    public void TrackPurchase(double revenue, string currency, string contentId) =>
        SendEvent(
            "af_purchase",
            new Dictionary<string, string>
            {
                ["af_currency"] = currency,
                ["af_revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
                ["af_quantity"] = "1",
                ["af_content_id"] = contentId,
            }
        );

    protected override void Initialize()
    {
        base.Initialize();
        StartAsync().Forget();
    }

    protected override void Deinitialize()
    {
        base.Deinitialize();
        IsAttributionProviderStarted = false;
    }

    private async Task StartAsync()
    {
        if (Core.GetService<IConsentService>() is not { } consent)
            return;
        await consent.WaitUntilAnswered();
        // He may change his mind later in this run.
        while (!IsAllowed(consent))
        {
            var changed = new TaskCompletionSource();
            void OnChanged(ConsentType _) => changed.TrySetResult();
            consent.ConsentChanged += OnChanged;
            await changed.Task;
            consent.ConsentChanged -= OnChanged;
        }

        var player = await FindPlayerAsync();
        var data = await CollectAsync();
        if (!IsInitialized)
            return;
        // The partner would get the identifier itself, which belongs in no log.
        data["customer_user_id"] = player.Length > 0 ? "known" : "";
        Report("start", data);
        IsAttributionProviderStarted = true;
        AttributionProviderStarted?.Invoke();
        await Frames.Next();
        ConversionData = Organic;
        ConversionDataReceived?.Invoke(Organic);
    }

    private static async Task<string> FindPlayerAsync()
    {
        if (Core.GetService<IGameServicesService>() is not { } account)
            return "";
        var end = Time.RealNow + SignInPatience;
        await Frames.Until(() => account.IsLoggedIn || Time.RealNow >= end);
        return account.PlayerID;
    }

    private static async Task<Dictionary<string, object?>> CollectAsync()
    {
        var sources = ReflectionUtility
            .GetInheritingTypes(typeof(IAttributionAdditionalDataSource))
            .Select(static type => (IAttributionAdditionalDataSource)Activator.CreateInstance(type)!)
            .Where(static source => source.Enabled);
        var data = new Dictionary<string, object?>();
        foreach (var pairs in await Task.WhenAll(sources.Select(AskAsync)))
        {
            foreach (var (key, value) in pairs)
                data.TryAdd(key, value);
        }
        return data;
    }

    private static async Task<IReadOnlyList<KeyValuePair<string, string>>> AskAsync(
        IAttributionAdditionalDataSource source
    )
    {
        try
        {
            return await source.GetAdditionalDataAsync().WaitAsync(DataPatience, Game.Current.Clock);
        }
        catch (Exception error)
        {
            Log.WarningFormat("'{0}' has nothing to add: {1}", source.GetType().Name, error.Message);
            return (source as IAttributionAdditionalDataSourceWithTimeout)?.GetAdditionalDataAfterTimeout() ?? [];
        }
    }
}
