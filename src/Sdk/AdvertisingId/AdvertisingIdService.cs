/*
 * Asks the device for its advertising identifier and remembers only the consent status of the last
 * answer. GetAdvertisingIdInfoAsync shares a running request or starts FetchAsync, which gets the
 * answer from AskAsync and announces a changed status.
 */
using Device;

namespace Orlith.AdvertisingId;

[RequiredServices]
public sealed class AdvertisingIdService : CoreService, IAdvertisingIdService
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private Task<AdvertisingIdInfo>? _request;
    private ConsentStatus _status;

    public event Action<ConsentStatus>? ConsentStatusChanged;

    public ConsentStatus GetCachedConsentStatus() => _status;

    public Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync() =>
        _request is { IsCompleted: false } ? _request : _request = FetchAsync();

    protected override void Initialize() { }

    protected override void Deinitialize() { }

    private async Task<AdvertisingIdInfo> FetchAsync()
    {
        var info = await AskAsync();
        if (info.ConsentStatus != _status)
        {
            // The status is stored before the event, so a handler that reads the cached status
            // gets the new one. A failed request also counts as a change, for example from Granted
            // to Unknown.
            _status = info.ConsentStatus;
            ConsentStatusChanged?.Invoke(_status);
        }
        return info;
    }

    private static async Task<AdvertisingIdInfo> AskAsync()
    {
        try
        {
            var answer = Handset.Current.AdvertisingIdentifier.FetchAsync();
            // The timeout ends only the waiting; it doesn't cancel the platform's own request.
            var (isLimited, id) = await answer.WaitAsync(Patience, Game.Current.Clock);
            return new(true, id, isLimited ? ConsentStatus.Denied : ConsentStatus.Granted);
        }
        catch (Exception error) when (error is InvalidOperationException or TimeoutException)
        {
            Log.WarningFormat("There is no advertising identifier: {0}", error.Message);
            return new(false, "", ConsentStatus.Unknown, error.Message);
        }
    }
}
