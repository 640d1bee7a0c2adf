namespace Torvik.Combat;

/// <summary>A thing that flies and hits. It comes out of a pool and goes back by itself.</summary>
public interface IProjectile
{
    /// <summary>Raised for each target, with the hit that it got.</summary>
    event Action<HitInfo>? Hit;

    /// <summary>Raised when it goes back to its pool.</summary>
    event Action<IProjectile>? Disposed;

    void Setup(Vector3 start, Vector3 destination, HitInfo info, IReadOnlyList<IGameObjectFilter> filters);
}
