namespace Orlith.Metadata;

/// <summary>Who the application is for stores, and where its legal texts are.</summary>
[ServiceIdentifyingType]
public interface IApplicationMetadataService : ICoreService
{
    string StoreApplicationIdentifier { get; }

    /// <returns>In the player's language where there is one; empty if there is none at all.</returns>
    string GetPrivacyPolicyUrl(bool shouldGetMobileView = false);

    string GetTermsOfServiceUrl(bool shouldGetMobileView = false);
}
