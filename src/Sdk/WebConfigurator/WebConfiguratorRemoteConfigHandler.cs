namespace Orlith.WebConfigurator;

/// <summary>Applies the web's change of the configuration once the SDK runs, or the last known one.</summary>
public sealed class WebConfiguratorRemoteConfigHandler : IRemoteConfigHandler
{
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
        onDone?.Invoke();
    }

    private void Start()
    {
        Core.InitializationSucceeded -= Start;
        ApplyAsync().Forget();
    }

    private async Task ApplyAsync()
    {
        if (Core.GetService<WebConfiguratorService>() is { } service)
            service.ApplyConfigDiff(await service.DownloadConfigDiffAsync() ?? service.GetLastDownloadedConfigDiff());
        _ready?.Invoke();
        _ready = null;
    }
}
