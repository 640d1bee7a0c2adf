namespace Torvik.Conditions;

/// <summary>Destroys its object as soon as a condition is met.</summary>
public sealed class ConditionDestroyer : ConditionComponent
{
    protected override void OnConditionPassed() => GameObject.Destroy();
}
