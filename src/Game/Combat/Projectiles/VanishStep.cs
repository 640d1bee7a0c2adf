namespace Torvik.Combat;

/// <summary>Hides the body of a projectile, which goes back into its pool once the last sparks are out.</summary>
public sealed class VanishStep : Component, IProjectileFireComponent, IProjectileHitComponent
{
    private const float SecondsOfSparks = .8f;

    public required PoolData Pool { get; init; }

    /// <summary>The body that is seen while it flies.</summary>
    public required GameObject Body { get; init; }

    public void OnFire() => Body.Active = true;

    public void OnHit()
    {
        Body.Active = false;
        Later(SecondsOfSparks, () => Pools.TryReturn(Pool, GameObject));
    }
}
