/*
 * Turns one frame of an InputState into events in ImGui's queue. The public Tell sends keys,
 * modifiers, text, pointer position, buttons and wheel in that order, with two helpers for the
 * keys. Keys and buttons are sent only when they change, modifiers and position on every call as
 * they stand.
 */
using ImGuiNET;

namespace Engine.Desktop;

/// <summary>Tells the library what the tester has done since the last frame.</summary>
internal sealed class ImGuiInput
{
    /// <summary>
    /// Apart from the modifiers, a key missing here doesn't reach ImGui as a key, though what it
    /// types still arrives as text. The six letters serve the shortcuts for select all, copy,
    /// paste, cut, redo and undo.
    /// </summary>
    private static readonly (Key Key, ImGuiKey Native)[] Keys =
    [
        (Key.Tab, ImGuiKey.Tab),
        (Key.Left, ImGuiKey.LeftArrow),
        (Key.Right, ImGuiKey.RightArrow),
        (Key.Up, ImGuiKey.UpArrow),
        (Key.Down, ImGuiKey.DownArrow),
        (Key.PageUp, ImGuiKey.PageUp),
        (Key.PageDown, ImGuiKey.PageDown),
        (Key.Home, ImGuiKey.Home),
        (Key.End, ImGuiKey.End),
        (Key.Insert, ImGuiKey.Insert),
        (Key.Delete, ImGuiKey.Delete),
        (Key.Backspace, ImGuiKey.Backspace),
        (Key.Space, ImGuiKey.Space),
        (Key.Enter, ImGuiKey.Enter),
        (Key.KeypadEnter, ImGuiKey.KeypadEnter),
        (Key.Escape, ImGuiKey.Escape),
        (Key.A, ImGuiKey.A),
        (Key.C, ImGuiKey.C),
        (Key.V, ImGuiKey.V),
        (Key.X, ImGuiKey.X),
        (Key.Y, ImGuiKey.Y),
        (Key.Z, ImGuiKey.Z),
    ];

    /// <summary>
    /// The index is ImGui's own number of the button: 0 left, 1 right, 2 middle. Another order
    /// would swap them.
    /// </summary>
    private static readonly MouseButton[] MouseButtons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    public void Tell(ImGuiIOPtr state, InputState input)
    {
        foreach (var (key, native) in Keys)
            Tell(state, native, input.Keys.WasPressed(key), input.Keys.WasReleased(key));
        TellModifier(state, input, ImGuiKey.ImGuiMod_Ctrl, Key.LeftControl, Key.RightControl);
        TellModifier(state, input, ImGuiKey.ImGuiMod_Shift, Key.LeftShift, Key.RightShift);
        TellModifier(state, input, ImGuiKey.ImGuiMod_Alt, Key.LeftAlt, Key.RightAlt);
        if (input.Text.Length > 0)
            state.AddInputCharactersUTF8(input.Text);

        // The position goes ahead of the buttons, because ImGui takes events in order and a click
        // must land where the pointer is now.
        state.AddMousePosEvent(input.Pointer.Position.X, input.Pointer.Position.Y);
        for (var i = 0; i < MouseButtons.Length; i++)
        {
            if (input.Mouse.WasPressed(MouseButtons[i]))
                state.AddMouseButtonEvent(i, true);
            if (input.Mouse.WasReleased(MouseButtons[i]))
                state.AddMouseButtonEvent(i, false);
        }
        if (input.Scroll != default)
            state.AddMouseWheelEvent(input.Scroll.X, input.Scroll.Y);
    }

    /// <summary>
    /// Both sides count as one modifier, so letting go of the left Ctrl while the right is held
    /// doesn't end it.
    /// </summary>
    private static void TellModifier(ImGuiIOPtr state, InputState input, ImGuiKey native, Key left, Key right) =>
        state.AddKeyEvent(native, input.Keys.IsDown(left) || input.Keys.IsDown(right));

    private static void Tell(ImGuiIOPtr state, ImGuiKey native, bool wasPressed, bool wasReleased)
    {
        // A short press is pressed and let go in one frame; the library spreads it over two.
        if (wasPressed)
            state.AddKeyEvent(native, true);
        // The release has to follow the press. The other way round, a short tap would leave the
        // key held down.
        if (wasReleased)
            state.AddKeyEvent(native, false);
    }
}
