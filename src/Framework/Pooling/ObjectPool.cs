namespace Velmora;

/// <summary>The free objects of one template, and those that are in use.</summary>
/// <param name="data">The description with which it was first requested.</param>
internal sealed class ObjectPool(PoolData data)
{
    private readonly Queue<GameObject> _free = new();

    // The objects in use, oldest first.
    private readonly List<GameObject> _taken = [];

    public PoolData Data => data;

    public bool IsInUse
    {
        get
        {
            ForgetDestroyed();
            return _taken.Count > 0;
        }
    }

    /// <summary>The game time at which the free objects may go, if none is in use by then.</summary>
    public double UnloadAt { get; private set; } = double.MaxValue;

    /// <param name="seconds">Seconds until the free objects may go; 0 keeps them for good.</param>
    public void KeepFor(float seconds) => UnloadAt = seconds > 0 ? Time.Now + seconds : double.MaxValue;

    /// <summary>
    /// Destroys the free objects if none is in use. Otherwise it looks again a second later: those in use may end with
    /// their scene, and the pool is not told.
    /// </summary>
    public void Unload()
    {
        if (IsInUse)
        {
            UnloadAt = Time.Now + 1;
            return;
        }

        DestroyFree();
        UnloadAt = double.MaxValue;
    }

    /// <returns>The object; null when a new one has to be made.</returns>
    public GameObject? Take(int capacity)
    {
        ForgetDestroyed();
        while (_free.TryDequeue(out var free))
        {
            if (!free.Exists())
                continue;
            _taken.Add(free);
            return free;
        }
        if (_taken.Count < Math.Max(1, capacity))
            return null;

        var oldest = _taken[0];
        _taken.RemoveAt(0);
        _taken.Add(oldest);
        return oldest;
    }

    public void AddTaken(GameObject made) => _taken.Add(made);

    /// <returns>False for an object that is free already or was never handed out.</returns>
    public bool Return(GameObject item)
    {
        if (!_taken.Remove(item))
            return false;

        _free.Enqueue(item);
        return true;
    }

    public GameObject[] Taken()
    {
        ForgetDestroyed();
        return [.. _taken];
    }

    public void DestroyFree()
    {
        while (_free.TryDequeue(out var free))
        {
            if (free.Exists())
                free.Destroy();
        }
    }

    // Objects that were parented into a scene may have gone with it.
    private void ForgetDestroyed() => _taken.RemoveAll(static item => !item.Exists());
}
