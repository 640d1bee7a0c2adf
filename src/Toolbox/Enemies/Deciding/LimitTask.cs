namespace Torvik.Enemies.Deciding;

/// <summary>Lets an enemy do something only a certain number of times in its life. After that the task fails.</summary>
public sealed class LimitTask : DecoratorTask
{
    private int _done;
    private bool _mayRun;

    public int MaxExecutions { get; init; } = 1;

    protected override bool MayRun => _mayRun && !HasEndedChild;
    protected override TaskResult ResultWithoutChild => TaskResult.Failure;

    protected override void OnWake() => Need<Enemy>().StatsApplied += () => _done = 0;

    protected override void OnStart()
    {
        _mayRun = _done < MaxExecutions;
        if (_mayRun)
            _done++;
    }
}
