using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>A kind of enemy with numbers of its own for matches. Kinds of the caves can be used there, too.</summary>
public sealed class NetworkEnemyTemplateSO : ConfigAsset, IEnemyTemplate
{
    public PoolData EnemyPrefab { get; set; } = null!;

    /// <summary>
    /// The numbers. Those that aren't set have these defaults, since there is no other kind behind them.
    /// </summary>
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
