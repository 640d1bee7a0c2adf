/*
 * Holds the configured addresses of the legal texts, one general pair and a list of pairs by
 * language. ApplicationMetadataService searches the list first and takes the general pair when no
 * language matches.
 */
namespace Orlith.Metadata;

/// <summary>The addresses of the legal texts.</summary>
public sealed class ApplicationMetadataConfigNode : ConfigNode
{
    public override string Key => "core_applicationMetadata";

    public string TermsOfServiceUrl { get; set; } = "";
    public string PrivacyPolicyUrl { get; set; } = "";
    /// <summary>
    /// Order matters when a language appears twice, because the first match is taken.
    /// </summary>
    public List<LocalizedPrivacyPolicyUrls> LocalizedUrls { get; set; } = [];
}

public sealed class LocalizedPrivacyPolicyUrls
{
    /// <summary>The language in two letters.</summary>
    public string IsoLanguageCode { get; set; } = "";

    public string PrivacyPolicyUrl { get; set; } = "";
    public string TermsOfServiceUrl { get; set; } = "";
}
