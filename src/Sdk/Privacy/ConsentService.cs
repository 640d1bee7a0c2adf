/*
 * Runs the configured consent views one after another and keeps their answers in memory.
 * Initialize reads the views and starts the automatic questions; AskForConsentAsync shows the
 * views that match, passes the age answer on to later ones and hands the collected consents to
 * Apply. Apply stores them before it tells the listeners, so these see the new state. The status
 * for advertisers is not stored here but worked out from the age and the advertising service when
 * someone asks.
 */
using Orlith.AdvertisingId;

namespace Orlith.Privacy;

/// <summary>
/// Asks for the player's consent through views that the configuration names, and knows the answers. It saves nothing
/// itself: the views know the answers of earlier starts.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IAdvertisingIdService))]
public sealed class ConsentService : CoreService, IConsentService
{
    private const string SomeFailed = "Error while showing consents in at least one consent view.";

    /// <summary>The order of asking. The age comes first, because it decides about the others.</summary>
    private static readonly ConsentType[] Priority =
    [
        ConsentType.AgeCompliance,
        ConsentType.Legal,
        ConsentType.AdvertisingIdentifier,
    ];

    /// <summary>
    /// Legal answers by service identifier; a newer answer replaces the older one.
    /// </summary>
    private readonly OrderedDictionary<string, Consent> _legal = [];
    /// <summary>
    /// Kinds that count as asked, with or without an answer. ShowAsync adds those that were left
    /// open, Apply those that were answered.
    /// </summary>
    private readonly HashSet<ConsentType> _asked = [];
    private Consent _age = new(ConsentType.AgeCompliance, ConsentStatus.Unknown);

    public event Action<ConsentType>? ConsentChanged;
    public event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged;
    public event Action<string>? AskForConsentFailed;

    internal ConsentConfigNode ConfigNode { get; private set; } = new();

    /// <summary>The views in the order of asking.</summary>
    internal IReadOnlyList<ConsentViewInfo> Views { get; private set; } = [];

    /// <summary>
    /// Joins the kinds of all views as flags; None before Initialize and after Deinitialize.
    /// </summary>
    internal ConsentType SupportedConsentTypes =>
        Views.Aggregate(ConsentType.None, static (all, view) => all | view.ConsentType);

    public ConsentStatus GetConsentStatus(string serviceIdentifier) =>
        _legal.GetValueOrDefault(serviceIdentifier)?.Status ?? ConsentStatus.Unknown;

    /// <summary>
    /// A combination counts only when all its kinds were asked. None is ruled out first, because
    /// All is true for an empty sequence.
    /// </summary>
    public bool DidAskForConsent(ConsentType type) =>
        type != ConsentType.None && SingleTypes(type).All(_asked.Contains);

    /// <summary>
    /// Takes exactly one kind: combinations and None log a warning and give an empty list. Age and
    /// advertising identifier give one consent even without a view, with the status Unavailable.
    /// </summary>
    public IReadOnlyCollection<Consent> GetConsents(ConsentType type)
    {
        switch (type)
        {
            case ConsentType.Legal:
                return [.. _legal.Values];
            case ConsentType.AgeCompliance:
                return [SupportedConsentTypes.HasFlag(type) ? _age : new Consent(type, ConsentStatus.Unavailable)];
            case ConsentType.AdvertisingIdentifier:
                return [new Consent(type, AdvertisingStatus())];
            default:
                Log.WarningFormat("Consents are asked for by one kind, not by '{0}'.", type);
                return [];
        }
    }

    public async Task<ConsentViewResult> AskForConsentAsync(ConsentType type)
    {
        // One unsupported kind stops the whole request before a view is shown. With a view for
        // Legal alone, asking for Legal and AdvertisingIdentifier leaves AdvertisingIdentifier
        // here, and Legal isn't asked either.
        var unsupported = type & ~SupportedConsentTypes;
        if (unsupported != ConsentType.None)
        {
            Log.ErrorFormat("Nobody can ask for '{0}'. Name a view in '{1}'.", unsupported, ConfigNode.Key);
            return Fail("Unable to ask for consent. Unsupported consent type.");
        }

        List<Consent> given = [];
        Dictionary<ConsentType, string> errors = [];
        // A local copy, because _age changes only in Apply, after the loop. It lets later views
        // know an age answer given in this same round.
        var age = _age;
        foreach (var view in Views.Where(view => (view.ConsentType & type) != ConsentType.None))
        {
            var result = await ShowAsync(view, age.Status);
            if (result.Error.Length > 0)
            {
                // A failed view doesn't end the round: the others are still shown, and their
                // answers count.
                errors[view.ConsentType] = result.Error;
                continue;
            }
            given.AddRange(result.Consents!);
            age = result.Consents!.FirstOrDefault(static one => one.Type == ConsentType.AgeCompliance) ?? age;
        }
        // Comes before the errors are told, so a listener to the failure already finds the answers
        // that did arrive. An empty list changes and raises nothing.
        Apply(given);
        foreach (var error in errors.Values)
            Listeners.Tell(AskForConsentFailed, error);
        return errors.Count == 0 ? new(given) : new(given, SomeFailed, errors);
    }

    public async Task<ConsentViewResult> OpenConsentManagementAsync()
    {
        if (Views.FirstOrDefault(static view => view.ConsentType == ConsentType.Legal) is not { } view)
        {
            const string missing = "Unable to open consent management: legal consent view is not configured.";
            Log.Error(missing);
            return new(missing);
        }

        // Unlike in ShowAsync, an exception from the view reaches the caller here, and an error
        // result doesn't raise AskForConsentFailed.
        var result = Checked(await view.CreateInstance().ShowLegalConsentManagement());
        if (result.Error.Length > 0)
        {
            Log.ErrorFormat("The player's consent can't be changed: {0}", result.Error);
            return result;
        }
        // The same answer decides whether advertisers may know the player again.
        if (Core.GetService<IAdvertisingIdService>() is { } advertisers)
            await advertisers.GetAdvertisingIdInfoAsync();
        Apply(result.Consents!);
        return result;
    }

    protected override void Initialize()
    {
        if (!Core.Config.ContainsPropertyTreeKey(ConfigNode.Key))
            Log.ErrorFormat("'{0}' is not set up: nobody is asked for consent.", ConfigNode.Key);
        ConfigNode = Core.Config.GetConfigNode<ConsentConfigNode>();
        Views = ConsentViewInfo.Find(ConfigNode, Priority);
        var automatic = ConfigNode
            .ConsentTypeViewConfigurations.Where(static one => one.AskForConsentAutomatically)
            .Aggregate(ConsentType.None, static (all, one) => all | one.ConsentType);
        // The mask drops automatic kinds that have no view; otherwise one of them would make the
        // whole request fail. If nothing is left, no view is shown and no event is raised. The
        // start doesn't wait for the player.
        AskForConsentAsync(automatic & SupportedConsentTypes).Forget();
    }

    protected override void Deinitialize()
    {
        Views = [];
        _asked.Clear();
    }

    private static IEnumerable<ConsentType> SingleTypes(ConsentType types) =>
        Priority.Where(single => types.HasFlag(single));

    private ConsentStatus AdvertisingStatus()
    {
        if (!SupportedConsentTypes.HasFlag(ConsentType.AdvertisingIdentifier))
            return ConsentStatus.Unavailable;
        // A denied age outweighs the advertising service: even if that has Granted in its cache,
        // the result is Denied.
        return _age.Status == ConsentStatus.Denied
            ? ConsentStatus.Denied
            : Core.GetService<IAdvertisingIdService>()?.GetCachedConsentStatus() ?? ConsentStatus.Unavailable;
    }

    private async Task<ConsentViewResult> ShowAsync(ConsentViewInfo info, ConsentStatus age)
    {
        try
        {
            var view = info.CreateInstance();
            // Finds the configured kinds that the view doesn't offer. A view for Legal that is
            // configured for AgeCompliance leaves AgeCompliance over and is not shown.
            if ((info.ConsentType & ~view.SupportedConsentTypes) != ConsentType.None)
            {
                Log.ErrorFormat("'{0}' can't ask for '{1}'.", info.ViewType.Name, info.ConsentType);
                return new("Configuration error. Invalid consent type for view.");
            }
            var isAboutAge = info.ConsentType.HasFlag(ConsentType.AgeCompliance);
            // An unknown age is not passed on, so the view keeps its own default. Denied means
            // that the player is under child protection.
            if (!isAboutAge && age is ConsentStatus.Granted or ConsentStatus.Denied)
                view.SetUserUnderChildProtection(age == ConsentStatus.Denied);
            var result = await view.Show();
            // The player was asked, but has not answered. If the view itself fails, he was never asked, and this
            // doesn't count.
            if (result.Error.Length > 0)
                _asked.Add(info.ConsentType);
            return Checked(result);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("'{0}' failed to ask for consent: {1}", info.ViewType.Name, error);
            return new("Exception while showing consent view.");
        }
    }

    /// <summary>
    /// Turns a result with neither error nor consents into an error, so callers may use Consents
    /// once Error is empty.
    /// </summary>
    private static ConsentViewResult Checked(ConsentViewResult result) =>
        result is { Error.Length: 0, Consents: null }
            ? new("Consent view returned invalid result: consents are missing.")
            : result;

    private void Apply(IReadOnlyList<Consent> given)
    {
        foreach (var consent in given)
        {
            _asked.Add(consent.Type);
            if (consent.Type == ConsentType.AgeCompliance)
                _age = consent;
            else if (consent.ServiceIdentifier.Length > 0)
                _legal[consent.ServiceIdentifier] = consent;
        }
        // Two legal consents and one for the age raise ConsentStatusChanged twice, for the legal
        // ones, and then ConsentChanged twice, once for each kind.
        foreach (var consent in given.Where(static one => one.Type != ConsentType.AgeCompliance))
            Listeners.Tell(
                ConsentStatusChanged,
                listener => listener(consent.Type, consent.ServiceIdentifier, consent.Status)
            );
        foreach (var type in given.Select(static one => one.Type).Distinct())
            Listeners.Tell(ConsentChanged, type);
    }

    private ConsentViewResult Fail(string error)
    {
        Listeners.Tell(AskForConsentFailed, error);
        return new(error);
    }
}
