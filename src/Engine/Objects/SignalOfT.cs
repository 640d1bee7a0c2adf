/*
 * Keeps the calls in an array that Add, Remove and Clear replace and never change in place, so a
 * Raise or an enumeration under way finishes over the array it began with.
 */
using System.Collections;

namespace Engine;

/// <summary>An authored list of calls that get a value.</summary>
public sealed class Signal<T> : IEnumerable<Action<T>>
{
    private Action<T>[] _calls = [];

    public int Count => _calls.Length;

    public void Add(Action<T> call) => _calls = [.. _calls, call];

    /// <summary>For calls that need no value.</summary>
    public void Add(Action call) => Add(_ => call());

    /// <summary>
    /// Takes out the first equal entry only: a call that was added twice still runs once. Delegates
    /// are equal if target and method are; an unknown call changes nothing.
    /// </summary>
    public void Remove(Action<T> call)
    {
        int index = Array.IndexOf(_calls, call);
        if (index >= 0)
            _calls = [.. _calls[..index], .. _calls[(index + 1)..]];
    }

    public void Clear() => _calls = [];

    /// <inheritdoc cref="Signal.Raise"/>
    public void Raise(T value)
    {
        foreach (var call in _calls)
            try
            {
                call(value);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, call.Target);
            }
    }

    public IEnumerator<Action<T>> GetEnumerator() => ((IEnumerable<Action<T>>)_calls).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
