using Torvik.Hero;

namespace Torvik.Travel;

/// <summary>Whoever walks in here is somewhere else at once.</summary>
public sealed class PortalTownToMap : TagTrigger
{
    public required Transform TeleportDestination { get; init; }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        PlayerFacade.Instance?.Warp(TeleportDestination.Position);
    }
}
