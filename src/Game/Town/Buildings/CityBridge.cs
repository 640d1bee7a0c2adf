using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Town.Buildings;

/// <summary>The bridge that the town mends before the player's eyes, once a floor has been won.</summary>
public sealed class CityBridge : Component
{
    /// <summary>After the player has come home.</summary>
    private const float Delay = 1.6f;

    public required Condition CaveCompleted { get; init; }
    public required Building Bridge { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        TownTrigger.OnEnterTown += BridgeTrigger;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TownTrigger.OnEnterTown -= BridgeTrigger;
    }

    private void BridgeTrigger()
    {
        CancelCalls();
        Later(Delay, Mend);
    }

    /// <summary>Whoever has hurried on into a cave sees it next time.</summary>
    private void Mend()
    {
        if (
            PlayerFacade.Instance is { IsInTown: true }
            && !CaveLoader.IsLoading
            && CaveCompleted.IsMet
            && !Bridge.IsBuilt
        )
            Bridge.Build();
    }
}
