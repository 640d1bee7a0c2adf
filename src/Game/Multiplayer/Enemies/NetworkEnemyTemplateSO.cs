using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>A kind of enemy with numbers of its own for matches. Those of the caves serve there, too.</summary>
public sealed class NetworkEnemyTemplateSO : ConfigAsset, IEnemyTemplate
{
    public PoolData EnemyPrefab { get; set; } = null!;

    /// <summary>Whatever isn't set here has nothing behind it.</summary>
    public EnemyTemplateStats Stats { get; set; } =
        new()
        {
            HitReduction = 0,
            AttackSpeed = 1,
            AttackRange = 0,
        };

    PoolData IEnemyTemplate.Pool => EnemyPrefab;

    IEnemyStats IEnemyTemplate.Stats => Stats;
}
