using Torvik.Minimap;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Content.Doors;

public static class MapGround
{
    private static readonly Color Shine = Color.Hex(0x4FC4FF);

    /// <summary>
    /// The ground around a waypoint, which shines on the map when the player can travel there by a tap on it.
    /// </summary>
    /// <param name="point">Null for a way in that is open to everybody.</param>
    public static GameObject Around(WayPointTransform waypoint, WayPointUnlock? point = null)
    {
        const float Radius = 13;

        var light = new GameObject("Highlight", at: new(0, .1f, 0), active: false)
        {
            new Decal
            {
                Size = new(Radius),
                Color = Shine.WithAlpha(.75f),
                Added = 1,
                Hardness = 0,
            },
            new GameObject("Shine", at: new(0, 17, 0))
            {
                new Halo
                {
                    Color = Shine,
                    Brightness = .6f,
                    Radius = Radius * 1.5f,
                },
                new Breathing { Share = .2f },
            },
            new GameObject("Edge")
            {
                new Decal
                {
                    Size = new(Radius),
                    Color = Shine.WithAlpha(.9f),
                    Hole = .93f,
                },
                new Breathing(),
            },
        };
        return new GameObject("Map ground")
        {
            light,
            new SphereCollider { Radius = Radius, IsTrigger = true },
            new WaypointGround().As(out var ground),
            new WaypointHighlighter
            {
                MyGround = ground,
                MyTransform = waypoint,
                MyPoint = point,
                SpecialHighlightGround = light,
            },
        };
    }
}
