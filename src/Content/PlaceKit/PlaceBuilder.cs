using Torvik.Content.Floors;
using Torvik.Content.Lighting;
using Torvik.Hero.Presence;
using Torvik.Performance;
using Torvik.Places;

namespace Torvik.Content.PlaceKit;

/// <summary>
/// Furnishes a place: puts props on its ground, scatters small things by rules, and keeps feet out of walls. The same
/// seed always gives the same place. North is +z, where the camera looks; props face it with a facing of 0.
/// </summary>
public class PlaceBuilder
{
    private const string GroundTag = "CaveGround";

    /// <summary>The radius of a lamp post.</summary>
    private const float ThinnestObstacle = .55f;

    private readonly Random _random;

    /// <summary>
    /// The places that are kept free, by squares of the ground: places are asked about by the hundred thousand.
    /// </summary>
    private readonly Dictionary<(int X, int Z), List<(Vector2 Middle, float Radius)>> _taken = [];
    private readonly GameObject _props = new("Props");

    public PlaceBuilder(string name, FloorPlan plan, int seed)
    {
        Plan = plan;
        _random = new Random(seed);
        Root = new GameObject(name) { new SeeThrough(), _props };
    }

    public FloorPlan Plan { get; }
    public GameObject Root { get; }

    /// <summary>Keeps a circle free: nothing is scattered there.</summary>
    public void Keep(float x, float z, float radius)
    {
        var middle = new Vector2(x, z);
        foreach (var square in SquaresAround(middle, radius))
        {
            if (!_taken.TryGetValue(square, out var kept))
                _taken[square] = kept = [];
            kept.Add((middle, radius));
        }
    }

    /// <summary>Lays something to walk on, such as stairs.</summary>
    public void Lay(Model model, float x, float z, float facing = 0) =>
        Put(model, x, z, facing: facing).Tag = SeeThrough.StaysSolid;

    /// <summary>Stands a prop on the ground.</summary>
    /// <param name="room">
    /// The radius of its foot: nothing grows there. Players can't walk through it either, unless it is as thin as a
    /// lamp post or one of <see cref="TroddenProps"/>. With 0 it can be walked over.
    /// </param>
    /// <param name="facing">Degrees from the camera's side, to the right.</param>
    public GameObject Put(
        Model model,
        float x,
        float z,
        float room = 0,
        float facing = 0,
        float scale = 1,
        float lift = 0
    )
    {
        var prop = Place(model, x, z, facing, scale, lift);
        if (room <= 0)
            return prop;

        // Props thinner than the digger would only catch his feet. Props that are walked over are no obstacle to the
        // eye.
        if (room > ThinnestObstacle && prop.Get<FootingPatch>() is null)
            prop.Add(new CapsuleCollider { Radius = room / scale, Height = MathF.Max(4, room * 3) / scale });
        prop.Add(new ContactShade { Radius = room * 1.1f });
        Keep(x, z, room);
        return prop;
    }

    /// <summary>Stands something with more than one piece on the ground, such as a machine or a camp.</summary>
    /// <inheritdoc cref="Put"/>
    public GameObject Stand(GameObject thing, float x, float z, float room = 0, float facing = 0, float lift = 0)
    {
        thing.Transform.LocalPosition = new(x, HeightAt(x, z) + lift, z);
        thing.Transform.LocalAngles = new(0, 180 - facing, 0);
        Root.Add(thing);
        if (room > 0)
            Block(x, z, room);
        return thing;
    }

    /// <summary>Puts up a lamp or a post, too slim to stop a runner.</summary>
    public GameObject PutSlim(Model model, float x, float z, float facing = 0, float scale = 1)
    {
        const float Foot = .6f;

        var prop = Place(model, x, z, facing, scale, lift: 0);
        prop.Add(new ContactShade { Radius = Foot });
        Keep(x, z, Foot * 1.6f);
        return prop;
    }

    /// <summary>
    /// Puts a few things that belong together close round a place. They are put there in their order, from the left.
    /// </summary>
    public void Heap(float x, float z, float room, params ReadOnlySpan<Model> models)
    {
        for (var i = 0; i < models.Length; i++)
        {
            var angle = (i + .5f) / models.Length * MathF.Tau + Next(-.25f, .25f);
            var away = models.Length == 1 ? 0 : room * (.9f + models.Length * .16f);
            Put(
                models[i],
                x - MathF.Cos(angle) * away,
                z + MathF.Sin(angle) * away * .8f,
                room,
                Next(-35, 35),
                Next(.9f, 1.12f)
            );
        }
    }

    /// <summary>Puts up a board that speaks to players who come near.</summary>
    public void Sign(string key, float x, float z, float facing = 0)
    {
        var sign = Signs.Board(key);
        sign.Transform.LocalPosition = new(x, HeightAt(x, z), z);
        sign.Transform.LocalAngles = new(0, 180 - facing, 0);
        Root.Add(sign);
        Keep(x, z, 1.8f);
    }

    /// <summary>Keeps feet away from a spot, for things that stand on several spots.</summary>
    public void Block(float x, float z, float radius)
    {
        const float Height = 4;

        _props.Add(
            new GameObject("Foot", new(x, HeightAt(x, z), z))
            {
                new CapsuleCollider { Radius = radius, Height = Height },
                new ContactShade { Radius = radius },
            }
        );
        Keep(x, z, radius);
    }

    /// <summary>Lays pieces end to end along the edge of the plan, such as a fence.</summary>
    /// <param name="room">Their distance from the edge; below 0 they stand beyond it.</param>
    /// <param name="lift">
    /// Half a centimetre for a border that overlaps another one, since they would flicker, too.
    /// </param>
    public void Border(Model piece, float length, float room, Func<Vector2, bool> where, float lift = 0)
    {
        // Neighbours overlap a little, and would flicker if their faces lay in one plane.
        const float Step = .01f;

        var count = 0;
        foreach (var loop in Outline.Trace(Plan, room))
        foreach (var (place, way) in Outline.Walk(loop, length))
        {
            if (!where(place))
                continue;
            var step = count++ % 3 * Step;
            var at = place + new Vector2(way.Y, -way.X) * step;
            Put(piece, at.X, at.Y, facing: 180 + MathF.Atan2(way.Y, way.X) * 180 / MathF.PI, lift: lift + step);
        }
    }

    /// <summary>The same for a prop that is wider than deep: a shelf, a house.</summary>
    public GameObject PutWide(
        Model model,
        float x,
        float z,
        float width,
        float depth,
        float facing = 0,
        float scale = 1,
        float lift = 0
    )
    {
        const float Height = 5;
        var prop = Place(model, x, z, facing, scale, lift);
        prop.Add(
            new BoxCollider { Centre = new(0, Height / 2 / scale, 0), Size = new Vector3(width, Height, depth) / scale }
        );
        var along = Vector3.Transform(Vector3.UnitX, prop.Transform.LocalRotation);
        var radius = MathF.Min(width, depth) / 2 + .2f;
        var steps = Math.Max(1, (int)MathF.Ceiling(MathF.Max(0, width - depth) / radius));
        for (var i = 0; i <= steps; i++)
        {
            var away = (i / (float)steps - .5f) * MathF.Max(0, width - depth);
            var at = new Vector3(x, 0, z) + along * away;
            Keep(at.X, at.Z, radius);
            _props.Add(
                new GameObject("Shade", at with { Y = HeightAt(at.X, at.Z) }) { new ContactShade { Radius = radius } }
            );
        }
        return prop;
    }

    /// <summary>Spreads small things over the ground.</summary>
    /// <param name="spacing">World units between two of them.</param>
    /// <param name="chance">The share of places that really get one.</param>
    /// <param name="from">The least distance from the walls.</param>
    /// <param name="to">The greatest distance from the walls.</param>
    /// <param name="patchy">0 is even, 1 leaves them in groups with bare ground between.</param>
    public void Scatter(
        IReadOnlyList<Model> models,
        float spacing,
        float chance = 1,
        float from = .8f,
        float to = 1000,
        float least = .8f,
        float most = 1.2f,
        float room = 0,
        float patchy = 0,
        Func<Vector2, bool>? where = null
    )
    {
        const float PitEdge = 2.6f;

        var patches = _random.Next(1000);
        var margin = MathF.Max(0, -from);
        for (var z = Plan.Min.Y - margin; z < Plan.Max.Y + margin; z += spacing)
        for (var x = Plan.Min.X - margin; x < Plan.Max.X + margin; x += spacing)
        {
            var place = new Vector2(x + Next(0, spacing * .85f), z + Next(0, spacing * .85f));
            var scale = Next(least, most);
            var turn = Next(0, 360);
            var model = models[_random.Next(models.Count)];
            var isWanted = _random.NextSingle() < chance;
            var patch = Noise.At(new(place.X * .16f, patches, place.Y * .16f));
            var distance = Plan.RoomAt(place);
            if (!isWanted || patch < patchy * 1.2f - 1.2f)
                continue;
            if (
                distance < from
                || distance > to
                || Plan.PitAt(place) > -PitEdge
                || where?.Invoke(place) == false
                || IsTaken(place, room + spacing * .2f)
            )
                continue;
            Put(model, place.X, place.Y, room * scale, turn, scale);
        }
    }

    /// <summary>Adds a light that stays, with its glow in the air.</summary>
    /// <param name="brightness">A candle has 3, a torch 8.</param>
    public GameObject Light(
        float x,
        float height,
        float z,
        Color color,
        float brightness,
        float range,
        float flicker = .12f
    )
    {
        var light = Lamps.Lamp(new(x, HeightAt(x, z) + height, z), color, brightness, range, flicker);
        _props.Add(light);
        return light;
    }

    /// <inheritdoc cref="Lamps.Shine"/>
    public GameObject Shine(float x, float height, float z, Color color, float brightness, float range)
    {
        var shine = Lamps.Shine(new(x, HeightAt(x, z) + height, z), color, brightness, range);
        _props.Add(shine);
        return shine;
    }

    /// <summary>Adds the ground to stand on, and walls along the edge of the plan.</summary>
    public void AddColliders()
    {
        const float GroundThickness = 2;
        const float WallHeight = 10;
        const float WallThickness = 2;
        const float Tolerance = .2f;

        var lowest = Plan.Pieces.Min(static piece => piece.HeightAt((piece.Min + piece.Max) / 2));
        var ground = new GameObject("Ground");
        foreach (var piece in Plan.Pieces)
        {
            // Along walls the open ground wanders out of the shapes that were drawn. The lowest slabs reach there;
            // others would stick out over lower ground.
            var isLowest = piece.HeightAt((piece.Min + piece.Max) / 2) <= lowest;
            var slab = piece.MakeGround(GroundThickness, isLowest ? Plan.Wobble + 1 : 0);
            foreach (var part in slab.GetAllInChildren<BoxCollider>())
                (part.GameObject.Layer, part.GameObject.Tag) = (WorldLayers.Ground, GroundTag);
            ground.Add(slab);
        }
        var walls = new GameObject("Walls", layer: WorldLayers.Walls);
        foreach (var loop in Outline.Trace(Plan))
        {
            var corners = Outline.Simplify(loop, Tolerance);
            for (var i = 0; i < corners.Count; i++)
            {
                var (from, to) = (corners[i], corners[(i + 1) % corners.Count]);
                var way = to - from;
                var middle = (from + to) / 2;
                var height = HeightAt(from.X, from.Y);
                if (height > lowest && MathF.Abs(height - HeightAt(to.X, to.Y)) < Tolerance)
                    ground.Add(MakeEdge(middle, way, GroundThickness));
                walls.Add(
                    new GameObject("Wall", new(middle.X, HeightAt(middle.X, middle.Y), middle.Y), AngleOf(way))
                    {
                        // The open ground lies on the left of the outline.
                        new BoxCollider
                        {
                            Centre = new(WallThickness / 2, WallHeight / 2 - 3, 0),
                            Size = new(WallThickness, WallHeight, way.Length()),
                        },
                    }
                );
            }
        }
        Root.Add(ground);
        Root.Add(walls);
    }

    /// <summary>Ground along a wall, for places that lie higher than the rest.</summary>
    private GameObject MakeEdge(Vector2 middle, Vector2 way, float thickness)
    {
        const float Overlap = .7f;

        var width = Plan.Wobble + 2 * Overlap;
        var place = new Vector3(middle.X, HeightAt(middle.X, middle.Y), middle.Y);
        return new GameObject("Edge", place, AngleOf(way), tag: GroundTag, layer: WorldLayers.Ground)
        {
            new BoxCollider
            {
                Centre = new(Overlap - width / 2, -thickness / 2, 0),
                Size = new(width, thickness, way.Length() + Overlap),
            },
        };
    }

    /// <summary>Darkens the ground behind everything as large as a tree, on machines that draw no shadows.</summary>
    /// <param name="sun">The direction of the sun.</param>
    public void ShadeFrom(Vector3 sun)
    {
        const float Smallest = 1;

        var feet = new List<ContactShade>();
        _props.GetAllInChildren(feet, inactive: true);
        Root.Add(
            PaintedShadows(
                sun,
                feet.Where(foot => foot.Radius > Smallest).Select(foot => (foot.Transform.Position, foot.Radius))
            )
        );
    }

    /// <summary>The shadows of things on the ground, on machines that draw none.</summary>
    /// <param name="sun">The direction of the sun.</param>
    public static GameObject PaintedShadows(Vector3 sun, IEnumerable<(Vector3 Place, float Radius)> feet)
    {
        const float Growth = 1.6f;

        var away = new Vector3(-sun.X, 0, -sun.Z) / sun.Y;
        var shadows = new GameObject("Shadows");
        foreach (var (place, radius) in feet)
            shadows.Add(
                new GameObject("Shadow", place + away * radius)
                {
                    new ContactShade { Radius = radius * Growth, Strength = 1 },
                }
            );
        return new GameObject("Painted Shadows")
        {
            shadows,
            new QualityObjectActivator
            {
                ObjectToShow = shadows,
                MinQualityLevel = Quality.Low,
                MaxQualityLevel = Quality.Medium,
            },
        };
    }

    /// <summary>Adds static light, contact shade and walkable ground over the whole plan.</summary>
    public void AddPlan(bool isCave)
    {
        const float Margin = 6;
        const float LitRock = 9;
        const float PointsPerUnit = 2;
        const int MostPoints = 288;

        var size = Plan.Max - Plan.Min;
        var side = MathF.Max(size.X, size.Y) + LitRock * 2;
        var middle = (Plan.Min + Plan.Max) / 2;
        Root.Add(
            new GameObject("Plan", new(middle.X, 0, middle.Y))
            {
                new LightGrid { Size = side, Cells = Math.Min(MostPoints, (int)(side * PointsPerUnit)) },
                new NavSurface { Size = new(size.X + Margin, 40, size.Y + Margin) },
                new PlanFollower
                {
                    Plan = Plan,
                    IsCave = isCave,
                    Niches = Niches,
                },
            }
        );
    }

    /// <summary>The places where lamps burn in the rock itself.</summary>
    protected List<Vector2> Niches { get; } = [];

    protected float Next(float from, float to) => from + (to - from) * _random.NextSingle();

    protected T Pick<T>(IReadOnlyList<T> items) => items[_random.Next(items.Count)];

    public float HeightAt(float x, float z) => Plan.HeightAt(new(x, z));

    private static Vector3 AngleOf(Vector2 way) => new(0, MathF.Atan2(way.X, way.Y) * 180 / MathF.PI, 0);

    private GameObject Place(Model model, float x, float z, float facing, float scale, float lift)
    {
        var prop = new GameObject(
            model.Name,
            new(x, HeightAt(x, z) + lift, z),
            new(0, 180 - facing, 0),
            new Vector3(scale)
        )
        {
            new MeshRenderer { Model = model },
        };
        if (TroddenProps.Find(model) is { } patch)
            prop.Add(patch);
        _props.Add(prop);
        return prop;
    }

    /// <summary>True if something that was put here leaves less room than that.</summary>
    public bool IsTaken(Vector2 place, float room)
    {
        foreach (var square in SquaresAround(place, room))
        {
            if (!_taken.TryGetValue(square, out var kept))
                continue;
            foreach (var (middle, radius) in kept)
                if (Vector2.DistanceSquared(place, middle) < (radius + room) * (radius + room))
                    return true;
        }
        return false;
    }

    private static IEnumerable<(int X, int Z)> SquaresAround(Vector2 place, float reach)
    {
        const float Side = 8;

        var (least, most) = ((place - new Vector2(reach)) / Side, (place + new Vector2(reach)) / Side);
        for (var z = (int)MathF.Floor(least.Y); z <= most.Y; z++)
        for (var x = (int)MathF.Floor(least.X); x <= most.X; x++)
            yield return (x, z);
    }
}
