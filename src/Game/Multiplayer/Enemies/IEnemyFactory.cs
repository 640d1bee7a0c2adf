using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>Makes the enemies of a match.</summary>
public interface IEnemyFactory
{
    /// <returns>Null where another game decides: there it comes by itself.</returns>
    Enemy? Create(IEnemyTemplate template, IEnemyStats stats, Vector3 at, Quaternion turn);

    /// <summary>
    /// The same for callers who bring many. They go on in a later frame, so that no frame has to make all enemies.
    /// </summary>
    async Task<Enemy?> CreateAsync(IEnemyTemplate template, IEnemyStats stats, Vector3 at, Quaternion turn)
    {
        var enemy = Create(template, stats, at, turn);
        await Task.Yield();
        return enemy;
    }

    /// <summary>Takes one away at once; nobody has beaten it.</summary>
    void Dispose(Enemy enemy);
}
