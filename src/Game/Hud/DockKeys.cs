using Torvik.Controls;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Lets keys and gamepad choose the buttons that are there during play, once the player asks for it. That ends when he
/// walks on, presses "back" or uses the pointer.
/// </summary>
[Order(-10)]
public sealed class DockKeys : Component
{
    private static readonly PadButton[] Cross = [PadButton.Up, PadButton.Right, PadButton.Down, PadButton.Left];

    private readonly InputState _input = InputState.Current;

    /// <summary>Moves through the buttons while it is enabled.</summary>
    public required ButtonFocus Buttons { get; init; }

    /// <summary>The mode of the screen in which the buttons are there.</summary>
    public required UiAnimState State { get; init; }

    protected override void OnCreate() => Buttons.Enabled = false;

    protected override void OnFrame()
    {
        // The start button also opens the pause from here.
        if (Buttons.Enabled && _input.Pad.WasPressed(PadButton.Start))
            Buttons.Enabled = false;
    }

    // The key for "back" must not reach the next listener, too.
    protected override void OnLateFrame()
    {
        if (Buttons.Enabled)
            Buttons.Enabled = State.IsActive && !IsLeaving();
        else if (State.IsActive && !_input.IsChoosing && !_input.IsTyping && IsAskedFor())
        {
            Buttons.Enabled = true;
            Buttons.ChooseFirst();
        }
    }

    private bool IsAskedFor()
    {
        foreach (var arm in Cross)
        {
            if (_input.Pad.WasPressed(arm))
                return true;
        }
        return _input.Keys.WasPressed(Key.Tab);
    }

    private bool IsLeaving() =>
        _input.WasBackPressed
        || _input.Keys.WasPressed(Key.Tab)
        || _input.Pointer.WasPressed
        || MainInput.Current.Player.Movement.ReadVector() != default;
}
