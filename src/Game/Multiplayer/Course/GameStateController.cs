using Torvik.Performance;

namespace Torvik.Multiplayer;

/// <summary>
/// Leads a match from the loaded map to its start: brings the players in, waits for them, and counts down. Their
/// starting places are below it.
/// </summary>
public sealed partial class GameStateController : NetworkBehaviour
{
    /// <summary>
    /// Seconds after which the match no longer waits. Players who aren't there by then come in later.
    /// </summary>
    private const float SecondsForLate = 20;

    /// <summary>
    /// Seconds after the countdown. By then it is known whether a player was lost during the countdown.
    /// </summary>
    private const int SecondsForSilent = 12;

    /// <summary>
    /// The longest silence of the server, in seconds, with which the match may start. The server speaks thirty times a
    /// second.
    /// </summary>
    private const float ShortSilence = .2f;

    private readonly Dictionary<PlayerRef, PlayerController> _players = [];
    private List<PlayerSpawnPoint> _spawnPoints = [];
    private List<ISetupNetworkPlayer> _setups = [];
    private bool _hasStarted;

    /// <summary>True once the countdown may begin. The game that was to start it may be lost before.</summary>
    private bool _isCountdownDue;

    public enum GameState
    {
        None,

        /// <summary>More players are expected.</summary>
        Connecting,

        /// <summary>The players are in the session, but not all have a character yet.</summary>
        Waiting,
        Starting,
        Running,

        /// <summary>Everybody leaves when <see cref="Timer"/> runs out.</summary>
        Ending,
    }

    /// <summary>The controller of the match that this game takes part in; null outside of matches.</summary>
    public static GameStateController? Current =>
        NetworkRunner.Current is { } match ? PerRunnerSingletons.GetSingleton<GameStateController>(match) : null;

    /// <summary>The character of a player.</summary>
    public required Template Player { get; init; }

    /// <summary>Seconds between the moment when all players are there and the start.</summary>
    public float StartDelay { get; init; } = 4;

    /// <summary>Seconds until everybody leaves after <see cref="EndGame()"/>.</summary>
    public float EndDelay { get; init; } = 4;

    [Networked(OnChanged = nameof(Follow))]
    public partial GameState State { get; set; }

    [Networked]
    public partial TickTimer Timer { get; private set; }

    /// <summary>The players who have a character here.</summary>
    public IReadOnlyDictionary<PlayerRef, PlayerController> Players => _players;

    /// <summary>True if players play against each other.</summary>
    public bool HasTeams => _setups.Exists(static setup => setup is SetupPvpNetworkPlayer);

    public int ConnectedPlayers => Runner?.ActivePlayers.Count ?? 0;

    public int RequiredPlayers => Runner?.Session.MostPlayers ?? 0;

    /// <summary>Whole seconds until the match starts; null at any other time, and while a player holds it up.</summary>
    public int? StartsIn => State == GameState.Starting && !HasWaited(1) ? Whole(Timer.RemainingSeconds) : null;

    internal bool IsCountedDown => State == GameState.Starting && Timer.IsExpired;

    /// <summary>Whole seconds until everybody leaves; null if nobody has to.</summary>
    public int? EndsIn => State == GameState.Ending ? Whole(Timer.RemainingSeconds) : null;

    /// <summary>
    /// Called when the players have been brought together: the match begins as soon as all of them have arrived.
    /// </summary>
    public void OnStartCountdown()
    {
        _isCountdownDue = true;
        if (!HasStateAuthority || State >= GameState.Starting)
            return;
        if (AreAllHere)
            Start();
        else if (State != GameState.Waiting || !Timer.IsRunning)
            (State, Timer) = (GameState.Waiting, TickTimer.FromSeconds(SecondsForLate));
    }

    /// <summary>Stops waiting for further players: the match begins with those who are there.</summary>
    public void OnPlayersConnected()
    {
        Runner!.Session.SetRoom(isOpen: true, isVisible: false);
        State = GameState.Waiting;
    }

    /// <summary>Creates the player's character. A player who comes back finds it waiting.</summary>
    public void SpawnPlayer(PlayerRef player)
    {
        if (!_players.ContainsKey(player))
            Runner!.Spawn(Player, GetSpawnPosition(player), inputAuthority: player);
    }

    public Vector3 GetSpawnPosition(PlayerRef player) =>
        _spawnPoints[(player.Number - 1) % _spawnPoints.Count].Transform.Position;

    /// <summary>The places where players of a team may begin or wake.</summary>
    public IEnumerable<Vector3> StartsOf(int team) =>
        _spawnPoints.Where(point => (point.Team ?? team) == team).Select(static point => point.Transform.Position);

    /// <param name="controller">Null once the character is gone.</param>
    public void UpdatePlayer(PlayerRef player, PlayerController? controller)
    {
        if (controller is null)
        {
            _players.Remove(player);
            return;
        }
        _players[player] = controller;
        foreach (var setup in _setups)
            setup.Setup(controller, player);
    }

    public void EndGame() => EndGame(EndDelay);

    /// <param name="delay">Seconds until everybody leaves, in which all games hear of the end.</param>
    public void EndGame(float delay) => (Timer, State) = (TickTimer.FromSeconds(delay), GameState.Ending);

    /// <summary>Leaves the match for good.</summary>
    public void OnExit()
    {
        LastMultiplayerSession.EndSession(deleteSave: true);
        Runner?.Shutdown();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _spawnPoints = GetAllInChildren<PlayerSpawnPoint>();
        _setups = GetAll<ISetupNetworkPlayer>();
    }

    protected override void Spawned()
    {
        base.Spawned();
        foreach (var player in Game.Current.Scenes.FindAll<PlayerController>())
            UpdatePlayer(player.Object!.InputAuthority, player);
        PerRunnerSingletons.RegisterSingleton(Runner!, this);
    }

    protected override void Despawned()
    {
        PerRunnerSingletons.UnregisterSingleton(Runner!, this);
        base.Despawned();
    }

    protected override void NetworkTick()
    {
        // A match that was lost during the countdown must not begin, and be paid for, in its last moment.
        if (!IsSpawned)
            return;
        switch (State)
        {
            case GameState.None when _isCountdownDue:
                OnStartCountdown();
                break;
            case GameState.Connecting when ConnectedPlayers == RequiredPlayers:
                OnPlayersConnected();
                break;
            case GameState.Waiting when AreAllHere || Timer.IsExpired:
                Start();
                break;
            // If the server is lost, nobody else would hear of the start.
            case GameState.Starting when IsCountedDown && AreAllReady && Runner!.Session.Silence < ShortSilence:
                (State, Timer) = (GameState.Running, TickTimer.None);
                break;
            // The game that led the start may have been lost in the middle of it, and the next leader gets one object
            // after the other.
            case GameState.Running:
                NetworkMapGameFlow.Instance?.StartGame();
                break;
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Each game leaves by itself, also the leading one.
        if (IsSpawned && State == GameState.Ending && Timer.IsExpired)
            OnExit();
    }

    private bool AreAllHere => _players.Count > 0 && Runner!.ActivePlayers.All(player => _players.ContainsKey(player));

    /// <summary>
    /// True if no player was lost during the countdown, so that nobody begins against a player who is gone. Players
    /// without a character come in later.
    /// </summary>
    private bool AreAllReady =>
        Runner!.ActivePlayers.All(player => _players.GetValueOrDefault(player) is not { IsReady: false })
        || HasWaited(SecondsForSilent);

    /// <param name="seconds">Seconds after the countdown.</param>
    private bool HasWaited(int seconds) =>
        NetworkClock.Current.Tick > Timer.Target + seconds * NetworkClock.TicksPerSecond;

    private static int? Whole(float? seconds) => seconds is { } left ? (int)MathF.Round(left) : null;

    private void Start() => (State, Timer) = (GameState.Starting, TickTimer.FromSeconds(StartDelay));

    /// <summary>Does this game's part of the start, also if it comes late.</summary>
    private void Follow()
    {
        if (State != GameState.Running || _hasStarted)
            return;
        _hasStarted = true;
        MultiplayerMapLoader.TryPaying();
        ConnectingWindow.TryHiding();
        PerformanceController.Instance?.StartBenchmark(isCovered: false);
    }
}
