/*
 * Tests each new mode against ShowStates and raises the signal, then the event, only when the
 * result flips.
 */
namespace Torvik.Ui;

/// <summary>Reports when the screen enters one of some modes, and when it has left them all.</summary>
public class UiAnimStateListener : Component
{
    private bool _isIn;
    private bool _isListening;

    public UiAnimState[] ShowStates { get; set; } = [];
    public Signal OnStateEntered { get; set; } = [];
    public Signal OnStateExited { get; set; } = [];

    public event Action? StateEntered;
    public event Action? StateExited;

    protected override void OnStart()
    {
        // Since _isIn begins as false, starting inside a listed mode reports an entry, and
        // starting outside reports nothing.
        OnStateChanged(UiAnimStateMachine.CurrentState);
        UiAnimStateMachine.StateChanged += OnStateChanged;
        _isListening = true;
    }

    protected override void OnDestroy()
    {
        if (_isListening)
            UiAnimStateMachine.StateChanged -= OnStateChanged;
    }

    protected virtual void OnStateChanged(UiAnimState? state)
    {
        var isIn = UiAnimStateToggler.Contains(ShowStates, state);
        if (isIn == _isIn)
            return;

        // Stored before raising, so a handler that changes the mode again is compared with the new
        // value.
        _isIn = isIn;
        (isIn ? OnStateEntered : OnStateExited).Raise();
        (isIn ? StateEntered : StateExited)?.Invoke();
    }
}
