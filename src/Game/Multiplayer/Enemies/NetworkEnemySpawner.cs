using Orlith;
using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;

namespace Torvik.Multiplayer;

/// <summary>
/// Brings a group of enemies into a match, such as a wave. It needs a <see cref="NetworkObject"/> of its own that is
/// part of the scene from the start. Its events are raised in every game. Its methods only act in the game that
/// decides, so all games may call them.
/// </summary>
public sealed partial class NetworkEnemySpawner : EnemySpawner
{
    private const float LongestCountdown = 5;

    /// <summary>Seconds before the first enemy at which players are counted.</summary>
    private const float SecondsToCount = .5f;

    /// <summary>
    /// The exponent of the number of players. Three who dig at the same rocks stand in each other's way: they are less
    /// than one and a half times as strong as two.
    /// </summary>
    private const float Crowding = .75f;

    private readonly Pulse _beat = new(.4f, .8f);
    private NetworkEnemyFactory? _factory;

    public NetworkEnemySpawner() => (SpawnedLimit, BringsStraysBack) = (99, false);

    /// <summary>The place to which enemies go that see no target; null lets them stay.</summary>
    public Transform? Goal { get; set; }

    /// <summary>
    /// The number of players that its numbers are meant for. If there are more, more enemies come, or a stronger one if
    /// only one comes. 0 suits any number.
    /// </summary>
    public int PlayersMeant { get; set; }

    /// <summary>Whole seconds until the first enemy, for the last five of them.</summary>
    [Runtime]
    public SmartProperty<int> RemainingTime { get; } = new();

    /// <summary>Seconds until the first enemy; null if nothing is to be waited for.</summary>
    public float? TimeToSpawn =>
        CurrentState == State.Spawning && First is { IsExpired: false } ? First.RemainingSeconds : null;

    /// <summary>The number of players who were there when the enemies came; 0 before that.</summary>
    [Networked]
    private partial int Met { get; set; }

    public event Action? EnemyKilled;
    public event Action? SpawnFinished;
    public event Action? AllEnemiesSpawned;

    /// <summary>
    /// Ends it for good: with a victory its enemies fall and it counts as beaten, otherwise they are gone.
    /// </summary>
    public void ForceComplete(bool canComplete)
    {
        if (!Decides)
            return;

        // Players aren't rewarded for enemies that have never come.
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
        // No more enemies come to a match that is over.
        if (NetworkMapGameFlow.Instance is { IsOver: true })
            return;
        if (PlayersMeant > 0 && Decides)
            Suit();
        base.OnFrame();
        if (TimeToSpawn is { } seconds and <= LongestCountdown)
            RemainingTime.Value = (int)MathF.Round(seconds);
        if (Goal.Exists() && Decides && _beat.Beats(out _))
            foreach (var enemy in SpawnedEnemies)
                Send(enemy, Goal);
    }

    protected override Enemy? Take(SpawnSet set, Vector3 place, Quaternion turn, Action<Enemy> before) =>
        _factory is null
            ? base.Take(set, place, turn, before)
            : _factory.Create(Strengthen(set), place, turn, SpawnerId, before);

    /// <summary>
    /// Counts only enemies of the present owner: those of the last one don't keep him waiting for his.
    /// </summary>
    protected override bool TakesRoom(Enemy enemy) =>
        _factory?.Get<ITeamMember>() is not { } owner || enemy.Get<ITeamMember>()?.Team == owner.Team;

    protected override void OnSpawned(Enemy enemy) => SpawnFinished?.Invoke();

    protected override void OnFallen(Enemy enemy) => EnemyKilled?.Invoke();

    protected override void OnAllHaveCome() => AllEnemiesSpawned?.Invoke();

    /// <summary>
    /// Counts the players anew. Those who come, or move again, in the middle of a match count for the next enemies.
    /// </summary>
    private void Suit()
    {
        // A player who comes back to a fight goes on with the rest of the enemies that were called before.
        if (CurrentState == State.Paused)
            return;
        if (CurrentState != State.Spawning || TimeToSpawn > SecondsToCount)
        {
            Met = 0;
            return;
        }
        if (Met > 0)
            return;

        Met = Math.Max(1, IAvatar.Playing);
        foreach (var set in SpawnSettings)
            set.AmountLeft = AmountOf(set);
        ShareLeft();
    }

    /// <summary>The strength that is needed, as a multiple of what its numbers say.</summary>
    private float Share => MathF.Pow((float)Met / PlayersMeant, Met > PlayersMeant ? Crowding : 1);

    /// <summary>The number of enemies of a set. An enemy that was to come alone never comes twice.</summary>
    private int AmountOf(SpawnSet set) =>
        set.Amount <= 1 ? set.Amount : Math.Max(1, (int)MathF.Round(set.Amount * Share));

    /// <summary>
    /// Makes up for rounding: what it takes from the number of enemies, or adds to it, they get as health and as worth
    /// in tokens.
    /// </summary>
    private EnemyTemplate Strengthen(SpawnSet set)
    {
        if (Met == 0 || Met == PlayersMeant)
            return set.Template;

        var (kind, share) = (set.Template, set.Amount * Share / AmountOf(set));
        var stats = new EnemyTemplateStats
        {
            Health = (int)MathF.Ceiling(kind.Health * share),
            CurrencyDrop = (int)MathF.Round(kind.CurrencyDrop * share),
            PercentageDamage = kind.PercentageDamage,
        };
        return EnemyTemplate.Of(kind, stats.Over(kind));
    }

    private static void Send(Enemy enemy, Transform goal)
    {
        enemy.SpawnPosition = enemy.PlaceOf(goal);
        if (enemy is { IsSpawned: true, CurrentState: Enemy.State.Idle })
            enemy.Agent.Destination = enemy.SpawnPosition;
    }
}
