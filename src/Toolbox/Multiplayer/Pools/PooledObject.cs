namespace Torvik.Multiplayer;

/// <summary>Something that each game shows for itself again and again, such as the burst of a shot.</summary>
public class PooledObject : Component
{
    private static readonly PerGame<LocalObjectPool?> LocalPool = new();

    public static T? Acquire<T>(Template prefab, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : PooledObject => Pool().AcquireInstance(prefab, position, rotation, parent) as T;

    public void Release() => LocalPool.Value.OrNull()?.ReleaseInstance(this);

    /// <summary>The pool of this game. It stays when scenes change.</summary>
    private static LocalObjectPool Pool()
    {
        if (LocalPool.Value.Exists())
            return LocalPool.Value;

        var pool = new LocalObjectPool();
        var scenes = Game.Current.Scenes;
        scenes.Keep(scenes.Active.Add(new GameObject("LocalObjectPool") { pool }));
        return LocalPool.Value = pool;
    }
}

public sealed class LocalObjectPool : ObjectPool<PooledObject>;

/// <summary>Keeps shared objects, as a match makes and removes them.</summary>
public sealed class MatchObjectPool : ObjectPool<NetworkObject>
{
    /// <param name="prefab">The key of a template.</param>
    /// <returns>Null if there is no such template.</returns>
    public NetworkObject? AcquireInstance(string prefab) =>
        Registry.All.AllTemplates.Exists(entry => entry.Key == prefab || entry.FullKey == prefab)
            ? AcquireInstance(Registry.Template(prefab), default, Quaternion.Identity)
            : null;
}
