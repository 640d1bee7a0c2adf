/*
 * Writes events and user properties to a log while the player consents. AnalyticsConsent delivers
 * the decision to OnConsentDecided, which passes it to SetConsent; that may also be called from
 * outside. Everything written goes through Report, which checks HasConsent. Without consent,
 * events are dropped, but user properties wait in _ofUser and are written once consent is given.
 */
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
    /// <summary>
    /// Properties that wait for consent, in the order in which they were first set.
    /// </summary>
    private readonly OrderedDictionary<string, string?> _ofUser = [];
    private ReportLog? _log;
    private bool _hasWarned;

    public event Action<bool>? HasConsentChanged;

    public bool HasConsent { get; private set; }
    public bool HasAskedForConsent { get; private set; }
    public string AppInstanceId { get; set; } = "";

    public void LogEvent(string eventName) => Report(eventName);

    /// <summary>
    /// Filters instead of rejecting: an event with a text and a list is logged with the text alone.
    /// A null value is dropped too, because IsPlain is false for it.
    /// </summary>
    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) =>
        Report(eventName, parameters.Where(static pair => IsPlain(pair.Value)).ToDictionary());

    public void LogEventOnce(string eventName)
    {
        var mark = $"event_{eventName}_tracked";
        if (Preferences.GetInt(mark) != 0)
            return;
        // The mark is set only if the event can be written. Without consent the event is dropped
        // now, and a later call may still log it.
        if (HasConsent)
            Preferences.SetInt(mark, 1);
        LogEvent(eventName);
    }

    public void SetConsent(bool hasConsent)
    {
        // A repeated answer is ignored, but the first one always passes. HasConsent is false from
        // the beginning, so without the second condition an initial refusal would never be
        // announced.
        if (hasConsent == HasConsent && HasAskedForConsent)
            return;
        HasAskedForConsent = true;
        HasConsent = hasConsent;
        // HasConsent must already be set here, because Report checks it for each waiting property.
        // Listeners are told last, so what they log follows those properties.
        if (hasConsent)
            ReportUser();
        HasConsentChanged?.Invoke(hasConsent);
    }

    public void SetUserId(string userId) => SetOfUser("user id", userId);

    public void SetUserPropertyString(string name, string? propertyString)
    {
        if (propertyString == null)
        {
            Log.WarningFormat("User-property '{0}' received a null value – passing null (clears property).", name);
        }
        else if (propertyString.Length > UserPropertyValueMaxLength)
        {
            // A value of 40 characters keeps its first 36.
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
        // The prefix keeps properties apart from other entries: one named "user id" can't replace
        // the identifier set by SetUserId.
        SetOfUser($"user property {name}", propertyString);
    }

    /// <summary>Sets the seconds for which a player may be away before his return begins another session.</summary>
    public void SetSessionTimeoutDuration(long seconds) => SetOfUser("session timeout", $"{seconds * 1000} ms");

    protected override void Initialize()
    {
        _log = new ReportLog(LogName);
        AppInstanceId = Machine.Id;
        // Subscribed before Start, which may decide at once. The log is opened before that for the
        // same reason, since a decision can write to it.
        _consent.Decided += OnConsentDecided;
        _consent.Start(Core.GetService<IConsentService>());
    }

    protected override void Deinitialize()
    {
        _consent.Stop();
        _consent.Decided -= OnConsentDecided;
        // Set directly and not through SetConsent, so HasConsentChanged isn't raised. Later events
        // no longer reach the log.
        HasConsent = false;
        _log?.Flush();
    }

    private void OnConsentDecided(ConsentDecision decision)
    {
        // Consent comes first, so that the property below is written at once if the player agreed.
        // If he refused, it waits with the others.
        SetConsent(decision.AllowsAnalytics);
        SetUserPropertyString(AdPersonalization, decision.AllowsPersonalizedAds ? "true" : "false");
    }

    /// <summary>
    /// Sets a property. Before the player has agreed it waits for that; the last value of each one counts.
    /// </summary>
    private void SetOfUser(string name, string? value)
    {
        // A null value is written as nothing after the equals sign. Once consent is withdrawn, new
        // values wait again, and a later one replaces an earlier one of the same name.
        if (HasConsent)
            Report($"{name} = {value}");
        else
            _ofUser[name] = value;
    }

    private void ReportUser()
    {
        foreach (var (name, value) in _ofUser)
            Report($"{name} = {value}");
        // Emptied so that a later renewal of consent doesn't write the same values again.
        _ofUser.Clear();
    }

    private void Report(string line, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (HasConsent)
            _log?.Write(line, parameters);
        else if (!_hasWarned)
            Log.Warning("Firebase consent is not granted. Won't log Firebase events.");
        // Warns once for each stretch without consent: three dropped events give one warning, and
        // a written event resets this, so the next refusal warns again.
        _hasWarned = !HasConsent;
    }

    /// <summary>
    /// Null matches none of these types, and neither do other numeric types such as decimal.
    /// </summary>
    private static bool IsPlain(object? value) => value is bool or int or long or float or double or string;
}
