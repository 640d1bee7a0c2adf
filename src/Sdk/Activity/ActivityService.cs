namespace Orlith;

[RequiredServices]
public sealed class ActivityService : CoreService, IActivityService
{
    private Semaphore _entered = new();

    public event Action<bool>? EnteredChanged;

    public bool IsEntered => _entered.IsLocked;

    public void Enter()
    {
        _entered.Raise();
        if (_entered.Value > 1)
            Log.InfoFormat("Activity was already entered. Raising entered state to '{0}'", _entered.Value);
    }

    public bool Exit()
    {
        if (_entered.IsUnlocked)
        {
            Log.Error("Trying to exit Activity when it was not entered.");
            return false;
        }
        _entered.Release();
        if (_entered.IsLocked)
            Log.InfoFormat("Activity entered state released. Current entered state is '{0}'", _entered.Value);
        return true;
    }

    protected override void Initialize()
    {
        _entered = new Semaphore();
        _entered.Locked += () => EnteredChanged?.Invoke(true);
        _entered.Unlocked += () => EnteredChanged?.Invoke(false);
    }

    protected override void Deinitialize() => _entered = new Semaphore();
}
