using System.Reflection;

namespace Orlith;

/// <summary>One service: its class, by what it is known, what it depends on and, once made, its instance.</summary>
internal sealed class ServiceEntry(Type serviceType, Type identifyingType)
{
    public Type ServiceType => serviceType;

    public Type IdentifyingType => identifyingType;

    /// <summary>Null when the class says nothing of it, which is not the same as an empty list.</summary>
    public IReadOnlyList<Type>? Required { get; } =
        serviceType.GetCustomAttribute<RequiredServicesAttribute>(false)?.Types;

    public IReadOnlyList<Type> After { get; } =
        serviceType.GetCustomAttribute<InitializeAfterServicesAttribute>(false)?.Types ?? [];

    public ICoreService? Instance { get; set; }

    /// <summary>Without this service the SDK does not start.</summary>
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

    /// <returns>Whether the service can be used.</returns>
    public async Task<bool> InitializeAsync()
    {
        if (Instance == null)
            return false;
        if (Instance.IsInitialized)
            return true;
        if (Instance is not IAsyncCoreService service)
        {
            Instance.Initialize();
            return Instance.IsInitialized;
        }

        var reported = new TaskCompletionSource<bool>();
        void Succeed() => reported.TrySetResult(true);
        void Fail() => reported.TrySetResult(false);
        service.InitializationSucceeded += Succeed;
        service.InitializationFailed += Fail;
        try
        {
            service.Initialize();
            return await reported.Task;
        }
        finally
        {
            service.InitializationSucceeded -= Succeed;
            service.InitializationFailed -= Fail;
        }
    }

    public async Task DeinitializeAsync()
    {
        if (Instance is not IAsyncCoreService service)
        {
            Instance?.Deinitialize();
            return;
        }

        var reported = new TaskCompletionSource();
        void Finish() => reported.TrySetResult();
        service.Deinitialized += Finish;
        try
        {
            service.Deinitialize();
            await reported.Task;
        }
        finally
        {
            service.Deinitialized -= Finish;
        }
    }

    public override string ToString() => serviceType.FullName!;
}
