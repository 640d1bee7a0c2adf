using Torvik.Enemies;
using Torvik.Enemies.Spawning;

namespace Torvik.DevTools.Testing;

/// <summary>Brings enemies of any kind to the places round its object, and takes them away.</summary>
public sealed class SpawnEnemiesManager : Component
{
    private const int Places = 7;
    private const float SecondsBetween = .15f;

    private readonly List<EnemySpawner> _spawners = [];

    /// <summary>What is seen where somebody appears.</summary>
    public required PoolData SpawnEffectPool { get; init; }

    /// <summary>From the object to the places; 0 brings all to the object itself.</summary>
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
            // Every third place, so that neighbours don't appear one after the other.
            var (sine, cosine) = MathF.SinCos(i * 3 * MathF.Tau / Places);
            place.Add(new GameObject("Place", at: new Vector3(sine, 0, cosine) * Distance) { new SpawnPoint() });
        }
        GameObject.Add(place);
        _spawners.Add(spawner);
        spawner.StartSpawn();
    }

    /// <summary>The one who has been there longest.</summary>
    public void KillEnemy() =>
        _spawners.Find(static spawner => spawner.SpawnedEnemies.Count > 0)?.SpawnedEnemies[0].Health.Kill();

    public void KillAll()
    {
        foreach (var spawner in _spawners)
        foreach (var enemy in spawner.SpawnedEnemies.ToList())
            enemy.Health.Kill();
    }

    /// <summary>Without a fight.</summary>
    public void RemoveAll()
    {
        foreach (var spawner in _spawners)
            spawner.GameObject.Destroy();
        _spawners.Clear();
    }
}
