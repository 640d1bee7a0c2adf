using Torvik.Places;

namespace Torvik.Cameras;

/// <summary>Finds a direction from which neither walls nor rocks hide the subject of a picture.</summary>
internal static class ClearView
{
    private static readonly uint Obstacles = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks);

    /// <summary>Degrees by which the view may be turned, in the order of preference: down and to the right.</summary>
    private static readonly (float Pitch, float Yaw)[] Ways =
    [
        (0, 0),
        (10, 0),
        (0, 30),
        (0, -30),
        (10, 30),
        (10, -30),
        (22, 0),
        (10, 60),
        (10, -60),
        (22, 60),
        (22, -60),
        (10, 110),
        (10, -110),
    ];

    /// <param name="middle">The middle of the picture.</param>
    /// <param name="distance">The distance between the eye and the middle.</param>
    /// <param name="pitch">Degrees by which it looks down, if nothing is in the way.</param>
    /// <param name="seen">The places that have to be seen.</param>
    /// <returns>The first view that hides the fewest of them.</returns>
    public static (float Pitch, float Yaw) Find(Vector3 middle, float distance, float pitch, ReadOnlySpan<Vector3> seen)
    {
        var best = (pitch, 0f);
        var least = int.MaxValue;
        foreach (var way in Ways)
        {
            var turn = Angles.ToRotation(new(pitch + way.Pitch, way.Yaw, 0));
            var eye = middle - Vector3.Transform(Vector3.UnitZ, turn) * distance;
            var hidden = 0;
            foreach (var place in seen)
                if (Game.Current.Physics.Line(eye, place, Obstacles) is not null)
                    hidden++;
            if (hidden >= least)
                continue;

            (least, best) = (hidden, (pitch + way.Pitch, way.Yaw));
        }
        return best;
    }
}
