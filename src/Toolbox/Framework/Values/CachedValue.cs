namespace Velmora;

/// <summary>A value that is worked out when it is first read, and again only when a caller demands it.</summary>
public sealed class CachedValue<T>(Func<T> getter)
{
    private bool _isCached;
    private T _value = default!;

    public static implicit operator T(CachedValue<T> cached)
    {
        cached.Refresh();
        return cached._value;
    }

    public void Refresh(bool forceRefresh = false)
    {
        if (_isCached && !forceRefresh)
            return;
        _value = getter();
        _isCached = true;
    }
}
