namespace Orlith.TesterGUI;

/// <param name="Number">
/// The message's number. It counts from 1 in the order of arrival, or of the lines of a file.
/// </param>
/// <param name="Trace">The stack trace of an exception; null for other messages.</param>
internal readonly record struct ConsoleMessage(int Number, LogSeverity Severity, string Text, string? Trace)
{
    public string Whole => Trace == null ? Text : $"{Text}\n{Trace}";

    public bool Contains(string text, StringComparison comparison) =>
        Text.Contains(text, comparison) || Trace?.Contains(text, comparison) == true;
}
