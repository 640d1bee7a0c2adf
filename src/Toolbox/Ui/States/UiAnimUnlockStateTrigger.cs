using Torvik.Places;

namespace Torvik.Ui;

/// <summary>Lets the screen change its mode again when the player walks into the volume.</summary>
public sealed class UiAnimUnlockStateTrigger : PlayerTrigger
{
    protected override void InternalTriggerEnter(Collider collider) => UiAnimStateMachine.LockStateChange = false;
}
