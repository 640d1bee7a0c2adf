namespace Torvik.Collectables;

/// <summary>
/// Lets the dropper beside it drop something again some time after it was taken, also after a restart.
/// </summary>
public sealed class DelayedCollectableSpawner : Component
{
    private const float SecondsBetweenLooks = .5f;

    private readonly IntRemoteValue _respawnCooldown = new("respawn_cooldown", 180);
    private IDataProperty<DateTime> _respawnTime = null!;
    private CollectableDropper _dropper = null!;

    /// <summary>The key under which the time is saved. It must be unique in the game.</summary>
    public required string DataKey { get; init; }

    /// <summary>Raised when something lies there again.</summary>
    public Signal Spawned { get; } = [];

    public Signal Collected { get; } = [];

    protected override void OnCreate()
    {
        _respawnTime = DataSaveManager.Instance.GetDateTimeProperty(DataKey);
        _dropper = Need<CollectableDropper>();
        _dropper.Collected += OnCollected;
    }

    protected override void OnDestroy() => _dropper.Collected -= OnCollected;

    protected override void OnEnable()
    {
        Look();
        Every(SecondsBetweenLooks, Look);
    }

    private void Look()
    {
        if (
            _dropper.DroppedCount > 0
            || ServerTimeGetter.LeftUntil(_respawnTime.Value, _respawnCooldown.Value) != TimeSpan.Zero
        )
            return;

        _dropper.Drop();
        if (_dropper.DroppedCount > 0)
            Spawned.Raise();
    }

    private void OnCollected(ICollectable collectable)
    {
        _respawnTime.Value = ServerTimeGetter.BestNow.AddSeconds(_respawnCooldown.Value);
        Collected.Raise();
    }
}
