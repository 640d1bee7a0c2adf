namespace Torvik.Multiplayer;

/// <summary>
/// Objects of any template that are used again. The one that waits longest goes first. A single game has <see cref="Pools"/>.
/// </summary>
public abstract class ObjectPool<T> : Component
    where T : Component
{
    private readonly Dictionary<Template, ObjectList> _poolsByPrefab = [];
    private readonly Dictionary<T, ObjectList> _poolsByInstance = [];

    public T AcquireInstance(Template prefab, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        if (!_poolsByPrefab.TryGetValue(prefab, out var pool))
            _poolsByPrefab[prefab] = pool = new ObjectList();
        var instance = pool.GetFromPool(position, rotation, parent);
        if (instance is null)
        {
            instance = prefab.Spawn<T>(parent?.GameObject, position, rotation);
            _poolsByInstance[instance] = pool;
        }
        instance.GameObject.Active = true;
        return instance;
    }

    /// <summary>An object that is no pool's is destroyed.</summary>
    public void ReleaseInstance(T? instance)
    {
        if (!instance.Exists())
            return;

        instance.GameObject.Active = false;
        instance.Transform.SetParent(null);
        if (_poolsByInstance.TryGetValue(instance, out var pool))
            pool.ReturnToPool(instance);
        else
            instance.GameObject.Destroy();
    }

    /// <summary>Destroys those that wait. Those that are out are nobody's from now on.</summary>
    public void ClearPools()
    {
        foreach (var pool in _poolsByPrefab.Values)
            pool.Clear();
        _poolsByPrefab.Clear();
        _poolsByInstance.Clear();
    }

    /// <summary>The waiting objects of one template.</summary>
    private sealed class ObjectList
    {
        private readonly Queue<T> _free = new();

        /// <returns>Null when a new one has to be made.</returns>
        public T? GetFromPool(Vector3 position, Quaternion rotation, Transform? parent)
        {
            while (_free.TryDequeue(out var free))
            {
                // Some may have gone with their scene.
                if (!free.Exists())
                    continue;
                free.Transform.SetParent(parent, keepWorld: false);
                (free.Transform.Position, free.Transform.Rotation) = (position, rotation);
                return free;
            }
            return null;
        }

        public void ReturnToPool(T instance)
        {
            if (!_free.Contains(instance))
                _free.Enqueue(instance);
        }

        public void Clear()
        {
            while (_free.TryDequeue(out var free))
                free.OrNull()?.GameObject.Destroy();
        }
    }
}
