using System.Collections;

namespace Orlith.TesterGUI;

/// <summary>Keeps the latest values: each new one takes the place of the oldest.</summary>
/// <param name="length">The number of places. They are there from the beginning on, though they are empty.</param>
public class Buffer<T>(int length) : IReadOnlyList<T>
{
    private readonly T?[] _values = new T?[Math.Max(1, length)];
    private int _writeIndex;

    public int Length => _values.Length;

    /// <summary>The number of values that were added and are still there.</summary>
    public int Count { get; private set; }

    public T? LastAddedValue { get; private set; }

    /// <summary>
    /// The value at this place, from 0 for the oldest. Beyond either end it goes round: once the buffer is full, -1 is
    /// the newest.
    /// </summary>
    public T this[int index]
    {
        get
        {
            var place = (index + (Count == Length ? _writeIndex : 0)) % Length;
            return _values[place < 0 ? place + Length : place]!;
        }
    }

    public void Add(T value)
    {
        LastAddedValue = _values[_writeIndex] = value;
        _writeIndex = (_writeIndex + 1) % Length;
        Count = Math.Min(Count + 1, Length);
    }

    public virtual void Clear()
    {
        Array.Clear(_values);
        _writeIndex = Count = 0;
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < Count; i++)
            yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
