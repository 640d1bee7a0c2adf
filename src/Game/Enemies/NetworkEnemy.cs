using Torvik.Combat;
using Torvik.Enemies.Spawning;

namespace Torvik.Enemies;

/// <summary>
/// Lets all players of a match meet the same enemy. One game leads it and does all that enemies do alone. The others
/// show where it is and what it does. If that game is lost, another one goes on from there.
/// </summary>
public sealed partial class NetworkEnemy : NetworkTransform
{
    private const int TicksBetweenLooks = 6;

    /// <summary>World units by which its home may move before the others are told.</summary>
    private const float SameHome = 1;

    /// <summary>World units a second by which its legs can get faster or slower in a second.</summary>
    private const float LegHaste = 20;

    private Enemy _enemy = null!;
    private Roster? _roster;
    private Vector3 _lastPlace;
    private Vector3 _pace;
    private bool _isIn;
    private bool _isOver;

    /// <summary>True if it has fallen in this game only, behind a dead line.</summary>
    private bool _isAliveElsewhere;

    [Networked(OnChanged = nameof(Follow))]
    private partial Enemy.State State { get; set; }

    // What a game needs to know of its kind to take it over. Its health is shared by itself.
    [Networked(Capacity = 48)]
    private partial string Kind { get; set; }

    [Networked]
    private partial int Level { get; set; }

    [Networked]
    private partial uint Tint { get; set; }

    [Networked]
    private partial int Damage { get; set; }

    [Networked]
    private partial float PercentageDamage { get; set; }

    [Networked]
    private partial float AttackSpeed { get; set; }

    [Networked]
    private partial float AttackRange { get; set; }

    /// <summary>The speed of its attacks, with all effects that work on it in the game that leads it.</summary>
    [Networked(OnChanged = nameof(StrikeAsFast))]
    private partial float AttackSpeedNow { get; set; }

    /// <inheritdoc cref="AttackSpeedNow"/>
    [Networked(OnChanged = nameof(StrikeAsHard))]
    private partial int DamageNow { get; set; }

    /// <summary>The place where it belongs, as all games know it; the origin before it has arrived.</summary>
    [Networked(OnChanged = nameof(MoveHome))]
    public partial Vector3 Home { get; private set; }

    /// <summary>True while it has found a target, as all games know.</summary>
    public bool IsFighting => State == Enemy.State.Attack;

    /// <summary>Its target, as all games know it.</summary>
    public GameObject? Prey => Runner?.Find(PreyId)?.GameObject;

    [Networked]
    private partial uint PreyId { get; set; }

    /// <summary>The object of the caller, and the number of the roster there that it is on.</summary>
    [Networked(OnChanged = nameof(Report))]
    private partial uint Caller { get; set; }

    [Networked]
    private partial int Roster { get; set; }

    /// <inheritdoc cref="EnemyTemplate.Spawn"/>
    public static Enemy Spawn(
        NetworkRunner match,
        EnemyTemplate kind,
        Vector3 at,
        Quaternion turn,
        string id,
        Action<Enemy>? before
    ) =>
        match
            .Spawn(
                kind.Pool.Reference,
                at,
                turn,
                before: shared =>
                {
                    shared.Need<NetworkEnemy>().Begin(kind, id);
                    before?.Invoke(shared.Need<Enemy>());
                }
            )
            .Need<Enemy>();

    // While the enemy is still coming in, this tells only the other games.
    internal void BelongTo(uint caller, int roster)
    {
        (Roster, Caller) = (roster, caller);
        Report();
    }

    /// <summary>Tells the caller of this enemy, if the caller is here already.</summary>
    internal void Report()
    {
        if (Caller == 0 || !_isIn || Torvik.Enemies.Spawning.Roster.Find(Runner!, Caller, Roster) is not { } roster)
            return;
        _roster = roster;
        roster.Add(_enemy);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enemy = Need<Enemy>();
        _enemy.StateChanged += Share;
        _enemy.ReadyToBackToPool += Leave;
    }

    protected override void OnDestroy()
    {
        _enemy.StateChanged -= Share;
        _enemy.ReadyToBackToPool -= Leave;
        base.OnDestroy();
    }

    protected override void Spawned()
    {
        base.Spawned();
        _isIn = true;
        if (_enemy.Template is null)
            Meet();
        TakeLead();
        Torvik.Enemies.Spawning.Roster.Gather(Object!);
    }

    protected override void Despawned()
    {
        _roster?.Remove(_enemy);
        base.Despawned();
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        TakeLead();
        Follow();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_isAliveElsewhere)
        {
            Runner?.Renew(Object!);
            return;
        }
        if (HasStateAuthority || Time.Delta <= 0)
            return;

        // The legs go by the distance that the body covers. They don't stop when news of it comes late.
        _pace = _pace.MoveTowards((Transform.Position - _lastPlace) / Time.Delta, LegHaste * Time.Delta);
        _enemy.Agent.Velocity = _pace;
        _lastPlace = Transform.Position;
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        (AttackSpeedNow, DamageNow) = (_enemy.AttackSpeed, _enemy.Damage);
        if (NetworkClock.Current.Tick % TicksBetweenLooks != 0)
            return;
        PreyId = _enemy.Health.IsDead ? 0 : SharedHit.IdOf(_enemy.Target);
        if (_enemy.IsSpawned && (Home == default || Vector3.Distance(Home, _enemy.SpawnPosition) > SameHome))
            Home = _enemy.SpawnPosition;
    }

    private void Begin(EnemyTemplate kind, string id)
    {
        _enemy.SetStats(kind, id);
        (Kind, Level, Tint) = (kind.Name, kind.DisplayLevel, kind.Tint.ToRgba32());
        (Damage, PercentageDamage) = (_enemy.Damage, _enemy.PercentageDamage);
        (AttackSpeed, AttackRange) = (_enemy.AttackSpeed, _enemy.AttackRange);
        // The home was that of another life.
        Home = default;
    }

    /// <summary>Prepares an enemy that another game has called, or has led until now.</summary>
    private void Meet()
    {
        var kind = Assets.Create<EnemyTemplate>(Kind);
        (kind.Health, kind.Damage, kind.PercentageDamage) = (_enemy.Health.MaxValue, Damage, PercentageDamage);
        (kind.DisplayLevel, kind.AttackSpeed, kind.AttackRange) = (Level, AttackSpeed, AttackRange);
        kind.DefaultTint = Color.FromRgba32(Tint);
        var health = _enemy.Health.CurrentValue;
        _enemy.SetStats(kind, Object!.Id.ToString());
        // The enemy keeps the health that it had: the first game to come back leads it from here on.
        _enemy.Health.Add(health - _enemy.Health.CurrentValue);
    }

    private void TakeLead()
    {
        if (_isOver)
        {
            Leave(_enemy);
            return;
        }
        var agent = _enemy.Agent;
        agent.UpdatePosition = agent.UpdateRotation = HasStateAuthority;
        agent.IsStopped = !HasStateAuthority;
        // The effects that worked on it stay behind in the game that led it.
        if (HasStateAuthority)
            (_enemy.AttackSpeed, _enemy.Damage) = (AttackSpeed, Damage);
        if (HasStateAuthority && agent.Enabled)
        {
            agent.Warp(Transform.Position);
            _enemy.Settle();
            // It may have been on its way home.
            if (_enemy.CurrentState == Enemy.State.Idle)
                agent.Destination = _enemy.SpawnPosition;
        }
        _lastPlace = Transform.Position;
    }

    private void Share(Enemy.State state) => State = state;

    private void StrikeAsFast()
    {
        if (!HasStateAuthority)
            _enemy.AttackSpeed = AttackSpeedNow;
    }

    /// <summary>Takes over the damage: each player is hit by what his own game shows.</summary>
    private void StrikeAsHard()
    {
        if (!HasStateAuthority)
            _enemy.Damage = DamageNow;
    }

    private void MoveHome()
    {
        if (!HasStateAuthority)
            _enemy.Settle();
    }

    /// <summary>Takes over the state. Its blows tell what it does in a fight; here it only stands by.</summary>
    private void Follow()
    {
        if (HasStateAuthority)
            return;
        _isAliveElsewhere = _enemy.CurrentState == Enemy.State.Dead && State != Enemy.State.Dead;
        // Nothing is told of an enemy before it has arrived. It has to go on arriving here: this game may be the next
        // to lead it.
        if (_isAliveElsewhere || State == Enemy.State.None && _enemy.CurrentState == Enemy.State.Spawn)
            return;
        _enemy.ChangeState(State == Enemy.State.Attack ? Enemy.State.Idle : State);
        _enemy.Health.WorldBar.Toggle(State == Enemy.State.Attack && !_enemy.Health.IsFull);
    }

    private void Leave(Enemy enemy)
    {
        _isOver = true;
        if (HasStateAuthority)
            Runner?.Despawn(Object!);
    }
}
