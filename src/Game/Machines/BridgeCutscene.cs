using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Machines;

/// <summary>
/// Shows a player who first comes to a broken bridge what there is beyond it. It shows nothing once the bridge is
/// built.
/// </summary>
public sealed class BridgeCutscene : PlayerDetectorNoEvents
{
    private BoolSaveContextProperty _wasShown = null!;

    public required Bridge Bridge { get; init; }
    public required GreatMoment Moment { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wasShown = new BoolSaveContextProperty(this, CaveKeys.Of(this, "bridge_cutscene"));
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        if (
            Bridge.IsBuilt
            || _wasShown.Value
            || PlayerFacade.Instance is not { IsInCombat: false, IsAbsorbed: false, Control.IsLocked: false }
        )
            return;

        _wasShown.Value = true;
        Moment.Show();
    }
}
