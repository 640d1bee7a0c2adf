using Device;

namespace Orlith.Firebase;

/// <summary>
/// Writes reports into <c>crashes.log</c> beside the progress: those it is given, and every exception that the game
/// survives. Without the player's consent it writes nothing.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IConsentService))]
public sealed class FirebaseCrashlyticsService : CoreService, IFirebaseCrashlyticsService
{
    public const string LogName = "crashes.log";

    private const string ConsentIdentifier = "37bNrzcsA64Q-C";
    private const int RememberedMessages = 20;

    private readonly Queue<string> _messages = new();
    private readonly SortedDictionary<string, string> _keys = [];
    private ReportLog? _reports;
    private IConsentService? _consent;
    private bool _isEnabled;

    public void SetCustomKey(string key, string value) => _keys[key] = value;

    public void SetUserId(string identifier) => SetCustomKey("user", identifier);

    public void LogMessage(string message)
    {
        if (_messages.Count == RememberedMessages)
            _messages.Dequeue();
        _messages.Enqueue(message);
    }

    public void LogException(string exceptionMessage)
    {
        if (!_isEnabled)
            return;
        var keys = string.Concat(_keys.Select(pair => $"\n  {pair.Key} = {pair.Value}"));
        var before = string.Concat(_messages.Select(message => $"\n  before: {message}"));
        _reports?.Write(exceptionMessage + keys + before);
    }

    protected override void Initialize()
    {
        _reports = new ReportLog(LogName);
        _consent = Core.GetService<IConsentService>();
        if (_consent != null)
            _consent.ConsentChanged += OnConsentChanged;
        ReadConsent();
        GameLog.Current.Arrived += OnLineWritten;
    }

    protected override void Deinitialize()
    {
        GameLog.Current.Arrived -= OnLineWritten;
        if (_consent != null)
            _consent.ConsentChanged -= OnConsentChanged;
        _reports?.Flush();
    }

    private void OnConsentChanged(ConsentType changed)
    {
        if (changed.HasFlag(ConsentType.Legal))
            ReadConsent();
    }

    /// <summary>Nobody is asked where nothing leaves the machine.</summary>
    private void ReadConsent() =>
        _isEnabled = _consent == null || _consent.GetConsentStatus(ConsentIdentifier) == ConsentStatus.Granted;

    private void OnLineWritten(LogLine line)
    {
        if (line.Severity == LogSeverity.Exception)
            LogException($"{line.Text}\n{line.Trace}");
    }
}
