using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>
/// Writes the log into a file in the game's own folder, line by line, so that it is complete up to a crash.
/// </summary>
internal sealed class LogRecorder(MessageList messages)
{
    private StreamWriter? _file;

    public bool IsRecording => _file != null;

    /// <param name="withPrevious">Whether the file begins with all lines that the console has.</param>
    /// <returns>A line for the tester about what has happened.</returns>
    public string Start(bool withPrevious)
    {
        if (_file != null)
            return "Already in record";
        try
        {
            var path = FreePath(withPrevious ? "Log" : "Partial");
            _file = new StreamWriter(path) { AutoFlush = true, NewLine = "\n" };
            var count = withPrevious ? messages.Count : 0;
            for (var i = 0; i < count; i++)
                _file.WriteLine(messages[i].Whole);
            return $"Wrote {count} messages to {Path.GetFileName(path)}, will carry on writing";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Close();
            return $"Can't record: {error.Message}";
        }
    }

    public void Write(string text)
    {
        try
        {
            _file?.WriteLine(text);
        }
        catch (IOException)
        {
            // Logging this error would lead here again. The page shows that the recording has ended.
            Close();
        }
    }

    public string Stop(string? lastLine = null)
    {
        if (_file == null)
            return "Was stopped already.";
        if (lastLine != null)
            Write(lastLine);
        Close();
        return "Stopped recording log.";
    }

    private void Close()
    {
        var file = _file;
        _file = null;
        try
        {
            file?.Dispose();
        }
        catch (IOException)
        {
            // The disk is full. The lines that were written before stay.
        }
    }

    private static string FreePath(string prefix)
    {
        var name = $"{prefix} {DateTime.Now.ToString("yy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture)}";
        var path = Path.Combine(Application.Folders.Persistent, name);
        for (var copy = 2; File.Exists($"{path}.log"); copy++)
            path = Path.Combine(Application.Folders.Persistent, $"{name} ({copy})");
        return $"{path}.log";
    }
}
