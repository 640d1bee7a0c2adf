namespace Velmora;

/// <summary>Removes pools together with its object, when no other component needs them.</summary>
public sealed class ClearPoolsOnDestroy : Component
{
    public required IReadOnlyList<PoolData> PoolsToClear { get; init; }

    protected override void OnDestroy()
    {
        foreach (var pool in PoolsToClear)
            Pools.TryRelease(pool, force: true);
    }
}
