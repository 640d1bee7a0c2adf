namespace Torvik.Conditions;

/// <summary>Lets a tree of tasks ask a condition of the game.</summary>
public sealed class CheckCondition : ConditionTask
{
    public required Condition ConditionToCheck { get; init; }

    protected override TaskResult OnUpdate() => ConditionToCheck.IsMet ? TaskResult.Success : TaskResult.Failure;
}
