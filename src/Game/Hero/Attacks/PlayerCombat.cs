using Torvik.Combat;
using Torvik.Economy;

namespace Torvik.Hero.Attacks;

/// <summary>The weapon: blows around the player, or shots at the nearest enemy.</summary>
public sealed partial class PlayerCombat : NetworkBehaviour
{
    public required UpgradeNode Upgrade { get; set; }

    [Networked]
    public partial int TotalDamage { get; set; }

    /// <summary>1 is a blow in the time of its clip.</summary>
    [Runtime]
    public float TotalAttackSpeed { get; set; } = 1;

    /// <summary>0 to 1.</summary>
    [Runtime]
    public float CriticalChance { get; set; }

    [Runtime]
    public float KnockBack { get; set; }

    /// <summary>Units.</summary>
    [Runtime]
    public float Range { get; set; }

    /// <summary>Null for weapons that don't shoot.</summary>
    [Runtime]
    public PoolData? ProjectilePool { get; set; }

    [Runtime]
    public PlayerUpgradeNodeHolder UpgradeHolder { get; private set; } = null!;

    /// <summary>For each enemy that a blow or a shot hits.</summary>
    public event Action<HitInfo>? OnHit;

    public void CloseCombatHit() => OnHit?.Invoke(default);

    public void RangeCombatHit() { }

    protected override void OnCreate() => UpgradeHolder = new PlayerUpgradeNodeHolder(Upgrade);

    protected override void OnDestroy() => UpgradeHolder.Dispose();
}
