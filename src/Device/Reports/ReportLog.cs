using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Device;

/// <summary>
/// A text file that stands in for a service that only listens, such as analytics. The lines are written on another
/// thread. If the disk is full, lines are lost, but the game doesn't wait.
/// </summary>
public sealed class ReportLog
{
    private const long LargestFile = 4_000_000;

    private static readonly JsonSerializerOptions Readable = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private static readonly PerGame<List<ReportLog>> All = new(static () => []);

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
        All.Value.Add(this);
    }

    /// <summary>Raised for each line at once, before it is in the file.</summary>
    public event Action<string>? Written;

    /// <param name="parameters">Values that are added to the line as name=value.</param>
    public void Write(string line, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (parameters != null)
            line += string.Concat(parameters.Select(static pair => $" {pair.Key}={TextOf(pair.Value)}"));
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

    /// <summary>Waits until all lines of all logs are in their files.</summary>
    public static void FlushAll()
    {
        foreach (var log in All.Value)
            log.Flush();
    }

    /// <summary>Waits until all lines so far are in the file.</summary>
    public void Flush()
    {
        Task writing;
        lock (_access)
            writing = _writing;
        writing.Wait();
    }

    internal static string TextOf(object? value) =>
        value switch
        {
            string text => JsonSerializer.Serialize(text, Readable),
            bool truth => truth ? "true" : "false",
            float or double => string.Create(CultureInfo.InvariantCulture, $"{value:0.###}"),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };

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
