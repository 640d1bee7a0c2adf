namespace Orlith;

public sealed class DiagnosticsConfig : ConfigNode
{
    public override string Key => "diagnostics";

    /// <summary>Faults of callers are thrown; otherwise they are only logged.</summary>
    public bool ThrowExceptions { get; set; } = true;
}
