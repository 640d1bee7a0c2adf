using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>
/// The guards of a place that can be taken over. They come one after another, each from the spawner of the present
/// level.
/// </summary>
public sealed class CaptureSystemDefender : Component
{
    private LevelableObject _levels = null!;
    private NetworkEnemySpawner? _spawner;

    /// <summary>True if a next guard also comes once the last level is reached.</summary>
    public bool SpawnEvenMaxLevelReached { get; set; } = true;

    /// <summary>The last attacker of a guard, as far as this game knows.</summary>
    [Runtime]
    public GameObject? LastHitSourceObject { get; private set; }

    public bool IsSpawned => _spawner is { SpawnedEnemies.Count: > 0 };

    public bool IsDefeated => _spawner is { IsSpawnerCompleted: true };

    /// <summary>The health of the guards that are on their feet, as a part of their full health.</summary>
    public float Health
    {
        get
        {
            var least = 1f;
            foreach (var defender in _spawner?.SpawnedEnemies ?? [])
                if (defender.GameObject.Get<IHealth>() is { } health)
                    least = Math.Min(least, health.Percent);
            return Math.Max(0, least);
        }
    }

    public void Init() => _spawner?.StartSpawn();

    public void LevelUp()
    {
        if (_levels.IsMaxIndex && !SpawnEvenMaxLevelReached)
            return;

        _levels.LevelUp();
        Init();
    }

    protected override void OnCreate()
    {
        _levels = Need<LevelableObject>();
        _levels.LeveledUp += Take;
        Take();
    }

    protected override void OnDestroy()
    {
        _levels.LeveledUp -= Take;
        Leave();
    }

    private void Take()
    {
        Leave();
        _spawner = _levels.CurrentLevelObject?.GetInChildren<NetworkEnemySpawner>();
        _spawner?.EnemySpawned += OnDefenderSpawned;
    }

    private void Leave() => _spawner?.EnemySpawned -= OnDefenderSpawned;

    private void OnDefenderSpawned(IEnemy enemy)
    {
        // Bodies are used again, so the handler may still be there.
        var hittable = enemy.GameObject.Need<IHittable>();
        hittable.HitInfoEvent -= OnDefenderHit;
        hittable.HitInfoEvent += OnDefenderHit;
    }

    private void OnDefenderHit(HitInfo hit) => LastHitSourceObject = hit.Offender ?? LastHitSourceObject;
}
