namespace Torvik.Combat;

/// <summary>Something that flies and hits. It comes out of a pool and goes back by itself.</summary>
public interface IProjectile
{
    /// <summary>For each target, with what it was sent.</summary>
    event Action<HitInfo>? Hit;

    /// <summary>It is going back to its pool.</summary>
    event Action<IProjectile>? Disposed;

    void Setup(Vector3 start, Vector3 destination, HitInfo info, IReadOnlyList<IGameObjectFilter> filters);
}
