namespace Torvik.Conditions;

/// <summary>
/// Does one thing while a condition is met and another while it isn't. Several conditions make a <see cref="ConditionGroup"/>.
/// </summary>
public abstract class ConditionComponent : Component
{
    public required Condition Condition { get; init; }

    protected override void OnCreate() => Condition.ValueChanged += CheckCondition;

    protected override void OnEnable() => CheckCondition();

    protected override void OnDestroy() => Condition.ValueChanged -= CheckCondition;

    /// <summary>Called again and again as long as it is so, too.</summary>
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
