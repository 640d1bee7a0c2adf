/*
 * Controls the recording of the log and loads log files into the console. The buttons act on the
 * service's ConsoleLog: its Recorder writes the file, and its File property decides whether an
 * opened file or the live log is shown. Update keeps the buttons in step with both. A click on a
 * listed file goes through Open to Read, which turns its lines into messages.
 */
namespace Orlith.TesterGUI;

/// <summary>Records the log into files, and shows such files in the console.</summary>
[DefaultVisibility(false)]
public sealed class ConsoleLogReplayFoldout : ITesterGUIFoldout
{
    private const string Pattern = "*.log";
    private const int Many = 10;

    /// <summary>Links may lead out of the game's folder.</summary>
    private static readonly EnumerationOptions Inside = new()
    {
        RecurseSubdirectories = true,
        AttributesToSkip = FileAttributes.ReparsePoint,
    };

    public string Name => "Console Log Files";

    public void FillContent(ElementFactory factory)
    {
        var service = (TesterGUIService)Core.GetService<ITesterGUIService>()!;
        var console = service.Console;
        factory.AddLabel("Record control");
        var row = factory.AddRow();
        var recordAll = row.AddButton("Save current and record", () => Record(true));
        var record = row.AddButton("Record from now on", () => Record(false));
        var stop = row.AddButton("Stop and back to live", Stop);
        var marker = row.AddButton(
            "Log a marker",
            static () => GameLog.Current.Message($"[Manual log marker placed] {DateTime.Now}")
        );
        // The live messages were collected all along, so setting File to null is enough to show
        // them again.
        var live = row.AddButton("Switch to live console", () => console.File = null);
        recordAll.Color = record.Color = UIStyles.ConfirmColor;
        live.Color = UIStyles.CancelColor;
        // Repeated, because the recorder can also be stopped elsewhere, as ConsoleLog does when
        // the game quits. The call below sets the buttons without waiting for the first turn.
        factory.Content.Every(.1, Update);
        Update();
        // The list starts open with up to 9 files and closed from 10 on. ListFiles searches again
        // by itself when it fills the part.
        factory.AddSubFactory("Log files", ListFiles).IsOpen = FindFiles().Length < Many;

        void Record(bool withPrevious)
        {
            service.DisplayStatus(console.Recorder.Start(withPrevious));
            GameLog.Current.Message("Started writing log");
        }

        void Stop()
        {
            service.DisplayStatus(console.Recorder.Stop());
            // Leaves an opened file too, as the button's text promises.
            console.File = null;
        }

        void Update()
        {
            recordAll.IsEnabled = record.IsEnabled = !console.Recorder.IsRecording;
            stop.IsEnabled = marker.IsEnabled = console.Recorder.IsRecording;
            live.IsEnabled = console.File != null;
        }

        void ListFiles(ElementFactory part)
        {
            var files = FindFiles();
            foreach (var file in files)
                part.AddButton(Path.GetFileName(file), () => Open(file));
            part.AddLabel($"Found {files.Length} {Pattern} files in {Application.Folders.Persistent}");
        }

        void Open(string file)
        {
            // If reading fails, the console keeps what it shows, be it the live log or an earlier
            // file.
            if (Read(file) is not { } lines)
            {
                service.DisplayStatus($"{Path.GetFileName(file)} can't be read");
                return;
            }
            console.File = lines;
            service.DisplayStatus($"Loading {file}");
        }
    }

    /// <summary>
    /// Sorts by whole path, so files of one folder stay together although the buttons show only
    /// names. Ordinal order puts 10.log before 9.log.
    /// </summary>
    private static string[] FindFiles() =>
        [.. Directory.GetFiles(Application.Folders.Persistent, Pattern, Inside).Order(StringComparer.Ordinal)];

    private static MessageList? Read(string path)
    {
        try
        {
            var lines = new MessageList();
            // Shares the file for writing and deleting, since opening would otherwise fail while a
            // writer still holds it.
            using var file = new StreamReader(
                new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete)
            );
            // Each line of the file becomes a message of its own, numbered from 1. Severity and
            // trace aren't recovered, so an entry that was written over three lines comes back as
            // three plain messages.
            while (file.ReadLine() is { } line)
                lines.Add(new ConsoleMessage(lines.Count + 1, LogSeverity.Message, line, null));
            return lines;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Input and access errors end here, even halfway through the file, and the lines read
            // so far are dropped. Other exceptions pass on to the caller.
            Log.ErrorFormat("{0} can't be read: {1}", path, error.Message);
            return null;
        }
    }
}
