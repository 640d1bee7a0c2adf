namespace Velmora;

/// <summary>
/// Hands out objects that a scene already has, and copies of the first of them when they are used up. For objects of a
/// template there are <see cref="Pools"/>.
/// </summary>
public sealed class GameObjectPool<T>
    where T : GameObjectPoolItem
{
    private readonly GameObject _base;
    private readonly Action<T>? _returned;
    private readonly T _origin;
    private readonly List<T> _free = [];
    private readonly List<T> _released = [];

    /// <param name="baseObject">The objects below this one are free at first, and free ones go back there.</param>
    /// <param name="returned">Called with every object that comes back.</param>
    public GameObjectPool(GameObject baseObject, Action<T>? returned = null)
    {
        _base = baseObject;
        foreach (var item in baseObject.GetAllInChildren<T>(inactive: true))
            Adopt(item);
        _origin = _free.Count > 0 ? _free[0] : throw new ArgumentException($"{baseObject} has no {typeof(T).Name}.");
        _returned = returned;
    }

    /// <summary>The objects that are in use, in the order in which they were handed out.</summary>
    public IReadOnlyList<T> ReleasedItems => _released;

    public int FreeItems => _free.Count;

    /// <summary>All objects, the free ones first.</summary>
    public IReadOnlyList<T> AllItems => [.. _free.Concat(_released).Where(static item => item.Exists())];

    public T GetItem()
    {
        // Objects may have gone with a scene or with whatever they were put under.
        _released.RemoveAll(static item => !item.Exists());
        _free.RemoveAll(static item => !item.Exists());
        if (_free.Count == 0)
            Adopt(_origin.Clone(_base));

        var item = _free.RemoveAtFluent(^1);
        _released.Add(item);
        item.GameObject.Active = true;
        item.Enabled = true;
        item.OnGetFromPool();
        return item;
    }

    /// <summary>Puts the objects that are in use into another order.</summary>
    public void Sort(Comparison<T> comparison) => _released.Sort(comparison);

    /// <summary>Takes back an object that is in use, or takes in another one.</summary>
    public void AddItem(T item)
    {
        _released.Remove(item);
        if (_free.Contains(item))
            return;

        Store(item);
        _returned?.Invoke(item);
    }

    /// <summary>Takes back all objects.</summary>
    /// <inheritdoc cref="GameObjectPoolItem.ReturnObjectToPool(bool, bool)"/>
    public void Clear(bool resetTransform = false)
    {
        foreach (var item in _released.ToArray())
            if (item.Exists())
                item.ReturnObjectToPool(resetTransform);
        _released.Clear();
    }

    private void Adopt(T item)
    {
        item.Init(returned => AddItem((T)returned));
        Store(item);
    }

    private void Store(T item)
    {
        item.Enabled = false;
        item.GameObject.Active = false;
        if (item.GameObject.Parent != _base && item.GameObject != _base)
            item.Transform.SetParent(_base.Transform);
        _free.Add(item);
    }
}
