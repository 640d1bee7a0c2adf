namespace Torvik.Conditions;

/// <summary>
/// Does one thing while a condition is met and another while it isn't. Use a <see cref="ConditionGroup"/> for several
/// conditions.
/// </summary>
public abstract class ConditionComponent : Component
{
    public required Condition Condition { get; init; }

    protected override void OnCreate() => Condition.ValueChanged += CheckCondition;

    protected override void OnEnable() => CheckCondition();

    protected override void OnDestroy() => Condition.ValueChanged -= CheckCondition;

    /// <summary>Called when the condition is met, and also repeatedly while it is.</summary>
    protected abstract void OnConditionPassed();

    /// <inheritdoc cref="OnConditionPassed"/>
    protected virtual void OnConditionNotPassed() { }

    private void CheckCondition()
    {
        if (Condition.IsMet)
            OnConditionPassed();
        else
            OnConditionNotPassed();
    }
}
