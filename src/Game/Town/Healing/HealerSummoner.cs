using Torvik.Caves;

namespace Torvik.Town.Healing;

/// <summary>Sends the nurse out to where she is needed.</summary>
public sealed class HealerSummoner : MonoSingleton<HealerSummoner>
{
    /// <summary>A <see cref="HealerVisit"/> with all that she brings.</summary>
    public required PoolData HealerPoolData { get; init; }

    /// <summary>She goes with the cave. In the next one she would stand in a rock.</summary>
    public void Summon(Vector3 position, Quaternion rotation) =>
        Pools.Get<HealerVisit>(HealerPoolData, CaveModel.Instance?.GameObject, position, rotation).OnSummoned();
}
