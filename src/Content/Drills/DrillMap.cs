/*
 * Builds a small scene far from the town, which a camera of its own draws onto the texture of the
 * drill screen. Build sets up the camera and the cake, then calls Tier for each level, and Tier
 * calls Point for each chunk of that level. Every level thus becomes a row of candles with plaques
 * on its own tier. The caller gets the map, the camera and one visualizer per level, in the order
 * of DrillLevels.All.
 */
using Velmora.Levels;
using static Kits.Shapes;

namespace Torvik.Content.Drills;

/// <summary>The cake with a mark on each candle, as the second camera sees it.</summary>
public static class DrillMap
{
    private const int MarkLayer = 20;
    /// <summary>
    /// Degrees from the first candle of a row to the last, so a row runs from -59 to 59 around the
    /// front of the cake.
    /// </summary>
    private const float Spread = 118;

    /// <summary>A place that nobody but its own camera sees.</summary>
    private static readonly Vector3 Place = new(-300, 0, -300);

    /// <summary>The scale at which a unit is a metre.</summary>
    private static readonly Vector3 Metre = new(1 / WorldScale.UnitsPerMetre);

    private static readonly SceneLook Daylight = SceneLook.Town with
    {
        HasFog = false,
        SunDirection = new(-.35f, .7f, -.62f),
    };

    /// <summary>
    /// Ordered from one to four, which covers the longest levels, Stove and Bonfire. A level with
    /// five chunks would have no drawing for its last.
    /// </summary>
    private static readonly Sprite[] Numbers =
    [
        Number("one", "M38 34 L54 20 L54 82"),
        Number("two", "M30 38 Q32 18 50 18 Q70 20 70 38 Q70 50 30 80 L72 80"),
        Number("three", "M32 22 L68 22 L46 46 Q70 46 70 63 Q68 82 48 82 Q34 82 28 72"),
        Number("four", "M58 84 L58 20 L28 62 L74 62"),
    ];

    /// <param name="picture">The texture on which the cake is drawn.</param>
    public static GameObject Build(
        RenderTexture picture,
        out Camera eye,
        out IReadOnlyList<LevelConfigVisualizer> levels
    )
    {
        eye = new Camera
        {
            Target = picture,
            Look = Daylight,
            Background = Color.Hex(0x2B3468),
            Fov = 34,
            Near = 4,
            Far = 60,
        };
        // The position is relative to the map, so the camera moves along with Place.
        var camera = new GameObject("Eye", at: new(0, 13, -21.4f)) { eye };
        // Looks from the camera's own place to a point 2.05 up the cake's axis. The position must
        // be set before this, because the direction is computed from it.
        camera.Transform.LocalRotation = Angles.Look(new Vector3(0, 2.05f, 0) - camera.Transform.LocalPosition);
        var map = new GameObject("Fire Drill Map", at: Place)
        {
            camera,
            new GameObject("Cake", size: Metre) { new MeshRenderer { Model = BirthdayCake.Cake } },
        };
        var all = DrillLevels.All.LevelConfigs;
        // The brackets run Tier for all levels at once. This matters because Tier also adds its
        // row to the map, which a lazy Select would put off and then repeat at each pass.
        levels = [.. all.Select((level, tier) => Tier(map, level, tier))];
        return map;
    }

    private static LevelConfigVisualizer Tier(GameObject map, LevelConfig level, int tier)
    {
        var count = level.LevelChunksSettings.Count;
        var points = new List<LevelEntryPoint>();
        // The row stands on the top of its tier: the first level, tier 0, lies one tier height up,
        // plus .1. Everything added to it is placed from there.
        var row = new GameObject(level.SavePrefix, at: new(0, (tier + 1) * BirthdayCake.TierHeight + .1f, 0));
        for (var i = 0; i < count; i++)
        {
            // Spreads the candles evenly: three stand at -59, 0 and 59 degrees, four at about -59,
            // -20, 20 and 59. A level needs at least two chunks here, since one would divide zero
            // by zero.
            var angle = (i / (count - 1f) - .5f) * Spread * MathF.PI / 180;
            var (sine, cosine) = MathF.SinCos(angle);
            // The minus turns angle 0 towards negative z, where the camera stands. Radii needs an
            // entry for each level, and .55 keeps the candle in from the rim.
            var place = new Vector3(sine, 0, -cosine) * (BirthdayCake.Radii[tier] - .55f);
            row.Add(
                new GameObject("Candle", at: place, size: Metre)
                {
                    new MeshRenderer { Model = BirthdayCake.Candle },
                    BirthdayCake.Flame(),
                }
            );
            points.Add(Point(place + new Vector3(0, .66f, -.5f)));
            row.Add(points[^1].GameObject);
        }
        var shown = new LevelConfigVisualizer { LevelConfig = level, EntryPoints = points };
        row.Add(shown);
        map.Add(row);
        return shown;
    }

    private static LevelEntryPoint Point(Vector3 at)
    {
        // The plaque, its marks and the collider all take their sizes from this, so they grow
        // together. The collider's radius, for example, is .62 * 1.25 = .775.
        const float Size = .62f;

        // The plaques lean as far as the camera looks down.
        var lean = new Vector3(24, 0, 0);
        var plaque = new MeshRenderer { Model = BirthdayCake.Plaque };
        var number = new SpriteRenderer { Size = Size * .7f };
        var lockIcon = Mark("lock", Size * .62f, new(0, 0, -.2f));
        var check = Mark("check", Size * .5f, new(Size * .7f, Size * .6f, -.3f));
        var point = new LevelEntryPoint
        {
            ChunkNumber = number,
            Numbers = Numbers,
            LockIcon = lockIcon,
            CheckmarkIcon = check,
            ColoredRenderers = [plaque],
            LockedColor = Palette.Grey,
            ActiveColor = Palette.Gold,
            CompletedColor = Palette.Green,
            LockedScale = .85f,
            ActiveScale = 1.15f,
        };
        // Nothing needs to keep this object by name, because the caller reaches it through the
        // GameObject of the returned point. The negative z offsets bring the number, lock and
        // check in front of the plaque, on the camera's side.
        _ = new GameObject("Entry", at: at, turn: lean, layer: MarkLayer)
        {
            new SphereCollider { Radius = Size * 1.25f },
            new GameObject("Plaque", size: Metre * (Size * 2)) { plaque },
            new GameObject("Number", at: new(0, 0, -.2f)) { number },
            lockIcon,
            check,
            point,
        };
        return point;
    }

    private static GameObject Mark(string icon, float size, Vector3 at) =>
        new("Mark", at: at)
        {
            new SpriteRenderer { Sprite = Icons.Get(icon), Size = size },
        };

    private static Sprite Number(string name, string path) =>
        Icons.Draw(pen => pen.Solid(Stroke(path, 13), 0xFFFFFF, shade: .2f), $"number {name}");
}
