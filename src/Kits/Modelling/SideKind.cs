namespace Kits;

/// <summary>Where a side came from, so that it can be painted accordingly.</summary>
public enum SideKind
{
    Surface,
    Bevel,
    Break,
}
