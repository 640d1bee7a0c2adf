using Torvik.Places;

namespace Torvik.Ui;

/// <summary>A volume in the world that lets the screen change its mode again when the player walks into it.</summary>
public sealed class UiAnimUnlockStateTrigger : PlayerTrigger
{
    protected override void InternalTriggerEnter(Collider collider) => UiAnimStateMachine.LockStateChange = false;
}
