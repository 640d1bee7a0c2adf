using Torvik.Enemies;

namespace Torvik.DevTools.Testing;

/// <summary>Everybody who can be fought, each with the numbers of the floor where one first meets them.</summary>
public sealed class EnemiesCollection : ConfigAssetSingleton<EnemiesCollection>
{
    public IReadOnlyList<EnemyTemplate> List { get; set; } = [];

    public IReadOnlyList<EnemyTemplate> Bosses { get; set; } = [];

    /// <summary>What testers call them.</summary>
    public IReadOnlyList<string> NamesOf(IReadOnlyList<EnemyTemplate> kinds) =>
        [.. kinds.Select(kind => Bosses.Contains(kind) ? kind.Pool.Reference.Key() : kind.Name)];

    /// <returns>Null beyond the ends of the list.</returns>
    public EnemyTemplate? GetEnemyByIndex(int index) => index >= 0 && index < List.Count ? List[index] : null;
}
