using Torvik.HardMode;

namespace Torvik.Enemies.Spawning;

/// <summary>A number of enemies of one kind.</summary>
public class SpawnSet(EnemyTemplate template, int amount)
{
    public EnemyTemplate Template => template;

    /// <summary>Nobody of them comes at the normal level.</summary>
    public bool IsForHardMode { get; init; }

    public int Amount => IsForHardMode && HardModeController.Level == 0 ? 0 : amount;

    /// <summary>How many of them come whenever it is their turn.</summary>
    public int SpawnCount { get; init; } = 1;

    /// <summary>How many of them are still to come.</summary>
    public int AmountLeft { get; internal set; }

    /// <summary>Builds the first of them with its place, so that the fight begins neither with a halt nor without a body.</summary>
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
