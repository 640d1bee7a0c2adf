namespace Torvik.Combat;

/// <summary>Lets a target block some hits, with a flash over its head.</summary>
public sealed class HealthBlockSystem : Component
{
    private const float EffectHeight = 2;

    /// <summary>The pool of the flash. Its object goes back there by itself.</summary>
    public PoolData? ParticlePool { get; set; }

    /// <summary>The chance to block a hit, from 0 to 1.</summary>
    public float BlockChance { get; set; }

    /// <returns>The damage that is left: all of it or none.</returns>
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
