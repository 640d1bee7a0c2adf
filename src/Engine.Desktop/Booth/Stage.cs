/*
 * Sets up a scene for a picture: Show adds the objects and a floor, finds the box that must be
 * visible and adds a camera for it. The box comes from the given radius or from Measure, and Aim
 * turns it into a distance from which all eight corners fit. Aim also sets the shared Looks.Base,
 * because the fog depends on that distance.
 */
namespace Engine.Desktop;

/// <summary>A plain floor, even light and a camera that fits itself to what stands there.</summary>
public static class Stage
{
    private const float FloorSize = 400;
    private const float Angle = 28;
    private const float BodyMargin = .12f;

    private static readonly Model Floor = new("Stage floor", _ => BuildFloor());

    private static readonly SceneLook Light = new()
    {
        SunDirection = new(-.5f, .72f, .6f),
        SunColor = new(1.15f, 1, .8f),
        Sky = new(.54f, .57f, .74f),
        Ground = new(.34f, .24f, .26f),
        Rim = new(.55f, .65f, .95f),
        Fog = new(.06f, .055f, .09f),
        Saturation = 1.08f,
        Contrast = .25f,
        Vignette = .7f,
    };

    /// <summary>Puts objects on the stage; they should face +z, which looks at the camera.</summary>
    /// <param name="radius">How much room the picture shows; 0 measures the models.</param>
    public static void Show(Game game, IEnumerable<GameObject> objects, float radius = 0, float pitch = 24)
    {
        // Copied once, since the objects are gone through twice and a lazy sequence could create
        // new ones the second time.
        GameObject[] shown = [.. objects];
        game.Scenes.Active.AddAll(shown);
        game.Scenes.Active.Add(
            new GameObject("Floor")
            {
                new MeshRenderer { Model = Floor, CastsShadow = false },
                new BoxCollider { Size = new(FloorSize, 1, FloorSize), Centre = new(0, -.5f, 0) },
            }
        );
        // Only the objects are measured, not the floor, whose 400 units would push the camera far
        // away.
        var box = radius > 0 ? (new Vector3(-radius, 0, -radius), new Vector3(radius)) : Measure(shown);
        game.Scenes.Active.Add(Aim(box, Angles.ToRotation(new(pitch, 180, 0))));
    }

    /// <summary>The nearest place from which the whole box is in the picture.</summary>
    private static GameObject Aim((Vector3 Least, Vector3 Most) box, Quaternion turn)
    {
        var aspect = Display.Current.Pixels.X / Display.Current.Pixels.Y;
        var height = MathF.Tan(Angle / 2 * MathF.PI / 180);
        var half = (box.Most - box.Least) / 2;
        var distance = .1f;
        for (var i = 0; i < 8; i++)
        {
            // The bits of i choose the signs, so 5 gives (1, -1, 1).
            var corner = half * new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1);
            var seen = Vector3.Abs(Vector3.Transform(corner, Quaternion.Conjugate(turn)));
            var depth = Vector3.Dot(corner, Vector3.Transform(Vector3.UnitZ, turn));
            // A corner fits if its offset across the view is at most (distance + depth) * height,
            // which is solved here for the distance. Half of 28 degrees has a tangent of about
            // .249, so a corner 1 above the axis at depth 0 needs a distance of about 4.01.
            distance = Math.Max(distance, Math.Max(seen.Y, seen.X / aspect) / height - depth);
        }

        distance *= 1.08f;
        Looks.Base = Light with { FogStart = distance * 1.2f, FogEnd = distance * 4 };
        var at = (box.Least + box.Most) / 2 - Vector3.Transform(Vector3.UnitZ, turn) * distance;
        var camera = new GameObject("Camera", at)
        {
            new Camera
            {
                Fov = Angle,
                Near = distance * .05f,
                Far = distance * 6,
            },
        };
        camera.Transform.Rotation = turn;
        return camera;
    }

    private static (Vector3 Least, Vector3 Most) Measure(GameObject[] objects)
    {
        var least = new Vector3(float.MaxValue);
        var most = new Vector3(float.MinValue);
        foreach (var renderer in objects.SelectMany(shown => shown.GetAllInChildren<MeshRenderer>()))
        {
            renderer.Model?.Build(Display.Current.Detail);
            if (renderer.Model is null || renderer.WorldBox is not { } box)
                continue;

            // Bodies stretch out of the box that they were built in.
            var reach = renderer is SkinnedRenderer ? (box.Most - box.Least) * BodyMargin : default;
            // The lower edge is not stretched downwards, so the box does not sink into the floor:
            // a body 2 high gains .24 at the top and nothing below.
            least = Vector3.Min(least, box.Least - reach with { Y = 0 });
            most = Vector3.Max(most, box.Most + reach);
        }
        // If nothing was measured, least still exceeds most, and a box 4 wide and 2 high is used.
        return least.X > most.X ? (new(-2, 0, -2), new(2)) : (least, most);
    }

    private static Mesh BuildFloor()
    {
        const int Side = 24;
        const uint Color = 0x005e4f50;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (var z = 0; z <= Side; z++)
        for (var x = 0; x <= Side; x++)
        {
            var place = new Vector3(x / (float)Side - .5f, 0, z / (float)Side - .5f) * FloorSize;
            vertices.Add(
                new()
                {
                    Position = place,
                    Normal = 127 << 8,
                    Color = Color,
                }
            );
            // The last row and column only close the cells before them: 25 * 25 vertices make 24 *
            // 24 cells.
            if (x == Side || z == Side)
                continue;

            var corner = z * (Side + 1) + x;
            // Both triangles run counter-clockwise when seen from above.
            foreach (var next in (ReadOnlySpan<int>)[0, Side + 1, 1, 1, Side + 1, Side + 2])
                indices.Add((ushort)(corner + next));
        }
        return new Mesh("Stage floor", [.. vertices], [.. indices]);
    }
}
