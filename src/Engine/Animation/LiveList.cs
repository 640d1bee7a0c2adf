namespace Engine;

/// <summary>
/// Components that the engine updates as a group; safe against changes while it runs, without garbage.
/// </summary>
internal sealed class LiveList<T>
    where T : Component
{
    private readonly List<T?> _items = [];
    private int _running;

    public void Add(T item) => _items.Add(item);

    public void Remove(T item)
    {
        var i = _items.IndexOf(item);
        if (i < 0)
            return;

        if (_running > 0)
            _items[i] = null;
        else
            _items.RemoveAt(i);
    }

    /// <summary>Calls those that were there at the beginning and still are there.</summary>
    public void Run(Game game, Action<Component> call)
    {
        _running++;
        var count = _items.Count;
        for (var i = 0; i < count; i++)
            if (_items[i] is { } item && item.Exists())
                game.Guard(item, call);
        if (--_running == 0)
            _items.RemoveAll(static item => item is null);
    }
}
