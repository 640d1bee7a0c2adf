namespace Torvik.Combat;

/// <summary>A rock or whatever else the pickaxe works on.</summary>
public interface IMineable
{
    GameObject GameObject { get; }

    MineableHitInfo Hit(int damage);

    /// <param name="distance">From the position to the nearest point that can be hit.</param>
    bool CanBeHitFrom(Vector3 position, out float distance);
}

/// <summary>A rock that ends once enough of it is broken off.</summary>
public interface IDestructableMineable : IMineable
{
    bool IsDestroyed { get; }

    event Action<IDestructableMineable>? OnDestroyed;

    /// <summary>Breaks all that is left of it.</summary>
    void Destroy();

    new DestructableMineableHitInfo Hit(int damage);

    MineableHitInfo IMineable.Hit(int damage) => (MineableHitInfo)Hit(damage);
}
