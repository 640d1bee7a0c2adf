namespace Orlith.WebConfigurator;

/// <summary>
/// Applies the web's change of the configuration once the SDK runs, and each later download. Without an answer it
/// applies the last known change.
/// </summary>
public sealed class WebConfiguratorRemoteConfigHandler : IRemoteConfigHandler
{
    private WebConfiguratorService? _service;
    private Action? _ready;

    public bool IsAwaitable => false;

    public void Initialize(Action? onReady)
    {
        _ready += onReady;
        if (Core.IsInitialized)
            Start();
        else
            Core.InitializationSucceeded += Start;
    }

    public void Deinitialize(Action? onDone)
    {
        Core.InitializationSucceeded -= Start;
        if (_service != null)
            _service.ConfigDiffDownloaded -= _service.ApplyConfigDiff;
        onDone?.Invoke();
    }

    private void Start()
    {
        Core.InitializationSucceeded -= Start;
        _service = Core.GetService<WebConfiguratorService>();
        if (_service != null)
            _service.ConfigDiffDownloaded += _service.ApplyConfigDiff;
        FetchAsync().Forget();
    }

    private async Task FetchAsync()
    {
        if (_service != null && await _service.DownloadConfigDiffAsync() == null)
            _service.ApplyConfigDiff(_service.GetLastDownloadedConfigDiff());
        _ready?.Invoke();
        _ready = null;
    }
}
