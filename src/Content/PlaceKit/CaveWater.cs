using Torvik.Content.Clips;
using Torvik.Performance;

namespace Torvik.Content.PlaceKit;

/// <summary>Water that runs through the chasms of a cave and shines from below. Its streaks follow its bed.</summary>
public sealed class CaveWater
{
    /// <summary>World units from the ground down to the water.</summary>
    public const float Depth = 1;

    /// <summary>World units that the water reaches below the banks.</summary>
    private const float Overlap = 1.4f;

    /// <summary>Basins lie a little higher, to cover the rivers that meet in them.</summary>
    private const float BasinRise = .06f;

    /// <summary>The speed at which the light on it runs.</summary>
    private const float RippleSpeed = .5f;

    private readonly Color _water;
    private readonly IReadOnlyList<(float Width, Vector2[] Way)> _rivers;
    private readonly IReadOnlyList<(float Radius, Vector2 Middle)> _basins;
    private readonly List<(Model Model, Vector2 Flow)> _pieces = [];

    /// <param name="rivers">
    /// The ways of the rivers, downstream; one point every ten units, so that only the part in view is drawn.
    /// </param>
    public CaveWater(
        string name,
        Color water,
        IReadOnlyList<(float Width, Vector2[] Way)> rivers,
        IReadOnlyList<(float Radius, Vector2 Middle)> basins
    )
    {
        _water = water;
        _rivers = rivers;
        _basins = basins;
        foreach (var (width, way) in rivers)
            for (var i = 0; i + 1 < way.Length; i++)
            {
                var part = i;
                _pieces.Add((Make(() => LayRiver(way, part, width / 2 + Overlap)), way[^1] - way[0]));
            }
        foreach (var (radius, middle) in basins)
            _pieces.Add((Make(() => LayBasin(middle, radius + Overlap)), new(1, -1)));

        Model Make(Func<Geometry> lay) => Modeller.Make(lay, Shading.None, $"{name} {_pieces.Count}");
    }

    /// <summary>Fills the chasms of a cave, lays an edge along them, and lets the water shine on its banks.</summary>
    /// <param name="edge">A piece of the edge, 2 metres along x.</param>
    public void Flood(CaveBuilder cave, Model edge, Color light)
    {
        foreach (var (model, flow) in _pieces)
            cave.Root.Add(
                new GameObject("Water")
                {
                    new MeshRenderer { Model = model, CastsShadow = false },
                    // Machines without a graphics card have no time for the ripples.
                    new QualityMaterialSwapper { Tiers = [null, Ripple(Vector2.Normalize(flow))] },
                }
            );
        foreach (var (width, way) in _rivers)
            for (var i = 0; i + 1 < way.Length; i++)
            {
                var middle = (way[i] + way[i + 1]) / 2;
                cave.Shine(middle.X, -.2f, middle.Y, light, brightness: 4.5f, range: 10);
                var aside = Across(way[i + 1] - way[i]) * (width / 2 + .1f);
                var lift = i % 2 * BasinRise / 2;
                LayEdge(cave, edge, way[i] + aside, way[i + 1] + aside, lift);
                LayEdge(cave, edge, way[i + 1] - aside, way[i] - aside, lift);
            }
        foreach (var (radius, middle) in _basins)
            LayRound(cave, edge, middle, radius + .1f);
    }

    /// <summary>Lets things drift downstream: without them nobody would see that the water runs.</summary>
    /// <param name="models">The things that drift, in turn.</param>
    /// <param name="spacing">World units between two things.</param>
    public void Carry(CaveBuilder cave, IReadOnlyList<Model> models, float spacing)
    {
        foreach (var (_, way) in _rivers)
        {
            var count = (int)(Vector2.Distance(way[0], way[^1]) / spacing);
            for (var i = 0; i < count; i++)
                cave.Root.Add(
                    new GameObject("Flotsam", new(way[0].X, -Depth, way[0].Y), new(0, i * 77, 0))
                    {
                        new MeshRenderer { Model = models[i % models.Count], CastsShadow = false },
                        new Drifting { Way = way, Start = i / (float)count },
                    }
                );
        }
    }

    private static void LayRound(CaveBuilder cave, Model edge, Vector2 middle, float radius)
    {
        const int Sides = 14;

        for (var i = 0; i < Sides; i++)
            LayEdge(cave, edge, At(i), At(i + 1), BasinRise - i % 2 * BasinRise / 4);

        Vector2 At(int side)
        {
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / Sides);
            return middle + new Vector2(cosine, sine) * radius;
        }
    }

    /// <summary>
    /// Stones end to end with the water on their left, but for where another water opens or a way leads across.
    /// </summary>
    private static void LayEdge(CaveBuilder cave, Model edge, Vector2 from, Vector2 to, float lift = 0)
    {
        const float Length = 2 * WorldScale.UnitsPerMetre;
        const float OnAWay = 1.3f;
        const float InRock = -2.5f;
        const float Aside = .25f;

        var count = Math.Max(1, (int)MathF.Round(Vector2.Distance(from, to) / Length));
        var facing = MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;
        for (var i = 0; i < count; i++)
        {
            var place = Vector2.Lerp(from, to, (i + .5f) / count);
            if (cave.Plan.PitAt(place) >= .35f || cave.Plan.RoomAt(place) is <= InRock or >= OnAWay)
                continue;
            // Neighbours share no plane, neither above nor towards the water: they would flicker where they overlap.
            var step = lift + i % 2 * BasinRise / 8;
            place += Across(to - from) * step * Aside;
            cave.Put(edge, place.X, place.Y, facing: facing + 180, lift: step);
        }
    }

    /// <summary>
    /// A river of ribbons side by side: pale along the banks, deep in the middle, each with streaks of its own.
    /// </summary>
    private Geometry LayRiver(Vector2[] way, int part, float half)
    {
        const int Ribbons = 9;
        const int Steps = 4;

        var water = new Geometry();
        for (var step = 0; step <= Steps; step++)
        for (var ribbon = 0; ribbon <= Ribbons; ribbon++)
        {
            var isInside = ribbon is > 0 and < Ribbons && step is > 0 and < Steps;
            var along = (step + (isInside ? Noise.Hash(step, ribbon, part) - .5f : 0)) / Steps;
            var aside = Vector2.Lerp(BankAt(way, part), BankAt(way, part + 1), along);
            var across = ribbon / (float)Ribbons * 2 - 1;
            AddPoint(water, Vector2.Lerp(way[part], way[part + 1], along) + aside * across * half, 0);
        }
        for (var step = 0; step < Steps; step++)
        for (var ribbon = 0; ribbon < Ribbons; ribbon++)
        {
            var here = step * (Ribbons + 1) + ribbon;
            var edge = MathF.Abs(ribbon + .5f - Ribbons / 2f) / (Ribbons / 2f);
            AddFace(water, edge, Noise.Hash(here, part, 5), here, here + 1, here + Ribbons + 2, here + Ribbons + 1);
        }
        return water;
    }

    /// <summary>A basin of rings that turn about the middle.</summary>
    private Geometry LayBasin(Vector2 middle, float radius)
    {
        const int Sides = 16;
        float[] rings = [.16f, .42f, .68f, .88f, 1];

        var water = new Geometry();
        for (var ring = 0; ring < rings.Length; ring++)
        for (var side = 0; side < Sides; side++)
        {
            var (sine, cosine) = MathF.SinCos((side - ring * .6f) / Sides * MathF.Tau);
            AddPoint(water, middle + new Vector2(cosine, sine) * radius * rings[ring], BasinRise);
        }
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        for (var side = 0; side < Sides; side++)
        {
            var (here, next) = (ring * Sides + side, ring * Sides + (side + 1) % Sides);
            AddFace(water, rings[ring + 1] * .9f, Noise.Hash(side, ring, 6), here, here + Sides, next + Sides, next);
        }
        AddFace(water, 0, 0, [.. Enumerable.Range(0, Sides)]);
        return water;
    }

    private static void AddPoint(Geometry water, Vector2 place, float rise) =>
        water.Points.Add(new Vector3(-place.X, rise - Depth, place.Y) / WorldScale.UnitsPerMetre);

    private void AddFace(Geometry water, float edge, float streak, params int[] points)
    {
        var face = water.AddFace(ColorOf(edge, streak), points);
        face.Glow = .35f;
        if (water.Normal(face).Y < 0)
            face.Points.AsSpan().Reverse();
    }

    /// <summary>The direction of the right bank, such that neighbouring pieces meet.</summary>
    private static Vector2 BankAt(Vector2[] way, int point)
    {
        var before = Across(way[Math.Max(1, point)] - way[Math.Max(1, point) - 1]);
        var after = Across(way[Math.Min(point + 1, way.Length - 1)] - way[Math.Min(point, way.Length - 2)]);
        var both = Vector2.Normalize(before + after);
        return both / Vector2.Dot(both, before);
    }

    private static Vector2 Across(Vector2 way) => Vector2.Normalize(new(way.Y, -way.X));

    /// <summary>Light that runs over the water.</summary>
    private Surface Ripple(Vector2 way) =>
        new()
        {
            Flow = _water.Mix(Color.White, .5f),
            FlowStrength = .5f,
            FlowSize = 1.1f,
            FlowSpeed = new Vector2(way.X, -way.Y) * RippleSpeed,
        };

    private Color ColorOf(float edge, float streak) =>
        streak > .95f ? _water.Mix(Color.White, .2f)
        : edge > .62f ? _water.Times(.7f + streak * .3f)
        : _water.Times(.34f + streak * .3f);
}
