using Torvik.Hero;

namespace Torvik.Places;

/// <summary>Lets in the player's body.</summary>
public abstract class PlayerTrigger : LayerTrigger
{
    protected override uint LayerMask => 1u << PlayerFacade.BodyLayer;
}
