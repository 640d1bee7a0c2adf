namespace Engine;

/// <summary>Runs its first child again and again, or the second one when a value is true by then.</summary>
public sealed class SwitchTask : CompositeTask
{
    public required Shared<bool> TakesSecond { get; set; }

    protected override int ChildToRun => TakesSecond.Value ? 1 : 0;
}
