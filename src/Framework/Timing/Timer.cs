namespace Velmora;

/// <summary>
/// Delayed, conditional and repeated calls of code that is no component. They end with the scene that was active when
/// the first of them was ordered. Seconds are game time unless a name says otherwise.
/// </summary>
public sealed class Timer : Component
{
    private static readonly PerGame<Timer?> Current = new();

    public static Timer Set
    {
        get
        {
            if (Current.Value.OrNull() is { } live)
                return live;

            var timer = new Timer();
            Game.Current.Scenes.Active.Add(new GameObject("Timer") { timer });
            return Current.Value = timer;
        }
    }

    /// <param name="update">Called in every frame until the time is over, the present one included.</param>
    public Routine Scaled(float time, Action? callback, Action? update = null) =>
        Run(CountDown(time, isReal: false, callback, update));

    public Routine Unscaled(float time, Action? callback, Action? update = null) =>
        Run(CountDown(time, isReal: true, callback, update));

    /// <summary>Calls back when the condition is true or the real time is up. 0 seconds are no limit.</summary>
    public Routine WaitFor(Func<bool> condition, Action? callback, Action? update = null, float maxTime = 0) =>
        Run(Await(condition, callback, update, maxTime));

    public Routine WaitForUpdate(Action callback) => Run(After(callback, Wait.Frame));

    public Routine WaitForNextFrame(Action callback) => Run(After(callback, Wait.Frame, Wait.Frame));

    public Routine WaitForEndOfFrame(Action callback) => Run(After(callback, Wait.EndOfFrame));

    public Routine WaitForEndOfNextFrame(Action callback) => Run(After(callback, Wait.EndOfFrame, Wait.EndOfFrame));

    public Routine WaitForFixedUpdate(Action callback) => Run(After(callback, Wait.PhysicsStep));

    public Routine WaitForPhysicOnEndOfFrame(Action callback) =>
        Run(After(callback, Wait.EndOfFrame, Wait.PhysicsStep));

    /// <summary>Repeats an action while the condition is true, beginning now.</summary>
    public Routine Loop(Func<bool> condition, float interval, Action? action, Action? callback = null) =>
        Run(Repeat(condition, interval, isReal: false, action, callback));

    public Routine LoopUnscaled(Func<bool> condition, float interval, Action? action, Action? callback = null) =>
        Run(Repeat(condition, interval, isReal: true, action, callback));

    /// <summary>Begins each step when the one before it is finished.</summary>
    public Routine RunEventSequence(Queue<TimerSequence> queue, Action? callback = null) =>
        Run(RunSteps(queue, callback));

    public void Stop(Routine? routine) => routine?.Stop();

    private static IEnumerator<Wait> CountDown(float time, bool isReal, Action? callback, Action? update)
    {
        for (var passed = 0f; passed < time; )
        {
            passed += isReal ? Time.RealDelta : Time.Delta;
            update?.Invoke();
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }

    private static IEnumerator<Wait> Await(Func<bool> condition, Action? callback, Action? update, float maxTime)
    {
        for (var passed = 0f; !condition(); )
        {
            update?.Invoke();
            passed += Time.RealDelta;
            if (maxTime > 0 && passed > maxTime)
            {
                GameLog.Current.Message("[Timer] Max Time Break");
                break;
            }
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }

    private static IEnumerator<Wait> After(Action callback, params Wait[] waits)
    {
        foreach (var wait in waits)
            yield return wait;
        callback();
    }

    private static IEnumerator<Wait> Repeat(
        Func<bool> condition,
        float interval,
        bool isReal,
        Action? action,
        Action? callback
    )
    {
        while (condition())
        {
            action?.Invoke();
            yield return isReal ? Wait.RealSeconds(interval) : Wait.Seconds(interval);
        }
        callback?.Invoke();
    }

    private static IEnumerator<Wait> RunSteps(Queue<TimerSequence> queue, Action? callback)
    {
        while (queue.TryDequeue(out var step))
        {
            step.Action();
            while (!step.IsFinished())
                yield return Wait.Frame;
        }
        callback?.Invoke();
    }
}

/// <summary>One step of a sequence: what begins it, and whether it is over.</summary>
public sealed record TimerSequence(Action Action, Func<bool> IsFinished);
