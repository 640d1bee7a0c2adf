using Torvik.Caves;
using Torvik.HardMode;
using Torvik.Mining;

namespace Torvik.Enemies;

/// <summary>One kind of enemy as it is in one cave: its body's pool and its numbers.</summary>
public sealed class EnemyTemplate : ConfigAsset, IEnemyTemplate, IEnemyStats
{
    private const int MostDamage = 60;
    private const int HealthOfHardMode = 5000;

    public PoolData Pool { get; set; } = null!;
    public int Health { get; set; }
    public int Damage { get; set; }
    public float PercentageDamage { get; set; }
    public int HitReduction { get; set; }

    /// <summary>By how much more than everybody on its floor it can bear in hard mode.</summary>
    public float HardHealth { get; set; } = 1;

    public float AttackSpeed { get; set; } = 1;
    public float AttackRange { get; set; }
    public int CurrencyDrop { get; set; }

    /// <summary>What flies into the backpack of whoever beats it; null for nothing.</summary>
    public TrophySettings? Trophy { get; set; }

    /// <summary>What its death is worth in a match.</summary>
    public float ExpForArena { get; set; } = 3;

    public int DisplayLevel { get; set; } = -1;

    /// <summary>Takes the place of its own tint.</summary>
    public EnemyStyle? Style { get; set; }

    public Color DefaultTint { get; set; } = Color.White;
    public Color Tint => Style?.Tint ?? DefaultTint;
    public int TierNumber => Style?.TierNumber ?? 0;

    public IEnemyStats Stats => this;

    /// <summary>At the level of the player's own world; a match has its own numbers.</summary>
    public int HealthNow =>
        NetworkRunner.Current is null
            ? (int)(Health * Growth.Health) + HealthOfHardMode * HardModeController.Level
            : Health;

    /// <inheritdoc cref="HealthNow"/>
    public int DamageNow =>
        NetworkRunner.Current is null ? (int)MathF.Min(MathF.Round(Damage * Growth.Damage), MostDamage) : Damage;

    private StaffGrowth Growth =>
        HardModeController.Level > 0 && CaveLoader.CurrentSettings is { HardStaff: var growth }
            ? growth with
            {
                Health = growth.Health * HardHealth,
            }
            : StaffGrowth.None;

    /// <summary>A helper of another kind, with a part of its strength.</summary>
    public EnemyTemplate Scaled(PoolData pool, float health, float damage) =>
        Assets.Create<EnemyTemplate>(
            $"{Name}_{pool.Name}",
            help =>
            {
                help.Pool = pool;
                help.Health = Math.Max(1, (int)(Health * health));
                help.Damage = Math.Max(1, (int)(Damage * damage));
                help.Style = Style;
            }
        );

    /// <summary>That body with other numbers. It brings nothing home.</summary>
    public static EnemyTemplate Of(IEnemyTemplate template, IEnemyStats stats) =>
        Assets.Create<EnemyTemplate>(
            template.Name,
            kind =>
            {
                kind.Pool = template.Pool;
                kind.DisplayLevel = stats.DisplayLevel;
                kind.SetStats(stats);
            }
        );

    /// <summary>All but the level that is shown.</summary>
    public void SetStats(IEnemyStats stats)
    {
        (Health, Damage, PercentageDamage) = (stats.Health, stats.Damage, stats.PercentageDamage);
        (HitReduction, CurrencyDrop) = (stats.HitReduction, stats.CurrencyDrop);
        (AttackSpeed, AttackRange) = (stats.AttackSpeed, stats.AttackRange);
    }

    /// <summary>
    /// One of them, out of its pool and at its place. It goes back there by itself when its life is over. In a match all
    /// players meet it, and this game leads it.
    /// </summary>
    /// <param name="id">The id of the spawner.</param>
    /// <param name="before">What it has to know before anybody sees it, such as its side.</param>
    public Enemy Spawn(Vector3 at, Quaternion turn, string id, Action<Enemy>? before = null)
    {
        if (NetworkRunner.Current is { } match)
            return NetworkEnemy.Spawn(match, this, at, turn, id, before);

        var enemy = Pools.Get<Enemy>(Pool, at: at, turn: turn);
        enemy.SetStats(this, id);
        before?.Invoke(enemy);
        enemy.ReadyToBackToPool += Return;
        return enemy;
    }

    private void Return(Enemy enemy)
    {
        enemy.ReadyToBackToPool -= Return;
        Pools.TryReturn(Pool, enemy);
    }
}
