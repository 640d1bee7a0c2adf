using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Ui;

/// <summary>
/// Changes the mode of the screen that follows when the player leaves a place, while the player is inside the volume.
/// </summary>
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
