namespace Torvik.Conditions;

/// <summary>Its object is there only while a condition is met. It has to be active at first, or nothing asks.</summary>
public sealed class ConditionActivator : ConditionComponent
{
    protected override void OnConditionPassed() => GameObject.Active = true;

    protected override void OnConditionNotPassed() => GameObject.Active = false;
}
