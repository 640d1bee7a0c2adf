namespace Torvik.Ui;

/// <summary>Small functions that several screens need.</summary>
public static class UIUtils
{
    /// <summary>Whether the pointer is on the interface rather than on the world.</summary>
    public static bool IsPointerOverUiObject =>
        Canvases.Current.Pointers.Find(InputState.Current.Pointer.Position) is not null;

    public static void ColorImages(Image[] images, Color color)
    {
        foreach (var image in images)
            image.Color = color;
    }
}
