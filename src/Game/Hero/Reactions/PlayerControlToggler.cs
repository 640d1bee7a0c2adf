using Torvik.Hero.Presence;

namespace Torvik.Hero.Reactions;

/// <summary>Lets events of a scene take control away from this game's player and give it back.</summary>
public static class PlayerControlToggler
{
    private static readonly PerGame<VolumesAround?> Volumes = new();

    /// <summary>
    /// Takes control away: the player neither walks, turns nor strikes, and a scene may move him through obstacles.
    /// </summary>
    public static void Deactivate()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        LookAround(player);
        player.Control.Lock(nameof(PlayerControlToggler));
        player.Movement.DisablePlayerMovement();
        player.Movement.DisableCharacterController();
    }

    public static void Activate()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Movement.RestorePlayerControl();
        Volumes.Value?.Leave();
        Volumes.Value = null;
        player.Control.Unlock(nameof(PlayerControlToggler));
    }

    /// <summary>Walks the player to a point. He stays there until <see cref="Activate"/>.</summary>
    public static void MoveTo(Transform point, float seconds = .2f)
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        LookAround(player);
        player.Movement.MoveTo(point, seconds);
    }

    private static void LookAround(PlayerFacade player)
    {
        if (Volumes.Value is null or { IsOver: true })
            Volumes.Value = new VolumesAround(player);
    }
}
