namespace Orlith;

[RequiredServices]
public sealed class ActivityService : CoreService, IActivityService
{
    private int _entries;

    public event Action<bool>? EnteredChanged;

    public bool IsEntered => _entries > 0;

    public void Enter()
    {
        _entries++;
        if (_entries == 1)
            EnteredChanged?.Invoke(true);
        else
            Log.InfoFormat("Activity was already entered. Raising entered state to '{0}'", _entries);
    }

    public bool Exit()
    {
        if (_entries == 0)
        {
            Log.Error("Trying to exit Activity when it was not entered.");
            return false;
        }
        _entries--;
        if (_entries == 0)
            EnteredChanged?.Invoke(false);
        else
            Log.InfoFormat("Activity entered state released. Current entered state is '{0}'", _entries);
        return true;
    }

    protected override void Initialize() { }

    protected override void Deinitialize() => _entries = 0;
}
