namespace Torvik.Combat;

/// <summary>Shoots projectiles from its pool. They don't hit objects that the filters beside it hold back.</summary>
public sealed class ProjectileSpawner : Component, IProjectileSpawner
{
    private readonly List<IGameObjectFilter> _filters = [];

    /// <summary>The place where shots begin.</summary>
    public required Transform ProjectileSpawnPoint { get; init; }

    /// <summary>The pool of the shots: objects with an <see cref="IProjectile"/>.</summary>
    public required PoolData ProjectilesPool { get; init; }

    public ParticleSystem? ShootParticle { get; init; }

    /// <summary>Raised with each shot, for its sound.</summary>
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
