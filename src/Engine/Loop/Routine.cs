namespace Engine;

/// <summary>The handle of a running routine.</summary>
public sealed class Routine
{
    internal readonly Component? Owner;
    internal Wait Wait;

    /// <summary>The frame in which the wait began.</summary>
    internal int Since;

    /// <summary>True for a delayed call, false for a routine that was written as one.</summary>
    internal bool IsCall;

    private readonly Stack<IEnumerator<Wait>> _bodies = new(1);
    private bool _isRunning;
    private bool _isAbandoned;

    internal Routine(IEnumerator<Wait> body, Component? owner)
    {
        _bodies.Push(body);
        Owner = owner;
    }

    /// <summary>True once it came to its end, failed or was stopped.</summary>
    public bool IsDone { get; private set; }

    internal bool HasFailed { get; private set; }

    internal bool IsDue => !IsDone && Since < Time.Frame && Wait.IsOver(Game.Current.Clock);

    /// <summary>Leaves the body as it is. When the body is started again, it goes on from there.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        Owner?.Routines?.Remove(this);
    }

    /// <summary>Stops it for good: its bodies let go of what they hold, the innermost first.</summary>
    internal void Abandon()
    {
        Stop();
        _isAbandoned = true;
        // A body that brings about its own end lets go when it comes to its next wait.
        if (!_isRunning)
            LetGo();
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Advance()
    {
        if (Wait.Other is Task { Exception: { } failure })
            Game.Current.Report(failure.InnerException!, Owner);
        _isRunning = true;
        RunToWait();
        _isRunning = false;
        if (_isAbandoned)
            LetGo();
    }

    private void RunToWait()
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
            HasFailed = true;
            Stop();
            return false;
        }
    }

    private void LetGo()
    {
        while (_bodies.TryPop(out var body))
            try
            {
                body.Dispose();
            }
            catch (Exception error)
            {
                Game.Current.Report(error, Owner);
            }
    }
}
