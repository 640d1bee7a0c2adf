namespace Velmora;

/// <summary>Several pools of a scene. Each item comes from one of them, by chance.</summary>
/// <param name="poolsParent">The object whose children are the bases of the pools.</param>
/// <param name="seed">The seed of the choices. The same seed always makes the same choices.</param>
public sealed class GameObjectPoolsGroup<T>(GameObject poolsParent, int seed)
    where T : GameObjectPoolItem
{
    private readonly GameObjectPool<T>[] _pools = [.. poolsParent.Select(static child => new GameObjectPool<T>(child))];
    private readonly Random _randomGenerator = new(seed);

    public GameObjectPool<T> GetPool() => _pools[_randomGenerator.Next(_pools.Length)];

    public T GetItem() => GetPool().GetItem();
}
