namespace Torvik.Multiplayer;

/// <summary>Lets only the spawners of the present level work. The levels are those of the object beside it.</summary>
public sealed class LevelableSpawner : Component
{
    private LevelableObject _levels = null!;
    private IReadOnlyList<NetworkEnemySpawner> _minionsSpawners = [];

    public int CurrentIndex => _levels.CurrentIndex;

    public bool IsMaxIndex => _levels.IsMaxIndex;

    public void StartSpawners()
    {
        foreach (var spawner in _minionsSpawners)
            spawner.StartSpawn();
    }

    public void StopSpawners()
    {
        foreach (var spawner in _minionsSpawners)
            spawner.Stop();
    }

    /// <summary>
    /// Goes on to the next level. On the last one its spawners begin anew: they may have another owner now.
    /// </summary>
    public void LevelUp()
    {
        if (IsMaxIndex)
            Change();
        else
            _levels.LevelUp();
    }

    protected override void OnCreate()
    {
        _levels = Need<LevelableObject>();
        _levels.LeveledUp += Change;
        _minionsSpawners = Find();
    }

    protected override void OnDestroy() => _levels.LeveledUp -= Change;

    private void Change()
    {
        StopSpawners();
        _minionsSpawners = Find();
        StartSpawners();
    }

    private List<NetworkEnemySpawner> Find() =>
        _levels.CurrentLevelObject?.GetAllInChildren<NetworkEnemySpawner>() ?? [];
}
