namespace Torvik.Combat;

/// <summary>Lets a target ward off some hits, with a flash over its head.</summary>
public sealed class HealthBlockSystem : Component
{
    private const float EffectHeight = 2;

    /// <summary>Its object brings itself back.</summary>
    public PoolData? ParticlePool { get; set; }

    /// <summary>0 to 1.</summary>
    public float BlockChance { get; set; }

    /// <returns>What is left of the amount: all or nothing.</returns>
    public int Block(int amount, out bool isBlocked)
    {
        isBlocked = DamageRule.IsBlocked(amount, BlockChance, Dice.Value);
        if (!isBlocked)
            return amount;

        if (ParticlePool != null)
            Pools.Get(ParticlePool, at: Transform.Position + new Vector3(0, EffectHeight, 0));
        return 0;
    }
}
