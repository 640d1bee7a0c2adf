namespace Torvik.Collectables;

/// <summary>Brings a collectable back to its pool some time after it was taken.</summary>
public sealed class CollectablePoolReturn : Component
{
    private GenericCollectable _collectable = null!;

    public PoolData? Pool { get; set; }

    /// <summary>Seconds until it goes back.</summary>
    public float Delay { get; set; } = 3;

    public void OverridePoolData(PoolData pool) => Pool = pool;

    public void ReturnToPool()
    {
        if (Pool != null)
            Pools.TryReturn(Pool, GameObject);
    }

    protected override void OnCreate() => _collectable = Need<GenericCollectable>();

    protected override void OnEnable() => _collectable.Collected += OnCollected;

    protected override void OnDisable() => _collectable.Collected -= OnCollected;

    private void OnCollected(ICollectable collectable) => Later(Delay, ReturnToPool);
}
