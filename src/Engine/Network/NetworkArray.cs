using System.Collections;

namespace Engine;

/// <summary>
/// A row of values that is the same for all players of a match: the type of a
/// <see cref="NetworkedAttribute">[Networked]</see> property. Only its owner can change them.
/// </summary>
/// <typeparam name="T">Any type that a property can hold except texts, and structs of such values.</typeparam>
/// <param name="words">The words of each value.</param>
public sealed class NetworkArray<T>(
    NetworkBehaviour owner,
    int place,
    int length,
    int words,
    Func<NetworkBehaviour, int, T> read,
    Action<NetworkBehaviour, int, T> write
) : IReadOnlyList<T>
{
    public int Count => length;

    public T this[int index]
    {
        get => read(owner, PlaceOf(index));
        set => write(owner, PlaceOf(index), value);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < length; i++)
            yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private int PlaceOf(int index)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, length);
        return place + index * words;
    }
}
