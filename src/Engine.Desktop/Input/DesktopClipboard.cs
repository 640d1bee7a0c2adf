using Raylib_cs;

namespace Engine.Desktop;

internal sealed class DesktopClipboard : IClipboard
{
    public string Text
    {
        // The clipboard has no text while it is empty or holds a picture.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
