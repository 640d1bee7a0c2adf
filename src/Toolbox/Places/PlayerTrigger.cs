using Torvik.Hero;

namespace Torvik.Places;

/// <summary>A trigger that only the player's body sets off.</summary>
public abstract class PlayerTrigger : LayerTrigger
{
    protected override uint LayerMask => 1u << PlayerFacade.BodyLayer;
}
