/*
 * Turns the keys of a frame into one edit of the text at most. Apply tries the cursor and deletion
 * keys first, and asks ApplyClipboard only if none of them was typed while Control or Super is
 * down. InputField draws its text anew when the result is true.
 */
namespace Engine;

/// <summary>The keys that every text field knows.</summary>
internal static class FieldKeys
{
    /// <returns>Whether one of these keys was used.</returns>
    public static bool Apply(TextEditor editor, InputState input)
    {
        var keys = input.Keys;
        var select = keys.IsDown(Key.LeftShift) || keys.IsDown(Key.RightShift);
        // Super counts as Control, so Command+C copies on a Mac.
        var control =
            keys.IsDown(Key.LeftControl)
            || keys.IsDown(Key.RightControl)
            || keys.IsDown(Key.LeftSuper)
            || keys.IsDown(Key.RightSuper);

        // The first match wins: if Left and Delete are typed in one frame, only the cursor moves.
        if (keys.WasTyped(Key.Left))
            editor.Move(forward: false, control, select);
        else if (keys.WasTyped(Key.Right))
            editor.Move(forward: true, control, select);
        else if (keys.WasTyped(Key.Home))
            editor.MoveTo(0, select);
        else if (keys.WasTyped(Key.End))
            editor.MoveTo(editor.Text.Length, select);
        else if (keys.WasTyped(Key.Backspace))
            editor.Delete(forward: false, control);
        else if (keys.WasTyped(Key.Delete))
            editor.Delete(forward: true, control);
        else
            return control && ApplyClipboard(editor, input);
        return true;
    }

    private static bool ApplyClipboard(TextEditor editor, InputState input)
    {
        // Without a selection, or in a password, C and X end in false and change neither text nor
        // clipboard.
        var mayCopy = editor.HasSelection && editor.Kind != TextKind.Password;
        // On a French keyboard the A is at another place, and on Dvorak's the other three are.
        var letter = input.Keys.TryGetPressed(out var key) ? input.ReadKey(key) : "";
        if (letter == "A")
            editor.SelectAll();
        else if (letter == "V")
            editor.Insert(input.Clipboard.Text);
        else if (letter == "C" && mayCopy)
            input.Clipboard.Text = editor.Selection;
        else if (letter == "X" && mayCopy)
        {
            // Copied first, because the deletion takes the selection away.
            input.Clipboard.Text = editor.Selection;
            editor.Delete(forward: true);
        }
        else
            return false;

        return true;
    }
}
