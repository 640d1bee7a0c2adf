using Torvik.Hero;

namespace Torvik.World;

/// <summary>The player's own way back to town: a jump, from wherever it is. It belongs on the player's object.</summary>
public sealed class TeleportTrigger : MonoSingleton<TeleportTrigger>
{
    /// <summary>The key for it; a button may call <see cref="StartTeleport"/> instead.</summary>
    public InputAction? InputAction { get; set; }

    /// <summary>There is a way back only from where the town is not.</summary>
    public bool CanTeleport =>
        PlayerFacade.Instance is { IsInTown: false, Health.IsDead: false }
        && TeleportController.Instance is { IsTeleporting: false };

    public void StartTeleport()
    {
        if (!CanTeleport)
            return;

        TeleportController.Instance!.Teleport();
    }

    protected override void OnFrame()
    {
        if (InputAction is { Triggered: true })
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
