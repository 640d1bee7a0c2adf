namespace Engine;

/// <summary>Hands something of the game to the user's other programs.</summary>
public static class Sharing
{
    /// <summary>Shows the file in its folder, from where it can go anywhere.</summary>
    /// <returns>False if there is no such file or nothing opened.</returns>
    public static bool ShareFile(string path) =>
        File.Exists(path) && Application.Shell.Open(Path.GetDirectoryName(Path.GetFullPath(path))!);

    /// <summary>Begins a mail with the text. The user chooses who gets it.</summary>
    public static bool ShareText(string subject, string text) =>
        Application.Shell.Open($"mailto:?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}");
}
