namespace Torvik.Conditions;

/// <summary>Shows one thing once a condition is met, and another before.</summary>
public sealed class ShownWhileMet : Component
{
    public required Condition Condition { get; init; }
    public GameObject? Met { get; init; }
    public GameObject? NotMet { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Condition.ValueChanged += Show;
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Condition.ValueChanged -= Show;
    }

    private void Show()
    {
        var isMet = Condition.IsMet;
        Met.OrNull()?.Active = isMet;
        NotMet.OrNull()?.Active = !isMet;
    }
}
