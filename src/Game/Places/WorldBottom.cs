using Torvik.Caves;
using Torvik.Hero;
using Torvik.Travel;

namespace Torvik.Places;

/// <summary>Brings back whoever has fallen out of the world, by whatever hole.</summary>
public sealed class WorldBottom : Component
{
    /// <summary>Nothing that can be walked on lies so deep.</summary>
    public float Height { get; set; } = -15;

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player || player.Transform.Position.Y > Height)
            return;

        GameLog.Current.Error(
            $"The player fell out of the world below {player.Transform.Position}, in {CaveLoader.CurrentSettings?.Id ?? "no cave"}, held by \"{player.Control}\"."
        );
        player.Movement.ResetMotion();
        player.Warp(FindWayBack(player.Transform.Position));
    }

    /// <summary>The square, or the entrance of the cave if that is nearer.</summary>
    private static Vector3 FindWayBack(Vector3 from)
    {
        var square = TeleportController.Instance?.Transform.Position ?? Vector3.Zero;
        return
            WayPointsRoot.Instance?.FirstWaypoint is { } entrance
            && Vectors.FlatDistance(entrance.Transform.Position, from) < Vectors.FlatDistance(square, from)
            ? entrance.GetSpawnPoint()
            : square;
    }
}
