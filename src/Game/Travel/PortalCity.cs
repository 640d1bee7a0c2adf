namespace Torvik.Travel;

/// <summary>A way out at the beginning of a cave: a player who walks into it goes home.</summary>
public sealed class PortalCity : TagTrigger
{
    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        TeleportTrigger.Instance?.StartTeleport();
    }
}
