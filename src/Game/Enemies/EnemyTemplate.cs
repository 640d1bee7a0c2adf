using Torvik.Caves;
using Torvik.HardMode;
using Torvik.Mining;
using Torvik.Multiplayer;

namespace Torvik.Enemies;

/// <summary>One kind of enemy as it is in one cave: its body's pool and its numbers.</summary>
public sealed class EnemyTemplate : ConfigAsset
{
    private const int MostDamage = 60;
    private const int HealthOfHardMode = 5000;

    public PoolData Pool { get; set; } = null!;
    public int Health { get; set; }
    public int Damage { get; set; }
    public int HitReduction { get; set; }

    /// <summary>1 shows its attacks as long as their clips are.</summary>
    public float AttackSpeed { get; set; } = 1;

    /// <summary>0 leaves what the body was made with.</summary>
    public float AttackRange { get; set; }

    /// <summary>What flies into the backpack of whoever beats it; null for nothing.</summary>
    public TrophySettings? Trophy { get; set; }

    /// <summary>What its death is worth in a match.</summary>
    public float ExpForArena { get; set; } = 3;

    /// <summary>Beside its bar; -1 for none.</summary>
    public int DisplayLevel { get; set; } = -1;

    public int HealthNow => (int)(Health * Growth.Health) + HealthOfHardMode * HardModeController.Level;

    public int DamageNow => (int)MathF.Min(MathF.Round(Damage * Growth.Damage), MostDamage);

    private static StaffGrowth Growth =>
        HardModeController.Level > 0 && CaveLoader.CurrentSettings is { } cave ? cave.HardStaff : StaffGrowth.None;

    /// <summary>Somebody of another kind, with a part of its strength: whom it calls for help.</summary>
    public EnemyTemplate Scaled(PoolData pool, float health, float damage) =>
        Assets.Create<EnemyTemplate>(
            $"{Name}_{pool.Name}",
            help =>
            {
                help.Pool = pool;
                help.Health = Math.Max(1, (int)(Health * health));
                help.Damage = Math.Max(1, (int)(Damage * damage));
            }
        );

    /// <summary>
    /// One of them, out of its pool and at its place. It goes back there by itself when its life is over. In a match all
    /// players meet it, and this game leads it.
    /// </summary>
    /// <param name="id">Of the spawner.</param>
    public Enemy Spawn(Vector3 at, Quaternion turn, string id)
    {
        if (NetworkRunner.Current is { } match)
            return EnemyInMatch.Spawn(match, this, at, turn, id);

        var enemy = Pools.Get<Enemy>(Pool, at: at, turn: turn);
        enemy.SetStats(this, id);
        enemy.ReadyToBackToPool += Return;
        return enemy;
    }

    private void Return(Enemy enemy)
    {
        enemy.ReadyToBackToPool -= Return;
        Pools.TryReturn(Pool, enemy);
    }
}
