namespace Torvik.Conditions;

/// <summary>Makes its calls once, as soon as a condition is met.</summary>
public sealed class ConditionGroupAction : ConditionComponent
{
    public Signal OnConditionsMet { get; init; } = [];

    // The calls may change conditions themselves, so it has to be over before them.
    protected override void OnConditionPassed()
    {
        if (!this.Exists())
            return;

        Destroy();
        OnConditionsMet.Raise();
    }
}
