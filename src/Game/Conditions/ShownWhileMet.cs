namespace Torvik.Conditions;

/// <summary>Shows one thing once a condition is met, and another before that.</summary>
public sealed class ShownWhileMet : ConditionComponent
{
    public GameObject? Met { get; init; }
    public GameObject? NotMet { get; init; }

    protected override void OnConditionPassed() => Show(isMet: true);

    protected override void OnConditionNotPassed() => Show(isMet: false);

    private void Show(bool isMet)
    {
        Met.OrNull()?.Active = isMet;
        NotMet.OrNull()?.Active = !isMet;
    }
}
