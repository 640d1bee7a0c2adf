/*
 * Writes info, warnings and errors to the console as bare text, without their priority, severity
 * or context.
 */
namespace Orlith;

[FormerlyKnownAs("Orlith.FilteredLogger.Output.ConsoleOutput")]
public sealed class ConsoleOutput : ILoggerOutput
{
    public void Log(string message, uint priority, Severity severity, object? context)
    {
        if (severity is Severity.Info or Severity.Warning or Severity.Error)
            Console.WriteLine(message);
    }
}
