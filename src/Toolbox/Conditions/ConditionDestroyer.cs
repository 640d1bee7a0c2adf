namespace Torvik.Conditions;

/// <summary>Takes its object away for good as soon as a condition is met.</summary>
public sealed class ConditionDestroyer : ConditionComponent
{
    protected override void OnConditionPassed() => GameObject.Destroy();
}
