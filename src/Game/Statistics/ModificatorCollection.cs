namespace Torvik.Statistics;

/// <summary>What may change a statistic.</summary>
public sealed class ModificatorCollection : ConfigAssetSingleton<ModificatorCollection>
{
    public const string Equipment = "Equ";
    public const string Buff = "Buff";
    public const string Knack = "Knack";

    /// <summary>A player's.</summary>
    public IReadOnlyList<string> List { get; set; } = [];

    public IReadOnlyList<string> EnemyList { get; set; } = [];
}
