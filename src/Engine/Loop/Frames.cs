namespace Engine;

/// <summary>Waits on the frame loop for tasks, also of code without a component.</summary>
public static class Frames
{
    private const double Tolerance = 1e-6;

    public static Task Next(CancellationToken cancellation = default) =>
        Add(new FrameWait(cancellation) { AfterFrame = Time.Frame });

    /// <summary>Waits for seconds of game time. 0 or less costs no frame.</summary>
    public static Task Seconds(float seconds, CancellationToken cancellation = default) =>
        seconds <= 0 ? Passed(cancellation) : Add(new FrameWait(cancellation) { At = Time.Now + seconds - Tolerance });

    public static Task RealSeconds(float seconds, CancellationToken cancellation = default) =>
        seconds <= 0
            ? Passed(cancellation)
            : Add(new FrameWait(cancellation) { RealAt = Time.RealNow + seconds - Tolerance });

    /// <summary>
    /// Checks the condition at once and then once a frame. If it is true already, this costs no frame.
    /// </summary>
    public static Task Until(Func<bool> test, CancellationToken cancellation = default) =>
        cancellation.IsCancellationRequested || test()
            ? Passed(cancellation)
            : Add(new FrameWait(cancellation) { Test = test, AfterFrame = Time.Frame });

    /// <summary>For a task that is not awaited: its error is reported, its cancellation is not.</summary>
    public static void Forget(this Task task)
    {
        if (!task.IsCompletedSuccessfully)
            task.GetAwaiter().OnCompleted(() => ReportErrorOf(task));
    }

    /// <inheritdoc cref="Forget(Task)"/>
    public static void Forget<T>(this ValueTask<T> task)
    {
        if (!task.IsCompletedSuccessfully)
            task.AsTask().Forget();
    }

    private static Task Add(FrameWait wait) =>
        wait.Cancellation.IsCancellationRequested ? Passed(wait.Cancellation) : Game.Current.Waits.Add(wait);

    private static Task Passed(CancellationToken cancellation) =>
        cancellation.IsCancellationRequested ? Task.FromCanceled(cancellation) : Task.CompletedTask;

    private static void ReportErrorOf(Task task)
    {
        if (task.Exception?.InnerException is not { } error)
            return;
        if (Game.Running)
            Game.Current.Report(error, "task");
        else
            GameLog.Current.Exception(error, "task");
    }
}
