namespace Engine;

public enum LogSeverity
{
    Message,
    Warning,
    Error,
    Exception,
}

/// <param name="Trace">The call stack, for exceptions only.</param>
public readonly record struct LogLine(LogSeverity Severity, string Text, string? Trace);

/// <summary>What the game has to say to its developers. May be written to from any thread.</summary>
public sealed class GameLog
{
    private static readonly PerGame<GameLog> OfGame = new(() => new GameLog(Game.Current));

    private readonly Game _game;

    private GameLog(Game game) => _game = game;

    /// <summary>The running game's log. Code that writes from other threads keeps it while still on the main thread.</summary>
    public static GameLog Current => OfGame.Value;

    /// <summary>Raised on the thread that writes the line.</summary>
    public event Action<LogLine>? Written;

    public void Message(string text) => Write(new LogLine(LogSeverity.Message, text, null));

    public void Warning(string text) => Write(new LogLine(LogSeverity.Warning, text, null));

    public void Error(string text) => Write(new LogLine(LogSeverity.Error, text, null));

    public void Exception(Exception error) =>
        Write(new LogLine(LogSeverity.Exception, $"{error.GetType().Name}: {error.Message}", error.StackTrace));

    private void Write(LogLine line)
    {
        if (_game.LogErrors)
            Print(line);
        Written?.Invoke(line);
    }

    private static void Print(LogLine line)
    {
        var stream = line.Severity == LogSeverity.Message ? Console.Out : Console.Error;
        stream.WriteLine(line.Trace == null ? line.Text : $"{line.Text}\n{line.Trace}");
    }
}
