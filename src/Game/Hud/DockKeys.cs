using Torvik.Controls;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Leads keys and gamepad to the buttons that are there during play, once the player asks for it. Whoever walks on, turns
/// back or takes the pointer is done with them.
/// </summary>
[Order(-10)]
public sealed class DockKeys : Component
{
    private static readonly PadButton[] Cross = [PadButton.Up, PadButton.Right, PadButton.Down, PadButton.Left];

    private readonly InputState _input = InputState.Current;

    /// <summary>Goes through the buttons while it is enabled.</summary>
    public required ButtonFocus Buttons { get; init; }

    /// <summary>The mode of the screen in which they are there.</summary>
    public required UiAnimState State { get; init; }

    protected override void OnCreate() => Buttons.Enabled = false;

    protected override void OnFrame()
    {
        // The pause opens from here, too.
        if (Buttons.Enabled && _input.Pad.WasPressed(PadButton.Start))
            Buttons.Enabled = false;
    }

    // The key that turns back must not reach the next listener, too.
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
