/*
 * Collects keys and recent messages in memory and appends them to each exception report.
 * Exceptions come in through LogException, either from a caller or from the game's log through
 * OnLineWritten. They are written only while consent is given and collection is enabled, whereas
 * keys and messages are gathered regardless. Initialize opens the log, reads the consent and then
 * starts to listen; Deinitialize stops listening before it flushes. The lock guards the keys and
 * messages, which several threads may use.
 */
using System.Globalization;
using Device;
using Orlith.ModuleInfo;

namespace Orlith.Firebase;

/// <summary>
/// Writes reports into <c>crashes.log</c> beside the progress: those that it is given, every exception that the game
/// survives, and the one that ends it. Without the player's consent it writes nothing.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IConsentService))]
public sealed class FirebaseCrashlyticsService : CoreService, IFirebaseCrashlyticsService
{
    public const string LogName = "crashes.log";

    private const string ConsentIdentifier = "37bNrzcsA64Q-C";
    private const int RememberedMessages = 20;

    // Any thread of the game may fail.
    private readonly Lock _access = new();
    /// <summary>
    /// Holds the newest messages, oldest first. A report doesn't empty it, so two reports in a row
    /// can show the same lines.
    /// </summary>
    private readonly Queue<string> _messages = new();
    private readonly SortedDictionary<string, string> _keys = [];
    private ReportLog? _reports;
    private IConsentService? _consent;
    private bool _isAllowed;
    private bool _isEnabled = true;

    public void SetCustomKey(string key, IConvertible value)
    {
        // A key that is set again replaces its value, so reports show only the latest. The
        // invariant culture keeps numbers alike on every device: 1.5 is never written as 1,5.
        lock (_access)
            _keys[key] = value.ToString(CultureInfo.InvariantCulture);
    }

    public void SetUserId(string identifier) => SetCustomKey("user", identifier);

    public void LogMessage(string message)
    {
        lock (_access)
        {
            // With 20 messages stored, the oldest leaves before the new one enters, so the queue
            // never exceeds the limit.
            if (_messages.Count == RememberedMessages)
                _messages.Dequeue();
            _messages.Enqueue(message);
        }
    }

    public void LogException(string exceptionMessage)
    {
        // Both switches must be on: consent alone doesn't report while collection is disabled, and
        // enabling collection doesn't replace consent. Before Initialize there is no log, and the
        // call does nothing.
        if (_isAllowed && _isEnabled)
            _reports?.Write(exceptionMessage + Circumstances());
    }

    public void SetCrashlyticsCollectionEnabled(bool isEnabled) => _isEnabled = isEnabled;

    protected override void Initialize()
    {
        _reports = new ReportLog(LogName);
        _consent = Core.GetService<IConsentService>();
        if (_consent != null)
            _consent.ConsentChanged += OnConsentChanged;
        // Read once here, because ConsentChanged only tells of later changes. It comes before the
        // log is watched, so the first exception already meets the right permission.
        ReadConsent();
        foreach (var module in CoreModuleInfo.Modules.Values)
            SetCustomKey(module.Id, module.Version);
        GameLog.Current.Written += OnLineWritten;
        AppDomain.CurrentDomain.UnhandledException += OnCrash;
    }

    protected override void Deinitialize()
    {
        AppDomain.CurrentDomain.UnhandledException -= OnCrash;
        GameLog.Current.Written -= OnLineWritten;
        if (_consent != null)
            _consent.ConsentChanged -= OnConsentChanged;
        _reports?.Flush();
    }

    private string Circumstances()
    {
        lock (_access)
        {
            // Select is lazy: the collections are only read when Concat runs, so that must stay
            // inside the lock. Keys come first in sorted order, then messages from oldest to
            // newest.
            var keys = _keys.Select(static pair => $"\n  {pair.Key} = {pair.Value}");
            return string.Concat(keys.Concat(_messages.Select(static message => $"\n  before: {message}")));
        }
    }

    private void OnConsentChanged(ConsentType changed)
    {
        // Other types of consent don't affect this service. Withdrawn consent stops reports in the
        // same way as granted consent starts them.
        if (changed.HasFlag(ConsentType.Legal))
            ReadConsent();
    }

    /// <summary>The player isn't asked when nothing leaves the machine.</summary>
    private void ReadConsent() =>
        _isAllowed = _consent == null || _consent.GetConsentStatus(ConsentIdentifier) == ConsentStatus.Granted;

    // The program ends as soon as this returns. The log already has the reason.
    private void OnCrash(object sender, UnhandledExceptionEventArgs crash) => _reports?.Flush();

    private void OnLineWritten(LogLine line)
    {
        // Only lines of this severity become reports; errors and warnings in the game's log don't.
        if (line.Severity == LogSeverity.Exception)
            LogException($"{line.Text}\n{line.Trace}");
    }
}
