namespace Torvik.Ui;

/// <summary>Shows the key that does the same as a button, or the gamepad's button while the player uses that.</summary>
public sealed class KeySign : Component
{
    private readonly InputState _input = InputState.Current;

    public required GameObject OnKeyboard { get; init; }
    public required GameObject OnPad { get; init; }

    protected override void OnEnable() => Show();

    protected override void OnFrame() => Show();

    private void Show() => (OnKeyboard.Active, OnPad.Active) = (!_input.IsPadInHand, _input.IsPadInHand);
}
