namespace Engine;

/// <param name="Trace">The calls that led to the line; missing for plain messages, unless the log keeps them.</param>
public readonly record struct LogLine(LogSeverity Severity, string Text, string? Trace);
