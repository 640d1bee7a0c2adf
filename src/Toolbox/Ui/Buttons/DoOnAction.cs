namespace Torvik.Ui;

/// <summary>Does something when the player means an action, such as "back", whatever control says it.</summary>
public sealed class DoOnAction : Component
{
    public required InputAction Action { get; init; }

    public Signal OnPerformed { get; init; } = [];

    /// <summary>Is clicked by it, if it can be used.</summary>
    public Button? ButtonToClick { get; init; }

    protected override void OnEnable() => Action.Performed += Do;

    protected override void OnDisable() => Action.Performed -= Do;

    private void Do(InputAction action)
    {
        OnPerformed.Raise();
        ButtonToClick.OrNull()?.Click();
    }
}
