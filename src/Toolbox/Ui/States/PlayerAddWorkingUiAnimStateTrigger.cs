using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Ui;

/// <summary>Lets the player use places in one more mode of the screen while the player is inside the volume.</summary>
public sealed class PlayerAddWorkingUiAnimStateTrigger : PlayerTrigger
{
    public required UiAnimState State { get; init; }

    protected override void InternalTriggerEnter(Collider collider)
    {
        if (Enabled)
            PlayerUiTriggerInteractor.Instance?.AddWorkingState(State);
    }

    protected override void InternalTriggerExit(Collider collider) =>
        PlayerUiTriggerInteractor.Instance?.RemoveWorkingState(State);
}
