namespace Torvik.Boot;

/// <summary>The state of the game and those before it, each once, the current one last.</summary>
public sealed class GameStateController
{
    private static readonly PerGame<GameStateController?> Only = new();
    private static readonly PerGame<Action<GameState, object[]>?> Changed = new();

    private readonly List<GameState> _history = [];

    private GameStateController() { }

    /// <summary>With the new state and what the caller has to say about the change.</summary>
    public static event Action<GameState, object[]> OnGameStateChangedEvent
    {
        add => Changed.Value += value;
        remove => Changed.Value -= value;
    }

    public static GameStateController Instance => Only.Value ??= new GameStateController();

    public static bool InstanceExists => Only.Value != null;

    public GameState CurrentGameState => _history.Count > 0 ? _history[^1] : GameState.LAUNCH;

    public void SetGameState(GameState state, params object[] args)
    {
        if (CurrentGameState == state)
            return;

        _history.Remove(state);
        _history.Add(state);
        Changed.Value?.Invoke(state, args);
    }

    /// <summary>Back to the state before, if there is one.</summary>
    public void SetLastGameState()
    {
        if (_history.Count < 2)
            return;

        _history.RemoveAt(_history.Count - 1);
        Changed.Value?.Invoke(CurrentGameState, []);
    }
}
