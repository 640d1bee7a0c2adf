namespace Torvik.Combat;

/// <summary>Hurts nobody on its way and everybody round its end.</summary>
public sealed class ExplodingProjectile : Projectile
{
    private HitInfo _info;
    private IReadOnlyList<IGameObjectFilter> _filters = [];

    /// <summary>The pool of objects with an <see cref="Explosion"/>.</summary>
    public required PoolData ExplosionPool { get; set; }

    public float ExplosionRadius { get; set; } = 5;

    public override event Action<HitInfo>? Hit;

    protected override void OnStarted(HitInfo info, IReadOnlyList<IGameObjectFilter> filters, float duration) =>
        (_info, _filters) = (info, filters);

    protected override void OnStopped()
    {
        base.OnStopped();
        OnArrived();
    }

    protected override void OnArrived()
    {
        var explosion = Pools.Get<Explosion>(ExplosionPool);
        explosion.Explode(Transform.Position, ExplosionRadius, _info, _filters, Hit);
        Dispose();
    }
}
