using System.Collections;

namespace Velmora;

/// <summary>Objects that wait to be used again. The one that came last goes first.</summary>
public class Pool<T> : IPool<T>
{
    private readonly List<T> _pool = [];

    public int Count => _pool.Count;

    public bool CanPop => _pool.Count > 0;

    public T this[int i] => _pool[i];

    public void Push(T objToPool) => _pool.Add(objToPool);

    public T Pop() => _pool.RemoveAtFluent(^1);

    public IEnumerator<T> GetEnumerator() => _pool.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
