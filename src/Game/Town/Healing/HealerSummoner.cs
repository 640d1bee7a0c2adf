namespace Torvik.Town.Healing;

/// <summary>Sends the nurse out to where she is needed.</summary>
public sealed class HealerSummoner : MonoSingleton<HealerSummoner>
{
    /// <summary>A <see cref="HealerVisit"/> with all that she brings.</summary>
    public required PoolData HealerPoolData { get; init; }

    public void Summon(Vector3 position, Quaternion rotation) =>
        Pools.Get<HealerVisit>(HealerPoolData, at: position, turn: rotation).OnSummoned();
}
