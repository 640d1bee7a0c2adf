/*
 * Copies the drawn frame into an image and exports it in the format that the path's extension
 * names; a failure is only reported, not thrown.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Writes what is on the screen to a file.</summary>
internal static class ScreenPicture
{
    public static void Save(string path)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        var image = Raylib.LoadImageFromScreen();
        var saved = Raylib.ExportImage(image, path);
        // The pixels lie in native memory, which the garbage collector doesn't free.
        Raylib.UnloadImage(image);
        if (!saved)
            Console.Error.WriteLine($"The picture {path} could not be written.");
    }
}
