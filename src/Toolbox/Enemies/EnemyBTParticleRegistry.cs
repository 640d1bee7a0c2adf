namespace Torvik.Enemies;

/// <summary>Remembers pooled effects of an enemy, so that all of them can be stopped and returned together.</summary>
public sealed class EnemyBTParticleRegistry : Component
{
    private readonly Dictionary<ParticleSystem, PoolData?> _particles = [];

    /// <summary>Adds an effect. One that is registered already keeps its first pool.</summary>
    /// <param name="pool">The effect's pool; null if it has none, so that it is only stopped.</param>
    public void Register(ParticleSystem particle, PoolData? pool) => _particles.TryAdd(particle, pool);

    public void RemoveFromRegistry(ParticleSystem particle) => _particles.Remove(particle);

    /// <param name="clear">Whether particles that are still in the air vanish at once, too.</param>
    public void StopAll(bool clear = false)
    {
        foreach (var particle in _particles.Keys)
            particle.OrNull()?.Stop(clear);
    }

    /// <summary>Stops all effects, and returns them to their pools after some seconds.</summary>
    public void StopAndReturnAll(float returnDelay, bool clear = false)
    {
        StopAll(clear);
        // The enemy itself may be back in its pool by then, so the timer isn't its own.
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
