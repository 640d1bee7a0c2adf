namespace Torvik.Multiplayer;

/// <summary>Lets the spawners of the level that is there work, and no others. The levels are those of the object beside it.</summary>
public sealed class LevelableSpawner : Component
{
    private LevelableObject _levels = null!;
    private IReadOnlyList<NetworkEnemySpawner> _minionsSpawners = [];
    private bool _isStarted;

    public int CurrentIndex => _levels.CurrentIndex;

    public bool IsMaxIndex => _levels.IsMaxIndex;

    public void StartSpawners()
    {
        _isStarted = true;
        foreach (var spawner in _minionsSpawners)
            spawner.StartSpawn();
    }

    public void StopSpawners()
    {
        _isStarted = false;
        foreach (var spawner in _minionsSpawners)
            spawner.Stop();
    }

    /// <summary>On the last level they begin anew: they may have another master now.</summary>
    public void LevelUp()
    {
        if (IsMaxIndex)
            Change();
        else
            _levels.LevelUp();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _levels = Need<LevelableObject>();
        _levels.LeveledUp += Change;
        _minionsSpawners = Find();
    }

    protected override void OnDestroy()
    {
        _levels.LeveledUp -= Change;
        base.OnDestroy();
    }

    private void Change()
    {
        var wasStarted = _isStarted;
        StopSpawners();
        _minionsSpawners = Find();
        if (wasStarted)
            StartSpawners();
    }

    private List<NetworkEnemySpawner> Find() =>
        _levels.CurrentLevelObject?.GetAllInChildren<NetworkEnemySpawner>() ?? [];
}
