namespace Engine;

/// <summary>Runs its child again and again, once a frame at most.</summary>
public sealed class RepeatTask : DecoratorTask
{
    private int _done;
    private bool _hasFailed;

    /// <summary>How often the child runs; 0 is for ever.</summary>
    public int Times { get; set; }
    public bool UntilFailure { get; set; }

    protected override bool MayRun => (Times == 0 || _done < Times) && !(UntilFailure && _hasFailed);

    protected override void OnStart()
    {
        _done = 0;
        _hasFailed = false;
    }

    protected override void OnChildEnded(int child, TaskResult result)
    {
        _done++;
        _hasFailed = result == TaskResult.Failure;
    }
}
