namespace Torvik.Enemies.Spawning;

/// <summary>Says at which point the next enemy comes.</summary>
public abstract class SpawnerSpawnPointSelectMethod
{
    /// <param name="pointIndex">The last point; -1 before the first.</param>
    public abstract int GetSpawnPointIndex(IReadOnlyList<SpawnPoint> spawnPoints, int pointIndex);
}

/// <summary>The points in turn.</summary>
public sealed class SpawnerLoopSpawnPointSelectMethod : SpawnerSpawnPointSelectMethod
{
    public override int GetSpawnPointIndex(IReadOnlyList<SpawnPoint> spawnPoints, int pointIndex) =>
        (pointIndex + 1) % spawnPoints.Count;
}

/// <summary>Any point but the last one.</summary>
public sealed class SpawnerRandomSpawnPointSelectMethod : SpawnerSpawnPointSelectMethod
{
    public override int GetSpawnPointIndex(IReadOnlyList<SpawnPoint> spawnPoints, int pointIndex)
    {
        if (spawnPoints.Count == 1)
            return 0;
        if (pointIndex < 0)
            return Dice.Range(0, spawnPoints.Count);

        var point = Dice.Range(0, spawnPoints.Count - 1);
        return point < pointIndex ? point : point + 1;
    }
}
