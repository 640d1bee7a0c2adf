/*
 * Guards a subclass's start and end: the interface methods check the flag, call the protected
 * method of the same name and only then change the flag. If that method throws, the flag keeps its
 * value and the call can be repeated.
 */
namespace Orlith;

/// <summary>A service that is ready when its initialisation returns.</summary>
public abstract class CoreService : ICoreService
{
    public bool IsInitialized { get; private set; }

    protected abstract void Initialize();

    protected abstract void Deinitialize();

    void ICoreService.Initialize()
    {
        if (IsInitialized)
        {
            Log.WarningFormat("Cannot initialize service of type '{0}'. It's already initialized.", GetType().FullName);
            return;
        }
        Initialize();
        IsInitialized = true;
    }

    void ICoreService.Deinitialize()
    {
        if (!IsInitialized)
        {
            Log.WarningFormat("Cannot deinitialize service of type '{0}'. It is not initialized.", GetType().FullName);
            return;
        }
        Deinitialize();
        IsInitialized = false;
    }
}
