namespace Orlith;

/// <summary>
/// Which of the lines are written that one part of the code logs. The most specific category decides.
/// </summary>
public sealed class CategoryConfig
{
    /// <summary>A namespace, a type or a method: "Orlith.Advertisements".</summary>
    public string Category { get; set; } = "";

    public Severity LogTypeFilter { get; set; } = (Severity)int.MaxValue;

    public uint MinimumPriority { get; set; }

    internal int Depth => Category.Count(unit => unit == '.');
}
