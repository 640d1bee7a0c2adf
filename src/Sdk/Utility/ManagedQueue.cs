using System.Collections;

namespace Orlith;

/// <summary>A queue from whose middle items may be removed, too.</summary>
public sealed class ManagedQueue<T> : IReadOnlyCollection<T>
{
    public LinkedList<T> List { get; } = new();

    public int Count => List.Count;

    public void Enqueue(T t) => List.AddLast(t);

    /// <summary>Removes the first item. The queue must not be empty.</summary>
    public T Dequeue()
    {
        var first = Peek();
        List.RemoveFirst();
        return first;
    }

    /// <inheritdoc cref="Dequeue"/>
    public T Peek() => List.First!.Value;

    /// <returns>False if the item isn't in the queue.</returns>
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
