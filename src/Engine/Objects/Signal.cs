using System.Collections;

namespace Engine;

/// <summary>
/// An authored list of calls: <c>OnOpened = { door.Open, () => lamp.Turn(true) }</c>. May be empty, never null.
/// </summary>
public sealed class Signal : IEnumerable<Action>
{
    private Action[] _calls = [];

    public int Count => _calls.Length;

    public void Add(Action call) => _calls = [.. _calls, call];

    public void Remove(Action call)
    {
        int index = Array.IndexOf(_calls, call);
        if (index >= 0)
            _calls = [.. _calls[..index], .. _calls[(index + 1)..]];
    }

    public void Clear() => _calls = [];

    /// <summary>
    /// Makes all calls in their order. One that fails is reported and does not keep the others from theirs.
    /// </summary>
    public void Raise()
    {
        foreach (var call in _calls)
            try
            {
                call();
            }
            catch (Exception error)
            {
                Game.Current.Report(error, call.Target);
            }
    }

    public IEnumerator<Action> GetEnumerator() => ((IEnumerable<Action>)_calls).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
