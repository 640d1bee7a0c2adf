namespace Torvik.Ui;

/// <summary>Shows its object in some modes of the screen and hides it in all others.</summary>
public class UiAnimStateToggler : Component
{
    private bool _isOnMyState;
    private bool _isListening;

    public UiAnimState[] ShowStates { get; set; } = [];
    public Signal OnChangedOnMyStateEvent { get; set; } = [];
    public Signal OnLeftMyStateEvent { get; set; } = [];

    /// <summary>Raised when it has shown its object.</summary>
    public event Action? OnChangedOnMyStateAction;

    /// <summary>Raised when it has hidden its object again.</summary>
    public event Action? OnLeftMyStateAction;

    protected UiAnimScalable Anim { get; private set; } = null!;

    public void Refresh() => OnStateChanged(UiAnimStateMachine.CurrentState);

    // A hidden object may be inactive, so this listens until it is destroyed.
    protected override void OnStart()
    {
        Anim = Need<UiAnimScalable>();
        Refresh();
        UiAnimStateMachine.StateChanged += OnStateChanged;
        _isListening = true;
        // It has never been hidden, so it is still active.
        if (Anim is { ToggleActivation: true, IsShown: false })
            GameObject.Active = false;
    }

    protected override void OnDestroy()
    {
        if (_isListening)
            UiAnimStateMachine.StateChanged -= OnStateChanged;
    }

    protected virtual void OnStateChanged(UiAnimState? state)
    {
        if (Contains(ShowStates, state))
        {
            if (Anim.IsShown)
                return;
            Anim.Show();
            // It can't play while an object above it is inactive, but it must be there when that is active again.
            if (!Anim.IsShown && GameObject.Active)
                Anim.InstantShowed();
            RaiseChangedOnMyState();
            _isOnMyState = true;
            return;
        }

        if (!Anim.IsShown)
            return;
        Anim.Hide();
        if (!_isOnMyState)
            return;
        OnLeftMyStateEvent.Raise();
        OnLeftMyStateAction?.Invoke();
        _isOnMyState = false;
    }

    protected void RaiseChangedOnMyState()
    {
        OnChangedOnMyStateEvent.Raise();
        OnChangedOnMyStateAction?.Invoke();
    }

    protected internal static bool Contains(UiAnimState[] states, UiAnimState? state)
    {
        foreach (var one in states)
            if (one.CompareWith(state))
                return true;
        return false;
    }
}
