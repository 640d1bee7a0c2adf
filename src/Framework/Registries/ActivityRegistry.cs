namespace Velmora;

/// <summary>Switches things off together and later puts each back as it was when it was registered.</summary>
public abstract class ActivityRegistry<T>
    where T : class
{
    private readonly Dictionary<T, bool> _wasOn = [];

    /// <summary>Remembers the state of things. One that is known already keeps the state that it had first.</summary>
    public void Register(params IEnumerable<T> items)
    {
        foreach (var item in items)
            if (item.Exists())
                _wasOn.TryAdd(item, IsOn(item));
    }

    public void Unregister(params IEnumerable<T> items)
    {
        foreach (var item in items)
            _wasOn.Remove(item);
    }

    /// <exception cref="KeyNotFoundException">One of them is not registered.</exception>
    public void Restore(params IEnumerable<T> items)
    {
        foreach (var item in items)
            Set(item, _wasOn[item]);
    }

    public void RestoreAll()
    {
        foreach (var (item, wasOn) in _wasOn)
            Set(item, wasOn);
    }

    public void DisableAll()
    {
        foreach (var item in _wasOn.Keys)
            Set(item, false);
    }

    public void Clear() => _wasOn.Clear();

    /// <summary>Forgets things that have been destroyed.</summary>
    public void ClearNulls()
    {
        foreach (var item in _wasOn.Keys)
            if (!item.Exists())
                _wasOn.Remove(item);
    }

    protected abstract bool IsOn(T item);

    protected abstract void Switch(T item, bool isOn);

    private void Set(T item, bool isOn)
    {
        if (item.Exists())
            Switch(item, isOn);
    }
}

public sealed class ColliderRegistry : ActivityRegistry<Collider>
{
    protected override bool IsOn(Collider item) => item.Enabled;

    protected override void Switch(Collider item, bool isOn) => item.Enabled = isOn;
}

public sealed class GameObjectRegistry : ActivityRegistry<GameObject>
{
    protected override bool IsOn(GameObject item) => item.Active;

    protected override void Switch(GameObject item, bool isOn) => item.Active = isOn;
}
