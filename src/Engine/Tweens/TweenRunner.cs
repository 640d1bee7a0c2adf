namespace Engine;

/// <summary>Moves all tweens once a frame, before the components.</summary>
internal sealed class TweenRunner
{
    private static readonly PerGame<TweenRunner> Only = new(() => new());

    private readonly List<TweenRun> _runs = [];

    public static TweenRunner Main => Only.Value;

    /// <summary>The random numbers of shakes: the same game shakes the same way each time.</summary>
    public Random Random { get; } = new(1);

    public void Add(TweenRun run)
    {
        run.BornFrame = Time.Frame;
        _runs.Add(run);
    }

    /// <summary>Moves all tweens. Those that began in this frame show their beginning in it.</summary>
    public void Advance()
    {
        var count = _runs.Count;
        for (var i = 0; i < count; i++)
        {
            var run = _runs[i];
            if (!run.IsDead && !run.IsOwned && run.BornFrame != Time.Frame)
                Advance(run);
        }
        Sweep();
    }

    public void KillAll(object target, bool complete)
    {
        var count = _runs.Count;
        for (var i = 0; i < count; i++)
        {
            var run = _runs[i];
            if (run.IsDead || run.IsOwned || run.Target != target && run.Owner != target)
                continue;

            if (complete)
                run.Complete();
            else
                run.Kill();
        }
    }

    private static void Advance(TweenRun run)
    {
        try
        {
            run.Advance(run.Unscaled ? Time.RealDelta : Time.Delta);
        }
        catch (Exception error)
        {
            // A value that can't be read or written once can't be in the next frame either.
            Game.Current.Report(error, run.Target ?? "tween");
            run.Kill();
        }
    }

    private void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < _runs.Count; i++)
        {
            var run = _runs[i];
            if (run.IsOwned)
                continue; // its sequence gives it back
            if (run.IsDead)
                run.Recycle();
            else
                _runs[kept++] = run;
        }
        _runs.RemoveRange(kept, _runs.Count - kept);
    }
}
