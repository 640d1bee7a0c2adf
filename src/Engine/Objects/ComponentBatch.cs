namespace Engine;

/// <summary>A list of components that is used again, so that activation makes no garbage.</summary>
internal sealed class ComponentBatch
{
    private Component[] _items = new Component[64];
    private long[] _keys = [];
    private bool _isOrdered;

    public int Count { get; private set; }

    public Component this[int index] => _items[index];

    public void Add(Component component)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        _items[Count++] = component;
        _isOrdered |= component.Kind.Order != 0;
    }

    public Span<Component> AsSpan() => _items.AsSpan(0, Count);

    /// <summary>Puts the components into the order of their classes; equals stay as they were.</summary>
    public void Sort()
    {
        if (!_isOrdered)
            return;
        if (_keys.Length < _items.Length)
            _keys = new long[_items.Length];
        for (int i = 0; i < Count; i++)
            _keys[i] = ((long)_items[i].Kind.Order << 32) + i;
        Array.Sort(_keys, _items, 0, Count);
    }

    public void Clear()
    {
        Array.Clear(_items, 0, Count);
        Count = 0;
        _isOrdered = false;
    }
}
