using Torvik.Caves;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Travel;

/// <summary>Brings back a player who has fallen out of the world, through whatever hole.</summary>
public sealed class WorldBottom : Component
{
    /// <summary>Seconds. A player who falls again sooner has come back to the same hole.</summary>
    private const float Patience = 6;

    private double _lastFall = double.NegativeInfinity;

    /// <summary>The height below which there is no ground that can be walked on.</summary>
    public float Height { get; set; } = -15;

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player || player.Transform.Position.Y > Height)
            return;

        GameLog.Current.Error(
            $"The player fell out of the world below {player.Transform.Position}, in {CaveLoader.CurrentSettings?.Id ?? "no cave"}, held by \"{player.Control}\"."
        );
        player.Movement.ResetMotion();
        var isNew = Time.Now - _lastFall > Patience;
        _lastFall = Time.Now;
        var ground = Vector3.Zero;
        var isGround = isNew && player.NavMeshPosition?.TryFind(out ground) == true;
        player.Warp(isGround ? ground : FindWayBack(player));
    }

    /// <summary>
    /// Finds a safe place: the square, or the entrance of the cave if that is nearer. In a match it is the player's
    /// starting place.
    /// </summary>
    private static Vector3 FindWayBack(PlayerFacade player)
    {
        if (GameStateController.Current is { } match)
            return match.StartsOf(player.Get<ITeamMember>()?.Team ?? 0).First();

        var from = player.Transform.Position;
        var square = TeleportController.Instance?.Transform.Position ?? Vector3.Zero;
        return
            WayPointsRoot.Instance?.FirstWaypoint is { } entrance
            && Vectors.FlatDistance(entrance.Transform.Position, from) < Vectors.FlatDistance(square, from)
            ? entrance.GetSpawnPoint()
            : square;
    }
}
