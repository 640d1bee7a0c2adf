using Torvik.Hero;

namespace Torvik.Travel;

/// <summary>Takes a player who walks in to another place at once.</summary>
public sealed class PortalTownToMap : TagTrigger
{
    public required Transform TeleportDestination { get; init; }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        PlayerFacade.Instance?.Warp(TeleportDestination.Position);
    }
}
