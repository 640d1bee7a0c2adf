namespace Velmora;

/// <summary>Describes the pool of one template. Descriptions of the same template share one pool.</summary>
public sealed class PoolData : ConfigAsset
{
    public Template Reference { get; set; } = null!;

    /// <summary>How many objects may be in use at once. Beyond that the oldest of them is handed out again.</summary>
    public int MaxCapacity { get; set; } = 999;

    /// <summary>Seconds after the last return until the free objects are destroyed; 0 keeps them.</summary>
    public float UnloadTime { get; set; } = 180;

    /// <inheritdoc cref="Pools.Get(PoolData, GameObject?, Vector3?, Quaternion?)"/>
    public T Get<T>()
        where T : class => Pools.Get<T>(this);

    /// <inheritdoc cref="Pools.TryReturn(PoolData, GameObject)"/>
    public bool Return(Component item) => Pools.TryReturn(this, item);
}
