using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Ui;

/// <summary>While the player is in a volume, closing a place leads to another mode of the screen than usual.</summary>
public sealed class PlayerChangeDefaultUiAnimStateTrigger : PlayerTrigger
{
    public required UiAnimState State { get; init; }

    protected override void InternalTriggerEnter(Collider collider)
    {
        if (Enabled)
            PlayerUiTriggerInteractor.OnInitialized(Override);
    }

    protected override void InternalTriggerExit(Collider collider)
    {
        PlayerUiTriggerInteractor.Forget(Override);
        PlayerUiTriggerInteractor.Instance?.RestoreDefaultState();
    }

    private void Override() => PlayerUiTriggerInteractor.Instance?.OverrideDefaultState(State);
}
