namespace Torvik.Combat;

/// <summary>Shoots what it has in its pool. What is filtered out by the filters beside it is not hit.</summary>
public sealed class ProjectileSpawner : Component, IProjectileSpawner
{
    private readonly List<IGameObjectFilter> _filters = [];

    /// <summary>Where shots begin.</summary>
    public required Transform ProjectileSpawnPoint { get; init; }

    /// <summary>Of objects with an <see cref="IProjectile"/>.</summary>
    public required PoolData ProjectilesPool { get; init; }

    public ParticleSystem? ShootParticle { get; init; }

    /// <summary>What is heard.</summary>
    public Signal OnShot { get; } = [];

    public void Spawn(Vector3 destination, HitInfo hitInfo)
    {
        ShootParticle?.Play();
        OnShot.Raise();
        var start = ProjectileSpawnPoint.Position;
        Pools.Get<IProjectile>(ProjectilesPool, at: start).Setup(start, destination, hitInfo, _filters);
    }

    protected override void OnCreate() => _filters.AddRange(GetAll<IGameObjectFilter>());
}
