namespace Torvik.Combat;

/// <summary>Hits targets without a hit box.</summary>
public static class HitExtensions
{
    /// <summary>A hit below this part of the target's full health looks weak.</summary>
    private const float LowDamage = .05f;

    /// <returns>The hit, marked as weak if it is so for this target.</returns>
    public static HitInfo On(this HitInfo info, IHittable target) =>
        target is LegacyHealth health
            ? info with
            {
                IsLowDamageHit = (float)info.Amount / health.MaxValue < LowDamage,
                IsLoadsTurboMode = !health.NotLoadingTurboMode,
            }
            : info;

    /// <summary>Hits an object that takes hits and passes the filters.</summary>
    /// <returns>Whether the object was hit.</returns>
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

    /// <returns>False if it was already destroyed.</returns>
    public static bool TryDestroy(this IDestructableMineable mineable)
    {
        if (mineable.IsDestroyed)
            return false;

        mineable.Destroy();
        return true;
    }
}
