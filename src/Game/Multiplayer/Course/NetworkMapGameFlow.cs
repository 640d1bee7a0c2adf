using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Starts and ends a match for everybody. How far it is belongs to the state that all games share, so whoever comes late or
/// comes back does the same as the others.
/// </summary>
public sealed partial class NetworkMapGameFlow : NetworkBehaviourSingleton<NetworkMapGameFlow>
{
    private NetworkMatchInfo _match = null!;
    private INetworkMapEndInvoker? _endInvoker;
    private List<INetworkMapBehaviour> _behaviours = [];
    private Step _done;
    private EndGameInfo? _seen;

    public enum Step
    {
        Init,
        Playing,
        End,
    }

    /// <summary>The mode of the screen from the end on.</summary>
    public UiAnimState? OverState { get; init; }

    /// <summary>What nobody needs any more then.</summary>
    public List<GameObject> DisableOnOver { get; init; } = [];

    /// <summary>How far the match is for everybody.</summary>
    [Networked]
    public partial Step State { get; private set; }

    /// <summary>Once it has ended.</summary>
    [Networked]
    public partial int WinnerTeam { get; private set; }

    /// <summary>It has started, and isn't decided yet.</summary>
    public bool IsPlaying => _done == Step.Playing;

    /// <summary>This game has been told the end.</summary>
    public bool IsOver => _done == Step.End;

    /// <summary>Just before <see cref="Started"/>.</summary>
    public event Action? WillStart;

    /// <summary>Raised in each game, also in one that comes late, unless the match is over by then.</summary>
    public event Action? Started;

    /// <summary>Raised in each game.</summary>
    public event Action? Finished;

    /// <summary>A match starts once. Only the game that decides over it can do so.</summary>
    public void StartGame()
    {
        if (State == Step.Init)
            State = Step.Playing;
    }

    /// <summary>
    /// The first end that is seen holds. All games see it; if the one that decides is lost at that moment, the next one knows.
    /// </summary>
    public void EndGame(EndGameInfo info)
    {
        _seen ??= info;
        if (State != Step.End && HasStateAuthority)
            (WinnerTeam, State) = (_seen.Value.WinnerTeam, Step.End);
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
        if (_seen is { } info)
            EndGame(info);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsSpawned || _done == State || !PlayerFacade.InstanceExists)
            return;
        if (State == Step.Playing)
            Begin();
        else
            Finish();
    }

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
        _match.IsWin = WinnerTeam == (PlayerFacade.Instance!.Get<ITeamMember>()?.Team ?? 0);
        GameEvents.FinishMultiplayerGame(_match.IsWin ? "won" : "lose");
        _done = Step.End;
        LastMultiplayerSession.EndSession(deleteSave: true);
        Finished?.Invoke();
        OverState?.ChangeAndRegister();
        foreach (var behaviour in _behaviours)
            behaviour.OnGameEnd(_match);
        foreach (var needless in DisableOnOver)
            needless.Active = false;
    }
}
