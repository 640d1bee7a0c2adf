namespace Torvik.Enemies.Zones;

/// <summary>Brings the enemies of one group into a combat zone, on or below whose object it stands.</summary>
public interface IEnemySpawner
{
    /// <summary>Names the group in reports.</summary>
    string SpawnerId { get; set; }

    /// <summary>How many enemies one run brings.</summary>
    int MobAmountToSpawn { get; }

    /// <summary>What their deaths are worth in a match.</summary>
    float TotalExpFromEnemies { get; }

    bool IsAnyEnemyInCombat { get; }

    /// <summary>All have come, and whoever is left only lies in wait.</summary>
    bool IsLull { get; }

    /// <summary>All enemies of the run have come and are dead.</summary>
    event Action? Completed;

    event Action<IEnemy>? EnemySpawned;

    event Action<IEnemy>? EnemyDied;

    void StartSpawn();

    /// <summary>No more enemies come. Those who are there stay.</summary>
    void Pause();

    void Resume();

    /// <summary>Takes its enemies back and forgets the run.</summary>
    void Restore();
}
