namespace Torvik.Combat;

/// <summary>A rock, or anything else that the pickaxe works on.</summary>
public interface IMineable
{
    GameObject GameObject { get; }

    MineableHitInfo Hit(int damage);

    /// <param name="distance">The distance from the position to the nearest point that can be hit.</param>
    bool CanBeHitFrom(Vector3 position, out float distance);
}

/// <summary>A rock that breaks once enough of it is broken off.</summary>
public interface IDestructableMineable : IMineable
{
    bool IsDestroyed { get; }

    event Action<IDestructableMineable>? OnDestroyed;

    /// <summary>Breaks everything that is left of it.</summary>
    void Destroy();

    /// <summary>Sets who strikes next: the ore of a rock that several players mine belongs to him.</summary>
    void SetDigger(GameObject digger) { }

    /// <summary>Strikes the rock for a player. Every blow of his goes through this, whatever it comes from.</summary>
    DestructableMineableHitInfo Strike(GameObject? digger, int damage)
    {
        // Somebody else may have broken it since it was found.
        if (!GameObject.Exists() || IsDestroyed)
            return new DestructableMineableHitInfo(MineableHitInfo.Empty, IsDestroyed: true);
        if (digger is not null)
            SetDigger(digger);
        return Hit(damage);
    }

    new DestructableMineableHitInfo Hit(int damage);

    MineableHitInfo IMineable.Hit(int damage) => (MineableHitInfo)Hit(damage);
}
