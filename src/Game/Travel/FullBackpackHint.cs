using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;
using Torvik.States;

namespace Torvik.Travel;

/// <summary>
/// Says that the backpack is full and the town far away, the first few times. It calls nobody away from a fight or from
/// its prize.
/// </summary>
public sealed class FullBackpackHint : Component
{
    private const int TimesToShow = 6;

    private readonly IDataProperty<int> _timesLeft = DataSaveManager.Instance.GetProperty("full_bp_hint", TimesToShow);

    /// <summary>The hint, an object below this one.</summary>
    public required GameObject Hint { get; set; }

    protected override void OnCreate() => Hint.Active = false;

    protected override void OnFrame()
    {
        var isDue =
            PlayerFacade.Instance is { Backpack.CanPickupMore: false, IsInCombatZone: false }
            && CaveTrigger.IsPlayerInCave
            && Beginning.IsOver
            && !CombatZoneRegister.IsPrizeLeft;
        // A hint that is shown has already been counted, so the last one stays as long as the others.
        if (isDue && !Hint.Active && _timesLeft.Value > 0)
        {
            Hint.Active = true;
            _timesLeft.Value--;
        }
        else if (!isDue)
            Hint.Active = false;
    }
}
