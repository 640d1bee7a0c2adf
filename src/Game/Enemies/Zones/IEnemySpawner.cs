namespace Torvik.Enemies.Zones;

/// <summary>Brings the enemies of one group into a combat zone. It is on the zone's object or below it.</summary>
public interface IEnemySpawner
{
    /// <summary>Names the group in reports.</summary>
    string SpawnerId { get; set; }

    /// <summary>How many enemies one run brings.</summary>
    int MobAmountToSpawn { get; }

    /// <summary>The experience that their deaths are worth in a match.</summary>
    float TotalExpFromEnemies { get; }

    bool IsAnyEnemyInCombat { get; }

    /// <summary>True if all have come, and those who are left only lie in wait.</summary>
    bool IsLull { get; }

    /// <summary>Raised when all enemies of the run have come and are dead.</summary>
    event Action? Completed;

    event Action<IEnemy>? EnemySpawned;

    event Action<IEnemy>? EnemyDied;

    void StartSpawn();

    /// <summary>Lets no more enemies come. Those who are there stay.</summary>
    void Pause();

    void Resume();

    /// <summary>Takes its enemies back and forgets the run.</summary>
    void Restore();
}
