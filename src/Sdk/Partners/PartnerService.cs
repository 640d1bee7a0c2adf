namespace Orlith.Partners;

/// <summary>
/// Reports events to a partner. Those from before the player's answer wait for it. Without his consent they are
/// forgotten, and so are all that follow.
/// </summary>
public abstract class PartnerService : CoreService
{
    private const int MostWaiting = 100;

    private readonly Queue<(string What, IReadOnlyDictionary<string, object?>? Parameters)> _waiting = [];
    private IConsentService? _consent;

    /// <summary>The partner's name in the log.</summary>
    protected abstract string Partner { get; }

    /// <summary>False while events have to wait.</summary>
    protected virtual bool HasStarted => true;

    /// <summary>Whether the player allows reports to this partner.</summary>
    protected virtual bool IsAllowed(IConsentService consent) => consent.AllowsAdvertisers();

    protected void Report(string what, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (_consent == null)
            return;
        if (!HasStarted || !IsAnswered(_consent))
        {
            if (_waiting.Count < MostWaiting)
                _waiting.Enqueue((what, parameters));
        }
        else if (IsAllowed(_consent))
        {
            Device.Partners.Report(Partner, what, parameters);
        }
    }

    protected override void Initialize()
    {
        _consent = Core.GetService<IConsentService>();
        if (_consent != null)
            _consent.ConsentChanged += OnConsentChanged;
    }

    protected override void Deinitialize()
    {
        if (_consent != null)
            _consent.ConsentChanged -= OnConsentChanged;
        _consent = null;
        _waiting.Clear();
    }

    protected virtual void OnConsentChanged(ConsentType changed) => ReportWaiting();

    protected void ReportWaiting()
    {
        if (_consent == null || !HasStarted || !IsAnswered(_consent))
            return;
        while (_waiting.TryDequeue(out var report))
            Report(report.What, report.Parameters);
    }

    private static bool IsAnswered(IConsentService consent) =>
        consent.GetConsents(ConsentType.Legal).Count > 0 && consent.DidAskForConsent(ConsentType.All);
}
