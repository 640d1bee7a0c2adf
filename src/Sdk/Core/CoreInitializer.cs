using Orlith.Diagnostics;

namespace Orlith;

/// <summary>Makes all services, starts them one after another and takes them down in reverse.</summary>
internal sealed class CoreInitializer(Func<IReadOnlyCollection<Type>> types)
{
    /// <summary>
    /// Seconds for which the start waits for the remote configuration: the game must also start without a network.
    /// </summary>
    private static readonly TimeSpan RemoteConfigPatience = TimeSpan.FromSeconds(10);

    private List<ServiceEntry> _services = [];
    private IRemoteConfigHandler? _handler;

    public bool IsInitialized { get; private set; }
    public bool IsInitializing { get; private set; }
    public bool IsDeinitializing { get; private set; }

    /// <summary>The first service, in the order of their start, that is a T; it may not have started yet.</summary>
    public T? GetService<T>()
        where T : class
    {
        foreach (var service in _services)
        {
            if (service.Instance is T found)
                return found;
        }
        return null;
    }

    /// <summary>Starts all services. Every failure ends here with false, after which a new start is possible.</summary>
    public async Task<bool> InitializeAsync(Func<Config> load)
    {
        IsInitializing = true;
        var success = false;
        try
        {
            var configuration = load();
            Log.Logger.Follow(configuration.GetConfigNode<LoggerConfiguratorConfigNode>());
            var settings = configuration.GetConfigNode<ServicesFacadeConfigNode>();
            // After a start that failed half-way some services still run.
            await EndAllAsync();
            await StartHandlerAsync(settings);
            Exceptions.Initialize(configuration.GetConfigNode<DiagnosticsConfig>());
            success = Create(configuration) && await StartAllAsync(settings);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception while initializing services:\n{0}", error);
        }

        Log.InfoFormat("'Core' initialization finished with {0}.", success ? "success" : "failure");
        IsInitializing = false;
        IsInitialized = success;
        return success;
    }

    public async Task DeinitializeAsync(bool clearServiceInstances)
    {
        IsDeinitializing = true;
        await EndAllAsync();
        if (clearServiceInstances)
            _services = [];
        IsDeinitializing = IsInitialized = false;
    }

    private async Task EndAllAsync()
    {
        foreach (var service in Enumerable.Reverse(_services))
        {
            Log.InfoFormat("Deinitialize service of type '{0}'", service);
            await service.DeinitializeAsync();
        }
        if (_handler == null)
            return;
        var done = new TaskCompletionSource();
        _handler.Deinitialize(done.SetResult);
        await done.Task;
        _handler = null;
    }

    private async Task StartHandlerAsync(ServicesFacadeConfigNode settings)
    {
        _handler = CreateHandler(settings.RemoteConfigHandlerTypeName);
        if (_handler is not { IsAwaitable: true } || !settings.WaitForRemoteConfig)
        {
            _handler?.Initialize(null);
            return;
        }

        var ready = new TaskCompletionSource();
        _handler.Initialize(() => ready.TrySetResult());
        try
        {
            await ready.Task.WaitAsync(RemoteConfigPatience, Game.Current.Clock);
        }
        catch (TimeoutException)
        {
            Log.Warning("The remote configuration did not arrive in time; the SDK starts without it.");
        }
    }

    /// <summary>
    /// Makes the handler. If a remote change names no such class, the packaged name counts, or no later change could
    /// come in any more.
    /// </summary>
    private static IRemoteConfigHandler? CreateHandler(string typeName) =>
        ReflectionUtility.CreateInstance<IRemoteConfigHandler>(typeName)
        ?? ReflectionUtility.CreateInstance<IRemoteConfigHandler>(
            ConfigTools.LoadPackagedConfig().GetConfigNode<ServicesFacadeConfigNode>().RemoteConfigHandlerTypeName
        );

    /// <summary>All instances exist before the first one starts.</summary>
    private bool Create(Config configuration)
    {
        var known = types();
        var found = ServiceDiscovery.Find(known, configuration);
        if (ServiceOrder.Sort(found, [.. known.Where(ServiceDiscovery.IsConfigurable)]) is not { } sorted)
            return false;

        _services = sorted;
        foreach (var service in _services)
            service.CreateInstance();
        return true;
    }

    private async Task<bool> StartAllAsync(ServicesFacadeConfigNode settings)
    {
        foreach (var service in _services)
        {
            var name = $"{service}";
            Performance.StartExecution(name);
            var success = await service.InitializeAsync();
            Performance.EndExecution(name);
            Log.InfoFormat("Initialize service of type '{0}'", service);
            if (success || !service.IsEssential)
                continue;
            if (settings.IgnoredInitializationFailureTypes.Contains(service.ServiceType.FullName!))
                continue;

            Log.ErrorFormat(
                "Core initialization failed. Service that failed to initialize is '{0}'",
                service.ServiceType.FullName
            );
            return false;
        }
        return true;
    }
}
