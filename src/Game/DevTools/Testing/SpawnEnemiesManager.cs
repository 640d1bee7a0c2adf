using Torvik.Enemies;
using Torvik.Enemies.Spawning;

namespace Torvik.DevTools.Testing;

/// <summary>Lets enemies of any kind appear at the places round its object, and takes them away.</summary>
public sealed class SpawnEnemiesManager : Component
{
    private const int Places = 7;
    private const float SecondsBetween = .15f;

    private readonly List<EnemySpawner> _spawners = [];

    /// <summary>The pool of an effect where an enemy appears.</summary>
    public required PoolData SpawnEffectPool { get; init; }

    /// <summary>The distance from the object to the places; with 0 all enemies appear at the object itself.</summary>
    public float Distance { get; init; } = 6;

    public int EnemyCount => _spawners.Sum(static spawner => spawner.SpawnedEnemies.Count);

    public void Spawn(EnemyTemplate kind, int amount = 1)
    {
        var spawner = new EnemySpawner
        {
            SpawnSettings = [new SpawnSet(kind, amount)],
            SpawnedLimit = amount,
            SpawnInterval = SecondsBetween,
            SpawnEffectPool = SpawnEffectPool,
        };
        var place = new GameObject(kind.Name) { spawner };
        for (var i = 0; Distance > 0 && i < Places; i++)
        {
            // Every third place is used, so that neighbours don't appear one after the other.
            var (sine, cosine) = MathF.SinCos(i * 3 * MathF.Tau / Places);
            place.Add(new GameObject("Place", at: new Vector3(sine, 0, cosine) * Distance) { new SpawnPoint() });
        }
        GameObject.Add(place);
        _spawners.Add(spawner);
        spawner.StartSpawn();
    }

    /// <summary>Kills the enemy that has been there longest.</summary>
    public void KillEnemy() =>
        _spawners.Find(static spawner => spawner.SpawnedEnemies.Count > 0)?.SpawnedEnemies[0].Health.Kill();

    public void KillAll()
    {
        foreach (var spawner in _spawners)
        foreach (var enemy in spawner.SpawnedEnemies.ToList())
            enemy.Health.Kill();
    }

    /// <summary>Removes all enemies without a fight.</summary>
    public void RemoveAll()
    {
        foreach (var spawner in _spawners)
            spawner.GameObject.Destroy();
        _spawners.Clear();
    }
}
