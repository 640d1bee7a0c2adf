using Torvik.HardMode;

namespace Torvik.Enemies.Spawning;

/// <summary>A number of enemies of one kind.</summary>
public class SpawnSet(EnemyTemplate template, int amount)
{
    public EnemyTemplate Template => template;

    /// <summary>True if they come in hard mode only.</summary>
    public bool IsForHardMode { get; init; }

    public int Amount => IsForHardMode && HardModeController.Level == 0 ? 0 : amount;

    /// <summary>The number of them that come at each turn.</summary>
    public int SpawnCount { get; init; } = 1;

    /// <summary>The number of them that are still to come.</summary>
    public int AmountLeft { get; internal set; }

    /// <summary>
    /// Builds the first of them before the fight, so that the fight doesn't begin with a halt or with missing bodies.
    /// </summary>
    public void Prepare()
    {
        if (Amount == 0)
            return;

        var first = Pools.Get<Enemy>(template.Pool);
        Models.PrepareAsync(first.GameObject, isUrgent: false).Forget();
        first.ReturnToPool();
        Pools.TryReturn(template.Pool, first);
    }

    public void Restart() => AmountLeft = Amount;

    /// <inheritdoc cref="EnemyTemplate.Spawn"/>
    public Enemy Take(Vector3 at, Quaternion turn, string id, Action<Enemy>? before = null) =>
        template.Spawn(at, turn, id, before);
}
