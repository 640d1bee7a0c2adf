using Torvik.Combat;
using Torvik.Economy;

namespace Torvik.Hero.Attacks;

/// <summary>
/// Strikes without a button: the figure swings as long as something is in reach. At the moment of its blow the clip
/// calls <see cref="Hit"/>, which hands the blow to the tool in hand.
/// </summary>
public sealed class PlayerAttack : Component
{
    private PlayerFacade? _player;
    private PlayerAttackRangeDetector _detector = null!;
    private IPlayerAnimator _animator = null!;
    private Mode _currentMode;

    public enum Mode
    {
        CloseCombat,
        RangeCombat,
        Mining,
    }

    [Runtime]
    public PlayerMining Mining { get; private set; } = null!;

    [Runtime]
    public PlayerCombat Combat { get; private set; } = null!;

    /// <summary>The mode of attack. It follows the tool in hand.</summary>
    [Authored]
    public Mode CurrentMode
    {
        get => _currentMode;
        set
        {
            _currentMode = value;
            if (_animator is not null)
                RefreshAnimatorAttackSpeed();
        }
    }

    public float AttackSpeed => CurrentMode == Mode.Mining ? Mining.TotalMiningSpeed : Combat.TotalAttackSpeed;

    /// <summary>True while nothing locks the player's control: see <see cref="PlayerFacade.Control"/>.</summary>
    public bool CanAttack => _player is not { Control.IsLocked: true };

    public bool IsAttacking => _detector.IsAnyDetected && CanAttack;

    public PlayerUpgradeNodeHolder MiningUpgrade => Mining.UpgradeHolder;

    public PlayerUpgradeNodeHolder CombatUpgrade => Combat.UpgradeHolder;

    public float CriticalChance => Combat.CriticalChance;

    /// <summary>Raised after each rock and each enemy that was hit.</summary>
    public event Action? OnHit;

    public event Action<MineableHitInfo>? RockHit
    {
        add => Mining.OnHit += value;
        remove => Mining.OnHit -= value;
    }

    public event Action<HitInfo>? EnemyHit
    {
        add => Combat.OnHit += value;
        remove => Combat.OnHit -= value;
    }

    /// <summary>Called by the clips at the moment of the blow.</summary>
    public void Hit()
    {
        if (!CanAttack || !_animator.IsAttacking && !_animator.IsTurbo)
            return;

        switch (CurrentMode)
        {
            case Mode.CloseCombat:
                Combat.CloseCombatHit();
                break;
            case Mode.RangeCombat:
                Combat.RangeCombatHit();
                break;
            default:
                Mining.MiningHit();
                break;
        }
    }

    /// <param name="pool">The pool of the shots; null for weapons that don't shoot.</param>
    public void SetProjectilePool(PoolData? pool) => Combat.ProjectilePool = pool;

    /// <summary>Call this after the speed of a tool has changed.</summary>
    public void RefreshAnimatorAttackSpeed() => _animator.OverrideAttackSpeedMultiplier(AttackSpeed);

    public void SetMiningRange(int range) => Mining.SetMiningRange(range);

    protected override void OnCreate()
    {
        _player = Get<PlayerFacade>();
        _detector = GetInChildren<PlayerAttackRangeDetector>()!;
        _animator = Need<IPlayerAnimator>();
        Mining = Need<PlayerMining>();
        Combat = Need<PlayerCombat>();
        Mining.OnHit += TellRockHit;
        Combat.OnHit += TellEnemyHit;
    }

    protected override void OnStart() => RefreshAnimatorAttackSpeed();

    protected override void OnDestroy()
    {
        Mining.OnHit -= TellRockHit;
        Combat.OnHit -= TellEnemyHit;
    }

    private void TellRockHit(MineableHitInfo info) => OnHit?.Invoke();

    private void TellEnemyHit(HitInfo info) => OnHit?.Invoke();
}
