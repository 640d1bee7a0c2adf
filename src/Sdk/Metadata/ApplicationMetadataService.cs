/*
 * Answers which legal address applies to the player, from settings that are read once in
 * Initialize. A lookup picks the entry for the machine's language, the general address fills in
 * when no entry matches, and View then adds the mobile layout on request.
 */
namespace Orlith.Metadata;

[RequiredServices]
public sealed class ApplicationMetadataService : CoreService, IApplicationMetadataService
{
    private const string MobileView = "layout=mobile";

    /// <summary>
    /// Starts as an empty node, so the getters return empty texts instead of failing before
    /// Initialize has run.
    /// </summary>
    private ApplicationMetadataConfigNode _settings = new();

    public string StoreApplicationIdentifier => Application.Identity.Identifier;

    public string GetPrivacyPolicyUrl(bool shouldGetMobileView = false) =>
        View(InPlayersLanguage?.PrivacyPolicyUrl ?? _settings.PrivacyPolicyUrl, shouldGetMobileView);

    public string GetTermsOfServiceUrl(bool shouldGetMobileView = false) =>
        View(InPlayersLanguage?.TermsOfServiceUrl ?? _settings.TermsOfServiceUrl, shouldGetMobileView);

    protected override void Initialize() => _settings = Core.Config.GetConfigNode<ApplicationMetadataConfigNode>();

    protected override void Deinitialize() { }

    /// <summary>
    /// Ignores case, so "DE" in the configuration matches "de". Null without a match.
    /// </summary>
    private LocalizedPrivacyPolicyUrls? InPlayersLanguage =>
        _settings.LocalizedUrls.Find(urls =>
            urls.IsoLanguageCode.Equals(Machine.Locale.Language, StringComparison.OrdinalIgnoreCase)
        );

    private static string View(string address, bool isMobile)
    {
        // An empty address stays empty, so that callers can still recognise by its length that
        // there is none.
        if (!isMobile || address.Length == 0)
            return address;
        // An address that has a query gets another parameter: "terms?id=3" becomes
        // "terms?id=3&layout=mobile", while "terms" becomes "terms?layout=mobile".
        return address + (address.Contains('?') ? '&' : '?') + MobileView;
    }
}
