/*
 * Wraps the start and end of a service whose work finishes through a callback. The interface
 * methods check the state, raise the "Will" event and call the abstract method of the subclass.
 * The callback then sets IsInitialized and raises the closing event, so the state stays as it was
 * until the subclass answers.
 */
namespace Orlith;

/// <summary>A service that reports later, or at once, whether it is ready. It reports on the main thread.</summary>
public abstract class AsyncCoreService : IAsyncCoreService
{
    public event Action? WillInitialize;
    public event Action? InitializationSucceeded;
    public event Action? InitializationFailed;
    public event Action? WillDeinitialize;
    public event Action? Deinitialized;

    public bool IsInitialized { get; private set; }

    /// <param name="onFinished">Call it once, with whether the service can be used.</param>
    protected abstract void Initialize(Action<bool> onFinished);

    protected abstract void Deinitialize(Action onFinished);

    void ICoreService.Initialize()
    {
        if (IsInitialized)
        {
            Log.WarningFormat("Cannot initialize service of type '{0}'. It's already initialized.", GetType().FullName);
            return;
        }
        WillInitialize?.Invoke();
        Initialize(OnInitializationFinished);
    }

    void ICoreService.Deinitialize()
    {
        if (IsInitialized)
        {
            WillDeinitialize?.Invoke();
            Deinitialize(OnDeinitialized);
            return;
        }
        Log.WarningFormat("Cannot deinitialize service of type '{0}'. It is not initialized.", GetType().FullName);
        // A service that isn't running still raises Deinitialized, though not WillDeinitialize, so
        // that code waiting for the end can go on.
        OnDeinitialized();
    }

    private void OnInitializationFinished(bool success)
    {
        // Set before the event, so listeners already read the new state.
        IsInitialized = success;
        (success ? InitializationSucceeded : InitializationFailed)?.Invoke();
    }

    private void OnDeinitialized()
    {
        IsInitialized = false;
        Deinitialized?.Invoke();
    }
}
