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

    /// <summary>Names who strikes next, to whom the ore of a rock belongs that several mine.</summary>
    void SetDigger(GameObject digger) { }

    /// <summary>How every blow of a player meets it, whatever it comes from.</summary>
    DestructableMineableHitInfo Strike(GameObject? digger, int damage)
    {
        // Since it was found it may have fallen to somebody else.
        if (!GameObject.Exists() || IsDestroyed)
            return new DestructableMineableHitInfo(MineableHitInfo.Empty, IsDestroyed: true);
        if (digger is not null)
            SetDigger(digger);
        return Hit(damage);
    }

    new DestructableMineableHitInfo Hit(int damage);

    MineableHitInfo IMineable.Hit(int damage) => (MineableHitInfo)Hit(damage);
}
