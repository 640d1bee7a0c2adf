namespace Engine;

/// <summary>Runs its children in order until one ends with a certain result.</summary>
public abstract class OrderedTask(TaskResult last) : CompositeTask
{
    private int _next;
    private bool _isOver;

    protected override bool MayRun => _next < Children.Count && !_isOver;
    protected override int ChildToRun => _next;

    protected override void OnStart() => OnAborted(0);

    protected override void OnChildEnded(int child, TaskResult result)
    {
        _next = child + 1;
        _isOver = result == last;
    }

    protected override void OnAborted(int child)
    {
        _next = child;
        _isOver = false;
    }
}

/// <summary>Does one thing after the other until one fails.</summary>
public sealed class SequenceTask() : OrderedTask(TaskResult.Failure)
{
    protected override TaskResult ResultWithoutChild => TaskResult.Success;
}

/// <summary>Tries one thing after the other until one succeeds.</summary>
public sealed class SelectorTask() : OrderedTask(TaskResult.Success)
{
    protected override TaskResult ResultWithoutChild => TaskResult.Failure;
}
