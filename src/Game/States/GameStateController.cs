namespace Torvik.States;

/// <summary>
/// Called before the state changes. A listener that sets <paramref name="isPrevented"/> keeps the state as it is.
/// </summary>
public delegate void GameStateWillChange(GameState current, GameState next, ref bool isPrevented);

/// <summary>
/// Knows the state of the game and the earlier ones, each once, with the current one last. It also counts the player's
/// launches, sessions and days.
/// </summary>
public sealed class GameStateController
{
    private static readonly TimeSpan LongestBreak = TimeSpan.FromMinutes(1);

    private static readonly PerGame<GameStateController?> Only = new();
    private static readonly PerGame<Listeners> Listening = new(() => new Listeners());

    private readonly List<GameState> _history = [];
    private readonly PlayRecord _record = new();
    private readonly ApplicationPauseReceiver _receiver;
    private DateTime _lastPause = ServerTimeGetter.BestNow;

    private GameStateController() => _receiver = new ApplicationPauseReceiver { Controller = this };

    private sealed class Listeners
    {
        public GameStateWillChange? WillChange;
        public Action<GameState, object[]>? Changed;
        public Action<bool>? Paused;
    }

    public static event GameStateWillChange OnGameStateWillChange
    {
        add => Listening.Value.WillChange += value;
        remove => Listening.Value.WillChange -= value;
    }

    /// <summary>Raised with the new state and the arguments that the caller gave for the change.</summary>
    public static event Action<GameState, object[]> OnGameStateChangedEvent
    {
        add => Listening.Value.Changed += value;
        remove => Listening.Value.Changed -= value;
    }

    /// <summary>
    /// Raised with true when the player leaves the game for something else, and with false when he comes back.
    /// </summary>
    public static event Action<bool> OnGamePaused
    {
        add => Listening.Value.Paused += value;
        remove => Listening.Value.Paused -= value;
    }

    public event Action? OnGameDestroyed;

    public static GameStateController Instance => Only.Value ?? Create();

    public static bool InstanceExists => Only.Value != null;

    /// <summary>Runs routines that go on from scene to scene; null if there is no controller.</summary>
    public static Component? Behaviour => Only.Value?._receiver;

    /// <inheritdoc cref="Behaviour"/>
    public static GameObject? ObjectController => Behaviour?.GameObject;

    public bool GameStateChangeEnabled { get; set; } = true;

    public bool IsApplicationPaused { get; private set; }

    public GameState CurrentGameState => _history.Count > 0 ? _history[^1] : GameState.LAUNCH;

    public GameState? LastGameState => _history.Count > 1 ? _history[^2] : null;

    public bool IsFirstLaunch => _record.IsFirstLaunch;

    /// <summary>The number, including the current one.</summary>
    public int LaunchCount => _record.LaunchCount;

    /// <inheritdoc cref="LaunchCount"/>
    public int SessionCount => _record.SessionCount;

    public int LoginDaysCount => _record.LoginDaysCount;

    /// <summary>True if another device may have played in the meantime.</summary>
    public bool PossibleCloudSync => _record.PossibleCloudSync;

    public DateTime ServerInstallationTime
    {
        get => _record.InstallationTime;
        set => _record.InstallationTime = value;
    }

    public void SetGameState(GameState state, params object[] args)
    {
        if (CurrentGameState == state || !MayChangeTo(state))
            return;

        _history.Remove(state);
        _history.Add(state);
        Listening.Value.Changed?.Invoke(state, args);
    }

    /// <summary>Goes back to the state before, if there is one.</summary>
    public void SetLastGameState()
    {
        if (LastGameState is not { } last || !MayChangeTo(last))
            return;

        _history.RemoveAt(^1);
        Listening.Value.Changed?.Invoke(last, []);
    }

    /// <summary>
    /// Pauses the game or goes on with it. After a break of more than a minute, a new session begins.
    /// </summary>
    public void GamePaused(bool paused)
    {
        if (paused == IsApplicationPaused)
            return;

        IsApplicationPaused = paused;
        if (paused)
        {
            _lastPause = ServerTimeGetter.BestNow;
        }
        else
        {
            ServerTimeGetter.CheckInternetConnection();
            if (ServerTimeGetter.BestNow - _lastPause > LongestBreak)
                _record.CountSession();
        }
        Listening.Value.Paused?.Invoke(paused);
    }

    internal void GameDestroyed()
    {
        OnGameDestroyed?.Invoke();
        Only.Value = null;
    }

    private static GameStateController Create()
    {
        var controller = new GameStateController();
        Only.Value = controller;
        var scenes = Game.Current.Scenes;
        scenes.Keep(scenes.Active.Add(new GameObject("GameController") { controller._receiver }));
        return controller;
    }

    private bool MayChangeTo(GameState state)
    {
        if (!GameStateChangeEnabled)
            return false;

        var isPrevented = false;
        Listening.Value.WillChange?.Invoke(CurrentGameState, state, ref isPrevented);
        return !isPrevented;
    }
}
