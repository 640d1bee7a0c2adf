using Sessions;
using Torvik.Analytics;
using Torvik.Monetization;
using Torvik.Quests;

namespace Torvik.Multiplayer;

/// <summary>
/// Leads the player from the town into a match and home again. It finds other players or a stand-in, opens the map for
/// all, and goes home however the match ends. It exists from the wish to play until the player is home.
/// </summary>
public sealed class MultiplayerGame : MonoSingleton<MultiplayerGame>
{
    /// <summary>Seconds for which the player can read that he goes home.</summary>
    private const float SecondsToLeave = .5f;

    /// <summary>
    /// Seconds without an answer on the way back into a match. After them, it costs the player nothing to give up.
    /// </summary>
    private const float SecondsToAnswer = 1;

    private static readonly PerGame<BotData?> StandIn = new();
    private static readonly PerGame<ConnectionStatus> LastStatus = new();

    private readonly WaitingNews _news = new();
    private CustomSceneManager _scenes = null!;
    private BotAvatarController _bots = null!;
    private MultiplayerGameConfig _mode = null!;
    private WayIn _wayIn = null!;
    private string _sessionName = "";
    private int _places;
    private float _waited;

    /// <summary>Why the named server can't be used; null while players are looked for there.</summary>
    private MatchNews? _missedServer;

    /// <summary>True once the player has left the town.</summary>
    private bool _isAway;

    /// <summary>True if the match has not begun yet, and needs a second player.</summary>
    private bool _needsFellow;

    public enum ConnectionStatus
    {
        None,
        Disconnected,
        Connecting,

        /// <summary>Others have taken the last place: a new match is opened.</summary>
        Waiting,
        Failed,
        Connected,
        WaitingForPlayers,
        Migrating,
        Starting,
    }

    /// <summary>The stand-in for a missing player in this match; null if there is none.</summary>
    public static BotData? BotData
    {
        get => StandIn.Value;
        private set => StandIn.Value = value;
    }

    public static ConnectionStatus Status
    {
        get => LastStatus.Value;
        private set => LastStatus.Value = value;
    }

    /// <summary>True if the player is in a match, or led to one. He doesn't see then what the town shows him.</summary>
    public static bool IsUnderWay => InstanceExists || SavedSession.IsThere;

    /// <summary>Seconds for which a match waits for its players.</summary>
    public required FloatRemoteValue Patience { get; init; }

    /// <summary>Seconds for which a match with enough players waits for one more.</summary>
    public required FloatRemoteValue PatienceForMore { get; init; }

    /// <summary>True once the player has cancelled, and reads that he leaves.</summary>
    internal bool IsLeaving { get; private set; }

    private static PlayerFace Me => new(LocalPlayerData.NickName, LocalPlayerData.Avatar, IsMe: true);

    /// <summary>Looks for a match of the active mode, or opens one, and waits there for the others.</summary>
    /// <param name="skipMatchmaking">Opens a match in any case.</param>
    /// <param name="sessionName">
    /// The name of the only match to enter; it is opened anew if nobody is there. Empty for any.
    /// </param>
    /// <param name="players">
    /// The match begins as soon as this many players are there; 0 for as many as there are places.
    /// </param>
    public async Job Launch(bool skipMatchmaking = false, string sessionName = "", int players = 0)
    {
        Begin(sessionName);
        _wayIn.LookAround = LookWhoIsKeptApart;
        _places = players > 0 ? players : _mode.RequiredPlayers;
        _needsFellow = _mode.UseBots && !LastMultiplayerSession.IsUnfinished;
        AdsConfig.Instance.HideBanner();
        _mode.Window.Show();
        _mode.ConnectingWindow.Begin(_mode, _places);
        _mode.ConnectingWindow.Page.Wished += Cancel;
        PlayersPanel.Clear();
        PlayersPanel.AddPlayer(PlayerRef.None, Me);
        SetStatus(
            ConnectionStatus.Connecting,
            MigrationManager.IsMigrating(sessionName) ? MatchNews.LooksAgain : MatchNews.Searching
        );

        var request = MatchRequest.Of(
            _mode,
            Me,
            _mode.GameName,
            sessionName == "" && !skipMatchmaking && _mode.UseMatchmaking
        );
        var result =
            sessionName == "" ? await _wayIn.Enter(request) : await _wayIn.Return(request, sessionName, Patience.Value);
        if (result == EndReason.Full && request.IsMatchmaking)
        {
            SetStatus(ConnectionStatus.Waiting, MatchNews.Full);
            result = await _wayIn.Enter(request with { IsMatchmaking = false });
        }
        if (sessionName == "" && IsServerMissed(result))
            result = await _wayIn.Enter(request);
        if (result != EndReason.Ok)
            Leave(result);
    }

    /// <summary>Joins players who have opened this map, without waiting for anybody.</summary>
    public async Job LaunchHere()
    {
        Begin();
        _isAway = true;
        // This lobby is apart from that of the town. Players meet here whichever floors they have opened.
        var request = MatchRequest.Of(_mode, Me, $"{_mode.GameName}, opened", isMatchmaking: false) with
        {
            IsMatchmaking = true,
        };
        var result = ReturnTicket.Use(request, "") is { } own ? await _wayIn.Enter(own) : EndReason.NotFound;
        if (result != EndReason.Ok)
            result = await _wayIn.Enter(request);
        if (IsServerMissed(result))
            result = await _wayIn.Enter(request);
        if (result != EndReason.Ok)
            Leave(result);
        else if (_wayIn.Runner is { IsMaster: true, Session.Scene: 0 } runner)
            runner.Session.SetScene(_mode.SceneIndex);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _scenes = Need<CustomSceneManager>();
        _bots = Need<BotAvatarController>();
        _wayIn = new(Follow);
        Game.Current.Quitting += Forget;
    }

    protected override void OnDestroy()
    {
        Game.Current.Quitting -= Forget;
        if (ConnectingWindow.Instance is { } window)
            window.Page.Wished -= Cancel;
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _waited += Time.RealDelta;
        var runner = _wayIn.Runner;
        _news.TellOfSilence(_isAway ? runner : null);
        if (IsLeaving || runner is null)
            return;
        if (
            _isAway
            && GameStateController.Current is { State: <= GameStateController.GameState.Starting } course
            && course.Players.ContainsKey(runner.LocalPlayer)
        )
            _news.CountDown(course, _waited);
        if (!_isAway && Status == ConnectionStatus.WaitingForPlayers)
            WaitForPlayers(runner);
        else if (_isAway && _needsFellow)
            MissFellows(runner);
    }

    /// <summary>Calls a stand-in if the second player leaves while the map is already loading.</summary>
    private void MissFellows(NetworkRunner runner)
    {
        _needsFellow = GameStateController.Current is not { State: >= GameStateController.GameState.Running };
        if (!_needsFellow || BotData is not null || runner.ActivePlayers.Count >= _mode.LeastPlayers)
            return;
        CallStandIn();
        _news.Tell(MatchNews.StandInComes, isBrief: true);
    }

    /// <summary>
    /// Whether the named server is away or full. The player can still play then, with others in his network or with a
    /// stand-in.
    /// </summary>
    private bool IsServerMissed(EndReason result)
    {
        if (result is not (EndReason.Refused or EndReason.Full) || !MatchServer.IsNamed)
            return false;
        MatchServer.IsMissed = true;
        _missedServer = result == EndReason.Full ? MatchNews.ServerIsFull : MatchNews.ServerIsAway;
        return true;
    }

    private void CallStandIn()
    {
        BotData = new(_bots.GetNickName(), _bots.GetAvatar());
        PlayersPanel.AddPlayer(PlayerRef.None, new(BotData.Name, BotData.Avatar));
    }

    private void Begin(string sessionName = "")
    {
        _sessionName = sessionName;
        if (sessionName == "")
            MatchServer.IsMissed = false;
        Game.Current.Scenes.Keep(GameObject);
        _mode = MultiplayerGameConfig.Active!;
        BotData = null;
    }

    private async Task LookWhoIsKeptApart(NetworkRunner runner, SessionRequest request)
    {
        var isListed = false;
        runner.SessionsListed += sessions =>
        {
            isListed = true;
            _news.KeptApartBy = MatchRequest.FindBarrier(request.Properties, sessions) ?? _missedServer;
        };
        runner.Session.JoinLobby(_mode.GameName);
        await Frames.Until(() => isListed || _wayIn.Runner != runner);
    }

    private void Follow(NetworkRunner runner)
    {
        runner.PlayerJoined += player => Welcome(runner, player);
        runner.PlayerLeft += player =>
        {
            PlayersPanel.RemovePlayer(player);
            // The lead also passes on for a moment when a game or its line is slow. Then nobody has left.
            if (Status == ConnectionStatus.WaitingForPlayers && runner.Master == player)
                _news.Tell(MatchNews.ChangesHands, isBrief: true);
            // The match may begin in this very frame.
            if (_isAway && _needsFellow && !IsLeaving)
                MissFellows(runner);
        };
        runner.SceneChanged += place => Arrive(runner, place).Forget();
        runner.Ended += reason =>
        {
            MigrationManager.OnHostMigration(runner.Session);
            // Before this game is let in, the search decides what to do next.
            if (Status >= ConnectionStatus.Connected)
                GoHome(reason);
        };
    }

    private void Welcome(NetworkRunner runner, PlayerRef player)
    {
        _waited = 0;
        if (player == runner.LocalPlayer)
        {
            PlayersPanel.AddPlayer(player, Me);
            SetStatus(ConnectionStatus.WaitingForPlayers, MatchNews.Waiting);
            return;
        }
        PlayersPanel.AddPlayer(player, MatchCard.Read(runner.Session.CardOf(player.Number)));
        _news.KeptApartBy = null;
        if (BotData is null)
            return;
        // Another player has come at the last moment, after all.
        BotData = null;
        PlayersPanel.RemovePlayer(PlayerRef.None);
    }

    private void WaitForPlayers(NetworkRunner runner)
    {
        var (here, isOpen) = (runner.ActivePlayers.Count, true);
        if (here < _places)
        {
            var isEnough = here >= _mode.LeastPlayers;
            var left = (isEnough ? PatienceForMore : Patience).Value - _waited;
            // After that time the match begins with the players who are there, a stand-in comes, or the player goes
            // home.
            var hasEnd = isEnough || _mode.UseBots || _sessionName != "";
            _news.CountWait(hasEnd ? (int)MathF.Ceiling(Math.Max(0, left)) : null);
            if (left > 0)
                return;
            isOpen = isEnough;
        }
        // The game that leads the session opens the map for all. If it is lost, the next one does.
        if (!runner.IsMaster)
            return;
        if (!isOpen)
        {
            if (_sessionName != "")
            {
                Leave(EndReason.Closed);
                return;
            }
            if (!_mode.UseBots)
                return;
            CallStandIn();
        }
        SetStatus(ConnectionStatus.Starting, isOpen ? MatchNews.Starting : MatchNews.StandInComes);
        runner.Session.SetRoom(isOpen, isVisible: false);
        runner.Session.SetScene(_mode.SceneIndex);
    }

    private async Job Arrive(NetworkRunner runner, int place)
    {
        // A game that isn't manipulated never leads the others elsewhere.
        if (place != _mode.SceneIndex)
        {
            await NextFrame();
            Leave(EndReason.Error);
            return;
        }
        _isAway = true;
        StatisticCounter.Instance?.Report(CollectableTypes.ArenaVisit);
        SetStatus(ConnectionStatus.Starting, BotData is null ? MatchNews.Starting : MatchNews.StandInComes);
        try
        {
            await _scenes.SwitchScene(runner, place);
        }
        catch (InvalidOperationException error)
        {
            Game.Current.Report(error, this);
            Leave(EndReason.Error);
            return;
        }
        PerRunnerSingletons.WaitForSingleton<GameStateController>(runner, course => ComeIn(course, runner.LocalPlayer));
    }

    private void ComeIn(GameStateController course, PlayerRef me)
    {
        _waited = 0;
        course.SpawnPlayer(me);
        course.Players[me].Introduce(LocalPlayerData.NickName, LocalPlayerData.Avatar);
        course.OnStartCountdown();
    }

    private void Cancel(bool wish)
    {
        if (_wayIn.IsGivenUp || IsLeaving)
            return;
        IsLeaving = true;
        _news.Tell(MatchNews.Leaving);
        GameEvents.LeaveMultiplayerGame("waiting");
        // The match that he was on the way back to doesn't answer, or nobody is there any more. That is not his fault.
        var isUnanswered = Status < ConnectionStatus.Connected && _waited > SecondsToAnswer;
        if (isUnanswered || Status == ConnectionStatus.WaitingForPlayers)
            LastMultiplayerSession.GiveBack();
        // This counts also on the way back into a match: otherwise he would be led there again at once.
        LastMultiplayerSession.EndSession(deleteSave: true);
        Depart().Forget();
    }

    private async Job Depart()
    {
        await RealSeconds(SecondsToLeave);
        Leave(EndReason.Ok);
    }

    private void SetStatus(ConnectionStatus status, MatchNews news)
    {
        Status = status;
        _news.Tell(news);
    }

    private void Leave(EndReason reason)
    {
        _wayIn.Runner?.Shutdown(reason);
        GoHome(reason);
    }

    private void GoHome(EndReason reason)
    {
        if (_wayIn.IsGivenUp)
            return;
        _wayIn.IsGivenUp = true;
        if (Status >= ConnectionStatus.Connected && reason != EndReason.Ok)
            GameEvents.LeaveMultiplayerGame("disconnected");
        // A match that can't be reached any more costs nothing. Nor does one that was led to another map: coming back
        // to it would only lead there again.
        if (reason == EndReason.Error || !_isAway && reason != EndReason.Ok)
            LastMultiplayerSession.GiveBack();
        // A player who never got there has nothing to come back to.
        LastMultiplayerSession.EndSession(deleteSave: !_isAway);
        BotData = null;
        SetStatus(ConnectionStatus.Disconnected, WayHome.NewsOf(reason));
        if (_isAway)
            WayHome.Load();
        else
            ConnectingWindow.TryHiding();
        PlayersPanel.Clear();
        // A player who is led back into the match is with the others again before he has read it.
        if (reason != EndReason.Ok && !SavedSession.IsThere)
            WayHome.Tell(WayHome.NewsOf(reason)).Forget();
        GameObject.Destroy();
    }

    /// <summary>Gives the way home up, because the program ends.</summary>
    private void Forget() => _wayIn.IsGivenUp = true;
}
