namespace Orlith;

/// <summary>Where lines are written.</summary>
public interface ILoggerOutput
{
    /// <param name="context">The object the line is about, if any.</param>
    void Log(string message, uint priority, Severity severity, object? context);
}

/// <summary>One output with the filter in front of it.</summary>
public interface ILoggerOutputConfig
{
    IReadOnlyList<CategoryConfig> Categories { get; }
    Severity TypeFilter { get; }

    /// <summary>The class of the output, which implements <see cref="ILoggerOutput"/>.</summary>
    Type? OutputProviderType { get; }

    /// <summary>True if the logger's own output is silent while this one is loaded.</summary>
    bool DisableBuiltInOutput { get; }
}
