using Orlith;
using Orlith.Firebase;

namespace Velmora;

/// <summary>The texts that the SDK fetches.</summary>
public sealed class SdkRemoteConfig : IRemoteConfig
{
    private IFirebaseRemoteConfigService? _service;

    public SdkRemoteConfig()
    {
        if (Core.IsInitialized)
            Connect();
        else
            Core.InitializationSucceeded += Connect;
    }

    /// <summary>Subscribers from before the SDK's start hear of what it has fetched as soon as it has started.</summary>
    public event Action? FetchSuccess;

    public bool IsReady => _service is { IsRemoteConfigLoaded: true };

    public string GetValueForKey(string key) =>
        _service?.RemoteConfig.TryGetValue(key, out var text) == true ? text : "";

    private void Connect()
    {
        _service = Core.GetService<IFirebaseRemoteConfigService>();
        if (_service == null)
            return;
        _service.RemoteConfigLoadingSucceeded += _ => FetchSuccess?.Invoke();
        if (IsReady)
            FetchSuccess?.Invoke();
    }
}
