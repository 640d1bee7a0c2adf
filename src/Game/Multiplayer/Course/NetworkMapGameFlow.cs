using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Starts and ends a match for everybody. All games share how far it is, so those that come late or come back do the same as
/// the others.
/// </summary>
public sealed partial class NetworkMapGameFlow : NetworkBehaviourSingleton<NetworkMapGameFlow>
{
    /// <summary>Seconds for which the winners see the morning, and their chest come down.</summary>
    private const float ChestSeconds = 5;

    /// <summary>Seconds in which the others hear that a vote is taken back, or that somebody gives up.</summary>
    private const float SecondsToTell = .3f;

    private readonly RematchVote _rematch = new();
    private NetworkMatchInfo _match = null!;
    private INetworkMapEndInvoker? _endInvoker;
    private List<INetworkMapBehaviour> _behaviours = [];
    private Step _done;
    private EndGameInfo? _seen;
    private bool _isGoingHome;
    private bool _isPaid;

    public enum Step
    {
        Init,
        Playing,
        End,
    }

    /// <summary>The mode of the screen while the end is played.</summary>
    public UiAnimState? OverState { get; init; }

    /// <summary>What nobody needs any more then.</summary>
    public List<GameObject> DisableOnOver { get; init; } = [];

    /// <summary>How far the match is for everybody.</summary>
    [Networked]
    public partial Step State { get; private set; }

    /// <summary>Once it has ended.</summary>
    [Networked]
    public partial int WinnerTeam { get; private set; }

    /// <summary>Tells this match from all others.</summary>
    [Networked]
    public partial int Number { get; private set; }

    /// <summary>It has started, and isn't decided yet.</summary>
    public bool IsPlaying => _done == Step.Playing;

    /// <summary>This game has been told the end.</summary>
    public bool IsOver => _done == Step.End;

    /// <summary>Those who are still there and want to play again.</summary>
    public int PlayersReady => Runner?.ActivePlayers.Count(RematchVote.IsFor) ?? 0;

    /// <summary>Just before <see cref="Started"/>.</summary>
    public event Action? WillStart;

    /// <summary>Raised in each game, also in one that comes late, unless the match is over by then.</summary>
    public event Action? Started;

    /// <summary>Raised in each game.</summary>
    public event Action? Finished;

    /// <summary>A match starts once. Only the game that decides over it can do so.</summary>
    public void StartGame()
    {
        if (!HasStateAuthority || State != Step.Init)
            return;
        Number = Random.Shared.Next(1, int.MaxValue);
        State = Step.Playing;
    }

    /// <summary>
    /// The first end that is reported counts. All games see it. If the one that decides is lost at that moment, the next one
    /// knows.
    /// </summary>
    public void EndGame(EndGameInfo info)
    {
        _seen ??= info;
        if (State != Step.End && HasStateAuthority)
            (WinnerTeam, State) = (_seen.Value.WinnerTeam, Step.End);
    }

    /// <summary>The player of this game has said so.</summary>
    public bool HasAsked => MyController is { WantsAgain: true };

    /// <summary>The player of this game wants another match with everybody, and can pay for it.</summary>
    public void Rematch() => MyController?.WantAgain(true);

    /// <summary>Whoever has asked for another match takes that back first: nobody is to wait for him there.</summary>
    public void BackToLobby()
    {
        _isGoingHome = true;
        if (!HasAsked)
        {
            GameStateController.Current?.OnExit();
            return;
        }
        MyController!.WantAgain(false);
        Later(SecondsToTell, static () => GameStateController.Current?.OnExit());
    }

    /// <summary>Leaves before the end. The others know then that nobody comes back.</summary>
    public void GiveUp()
    {
        MyController?.GiveUp();
        Later(SecondsToTell, static () => NetworkRunner.Current?.Shutdown());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _match = Need<NetworkMatchInfo>();
        _behaviours = GetAll<INetworkMapBehaviour>();
        _endInvoker = Get<INetworkMapEndInvoker>();
        _endInvoker?.End += EndGame;
    }

    protected override void OnDestroy()
    {
        _endInvoker?.End -= EndGame;
        base.OnDestroy();
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        // Whoever led behind a dead line has seen it alone: the others went on meanwhile.
        if (_seen is { } info)
            RPC_HearEnd(info.WinnerTeam);
    }

    /// <summary>The leader may change at the very moment of the start: whoever decides here then catches up on it.</summary>
    protected override void NetworkTick()
    {
        base.NetworkTick();
        if (State == Step.Init && GameStateController.Current is { State: GameStateController.GameState.Running })
            StartGame();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsSpawned || !PlayerFacade.InstanceExists)
            return;
        if (_done < State && !IsOver)
        {
            if (State == Step.Playing)
                Begin();
            else if (HasSide)
                Finish();
        }
        else if (IsOver && !_isPaid && _match.IsClosed)
        {
            _isPaid = true;
            // Whoever has been paid has nothing to come back to.
            DataSaveManager.Instance.Together(() =>
            {
                _match.TakeHome(Number);
                LastMultiplayerSession.EndSession(deleteSave: true);
            });
            ReturnTicket.Forget();
        }
        else if (IsOver && !_isGoingHome)
            _rematch.Follow(Runner!);
    }

    [Rpc(From.All, To.StateAuthority)]
    private void HearEnd(int winnerTeam) => EndGame(new(winnerTeam));

    /// <summary>Whoever was away too long comes back as somebody new, and may hear of the end before he is given a side.</summary>
    private static bool HasSide =>
        GameStateController.Current is not { HasTeams: true }
        || TeamManager.Instance.IsPlayerOnAnyTeam(PlayerFacade.Instance!);

    private static int TeamOf(PlayerFacade digger) => digger.Get<ITeamMember>()?.Team ?? 0;

    private PlayerController? MyController => PlayerFacade.Instance?.Get<PlayerController>();

    private void Begin()
    {
        WillStart?.Invoke();
        foreach (var behaviour in _behaviours)
            behaviour.OnGameStart();
        GameEvents.StartMultiplayerGame();
        _done = Step.Playing;
        Started?.Invoke();
    }

    private void Finish()
    {
        var me = PlayerFacade.Instance!;
        // Nobody new is to come into a match that is over.
        if (Runner!.IsMaster)
            Runner.Session.SetRoom(isOpen: true, isVisible: false);
        _match.IsWin = WinnerTeam == TeamOf(me);
        GameEvents.FinishMultiplayerGame(_match.IsWin ? "won" : "lose");
        _done = Step.End;
        Finished?.Invoke();
        // A shop that is open would take the screen back as soon as the player is away from it.
        PlayerUiTriggerInteractor.Instance?.Hide();
        Retire(me, Runner.ActivePlayers.Count(player => player.Number < Runner.LocalPlayer.Number));
        var number = Runner.ActivePlayers.Count;
        foreach (var bot in Game.Current.Scenes.FindAll<Bot>().Where(static bot => bot.IsOfFellow))
        {
            bot.Mind.Enabled = false;
            Retire(bot.Need<PlayerFacade>(), number++);
        }
        foreach (var plate in Game.Current.Scenes.FindAll<NamePlatePresenter>())
            plate.Enabled = false;
        OverState?.ResetToState();
        foreach (var behaviour in _behaviours)
            behaviour.OnGameEnd(_match);
        foreach (var needless in DisableOnOver)
            needless.Active = false;
        TellEnd().Forget();
    }

    /// <summary>Whoever plays in this game only looks on from now on.</summary>
    /// <param name="number">Among all, from 0.</param>
    private void Retire(PlayerFacade digger, int number)
    {
        digger.Get<PlayerStunEffect>()?.StopStun();
        digger.DisablePlayer(lights: true);
        // Clerks who are still about don't know that the match is over.
        digger.Hittable.SetInvincibility(true);
        Gather(digger, number).Forget();
    }

    /// <summary>Winners stand round their chest; the others where they began, before what is left.</summary>
    private async Job Gather(PlayerFacade digger, int number)
    {
        var team = TeamOf(digger);
        var hasWon = team == WinnerTeam;
        var chest = hasWon ? MultiplayerMapChestReward.Of(team) : null;
        var place = chest?.PlaceBeside(number) ?? digger.RespawnBehaviour.CustomSpawnPoint ?? digger.Transform.Position;
        // Whoever lies there yet wakes at that place, too.
        digger.OverrideSpawnPoint(place);
        if (chest is not null)
            await chest.WaitForPicture();
        if (!digger.Exists())
            return;
        digger.RespawnBehaviour.Respawned += Stand;
        if (!digger.Health.IsDead)
            Stand();

        void Stand()
        {
            digger.Warp(place);
            var turn = chest?.PlaceToSpawn.Rotation;
            if (NexusManager.Instance?.GetNexusByTeam(team) is { } nexus)
                turn ??= Angles.Look((nexus.Transform.Position - place).Flat());
            // He would turn to the rock or the clerk that he had before him.
            digger.Movement.DisablePlayerMovement();
            digger.SetTargetRotation(turn ?? digger.Transform.Rotation);
            if (hasWon)
                digger.Animator.PlayCustomAnimation(PlayerAnimatorHashes.Cheer);
        }
    }

    private async Job TellEnd()
    {
        // Against each other the winners want to see it fall, too.
        if (!_match.IsWin || NexusManager.Instance is { IsAnyNexusDestroyed: true })
            await (NexusManager.Instance?.PlayDestroyCutscene() ?? Task.CompletedTask);
        if (_match.IsWin && MultiplayerMapChestReward.Of(WinnerTeam) is { } chest)
            await chest.SpawnReward(ChestSeconds);
        MultiplayerSummaryView.Instance?.Show(_match);
    }
}
