namespace Torvik.Combat;

/// <summary>An object that takes hits.</summary>
public interface IHittable
{
    GameObject GameObject { get; }

    bool IsInvincible { get; }

    /// <summary>The armour, which is taken off every hit.</summary>
    int HitReduction { get; set; }

    event Action<HitResult>? HitEvent;

    /// <summary>Raised with the hit as it came in, after the block.</summary>
    event Action<HitInfo>? HitInfoEvent;

    HitResult OnHit(HitInfo info);

    /// <param name="blockChance">The chance to block a hit, from 0 to 1.</param>
    void SetBlockChance(float blockChance);

    void SetInvincibility(bool value);
}
