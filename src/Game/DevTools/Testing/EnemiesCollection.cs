using Torvik.Enemies;

namespace Torvik.DevTools.Testing;

/// <summary>Everybody who can be fought, each with the numbers of the floor where one first meets them.</summary>
public sealed class EnemiesCollection : ConfigAssetSingleton<EnemiesCollection>
{
    public IReadOnlyList<EnemyTemplate> List { get; set; } = [];

    public IReadOnlyList<EnemyTemplate> Bosses { get; set; } = [];

    /// <returns>Null beyond the ends of the list.</returns>
    public EnemyTemplate? GetEnemyByIndex(int index) => index >= 0 && index < List.Count ? List[index] : null;
}
