using Torvik.Combat;
using Torvik.Commentary;
using Torvik.Economy;

namespace Torvik.Hero.Attacks;

/// <summary>The weapon: blows around the player, or shots at the nearest enemy.</summary>
public sealed partial class PlayerCombat : NetworkBehaviour
{
    /// <summary>The damage that adds 1 to an enemy's anger with the player.</summary>
    private const int DamagePerAggro = 10;

    /// <summary>World units a second for each point of <see cref="KnockBack"/>.</summary>
    private const float PushSpeed = 2;

    private PlayerAttackRangeDetector _detector = null!;

    public required UpgradeNode Upgrade { get; set; }

    /// <summary>Hits everybody who is inside it at the moment of the blow.</summary>
    public required HitTrigger HitTrigger { get; set; }

    /// <summary>The place where shots begin.</summary>
    public Transform? ProjectileSpawnPoint { get; set; }

    public bool ShakeCameraOnHit { get; set; } = true;
    public float HitCameraShakeDuration { get; set; } = .25f;
    public float HitCameraShakeIntensity { get; set; } = 2;

    [Networked]
    public partial int TotalDamage { get; set; }

    /// <summary>How fast the weapon strikes; 1 is a blow in .78 seconds.</summary>
    [Runtime]
    public float TotalAttackSpeed { get; set; } = 1;

    /// <summary>The chance of a critical blow, from 0 to 1.</summary>
    [Runtime]
    public float CriticalChance { get; set; }

    /// <summary>How hard blows and shots push their targets.</summary>
    [Runtime]
    public float KnockBack { get; set; }

    /// <summary>Seconds for which a critical blow stuns its target.</summary>
    [Runtime]
    public float Daze { get; set; }

    /// <summary>How far blows reach, in world units.</summary>
    public float Range
    {
        set
        {
            HitTrigger.Transform.LocalScale = new Vector3(value);
            _detector.SetHitDetectorSize(value);
        }
    }

    /// <summary>The pool of the shots; null for weapons that don't shoot.</summary>
    [Runtime]
    public PoolData? ProjectilePool { get; set; }

    /// <summary>One bit for each layer that this player's blows, shots and spells may hit.</summary>
    public uint HitMask => HitTrigger.HitMask;

    /// <summary>Filters for targets that this player's attacks spare, such as his team.</summary>
    [Runtime]
    public IReadOnlyList<IGameObjectFilter> HitFilters { get; private set; } = [];

    [Runtime]
    public PlayerUpgradeNodeHolder UpgradeHolder { get; private set; } = null!;

    /// <summary>Raised for each enemy that a blow or a shot hits.</summary>
    public event Action<HitInfo>? OnHit;

    public void CloseCombatHit()
    {
        HitTrigger.IsCriticalHit = Dice.Happens(CriticalChance);
        ShakeCamera();
        var hit = new HitInfo
        {
            Amount = TotalDamage,
            AggroAmount = TotalDamage / DamagePerAggro,
            Source = GameObject,
            KnockBack = KnockBack * PushSpeed,
            Stun = HitTrigger.IsCriticalHit ? Daze : 0,
            IsForShow = !HasInputAuthority,
        };
        HitTrigger.Activate(hit, duration: 0);
        if (!this.IsOfFellow)
            VoiceEvents.Instance?.CombatStart();
    }

    public void RangeCombatHit()
    {
        if (ProjectilePool is not null && _detector.ClosestEnemy is { } enemy)
            Shoot(Pools.Get<IProjectile>(ProjectilePool), enemy.Position);
    }

    protected override void OnCreate()
    {
        _detector = GetInChildren<PlayerAttackRangeDetector>()!;
        UpgradeHolder = new PlayerUpgradeNodeHolder(Upgrade);
        HitFilters =
        [
            .. HitTrigger.GameObject.GetAllInChildren<IGameObjectFilter>(),
            new GameObjectLayerFilter { Mask = HitMask },
        ];
        HitTrigger.Hit += TellHit;
    }

    protected override void OnDestroy()
    {
        HitTrigger.Hit -= TellHit;
        UpgradeHolder.Dispose();
    }

    private void ShakeCamera()
    {
        // In a match the blows of all players are seen, but only the player's own shake the picture.
        if (ShakeCameraOnHit && !this.IsOfFellow)
            CameraRig.Main?.Shake(HitCameraShakeIntensity, HitCameraShakeDuration);
    }

    /// <summary>Shoots at the enemy's chest, and a little beyond.</summary>
    private void Shoot(IProjectile projectile, Vector3 enemy)
    {
        var destination = enemy + (enemy - Transform.Position).Normalized() + Vector3.UnitY;
        projectile.Hit += TellHit;
        projectile.Disposed += Forget;
        projectile.Setup(
            (ProjectileSpawnPoint ?? Transform).Position,
            destination,
            new HitInfo
            {
                Amount = TotalDamage,
                Source = GameObject,
                KnockBack = KnockBack * PushSpeed,
                IsForShow = !HasInputAuthority,
            },
            HitFilters
        );
    }

    private void Forget(IProjectile projectile)
    {
        projectile.Hit -= TellHit;
        projectile.Disposed -= Forget;
    }

    private void TellHit(HitInfo info) => OnHit?.Invoke(info);
}
