namespace Torvik.Conditions;

/// <summary>
/// Activates its object only while a condition is met. The object has to be active at first, or the condition is never
/// asked.
/// </summary>
public sealed class ConditionActivator : ConditionComponent
{
    protected override void OnConditionPassed() => GameObject.Active = true;

    protected override void OnConditionNotPassed() => GameObject.Active = false;
}
