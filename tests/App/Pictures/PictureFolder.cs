/*
 * Climbs from the program's folder to the nearest one named artifacts, and stays at the start if
 * there is none.
 */
namespace Torvik.App.Tests;

/// <summary>The folder artifacts/pictures of the repository.</summary>
public static class PictureFolder
{
    public static readonly string Path = Find();

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && folder.Name != "artifacts")
            folder = folder.Parent;
        // The full name is needed because Path alone means the field above.
        return System.IO.Path.Combine(folder?.FullName ?? AppContext.BaseDirectory, "pictures");
    }
}
