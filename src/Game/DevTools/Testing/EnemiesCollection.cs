using Torvik.Enemies;

namespace Torvik.DevTools.Testing;

/// <summary>All enemies, each with the numbers of the floor on which players first meet it.</summary>
public sealed class EnemiesCollection : ConfigAssetSingleton<EnemiesCollection>
{
    public IReadOnlyList<EnemyTemplate> List { get; set; } = [];

    public IReadOnlyList<EnemyTemplate> Bosses { get; set; } = [];

    /// <summary>The names that testers see.</summary>
    public IReadOnlyList<string> NamesOf(IReadOnlyList<EnemyTemplate> kinds) =>
        [.. kinds.Select(kind => Bosses.Contains(kind) ? kind.Pool.Reference.Key() : kind.Name)];

    /// <returns>Null beyond the ends of the list.</returns>
    public EnemyTemplate? GetEnemyByIndex(int index) => index >= 0 && index < List.Count ? List[index] : null;
}
