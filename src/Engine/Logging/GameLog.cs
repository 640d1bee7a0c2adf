using System.Diagnostics;

namespace Engine;

/// <summary>What the game has to say to its developers. May be written to from any thread.</summary>
public sealed class GameLog
{
    // Tasks and threads that the game starts inherit the log, so it need not be passed on to them.
    private static readonly AsyncLocal<GameLog?> Inherited = new();

    private readonly Game _game;
    private readonly Thread _mainThread = Thread.CurrentThread;

    internal GameLog(Game game)
    {
        _game = game;
        Inherited.Value = this;
    }

    /// <summary>The running game's log. On another thread, that of the game that started the thread.</summary>
    public static GameLog Current =>
        Game.Running
            ? Game.Current.Log
            : Inherited.Value ?? throw new InvalidOperationException("This thread was not started by a game.");

    /// <summary>Raised on the thread that writes the line, at once.</summary>
    public event Action<LogLine>? Written;

    /// <summary>Raised on the main thread. Lines of other threads arrive in the next frame.</summary>
    public event Action<LogLine>? Arrived;

    /// <summary>Whether plain messages get a trace too; it costs some time for each.</summary>
    public bool TracesMessages { get; set; }

    public void Message(string text) => Write(LogSeverity.Message, text);

    public void Warning(string text) => Write(LogSeverity.Warning, text);

    public void Error(string text) => Write(LogSeverity.Error, text);

    /// <param name="source">The place where it happened. A component is named with the path of its object.</param>
    public void Exception(Exception error, object? source = null)
    {
        string place = source == null ? "" : $"[{source}] ";
        Write(new LogLine(LogSeverity.Exception, $"{place}{error.GetType().Name}: {error.Message}", TraceOf(error)));
    }

    private void Write(LogSeverity severity, string text)
    {
        bool isTraced = severity != LogSeverity.Message || TracesMessages;
        string? trace = isTraced ? TraceOfCaller() : null;
        Write(new LogLine(severity, text, trace));
    }

    private void Write(LogLine line)
    {
        if (_game.LogErrors)
            Print(line);
        Tell(Written, line);
        if (Arrived == null)
            return;
        if (Thread.CurrentThread == _mainThread)
            Tell(Arrived, line);
        else
            _game.Post(() => Tell(Arrived, line));
    }

    // A listener that fails must neither stop the writer nor be told of its own failure.
    private static void Tell(Action<LogLine>? listeners, LogLine line)
    {
        try
        {
            listeners?.Invoke(line);
        }
        catch (Exception error)
        {
            Print(Console.Error, $"A listener of the log failed: {error}");
        }
    }

    // The text of a warning says where it comes from. Its trace is for people who look into the log.
    private static void Print(LogLine line)
    {
        var stream = line.Severity == LogSeverity.Message ? Console.Out : Console.Error;
        Print(stream, line.Severity == LogSeverity.Exception ? $"{line.Text}\n{line.Trace}" : line.Text);
    }

    private static void Print(TextWriter console, string text)
    {
        try
        {
            console.WriteLine(text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The terminal was closed, there never was one, or the disk that it goes to is full. The code that wrote
            // the line has to go on.
        }
    }

    /// <summary>
    /// In fast code the methods of this class may have no frames of their own, so none is counted on.
    /// </summary>
    private static string TraceOfCaller() =>
        new StackTrace(
            new StackTrace().GetFrames().SkipWhile(static frame => frame.GetMethod()?.DeclaringType == typeof(GameLog))
        ).ToString();

    private static string? TraceOf(Exception error) =>
        error.InnerException is { } cause
            ? $"{error.StackTrace}\nbecause of {cause.GetType().Name}: {cause.Message}\n{TraceOf(cause)}"
            : error.StackTrace;
}
