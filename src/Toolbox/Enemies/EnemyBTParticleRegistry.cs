namespace Torvik.Enemies;

/// <summary>Remembers pooled effects of an enemy, so that all of them can be stopped and returned together.</summary>
public sealed class EnemyBTParticleRegistry : Component
{
    private readonly Dictionary<ParticleSystem, PoolData?> _particles = [];

    /// <summary>What is known already keeps the pool that it had first.</summary>
    /// <param name="pool">Null for what belongs to no pool: it is only stopped.</param>
    public void Register(ParticleSystem particle, PoolData? pool) => _particles.TryAdd(particle, pool);

    public void RemoveFromRegistry(ParticleSystem particle) => _particles.Remove(particle);

    /// <param name="clear">What is in the air goes at once, too.</param>
    public void StopAll(bool clear = false)
    {
        foreach (var particle in _particles.Keys)
            particle.OrNull()?.Stop(clear);
    }

    /// <summary>The same, and brings back to their pools whatever is registered when some seconds are over.</summary>
    public void StopAndReturnAll(float returnDelay, bool clear = false)
    {
        StopAll(clear);
        // The enemy itself may be back in its pool by then.
        Timer.Set.Scaled(returnDelay, ReturnAll);
    }

    private void ReturnAll()
    {
        foreach (var (particle, pool) in _particles)
            if (pool is not null)
                Pools.TryReturn(pool, particle);
        _particles.Clear();
    }
}
