using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>Makes the enemies of a match.</summary>
public interface IEnemyFactory
{
    /// <returns>Null where another game decides: there it comes by itself.</returns>
    Enemy? Create(IEnemyTemplate template, IEnemyStats stats, Vector3 at, Quaternion turn);

    /// <summary>Takes one away at once; nobody has beaten it.</summary>
    void Dispose(Enemy enemy);
}
