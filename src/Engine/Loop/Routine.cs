namespace Engine;

/// <summary>The handle of a running routine.</summary>
public sealed class Routine
{
    internal readonly Component? Owner;
    internal Wait Wait;

    /// <summary>The frame in which the wait began.</summary>
    internal int Since;

    /// <summary>A delayed call, not a routine that somebody wrote.</summary>
    internal bool IsCall;

    private readonly Stack<IEnumerator<Wait>> _bodies = new(1);

    internal Routine(IEnumerator<Wait> body, Component? owner)
    {
        _bodies.Push(body);
        Owner = owner;
    }

    /// <summary>It came to its end, failed or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Leaves the body as it stands: started again, it goes on from there.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        Owner?.Routines?.Remove(this);
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Advance()
    {
        while (!IsDone)
        {
            var body = _bodies.Peek();
            if (!MoveNext(body))
            {
                _bodies.Pop();
                if (_bodies.Count == 0)
                    Stop();
                continue;
            }
            Wait = body.Current;
            if (Wait.Other is not IEnumerator<Wait> nested)
            {
                Since = Time.Frame;
                return;
            }
            _bodies.Push(nested);
        }
    }

    private bool MoveNext(IEnumerator<Wait> body)
    {
        try
        {
            return body.MoveNext();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, Owner);
            Stop();
            return false;
        }
    }
}
