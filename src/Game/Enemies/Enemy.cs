using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Commentary;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Quests;

namespace Torvik.Enemies;

/// <summary>
/// The body of an enemy, through all its lives in a pool. It knows whether there is somebody to fight; what it does
/// then is up to the <see cref="States.EnemyStateBehaviour"/>s beside it, one for each state.
/// </summary>
public sealed class Enemy : Component, IEnemy, IShareable
{
    /// <summary>
    /// Seconds off the walkable ground after which it gives up, so that no fight waits for an enemy that can't come.
    /// </summary>
    private const float LongestOffMesh = 15;

    /// <summary>
    /// In world units. An enemy still reaches players who stand so close to a wall or a prop that no way ends there.
    /// </summary>
    internal const float BesideGround = 3;
    private const float SinkSeconds = 5;

    /// <summary>In world units a second. Frost could leave an enemy no speed at all.</summary>
    private const float LeastSpeed = .1f;

    /// <summary>How quickly the legs take up another direction, as parts of the rest in a second.</summary>
    private const float StepChange = 10;

    private static readonly Vector3 BarToBadge = new(0, .85f, 0);
    private static readonly PerGame<Signal<Enemy>> AnyDied = new(static () => []);

    private readonly NavPath _path = new();
    private readonly Pulse _thought = new(.18f, .33f);
    private float _offMeshSeconds;
    private EnemyAggroManager? _aggro;
    private NetworkEnemy? _inMatch;
    private LevelWorldSpaceUIPresenter? _badge;
    private Vector2 _step;
    private Tween _sinking;
    private Tween _resizing;
    private float _size = 1;

    public enum State
    {
        None,
        Spawn,
        Idle,
        Attack,
        Dead,
    }

    /// <summary>The speed, in world units a second, at which the feet of its walk don't slide.</summary>
    public float Stride { get; set; } = 5.6f;

    public bool KillIfOutOfNavmesh { get; set; } = true;

    /// <summary>
    /// The badges that show its level in a match, whether it fights or not. Null if its health bar shows the level.
    /// </summary>
    public PoolData? LevelBadges { get; set; }

    /// <summary>True if a tree of tasks decides what the enemy does.</summary>
    public bool IsReworkedMob { get; set; }

    /// <summary>The distance from the target's middle at which its normal attack reaches.</summary>
    public float AttackRange { get; set; } = 2;

    /// <summary>
    /// The kinds as which quests count its death. Every death counts for <see cref="QuestEnemyType.Anybody"/> as well.
    /// </summary>
    public IReadOnlyList<QuestEnemyType> Kinds { get; set; } = [];

    /// <summary>The kind whose numbers it has in this life.</summary>
    [Runtime]
    public EnemyTemplate Template { get; private set; } = null!;

    [Runtime]
    public int Damage { get; set; }

    /// <inheritdoc cref="IEnemyStats.PercentageDamage"/>
    [Runtime]
    public float PercentageDamage { get; set; }

    [Runtime]
    public float AttackSpeed { get; set; } = 1;

    [Runtime]
    public float ExpForArena { get; set; }

    [Runtime]
    public State CurrentState { get; private set; }

    /// <summary>True while nothing but death may change its state.</summary>
    [Runtime]
    public bool LockState { get; set; }

    /// <summary>True once it has arrived and takes part in the game.</summary>
    [Runtime]
    public bool IsSpawned { get; set; }

    [Runtime]
    public bool IsStunned { get; set; }

    /// <summary>Set by the animator: see <see cref="EnemyParameters.Blow"/>.</summary>
    [Runtime]
    public bool IsPlayingAttackAnimation { get; set; }

    /// <summary>Where it goes when there is nobody to fight.</summary>
    [Runtime]
    public Vector3 SpawnPosition { get; set; }

    /// <summary>
    /// The object of its combat zone, or else of its spawner. Special attacks find the places of their arena on and
    /// below it.
    /// </summary>
    [Runtime]
    public GameObject? Arena { get; set; }

    [Runtime]
    public NavAgent Agent { get; private set; } = null!;

    /// <summary>The speed of its agent when nothing slows it or drives it on.</summary>
    [Runtime]
    public float UsualSpeed { get; private set; }

    [Runtime]
    public Animator Animator { get; private set; } = null!;

    [Runtime]
    public CombatAnimationListener Listener { get; private set; } = null!;

    [Runtime]
    public LegacyHealth Health { get; private set; } = null!;

    [Runtime]
    public IDetector Detector { get; set; } = null!;

    /// <summary>Everything that the enemy does starts, hits and ends through it.</summary>
    [Runtime]
    public EnemyActionInvoker Actions { get; private set; } = null!;

    /// <summary>
    /// True if this game decides what the enemy does. That is always so, except for an enemy of a match that another
    /// player's game leads.
    /// </summary>
    public bool IsDecidedHere => Actions.HasStateAuthority;

    [Runtime]
    public Collider Collider { get; private set; } = null!;

    /// <summary>All hit boxes on its body that can be armed.</summary>
    [Runtime]
    public IReadOnlyList<HitTrigger> HitTriggers { get; private set; } = [];

    /// <summary>
    /// Null while there is nobody to fight. An enemy without an <see cref="EnemyAggroManager"/> takes the nearest
    /// target.
    /// </summary>
    public GameObject? Target =>
        _inMatch is { HasStateAuthority: false } ? _inMatch.Prey
        : _aggro is null ? Detector.GetClosest()?.GameObject
        : _aggro.GetTargetWithMostAggro(Detector);

    /// <summary>
    /// True while it has found somebody. Where another player's game leads it, its state here is that of a bystander.
    /// </summary>
    public bool IsFighting =>
        CurrentState == State.Attack
        || CurrentState == State.Idle && _inMatch is { HasStateAuthority: false, IsFighting: true };

    /// <summary>The distance over the ground to its target; infinite while there is none.</summary>
    public float Distance =>
        Target is { } target
            ? Vectors.FlatDistance(Transform.Position, PlaceOf(target.Transform))
            : float.PositiveInfinity;

    public event Action? StatsApplied;
    public event Action<State>? StateChanged;
    public event Action<Enemy>? Dead;

    /// <summary>
    /// Raised when it has fallen and this game's player may be rewarded for it. In a game for one player that is always
    /// so; in a match only if he has dealt the last blow.
    /// </summary>
    public event Action<Enemy>? Beaten;

    /// <summary>
    /// Raised when its life is over and its body is gone. The code that took it from the pool then gives it back.
    /// </summary>
    public event Action<Enemy>? ReadyToBackToPool;

    /// <summary>Raised when nobody is left whom it could reach.</summary>
    public event Action? PlayerIsOutOfCombatZone;

    /// <summary>Raised at every death of any enemy.</summary>
    public static Signal<Enemy> MobDied => AnyDied.Value;

    /// <summary>Begins a new life with the numbers of a kind.</summary>
    /// <param name="id">The id of the spawner, for reports.</param>
    public void SetStats(EnemyTemplate template, string id)
    {
        Template = template;
        GameObject.Name = $"{template.Name}_{id}";
        if (template.AttackRange > 0)
            AttackRange = template.AttackRange;
        (Damage, PercentageDamage) = (template.DamageNow, template.PercentageDamage);
        AttackSpeed = template.AttackSpeed;
        ExpForArena = template.ExpForArena;
        Health.HitReduction = template.HitReduction;
        Health.Setup(template.HealthNow, template.HealthNow, _badge is null ? template.DisplayLevel : -1);
        _badge?.OnLevelChanged(template.DisplayLevel);
        _badge?.Enabled = template.DisplayLevel >= 0;
        (Agent.Speed, Agent.Haste) = (UsualSpeed, 1);
        if (_size != 1)
            Resize(1, seconds: 0);
        LockState = false;
        _offMeshSeconds = 0;
        ChangeState(State.Spawn);
        StatsApplied?.Invoke();
    }

    public void ChangeState(State state)
    {
        if (LockState || state == CurrentState)
            return;

        CurrentState = state;
        StateChanged?.Invoke(state);
    }

    public bool CanReachTarget(Transform target) =>
        Agent.Enabled
        && Game.Current.Navigation.Sample(PlaceOf(target), BesideGround, out var ground)
        && Agent.CalculatePath(ground, _path);

    /// <summary>The point at which it meets a target: a building has more than a middle.</summary>
    public Vector3 PlaceOf(Transform target) => AggroAggressor.PlaceOf(target, Transform.Position);

    /// <summary>Turns to a place, a little more in each frame.</summary>
    /// <param name="haste">The parts of the rest by which it turns in a second.</param>
    public void LookAt(Vector3 place, float haste)
    {
        var way = (place - Transform.Position).Flat();
        if (!IsStunned && way != default)
            Transform.Rotation = Quaternion.Slerp(
                Transform.Rotation,
                Angles.Look(way),
                Math.Clamp(Time.Delta * haste, 0, 1)
            );
    }

    /// <summary>Lets the legs follow the direction in which it walks. The states call this in each frame.</summary>
    public void MoveUpdate()
    {
        if (IsStunned)
            return;

        var way = Transform.ToLocalDirection(Agent.Velocity);
        var wanted = way.AsXZ() / Math.Max(Agent.Speed * Agent.Haste, LeastSpeed);
        _step += (wanted - _step) * Math.Clamp(Time.Delta * StepChange, 0, 1);
        Animator.Set(EnemyParameters.MoveAside, _step.X);
        Animator.Set(EnemyParameters.MoveAhead, _step.Y);
        Animator.Set(EnemyParameters.MoveSpeed, way.Length());
        Animator.Set(EnemyParameters.Pace, Math.Clamp(way.Length() / Stride, .6f, 2));
    }

    /// <summary>
    /// Takes the enemy out of everybody's reach while it flies, digs or climbs away, or brings it back. Meanwhile it
    /// can't be hit or found. Its next life begins within reach.
    /// </summary>
    public void ToggleDetection(bool value)
    {
        Collider.Enabled = value;
        Health.SetInvincibility(!value);
        // Detectors find an enemy that comes back because its collider enters again: it must not be hidden at that
        // moment.
        if (!value)
            Health.MakeUndetectableForWhile(.1f);
        Health.WorldBar.Toggle(value);
        if (value)
            _badge?.Show();
        else
            _badge?.Hide();
    }

    /// <summary>Grows or shrinks the enemy and its bar. Its next life begins with its usual size, which is 1.</summary>
    public void Resize(float size, float seconds)
    {
        Health.BarOffset *= size / _size;
        _size = size;
        _resizing.Kill();
        if (seconds > 0)
            _resizing = Transform.ScaleTo(size, seconds);
        else
            Transform.LocalScale = new(size);
    }

    /// <summary>
    /// Makes the place where the enemy stands its home, or the home that it had in the game that led it before.
    /// </summary>
    internal void Settle() =>
        SpawnPosition = _inMatch is { Home: var home } && home != default ? home : Transform.Position;

    /// <summary>Lets the enemy sink into the ground. That is the last that is seen of it.</summary>
    /// <param name="depth">World units after which it is out of sight.</param>
    public void FallDown(float depth) =>
        _sinking = Transform.MoveYTo(Transform.Position.Y - depth, SinkSeconds).OnComplete(GoBack);

    /// <summary>Takes it out of the game at once.</summary>
    public void ReturnToPool()
    {
        _sinking.Kill();
        Health.WorldBar.Return();
        CurrentState = State.None;
        GoBack();
    }

    void IShareable.BecomeShared()
    {
        GameObject.Add(new NetworkObject());
        GameObject.Add(new NetworkEnemy());
        if (Get<EnemyRangeAttackState>() is not null)
            GameObject.Add(new RegisterToRangedEnemies());
        GameObject.Add(new NetworkCurrencyForKill());
        GameObject.Add(new PreyRing());
        GameObject.Add(new HealthBarFade { StartDistance = 7, MaxFade = .35f });
        if (Get<AnalyticsEnemyKilled>() is null)
            GameObject.Add(new AnalyticsEnemyKilled { AnalyticsId = GameObject.Name });
        Need<AnalyticsEnemyKilled>().IsMultiplayer = true;
        if (Get<ITeamMember>() is null)
            GameObject.Add(new NetworkTeamMember { NetworkTeam = TeamManager.NeutralTeam });
        if (Get<EnemyAggroManager>() is null)
            GameObject.Add(new EnemyAggroManager());
        if (LevelBadges is null)
            return;

        GameObject.Add(
            new LevelWorldSpaceUIPresenter
            {
                Enabled = false,
                LevelElementPoolData = LevelBadges,
                Offset = Need<LegacyHealth>().BarOffset + BarToBadge,
            }
        );
        GameObject.Add(new LevelWorldSpaceUITeamColor());
    }

    protected override void OnCreate()
    {
        Agent = Need<NavAgent>();
        Animator = GetInChildren<Animator>()!;
        Listener = GetInChildren<CombatAnimationListener>()!;
        Health = Need<LegacyHealth>();
        Actions = Need<EnemyActionInvoker>();
        Collider = Need<Collider>();
        Detector = GetInChildren<IDetector>()!;
        HitTriggers = GetAllInChildren<HitTrigger>(inactive: true);
        _aggro = Get<EnemyAggroManager>();
        _inMatch = Get<NetworkEnemy>();
        _badge = Get<LevelWorldSpaceUIPresenter>();
        UsualSpeed = Agent.Speed;
        Health.Died += Die;
        Health.Beaten += Reward;
        Health.HitInfoEvent += Complain;
        ChangeState(State.Spawn);
    }

    protected override void OnDestroy()
    {
        Health.Died -= Die;
        Health.Beaten -= Reward;
        Health.HitInfoEvent -= Complain;
    }

    protected override void OnFrame()
    {
        if (IsStunned || !IsSpawned || CurrentState == State.Dead || !_thought.Beats(out var seconds))
            return;

        Animator.Set(EnemyParameters.AttackSpeed, AttackSpeed);
        if (!IsDecidedHere)
            return;
        if (!IsReworkedMob)
            Decide();
        if (KillIfOutOfNavmesh)
            GiveUpIfLost(seconds);
    }

    /// <summary>
    /// Gives the enemy back. While it waits in a pool, it must not keep a cave in memory that was left long ago.
    /// </summary>
    private void GoBack()
    {
        Arena = null;
        ReadyToBackToPool?.Invoke(this);
    }

    private void Decide()
    {
        if (Target is { } target && CanReachTarget(target.Transform))
        {
            ChangeState(State.Attack);
            return;
        }
        if (CurrentState == State.Idle)
            return;

        PlayerIsOutOfCombatZone?.Invoke();
        ChangeState(State.Idle);
    }

    private void GiveUpIfLost(float seconds)
    {
        _offMeshSeconds = Agent.IsOnMesh || !Agent.Enabled ? 0 : _offMeshSeconds + seconds;
        if (_offMeshSeconds > LongestOffMesh)
            Health.Kill();
    }

    private void Complain(HitInfo hit) => Offences.Current.Hurt(this, hit);

    // A change of a health that is already gone reports the death again.
    private void Die(IHealth health)
    {
        if (CurrentState is State.Dead or State.None)
            return;

        LockState = false;
        _badge?.Enabled = false;
        Dead?.Invoke(this);
        if (!Actions.IsSpawned)
            Reward();
        MobDied.Raise(this);
        ChangeState(State.Dead);
    }

    private void Reward(GameObject? victor)
    {
        if (Actions.IsSpawned && victor.Exists() && victor == PlayerFacade.Instance?.GameObject)
            Reward();
    }

    private void Reward()
    {
        Beaten?.Invoke(this);
        VoiceEvents.Instance?.EnemyKill();
        StatisticCounter.Instance?.AddKillStatistic(Kinds);
    }
}
