namespace Orlith;

/// <summary>Every service of the SDK. The initializer finds all classes that implement it.</summary>
public interface ICoreService
{
    bool IsInitialized { get; }
    void Initialize();
    void Deinitialize();
}

/// <summary>A service that reports when it is ready.</summary>
public interface IAsyncCoreService : ICoreService
{
    event Action? WillInitialize;
    event Action? InitializationSucceeded;
    event Action? InitializationFailed;
    event Action? WillDeinitialize;
    event Action? Deinitialized;
}
