/*
 * Answers for the advertising identifier without a question of its own: it reads the status from
 * the advertising service, or denies at once for a player under child protection.
 * SetUserUnderChildProtection must therefore come before Show.
 */
using Orlith.AdvertisingId;

namespace Orlith.Privacy;

/// <summary>Tells whether advertisers may know the player again. The platform has asked him already.</summary>
public sealed class AdvertisingIdentifierConsentView : IConsentView
{
    private bool _isUnderChildProtection;

    public ConsentType SupportedConsentTypes => ConsentType.AdvertisingIdentifier;

    public void SetUserUnderChildProtection(bool isUnderChildProtection) =>
        _isUnderChildProtection = isUnderChildProtection;

    public async Task<ConsentViewResult> Show()
    {
        // Comes before the service is looked up, so a protected player is denied even where that
        // service is missing.
        if (_isUnderChildProtection)
            return new(new Consent(ConsentType.AdvertisingIdentifier, ConsentStatus.Denied));
        if (Core.GetService<IAdvertisingIdService>() is not { } service)
            return new("There is no service for advertising identifiers.");

        var info = await service.GetAdvertisingIdInfoAsync();
        return new(new Consent(ConsentType.AdvertisingIdentifier, info.ConsentStatus));
    }

    public Task<ConsentViewResult> ShowLegalConsentManagement() => throw new NotSupportedException();
}
