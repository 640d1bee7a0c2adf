using Torvik.Caves;
using Torvik.HardMode;
using Torvik.Mining;

namespace Torvik.Enemies;

/// <summary>One kind of enemy as it is in one cave: the pool of its body, and its numbers.</summary>
public sealed class EnemyTemplate : ConfigAsset, IEnemyTemplate, IEnemyStats
{
    private const int MostDamage = 60;
    private const int HealthOfHardMode = 5000;

    public PoolData Pool { get; set; } = null!;
    public int Health { get; set; }
    public int Damage { get; set; }
    public float PercentageDamage { get; set; }
    public int HitReduction { get; set; }

    /// <summary>Its health in hard mode, as a multiple of what the others on its floor have.</summary>
    public float HardHealth { get; set; } = 1;

    public float AttackSpeed { get; set; } = 1;
    public float AttackRange { get; set; }
    public int CurrencyDrop { get; set; }

    /// <summary>The trophy that flies into the backpack of the player who beats it; null for nothing.</summary>
    public TrophySettings? Trophy { get; set; }

    /// <summary>The experience that its death is worth in a match.</summary>
    public float ExpForArena { get; set; } = 3;

    public int DisplayLevel { get; set; } = -1;

    /// <summary>The look that replaces the tint of its own body; null keeps that.</summary>
    public EnemyStyle? Style { get; set; }

    public Color DefaultTint { get; set; } = Color.White;
    public Color Tint => Style?.Tint ?? DefaultTint;
    public int TierNumber => Style?.TierNumber ?? 0;

    public IEnemyStats Stats => this;

    /// <summary>The health at the level of the player's own world; a match has its own numbers.</summary>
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

    /// <summary>Makes a helper of this kind with another body and a part of its strength.</summary>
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

    /// <summary>Makes a kind with the body of one template and other numbers. It leaves no trophy.</summary>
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

    /// <summary>Takes over all numbers but the level that is shown.</summary>
    public void SetStats(IEnemyStats stats)
    {
        (Health, Damage, PercentageDamage) = (stats.Health, stats.Damage, stats.PercentageDamage);
        (HitReduction, CurrencyDrop) = (stats.HitReduction, stats.CurrencyDrop);
        (AttackSpeed, AttackRange) = (stats.AttackSpeed, stats.AttackRange);
    }

    /// <summary>
    /// Takes an enemy of this kind out of its pool and puts it in its place. It goes back there by itself when its life
    /// is over. In a match all players meet it, and this game leads it.
    /// </summary>
    /// <param name="id">The id of the spawner.</param>
    /// <param name="before">Sets what the enemy has to know before anybody sees it, such as its side.</param>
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
