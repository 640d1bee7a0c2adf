using Torvik.Caves;

namespace Torvik.Town.Healing;

/// <summary>Calls the nurse to a place where she is needed.</summary>
public sealed class HealerSummoner : MonoSingleton<HealerSummoner>
{
    /// <summary>The pool of a <see cref="HealerVisit"/> with everything that she brings.</summary>
    public required PoolData HealerPoolData { get; init; }

    /// <summary>
    /// Calls her. She is part of the cave and goes with it: in the next cave she would be inside a rock.
    /// </summary>
    public void Summon(Vector3 position, Quaternion rotation) =>
        Pools.Get<HealerVisit>(HealerPoolData, CaveModel.Instance?.GameObject, position, rotation).OnSummoned();
}
