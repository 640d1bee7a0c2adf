/*
 * Builds the furnishings of a floor full of cloth, coins and buttons as meshes, in metres with y
 * up and the front towards +z. Static properties pass builders to Modeller.Make, and the builders
 * assemble boxes, lathed profiles, tubes and hand-made faces. BuildCoins, BuildButton and
 * BuildCandle are small parts that several larger pieces reuse, while BuildFolds, BuildPole and
 * BuildSwag make up both curtains. Add and Paint change the mesh they are called on and also
 * return it, so results are often ignored. Coins, buttons and the river take a simpler form when
 * DetailScope.IsLow is set.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The eighth floor: velvet, columns of coins, and buttons, which the Office takes for money.</summary>
[Content]
public static class CountingHouse
{
    /// <summary>
    /// Colours come before the models because static initializers run in the order of the text; a
    /// builder that ran at once would otherwise see empty colours.
    /// </summary>
    internal static readonly Color Velvet = Color.Hex(0x8E3A70);
    internal static readonly Color Brass = Color.Hex(0xD9A03E);
    private static readonly Color Mahogany = Color.Hex(0x6B3A34);

    /// <summary>The colour of cloth on the ground, where red would look like an attack.</summary>
    private static readonly Color Baize = Color.Hex(0x2F7F6E);

    /// <summary>A swagged curtain of 2 metres, 2.4 high: stand them side by side along a wall.</summary>
    public static Model Drape { get; } = Modeller.Make(BuildDrape);

    /// <summary>The same curtain, drawn aside in front of a lit recess with the takings of one good day.</summary>
    public static Model DrapeOpen { get; } = Modeller.Make(BuildOpenDrape);

    /// <summary>A padded edge, 2 metres along x, with things that people have left on it.</summary>
    public static Model VelvetKerb { get; } = Modeller.Make(BuildVelvetKerb);
    /// <summary>
    /// Thirteen coins of .19 make a column of about 2.47 metres.
    /// </summary>
    public static Model CoinColumn { get; } = Modeller.Make(() => BuildCoins(13, .42f, 1));
    public static Model CoinStacks { get; } = Modeller.Make(BuildCoinStacks);

    /// <summary>
    /// A ring of candles on a heap of coins, which hangs from its own crook over the way at its right.
    /// </summary>
    public static Model Chandelier { get; } = Modeller.Make(BuildChandelier);

    /// <summary>The place of the candles, for a lamp.</summary>
    public static Vector3 ChandelierLightPlace { get; } = WorldScale.ToObject(new(1.05f, 2.3f, 0));

    /// <summary>A smaller light, for places where nothing may stand in front of the camera.</summary>
    public static Model CoinCandles { get; } = Modeller.Make(BuildCoinCandles);

    /// <summary>An abacus, 3 metres wide. Nobody remembers what it has counted up to.</summary>
    public static Model Abacus { get; } = Modeller.Make(BuildAbacus);
    public static Model CountingDesk { get; } = Modeller.Make(BuildDesk);

    /// <summary>
    /// An adding machine as large as a shed. It has been adding since Tuesday; which Tuesday is on the paper.
    /// </summary>
    public static Model AddingMachine { get; } = Modeller.Make(BuildAddingMachine);

    /// <summary>Savings, in the only form that the village understands.</summary>
    public static Model HenBank { get; } = Modeller.Make(BuildHenBank);

    /// <summary>A safe that guards one button.</summary>
    public static Model Safe { get; } = Modeller.Make(BuildSafe);
    public static Model MoneyBags { get; } = Modeller.Make(BuildMoneyBags);

    /// <summary>A bill that went on.</summary>
    public static Model Receipt { get; } = Modeller.Make(BuildReceipt);

    /// <summary>A piece of a river of brass buttons: 6 metres along z, to walk on.</summary>
    public static IReadOnlyList<Model> ButtonRiver { get; } =
    [
        Modeller.Make(() => BuildRiver(1), name: "Button river 1"),
        Modeller.Make(() => BuildRiver(2), name: "Button river 2"),
        Modeller.Make(() => BuildRiver(3), name: "Button river 3"),
    ];

    /// <summary>A round carpet, 7 metres across, of velvet with a brass rim, to walk on.</summary>
    public static Model Carpet { get; } = Modeller.Make(BuildCarpet, Shading.None);
    public static Model Buttons { get; } = Modeller.Make(BuildLooseButtons);

    /// <summary>A button with a rim and four holes, flat on the ground.</summary>
    internal static Geometry BuildButton(float radius, int seed)
    {
        // Seeds that divide by three lean towards gold and the rest towards copper. The single
        // buttons on the safe, the bags and the carpet pass 3 and so come out golden.
        var brass = Brass.Mix(seed % 3 == 0 ? Paints.Gold : Color.Hex(0xB9763C), .45f);
        (float, float)[] rim = [(radius, 0), (radius * .96f, .05f), (radius * .74f, .05f), (radius * .68f, .025f)];
        // The profile runs from the outer edge inward to a sunken middle. Low detail keeps its
        // first two points, which leaves a flat button without the hollow. The underside is
        // dropped because the button lies on something.
        var button = Lathe(12, brass, DetailScope.IsLow ? rim[..2] : rim)
            .Drop((_, normal) => normal.Y < -.5f)
            .Gloss(.8f);
        // A spot is moved out along z and then turned, which puts the four at 45, 135, 225 and 315
        // degrees. Height .054 is just above the .05 of the rim and of the flat low-detail top, so
        // the spots show in both forms.
        for (var hole = 0; hole < 4; hole++)
            button.Add(Dot(radius * .15f).Move(0, .054f, radius * .3f).Turn(0, hole * 90 + 45, 0));
        // The seed also turns the button, by 37 degrees a step, so that the holes of neighbours do
        // not line up.
        return button.Turn(0, seed * 37, 0);
    }

    /// <summary>A dark spot of two triangles.</summary>
    private static Geometry Dot(float radius)
    {
        var dot = new Geometry();
        // The order +z, +x, -z, -x is counter-clockwise from above, which makes the face look up.
        dot.Points.AddRange([new(0, 0, radius), new(radius, 0, 0), new(0, 0, -radius), new(-radius, 0, 0)]);
        dot.AddFace(Paints.Ink, 0, 1, 2, 3);
        return dot;
    }

    /// <summary>
    /// Stacks coins from y 0 upward, one Thickness apart, so the top is at count times .19. Callers
    /// that put something on a stack work with that height.
    /// </summary>
    internal static Geometry BuildCoins(int count, float radius, int seed)
    {
        const float Thickness = .19f;

        var coins = new Geometry();
        for (var i = 0; i < count; i++)
        {
            // Odd coins are full bright and even ones .82, so that a stack reads as separate
            // coins.
            var gold = Paints.Gold.Mix(Brass, Noise.Hash(i, seed) * .9f).Times(.82f + .18f * (i % 2));
            (float, float)[] edge = [(radius, 0), (radius, Thickness * .82f), (radius * .93f, Thickness)];
            // Low detail leaves out the last point of the edge, and with it the bevel. Undersides
            // are dropped, as they rest on the coin below or on the ground.
            var coin = Lathe(11, gold, DetailScope.IsLow ? edge[..2] : edge).Drop((_, normal) => normal.Y < -.5f);
            // The bottom coin stays exactly in place. For a hash of 0 to 1 the others slip by up
            // to .11 of the radius along x and z, which is about .046 for a radius of .42.
            var slip = i == 0 ? 0 : .11f * radius;
            coins.Add(
                coin.Gloss(.7f),
                (Noise.Hash(i, seed, 1) - .5f) * slip * 2,
                i * Thickness,
                (Noise.Hash(i, seed, 2) - .5f) * slip * 2
            );
        }
        return coins;
    }

    private static Geometry BuildCoinStacks()
    {
        var stacks = BuildCoins(5, .26f, 4);
        stacks.Add(BuildCoins(3, .24f, 5), .5f, 0, .1f).Add(BuildCoins(2, .25f, 6), -.2f, 0, .48f);
        // One loose coin, tipped by 72 degrees to stand nearly on edge. With its middle at .2 the
        // lower edge dips about .03 into the ground, so it does not float.
        return stacks.Add(Lathe(9, Paints.Gold, (.24f, 0), (.24f, .15f)).Gloss(.7f).Turn(72, 30, 0), .32f, .2f, .52f);
    }

    /// <summary>Folds between two heights, each half lit and half dark.</summary>
    private static Geometry BuildFolds(float width, float height, int folds, float depth = .13f)
    {
        // The two back corners come first, and the zigzag of the front then runs from left to
        // right. That is clockwise, hence the Reverse below.
        var outline = new List<Vector2> { new(width / 2, -.08f), new(-width / 2, -.08f) };
        // Two steps make a fold, so 5 folds need 11 points. Even points lie at the back and odd
        // ones at depth, and both ends are at the back, so curtains side by side meet.
        for (var i = 0; i <= folds * 2; i++)
            outline.Add(new((i / (folds * 2f) - .5f) * width, i % 2 * depth));
        outline.Reverse();
        // The outline is extruded along z and then stood up, which turns its y into the front. The
        // extrusion is centred, so half the height lifts the hem to 0.
        var cloth = Extrude(height, 0, Velvet, [.. outline]).Turn(90, 0, 0).Move(0, height / 2, 0);
        // Slopes that face +x get lighter and those that face -x darker. With 5 folds over 2
        // metres normal.X is about .55 either way, which gives 1.2 and .83 at half height. The top
        // is .22 brighter than the hem.
        return cloth.Paint(
            (point, normal, color) => color.Times(1.02f + normal.X * .34f + .22f * (point.Y / height - .5f))
        );
    }

    private static Geometry BuildPole(float width, float height)
    {
        var pole = Bar(new(-width / 2, height, .1f), new(width / 2, height, .1f), .05f, Brass);
        foreach (var side in (float[])[-1, 1])
            pole.Add(Ball(.1f, Paints.Gold, 0), side * width / 2, height, .1f);
        return pole;
    }

    /// <summary>
    /// A thick tube that hangs in a parabola between two points at the given height. In the middle
    /// it sags by .38 and is .22 thick; at the ends it does not sag and is .13 thick.
    /// </summary>
    private static Geometry BuildSwag(float width, float height)
    {
        var swag = new (Vector3, float)[7];
        for (var i = 0; i < swag.Length; i++)
        {
            // Runs from -1 to 1 over the seven points, so 6 is swag.Length - 1 and must change
            // with it.
            var part = i / 6f * 2 - 1;
            swag[i] = (new(part * width / 2, height - .38f * (1 - part * part), .17f), .13f + .09f * (1 - part * part));
        }
        return Tube(6, Velvet.Times(1.25f), swag);
    }

    private static Geometry BuildDrape()
    {
        const float Width = 2;
        const float Height = 2.35f;

        var drape = BuildFolds(Width, Height, 5).Add(BuildPole(Width, Height + .04f));
        // Two swags of 1 metre, centred at -.5 and .5, span the curtain exactly.
        drape.Add(BuildSwag(1, Height), -.5f, 0, 0).Add(BuildSwag(1, Height), .5f, 0, 0);
        return drape.Add(Cube(Width, .09f, .2f, Brass, 0), 0, .05f, .06f);
    }

    private static Geometry BuildVelvetKerb()
    {
        // A little longer than the 2 metres of a piece, so that kerbs in a row overlap and show no
        // seam.
        var kerb = Cube(2.06f, .62f, .5f, Velvet, .06f).Move(0, .3f, 0);
        kerb.Add(Cube(2.1f, .09f, .56f, Brass.Times(1.1f), 0).Gloss(.7f), 0, .64f, 0);
        // The remainder mixes the heights of the three piles: .1, .34 and .22 from left to right.
        // They start at .68, just inside the brass top, which ends at .685.
        for (var i = 0; i < 3; i++)
            kerb.Add(
                Lathe(7, Paints.Gold, (.17f, 0), (.17f, .1f + .12f * (i * 2 % 3))).Glow(.45f).Gloss(.8f),
                (i - 1) * .62f,
                .68f,
                .06f * (i % 2)
            );
        return kerb;
    }

    private static Geometry BuildOpenDrape()
    {
        const float Width = 2;
        const float Height = 2.35f;

        var recess = Cube(1.5f, 2.0f, .06f, Color.Hex(0xFFB44A), 0).Move(0, 1.05f, -.12f).Glow(.62f);
        foreach (var side in (float[])[-1, 1])
        {
            // Each half is made .72 wide about x 0, so that Warp gets x from -.36 to .36.
            var half = BuildFolds(.72f, Height, 2)
                .Warp(point =>
                {
                    // Tied back at the height of a hand.
                    var tied = 1 - .5f * MathF.Max(0, 1 - MathF.Abs(point.Y - 1) / 1.3f);
                    // The outer edge stays at 1 metre from the middle at any height. The inner
                    // edge is at 1 - .72 * tied: .64 at the tie, where tied is .5, and .28 near
                    // the top, where it is 1. Left and right stay in order, so the faces do not
                    // turn inside out.
                    return new(side * (1 - (.36f - side * point.X) * tied), point.Y, point.Z);
                });
            // The tie sits at height 1, where the warp is narrowest, and is wide enough to go
            // round the cloth between .64 and 1.
            recess.Add(half).Add(Cube(.42f, .09f, .26f, Paints.Gold, .01f), side * .8f, 1, .04f);
        }
        // The coins start at .1, the top of the shelf that is added next.
        recess.Add(BuildCoins(5, .24f, 7), -.14f, .1f, .02f).Add(BuildCoins(3, .22f, 8), .32f, .1f, .04f);
        recess.Add(Cube(1.5f, .1f, .5f, Mahogany, .01f), 0, .05f, .04f);
        return recess.Add(BuildPole(Width, Height + .04f)).Add(BuildSwag(Width, Height));
    }

    private static Geometry BuildChandelier()
    {
        // Height and Reach place the bowl, and ChandelierLightPlace repeats them by hand as 2.3
        // and 1.05. Move one and the other must follow, or the light leaves the candles.
        const float Height = 2.25f;
        const float Reach = 1.05f;

        var crook = Lathe(8, Brass.Times(.8f), (.24f, 0), (.24f, .08f), (.08f, .16f), (.06f, .3f));
        crook.Add(
            Tube(
                6,
                Brass.Times(.8f),
                (new(0, .2f, 0), .06f),
                (new(0, 2.9f, 0), .05f),
                (new(.2f, 3.35f, 0), .045f),
                (new(.62f, 3.5f, 0), .045f),
                (new(Reach, 3.28f, 0), .04f)
            )
        );
        // The rod hangs from just inside the end of the crook down to the origin of the bowl.
        crook.Add(Bar(new(Reach, 3.3f, 0), new(Reach, Height, 0), .018f, Paints.IronLow, 4));

        var bowl = Lathe(10, Paints.Gold, (.04f, -.42f), (.22f, -.34f), (.5f, -.06f), (.56f, 0), (.3f, .1f), (0, .16f));
        bowl.Paint((_, normal, color) => color.Mix(Brass, .5f).Times(normal.Y > .3f ? .62f : .95f))
            .Jitter(.2f, 5)
            .Gloss(.6f);
        const int Candles = 6;
        for (var i = 0; i < Candles; i++)
        {
            // Moved out first and turned after, so the candles form a ring at steps of 60 degrees.
            // The balls below use half a step more and hang between them.
            bowl.Add(BuildCandle().Move(0, 0, .5f).Turn(0, i * 360f / Candles, 0));
            bowl.AddFine(Ball(.05f, Paints.Gold, 0).Move(0, -.3f, .42f).Turn(0, (i + .5f) * 360 / Candles, 0));
        }
        return crook.Add(bowl, Reach, Height, 0);
    }

    /// <summary>
    /// The wax gets its glow before the flame is added, so the flame keeps its own, stronger glow.
    /// The flame starts .01 below the top of the wax, which leaves no gap.
    /// </summary>
    private static Geometry BuildCandle() =>
        Lathe(5, Paints.Paper, (.05f, 0), (.05f, .2f))
            .Glow(.4f)
            .Add(Lathe(5, Paints.FlameHigh, (.03f, .19f), (.065f, .28f), (0, .45f)).Glow(1));

    private static Geometry BuildCoinCandles()
    {
        // Four coins reach .76 and two reach .38. The candles stand .02 lower, at .74 and .36, so
        // that they are set into the top coin.
        var candles = BuildCoins(4, .34f, 14)
            .Add(BuildCandle(), .1f, .74f, .04f)
            .Add(BuildCandle(), -.14f, .74f, -.08f);
        return candles.Add(BuildCoins(2, .26f, 15), .52f, 0, .2f).Add(BuildCandle(), .52f, .36f, .2f);
    }

    private static Geometry BuildAbacus()
    {
        const float Width = 3;
        const int Rows = 4;
        // One colour for each row: with more Rows this needs more entries, or the index runs past
        // its end.
        Color[] beads = [Color.Hex(0xC8455A), Paints.Gold, Color.Hex(0x4489C8), Color.Hex(0xF3E6C8)];

        var abacus = Cube(Width + .3f, .2f, .42f, Mahogany.Times(1.2f)).Move(0, .1f, 0);
        abacus.Add(Cube(Width + .4f, .2f, .3f, Mahogany.Times(1.3f)), 0, 2.25f, 0);
        foreach (var side in (float[])[-1, 1])
            abacus.Add(Cube(.2f, 2.2f, .26f, Mahogany.Times(1.1f)), side * Width / 2, 1.2f, 0);
        for (var row = 0; row < Rows; row++)
        {
            var height = .52f + row * .46f;
            abacus.Add(Bar(new(-Width / 2, height, 0), new(Width / 2, height, 0), .025f, Paints.IronHigh, 4));
            // How many beads are pushed to the left: 1, 3, 5 and 2 for rows 0 to 3, so no two rows
            // show the same count.
            var left = 1 + row * 2 % 5;
            for (var bead = 0; bead < 6; bead++)
            {
                // Left beads are packed from -1.24 inward and the rest from 1.24 inward. In row 0
                // bead 0 is at -1.24 and beads 1 to 5 run from .16 to 1.24. Steps of .27 leave
                // room for beads .24 long.
                var x = bead < left ? -1.24f + bead * .27f : 1.24f - (5 - bead) * .27f;
                // The flat ends that the rod goes through are dropped. This tests normal.Y, so it
                // must happen before the bead is turned to lie along x.
                var ball = Lathe(7, beads[row], (.07f, -.12f), (.2f, 0), (.07f, .12f))
                    .Drop((_, normal) => MathF.Abs(normal.Y) > .9f)
                    .Gloss(.9f);
                abacus.Add(ball.Smooth(50).Turn(0, 0, 90), x, height, 0);
            }
        }
        return abacus;
    }

    /// <summary>A high desk, so that nobody sits down to it.</summary>
    private static Geometry BuildDesk()
    {
        var desk = Cube(1.2f, .9f, .66f, Mahogany).Move(0, .5f, 0);
        desk.Add(Cube(1.36f, .08f, .84f, Mahogany.Times(1.35f), .02f).Turn(16, 0, 0), 0, 1.06f, 0);
        desk.Add(Cube(1.0f, .34f, .03f, Mahogany.Times(1.3f), 0), 0, .62f, .335f)
            .Add(Ball(.04f, Paints.Gold, 0), 0, .62f, .37f);
        // Papers and the stick of wax are tipped by the same 16 degrees as the desk top, so that
        // they lie along its slope.
        foreach (var side in (float[])[-1, 1])
            desk.Add(Cube(.34f, .04f, .46f, Paints.Paper, 0).Turn(16, 0, side * -5), side * .18f, 1.14f, .02f);
        desk.Add(Cube(.03f, .05f, .46f, Paints.Wax, 0).Turn(16, 0, 0), 0, 1.14f, .02f);
        // Coins have a fixed thickness whatever their radius, so these small ones are pressed to
        // half height, which makes a stack of .38.
        desk.Add(BuildCoins(4, .11f, 3).Scale(1, .5f, 1), -.52f, 1.14f, -.16f);
        desk.Add(Lathe(6, Paints.Gold, (.09f, 0), (.03f, .05f), (.025f, .34f)), .52f, 1.14f, -.2f);
        // The shade starts .02 below the top of its stand at 1.48, so that the two join.
        return desk.Add(
            Lathe(7, Paints.LampLight, (.13f, 0), (.15f, .04f), (.07f, .16f)).Glow(.95f),
            .52f,
            1.46f,
            -.2f
        );
    }

    private static Geometry BuildAddingMachine()
    {
        // Each pair is depth and height, counter-clockwise. The turn of -90 degrees sends x to +z,
        // which brings the low end with the keys to the front, and the length of 2.5 becomes the
        // width.
        var outline = new Vector2[]
        {
            new(-.95f, 0),
            new(.95f, 0),
            new(.95f, .5f),
            new(.1f, 1.05f),
            new(-.1f, 1.75f),
            new(-.95f, 1.75f),
        };
        // Its profile runs along the depth: keys in front, the window with the sum behind.
        var machine = Extrude(2.5f, .05f, Brass.Times(.8f), outline).Turn(0, -90, 0).Gloss(.5f);
        machine.Add(Cube(2.7f, .16f, 2.1f, Mahogany, .03f), 0, .08f, 0);
        for (var key = 0; key < 15; key++)
        {
            // Five columns by three rows: key 7 is column 2, row 1.
            var (column, row) = (key % 5, key / 5);
            var color = column == 4 ? Velvet.Times(1.3f) : Paints.Paper;
            var cap = Lathe(7, color, (.12f, 0), (.12f, .09f)).Drop((_, normal) => normal.Y < -.5f).Turn(33, 0, 0);
            // A row forward goes down .17 over .26, the slope of the profile between (.1, 1.05)
            // and (.95, .5). The 33 degrees of the caps follow the same slope, so a change of
            // profile needs all three.
            machine.Add(cap, (column - 2) * .42f, .94f - row * .17f, .3f + row * .26f);
        }
        // The part of the profile behind the window leans back by about 16 degrees, and height 1.4
        // is its middle. Window and digits share that tilt, with the digits .04 further forward.
        machine.Add(Cube(1.9f, .42f, .06f, Paints.Ink, 0).Turn(-16, 0, 0), 0, 1.4f, .03f);
        for (var digit = 0; digit < 6; digit++)
            machine.Add(
                Cube(.2f, .28f, .05f, Color.Hex(0xFFD98A), 0).Turn(-16, 0, 0).Glow(.8f),
                (digit - 2.5f) * .29f,
                1.4f,
                .07f
            );

        // The roll is turned to lie along x. Its lowest point is 1.68, a little inside the top of
        // the machine at 1.75.
        machine.Add(Lathe(9, Paints.Paper, (.24f, -.5f), (.24f, .5f)).Turn(0, 0, 90), 0, 1.92f, -.5f);
        machine.Add(Bar(new(1.25f, .9f, -.2f), new(1.62f, .9f, -.2f), .06f, Paints.IronHigh));
        machine.Add(Bar(new(1.6f, .9f, -.2f), new(1.6f, 1.7f, .1f), .05f, Paints.IronHigh));
        return machine.Add(Ball(.14f, Velvet.Times(1.4f), 0), 1.6f, 1.76f, .12f);
    }

    private static Geometry BuildHenBank()
    {
        var (glaze, comb) = (Color.Hex(0xF7EBDD), Color.Hex(0xE0566A));
        var hen = Blob(.52f, .46f, .6f, glaze, .8f, 12, 7).Move(0, .62f, 0).Gloss(1);
        hen.Add(Blob(.27f, .36f, .27f, glaze, .85f, 10, 6).Gloss(1), 0, 1.12f, .4f);
        hen.Add(Blob(.2f, .3f, .2f, glaze.Times(.94f), .8f, 8, 5).Turn(-48, 0, 0).Gloss(1), 0, .98f, -.56f);
        hen.Add(Lathe(5, Paints.Gold, (.09f, 0), (0, .2f)).Turn(90, 0, 0), 0, 1.16f, .64f);
        // The comb runs from back to front, its middle ball .05 higher than the outer two.
        foreach (var step in (float[])[-1, 0, 1])
            hen.Add(Ball(.09f, comb, 0), 0, 1.46f - MathF.Abs(step) * .05f, .4f + step * .11f);
        foreach (var side in (float[])[-1, 1])
        {
            hen.Add(Ball(.045f, Paints.Ink, 0), side * .2f, 1.24f, .56f);
            hen.Add(Blob(.1f, .22f, .34f, Color.Hex(0x6FA0C8), .8f, 8, 5).Gloss(1), side * .48f, .68f, -.06f);
        }
        hen.Add(Cube(.07f, .04f, .34f, Paints.Ink, 0).Turn(-6, 0, 0), 0, 1.07f, -.06f);
        // The coin is turned on edge along the slot. Its lower rim is at 1.01, below the slot at
        // 1.07, so it looks half pushed in.
        hen.Add(Lathe(9, Paints.Gold, (.16f, 0), (.16f, .05f)).Turn(0, 0, 90).Gloss(.8f), .02f, 1.17f, -.06f);
        return hen.Add(Lathe(10, Velvet, (.5f, 0), (.56f, .07f), (.5f, .17f)));
    }

    private static Geometry BuildSafe()
    {
        var steel = Color.Hex(0x4A4668);
        var safe = new Geometry();
        // The body is put together from plates, not from one box, so that the inside can be seen
        // past the open door.
        safe.Add(Cube(1.2f, .14f, 1, steel), 0, .17f, 0).Add(Cube(1.2f, .14f, 1, steel.Times(1.2f)), 0, 1.33f, 0);
        safe.Add(Cube(1.2f, 1.1f, .12f, steel.Times(.6f), 0), 0, .75f, -.44f);
        foreach (var side in (float[])[-1, 1])
        {
            safe.Add(Cube(.14f, 1.1f, .98f, steel), side * .52f, .75f, 0);
            safe.Add(Lathe(6, Paints.Gold, (.06f, 0), (.1f, .1f)), side * .48f, 0, .36f);
        }
        // Moving the door by half its width puts the hinge edge on x 0. The dial and handle are
        // added in the same space, before the turn, so that they swing with it.
        var door = Cube(1.06f, 1.08f, .14f, steel.Times(1.15f)).Move(-.53f, 0, 0);
        door.Add(Lathe(9, Paints.Gold, (.2f, 0), (.2f, .05f), (.08f, .09f)).Turn(90, 0, 0).Gloss(.8f), -.5f, .1f, .07f);
        door.Add(Cube(.5f, .06f, .06f, Brass, 0).Turn(0, 0, 35), -.5f, .1f, .17f);
        // The turn of 112 degrees swings the free edge forward and out to the right; after that
        // the hinge goes to the front right corner.
        safe.Add(door.Turn(0, 112, 0), .56f, .75f, .52f);
        safe.Add(Blob(.3f, .1f, .26f, Velvet.Times(1.2f), .5f, 8, 5), -.02f, .34f, .08f);
        return safe.Add(BuildButton(.2f, 3).Turn(58, 0, 0).Glow(.5f), -.02f, .55f, .1f);
    }

    private static Geometry BuildMoneyBags()
    {
        var bags = new Geometry();
        (float X, float Z, float Size, float Turn)[] places =
        [
            (-.3f, 0, 1, 10),
            (.36f, .1f, .8f, -24),
            (0, .46f, .62f, 30),
        ];
        foreach (var (x, z, size, turn) in places)
        {
            // Smaller bags are slightly darker: size 1 keeps the full colour and size .62 gets
            // about .95.
            var linen = Color.Hex(0xC9AE86).Times(.86f + .14f * size);
            var bag = Blob(.36f, .36f, .34f, linen, .8f, 9, 6).Move(0, .34f, 0);
            bag.Add(Lathe(7, linen.Times(1.1f), (.1f, .64f), (.1f, .7f), (.2f, .86f), (.1f, .84f)));
            bag.Add(Lathe(7, Velvet, (.12f, .63f), (.12f, .71f)));
            bag.Add(BuildButton(.13f, 3).Turn(76, 0, 0), 0, .36f, .33f);
            // A bag is built with its foot near 0, so scaling it keeps it on the ground. The move
            // comes last, so size and turn do not shift its place.
            bags.Add(bag.Scale(size).Turn(0, turn, 0), x, 0, z);
        }
        return bags;
    }

    private static Geometry BuildReceipt()
    {
        const int Steps = 9;
        const float Half = .17f;

        var paper = new Geometry();
        // Nine steps need ten pairs of points, left before right, which the face loop below counts
        // on.
        for (var i = 0; i <= Steps; i++)
        {
            var along = i * .27f;
            var middle = new Vector3(
                MathF.Sin(along * 1.7f) * .3f,
                .03f + .05f * MathF.Max(0, MathF.Sin(along * 5)),
                along - 1.2f
            );
            // At right angles to the path: the strip moves sideways by about .5 * cos for each
            // unit of z, so the dot product with that direction is nearly 0. Normalizing keeps the
            // paper equally wide in its bends.
            var side = Vector3.Normalize(new(1, 0, -MathF.Cos(along * 1.7f) * .5f)) * Half;
            paper.Points.AddRange([middle - side, middle + side]);
        }
        // Left, next left, next right, right is the order that faces up. Faces 1, 4 and 7 are
        // darker, like creases.
        for (var i = 0; i < Steps; i++)
            paper.AddFace(Paints.Paper.Times(i % 3 == 1 ? .8f : .96f), i * 2, i * 2 + 2, i * 2 + 3, i * 2 + 1);
        // The roll is as long as the paper is wide, and its centre is one radius above the ground.
        return paper.Add(Lathe(9, Paints.Paper, (.17f, -Half), (.17f, Half)).Turn(0, 0, 90), -.1f, .17f, -1.25f);
    }

    private static Geometry BuildRiver(int seed)
    {
        const float Half = 3;
        const int Steps = 8;

        var river = new Geometry();
        for (var i = 0; i <= Steps; i++)
        {
            var along = i / (float)Steps * 2 - 1;
            // The root makes the strip swell in the middle and narrow to .12 at both ends. Along
            // stays within -1 and 1, so the root does not get a negative number.
            var width = .12f + .85f * MathF.Sqrt(1 - along * along) * (.8f + .4f * Noise.Hash(i, seed));
            var middle = Bend(along);
            river.Points.AddRange([
                new(middle - width, .012f, along * Half),
                new(middle, .05f, along * Half),
                new(middle + width, .012f, along * Half),
            ]);
        }
        for (var i = 0; i < Steps; i++)
        {
            var from = i * 3;
            // The two halves of a step differ by 1.15 in brightness, which brings out the low
            // ridge in the middle.
            var tone = Brass.Times(.46f + .08f * Noise.Hash(i, seed, 4));
            river.AddFace(tone, from, from + 3, from + 4, from + 1);
            river.AddFace(tone.Times(1.15f), from + 1, from + 4, from + 5, from + 2);
        }
        // Low detail has fewer buttons, but they spread over the same length because the position
        // is worked out from count.
        var count = DetailScope.IsLow ? 11 : 20;
        for (var i = 0; i < count; i++)
        {
            var along = ((i + .5f) / count * 2 - 1) * .93f;
            // The root narrows the spread towards the ends as it does the strip. At .62 it stays
            // under the strip's half width, so the middle of a button does not leave the brass.
            var aside = MathF.Sin(i * 2.3f + seed) * .62f * MathF.Sqrt(1 - along * along);
            var size = .2f + .08f * Noise.Hash(i, seed, 2);
            river.Add(BuildButton(size, i + seed), Bend(along) + aside, .035f, along * Half);
        }
        return river;

        // Strip and buttons take their sideways shift from here, so the buttons follow the bends.
        // It goes up to .26 either way, and the seed moves the wave along.
        float Bend(float along) => MathF.Sin(along * 2.4f + seed) * .26f;
    }

    private static Geometry BuildCarpet()
    {
        var worn = Baize.Mix(Color.Hex(0x6A5F58), .25f);
        // Four flat rings from the rim inward. The inner radius of one is the outer radius of the
        // next; keep them equal, or the floor shows through or rings overlap.
        var carpet = CountingMachines.Ring(3.5f, 3.3f, Brass.Times(.8f), .03f);
        carpet.Add(CountingMachines.Ring(3.3f, 2.3f, worn.Times(.8f), .03f));
        carpet.Add(CountingMachines.Ring(2.3f, 2.2f, Brass.Times(.8f), .03f));
        carpet.Add(CountingMachines.Ring(2.2f, 0, worn.Times(.95f), .03f));
        // Takes the shine off the cloth and its rims. The button comes after this and so keeps its
        // gloss.
        carpet.Each(face => face.Gloss = 0);
        return carpet.Add(BuildButton(.8f, 3).Paint((_, _, color) => color.Times(.8f)), 0, .02f, 0);
    }

    private static Geometry BuildLooseButtons()
    {
        var buttons = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            // Steps of 1.9 radians scatter the four round a circle of .42, while the radius grows
            // from .15 to .24.
            var (sine, cosine) = MathF.SinCos(i * 1.9f);
            buttons.Add(BuildButton(.15f + .03f * i, i), cosine * .42f, .01f, sine * .42f);
        }
        return buttons;
    }
}
