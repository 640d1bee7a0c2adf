namespace Engine;

/// <summary>Waits on the frame loop for tasks, also of code without a component.</summary>
public static class Frames
{
    public static Task Next(CancellationToken cancellation = default)
    {
        int frame = Time.Frame;
        return Until(() => Time.Frame > frame, cancellation);
    }

    /// <summary>Seconds of game time.</summary>
    public static Task Seconds(float seconds, CancellationToken cancellation = default)
    {
        double end = Time.Now + seconds - 1e-6;
        return Until(() => Time.Now >= end, cancellation);
    }

    public static Task RealSeconds(float seconds, CancellationToken cancellation = default)
    {
        double end = Time.RealNow + seconds - 1e-6;
        return Until(() => Time.RealNow >= end, cancellation);
    }

    /// <summary>Asks at once and then once a frame. A condition that holds already costs no frame.</summary>
    public static Task Until(Func<bool> test, CancellationToken cancellation = default)
    {
        if (cancellation.IsCancellationRequested)
            return Task.FromCanceled(cancellation);
        if (test())
            return Task.CompletedTask;
        var done = new TaskCompletionSource();
        _ = Game.Current.Routines.Start(Watch(test, done, cancellation));
        return done.Task;
    }

    /// <summary>For a task that nobody awaits: its error is reported, its cancellation is not.</summary>
    public static void Forget(this Task task) => _ = Watch(task);

    private static IEnumerator<Wait> Watch(Func<bool> test, TaskCompletionSource done, CancellationToken cancellation)
    {
        do
        {
            yield return Wait.Frame;
            if (cancellation.IsCancellationRequested)
            {
                done.TrySetCanceled(cancellation);
                yield break;
            }
        } while (!Holds(test, done));
        done.TrySetResult();
    }

    private static bool Holds(Func<bool> test, TaskCompletionSource done)
    {
        try
        {
            return test();
        }
        catch (Exception error)
        {
            return done.TrySetException(error);
        }
    }

    private static async Task Watch(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException) { }
        catch (Exception error)
        {
            Game.Current.Report(error, "task");
        }
    }
}
