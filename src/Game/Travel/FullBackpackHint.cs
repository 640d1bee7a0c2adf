using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;
using Torvik.States;

namespace Torvik.Travel;

/// <summary>
/// Says that the backpack is full and the town far, the first few times. It calls nobody away from a fight, nor from its prize.
/// </summary>
public sealed class FullBackpackHint : Component
{
    private const int TimesToShow = 6;

    private readonly IDataProperty<int> _timesLeft = DataSaveManager.Instance.GetProperty("full_bp_hint", TimesToShow);

    /// <summary>What is shown: an object below this one.</summary>
    public required GameObject Hint { get; set; }

    protected override void OnCreate() => Hint.Active = false;

    protected override void OnFrame()
    {
        var isDue =
            PlayerFacade.Instance is { Backpack.CanPickupMore: false, IsInCombatZone: false }
            && CaveTrigger.IsPlayerInCave
            && Beginning.IsOver
            && !CombatZoneRegister.IsPrizeLeft;
        // A hint that is up has used its turn already: the last one stays as long as the others.
        if (isDue && !Hint.Active && _timesLeft.Value > 0)
        {
            Hint.Active = true;
            _timesLeft.Value--;
        }
        else if (!isDue)
            Hint.Active = false;
    }
}
