namespace Engine;

/// <summary>Succeeds when its child fails, and the other way round.</summary>
public sealed class InvertTask : DecoratorTask
{
    protected override bool MayRun => !HasEndedChild;

    protected override TaskResult ResultAfterChild(TaskResult result) =>
        result switch
        {
            TaskResult.Success => TaskResult.Failure,
            TaskResult.Failure => TaskResult.Success,
            _ => result,
        };
}
