using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Switches its object off on players who are steered on another device.</summary>
public sealed class DisableIfNotLocalPlayer : NetworkBehaviour
{
    protected override void Spawned() => Check().Forget();

    // Only within this frame the player above learns which device steers it.
    private async Job Check()
    {
        await NextFrame();
        if (GetInParents<PlayerFacade>(inactive: true) is { IsLocal: false })
            GameObject.Active = false;
    }
}
