/*
 * Turns the consent service's answers into one decision about analytics and personalized ads.
 * Start either decides at once, when there is no consent service, or subscribes to it and checks
 * the answers already known. From then on each relevant change or failed request leads back to
 * Check, which raises Decided only when the answers suffice, so it can be raised more than once.
 * Subscribe to Decided before calling Start, because the first decision can come during that call.
 */
namespace Orlith.Firebase;

/// <summary>What the player's answers allow analytics to do.</summary>
internal readonly record struct ConsentDecision(bool AllowsAnalytics, bool AllowsPersonalizedAds);

/// <summary>Watches the player's answers and decides as soon as all necessary ones are known.</summary>
internal sealed class AnalyticsConsent
{
    private const string FirebaseIdentifier = "wtXta7bUM";
    private const string GoogleAnalyticsIdentifier = "EdfBoI-bvovqMi";

    private IConsentService? _service;

    public event Action<ConsentDecision>? Decided;

    public void Start(IConsentService? service)
    {
        // Kept so that Stop and the handlers can reach it. It stays null without a service, and
        // then Stop has nothing to undo.
        _service = service;
        if (service == null)
        {
            // The player isn't asked, because nothing leaves this machine.
            Decided?.Invoke(new ConsentDecision(AllowsAnalytics: true, AllowsPersonalizedAds: false));
            return;
        }
        service.ConsentChanged += OnConsentChanged;
        service.AskForConsentFailed += OnAskFailed;
        Check(service);
    }

    public void Stop()
    {
        if (_service == null)
            return;
        _service.ConsentChanged -= OnConsentChanged;
        _service.AskForConsentFailed -= OnAskFailed;
        _service = null;
    }

    private void OnConsentChanged(ConsentType changed)
    {
        // The mask lets a change through if it touches either type; others can't alter the
        // decision.
        if ((changed & (ConsentType.Legal | ConsentType.AgeCompliance)) != 0)
            Check(_service!);
    }

    /// <summary>
    /// A failed request changes no answer, but Check also counts a type as settled once
    /// DidAskForConsent is true for it.
    /// </summary>
    private void OnAskFailed(string reason) => Check(_service!);

    private void Check(IConsentService service)
    {
        var firebase = service.GetConsentStatus(FirebaseIdentifier);
        var google = service.GetConsentStatus(GoogleAnalyticsIdentifier);
        // Only the first age answer counts. If there is none, the status below is Unknown.
        var age = service.GetConsents(ConsentType.AgeCompliance).FirstOrDefault();
        var ageStatus = age?.Status ?? ConsentStatus.Unknown;

        // Both answers must be known, or the legal question must have been asked, in which case an
        // answer that is still Unknown counts as a refusal below. The age answer is treated in the
        // same way.
        var knowsLegal = firebase != ConsentStatus.Unknown && google != ConsentStatus.Unknown;
        var isReady =
            (knowsLegal || service.DidAskForConsent(ConsentType.Legal))
            && (ageStatus != ConsentStatus.Unknown || service.DidAskForConsent(ConsentType.AgeCompliance));
        if (!isReady)
            return;

        // Denied can only come from an existing entry, so age isn't null in that arm. Example:
        // Denied with NoStrictAgeSignal allows analytics but not personalized ads, since the next
        // line accepts only Granted and Unavailable.
        var allowsAge = ageStatus switch
        {
            ConsentStatus.Granted or ConsentStatus.Unavailable => true,
            ConsentStatus.Denied => age!.ContextFlags.HasFlag(ConsentContextFlags.NoStrictAgeSignal),
            _ => false,
        };
        var allowsPersonalizing = ageStatus is ConsentStatus.Granted or ConsentStatus.Unavailable;
        Decided?.Invoke(
            new ConsentDecision(
                AllowsAnalytics: firebase == ConsentStatus.Granted && allowsAge,
                AllowsPersonalizedAds: google == ConsentStatus.Granted && allowsPersonalizing
            )
        );
    }
}
