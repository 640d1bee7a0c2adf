using System.Globalization;

namespace Engine;

/// <summary>Writes a game's log into a file, line by line, so that it is complete up to a crash.</summary>
public sealed class LogFile : IDisposable
{
    /// <summary>The most bytes of a file. Otherwise an error in every frame would fill the disk.</summary>
    private const long Largest = 10_000_000;

    private readonly Lock _writing = new();
    private readonly GameLog _log;
    private readonly string _path;
    private StreamWriter? _file;

    private LogFile(GameLog log, string path, StreamWriter? file)
    {
        _log = log;
        _path = path;
        _file = file;
        log.Written += Write;
    }

    /// <summary>The path at which the running game keeps its log.</summary>
    public static string UsualPath => Path.Combine(Application.Folders.Persistent, "log.txt");

    /// <summary>Starts a new file. The last one stays beside it, with "previous" in its name.</summary>
    public static LogFile Start(GameLog log, string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            return new LogFile(log, path, Open(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"The log is not kept in {path}: {error.Message}");
            return new LogFile(log, path, null);
        }
    }

    public void Dispose()
    {
        _log.Written -= Write;
        lock (_writing)
            try
            {
                _file?.Dispose();
            }
            catch (IOException)
            {
                // Lines that a full disk has not taken are tried once more when the file is closed.
            }
            finally
            {
                _file = null;
            }
    }

    private static StreamWriter Open(string path)
    {
        if (File.Exists(path))
            File.Move(path, PreviousOf(path), overwrite: true);
        return new StreamWriter(path) { AutoFlush = true };
    }

    private static string PreviousOf(string path) => Path.ChangeExtension(path, $".previous{Path.GetExtension(path)}");

    private void Write(LogLine line)
    {
        string time = DateTime.UtcNow.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);
        string trace = line.Trace == null ? "" : $"\n{TraceOf(line)}";
        lock (_writing)
            try
            {
                if (_file is { BaseStream.Length: > Largest })
                {
                    _file.Dispose();
                    _file = null;
                    _file = Open(_path);
                }
                _file?.WriteLine($"{time} {line.Severity}: {line.Text}{trace}");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // Neither a full disk may stop the game, nor an old log that Windows keeps while somebody reads it. The
                // console still has the line.
            }
    }

    /// <summary>
    /// Between the game's own calls a task leaves dozens of the runtime's, which say nothing about a warning.
    /// </summary>
    private static string TraceOf(LogLine line) =>
        line.Severity == LogSeverity.Exception
            ? line.Trace!.TrimEnd()
            : string.Join(
                '\n',
                line.Trace!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                    .Where(static call => !call.StartsWith("   at System.", StringComparison.Ordinal))
            );
}
