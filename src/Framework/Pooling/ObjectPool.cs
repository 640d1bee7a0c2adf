namespace Velmora;

/// <summary>The free objects of one template and those that are out.</summary>
/// <param name="data">The first description that it was asked for by.</param>
internal sealed class ObjectPool(PoolData data)
{
    private readonly Queue<GameObject> _free = new();

    // Oldest first.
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

    /// <summary>When the free ones may go, in game time, if nothing is out by then.</summary>
    public double UnloadAt { get; private set; } = double.MaxValue;

    /// <param name="seconds">0 keeps the free ones for good.</param>
    public void KeepFor(float seconds) => UnloadAt = seconds > 0 ? Time.Now + seconds : double.MaxValue;

    /// <summary>Destroys the free ones, or looks again a second later: what is out may end with its scene, unseen.</summary>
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

    /// <returns>Null when a new one has to be made.</returns>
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

    /// <returns>False for one that is free already or was never handed out.</returns>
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
