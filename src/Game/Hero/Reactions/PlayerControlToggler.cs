using Torvik.Travel;

namespace Torvik.Hero.Reactions;

/// <summary>Lets events of a scene take this game's player out of its own hands and give it back.</summary>
public static class PlayerControlToggler
{
    /// <summary>The player neither walks, turns nor strikes, and a scene may move it through whatever is in the way.</summary>
    public static void Deactivate()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Control.Lock(nameof(PlayerControlToggler));
        player.Movement.DisablePlayerMovement();
        player.Movement.DisableCharacterController();
    }

    public static void Activate()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Movement.RestorePlayerControl();
        player.Control.Unlock(nameof(PlayerControlToggler));
    }

    /// <summary>Home to town.</summary>
    public static void Portal() => TeleportTrigger.Instance?.TriggerPortal();

    /// <summary>Walks the player there. It stays until <see cref="Activate"/>.</summary>
    public static void MoveTo(Transform point) => PlayerFacade.Instance?.Movement.MoveTo(point);
}
