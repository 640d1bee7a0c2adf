namespace Torvik.Statistics;

/// <summary>What may change a statistic.</summary>
public sealed class ModificatorCollection : ConfigAsset
{
    public const string Equipment = "Equ";
    public const string Buff = "Buff";

    private static readonly PerGame<ModificatorCollection?> Only = new(Assets.Single<ModificatorCollection>);

    public static ModificatorCollection Instance =>
        Only.Value ?? throw new InvalidOperationException("The game has no list of what changes statistics.");

    /// <summary>A player's.</summary>
    public IReadOnlyList<string> List { get; set; } = [];

    public IReadOnlyList<string> EnemyList { get; set; } = [];
}
