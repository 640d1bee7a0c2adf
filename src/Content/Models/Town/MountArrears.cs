/*
 * Builds the mountain scenery: cliffs with offices, a far summit, loose rocks, terrace walls,
 * stairs and ivy steps. The four cliff models share one set of coordinates, so they have to be
 * placed at the same point. Near masses come from Crags.Build; BuildRock and Peak instead cut a
 * Solid into shape and then paint it, and painting gives the Geometry to which other things are
 * added. Sizes are in metres, with -z leading into the mountain. Shapes vary by fixed seeds and
 * noise, so the same mountain appears at each build.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The mountain to the north of the square.</summary>
[Content]
public static class MountArrears
{
    /// <summary>
    /// The cliffs, from their foot at z 0 up to the summit. Everything lies behind or beside the doors. Things far away
    /// are built small.
    /// </summary>
    public static IReadOnlyList<Model> Cliffs { get; } =
    [
        Modeller.Make(() => BuildSide(-1), Shading.Building, "Mountain west"),
        Modeller.Make(BuildMiddle, Shading.Building, "Mountain middle"),
        Modeller.Make(() => BuildSide(1), Shading.Building, "Mountain east"),
        Modeller.Make(BuildSummit, Shading.None, "Mountain summit"),
    ];

    /// <summary>Single rocks with grass on top, which stand at the end of the world.</summary>
    public static IReadOnlyList<Model> Rocks { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildRock(new(1.6f, 1.9f, 1.5f), seed), name: $"Mountain rock {seed}")),
    ];

    /// <summary>The wall below the terrace, 3.6 metres wide, a little higher than the terrace itself.</summary>
    public static IReadOnlyList<Model> Parapets { get; } =
    [
        Modeller.Make(() => Crags.Build(new(3.8f, 1.95f, 1.8f), 51), Shading.Building, "Terrace wall"),
        Modeller.Make(() => Crags.Build(new(3.8f, 1.75f, 2), 54), Shading.Building, "Terrace wall low"),
    ];

    /// <summary>Stairs, 4 metres wide, 1.6 high, 3 deep.</summary>
    public static Model Stairs { get; } = Modeller.Make(BuildStairs);

    /// <summary>
    /// One step of the stairs that ivy has grown up the mountain, 2.6 metres wide; the next lies .34 higher and .42
    /// behind.
    /// </summary>
    public static Model IvyStep { get; } = Modeller.Make(BuildIvyStep, Shading.Part);

    /// <summary>
    /// The rock is raised by .68 of its radius and cut flat at the ground, which leaves about 1.68
    /// radii of height; the paint is given 1.7 for its shading from foot to top. Cut before the
    /// bevel, so that the new edge at the foot is softened as well. The second paint mixes grass
    /// into faces that look nearly straight up.
    /// </summary>
    private static Geometry BuildRock(Vector3 radii, int seed)
    {
        var rock = Solid
            .Rock(radii, 17, seed * 3 + 7, .13f)
            .Move(new(0, radii.Y * .68f, 0))
            .Cut(-Vector3.UnitY, 0)
            .Bevel(.10f, 20);
        return StonePaint
            .Mountain.Paint(rock, radii.Y * 1.7f)
            .Paint((_, normal, color) => normal.Y > .75f ? color.Mix(Paints.Grass, .75f) : color);
    }

    /// <summary>Cliffs round two doors, each a little higher than the one before it, and the offices on them.</summary>
    private static Geometry BuildSide(int side)
    {
        ReadOnlySpan<(float X, float Z, Vector3 Size)> crags =
        [
            (4.2f, -1.9f, new(5.4f, 5.6f, 3)),
            (6.6f, -1.1f, new(3.2f, 6.2f, 3)),
            (9.4f, -.4f, new(5.6f, 5.7f, 3.2f)),
            (13.2f, 1.6f, new(5, 7, 5)),
            (16.6f, 6, new(5, 6, 6)),
            (5.8f, -6.4f, new(5, 6.5f, 4)),
            (11.6f, -4.4f, new(7, 7.1f, 4.4f)),
        ];
        var cliffs = new Geometry();
        for (var i = 0; i < crags.Length; i++)
        {
            var (x, z, size) = crags[i];
            // Only the place is mirrored, not the shape. The seeds run 39, 42, 45 in the west and
            // 41, 44, 47 in the east, so no crag appears on both sides. The drop of .2 hides the
            // foot in the ground.
            cliffs.Add(Crags.Build(size, i * 3 + side + 40), x * side, -.2f, z);
        }
        // The huts stand .1 deep in their crags: the second crag is 6.2 high and sunk by .2, which
        // gives 6.0, and the hut is at 5.9. Change a crag's height and its hut has to follow.
        cliffs.Add(Offices.Hut(side + 2), 6.6f * side, 5.9f, -1);
        cliffs.Add(Offices.Hut(side + 5).Scale(.9f).Turn(0, side * -14, 0), 12.6f * side, 6.7f, 1.4f);
        cliffs.Add(Offices.Hut(side + 8).Scale(.7f), 4.8f * side, 6.2f, -5.6f);
        cliffs.Add(Offices.Bay().Scale(.8f), 9.6f * side, 5.9f, -2.1f);
        return cliffs;
    }

    /// <summary>Ledges. The stairs of ivy grow from one to the next. Their first shoots hang there already.</summary>
    private static Geometry BuildMiddle()
    {
        const int Shoots = 10;

        // Three ledges step back and up, with tops near 2.5, 4.1 and 5.4.
        var cliffs = Crags.Build(new(4.4f, 2.6f, 2.4f), 8).Move(0, -.1f, -1);
        cliffs.Add(Crags.Build(new(5, 4.1f, 2.6f), 3), 0, 0, -3.6f);
        cliffs.Add(Crags.Build(new(6, 5.4f, 3.6f), 6), 0, 0, -6);
        for (var i = 0; i < Shoots; i++)
        {
            // Even shoots hang from the front edge of the first ledge and odd ones from the
            // second, a little below the top of each.
            var isLow = i % 2 == 0;
            cliffs.Add(BuildShoot(i), (i - 4.5f) * .38f, isLow ? 2.4f : 3.9f, isLow ? .2f : -2.2f);
        }
        return cliffs.Add(BuildWashing(), 0, 7.2f, -.6f);
    }

    private static Geometry BuildShoot(int seed)
    {
        // The shoot hangs down from its origin. Its three leaves sit at .2, .53 and .87 of the
        // length, so they spread along a shoot of any length.
        var length = .5f + Noise.Hash(seed, 3) * .8f;
        var shoot = Bar(default, new(.08f, -length, .1f), .04f, Color.Hex(0x5E7A3C), 4);
        for (var leaf = 0; leaf < 3; leaf++)
        {
            var shape = Ball(.13f, .09f, .07f, Paints.Leaf, 0).Flat();
            shoot.Add(shape, leaf % 2 * .12f, -length * (leaf + .6f) / 3, .08f);
        }
        return shoot.Sway(.08f);
    }

    /// <summary>Washing lines from office to office. One sock of each pair has been impounded.</summary>
    private static Geometry BuildWashing()
    {
        const float Reach = 5.9f;
        const float Sag = .7f;
        const int Pieces = 11;

        var line = Rope(new(-Reach, 0, 0), new(Reach, 0, 0), Sag, .022f, Paints.Paper);
        uint[] colors = [0xE2603F, 0xF3E6C8, 0x4FA39A, 0xFFC23A, 0x8D6BD1];
        for (var i = 0; i < Pieces; i++)
        {
            // Dividing by Pieces + 1 keeps cloth off both ends of the line: the first piece is at
            // 1/12 and the sixth at 1/2.
            var part = (i + 1f) / (Pieces + 1);
            var cloth = i % 3 == 1 ? BuildShirt(Color.Hex(colors[i % 5])) : BuildSock(Color.Hex(colors[i % 5]));
            // The height follows a parabola that is 0 at the ends and Sag in the middle: part .5
            // gives x 0 and y -.7. Rope gets the same Reach and Sag, so change them through the
            // constants or the washing will leave the line.
            line.Add(cloth.Sway(.12f), (part * 2 - 1) * Reach, -part * (1 - part) * 4 * Sag, 0);
        }
        return line;
    }

    private static Geometry BuildSock(Color color)
    {
        // The upper edge is at y 0, where the line runs, so the sock hangs from the place it is
        // given. The shirt is built the same way.
        var sock = Extrude(
            .05f,
            0,
            color,
            new(-.1f, 0),
            new(-.1f, -.5f),
            new(.24f, -.5f),
            new(.24f, -.34f),
            new(.1f, -.3f),
            new(.1f, 0)
        );
        return sock.Add(Cube(.22f, .08f, .07f, Paints.Paper, 0), 0, -.05f, 0);
    }

    private static Geometry BuildShirt(Color color) =>
        Cube(.5f, .62f, .05f, color, 0).Move(0, -.32f, 0).Add(Cube(.9f, .2f, .05f, color.Times(.9f), 0), 0, -.12f, 0);

    /// <summary>The peak, as if it were a day's climb away: small offices up to the snow, and clouds.</summary>
    private static Geometry BuildSummit()
    {
        const int Clouds = 6;

        // The main peak stands one metre further back than the two beside it, and the clouds at z
        // -25 lie behind all three.
        var summit = Peak(new(16, 9.6f, 7), 21, offices: 9).Move(-1, 1.4f, -20);
        summit.Add(Peak(new(14, 7, 6), 22, offices: 4), -11.5f, 1.4f, -19);
        summit.Add(Peak(new(15, 7.8f, 6), 23, offices: 5), 10.5f, 1.4f, -19);
        for (var i = 0; i < Clouds; i++)
        {
            var place = new Vector3((i - 2.5f) * 8 + Noise.Hash(i, 1) * 3, 7.4f + Noise.Hash(i, 2) * 2.4f, -25);
            var cloud = Ball(2.4f, .42f, .5f, Color.White, 1).Add(Ball(1.3f, .5f, .5f, Color.White, 1), .5f, .35f, 0);
            summit.Add(cloud.Glow(.12f), place);
        }
        return summit;
    }

    /// <summary>
    /// Cuts a box down to an eight-sided peak, then lays snow over it and sets offices on its face.
    /// Solid's cuts return a new solid, so the result has to be kept, unlike with Geometry's Add.
    /// </summary>
    private static Geometry Peak(Vector3 size, int seed, int offices)
    {
        const int Sides = 8;
        const float SnowFrom = .58f;

        var snow = Color.Hex(0xFBF4FF);
        var peak = Solid.Box(new(-size.X / 2, 0, -size.Z / 2), new(size.X / 2, size.Y, size.Z / 2));
        for (var i = 0; i < Sides; i++)
        {
            // The noise moves each cut by at most .6 of a step, so the cuts keep their order round
            // the peak and none falls on its neighbour.
            var (sine, cosine) = MathF.SinCos((i + .6f * Noise.Hash(seed, i)) / Sides * MathF.Tau);
            var top = new Vector3(
                (Noise.Hash(seed, i, 1) - .5f) * 1.4f,
                size.Y * (.94f + .06f * Noise.Hash(seed, i, 2)),
                0
            );
            // Dividing by the half sizes makes each plane slope from near the top to the edge of
            // an ellipse that fits the box's footprint. The peak therefore keeps its proportions
            // whatever its size.
            peak = peak.CutThrough(top, new(cosine / size.X * 2, 1 / size.Y, sine / size.Z * 2));
        }
        var foot = new StonePaint(Color.Hex(0x6B5F92), Color.Hex(0x9A8BB4), Color.Hex(0xCDBBD0)).Paint(peak, size.Y);
        // Three slices, each cut aslant, leave the snow with a ragged edge.
        foreach (var lean in (float[])[-.5f, .06f, .42f])
        {
            // Each cap is the part of the peak above a tilted plane. It is made slightly larger
            // than the rock so that it covers it, and by a different amount in z for each lean, so
            // that the caps do not share a surface.
            var from = new Vector3(lean * size.X * .12f, size.Y * (SnowFrom + .05f * MathF.Abs(lean)), 0);
            var cap = peak.CutThrough(from, new(lean, -1, 0)).Paint((_, normal, _) => snow.Times(.9f + .1f * normal.Y));
            foot.Add(cap.Scale(1.03f, 1.01f, 1.06f + lean * .02f).Glow(.22f));
        }
        for (var i = 0; i < offices; i++)
        {
            // The heights start at .3 of the peak and stay below .58, where the snow begins: four
            // offices stand at .3, .37, .44 and .51.
            var inside = new Vector3(
                (Noise.Hash(seed, i, 4) - .5f) * size.X * .5f,
                size.Y * (.3f + .28f * i / offices),
                0
            );
            // Reach finds the rock's surface in front of the inner point; the .1 sets the hut a
            // little into it.
            foot.Add(Offices.FarHut().Scale(.3f), inside with { Z = peak.Reach(inside, Vector3.UnitZ) - .1f });
        }
        return foot;
    }

    private static Geometry BuildStairs()
    {
        const int Steps = 8;
        var stairs = new Geometry();
        for (var i = 0; i < Steps; i++)
        {
            // Each step is a full block from the ground up, .2 higher than the one before, so the
            // eighth reaches 1.6. Blocks are .40 deep but only .375 apart, so they overlap and
            // leave no slits.
            var height = 1.6f * (i + 1) / Steps;
            stairs.Add(
                Cube(4, height, .40f, Paints.CutStone.Times(.95f + .05f * (i % 2)), .03f),
                0,
                height / 2,
                -.19f - i * .375f
            );
        }
        foreach (var side in (float[])[-1, 1])
        {
            stairs.Add(Cube(.4f, .7f, .4f, StonePaint.Mountain.High, .05f), side * 2.15f, .35f, -.1f);
            stairs.Add(Cube(.4f, 2.2f, .4f, StonePaint.Mountain.High, .05f), side * 2.15f, 1.1f, -2.8f);
            // The rail is 3.1 long. Tilted by 29 degrees it runs from about y .67 at z -.1 to y
            // 2.17 at z -2.8, so both ends vanish in the posts just below their tops.
            stairs.Add(
                Cube(.28f, .24f, 3.1f, StonePaint.Mountain.High.Times(.9f), .04f).Turn(29, 0, 0),
                side * 2.15f,
                1.42f,
                -1.45f
            );
        }
        return stairs;
    }

    private static Geometry BuildIvyStep()
    {
        const float Half = 1.3f;

        var step = Plank(Half * 2, .14f, .52f, 4, .03f);
        foreach (var side in (float[])[-1, 1])
        {
            var vine = Color.Hex(0x5E7A3C);
            // The vine rises .5 over a run of .6, more than the .34 and .42 between steps. Each
            // vine therefore runs on into that of the next step, and the flight looks like one
            // plant.
            step.Add(Bar(new(side * Half, -.2f, .3f), new(side * Half, .3f, -.3f), .09f, vine, 5).Flat());
            for (var leaf = 0; leaf < 3; leaf++)
            {
                var color = leaf == 1 ? Paints.LeafHigh : Paints.Leaf;
                var shape = Ball(.2f, .1f, .16f, color, 0).Flat().Turn(0, leaf * 50, side * 20).Sway(.08f);
                // The leaves climb from front to back along the vine and move inwards by .13 each
                // time.
                step.Add(shape, side * (Half + .1f - leaf * .13f), .12f + leaf * .05f, .2f - leaf * .2f);
            }
        }
        return step.AddFine(Ball(.07f, Color.Hex(0xF6E8FF), 0), Half - .3f, .12f, .14f);
    }
}
