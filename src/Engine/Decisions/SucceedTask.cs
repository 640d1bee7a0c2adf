namespace Engine;

/// <summary>Succeeds when its child ends, however that went.</summary>
public sealed class SucceedTask : DecoratorTask
{
    protected override bool MayRun => !HasEndedChild;

    protected override TaskResult ResultAfterChild(TaskResult result) => TaskResult.Success;
}
