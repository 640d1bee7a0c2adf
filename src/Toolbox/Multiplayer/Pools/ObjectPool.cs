namespace Torvik.Multiplayer;

/// <summary>
/// Keeps objects of any template to use them again. The one that has waited longest is used first. A game without
/// others uses <see cref="Pools"/>.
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

    /// <summary>Takes an object back. One that didn't come from this pool is destroyed.</summary>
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

    /// <summary>Destroys the waiting objects. Those in use don't belong to the pool any more.</summary>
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

        /// <returns>Null if a new object has to be made.</returns>
        public T? GetFromPool(Vector3 position, Quaternion rotation, Transform? parent)
        {
            while (_free.TryDequeue(out var free))
            {
                // Some objects may have been destroyed with their scene.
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
