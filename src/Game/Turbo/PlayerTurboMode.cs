using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Attacks;

namespace Torvik.Turbo;

/// <summary>
/// The frenzy: a player who strikes without a pause gets a few seconds of much quicker blows. Each burst costs one
/// charge. It waits while the player is shown something.
/// </summary>
public sealed class PlayerTurboMode : Component
{
    private static readonly PerGame<Action?> WhenUnlocked = new();

    private readonly IntRemoteValue _requiredValue = new("turbo_mode_required_value", 10);
    private readonly IntRemoteValue _hitValue = new("turbo_mode_hit_value", 1);
    private readonly FloatRemoteValue _rockHitMultiplier = new("turbo_mode_rock_hit_multiplier", 1);
    private readonly FloatRemoteValue _enemyHitMultiplier = new("turbo_mode_enemy_hit_multiplier", 1);
    private readonly FloatRemoteValue _duration = new("turbo_mode_duration", 3) { Least = .1f };
    private readonly FloatRemoteValue _animationSpeed = new("turbo_mode_animation_speed", 1.5f)
    {
        Least = .1f,
        Most = 10,
    };
    private readonly FloatRemoteValue _drainMultiplier = new("turbo_mode_drain", 4);
    private readonly IntRemoteValue _maxEnergy = new("turbo_mode_max_energy", 40);
    private readonly IntRemoteValue _addEnergyValue = new("turbo_mode_use_count_from_collectable", 5);
    private readonly FloatRemoteValue _minTimeBetweenHits = new("turbo_mode_min_time_between_hits", .5f);
    private readonly IDataProperty<bool> _isUnlocked = DataSaveManager.Instance.GetProperty(
        "turbo_mode_unlocked",
        false
    );

    private PlayerFacade _player = null!;
    private PlayerAttack _attack = null!;
    private IPlayerAnimator _animator = null!;
    private float _timeLeft;
    private float _drainTimeElapsed;
    private float _hitCooldown;

    public enum State
    {
        Default,
        Turbo,
    }

    /// <summary>The currency that counts the charges.</summary>
    public required CurrencyNode EnergyCurrency { get; init; }

    /// <summary>How fast the meter empties, by the seconds since the last blow.</summary>
    public required Curve DrainCurve { get; init; }

    /// <summary>The upgrade whose value tells how much longer than usual a burst lasts.</summary>
    public required UpgradeNode Breath { get; init; }

    /// <summary>The particles during a burst.</summary>
    public ParticleSystem? Particle { get; set; }

    /// <summary>Raised when a burst begins.</summary>
    public Signal OnBurst { get; } = [];

    [Runtime]
    public State CurrentState { get; private set; }

    /// <summary>
    /// The meter. It shows how many blows count towards the next burst, or how much of a burst is left.
    /// </summary>
    [Runtime]
    public float Value { get; private set; }

    public int Capacity => _requiredValue.Value;

    private float Duration => _duration.Value * Breath.Value;

    public float Percent => Capacity > 0 ? Value / Capacity : 0;

    public bool IsUnlocked => _isUnlocked.Value;

    /// <summary>The number of bursts that the player can still have.</summary>
    public int Durability => EnergyCurrency.Value;

    /// <summary>The charges in one bottle.</summary>
    public int AddEnergyValue => _addEnergyValue.Value;

    /// <summary>True if another bottle would bring nothing.</summary>
    public bool IsFull => Durability >= _maxEnergy.Value;

    public event Action<State>? StateChanged;

    public static event Action Unlocked
    {
        add => WhenUnlocked.Value += value;
        remove => WhenUnlocked.Value -= value;
    }

    public void Unlock()
    {
        if (IsUnlocked)
            return;

        _isUnlocked.Value = true;
        WhenUnlocked.Value?.Invoke();
    }

    /// <summary>
    /// Locks or unlocks the frenzy without telling anybody. It is for testers who want to meet their first bottle
    /// again.
    /// </summary>
    public void ToggleLock(bool isUnlocked) => _isUnlocked.Value = isUnlocked;

    /// <summary>
    /// Adds the charges of one bottle, as far as there is room for them. A player who has more than the maximum keeps
    /// what he has.
    /// </summary>
    /// <param name="from">Where the charges come from, in the world.</param>
    public void AddEnergy(Vector3 from)
    {
        var amount = Math.Min(AddEnergyValue, _maxEnergy.Value - Durability);
        if (amount > 0)
            EnergyCurrency.AddWithAnimation(amount, from);
    }

    protected override void OnCreate()
    {
        _player = Need<PlayerFacade>();
        _attack = Need<PlayerAttack>();
        _animator = Get<IPlayerAnimator>()!;
        _attack.RockHit += OnRockHit;
        _attack.EnemyHit += OnEnemyHit;
    }

    protected override void OnDestroy()
    {
        _attack.RockHit -= OnRockHit;
        _attack.EnemyHit -= OnEnemyHit;
    }

    protected override void OnFrame()
    {
        if (_player.Films.IsLocked)
            return;

        _hitCooldown -= Time.Delta;
        _drainTimeElapsed += Time.Delta;
        if (CurrentState == State.Turbo)
        {
            _timeLeft -= Time.Delta;
            Value = Math.Clamp(_timeLeft / Duration, 0, 1) * Capacity;
            if (_timeLeft <= 0)
                EndBurst();
        }
        else if (Value > 0)
            Value = Math.Max(0, Value - DrainCurve.At(_drainTimeElapsed) * _drainMultiplier.Value * Time.Delta);
    }

    private void OnRockHit(MineableHitInfo rock)
    {
        if (!rock.IsSuperHard)
            Count(_rockHitMultiplier.Value);
    }

    private void OnEnemyHit(HitInfo hit)
    {
        if (hit.IsLoadsTurboMode)
            Count(_enemyHitMultiplier.Value);
    }

    private void Count(float multiplier)
    {
        if (Durability < 1 || !IsUnlocked || CurrentState == State.Turbo || _hitCooldown > 0)
            return;

        _hitCooldown = _minTimeBetweenHits.Value;
        _drainTimeElapsed = 0;
        Value += multiplier * _hitValue.Value;
        if (Value >= Capacity)
            BeginBurst();
    }

    private void BeginBurst()
    {
        EnergyCurrency.Subtract(1);
        _timeLeft = Duration;
        Value = Capacity;
        _animator.SetTurboSpeed(_animationSpeed.Value);
        Change(State.Turbo);
        Particle.OrNull()?.Play();
        OnBurst.Raise();
    }

    private void EndBurst()
    {
        Particle.OrNull()?.Stop();
        Change(State.Default);
    }

    private void Change(State state)
    {
        CurrentState = state;
        _animator.ToggleTurbo(state == State.Turbo);
        StateChanged?.Invoke(state);
    }
}

public static class PlayerTurbo
{
    extension(PlayerFacade player)
    {
        public PlayerTurboMode Turbo => player.Get<PlayerTurboMode>()!;
    }
}
