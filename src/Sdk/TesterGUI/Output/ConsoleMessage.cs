namespace Orlith.TesterGUI;

/// <param name="Number">Counts from 1 in the order of arrival, or of the lines of a file.</param>
/// <param name="Trace">Only for exceptions.</param>
internal readonly record struct ConsoleMessage(int Number, LogSeverity Severity, string Text, string? Trace)
{
    public string Whole => Trace == null ? Text : $"{Text}\n{Trace}";

    public bool Contains(string text, StringComparison comparison) =>
        Text.Contains(text, comparison) || Trace?.Contains(text, comparison) == true;
}
