namespace Engine;

/// <summary>Fails when its child ends, however that went: something else can follow.</summary>
public sealed class FailTask : DecoratorTask
{
    protected override bool MayRun => !HasEndedChild;

    protected override TaskResult ResultAfterChild(TaskResult result) => TaskResult.Failure;
}
