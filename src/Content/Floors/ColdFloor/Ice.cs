/*
 * Builds the meshes for ice, snow and dark water out of simple shapes, in metres with y up. Static
 * properties hand a builder to Modeller.Make, and the builder puts solids or hand-made faces
 * together, paints them and sets gloss and glow. Builders with a seed draw their irregularities
 * from Noise.Hash or pass the seed on to a shape, so variants share one recipe and differ by
 * number. Outline supplies the uneven rims of sheets and floes, and Shine colours the broken ice
 * of the shell and the stump.
 */
using static Kits.Shape;

namespace Torvik.Content.Floors;

/// <summary>Ice and snow of the seventh floor, and the things that move there.</summary>
[Content]
public static class Ice
{
    /// <summary>
    /// The colours stand above the models because static initializers run from top to bottom: a
    /// builder that ran during initialization would find an empty colour if these came later.
    /// </summary>
    internal static readonly Color Low = Color.Hex(0x5F9BD4);
    internal static readonly Color High = Color.Hex(0xC4E4F6);
    private static readonly Color Snow = Color.Hex(0xD2E4F2);

    /// <summary>Clusters of crystals that shine from within.</summary>
    public static IReadOnlyList<Model> Crystals { get; } =
    [
        Modeller.Make(() => BuildCrystals(1), name: "Ice crystals 1"),
        Modeller.Make(() => BuildCrystals(2), name: "Ice crystals 2"),
        Modeller.Make(() => BuildCrystals(3), name: "Ice crystals 3"),
    ];

    /// <summary>Smooth sheets of ice to lay on the ground, 3 to 4 metres across.</summary>
    public static IReadOnlyList<Model> Sheets { get; } =
    [
        Modeller.Make(() => BuildSheet(1), Shading.None, "Ice sheet 1"),
        Modeller.Make(() => BuildSheet(2), Shading.None, "Ice sheet 2"),
        Modeller.Make(() => BuildSheet(3), Shading.None, "Ice sheet 3"),
    ];
    public static IReadOnlyList<Model> Drifts { get; } =
    [
        Modeller.Make(() => BuildDrift(1), Shading.None, "Snow drift 1"),
        Modeller.Make(() => BuildDrift(2), Shading.None, "Snow drift 2"),
    ];

    /// <summary>A star of frost on the ground, 2.4 metres across: players who walk on it get slow.</summary>
    public static Model Frost { get; } = Modeller.Make(BuildFrost, Shading.None);

    /// <summary>A floe, 4.2 metres across, its top at 0.</summary>
    public static Model Floe { get; } = Modeller.Make(() => BuildFloe(4, 2.1f), Shading.Part);
    public static Model FloeSmall { get; } = Modeller.Make(() => BuildFloe(7, 1.5f), Shading.Part);

    /// <summary>A plate of 3 metres by 5.4 (along z), its top at 0: it has frozen fast between two shores.</summary>
    public static Model Bridge { get; } = Modeller.Make(BuildBridge, Shading.Part);

    /// <summary>Dark water for a chasm, <see cref="WaterSize"/> square.</summary>
    public static Model Water { get; } = Modeller.Make(BuildWater, Shading.None);
    /// <summary>
    /// This is 4 cells of 1.6 metres, as BuildWater lays them. Change both together, or tiles
    /// overlap or leave gaps.
    /// </summary>
    public static float WaterSize { get; } = 6.4f * WorldScale.UnitsPerMetre;

    /// <summary>An icicle of 1.7 metres, pointing down from where it hangs.</summary>
    public static Model Icicle { get; } = Modeller.Make(BuildIcicle, Shading.Part);

    /// <summary>The rest of an icicle, with its point in the ground.</summary>
    public static Model IcicleStump { get; } = Modeller.Make(BuildStump);

    /// <summary>Six pieces that fit round somebody who is frozen up to the chin. Each moves away by itself.</summary>
    public static IReadOnlyList<Model> Shell { get; } =
    [
        .. Enumerable
            .Range(0, ShellCount)
            .Select(i => Modeller.Make(() => BuildShell(i), Shading.None, $"Ice shell {i}")),
    ];
    /// <summary>
    /// A constant, so that Shell's initializer above can read it whatever the order of the fields.
    /// BuildShell also makes this many seeds.
    /// </summary>
    private const int ShellCount = 6;

    /// <summary>
    /// The share of High grows as a face turns upward: a wall gets .25, a flat top .85, and a bevel
    /// .3 more than a plain face with the same normal.
    /// </summary>
    private static Color Shine(SideKind kind, Vector3 normal) =>
        Low.Mix(High, .25f + .6f * MathF.Max(0, normal.Y) + (kind == SideKind.Bevel ? .3f : 0));

    private static Geometry BuildCrystals(int seed)
    {
        var crystals = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            // The first crystal is the full-size centre; for a hash of 0 to 1 the others come out
            // at .35 to .8 of it.
            var size = i == 0 ? 1 : .35f + .45f * Noise.Hash(i, seed);
            var crystal = Crystal(.34f * size, 1.7f * size, Low, High, 5 + i % 2, seed * 7 + i).Gloss(1);
            var (sine, cosine) = MathF.SinCos(i * 1.7f + seed);
            // Zero keeps the centre crystal upright in the middle. The others stand .5 out and
            // lean 15 degrees in the direction they were moved, so the cluster opens like a fan.
            var away = i == 0 ? 0 : .5f;
            crystals.Add(
                crystal.Glow(.1f).Turn(away * 30 * sine, 0, away * -30 * cosine),
                cosine * away,
                -.05f,
                sine * away
            );
        }
        return crystals;
    }

    private static Geometry BuildSheet(int seed)
    {
        var outline = Outline(9, 1.9f, seed, .3f);
        var sheet = new Geometry();
        // Minus Y keeps the counter-clockwise outline counter-clockwise when seen from above, so
        // that the faces look up.
        foreach (var point in outline)
            sheet.Points.Add(new(point.X, .035f, -point.Y));
        // The hub of the fan goes in after the rim, because the faces below find it at index
        // outline.Length. It is 1 cm higher than the rim and shifts by seed: x is -.3, 0 or .3.
        sheet.Points.Add(new(.3f * seed - .6f, .045f, .2f));
        for (var i = 0; i < outline.Length; i++)
        {
            var shade = .1f + .34f * Noise.Hash(i, seed, 6);
            sheet.AddFace(Color.Hex(0x76A6CC).Mix(High, shade), i, (i + 1) % outline.Length, outline.Length);
        }
        return sheet.Gloss(.2f);
    }

    private static Geometry BuildDrift(int seed) =>
        Solid
            .Rock(new(1.7f, .42f, 1.2f), 14, seed * 3, .1f)
            .Cut(-Vector3.UnitY, 0)
            .Paint((_, normal, _) => Snow.Times(.78f + .2f * normal.Y))
            .Smooth(25);

    private static Geometry BuildFrost()
    {
        var frost = new Geometry();
        for (var i = 0; i < 6; i++)
        {
            var arm = Cube(.12f, .02f, 1.2f, High, 0).Move(0, .05f, .62f);
            // Twigs are moved along z before the turn, so they swing about a point near their own
            // end and branch off the arm at 52 degrees to either side.
            foreach (var side in (float[])[-1, 1])
            foreach (var at in (float[])[.55f, .9f])
                arm.Add(Cube(.08f, .02f, .4f, High, 0).Move(0, 0, .18f).Turn(0, side * 52, 0), 0, .05f, at);
            frost.Add(arm.Turn(0, i * 60, 0));
        }
        // Keeps the upward faces and drops sides and undersides, since the star lies flat on the
        // ground.
        return frost.Drop((_, normal) => normal.Y < .5f).Glow(.4f);
    }

    private static Geometry BuildFloe(int seed, float radius)
    {
        // The slab is .5 thick about its middle, so after it is laid flat, -.25 brings its top to
        // 0.
        var floe = Extrude(.5f, .09f, High.Mix(Low, .25f), Outline(10, radius, seed, .16f))
            .Turn(-90, 0, 0)
            .Move(0, -.25f, 0);
        // Flat tops keep their colour. Sides darken with depth: the share of the old colour is .5
        // at y 0 and .2 at y -.5.
        floe.Paint((point, normal, color) => normal.Y > .5f ? color : Low.Mix(color, .2f + .6f * (point.Y + .5f)));
        // The snow reaches from -.01 to .05, so its underside is inside the ice and can be
        // dropped. Another seed keeps its edge from copying the rim.
        var snow = Extrude(.06f, 0, Snow, Outline(9, radius * .78f, seed + 3, .2f)).Turn(-90, 0, 0).Move(0, .02f, 0);
        return floe.Add(snow.Drop((_, normal) => normal.Y < -.5f)).Gloss(.2f);
    }

    private static Geometry BuildBridge()
    {
        // Counter-clockwise like Outline's result. Laying the slab flat turns y into -z, so the
        // ends at 2.7 and -2.7 give the length of 5.4.
        Vector2[] outline =
        [
            new(1.7f, -2.7f),
            new(1.45f, -1.1f),
            new(1.6f, .4f),
            new(1.35f, 1.5f),
            new(1.75f, 2.7f),
            new(-1.6f, 2.7f),
            new(-1.4f, 1.2f),
            new(-1.62f, .1f),
            new(-1.36f, -1.4f),
            new(-1.8f, -2.7f),
        ];
        var bridge = Extrude(.5f, .1f, High.Mix(Low, .3f), outline).Turn(-90, 0, 0).Move(0, -.22f, 0);
        foreach (var side in (float[])[-1, 1])
        foreach (var end in (float[])[-1.9f, .3f, 2.1f])
            bridge.Add(Blob(.32f, .16f, .5f, Snow, .6f, 7, 4), side * 1.42f, .04f, end);
        return bridge.Gloss(.15f);
    }

    /// <summary>Its colours go on from one tile to the next.</summary>
    private static Geometry BuildWater()
    {
        const int Cells = 4;
        var water = new Geometry();
        for (var i = 0; i < (Cells + 1) * (Cells + 1); i++)
            water.Points.Add(new(i % (Cells + 1) - Cells / 2f, 0, i / (Cells + 1) - Cells / 2f));
        for (var i = 0; i < Cells * Cells; i++)
        {
            // Rows hold one point more than they have cells: cell 5 is row 1, column 1, and starts
            // at point 6.
            var corner = i / Cells * (Cells + 1) + i % Cells;
            water.AddFace(Color.White, corner, corner + Cells + 1, corner + Cells + 2);
            water.AddFace(Color.White, corner, corner + Cells + 2, corner + 1);
        }
        // Paint must come before Scale, because ColorOfWater counts in cells, from -2 to 2, and
        // not in metres.
        return water.Paint((point, _, _) => ColorOfWater(point)).Gloss(1).Glow(.2f).Scale(1.6f, 1, 1.6f);
    }

    /// <summary>
    /// Both waves repeat after 4 cells in x and in z, which is the width of a tile, so opposite
    /// edges match. At z 0, x -2 and x 2 both give a wave of -.5 and a mix of .2.
    /// </summary>
    private static Color ColorOfWater(Vector3 point)
    {
        var wave = MathF.Sin(point.X * MathF.PI / 2) * .5f + MathF.Cos((point.X + point.Z * 2) * MathF.PI / 2) * .5f;
        return Color.Hex(0x123A63).Mix(Color.Hex(0x3A93BE), .35f + .3f * wave);
    }

    private static Geometry BuildIcicle()
    {
        // Pairs are radius and height, from the point up. The last ring goes .14 above the hanging
        // height, into whatever holds the icicle.
        var icicle = Lathe(6, High, (0, -1.7f), (.12f, -1.1f), (.24f, -.4f), (.34f, 0), (.2f, .14f));
        icicle
            .Add(Lathe(5, High, (0, -.8f), (.12f, 0)), .3f, 0, .08f)
            .Add(Lathe(5, High, (0, -.55f), (.1f, 0)), -.26f, 0, .14f);
        return icicle.Gradient(-1.5f, .1f, High, Low).Gloss(1).Glow(.25f);
    }

    private static Geometry BuildStump()
    {
        var stump = Crystal(.26f, .9f, Low, High, 6, 3).Turn(9, 0, 7);
        for (var i = 0; i < 5; i++)
        {
            // Steps of 1.3 radians put five shards almost evenly round the stump: the last is at
            // 5.2 of 6.28.
            var (sine, cosine) = MathF.SinCos(i * 1.3f);
            var shard = Solid.Rock(new(.14f, .08f, .2f), 7, i).Paint((kind, normal, _) => Shine(kind, normal));
            stump.Add(shard, cosine * .62f, .05f, sine * .62f);
        }
        return stump.Gloss(1).Glow(.2f);
    }

    private static Geometry BuildShell(int index)
    {
        // The whole block is built again for each piece. Its seed and cuts must not depend on
        // index, or the pieces would no longer fit together.
        var block = Solid
            .Rock(new(.66f, .78f, .6f), 14, 8, .08f)
            .Move(new(0, .56f, 0))
            .Cut(-Vector3.UnitY, 0)
            .Cut(Vector3.UnitY, 1.02f);
        var seeds = new Vector3[ShellCount];
        for (var i = 0; i < ShellCount; i++)
        {
            // Integer division makes two layers of three, the upper turned by half a step. Seed 4
            // is at 180 degrees and height .8.
            var (sine, cosine) = MathF.SinCos((i % 3 + i / 3 * .5f) * MathF.Tau / 3);
            seeds[i] = new(cosine * .4f, i / 3 * .5f + .3f, sine * .4f);
        }
        // Bevel comes before Paint, so that Shine can brighten the bevelled edges.
        return block
            .Split(seeds)[index]
            .Bevel(.04f)
            .Paint((kind, normal, _) => Shine(kind, normal))
            .Gloss(1)
            .Glow(.16f);
    }

    /// <summary>An uneven outline, counter-clockwise.</summary>
    private static Vector2[] Outline(int corners, float radius, int seed, float rough)
    {
        var outline = new Vector2[corners];
        for (var i = 0; i < corners; i++)
        {
            // For a hash of 0 to 1 a corner moves on by less than a full step, so corners keep
            // their order and the outline does not cross itself.
            var (sine, cosine) = MathF.SinCos((i + Noise.Hash(seed, i, 1) * .5f) / corners * MathF.Tau);
            outline[i] = new Vector2(cosine, sine) * radius * (1 - rough * Noise.Hash(seed, i, 2));
        }
        return outline;
    }
}
