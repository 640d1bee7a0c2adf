using Torvik.Collectables;
using Torvik.Commentary;
using Torvik.Hero;

namespace Torvik.Turbo;

/// <summary>A bottle of charges. The first one also unlocks the frenzy.</summary>
public sealed class TurboModeUnlockCollectable : GenericCollectable
{
    protected override void OnCollect()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Turbo.Unlock();
        player.Turbo.AddEnergy(Transform.Position);
        VoiceEvents.Instance?.BoostCollected();
    }
}
