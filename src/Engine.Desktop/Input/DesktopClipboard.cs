using Raylib_cs;

namespace Engine.Desktop;

internal sealed class DesktopClipboard : IClipboard
{
    public string Text
    {
        // It has none while it is empty or holds a picture.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
