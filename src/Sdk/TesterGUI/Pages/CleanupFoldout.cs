namespace Orlith.TesterGUI;

/// <summary>Brings back the state of a first start, and tests how the game ends.</summary>
public sealed class CleanupFoldout : ITesterGUIFoldout
{
    public string Name => "Cleanup";

    public void FillContent(ElementFactory factory)
    {
        factory.AddLabel(Application.Folders.Persistent);
        factory.AddConfirmation("Clear Persistent Data Path and Quit", ClearFolderAndQuit);
        factory.AddConfirmation(
            "Clear Player Prefs",
            () =>
            {
                Preferences.DeleteAll();
                factory.LogResult("All preferences are deleted. What the running game still holds comes back.");
            }
        );
        factory.AddConfirmation("CrashTest", Crash);
        factory.AddConfirmation("Quit", Application.Quit);
        factory.AddButton("Core Reinit", static () => Core.Deinitialize(static () => Core.Initialize()));
    }

    /// <summary>Throws on a thread of its own, where nothing catches it.</summary>
    internal static void Crash() =>
        new Thread(static () => throw new InvalidOperationException("This is a test crash, ignore.")).Start();

    /// <summary>
    /// Clears the folder after the game has ended, when its files are shut. Nothing is stored on the way there.
    /// </summary>
    private static void ClearFolderAndQuit()
    {
        var folder = Application.Folders.Persistent;
        Preferences.DeleteAll();
        Preferences.Save();
        Preferences.Store.Freeze();
        Game.Current.Ended += () => Clear(folder);
        Application.Quit();
    }

    /// <summary>Deletes what lies inside the folder. Links are deleted, not followed.</summary>
    private static void Clear(string folder)
    {
        foreach (var entry in new DirectoryInfo(folder).EnumerateFileSystemInfos())
        {
            try
            {
                if (entry is DirectoryInfo { LinkTarget: null } inner)
                    inner.Delete(recursive: true);
                else
                    entry.Delete();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine($"{entry} stays: {error.Message}");
            }
        }
    }
}
