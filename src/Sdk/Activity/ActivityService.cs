/*
 * Counts how many entries are still open, so that overlapping activities act as one. Enter raises
 * the count and Exit lowers it; the Semaphore's Locked and Unlocked events, wired up in
 * Initialize, are passed on as EnteredChanged. Callbacks given to Exit gather until the last exit.
 */
namespace Orlith;

[RequiredServices]
public sealed class ActivityService : CoreService, IActivityService
{
    private Semaphore _entered = new();
    private Action<bool>? _exitCallback;

    public event Action<bool>? EnteredChanged;

    public bool IsEntered => _entered.IsLocked;

    public void Enter()
    {
        _entered.Raise();
        if (_entered.Value > 1)
            Log.InfoFormat("Activity was already entered. Raising entered state to '{0}'", _entered.Value);
    }

    public bool Exit(Action<bool>? callback = null)
    {
        // After two entries, the first Exit returns true but only stores its callback; the second
        // calls both.
        _exitCallback += callback;
        if (_entered.IsUnlocked)
        {
            Log.Error("Trying to exit Activity when it was not entered.");
            CallExitCallback(false);
            return false;
        }
        _entered.Release();
        if (_entered.IsLocked)
            Log.InfoFormat("Activity entered state released. Current entered state is '{0}'", _entered.Value);
        else
            CallExitCallback(true);
        return true;
    }

    protected override void Initialize()
    {
        _entered = new Semaphore();
        _entered.Locked += () => EnteredChanged?.Invoke(true);
        _entered.Unlocked += () => EnteredChanged?.Invoke(false);
    }

    protected override void Deinitialize() => _entered = new Semaphore();

    private void CallExitCallback(bool result)
    {
        // Cleared first, so a callback that calls Exit again doesn't set off the same list twice.
        var callback = _exitCallback;
        _exitCallback = null;
        Listeners.Tell(callback, result);
    }
}
