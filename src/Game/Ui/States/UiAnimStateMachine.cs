namespace Torvik.Ui;

/// <summary>
/// Holds the mode of the screen, the modes before it and a lock. They are kept when the scene changes; each scene's
/// machine then sets its own first mode.
/// </summary>
public sealed class UiAnimStateMachine : Component
{
    private static readonly PerGame<Modes> Shared = new(static () => new Modes());

    public UiAnimState? InitState { get; set; }

    /// <summary>A mode for testers; see <see cref="ChangeDebug"/>.</summary>
    public UiAnimState? DebugState { get; set; }

    public static UiAnimState? CurrentState
    {
        get => Shared.Value.Current;
        set => Shared.Value.Current = value;
    }

    /// <summary>While this is true, every change is ignored. Code that sets it must reset it in every case.</summary>
    public static bool LockStateChange
    {
        get => Shared.Value.IsLocked;
        set => Shared.Value.IsLocked = value;
    }

    /// <summary>The number of modes to which the player can go back.</summary>
    public static int HistoryCount => Shared.Value.History.Count;

    /// <summary>True during a change in which the player returns to a mode that he has left for another.</summary>
    public static bool IsGoingBack => Shared.Value.IsGoingBack;

    /// <summary>Raised after each change, with the new mode.</summary>
    public static event Action<UiAnimState?> StateChanged
    {
        add => Shared.Value.Changed += value;
        remove => Shared.Value.Changed -= value;
    }

    public static void ChangeState(UiAnimState? state, bool addToHistory)
    {
        var modes = Shared.Value;
        if (modes.IsLocked || modes.Current is { } current && current.CompareWith(state))
            return;

        if (addToHistory && modes.Current != null)
            modes.History.Push(modes.Current);
        modes.Current = state;
        modes.Changed?.Invoke(state);
    }

    /// <summary>Changes the mode and remembers the last one.</summary>
    public static void ChangeAndRegisterState(UiAnimState state) => ChangeState(state, addToHistory: true);

    /// <summary>Goes back by one mode. While changes are locked, that mode is forgotten all the same.</summary>
    public static void SetPreviousState()
    {
        var modes = Shared.Value;
        if (!modes.History.TryPop(out var state))
            return;
        modes.IsGoingBack = true;
        try
        {
            ChangeState(state, addToHistory: false);
        }
        finally
        {
            modes.IsGoingBack = false;
        }
    }

    /// <summary>Removes a mode from those to which the player can go back.</summary>
    public static void Forget(UiAnimState state)
    {
        var history = Shared.Value.History;
        var others = history.Where(known => !known.CompareWith(state)).Reverse().ToList();
        history.Clear();
        others.ForEach(history.Push);
    }

    /// <summary>Changes the mode and forgets all earlier ones.</summary>
    public static void ResetToState(UiAnimState? defaultState)
    {
        Shared.Value.History.Clear();
        ChangeState(defaultState, addToHistory: false);
    }

    public void ChangeDebug()
    {
        if (DebugState is { } state)
            ChangeAndRegisterState(state);
    }

    protected override void OnStart() => Run(Reset());

    private IEnumerator<Wait> Reset()
    {
        yield return Wait.Frame;
        ResetToState(InitState);
    }

    private sealed class Modes
    {
        public readonly Stack<UiAnimState> History = new();
        public UiAnimState? Current;
        public bool IsLocked;
        public bool IsGoingBack;
        public Action<UiAnimState?>? Changed;
    }
}
