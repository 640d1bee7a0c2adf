namespace Torvik.Ui;

/// <summary>Changes the mode of the screen when the button on its object is clicked.</summary>
public sealed class ChangeUiAnimStateButton : Component
{
    private Button? _button;

    /// <summary>The new mode; null goes back to the last one.</summary>
    public UiAnimState? State { get; set; }

    protected override void OnCreate()
    {
        _button = Get<Button>();
        _button?.Clicked.Add(OnClicked);
    }

    protected override void OnDestroy() => _button?.Clicked.Remove(OnClicked);

    private void OnClicked()
    {
        if (State == null)
            UiAnimStateMachine.SetPreviousState();
        else
            State.ChangeAndRegister();
    }
}
