/*
 * Gathers the spawners under a zone's object once, at construction, and drives and observes them
 * as one. Between Follow and Unfollow, their events are passed on through the events here, and
 * each completion is recorded in a set that AreCompleted measures against the full list.
 * StartSpawn and Restore empty that set, so counting begins anew.
 */
namespace Torvik.Enemies.Zones;

/// <summary>All spawners of one combat zone.</summary>
internal sealed class ZoneSpawners
{
    private readonly List<IEnemySpawner> _all = [];
    private readonly HashSet<IEnemySpawner> _completed = [];
    /// <summary>
    /// Kept by index in step with the list, since Unfollow can only remove the same delegate that
    /// Follow added.
    /// </summary>
    private readonly Action[] _completions;

    public ZoneSpawners(Component zone)
    {
        zone.GameObject.GetAllInChildren(_all, inactive: true);
        _completions = new Action[_all.Count];
        for (var i = 0; i < _all.Count; i++)
        {
            var spawner = _all[i];
            spawner.SpawnerId = $"{zone.Name}_{i}";
            _completions[i] = () => Complete(spawner);
        }
    }

    public IReadOnlyList<IEnemySpawner> All => _all;

    /// <summary>
    /// A spawner that completes twice counts once. Without spawners this is true at once, as 0
    /// equals 0.
    /// </summary>
    public bool AreCompleted => _completed.Count == _all.Count;

    public bool IsAnyEnemyInCombat
    {
        get
        {
            foreach (var spawner in _all)
            {
                if (spawner.IsAnyEnemyInCombat)
                    return true;
            }
            return false;
        }
    }

    public bool AreLull => _all.TrueForAll(static spawner => spawner.IsLull);

    public event Action? Completed;
    public event Action<IEnemy>? EnemySpawned;
    public event Action<IEnemy>? EnemyDied;

    public void Follow()
    {
        for (var i = 0; i < _all.Count; i++)
        {
            _all[i].Completed += _completions[i];
            _all[i].EnemySpawned += OnEnemySpawned;
            _all[i].EnemyDied += OnEnemyDied;
        }
    }

    public void Unfollow()
    {
        for (var i = 0; i < _all.Count; i++)
        {
            _all[i].Completed -= _completions[i];
            _all[i].EnemySpawned -= OnEnemySpawned;
            _all[i].EnemyDied -= OnEnemyDied;
        }
    }

    public void StartSpawn()
    {
        // Cleared first, so that a spawner completing during its own start still counts.
        _completed.Clear();
        foreach (var spawner in _all)
            spawner.StartSpawn();
    }

    public void Pause()
    {
        foreach (var spawner in _all)
            spawner.Pause();
    }

    public void Resume()
    {
        foreach (var spawner in _all)
            spawner.Resume();
    }

    public void Restore()
    {
        _completed.Clear();
        foreach (var spawner in _all)
            spawner.Restore();
    }

    private void Complete(IEnemySpawner spawner)
    {
        // Recorded before the event, which is raised for each spawner, so that listeners reading
        // AreCompleted find the last one included.
        _completed.Add(spawner);
        Completed?.Invoke();
    }

    private void OnEnemySpawned(IEnemy enemy) => EnemySpawned?.Invoke(enemy);

    private void OnEnemyDied(IEnemy enemy) => EnemyDied?.Invoke(enemy);
}
