namespace Torvik.Combat;

/// <summary>A rock or whatever else the pickaxe works on.</summary>
public interface IMineable
{
    GameObject GameObject { get; }

    MineableHitInfo Hit(int damage);

    /// <param name="distance">From the position to the nearest point that can be hit.</param>
    bool CanBeHitFrom(Vector3 position, out float distance);
}

public interface IDestructableMineable : IMineable
{
    bool IsDestroyed { get; }

    event Action<IDestructableMineable>? Destroyed;

    void Destroy();
}

/// <summary>How a blow of the pickaxe felt.</summary>
public readonly record struct MineableHitInfo(bool IsHard, bool IsSuperHard, bool IsDestroyed = false);
