using System.Text;

namespace Device;

/// <summary>
/// A text file that stands for a service that only listens, as analytics. Lines are written by a thread of their own;
/// a full disk loses lines, never a frame.
/// </summary>
public sealed class ReportLog
{
    private const long LargestFile = 4_000_000;

    private readonly Lock _access = new();
    private readonly GameLog _log = GameLog.Current;
    private readonly string _path;
    private readonly StringBuilder _waiting = new();
    private Task _writing = Task.CompletedTask;
    private bool _isWriting;

    public ReportLog(string name)
    {
        _path = Path.Combine(Application.Folders.Persistent, name);
        Game.Current.Ended += Flush;
    }

    /// <summary>Raised for each line, at once.</summary>
    public event Action<string>? Written;

    public void Write(string line)
    {
        Written?.Invoke(line);
        lock (_access)
        {
            _waiting.Append($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss} ").AppendLine(line);
            if (_isWriting)
                return;
            _isWriting = true;
            _writing = Task.Run(WriteWaiting);
        }
    }

    /// <summary>Waits until everything reported so far is in the file.</summary>
    public void Flush()
    {
        Task writing;
        lock (_access)
            writing = _writing;
        writing.Wait();
    }

    private void WriteWaiting()
    {
        while (TakeWaiting() is { Length: > 0 } lines)
        {
            try
            {
                if (new FileInfo(_path) is { Exists: true, Length: > LargestFile })
                    File.Move(_path, _path + ".previous", overwrite: true);
                File.AppendAllText(_path, lines);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                _log.Warning($"{_path} lost some lines: {error.Message}");
            }
        }
    }

    private string TakeWaiting()
    {
        lock (_access)
        {
            var lines = _waiting.ToString();
            _waiting.Clear();
            _isWriting = lines.Length > 0;
            return lines;
        }
    }
}
