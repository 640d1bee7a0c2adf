namespace Orlith;

public enum ValidationSeverity
{
    Info,
    Warning,
    Error,
    BuildBlockingError,
}

/// <summary>What a part of the configuration has against being released as it is.</summary>
public sealed record ValidationResult(ValidationSeverity Severity, string Message);
