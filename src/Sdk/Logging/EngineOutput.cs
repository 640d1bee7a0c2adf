/*
 * Picks the engine log's method by severity; any other value, such as two flags combined, writes
 * nothing.
 */
namespace Orlith;

/// <summary>Passes lines on to the engine's log.</summary>
[FormerlyKnownAs("Orlith.FilteredLogger.Output.UnityOutput")]
public sealed class EngineOutput : ILoggerOutput
{
    public void Log(string message, uint priority, Severity severity, object? context)
    {
        // The context goes into the text, as the engine's methods get only the line.
        var line = context == null ? message : $"{message} ({context})";
        if (severity == Severity.Info)
            GameLog.Current.Message(line);
        else if (severity == Severity.Warning)
            GameLog.Current.Warning(line);
        else if (severity == Severity.Error)
            GameLog.Current.Error(line);
    }
}
