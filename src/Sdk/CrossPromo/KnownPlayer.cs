using Orlith.AdvertisingId;

namespace Orlith.CrossPromo;

/// <summary>By what the studio's server knows a player again, so that it doesn't show him the same game for ever.</summary>
internal static class KnownPlayer
{
    public const string Unknown = "00000000-0000-0000-0000-000000000000";

    /// <returns><see cref="Unknown"/> for whoever doesn't want to be known.</returns>
    public static async Task<string> FindAsync()
    {
        if (
            !Core.GetService<IConsentService>().AllowsAdvertisers()
            || Core.GetService<IAdvertisingIdService>() is not { } service
        )
            return Unknown;
        var info = await service.GetAdvertisingIdInfoAsync();
        return info is { ConsentStatus: ConsentStatus.Granted, Id.Length: > 0 } ? info.Id : Unknown;
    }
}
