/*
 * Models the furniture of the cistern floor out of simple coloured shapes. Each static model hands
 * one of the build methods below to Modeller.Make, and the build method puts together a Geometry
 * from lathes, balls, cubes and tubes in metres, with y up. Columns, pipes and drains come in
 * three variants, the first two picked by a seed from 0 to 2. The helmet, wheel and gauge are
 * parts that several models or other classes can share.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The tenth floor: copper, wet stone, and whatever the Water Board has let slip into the lake.</summary>
[Content]
public static class Cistern
{
    /// <summary>
    /// Static initialisers run from top to bottom, so the colours stand above the models: a builder
    /// that ran during Modeller.Make would otherwise read a colour that is not set yet.
    /// </summary>
    internal static readonly Color CopperLow = Color.Hex(0x8A4E36);
    internal static readonly Color Copper = Color.Hex(0xC97B4A);
    internal static readonly Color CopperHigh = Color.Hex(0xEBAA74);
    internal static readonly Color Patina = Color.Hex(0x5FA894);
    internal static readonly Color Glass = Color.Hex(0xFFDC92);
    internal static readonly Color Stone = Color.Hex(0x6C8CA2);
    private static readonly Color Weed = Color.Hex(0x3E8E74);

    /// <summary>A diver's helmet on a post, with somebody's reading light in it.</summary>
    public static Model DivingLamp { get; } = Modeller.Make(BuildDivingLamp);

    /// <summary>The same lamp on an arm that sticks out of a wall; its origin is where the arm begins.</summary>
    public static Model WallLamp { get; } = Modeller.Make(BuildWallLamp, Shading.Part);

    /// <summary>
    /// The rest of the columns that once bore the roof, with a bowl of bright water on it: 2.9 metres high.
    /// </summary>
    public static IReadOnlyList<Model> Columns { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildColumn(seed), name: $"Cistern column {seed}"))];

    /// <summary>Copper pipes with a wheel to turn and a gauge that has given up, for walls.</summary>
    public static IReadOnlyList<Model> Pipes { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildPipes(seed), name: $"Cistern pipes {seed}"))];

    /// <summary>Minutes of the last meeting, folded by somebody who had stopped listening. They swim.</summary>
    public static Model PaperBoats { get; } = Modeller.Make(BuildPaperBoats, Shading.None);

    /// <summary>A rubber hen for the bath of the chair. It swims and looks offended.</summary>
    public static Model RubberHen { get; } = Modeller.Make(BuildRubberHen, Shading.Part);

    /// <summary>A cabinet that swims upright. Everything from A to F is wet.</summary>
    public static Model SunkenCabinet { get; } = Modeller.Make(BuildSunkenCabinet);
    public static Model LilyPads { get; } = Modeller.Make(BuildLilyPads, Shading.None);
    public static Model Umbrellas { get; } = Modeller.Make(BuildUmbrellas);
    public static Model WetBoots { get; } = Modeller.Make(BuildWetBoots);

    /// <summary>Covers in the floor, with the light of the water under them. Can be walked over.</summary>
    public static IReadOnlyList<Model> Drains { get; } =
    [
        Modeller.Make(BuildDrain, Shading.None, "Round drain"),
        Modeller.Make(() => BuildGutter(3.4f, .5f), Shading.None, "Gutter"),
        Modeller.Make(() => BuildGutter(1.1f, 1.1f), Shading.None, "Square drain"),
    ];

    /// <summary>A puddle that players can walk over.</summary>
    public static Model Puddle { get; } = Modeller.Make(BuildPuddle, Shading.None);

    /// <summary>
    /// A board that shows how deep the water is, was and will be: 4 metres high, for the middle of a camp's wall.
    /// </summary>
    public static Model DepthBoard { get; } = Modeller.Make(BuildDepthBoard);

    /// <summary>
    /// The post ends at 1.32 and the helmet's collar begins at 1.3, so the two overlap and no gap
    /// shows. With the dome's top .82 above the collar's foot, the lamp is about 2.1 metres high.
    /// </summary>
    private static Geometry BuildDivingLamp()
    {
        var lamp = Lathe(8, Stone.Times(.8f), (.30f, 0), (.30f, .14f), (.20f, .22f));
        lamp.Add(Lathe(7, CopperLow, (.07f, .2f), (.055f, 1.25f), (.12f, 1.32f)));
        lamp.Add(BuildHelmet(), 0, 1.3f, 0);
        return lamp.AddFine(Rope(new(.2f, 1.42f, -.1f), new(.24f, .16f, -.16f), .25f, .025f, Paints.IronLow));
    }

    /// <summary>
    /// The tube begins .7 behind the origin, which leaves that length inside the wall when the
    /// origin lies on its face. It ends at z .4, where the helmet's collar takes over.
    /// </summary>
    private static Geometry BuildWallLamp() =>
        Tube(7, CopperLow, (new(0, -.5f, -.7f), .10f), (new(0, -.45f, .1f), .09f), (new(0, -.1f, .4f), .08f))
            .Add(BuildHelmet(), 0, -.1f, .42f);

    /// <summary>
    /// A helmet that stands on its collar, .8 metres high. Its windows glow; the largest looks up to people who pass.
    /// </summary>
    internal static Geometry BuildHelmet()
    {
        var helmet = Lathe(10, CopperLow, (.36f, 0), (.42f, .05f), (.36f, .13f), (.26f, .18f)).Smooth(30);
        helmet.Add(Ball(.36f, .36f, .36f, Copper, 1).Paint(Sheen), 0, .46f, 0);
        // Windows are built looking up round the ball's centre, so turning them first and lifting
        // them by .46 afterwards keeps them on its surface. 52 degrees tips the large one forward,
        // to look 38 degrees above the horizon.
        helmet.Add(BuildWindow(.25f).Turn(52, 0, 0), 0, .46f, 0);
        // Tipped by 80 degrees, the side windows look almost level; the turn of 100 to either side
        // then points them slightly backwards.
        foreach (var turn in (float[])[100, -100])
            helmet.Add(BuildWindow(.17f).Turn(80, turn, 0), 0, .46f, 0);
        return helmet.AddFine(Lathe(7, CopperHigh, (.08f, .78f), (.08f, .86f), (0, .92f)).Turn(-24, 0, 0));
    }

    /// <summary>A window that looks up.</summary>
    private static Geometry BuildWindow(float radius)
    {
        // Heights are measured from the centre of the helmet's ball, whose radius is .36. At a
        // radius of .25 the ball's surface is at .26, so the ring's foot at .24 is just buried; a
        // radius of .27 would already leave a gap under it.
        var window = Lathe(12, CopperHigh, (radius, .24f), (radius * 1.06f, .39f), (radius * .82f, .40f));
        window.Add(Lathe(12, Glass, (radius * .84f, .36f), (radius * .7f, .41f), (0, .43f)).Glow(1));
        return window
            .AddFine(Cube(.035f, .04f, radius * 1.7f, CopperHigh, 0), 0, .44f, 0)
            .AddFine(Cube(radius * 1.7f, .04f, .035f, CopperHigh, 0), 0, .44f, 0);
    }

    /// <summary>
    /// Faces that look straight up take 55 percent of the light copper, those that look down as
    /// much of the dark one. Upright faces keep their colour, and as the share is 0 there, the two
    /// halves meet without a jump.
    /// </summary>
    private static Color Sheen(Vector3 point, Vector3 normal, Color color) =>
        color.Mix(normal.Y > 0 ? CopperHigh : CopperLow, MathF.Abs(normal.Y) * .55f);

    private static Geometry BuildColumn(int seed)
    {
        // Seeds 0, 1 and 2 give 2.1, 2.4 and 2.7 metres up to the foot of the bowl. Its rim is .42
        // higher, at 2.52, 2.82 and 3.12.
        var height = 2.1f + .3f * seed;
        // The base reaches 4 metres below the origin, so the column still has a foot where the
        // ground lies deeper. It ends at -.1 while the first drum starts at 0; the ring of weed
        // further down covers that gap.
        var column = Lathe(8, Stone.Times(.62f), (.78f, -4), (.78f, -.2f), (.66f, -.1f));
        const int Drums = 3;
        for (var i = 0; i < Drums; i++)
        {
            // Both ends of a drum are narrower by .04, which cuts a groove at each joint. Every
            // drum is also turned 14 degrees further than the one below, so the edges of the
            // eight-sided stones do not line up.
            var low = i * height / Drums;
            var tone = Stone.Times(.72f + .1f * i + .1f * Noise.Hash(seed, i));
            column.Add(
                Lathe(
                        8,
                        tone,
                        (.56f, low),
                        (.60f, low + .08f),
                        (.60f, low + height / Drums - .08f),
                        (.56f, low + height / Drums)
                    )
                    .Turn(0, 14 * i + seed * 9, 0)
            );
        }
        // The band begins just under the joint of the two lowest drums, at a third of the height,
        // and scales with the column to stay there.
        column.Add(Lathe(8, Copper, (.63f, height * .33f), (.66f, height * .36f), (.63f, height * .42f)));
        // Weed up to where the water stood before somebody pulled a lever.
        column.Add(Lathe(8, Weed, (.64f, -.4f), (.66f, .1f), (.61f, .34f)).Rough(.05f, 3, seed));
        column.Add(BuildBowl().Move(0, height, 0));
        return column;
    }

    /// <summary>A bowl full of water that shines.</summary>
    private static Geometry BuildBowl()
    {
        var bowl = Lathe(10, Copper, (.30f, 0), (.34f, .06f), (.66f, .30f), (.74f, .42f), (.66f, .42f)).Smooth(30);
        // Only the water is made to glow, because Glow is called before it joins the copper. Its
        // edge starts below the rim, which turns inwards to the same radius of .66.
        return bowl.Add(Lathe(10, Color.Hex(0x8FE4FF), (.66f, .34f), (.62f, .40f), (0, .42f)).Glow(.9f));
    }

    /// <summary>
    /// All variants share the two level pipes, which run from x -1 to 1 with a ring at both ends
    /// and in the middle. Copies set 2 metres apart therefore meet ring on ring. The seed adds one
    /// fitting; a seed outside 0 to 2 would add none.
    /// </summary>
    private static Geometry BuildPipes(int seed)
    {
        var pipes = new Geometry();
        foreach (var (height, radius) in ((float, float)[])[(.55f, .24f), (1.35f, .17f)])
        {
            pipes.Add(Pipe(radius, 2.0f), 0, height, 0);
            foreach (var x in (float[])[-1, 0, 1])
                pipes.Add(
                    Lathe(8, CopperHigh, (radius * 1.3f, -.06f), (radius * 1.3f, .06f)).Turn(0, 0, 90),
                    x,
                    height,
                    0
                );
        }
        // The gauge of variant 1 spans about x .08 to .82, so the riser moves to the left there.
        // The wheel and the tap sit on the left, and leave the right to it.
        var riser = seed == 1 ? -.55f : .5f;
        pipes.Add(Lathe(8, CopperLow, (.17f, .5f), (.17f, 3.4f)), riser, 0, -.05f);
        pipes.Add(Lathe(8, CopperHigh, (.23f, 2.1f), (.23f, 2.22f)), riser, 0, -.05f);
        // Turned by 90 degrees, the axle points out of the wall. It reaches .18 back from z .32 to
        // .14, which is inside the upper pipe with its radius of .17.
        if (seed == 0)
            pipes.Add(BuildWheel(.36f, Paints.Wax).Turn(90, 0, 0), -.45f, 1.35f, .32f);
        if (seed == 1)
            pipes.Add(BuildGauge().Scale(1.1f), .45f, 1.85f, .1f);
        // The thread of water hangs .55 below the tap, and the tap is .55 up, so it ends exactly
        // at height 0.
        if (seed == 2)
            pipes.Add(BuildDrip(), -.4f, .55f, .2f);
        return pipes;
    }

    /// <summary>
    /// Patina is painted after the pipe has been laid on its side, since the normals have to be
    /// those of the lying pipe. On the upright lathe the sides have no upward normal and would get
    /// none.
    /// </summary>
    private static Geometry Pipe(float radius, float length) =>
        Lathe(8, Copper, (radius, -length / 2), (radius, length / 2))
            .Turn(0, 0, 90)
            .Smooth(50)
            .Paint((_, normal, color) => normal.Y > .3f ? color.Mix(Patina, .35f) : color.Times(.9f));

    /// <summary>A wheel that lies flat, its axle up.</summary>
    internal static Geometry BuildWheel(float radius, Color color)
    {
        const int Sides = 10;
        // One point more than there are sides: the last falls on the first again and closes the
        // rim.
        var path = new (Vector3, float)[Sides + 1];
        for (var i = 0; i <= Sides; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Sides);
            path[i] = (new(sine * radius, 0, cosine * radius), radius * .13f);
        }
        var wheel = Tube(5, color, path);
        // Each spoke is moved out by half its length before it is turned, so it runs from the hub
        // to the rim instead of spinning about its own middle.
        for (var i = 0; i < 4; i++)
            wheel.Add(
                Cube(radius * .12f, radius * .1f, radius, color.Times(.85f), 0)
                    .Move(0, 0, radius / 2)
                    .Turn(0, i * 90, 0)
            );
        // The axle goes further down than up, half a radius against .3, to reach what the wheel is
        // mounted on.
        return wheel.Add(
            Lathe(7, Paints.IronHigh, (radius * .2f, -radius * .5f), (radius * .2f, radius * .18f), (0, radius * .3f))
        );
    }

    /// <summary>A gauge that faces +z. Its needle points at "yes".</summary>
    internal static Geometry BuildGauge()
    {
        var gauge = Lathe(12, CopperHigh, (.30f, 0), (.34f, .05f), (.34f, .12f), (.27f, .12f), (.27f, .07f))
            .Turn(90, 0, 0);
        gauge.Add(Lathe(12, Paints.Paper, (.27f, .07f), (.26f, .10f)).Glow(.25f).Turn(90, 0, 0));
        // Seven marks 40 degrees apart run from -120 to 120 with the fourth at the top, which
        // leaves the lowest third of the dial empty. They are moved to the edge first and turned
        // about the centre afterwards.
        for (var i = 0; i < 7; i++)
            gauge.AddFine(Cube(.025f, .07f, .01f, Paints.Ink, 0).Move(0, .21f, .11f).Turn(0, 0, i * 40 - 120));
        // At -104 degrees the needle rests between the first two marks, -120 and -80. Its z of .12
        // keeps it in front of the marks at .11 and the paper at .10.
        return gauge.Add(Cube(.035f, .24f, .015f, Paints.Wax, 0).Move(0, .09f, .12f).Turn(0, 0, -104));
    }

    private static Geometry BuildDrip()
    {
        var tap = Lathe(7, CopperHigh, (.09f, 0), (.09f, .3f)).Turn(90, 0, 0);
        tap.Add(Lathe(7, CopperHigh, (.10f, -.16f), (.08f, .05f)), 0, 0, .3f);
        return tap.Add(Lathe(5, Color.Hex(0x8FE4FF), (.03f, -.55f), (.055f, -.17f)).Glow(.8f), 0, 0, .3f);
    }

    private static Geometry BuildPaperBoats()
    {
        var boats = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            // Each boat lies 2.3 radians, about 132 degrees, further round and .5 further out than
            // the last: .35, .85 and 1.35 metres from the middle.
            var (sine, cosine) = MathF.SinCos(i * 2.3f);
            boats.Add(BuildBoat(i).Turn(0, i * 71, 0), sine * (.35f + .5f * i), 0, cosine * (.35f + .5f * i));
        }
        return boats;
    }

    /// <summary>A sheet folded five times; .7 metres long.</summary>
    private static Geometry BuildBoat(int seed)
    {
        var paper = Paints.Paper.Times(.94f + .05f * seed);
        var boat = new Geometry();
        // The faces below name these points by their place in the list, so the order matters and
        // the geometry must be empty before. 0 and 1 are the two tips, 2 and 3 the sides, 4 and 5
        // the keel, which dips .03 below the origin, and 6 to 8 the peak in the middle.
        boat.Points.AddRange([
            new(0, .26f, .42f),
            new(0, .26f, -.42f),
            new(.20f, .16f, 0),
            new(-.20f, .16f, 0),
            new(0, -.03f, .18f),
            new(0, -.03f, -.18f),
            new(0, .42f, 0),
            new(0, .06f, .20f),
            new(0, .06f, -.20f),
        ]);
        foreach (var (a, b, c) in ((int, int, int)[])[(0, 4, 2), (4, 5, 2), (5, 1, 2)])
            boat.AddFace(paper, a, b, c);
        foreach (var (a, b, c) in ((int, int, int)[])[(0, 3, 4), (4, 3, 5), (5, 3, 1)])
            boat.AddFace(paper.Times(.86f), a, b, c);
        // The same triangle goes in twice with opposite winding, so the peak has a face to each
        // side, one lighter than the other.
        foreach (var (a, b, c, shade) in ((int, int, int, float)[])[(7, 8, 6, 1.06f), (8, 7, 6, .9f)])
            boat.AddFace(paper.Times(shade), a, b, c);
        boat.AddFace(paper.Times(.8f), 0, 2, 1, 3);
        return boat.Add(Cube(.012f, .05f, .2f, Paints.Wax, 0), .0f, .30f, 0).Glow(.12f);
    }

    private static Geometry BuildRubberHen()
    {
        var (body, comb) = (Color.Hex(0xFFF1D6), Color.Hex(0xEE4B3E));
        // The body reaches from -.11 to .45, so with the origin at the water's surface the hen
        // lies .11 deep. It looks along +z.
        var hen = Ball(.36f, .28f, .44f, body, 1).Move(0, .17f, 0);
        // The tail feathers lean back first and are then fanned out by -24, 0 and 24 degrees, so
        // each leans along its own direction.
        for (var i = 0; i < 3; i++)
            hen.Add(
                Ball(.07f, .2f, .12f, body.Times(1 - .06f * i), 0).Turn(-34, 0, 0).Turn(0, i * 24 - 24, 0),
                (1 - i) * .07f,
                .42f,
                -.40f
            );
        hen.Add(Ball(.20f, .24f, .2f, body, 1), 0, .52f, .25f);
        hen.Add(Lathe(5, Color.Hex(0xFFAE2C), (.075f, 0), (0, .17f)).Turn(90, 0, 0), 0, .54f, .41f);
        hen.Add(Ball(.05f, .1f, .05f, comb, 0), 0, .42f, .44f);
        // The sign of x mirrors eye, brow and wing, and also reverses the slope of the brow.
        foreach (var x in (float[])[-1, 1])
        {
            hen.Add(Ball(.035f, Paints.Ink, 0), x * .12f, .60f, .40f);
            hen.AddFine(Cube(.12f, .025f, .03f, body.Times(.6f), 0).Turn(0, 0, x * -24), x * .12f, .66f, .41f);
            hen.Add(Ball(.07f, .13f, .22f, body.Times(.9f), 0), x * .33f, .22f, -.04f);
        }
        for (var i = 0; i < 4; i++)
            hen.Add(Ball(.045f, .10f, .07f, comb, 0), 0, .80f - i * .025f, .36f - i * .09f);
        return hen.Gloss(.8f).Glow(.08f);
    }

    private static Geometry BuildSunkenCabinet()
    {
        // The cabinet stands from -.6 to 1.1 about its origin, which puts .6 metres under water
        // when the origin lies on the surface.
        var cabinet = Cube(.86f, 1.7f, .7f, Color.Hex(0x5C7D88), .04f).Move(0, .25f, 0);
        for (var i = 0; i < 3; i++)
        {
            // The top drawer is open: .6 deep and centred at z .55, it starts .1 inside the front
            // at .35 and sticks out by half a metre. It is a solid block, and the sheets rise .13
            // out of its top.
            var isOpen = i == 2;
            var drawer = Cube(.74f, .44f, isOpen ? .6f : .06f, Color.Hex(0x7C9DA6), .02f);
            drawer.Add(Cube(.3f, .08f, .05f, Paints.IronHigh, 0), 0, .02f, isOpen ? .32f : .05f);
            if (isOpen)
                for (var sheet = 0; sheet < 4; sheet++)
                    drawer.Add(
                        Cube(.6f, .3f, .02f, Paints.Paper.Times(.9f + sheet * .04f), 0).Turn(sheet * 9 - 12, 0, 0),
                        0,
                        .2f,
                        sheet * .12f - .1f
                    );
            cabinet.Add(drawer, 0, -.22f + i * .5f, isOpen ? .55f : .36f);
        }
        cabinet.Add(Ball(.5f, .1f, .42f, Weed, 1).Rough(.1f, 3), 0, 1.1f, -.02f);
        // The tilt comes last, to take drawers, paper and weed along with the cabinet.
        return cabinet.Turn(9, 0, 7);
    }

    private static Geometry BuildLilyPads()
    {
        var pads = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var size = .42f - .06f * i;
            var pad = Lathe(9, Weed.Times(.95f + .12f * i), 320, (size, 0), (size * .97f, .05f), (0, .02f));
            // Min(1, i) leaves the first pad in the middle and puts the other three half a metre
            // away. Each pad is .004 higher than the one before, so that overlapping pads do not
            // share a plane and flicker.
            pads.Add(pad.Turn(0, i * 80, 0), sine * .5f * MathF.Min(1, i), i * .004f, cosine * .5f * MathF.Min(1, i));
        }
        var flower = new Geometry();
        for (var i = 0; i < 6; i++)
            flower.Add(
                Lathe(4, Color.Hex(0xFFB8C8), (.02f, 0), (.08f, .1f), (0, .26f)).Turn(38, 0, 0).Turn(0, i * 60, 0)
            );
        flower.Add(Ball(.06f, Paints.Gold, 0), 0, .1f, 0);
        return pads.Add(flower.Glow(.25f), .05f, .05f, .05f);
    }

    /// <summary>Umbrellas. Every member of the Board has one. None has ever been opened indoors.</summary>
    private static Geometry BuildUmbrellas()
    {
        var stand = Lathe(10, Copper, (.32f, 0), (.36f, .1f), (.30f, .62f), (.36f, .72f), (.28f, .72f)).Smooth(30);
        // A dark disc .1 below the rim makes the stand look hollow and hides the lower ends of the
        // umbrellas.
        stand.Add(Lathe(10, Paints.Ink, (.28f, .60f), (0, .62f)));
        uint[] cloths = [0x35536E, 0xC8455A, 0x3E8E74, 0xD9A441];
        for (var i = 0; i < cloths.Length; i++)
        {
            var cloth = Color.Hex(cloths[i]);
            // Jitter crumples the cloth alone, since the handle is added afterwards and stays
            // even.
            var umbrella = Lathe(6, cloth, (.03f, .1f), (.11f, .75f), (.03f, 1.15f)).Jitter(.12f, i);
            umbrella.Add(
                Tube(
                    5,
                    Paints.WoodHigh,
                    (new(0, 1.1f, 0), .03f),
                    (new(0, 1.42f, 0), .03f),
                    (new(.07f, 1.52f, 0), .03f),
                    (new(.15f, 1.44f, 0), .03f)
                )
            );
            // Umbrellas lean by 9 and 14 degrees in turn and are then turned a quarter circle
            // apart, so each leans towards its own side of the rim.
            stand.Add(umbrella.Turn(9 + i % 2 * 5, 0, 0).Turn(0, i * 90 + 20, 0));
        }
        return stand;
    }

    private static Geometry BuildWetBoots()
    {
        var boots = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            var rubber = Color.Hex(0xE2B33C);
            var boot = Lathe(8, rubber, (.14f, .06f), (.13f, .3f), (.16f, .62f), (.13f, .62f));
            boot.Add(Ball(.13f, .12f, .24f, rubber, 1), 0, .12f, .12f)
                .Add(Cube(.25f, .06f, .48f, rubber.Times(.7f), .02f), 0, .03f, .08f);
            // The toes point outwards by 16 degrees. Only the boot at -x also tips over by 4,
            // which keeps the pair from looking like a mirror image.
            boots.Add(boot.Turn(0, side * 16, side > 0 ? 0 : 4), side * .2f, 0, side * .06f);
        }
        return boots;
    }

    private static Geometry BuildDrain()
    {
        const float Radius = .78f;

        var drain = Lathe(
            12,
            Copper,
            (Radius + .12f, 0),
            (Radius + .08f, .06f),
            (Radius - .06f, .06f),
            (Radius - .08f, .02f)
        );
        drain.Add(Lathe(12, Color.Hex(0x7FDCFF), (Radius - .06f, .02f), (Radius * .5f, .025f), (0, .025f)).Glow(.85f));
        for (var i = 0; i < 5; i++)
        {
            var x = (i - 2) * .27f;
            // A bar is as long as the circle is wide at its x: 1.56 in the middle, about 1.46 at
            // .27 and 1.13 at .54. Keep x within the radius of .78; a bar at .81 would take the
            // root of a negative number and get NaN for a length.
            var length = 2 * MathF.Sqrt(Radius * Radius - x * x);
            // Faces that look down are dropped, since nobody sees the underside of a cover in the
            // floor.
            drain.Add(Cube(.11f, .04f, length, CopperLow, 0).Drop((_, normal) => normal.Y < -.9f), x, .045f, 0);
        }
        return drain.Add(Cube(2 * Radius, .04f, .12f, Copper, 0).Drop((_, normal) => normal.Y < -.9f), 0, .055f, 0);
    }

    /// <summary>
    /// Length and width are those of the opening; the rim adds .12 on every side, so 3.4 by .5
    /// covers 3.64 by .74. The long rims take in the corners, and the short ones fit between them
    /// without overlap.
    /// </summary>
    private static Geometry BuildGutter(float length, float width)
    {
        const float Rim = .12f;
        const float BetweenBars = .27f;

        var gutter = Cube(length, .02f, width, Color.Hex(0x7FDCFF), 0).Glow(.85f).Move(0, .015f, 0);
        foreach (var side in Side.Both)
        {
            gutter.Add(Cube(length + 2 * Rim, .06f, Rim, Copper, 0), 0, .03f, side.Sign * (width + Rim) / 2);
            gutter.Add(Cube(Rim, .06f, width, Copper, 0), side.Sign * (length + Rim) / 2, .03f, 0);
        }
        // Bars keep their distance whatever the length, and their number follows: 12 for 3.4
        // metres, 4 for 1.1. The last of those four, at .53, runs a little into the rim.
        for (var x = BetweenBars - length / 2; x < length / 2; x += BetweenBars)
            gutter.Add(Cube(.11f, .04f, width, CopperLow, 0), x, .045f, 0);
        return gutter.Drop((_, normal) => normal.Y < -.9f);
    }

    /// <summary>A puddle that is deeper in the middle.</summary>
    private static Geometry BuildPuddle()
    {
        const int Corners = 17;

        var (edge, deep) = (Color.Hex(0x4A7288), Color.Hex(0x2C5872));
        var puddle = new Geometry();
        // Point 0 is the middle, 1 to 17 the inner ring and 18 to 34 the outer one; the faces
        // below count on this order. The middle is the highest point, and only its darker colour
        // makes it look deep.
        puddle.Points.Add(new(0, .03f, 0));
        foreach (var (size, height) in ((float, float)[])[(.62f, .028f), (1, .015f)])
            for (var i = 0; i < Corners; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Corners);
                // Noise is read along a circle, so the outline closes without a seam. It does not
                // depend on size: the inner ring is the outer one at .62, and the two cannot
                // cross.
                var reach = size * (.85f + .4f * Noise.At(new(sine * 1.6f, 4, cosine * 1.6f)));
                puddle.Points.Add(new(sine * reach * 1.2f, height, cosine * reach * .8f));
            }
        for (var i = 1; i <= Corners; i++)
        {
            // Wraps from 17 back to 1, to join the last corner to the first.
            var next = i % Corners + 1;
            puddle.AddFace(deep, 0, i, next);
            puddle.AddFace(edge, i, i + Corners, next + Corners, next);
        }
        return puddle.Gloss(1).Glow(.1f);
    }

    private static Geometry BuildDepthBoard()
    {
        const int Marks = 9;
        // The posts stand on the origin's height and reach from 0 to 4, with the crossbeam on top
        // ending at 4.15.
        var board = Plank(.26f, 4.0f, .2f, 4, .03f).Move(-.62f, 2, 0).Add(Plank(.26f, 4.0f, .2f, 2, .03f), .62f, 2, 0);
        board.Add(Cube(1.1f, 3.6f, .1f, Paints.Paper, .02f).Glow(.22f), 0, 2.05f, .02f);
        // Marks climb from .5 to 3.54 in steps of .38. Every fourth is longer, and its different x
        // keeps the left ends in line: -.2 - .31 and -.34 - .17 are both -.51. The top three
        // change colour.
        for (var i = 0; i < Marks; i++)
            board.Add(
                Cube(i % 4 == 0 ? .62f : .34f, .07f, .03f, i < 6 ? Paints.Ink : Paints.Wax, 0),
                i % 4 == 0 ? -.2f : -.34f,
                .5f + i * .38f,
                .08f
            );
        // The painted water fills the paper from its lower edge at .25 up to 1.35, over the
        // heights of the three lowest marks. Their fronts stand out to z .095, ahead of the
        // water's at .08, so they stay visible.
        board.Add(Cube(1.12f, 1.1f, .04f, Color.Hex(0x6FB4CC), 0).Glow(.4f), 0, .8f, .06f);
        board.Add(BuildGauge().Scale(1.5f), .16f, 2.9f, .08f);
        return board.Add(Plank(1.9f, .2f, .36f, 7, .03f), 0, 4.05f, 0);
    }
}
