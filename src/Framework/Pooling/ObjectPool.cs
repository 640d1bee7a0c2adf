namespace Velmora;

/// <summary>The free objects of one template and those that are out.</summary>
internal sealed class ObjectPool
{
    private readonly Queue<GameObject> _free = new();

    // Oldest first.
    private readonly List<GameObject> _taken = [];

    public int FreeCount => _free.Count;
    public int TakenCount => _taken.Count;

    /// <summary>When the free ones may go, in game time; never while something is out.</summary>
    public double UnloadAt { get; set; } = double.MaxValue;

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
