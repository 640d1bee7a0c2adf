namespace Orlith;

public enum ValidationSeverity
{
    Info,
    Warning,
    Error,
    BuildBlockingError,
}

/// <summary>A reason why a part of the configuration should not be released as it is.</summary>
public sealed record ValidationResult(ValidationSeverity Severity, string Message);
