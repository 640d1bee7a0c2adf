using Torvik.Controls;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Lets keys and gamepad choose the buttons that are there during play, once the player asks for it. That ends when he
/// walks on, presses "back" or a key of the game, or uses the pointer.
/// </summary>
/// <remarks>It comes before the belt of skills, which hears the same keys.</remarks>
[Order(-50)]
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
        // The pause, the map and the skills are there for a player who has only touched the cross in a fight, too.
        if (Buttons.Enabled && IsBackInGame())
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

    /// <summary>Whether a key was pressed that chooses and presses no buttons.</summary>
    private bool IsBackInGame() =>
        _input.Pad.TryGetPressed(out var button)
            && button is >= PadButton.LeftShoulder or PadButton.North or PadButton.West
        || _input.Keys.TryGetPressed(out var key) && key is >= Key.Digit0 and <= Key.Z;

    private bool IsLeaving() =>
        _input.WasBackPressed
        || _input.Keys.WasPressed(Key.Tab)
        || _input.Pointer.WasPressed
        || MainInput.Current.Player.Movement.ReadVector() != default;
}
