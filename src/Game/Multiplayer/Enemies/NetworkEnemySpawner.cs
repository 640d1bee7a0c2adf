using Orlith;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;

namespace Torvik.Multiplayer;

/// <summary>
/// Brings a group of enemies into a match, such as a wave. Put it, with a <see cref="NetworkObject"/> of its own, into what the
/// scene is made of. Its events are raised in every game; its methods do something in the one that decides, so all may
/// call them.
/// </summary>
public sealed class NetworkEnemySpawner : EnemySpawner
{
    private const float LongestCountdown = 5;

    private readonly Pulse _beat = new(.4f, .8f);
    private NetworkEnemyFactory? _factory;

    public NetworkEnemySpawner() => (SpawnedLimit, BringsStraysBack) = (99, false);

    /// <summary>Whoever of them sees nobody goes there; null lets them stay.</summary>
    public Transform? Goal { get; set; }

    /// <summary>Whole seconds to the first one, for the last five of them.</summary>
    [Runtime]
    public SmartProperty<int> RemainingTime { get; } = new();

    /// <summary>Seconds to the first one; null when there is nothing to wait for.</summary>
    public float? TimeToSpawn =>
        CurrentState == State.Spawning && First is { IsExpired: false } ? First.RemainingSeconds : null;

    public event Action? EnemyKilled;
    public event Action? SpawnFinished;
    public event Action? AllEnemiesSpawned;

    /// <summary>Its end for good: with a victory its enemies fall and it counts as beaten, otherwise they are gone.</summary>
    public void ForceComplete(bool canComplete)
    {
        if (!Decides)
            return;

        // Nobody is rewarded for whoever has never come.
        if (!canComplete || SpawnedEnemies.Count == 0)
        {
            if (CurrentState != State.Completed)
                Restore();
            return;
        }
        Stop();
        foreach (var enemy in SpawnedEnemies.ToArray())
            enemy.Health.Kill();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _factory = GetInParents<NetworkEnemyFactory>(inactive: true);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (TimeToSpawn is { } seconds and <= LongestCountdown)
            RemainingTime.Value = (int)MathF.Round(seconds);
        if (Goal.Exists() && Decides && _beat.Beats(out _))
            foreach (var enemy in SpawnedEnemies)
                Send(enemy, Goal);
    }

    protected override Enemy? Take(SpawnSet set, Vector3 place, Quaternion turn) =>
        _factory is null ? base.Take(set, place, turn) : _factory.Create(set.Template, place, turn, SpawnerId);

    protected override void OnSpawned(Enemy enemy) => SpawnFinished?.Invoke();

    protected override void OnFallen(Enemy enemy) => EnemyKilled?.Invoke();

    protected override void OnAllHaveCome() => AllEnemiesSpawned?.Invoke();

    private static void Send(Enemy enemy, Transform goal)
    {
        enemy.SpawnPosition = enemy.PlaceOf(goal);
        if (enemy is { IsSpawned: true, CurrentState: Enemy.State.Idle })
            enemy.Agent.Destination = enemy.SpawnPosition;
    }
}
