using System.Reflection;

namespace Orlith;

/// <summary>
/// One service: its class, the type by which it is known, the services that it needs and, once made, its instance.
/// </summary>
internal sealed class ServiceEntry(Type serviceType, Type identifyingType)
{
    /// <summary>Seconds after which a service that has not reported counts as failed.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    public Type ServiceType => serviceType;

    /// <summary>
    /// The services that it needs. Null when the class doesn't name any, which is not the same as an empty list.
    /// </summary>
    public IReadOnlyList<Type>? Required { get; } =
        serviceType.GetCustomAttribute<RequiredServicesAttribute>(false)?.Types;

    public IReadOnlyList<Type> After { get; } =
        serviceType.GetCustomAttribute<InitializeAfterServicesAttribute>(false)?.Types ?? [];

    public ICoreService? Instance { get; set; }

    /// <summary>True if the SDK does not start without this service.</summary>
    public bool IsEssential { get; } =
        (
            identifyingType.GetCustomAttribute<ServiceInitializationConfigurationAttribute>(false)
            ?? serviceType.GetCustomAttribute<ServiceInitializationConfigurationAttribute>(false)
        )?.FailCoreInitializationOnServiceInitializationFail == true;

    public bool Matches(Type type) => serviceType == type || identifyingType == type;

    public void CreateInstance()
    {
        if (Instance != null)
            return;

        var instance = Activator.CreateInstance(serviceType, nonPublic: true);
        if (instance is ICoreService service && identifyingType.IsInstanceOfType(instance))
            Instance = service;
        else
            Exceptions.Throw(
                new InvalidOperationException(
                    $"'{serviceType}' is not an implementation of '{identifyingType}'. Invalid 'Services Facade Config'."
                )
            );
    }

    /// <returns>Whether the service can be used. If it fails in any way, the others still start.</returns>
    public async Task<bool> InitializeAsync()
    {
        if (Instance is not { IsInitialized: false } service)
            return Instance != null;
        try
        {
            if (service is IAsyncCoreService late)
                return await StartAsync(late);
            service.Initialize();
            return service.IsInitialized;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception while initializing services:\n{0}", error);
            return false;
        }
    }

    public async Task DeinitializeAsync()
    {
        if (Instance is not { IsInitialized: true } service)
            return;
        try
        {
            if (service is IAsyncCoreService late)
                await EndAsync(late);
            else
                service.Deinitialize();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception while deinitializing services:\n{0}", error);
        }
    }

    public override string ToString() => serviceType.FullName!;

    private static async Task<bool> StartAsync(IAsyncCoreService service)
    {
        var reported = new TaskCompletionSource<bool>();
        void Succeed() => reported.TrySetResult(true);
        void Fail() => reported.TrySetResult(false);
        service.InitializationSucceeded += Succeed;
        service.InitializationFailed += Fail;
        try
        {
            service.Initialize();
            return await reported.Task.WaitAsync(Patience, Game.Current.Clock);
        }
        finally
        {
            service.InitializationSucceeded -= Succeed;
            service.InitializationFailed -= Fail;
        }
    }

    private static async Task EndAsync(IAsyncCoreService service)
    {
        var reported = new TaskCompletionSource();
        void Finish() => reported.TrySetResult();
        service.Deinitialized += Finish;
        try
        {
            service.Deinitialize();
            await reported.Task.WaitAsync(Patience, Game.Current.Clock);
        }
        finally
        {
            service.Deinitialized -= Finish;
        }
    }
}
