using System.Collections;

namespace Orlith;

/// <summary>Who comes first goes first, and anybody may leave before.</summary>
public sealed class ManagedQueue<T> : IReadOnlyCollection<T>
{
    public LinkedList<T> List { get; } = new();

    public int Count => List.Count;

    public void Enqueue(T t) => List.AddLast(t);

    /// <summary>There must be one.</summary>
    public T Dequeue()
    {
        var first = Peek();
        List.RemoveFirst();
        return first;
    }

    /// <inheritdoc cref="Dequeue"/>
    public T Peek() => List.First!.Value;

    /// <returns>False if it is not there.</returns>
    public bool Remove(T t) => List.Remove(t);

    public void RemoveAllMatching(Func<T, bool> predicate)
    {
        for (var node = List.First; node != null; )
        {
            var next = node.Next;
            if (predicate(node.Value))
                List.Remove(node);
            node = next;
        }
    }

    public bool Contains(T t) => List.Contains(t);

    public void Clear() => List.Clear();

    public IEnumerator<T> GetEnumerator() => List.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
