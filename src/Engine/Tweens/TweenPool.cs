namespace Engine;

/// <summary>Runs of one kind that wait for their next use.</summary>
internal static class TweenPool<T>
    where T : TweenRun, new()
{
    private static readonly PerGame<Stack<TweenRun>> Spare = new(() => new());

    /// <summary>A run that ticks from the next frame on.</summary>
    public static T Take(float seconds, object? target)
    {
        var pool = Spare.Value;
        var run = pool.Count > 0 ? (T)pool.Pop() : new T { Pool = pool };
        run.Begin(seconds, target);
        TweenRunner.Main.Add(run);
        return run;
    }
}
