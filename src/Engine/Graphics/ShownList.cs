namespace Engine;

/// <summary>
/// The active renderers in no particular order; coming and going costs the same with ten as with ten thousand.
/// </summary>
internal sealed class ShownList
{
    private MeshRenderer[] _items = new MeshRenderer[256];

    public int Count { get; private set; }
    public ReadOnlySpan<MeshRenderer> Items => _items.AsSpan(0, Count);

    public void Add(MeshRenderer renderer)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        renderer.ShownIndex = Count;
        _items[Count++] = renderer;
    }

    public void Remove(MeshRenderer renderer)
    {
        var last = _items[--Count];
        _items[renderer.ShownIndex] = last;
        last.ShownIndex = renderer.ShownIndex;
        _items[Count] = null!;
    }
}
