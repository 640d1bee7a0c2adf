namespace Orlith;

public sealed class DiagnosticsConfig : ConfigNode
{
    public override string Key => "diagnostics";

    /// <summary>True if mistakes of callers are thrown. Otherwise they are only logged.</summary>
    public bool ThrowExceptions { get; set; } = true;
}
