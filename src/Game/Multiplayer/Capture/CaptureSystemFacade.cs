using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// A place that belongs to the side that has beaten its guard. It sends staff out for its owner. With each owner it
/// gets better, and harder to take.
/// </summary>
public sealed partial class CaptureSystemFacade : NetworkBehaviour
{
    private static readonly PerGame<List<CaptureSystemFacade>> Present = new(static () => []);

    private CaptureSystemDefender _defender = null!;
    private LevelableSpawner _minions = null!;
    private TeamMember _teamMember = null!;
    private TakingOverPresenter? _presenter;

    public static IReadOnlyList<CaptureSystemFacade> All => Present.Value;

    public int InitialTeam { get; set; } = TeamManager.NeutralTeam;

    /// <summary>Lets detectors notice the owner's side.</summary>
    public required GameObjectContainsTeamFilter AllyDetectorFilter { get; init; }

    /// <summary>Lets detectors notice everybody else.</summary>
    public required GameObjectIgnoreTeamFilter EnemyDetectorFilter { get; init; }

    public bool IsDefenderSpawned => _defender.IsSpawned;

    public bool IsDefenderDefeated => _defender.IsDefeated;

    public GameObject? DefenderLastHitSourceObject => _defender.LastHitSourceObject;

    public int Level => _minions.CurrentIndex;

    public int Team => _teamMember.Team;

    /// <summary>How much of the place is taken over, from 0 to 1.</summary>
    [Networked(OnChanged = nameof(ShowProgress))]
    public partial float Progress { get; private set; }

    /// <summary>The side that is taking it over.</summary>
    [Networked(OnChanged = nameof(ShowProgress), Default = TeamManager.NeutralTeam)]
    public partial int Taker { get; private set; }

    [Networked(OnChanged = nameof(ShowOwner), Default = TeamManager.NeutralTeam)]
    private partial int Owner { get; set; }

    /// <summary>True once it has its first owner; all later ones come by themselves.</summary>
    [Networked]
    private partial bool IsOpen { get; set; }

    public void LevelUp()
    {
        _defender.LevelUp();
        _minions.LevelUp();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _defender = GetInChildren<CaptureSystemDefender>()!;
        _minions = GetInChildren<LevelableSpawner>()!;
        _teamMember = Need<TeamMember>();
        _presenter = Get<TakingOverPresenter>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Present.Value.Add(this);
    }

    protected override void OnDisable()
    {
        Present.Value.Remove(this);
        base.OnDisable();
    }

    protected override void Spawned()
    {
        base.Spawned();
        Join(Owner);
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        // The game that decides here may have been lost before it opened the place.
        if (!IsOpen)
            Open();
        Progress = IsDefenderSpawned ? 1 - _defender.Health : 0;
        if (DefenderLastHitSourceObject.OrNull()?.Get<ITeamMember>() is { } taker)
            Taker = taker.Team;
    }

    private void Open()
    {
        IsOpen = true;
        RPC_ChangeTeam(InitialTeam);
        _defender.Init();
        _minions.StartSpawners();
    }

    /// <summary>
    /// Gives the place to a team. A game that has led behind a dead line reports this too late: for the others the
    /// guard has not been beaten.
    /// </summary>
    [Rpc(From.StateAuthority, To.All)]
    private void ChangeTeam(int team)
    {
        Owner = team;
        Join(team);
    }

    private void ShowOwner() => Join(Owner);

    private void Join(int team)
    {
        if (_teamMember.Team != team)
            _teamMember.ChangeTeam(team);
        EnemyDetectorFilter.OverrideIgnoreTeams([team]);
        AllyDetectorFilter.OverrideTeams([team]);
    }

    private void ShowProgress() => _presenter?.SetProgress(Progress);
}
