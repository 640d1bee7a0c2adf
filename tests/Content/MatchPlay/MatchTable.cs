using Sessions;
using Torvik.Multiplayer;
using Velmora;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>
/// A match of several whole games that keep step, without a network and without a clock: a night takes as long as the
/// machine needs for it. Each game has a thread of its own, but only one moves at a time.
/// </summary>
internal sealed class MatchTable : IDisposable
{
    public const int TicksPerSecond = 30;
    public const float StepSeconds = 1f / TicksPerSecond;

    private const float LongestEntry = 30;
    private const int FramesToLoad = 3;

    private readonly SessionHall _hall = new();
    private readonly List<MatchSeat> _seats = [];
    private readonly SessionRequest _request;
    private readonly Action<Game>? _prepare;

    /// <param name="scene">The place of the match.</param>
    /// <param name="seed">The seed for everything that is left to chance.</param>
    /// <param name="prepare">Changes the place in each game before any player is there.</param>
    /// <param name="remote">Texts that the server of remote values sends.</param>
    public MatchTable(
        string scene,
        int players,
        int seed,
        Action<Game>? prepare = null,
        IReadOnlyDictionary<string, string>? remote = null
    )
    {
        (_request, _prepare) = (new() { Lobby = scene, MostPlayers = players }, prepare);
        for (var i = 0; i < players; i++)
            _seats.Add(new MatchSeat(seed * players + i));
        foreach (var seat in _seats)
        {
            if (remote is not null)
                seat.Do(_ => RemoteConfig.Config = new EditorRemoteConfig(remote));
            seat.Do(game => Enter(game, _request));
            Step();
        }
        WaitForStart();
    }

    /// <summary>One seat for each player.</summary>
    public IReadOnlyList<MatchSeat> Seats => _seats;

    /// <summary>True if every player is in the match, even if only for its end.</summary>
    private bool IsRunning =>
        AskAll(static _ => NetworkMapGameFlow.Instance is { IsPlaying: true } or { IsOver: true })
            .TrueForAll(static isPlaying => isPlaying);

    public List<T> AskAll<T>(Func<Game, T> question) => [.. _seats.Select(seat => seat.Ask(question))];

    /// <summary>Lets the same moment pass in all games.</summary>
    public void Step()
    {
        StepGames();
        _hall.Advance();
    }

    /// <summary>Lets time pass in the games, while the server is busy with something else and loses it.</summary>
    public void StallServer(int seconds)
    {
        for (var i = 0; i < seconds * TicksPerSecond; i++)
            StepGames();
    }

    /// <summary>Lets time pass on the server, while all games are busy with something else.</summary>
    public void StandStill(int seconds)
    {
        for (var i = 0; i < seconds * TicksPerSecond; i++)
            _hall.Advance();
    }

    /// <summary>
    /// Passes the lead from the first player to the second. The first one's game doesn't know of it yet.
    /// </summary>
    public void PassOnTheLead()
    {
        for (var i = 0; i < 2; i++)
        {
            StandStill(seconds: 1);
            _seats[1].Do(static game => game.Step(StepSeconds));
        }
    }

    /// <summary>All players are lost at once, and the first one comes back in a new game.</summary>
    public void LoseAll()
    {
        var request = WayBackOf(_seats[0]);
        foreach (var seat in _seats)
            seat.Do(static _ => NetworkRunner.Current!.Shutdown());
        Dispose();
        _seats.Clear();
        _seats.Add(new MatchSeat(seed: 1));
        _seats[0].Do(game => Enter(game, request));
        WaitForStart();
    }

    /// <summary>
    /// One player is lost, and comes back in a new game. He comes as somebody new if the server has given him up.
    /// </summary>
    /// <param name="seconds">How long he is away.</param>
    public void Lose(int seat, int seconds = 1)
    {
        var request = WayBackOf(_seats[seat]);
        if (seconds > _hall.SecondsToReturn)
            request = request with { Token = [] };
        _seats[seat].Do(static _ => NetworkRunner.Current!.Shutdown());
        _seats[seat].Dispose();
        _seats[seat] = new MatchSeat(seed: 1);
        for (var i = 0; i < seconds * TicksPerSecond; i++)
            Step();
        _seats[seat].Do(game => Enter(game, request));
        WaitForStart();
    }

    public void Dispose()
    {
        foreach (var seat in _seats)
            seat.Dispose();
    }

    private SessionRequest WayBackOf(MatchSeat seat) =>
        seat.Ask(_ =>
        {
            var session = NetworkRunner.Current!.Session;
            return _request with { Name = session.Name, Token = session.Token };
        });

    private void StepGames()
    {
        foreach (var seat in _seats)
            seat.Do(static game => game.Step(StepSeconds));
    }

    private void WaitForStart()
    {
        for (var time = 0f; !IsRunning; time += StepSeconds)
        {
            if (time > LongestEntry)
                throw new TimeoutException($"Nobody starts this match: {string.Join("; ", AskAll(Describe))}");
            Step();
        }
    }

    private static string Describe(Game game) =>
        $"{NetworkRunner.Current?.ActivePlayers.Count} players in place {NetworkRunner.Current?.Session.Scene}, "
        + $"{GameStateController.Current?.State}, {string.Join(", ", game.Errors.Select(static error => error.error))}";

    private static async Task ComeIn(NetworkRunner match, Scene place)
    {
        // While the place is loading, the game hears more of the match.
        for (var frame = 0; frame < FramesToLoad; frame++)
            await Frames.Next();
        match.RegisterScene(place);
        while (GameStateController.Current is null)
            await Frames.Next();
        GameStateController.Current.SpawnPlayer(match.LocalPlayer);
        GameStateController.Current.OnStartCountdown();
    }

    /// <summary>Enters the match as players do, but without a lobby and a window.</summary>
    private void Enter(Game game, SessionRequest request)
    {
        game.Scenes.Load(request.Lobby);
        game.Scenes.Find<MultiplayerMapLoader>()!.Enabled = false;
        _prepare?.Invoke(game);
        var match = NetworkRunner.Join(new InnerLink(_hall));
        match.SceneChanged += _ => ComeIn(match, game.Scenes.Active).Forget();
        match.Enter(request).Forget();
        match.PlayerJoined += _ =>
        {
            if (match is { IsMaster: true, Session.Scene: 0 })
                match.Session.SetScene(1);
        };
    }
}
