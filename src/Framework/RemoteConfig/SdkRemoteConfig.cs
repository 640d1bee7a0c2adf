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

    /// <inheritdoc cref="FetchSuccess"/>
    public event Action? InitSuccess;

    /// <summary>
    /// Raised when texts have arrived. A handler that was added before the SDK's start is called for what the SDK has
    /// fetched as soon as it has started.
    /// </summary>
    public event Action? FetchSuccess;

    public event Action? FetchFail;

    public bool IsReady => _service is { IsRemoteConfigLoaded: true };

    public string GetValueForKey(string key) =>
        _service?.RemoteConfig.TryGetValue(key, out var text) == true ? text : "";

    /// <summary>Without the SDK there are no texts to fetch.</summary>
    public void Fetch()
    {
        if (_service != null)
            _service.FetchRemoteConfig();
        else
            FetchFail?.Invoke();
    }

    private void Connect()
    {
        _service = Core.GetService<IFirebaseRemoteConfigService>();
        if (_service == null)
            return;
        _service.FirebaseRemoteConfigInitializedSuccessful += () => InitSuccess?.Invoke();
        _service.RemoteConfigLoadingSucceeded += _ => FetchSuccess?.Invoke();
        _service.RemoteConfigLoadingFailed += () => FetchFail?.Invoke();
        if (_service.IsRemoteConfigInitialized)
            InitSuccess?.Invoke();
        if (IsReady)
            FetchSuccess?.Invoke();
    }
}
