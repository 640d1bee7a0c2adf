using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>A kind of enemy with numbers of its own for matches. Those of the caves serve there, too.</summary>
public sealed class NetworkEnemyTemplateSO : ConfigAsset, IEnemyTemplate
{
    public PoolData EnemyPrefab { get; set; } = null!;

    public EnemyTemplateStats Stats { get; set; } = new();

    PoolData IEnemyTemplate.Pool => EnemyPrefab;

    IEnemyStats IEnemyTemplate.Stats => Stats;
}
