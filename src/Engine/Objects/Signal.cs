using System.Collections;

namespace Engine;

/// <summary>An authored list of calls: new Signal { door.Open, () => lamp.Turn(true) }. Never null, may be empty.</summary>
public sealed class Signal : IEnumerable<Action>
{
    internal Action[] Calls = [];

    public void Add(Action call) => Calls = [.. Calls, call];

    public void Remove(Action call)
    {
        int i = Array.IndexOf(Calls, call);
        if (i >= 0)
            Calls = [.. Calls[..i], .. Calls[(i + 1)..]];
    }

    public void Clear() => Calls = [];

    public void Raise()
    {
        foreach (var c in Calls)
            try
            {
                c();
            }
            catch (Exception e)
            {
                Game.Current.Report(e, c.Target);
            }
    }

    public IEnumerator<Action> GetEnumerator() => ((IEnumerable<Action>)Calls).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public sealed class Signal<T> : IEnumerable<Action<T>>
{
    internal Action<T>[] Calls = [];

    public void Add(Action<T> call) => Calls = [.. Calls, call];

    public void Remove(Action<T> call)
    {
        int i = Array.IndexOf(Calls, call);
        if (i >= 0)
            Calls = [.. Calls[..i], .. Calls[(i + 1)..]];
    }

    public void Raise(T value)
    {
        foreach (var c in Calls)
            try
            {
                c(value);
            }
            catch (Exception e)
            {
                Game.Current.Report(e, c.Target);
            }
    }

    public IEnumerator<Action<T>> GetEnumerator() => ((IEnumerable<Action<T>>)Calls).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
