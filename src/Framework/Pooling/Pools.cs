namespace Velmora;

/// <summary>
/// Hands out objects of templates and takes them back for the next use. The free ones wait below this object.
/// </summary>
public sealed class Pools : Component
{
    private static readonly PerGame<Pools?> Current = new();

    private readonly Dictionary<Template, ObjectPool> _pools = [];

    private static Pools Host
    {
        get
        {
            if (Current.Value.OrNull() is { } live)
                return live;

            var host = new Pools();
            var scenes = Game.Current.Scenes;
            scenes.Keep(scenes.Active.Add(new GameObject("Pools") { host }));
            return Current.Value = host;
        }
    }

    /// <summary>Hands out an active object, new or used before.</summary>
    /// <param name="parent">The new parent; without one the object stays below the pool's own.</param>
    public static GameObject Get(PoolData data, GameObject? parent = null, Vector3? at = null, Quaternion? turn = null)
    {
        var host = Host;
        var pool = host.PoolOf(data);
        pool.KeepFor(data.UnloadTime);
        var home = parent ?? host.GameObject;
        var item = pool.Take(data.MaxCapacity);
        if (item is null)
        {
            item = data.Reference.Spawn(home, at, turn);
            pool.AddTaken(item);
            return item;
        }

        // The oldest object may still be in use: that life ends here.
        item.Active = false;
        if (item.Parent != home)
            item.Transform.SetParent(home.Transform, keepWorld: false);
        if (at is { } position)
            item.Transform.Position = position;
        if (turn is { } rotation)
            item.Transform.Rotation = rotation;
        item.Active = true;
        return item;
    }

    public static T Get<T>(PoolData data, GameObject? parent = null, Vector3? at = null, Quaternion? turn = null)
        where T : class => Get(data, parent, at, turn).Need<T>();

    /// <returns>False if the object is free already, or not of this pool.</returns>
    public static bool TryReturn(PoolData data, GameObject item)
    {
        var host = Host;
        if (!item.Exists() || !host._pools.TryGetValue(data.Reference, out var pool) || !pool.Return(item))
            return false;

        item.Active = false;
        item.Transform.SetParent(host.Transform, keepWorld: false);
        pool.KeepFor(data.UnloadTime);
        return true;
    }

    public static bool TryReturn(PoolData data, Component item) => item.Exists() && TryReturn(data, item.GameObject);

    public static void ReturnAll(PoolData data)
    {
        if (!Host._pools.TryGetValue(data.Reference, out var pool))
            return;
        foreach (var item in pool.Taken())
            TryReturn(data, item);
    }

    /// <summary>Takes back all objects of every pool.</summary>
    public static void ReturnAll()
    {
        // An object that goes back may leave one of another pool behind.
        foreach (var pool in Host._pools.Values.ToArray())
            ReturnAll(pool.Data);
    }

    /// <summary>Destroys a pool's objects.</summary>
    /// <param name="force">True to do so even when some objects are in use.</param>
    public static bool TryRelease(PoolData data, bool force) => Host.Release(data.Reference, force);

    /// <summary>Destroys the objects of every pool.</summary>
    /// <param name="force">True to include pools that have objects in use.</param>
    public static void ReleaseAll(bool force)
    {
        foreach (var template in Host._pools.Keys.ToArray())
            Host.Release(template, force);
    }

    protected override void OnCreate() => Game.Current.Scenes.Unloaded += Clear;

    protected override void OnDestroy() => Game.Current.Scenes.Unloaded -= Clear;

    protected override void OnFrame()
    {
        foreach (var pool in _pools.Values)
        {
            if (Time.Now >= pool.UnloadAt)
                pool.Unload();
        }
    }

    /// <summary>Objects that lay about in the last place would lie in the next one, too.</summary>
    private static void Clear(Scene place)
    {
        if (place != Game.Current.Scenes.Active)
            return;
        // They are switched off at once, because destroyed objects live on until the end of the frame.
        ReturnAll();
        ReleaseAll(force: true);
    }

    private bool Release(Template template, bool force)
    {
        if (!_pools.TryGetValue(template, out var pool))
            return false;

        var taken = pool.Taken();
        if (taken.Length > 0 && !force)
            return false;

        foreach (var item in taken)
            pool.Return(item);
        pool.DestroyFree();
        return _pools.Remove(template);
    }

    private ObjectPool PoolOf(PoolData data)
    {
        if (!_pools.TryGetValue(data.Reference, out var pool))
            _pools.Add(data.Reference, pool = new ObjectPool(data));
        return pool;
    }
}
