namespace Torvik.Statistics;

/// <summary>The causes that may change a statistic, such as equipment.</summary>
public sealed class ModificatorCollection : ConfigAssetSingleton<ModificatorCollection>
{
    public const string Equipment = "Equ";
    public const string Buff = "Buff";
    public const string Knack = "Knack";

    /// <summary>The causes that may change a player's statistics.</summary>
    public IReadOnlyList<string> List { get; set; } = [];

    public IReadOnlyList<string> EnemyList { get; set; } = [];
}
