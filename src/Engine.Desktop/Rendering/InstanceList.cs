namespace Engine.Desktop;

/// <summary>Where and how the copies of one mesh are drawn.</summary>
internal sealed class InstanceList
{
    private Matrix4x4[] _items = [];

    public int Count { get; private set; }
    public ReadOnlySpan<Matrix4x4> Items => _items.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(in Matrix4x4 instance)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Math.Max(4, Count * 2));
        _items[Count++] = instance;
    }
}
