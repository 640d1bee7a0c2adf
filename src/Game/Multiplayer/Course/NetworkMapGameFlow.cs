using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Starts and ends a match for everybody. All games share its state, so games that come late or come back do the same
/// as the others.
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

    /// <summary>The mode of the screen while the end is shown.</summary>
    public UiAnimState? OverState { get; init; }

    /// <summary>Objects that are switched off then, because nobody needs them any more.</summary>
    public List<GameObject> DisableOnOver { get; init; } = [];

    /// <summary>The state of the match for everybody.</summary>
    [Networked]
    public partial Step State { get; private set; }

    /// <summary>The team that has won; it is set when the match has ended.</summary>
    [Networked]
    public partial int WinnerTeam { get; private set; }

    /// <summary>A number that tells this match from all others.</summary>
    [Networked]
    public partial int Number { get; private set; }

    /// <summary>True if the match has started, and isn't decided yet.</summary>
    public bool IsPlaying => _done == Step.Playing;

    /// <summary>True once this game knows that the match is over.</summary>
    public bool IsOver => _done == Step.End;

    /// <summary>The number of players who are still there and want to play again.</summary>
    public int PlayersReady => Runner?.ActivePlayers.Count(RematchVote.IsFor) ?? 0;

    /// <summary>Raised just before <see cref="Started"/>.</summary>
    public event Action? WillStart;

    /// <summary>
    /// Raised in each game when the match starts, also in one that comes late, unless the match is over by then.
    /// </summary>
    public event Action? Started;

    /// <summary>Raised in each game when the match is over.</summary>
    public event Action? Finished;

    /// <summary>Starts the match, once. Only the game that decides over it can do so.</summary>
    public void StartGame()
    {
        if (!HasStateAuthority || State != Step.Init)
            return;
        Number = Random.Shared.Next(1, int.MaxValue);
        State = Step.Playing;
    }

    /// <summary>
    /// Ends the match. The first end that is reported counts. All games see it, so if the one that decides is lost at
    /// that moment, the next one knows.
    /// </summary>
    public void EndGame(EndGameInfo info)
    {
        _seen ??= info;
        if (State != Step.End && HasStateAuthority)
            (WinnerTeam, State) = (_seen.Value.WinnerTeam, Step.End);
    }

    /// <summary>True if the player of this game has asked for another match.</summary>
    public bool HasAsked => MyController is { WantsAgain: true };

    /// <summary>
    /// Asks for another match with everybody. The player of this game wants that, and can pay for it.
    /// </summary>
    public void Rematch() => MyController?.WantAgain(true);

    /// <summary>
    /// Takes the player home. If he has asked for another match, he takes that back first, so that nobody waits for him
    /// there.
    /// </summary>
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

    /// <summary>Leaves before the end. The others then know that this player won't come back.</summary>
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
        // If this game led behind a dead line, it was the only one to see the end: the others went on playing.
        if (_seen is { } info)
            RPC_HearEnd(info.WinnerTeam);
    }

    /// <summary>
    /// Starts the match if that is still due. The leader may change at the very moment of the start, and the new one
    /// then catches up on it.
    /// </summary>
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
            // A player who has been paid has nothing to come back to.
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

    /// <summary>
    /// True once the player has a side, if there are any. A player who was away for too long comes back as a new one,
    /// and may hear of the end before he has a side.
    /// </summary>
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
        // New players must not join a match that is over.
        if (Runner!.IsMaster)
            Runner.Session.SetRoom(isOpen: true, isVisible: false);
        _match.IsWin = WinnerTeam == TeamOf(me);
        GameEvents.FinishMultiplayerGame(_match.IsWin ? "won" : "lose");
        _done = Step.End;
        Finished?.Invoke();
        // An open shop would take the screen back as soon as the player has gone away from it.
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

    /// <summary>Takes control away from a digger who plays in this game: from now on he only looks on.</summary>
    /// <param name="number">The digger's number among all, from 0.</param>
    private void Retire(PlayerFacade digger, int number)
    {
        digger.Get<PlayerStunEffect>()?.StopStun();
        digger.DisablePlayer(lights: true);
        // Clerks who are still about don't know that the match is over.
        digger.Hittable.SetInvincibility(true);
        Gather(digger, number).Forget();
    }

    /// <summary>
    /// Brings a digger to his place: winners stand round their chest, the others where they began, in front of what is
    /// left.
    /// </summary>
    private async Job Gather(PlayerFacade digger, int number)
    {
        var team = TeamOf(digger);
        var hasWon = team == WinnerTeam;
        var chest = hasWon ? MultiplayerMapChestReward.Of(team) : null;
        var place = chest?.PlaceBeside(number) ?? digger.RespawnBehaviour.CustomSpawnPoint ?? digger.Transform.Position;
        // A digger who still lies on the ground wakes at that place, too.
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
            // Otherwise he would turn to the rock or the clerk that he was busy with.
            digger.Movement.DisablePlayerMovement();
            digger.SetTargetRotation(turn ?? digger.Transform.Rotation);
            if (hasWon)
                digger.Animator.PlayCustomAnimation(PlayerAnimatorHashes.Cheer);
        }
    }

    private async Job TellEnd()
    {
        // In a match of two sides, the winners want to see the other nexus fall, too.
        if (!_match.IsWin || NexusManager.Instance is { IsAnyNexusDestroyed: true })
            await (NexusManager.Instance?.PlayDestroyCutscene() ?? Task.CompletedTask);
        if (_match.IsWin && MultiplayerMapChestReward.Of(WinnerTeam) is { } chest)
            await chest.SpawnReward(ChestSeconds);
        MultiplayerSummaryView.Instance?.Show(_match);
    }
}
