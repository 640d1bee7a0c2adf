namespace Velmora;

/// <summary>Lets pools go with its object, when nobody else needs them.</summary>
public sealed class ClearPoolsOnDestroy : Component
{
    public required IReadOnlyList<PoolData> PoolsToClear { get; init; }

    protected override void OnDestroy()
    {
        foreach (var pool in PoolsToClear)
            Pools.TryRelease(pool, force: true);
    }
}
