namespace Velmora;

/// <summary>Several pools that a scene has side by side. Each item comes out of any of them.</summary>
/// <param name="poolsParent">Each of its children is the base of a pool.</param>
/// <param name="seed">The same one makes the same choices.</param>
public sealed class GameObjectPoolsGroup<T>(GameObject poolsParent, int seed)
    where T : GameObjectPoolItem
{
    private readonly GameObjectPool<T>[] _pools = [.. poolsParent.Select(static child => new GameObjectPool<T>(child))];
    private readonly Random _randomGenerator = new(seed);

    public GameObjectPool<T> GetPool() => _pools[_randomGenerator.Next(_pools.Length)];

    public T GetItem() => GetPool().GetItem();
}
