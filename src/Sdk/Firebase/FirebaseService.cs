using System.Globalization;
using Device;

namespace Orlith.Firebase;

/// <summary>Reports into <c>analytics.log</c> beside the progress, and only with the player's consent.</summary>
[RequiredServices]
[InitializeAfterServices(typeof(IConsentService))]
public sealed class FirebaseService : CoreService, IFirebaseService
{
    public const string LogName = "analytics.log";

    private const int UserPropertyValueMaxLength = 36;
    private const string AdPersonalization = "allow_personalized_ads";

    private readonly AnalyticsConsent _consent = new();
    private ReportLog? _log;

    public event Action<bool>? HasConsentChanged;

    public bool HasConsent { get; private set; }
    public bool HasAskedForConsent { get; private set; }
    public string AppInstanceId { get; set; } = "";

    public void LogEvent(string eventName) => Report(eventName);

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) =>
        Report(eventName, TextOf(parameters));

    public void LogEventOnce(string eventName)
    {
        var mark = $"event_{eventName}_tracked";
        if (Preferences.GetInt(mark) != 0)
            return;
        Preferences.SetInt(mark, 1);
        LogEvent(eventName);
    }

    public void SetConsent(bool hasConsent)
    {
        if (hasConsent == HasConsent && HasAskedForConsent)
            return;
        HasAskedForConsent = true;
        HasConsent = hasConsent;
        HasConsentChanged?.Invoke(hasConsent);
    }

    public void SetUserId(string userId) => Report("user id", userId);

    public void SetUserPropertyString(string name, string? propertyString)
    {
        if (propertyString == null)
        {
            Log.WarningFormat("User-property '{0}' received a null value – passing null (clears property).", name);
        }
        else if (propertyString.Length > UserPropertyValueMaxLength)
        {
            var cut = propertyString[..UserPropertyValueMaxLength];
            Log.InfoFormat(
                "Length of the value for '{0}' User Property exceeded {1} characters and will be truncated before sending to Firebase. Original value: '{2}', Truncated value: '{3}'.",
                name,
                UserPropertyValueMaxLength,
                propertyString,
                cut
            );
            propertyString = cut;
        }
        Report("user property", $"{name} = {propertyString}");
    }

    protected override void Initialize()
    {
        _log = new ReportLog(LogName);
        AppInstanceId = Machine.Id;
        _consent.Decided += OnConsentDecided;
        _consent.Start(Core.GetService<IConsentService>());
    }

    protected override void Deinitialize()
    {
        _consent.Stop();
        _consent.Decided -= OnConsentDecided;
        HasConsent = false;
        _log?.Flush();
    }

    private void OnConsentDecided(ConsentDecision decision)
    {
        SetConsent(decision.AllowsAnalytics);
        SetUserPropertyString(AdPersonalization, decision.AllowsPersonalizedAds ? "true" : "false");
    }

    private void Report(string what, string details = "")
    {
        if (HasConsent)
            _log?.Write($"firebase  {what} {details}");
        else
            Log.Warning("Firebase consent is not granted. Won't log Firebase events.");
    }

    private static string TextOf(IReadOnlyDictionary<string, object?> parameters)
    {
        var texts = parameters
            .Where(pair => pair.Value is bool or int or long or float or double or string)
            .Select(pair => $"{pair.Key}={Quoted(pair.Value!)}");
        return string.Join(' ', texts);
    }

    private static string Quoted(object value) =>
        value is string text ? Json.SerializeToString(text) : Convert.ToString(value, CultureInfo.InvariantCulture)!;
}
