/*
 * Turns a hit into a loss of health: the optional block comes first, then DamageRule applies
 * reduction and invincibility, and the rest is taken from the IHealth beside it. The result is
 * built after that, so that it can tell a kill, and goes to the listeners and the caller.
 */
namespace Torvik.Combat;

/// <summary>Lets the health beside it take hits, whatever its kind.</summary>
public sealed class HealthHitReceiver : Component, IHittable
{
    private IHealth _hp = null!;
    private HealthBlockSystem? _blockSystem;

    public bool IsInvincible { get; set; }

    public int HitReduction { get; set; }

    public event Action<HitResult>? HitEvent;
    public event Action<HitInfo>? HitInfoEvent;

    public HitResult OnHit(HitInfo info)
    {
        // Leaves before the block is rolled, so a hit for show costs no health and raises neither
        // event.
        if (info.IsForShow)
            return new() { WasInvincible = true, HitObject = GameObject };

        var isBlocked = false;
        // The amount is replaced in the hit itself, so HitInfoEvent later carries 0 for a blocked
        // one.
        if (_blockSystem is { } shield)
            info = info with { Amount = shield.Block(info.Amount, out isBlocked) };
        var (withoutReduction, dealt) = DamageRule.Calculate(info, HitReduction, IsInvincible);
        // Kept from before the health changes, since listeners to that change could switch it.
        var wasInvincible = IsInvincible;
        _hp.Add(-dealt);
        var result = new HitResult
        {
            DamageWithoutReduction = withoutReduction,
            DamageDealt = dealt,
            WasBlocked = isBlocked,
            WasCritical = info.IsCritical,
            WasInvincible = wasInvincible,
            WasKilled = _hp.IsDead,
            HitObject = GameObject,
        };
        HitEvent?.Invoke(result);
        HitInfoEvent?.Invoke(info);
        return result;
    }

    /// <summary>
    /// Does nothing without a HealthBlockSystem beside it.
    /// </summary>
    public void SetBlockChance(float blockChance) => _blockSystem?.BlockChance = blockChance;

    public void SetInvincibility(bool value) => IsInvincible = value;

    protected override void OnCreate()
    {
        _hp = Need<IHealth>();
        _blockSystem = Get<HealthBlockSystem>();
    }
}
