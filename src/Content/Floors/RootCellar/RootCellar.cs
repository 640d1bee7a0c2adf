/*
 * Shapes the props of the first floor from tubes, lathes, planks and cubes, and offers them as
 * models. Each model property hands a builder to Modeller.Make, and the builders call one another
 * for shared parts: roots come from BuildRoot and jars from BuildJar, so a change there shows in
 * everything made of them. The mill is split into frame, stamp and wheel because the last two
 * move, and StampTravel and StampWheelPlace must agree with the measures in their builders.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The first floor: shelves of jam between giant roots, and a mill that stamps rubber stamps.</summary>
[Content]
public static class RootCellar
{
    /// <summary>
    /// Static members are set from top to bottom, so the colours stay above the models whose
    /// builders read them.
    /// </summary>
    private static readonly Color Root = Color.Hex(0x7A5A48);
    /// <summary>
    /// BuildJamJars reads the first five entries directly and the large jar on the shelf reads the
    /// second, so the list must not become shorter. The rows of the shelf wrap round at its length.
    /// </summary>
    private static readonly Color[] Jams =
    [
        Color.Hex(0xC8455A),
        Color.Hex(0xE8873A),
        Color.Hex(0x7B4FA8),
        Color.Hex(0xE2B33C),
        Color.Hex(0x6E9E4A),
    ];

    /// <summary>A root that rises from the ground and goes back into it: people walk underneath.</summary>
    public static Model RootArch { get; } = Modeller.Make(BuildRootArch);

    /// <summary>A root that creeps along a wall.</summary>
    public static Model RootCrawl { get; } = Modeller.Make(BuildRootCrawl);

    /// <summary>The view through an open cellar door: nothing but day.</summary>
    public static Model DoorwayOfDay { get; } =
        Modeller.Make(
            () => Cube(1.98f, 2.38f, .03f, Color.Hex(0x9CC8F4), 0).Move(0, 1.2f, -.22f).Glow(.6f),
            Shading.None
        );
    public static Model JamShelf { get; } = Modeller.Make(() => BuildJamShelf(0));
    /// <summary>
    /// Any number above zero opens the gaps; its size makes no difference.
    /// </summary>
    public static Model JamShelfHalfEmpty { get; } = Modeller.Make(() => BuildJamShelf(1));
    public static Model JamJars { get; } = Modeller.Make(BuildJamJars);
    public static Model JarCandles { get; } = Modeller.Make(BuildJarCandles);

    /// <summary>The mill without its stamp.</summary>
    public static Model StampMill { get; } = Modeller.Make(BuildStampMill);

    /// <summary>The mill's stamp. It moves up and down in the mill by <see cref="StampTravel"/>.</summary>
    public static Model StampMillStamp { get; } = Modeller.Make(BuildStamp);

    /// <summary>The mill's wheel. It turns about x at <see cref="StampWheelPlace"/>.</summary>
    public static Model StampMillWheel { get; } = Modeller.Make(BuildStampWheel);
    /// <summary>
    /// Fits the measures in the builders. The stamp's wax block has its underside at 1.24 - .08 =
    /// 1.16, and .62 lower it meets the top of the iron table at .54, where the paper lies.
    /// </summary>
    public static float StampTravel { get; } = .62f * WorldScale.UnitsPerMetre;
    /// <summary>
    /// Must lie on the axle that BuildStampMill draws at height 1.75 and z -.1. The x of 1.22 is
    /// outside the post, which ends at .96, and still on the axle, which ends at 1.3.
    /// </summary>
    public static Vector3 StampWheelPlace { get; } = WorldScale.ToObject(new(1.22f, 1.75f, -.1f));

    /// <summary>
    /// Runs a tube through the knots in the order given, with each radius widened by a quarter: .4
    /// becomes .5. The bark is then roughened, shaded and jittered.
    /// </summary>
    internal static Geometry BuildRoot(params (Vector3 Place, float Radius)[] path)
    {
        var root = Tube(8, Root, [.. path.Select(knot => (knot.Place, knot.Radius * 1.25f))]).Flat().Rough(.05f, 2.2f);
        // Shades by the way a face points: straight up gives .82 + .32 = 1.14 times the colour.
        // Max cuts off negative values, so undersides stay at .82 like upright faces and get no
        // darker.
        return root.Paint((_, normal, color) => color.Times(.82f + .32f * MathF.Max(0, normal.Y))).Jitter(.05f);
    }

    /// <summary>
    /// Both ends of the arch go down to -.3, below the ground, so that no cut end shows. Side roots
    /// start inside the thicker arch, which hides their joints.
    /// </summary>
    private static Geometry BuildRootArch()
    {
        var arch = BuildRoot(
            (new(-2.5f, -.3f, .2f), .62f),
            (new(-2.1f, .7f, .1f), .46f),
            (new(-1.3f, 1.85f, -.1f), .38f),
            (new(-.1f, 2.45f, -.15f), .34f),
            (new(1.1f, 2.1f, 0), .30f),
            (new(1.9f, 1.1f, .1f), .27f),
            (new(2.3f, -.3f, .3f), .32f)
        );
        arch.Add(
            BuildRoot(
                (new(-1.5f, 1.6f, 0), .2f),
                (new(-1.0f, 1.2f, .7f), .15f),
                (new(-.9f, .3f, 1.1f), .12f),
                (new(-1.1f, -.2f, 1.3f), .14f)
            )
        );
        // The one branch that ends in the air, so it tapers to .04 instead of being buried.
        arch.Add(BuildRoot((new(.6f, 2.2f, -.1f), .16f), (new(1.0f, 2.6f, -.5f), .12f), (new(1.7f, 2.5f, -.9f), .04f)));
        return arch.Add(
            BuildRoot((new(-2.2f, .3f, .1f), .25f), (new(-3.0f, .25f, .5f), .17f), (new(-3.6f, -.1f, .6f), .09f))
        );
    }

    private static Geometry BuildRootCrawl()
    {
        var root = BuildRoot(
            (new(-2.4f, -.1f, 0), .16f),
            (new(-1.5f, .22f, .3f), .30f),
            (new(-.5f, .16f, -.1f), .34f),
            (new(.6f, .3f, .25f), .32f),
            (new(1.6f, .2f, 0), .26f),
            (new(2.5f, -.15f, .3f), .18f)
        );
        root.Add(BuildRoot((new(-.5f, .25f, 0), .2f), (new(-.1f, .2f, .8f), .13f), (new(.3f, -.1f, 1.3f), .07f)));
        return root.Add(
            BuildRoot((new(.8f, .3f, .2f), .17f), (new(1.2f, .25f, -.6f), .11f), (new(1.1f, -.1f, -1.1f), .06f))
        );
    }

    /// <summary>
    /// The lathe's pairs are radius and height. The seed picks the cloth by its remainder: 0 is
    /// paper, 1 is wax, anything else blue, so neighbours with consecutive seeds differ. Fewer
    /// sides make a cheaper jar, which the crowded shelves use.
    /// </summary>
    private static Geometry BuildJar(Color jam, int seed, int sides = 6)
    {
        var jar = Lathe(sides, jam, (.09f, 0), (.115f, .05f), (.11f, .16f), (.07f, .20f)).Gloss(1).Glow(.12f);
        var cloth =
            seed % 3 == 0 ? Paints.Paper
            : seed % 3 == 1 ? Paints.Wax
            : Color.Hex(0x6FA0C8);
        return jar.Add(Lathe(sides, cloth, (.085f, .195f), (.07f, .235f)));
    }

    private static Geometry BuildJamShelf(int gaps)
    {
        const float Width = 1.9f;
        var shelf = Boards(Width, 1.95f, .06f, 6, 3).Move(0, 1.0f, -.24f);
        foreach (var side in (float[])[-1, 1])
            shelf.Add(Plank(.1f, 2.1f, .5f, 2), side * Width / 2, 1.05f, 0);
        for (var row = 0; row < 4; row++)
        {
            var height = .16f + row * .52f;
            shelf.Add(Plank(Width, .07f, .5f, row + 4), 0, height, 0);
            for (var i = 0; i < 8; i++)
            {
                // The top row always leaves out jars 1, 4 and 7. The hash applies to all rows but
                // only when gaps is above zero, and since it depends on row and place alone, the
                // same jars are missing at each build.
                if (row == 3 && i % 3 == 1 || gaps > 0 && Noise.Hash(i, row, 7) < .5f)
                    continue;
                // Halving i as a whole number gives neighbours the same jam in pairs, and each row
                // starts two colours further: row 0 runs 0, 0, 1, 1, 2, 2, 3, 3 and row 1 runs 2,
                // 2, 3, 3, 4, 4, 0, 0. Faces that point down are dropped, as they rest on the
                // plank.
                var jar = BuildJar(Jams[(i / 2 + row * 2) % Jams.Length], i + row, 5)
                    .Drop((_, normal) => normal.Y < -.9f);
                // Subtracting 3.5 centres the eight jars, from -.79 to .79 on a shelf 1.9 wide.
                // The .035 is half the plank's thickness and sets them on top of it.
                shelf.Add(jar, (i - 3.5f) * .225f, height + .035f, (Noise.Hash(i, row) - .5f) * .14f + .03f);
            }
        }
        return shelf.Add(BuildJar(Jams[1], 1).Scale(1.5f), .4f, 1.755f, 0);
    }

    private static Geometry BuildJamJars()
    {
        var jars = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, spread the jars without a visible
            // pattern. Min holds the first jar in the middle and puts the others at .22 from it.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            jars.Add(
                BuildJar(Jams[i], i).Scale(1.5f),
                cosine * .22f * MathF.Min(i, 1),
                0,
                sine * .22f * MathF.Min(i, 1)
            );
        }
        return jars;
    }

    private static Geometry BuildJarCandle()
    {
        var candle = Lathe(7, Color.Hex(0xFFE9C0), (.075f, 0), (.095f, .03f), (.095f, .13f), (.078f, .16f)).Glow(.45f);
        candle.Add(Lathe(7, Paints.IronHigh, (.085f, .155f), (.085f, .175f), (.06f, .175f)));
        return candle.Add(Lathe(5, Paints.FlameHigh, (.015f, .15f), (.034f, .20f), (0, .29f)).Glow(1));
    }

    private static Geometry BuildJarCandles()
    {
        var candles = BuildJarCandle().Scale(1.9f);
        candles.Add(BuildJarCandle().Scale(1.4f), .27f, 0, .08f);
        candles.Add(BuildJarCandle().Scale(1.2f), -.12f, 0, .24f);
        return candles.Add(
            Lathe(7, Color.Hex(0xFFE9C0).Times(.8f), (.30f, 0), (.24f, .03f)).Scale(1, 1, .8f),
            .03f,
            0,
            .05f
        );
    }

    /// <summary>An arch of beams over a table; the wheel lifts the stamp, gravity approves.</summary>
    private static Geometry BuildStampMill()
    {
        var mill = Plank(2.1f, .34f, 1.5f, 3, .06f).Move(0, .17f, 0);
        mill.Add(Cube(1.0f, .20f, .9f, Paints.Iron, .04f), 0, .44f, 0);
        mill.Add(Cube(.72f, .03f, .6f, Paints.Paper, 0).Turn(0, 6, 0), 0, .555f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            mill.Add(Plank(.28f, 2.7f, .34f, 5, .04f), side * .82f, 1.5f, -.1f);
            mill.Add(Cube(.34f, .09f, .40f, Paints.Iron, .01f), side * .82f, .8f, -.1f);
            mill.Add(Plank(.18f, .9f, .18f, 2).Turn(-34, 0, 0), side * .82f, .62f, .52f);
        }
        mill.Add(Plank(2.3f, .34f, .42f, 7, .05f), 0, 2.85f, -.1f).Add(Plank(1.5f, .18f, .3f, 1), 0, 2.1f, -.1f);
        mill.Add(Bar(new(.5f, 1.75f, -.1f), new(1.3f, 1.75f, -.1f), .07f, Paints.IronLow, 7));
        var pad = Lathe(10, Paints.IronLow, (.26f, 0), (.28f, .05f), (.28f, .12f))
            .Add(Lathe(10, Paints.Wax, (.24f, .12f), (.22f, .14f)));
        mill.Add(pad, -.72f, .34f, .5f);
        // Each sheet lies one thickness of .03 above the last, turned 17 degrees further and a
        // little lighter, so the pile looks handled. The first is centred at .355, half a sheet
        // above the base's top at .34.
        foreach (var paper in Enumerable.Range(0, 4))
            mill.AddFine(
                Cube(.42f, .03f, .34f, Paints.Paper.Times(.9f + .05f * paper), 0).Turn(0, paper * 17, 0),
                .74f,
                .355f + paper * .03f,
                .5f
            );
        return mill;
    }

    private static Geometry BuildStamp()
    {
        // Modelled at the top of its travel. The shaft reaches from 1.55 to 2.85; lowered by .62
        // its top is at 2.23, still above the lower crossbeam at 2.1, so it never slips out.
        var stamp = Plank(.24f, 1.3f, .24f, 4, .03f).Move(0, 2.2f, 0);
        stamp.Add(Lathe(9, Paints.WoodHigh, (.30f, 1.30f), (.34f, 1.42f), (.16f, 1.58f), (.16f, 1.70f)).Smooth(40));
        return stamp.Add(Cube(.66f, .16f, .54f, Paints.Wax, .03f), 0, 1.24f, 0).Move(0, 0, .02f);
    }

    private static Geometry BuildStampWheel()
    {
        // A lathe stands along y, so the hub is laid on its side to turn about x. The wheel is
        // built round the origin, which makes it turn about its own middle.
        var wheel = Lathe(12, Paints.WoodLow, (.16f, -.09f), (.16f, .09f)).Turn(0, 0, 90);
        const int Spokes = 8;
        for (var i = 0; i < Spokes; i++)
        {
            var spoke = Plank(.09f, .72f, .09f, i).Move(0, .40f, 0);
            spoke.Add(Plank(.13f, .12f, .66f, i + 3), 0, .78f, 0).Add(Plank(.3f, .2f, .05f, i + 5), .02f, .92f, 0);
            // Multiplying before the whole-number division gives exact steps of 45 degrees; a
            // number of spokes that doesn't divide 360 would be rounded down.
            wheel.Add(spoke.Turn(i * 360 / Spokes, 0, 0));
        }
        return wheel;
    }
}
