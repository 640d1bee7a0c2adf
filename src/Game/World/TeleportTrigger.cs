using Torvik.Hero;
using Torvik.Hero.Controls;

namespace Torvik.World;

/// <summary>The player's own way back to town: a jump, from wherever it is. It belongs on the player's object.</summary>
public sealed class TeleportTrigger : MonoSingleton<TeleportTrigger>
{
    /// <summary>There is a way back only from where the town is not.</summary>
    public bool CanTeleport =>
        PlayerFacade.Instance is { IsInTown: false, Health: not { IsDead: true } }
        && TeleportController.Instance is { IsTeleporting: false };

    public void StartTeleport()
    {
        if (!CanTeleport)
            return;

        TeleportController.Instance!.Teleport();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        MainInput.Current.Player.Teleport.Enable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        MainInput.Current.Player.Teleport.Disable();
    }

    protected override void OnFrame()
    {
        if (MainInput.Current.Player.Teleport.Triggered)
            StartTeleport();
    }
}

/// <summary>A way out at the beginning of a cave: whoever walks into it goes home.</summary>
public sealed class PortalCity : TagTrigger
{
    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        TeleportTrigger.Instance?.StartTeleport();
    }
}
