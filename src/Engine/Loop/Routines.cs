namespace Engine;

internal enum WaitKind
{
    Frame,
    PhysicsStep,
    EndOfFrame,
}

/// <summary>What a routine yields: default is the next frame.</summary>
public readonly struct Wait
{
    internal readonly WaitKind Kind;
    internal readonly double At;
    internal readonly bool Real;
    internal readonly object? Until;

    Wait(WaitKind kind, double at = 0, bool real = false, object? until = null)
    {
        Kind = kind;
        At = at;
        Real = real;
        Until = until;
    }

    public static Wait Frame => default;
    public static Wait PhysicsStep => new(WaitKind.PhysicsStep);
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    public static Wait Seconds(float s) => new(WaitKind.Frame, Time.Now + s);

    public static Wait RealSeconds(float s) => new(WaitKind.Frame, Time.RealNow + s, true);

    public static Wait Until_(Func<bool> test) => new(WaitKind.Frame, until: test);

    public static Wait For(Routine r) => new(WaitKind.Frame, until: r);

    public static Wait For(Task t) => new(WaitKind.Frame, until: t);

    public static Wait For(IEnumerator<Wait> nested) => new(WaitKind.Frame, until: nested);

    internal bool Ready =>
        Until switch
        {
            null => (Real ? Time.RealNow : Time.Now) >= At - 1e-6,
            Func<bool> f => f(),
            Routine r => r.IsDone,
            Task t => t.IsCompleted,
            _ => true,
        };
}

public sealed class Routine
{
    internal readonly Stack<IEnumerator<Wait>> Bodies = new(1);
    internal readonly Component? Owner;
    internal Wait Wait;
    internal int Since;
    internal bool IsCall;

    internal Routine(IEnumerator<Wait> body, Component? owner)
    {
        Bodies.Push(body);
        Owner = owner;
    }

    public bool IsDone { get; private set; }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        Owner?.Routines?.Remove(this);
    }

    /// <summary>Runs to the next wait. Stopping does not dispose the iterator, so it can be started again where it stopped.</summary>
    internal void Advance()
    {
        while (!IsDone)
        {
            var body = Bodies.Peek();
            bool more;
            try
            {
                more = body.MoveNext();
            }
            catch (Exception e)
            {
                Game.Current.Report(e, Owner);
                Stop();
                return;
            }
            if (!more)
            {
                Bodies.Pop();
                if (Bodies.Count == 0)
                {
                    Stop();
                    return;
                }
                continue;
            }
            Wait = body.Current;
            Since = Time.Frame;
            if (Wait.Until is IEnumerator<Wait> nested)
            {
                Bodies.Push(nested);
                continue;
            }
            return;
        }
    }
}

public sealed class Routines
{
    readonly List<Routine>[] _lists =
    [
        [],
        [],
        [],
    ];

    public Routine Start(IEnumerator<Wait> body, Component? owner = null)
    {
        var r = new Routine(body, owner);
        if (owner is not null)
        {
            if (!owner.GameObject.IsActive)
                throw new InvalidOperationException($"{owner} is not active: it cannot run a routine.");
            (owner.Routines ??= []).Add(r);
        }
        r.Advance();
        if (!r.IsDone)
            _lists[(int)r.Wait.Kind].Add(r);
        return r;
    }

    public Routine Later(float seconds, Action call)
    {
        static IEnumerator<Wait> R(float s, Action c)
        {
            yield return Wait.Seconds(s);
            c();
        }
        return Start(R(seconds, call));
    }

    internal void Resume(WaitKind kind)
    {
        var list = _lists[(int)kind];
        int n = list.Count,
            kept = 0;
        for (int i = 0; i < n; i++)
        {
            var r = list[i];
            if (!r.IsDone && (kind != WaitKind.Frame || r.Since < Time.Frame) && r.Wait.Ready)
                r.Advance();
            if (r.IsDone)
                continue;
            if (r.Wait.Kind == kind)
                list[kept++] = r;
            else
                _lists[(int)r.Wait.Kind].Add(r);
        }
        list.RemoveRange(kept, n - kept);
    }
}

/// <summary>Awaits on the frame loop for code without a component.</summary>
public static class Frames
{
    public static Task Next(CancellationToken stop = default)
    {
        int f = Time.Frame;
        return Until(() => Time.Frame > f, stop);
    }

    public static Task Seconds(float s, CancellationToken stop = default)
    {
        double at = Time.Now + s;
        return Until(() => Time.Now >= at - 1e-6, stop);
    }

    public static Task Until(Func<bool> test, CancellationToken stop = default)
    {
        if (stop.IsCancellationRequested)
            return Task.FromCanceled(stop);
        if (test())
            return Task.CompletedTask;
        var done = new TaskCompletionSource();
        Game.Current.Routines.Start(R(test, stop, done));
        return done.Task;
        static IEnumerator<Wait> R(Func<bool> test, CancellationToken stop, TaskCompletionSource done)
        {
            do
            {
                yield return default;
                if (stop.IsCancellationRequested)
                {
                    done.TrySetCanceled(stop);
                    yield break;
                }
            } while (!test());
            done.TrySetResult();
        }
    }

    /// <summary>Start and forget; errors are reported, cancellation is silent.</summary>
    public static async void Forget(this Task t)
    {
        try
        {
            await t;
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            Game.Current.Report(e, "async");
        }
    }
}
