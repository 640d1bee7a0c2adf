using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>Makes the enemies of a match.</summary>
public interface IEnemyFactory
{
    /// <returns>Null where another game decides: there the enemy comes by itself.</returns>
    Enemy? Create(IEnemyTemplate template, IEnemyStats stats, Vector3 at, Quaternion turn);

    /// <summary>
    /// The same for callers who bring many enemies. It may take until a later frame, so that no frame has to make all
    /// of them.
    /// </summary>
    async Task<Enemy?> CreateAsync(IEnemyTemplate template, IEnemyStats stats, Vector3 at, Quaternion turn)
    {
        var enemy = Create(template, stats, at, turn);
        await Task.Yield();
        return enemy;
    }

    /// <summary>Takes an enemy away at once, without a victory for anybody.</summary>
    void Dispose(Enemy enemy);
}
