namespace Torvik.Ui;

/// <summary>Raises a signal when the player gives a command such as "back", whichever control is used.</summary>
public sealed class DoOnAction : Component
{
    public required InputAction Action { get; init; }

    public Signal OnPerformed { get; init; } = [];

    /// <summary>A button that is clicked, too, if it can be used.</summary>
    public Button? ButtonToClick { get; init; }

    protected override void OnEnable() => Action.Performed += Do;

    protected override void OnDisable() => Action.Performed -= Do;

    private void Do(InputAction action)
    {
        OnPerformed.Raise();
        ButtonToClick.OrNull()?.Click();
    }
}
