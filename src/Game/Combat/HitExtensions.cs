namespace Torvik.Combat;

/// <summary>Hits without a hit box.</summary>
public static class HitExtensions
{
    /// <summary>Hits an object that takes hits and passes the filters.</summary>
    /// <returns>Whether it was hit.</returns>
    public static bool Hit(this GameObject target, HitInfo info, params IReadOnlyList<IGameObjectFilter> filters)
    {
        if (target.Get<IHittable>() is not { } hittable || !filters.ArePassing(target))
            return false;

        hittable.OnHit(info);
        return true;
    }
}

public static class MineableExtensions
{
    public static bool CanHitFromPosition(this IMineable mineable, Vector3 position) =>
        mineable.CanBeHitFrom(position, out _);

    /// <returns>False when it was destroyed already.</returns>
    public static bool TryDestroy(this IDestructableMineable mineable)
    {
        if (mineable.IsDestroyed)
            return false;

        mineable.Destroy();
        return true;
    }
}
