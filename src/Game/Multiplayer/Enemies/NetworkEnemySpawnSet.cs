using Torvik.Enemies;
using Torvik.Enemies.Spawning;

namespace Torvik.Multiplayer;

/// <summary>A number of enemies of one kind in a match.</summary>
/// <param name="overrideStats">The numbers that they have instead of those of their kind.</param>
public sealed class NetworkEnemySpawnSet(IEnemyTemplate template, int amount, EnemyTemplateStats? overrideStats = null)
    : SpawnSet(EnemyTemplate.Of(template, overrideStats?.Over(template.Stats) ?? template.Stats), amount);
