/*
 * Lifts the size limit of the player's backpack when a collider on his body layer enters, and
 * restores it when one leaves; without a player or backpack it does nothing.
 */
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.DevTools.Footage;

/// <summary>Lets the backpack hold everything while the player is here.</summary>
public sealed class NoBackpackLimitArea : LayerTrigger
{
    protected override uint LayerMask => Layers.Mask(PlayerFacade.BodyLayer);

    protected override void InternalTriggerEnter(Collider collider) =>
        PlayerFacade.Instance?.GetInChildren<Backpack>()?.ToggleSizeLimit(false);

    protected override void InternalTriggerExit(Collider collider) =>
        PlayerFacade.Instance?.GetInChildren<Backpack>()?.ToggleSizeLimit(true);
}
