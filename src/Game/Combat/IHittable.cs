namespace Torvik.Combat;

/// <summary>Anything that takes hits.</summary>
public interface IHittable
{
    GameObject GameObject { get; }

    bool IsInvincible { get; }

    /// <summary>Armour: taken off every hit.</summary>
    int HitReduction { get; set; }

    /// <summary>0 to 1.</summary>
    float BlockChance { get; set; }

    event Action<HitResult>? Hit;

    /// <summary>With what came in, after the block.</summary>
    event Action<HitInfo>? HitInfoReceived;

    HitResult OnHit(HitInfo info);

    void SetInvincibility(bool value);
}
