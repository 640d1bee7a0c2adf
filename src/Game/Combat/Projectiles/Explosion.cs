namespace Torvik.Combat;

/// <summary>Hits everybody within its reach at once, equally hard at every distance.</summary>
public sealed class Explosion : Component
{
    private const int MostHits = 24;

    private readonly List<Collider> _results = new(MostHits);

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData OwnPool { get; set; }

    public required ParticleSystem ExplodeParticle { get; set; }

    /// <summary>One bit for each layer that it can hit.</summary>
    public uint HitMask { get; set; } = Layers.All;

    /// <summary>Seconds until its smoke is gone.</summary>
    public float DisposeDelay { get; set; } = 6;

    /// <summary>Raised with the hit that it sends to everybody in reach, for sounds and shakes.</summary>
    public Signal<HitInfo> OnExploded { get; } = [];

    /// <param name="tell">Called for each target, with the hit that it got.</param>
    public void Explode(
        Vector3 position,
        float radius,
        HitInfo info,
        IReadOnlyList<IGameObjectFilter> filters,
        Action<HitInfo>? tell
    )
    {
        Transform.Position = position;
        ExplodeParticle.Play();
        OnExploded.Raise(info);
        Later(DisposeDelay, () => Pools.TryReturn(OwnPool, GameObject));

        Game.Current.Physics.Overlap(position, radius, _results, HitMask);
        for (var i = 0; i < _results.Count && i < MostHits; i++)
        {
            var target = _results[i].GameObject;
            if (target.Get<IHittable>() is not { } hittable || !filters.ArePassing(target))
                continue;

            var hit = info.On(hittable);
            hittable.OnHit(hit);
            tell?.Invoke(hit);
        }
    }
}
