using Orlith.AdvertisingId;

namespace Orlith.CrossPromo;

/// <summary>
/// The identifier by which the studio's server knows the player again. With it the server doesn't show him the same
/// game again and again.
/// </summary>
internal static class KnownPlayer
{
    public const string Unknown = "00000000-0000-0000-0000-000000000000";

    /// <returns><see cref="Unknown"/> for a player who doesn't want to be known.</returns>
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
