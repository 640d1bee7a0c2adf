namespace Torvik.Combat;

/// <summary>Anything that takes hits.</summary>
public interface IHittable
{
    GameObject GameObject { get; }

    bool IsInvincible { get; }

    /// <summary>Armour: taken off every hit.</summary>
    int HitReduction { get; set; }

    event Action<HitResult>? HitEvent;

    /// <summary>With what came in, after the block.</summary>
    event Action<HitInfo>? HitInfoEvent;

    HitResult OnHit(HitInfo info);

    /// <param name="blockChance">0 to 1.</param>
    void SetBlockChance(float blockChance);

    void SetInvincibility(bool value);
}
