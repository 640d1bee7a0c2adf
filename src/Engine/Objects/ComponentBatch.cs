namespace Engine;

/// <summary>A list of components that is kept and used again, so that activation makes no garbage.</summary>
internal sealed class ComponentBatch
{
    private Component[] _items = new Component[64];
    private long[] _keys = [];
    private int _count;
    private bool _isOrdered;

    public void Add(Component component)
    {
        if (_count == _items.Length)
            Array.Resize(ref _items, _count * 2);
        _items[_count++] = component;
        _isOrdered |= component.Kind.Order != 0;
    }

    public Span<Component> AsSpan() => _items.AsSpan(0, _count);

    /// <summary>Puts the components into the order of their classes; equals stay as they were.</summary>
    public void Sort()
    {
        if (!_isOrdered)
            return;
        if (_keys.Length < _items.Length)
            _keys = new long[_items.Length];
        for (int i = 0; i < _count; i++)
            _keys[i] = ((long)_items[i].Kind.Order << 32) + i;
        Array.Sort(_keys, _items, 0, _count);
    }

    public void Clear()
    {
        Array.Clear(_items, 0, _count);
        _count = 0;
        _isOrdered = false;
    }
}
