namespace Orlith.Metadata;

/// <summary>The application's identity in stores, and the addresses of its legal texts.</summary>
[ServiceIdentifyingType]
public interface IApplicationMetadataService : ICoreService
{
    string StoreApplicationIdentifier { get; }

    /// <returns>The address in the player's language where there is one; empty if there is none at all.</returns>
    string GetPrivacyPolicyUrl(bool shouldGetMobileView = false);

    string GetTermsOfServiceUrl(bool shouldGetMobileView = false);
}
