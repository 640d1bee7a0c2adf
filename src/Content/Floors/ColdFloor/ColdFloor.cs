/*
 * Builds the furniture of a frozen office as static models, each made by handing a private builder
 * to Modeller.Make. A builder starts from one shape, adds coloured parts to it at fixed offsets,
 * and returns the joined Geometry. Sizes are in metres, y points up and the ground lies at y 0;
 * PipeHeight and CarpetLength are converted to world units. Cap and Icicles supply the snow and
 * ice for many builders, while BuildDesk serves both the single desks and the pairs. Calls in a
 * chain apply in order, so turning before or after a move or an Add gives a different result.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The seventh floor: an open-plan office that froze in the middle of a meeting about the heating.</summary>
[Content]
public static class ColdFloor
{
    /// <summary>
    /// The colours stand above the models because static initialisers run from top to bottom. A
    /// builder that ran before them would paint with default colours.
    /// </summary>
    private static readonly Color Snow = Color.Hex(0xD2E4F2);
    private static readonly Color Wool = Color.Hex(0xE2603F);
    private static readonly Color Felt = Color.Hex(0x3F8C8A);
    private static readonly Color Wood = Color.Hex(0xA8683C);
    private static readonly Color Steel = Color.Hex(0xB4C4D4);
    private static readonly Color Trim = Color.Hex(0xF0DDB8);
    private static readonly Color Screen = Color.Hex(0xBFEFFF);

    /// <summary>Not red: a red strip with a light edge shows where somebody is about to run.</summary>
    private static readonly Color Cloth = Color.Hex(0xC9984F);

    /// <summary>A desk, 2 metres wide, with its screen, snow on it, and always somebody's mittens.</summary>
    public static Model DeskWithTea { get; } = Modeller.Make(() => BuildDesk(1));
    /// <summary>
    /// Kind 2 has no case of its own in BuildDesk and lands in the default branch.
    /// </summary>
    public static Model DeskWithMachine { get; } = Modeller.Make(() => BuildDesk(2));

    /// <summary>Two desks face to face with a felt wall between: 2 metres by 1.9.</summary>
    public static IReadOnlyList<Model> DeskPairs { get; } =
    [
        Modeller.Make(() => BuildPair(0, 1), name: "Desk pair 1"),
        Modeller.Make(() => BuildPair(2, 0), name: "Desk pair 2"),
    ];

    /// <summary>A felt wall of 2 metres, 1.3 high, with notes about the heating.</summary>
    public static Model Partition { get; } = Modeller.Make(BuildPartition);
    public static Model FiledCabinet { get; } = Modeller.Make(BuildFiledCabinet);

    /// <summary>A lamp in a block of ice. It has not gone out.</summary>
    public static Model IceLamp { get; } = Modeller.Make(BuildIceLamp);

    /// <summary>A strip light on two posts, 2.6 metres wide, with icicles.</summary>
    public static Model StripLight { get; } = Modeller.Make(BuildStripLight);

    /// <summary>
    /// A heating pipe over a way of 5 metres. It has burst; <see cref="PipeHeight"/> up is room for large icicles.
    /// </summary>
    public static Model HeatingPipe { get; } = Modeller.Make(BuildHeatingPipe);
    /// <summary>
    /// This must follow the pipe in BuildHeatingPipe by hand. The pipe's axis is at 3.9 with a
    /// radius of .17, so its underside is at 3.73, and 3.75 lets whatever hangs here start .02
    /// inside it.
    /// </summary>
    public static float PipeHeight { get; } = 3.75f * WorldScale.UnitsPerMetre;
    public static Model WaterCooler { get; } = Modeller.Make(BuildWaterCooler);

    /// <summary>The employee of the month, every month.</summary>
    public static Model Colleague { get; } = Modeller.Make(BuildColleague);
    public static Model CoatStand { get; } = Modeller.Make(BuildCoatStand);

    /// <summary>A lift, 4 metres high, stuck between two floors since the frost came.</summary>
    public static Model FrozenLift { get; } = Modeller.Make(BuildFrozenLift);

    /// <summary>A sledge full of post: the post skates.</summary>
    public static Model PostSledge { get; } = Modeller.Make(BuildPostSledge);
    public static Model TelephoneBox { get; } = Modeller.Make(BuildTelephoneBox);

    /// <summary>Office carpet along z, frozen in.</summary>
    public static Model Carpet { get; } = Modeller.Make(BuildCarpet, Shading.None);
    /// <summary>
    /// The step from one strip to the next. BuildCarpet makes the strip 3.02 long, so neighbours
    /// laid at this step overlap by .02 and show no gap.
    /// </summary>
    public static float CarpetLength { get; } = 3 * WorldScale.UnitsPerMetre;

    /// <summary>The corner where the carpet turns.</summary>
    public static Model CarpetCorner { get; } = Modeller.Make(BuildCarpetCorner, Shading.None);
    public static Model Mittens { get; } = Modeller.Make(BuildMittens, Shading.None);
    public static Model Snowballs { get; } = Modeller.Make(BuildSnowballs);

    /// <summary>
    /// The side is 1 or -1 and mirrors the thumb: both its turn and its x offset change sign, so
    /// side 1 has its thumb at x -.11. The origin is the middle of the hand, with the cuff towards
    /// -z. Faces that point clearly downwards are dropped at the end, once the thumb and cuff are
    /// in, so the rule covers them too.
    /// </summary>
    internal static Geometry BuildMitten(float side)
    {
        var mitten = Blob(.11f, .05f, .15f, Wool, .6f, 8, 4);
        mitten.Add(Cube(.07f, .06f, .15f, Wool, 0).Turn(0, side * 40, 0), side * -.11f, 0, -.02f);
        mitten.Add(Cube(.2f, .09f, .08f, Snow, 0), 0, 0, -.17f);
        return mitten.Drop((_, normal) => normal.Y < -.2f);
    }

    /// <summary>
    /// The thumbs point towards each other, since the mitten on the +x side is side 1 with its
    /// thumb towards -x. Both are lifted by .05, the half height of the hand, so they rest on y 0.
    /// Scaling comes last and enlarges the gaps along with the mittens, while y 0 stays where it
    /// is.
    /// </summary>
    private static Geometry BuildMittens() =>
        BuildMitten(1)
            .Turn(0, 24, 0)
            .Move(.16f, .05f, 0)
            .Add(BuildMitten(-1).Turn(0, -50, 0), -.17f, .05f, .08f)
            .Scale(1.5f);

    /// <summary>A cap of snow over something that wide and deep.</summary>
    private static Geometry Cap(float width, float depth, float height = .07f) =>
        Blob(width / 2, height, depth / 2, Snow, .35f, 8, 4).Drop((_, normal) => normal.Y < -.3f);

    /// <summary>
    /// Hangs a row along x with the roots at y 0 and the points below, so callers place it by the
    /// edge it hangs from. A count of 0 gives empty geometry.
    /// </summary>
    private static Geometry Icicles(float width, int count, float length)
    {
        var icicles = new Geometry();
        for (var i = 0; i < count; i++)
        {
            // A hash of 0 gives half the length and a hash of 1 gives 1.2 times it, so leave room
            // for more than the length asked for. Only the index and count go into the hash, so
            // rows with equal counts share a pattern.
            var size = length * (.5f + .7f * Noise.Hash(i, count, 4));
            // Each icicle hangs in the middle of its own slot, half a slot in from the ends. With
            // width 1.7 and count 5 the places are -.68, -.34, 0, .34 and .68.
            var x = ((i + .5f) / count - .5f) * width;
            icicles.Add(Lathe(4, Ice.High, (0, -size), (.05f, 0)).Glow(.15f), x, 0, 0);
        }
        return icicles;
    }

    /// <summary>
    /// The posts are centred on x -1 and 1, so walls set 2 metres apart share the place of a post.
    /// The felt is .1 thick with its face at z .05; the notes, .02 thick and centred at .06, start
    /// exactly on that face.
    /// </summary>
    private static Geometry BuildPartition()
    {
        const float Width = 2;
        var wall = Cube(Width, 1.15f, .1f, Felt, .02f).Move(0, .66f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            wall.Add(Cube(.09f, 1.3f, .16f, Steel, .02f), side * Width / 2, .65f, 0);
            wall.Add(Cube(.12f, .06f, .5f, Steel, 0), side * Width / 2, .03f, 0);
        }
        wall.Add(Cap(Width + .1f, .26f, .09f), 0, 1.26f, 0);
        wall.Add(Cube(.34f, .42f, .02f, Paints.Paper, 0).Turn(0, 0, 4), -.4f, .8f, .06f);
        wall.AddFine(Cube(.2f, .26f, .02f, Color.Hex(0xF7D9C4), 0).Turn(0, 0, -7), .02f, .86f, .06f);
        wall.Add(Cube(.26f, .2f, .02f, Wool, 0).Turn(0, 0, -3), .46f, .74f, .06f);
        return wall.Add(Icicles(Width - .3f, 5, .26f).Move(0, 1.24f, .1f));
    }

    /// <summary>
    /// The front, with the drawers, faces +z. The kind picks what lies on the right half: 0 is a
    /// monitor, 1 is a mug and papers, and any other number gives the machine. It also turns the
    /// mittens by 50 degrees a step, so the desks do not look alike.
    /// </summary>
    private static Geometry BuildDesk(int kind)
    {
        var desk = Plank(1.9f, .09f, .85f, 1, .02f).Move(0, .78f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            // The left pedestal is darker, at .88 of the wood colour, which keeps the two apart to
            // the eye.
            desk.Add(Cube(.5f, .72f, .74f, Wood.Times(side > 0 ? 1 : .88f), .02f), side * .68f, .38f, 0);
            foreach (var height in (float[])[.2f, .52f])
                desk.AddFine(Cube(.4f, .22f, .03f, Wood.Times(1.25f), 0), side * .68f, height, .38f);
        }
        desk.Add(Cap(1.5f, .5f, .08f), .1f, .81f, -.16f);
        desk.Add(Icicles(1.7f, 6, .2f).Move(0, .75f, .42f));
        desk.Add(BuildMittens().Turn(0, kind * 50, 0), -.5f, .86f, .14f);
        switch (kind)
        {
            case 0:
                desk.Add(BuildMonitor(), .4f, .82f, -.1f);
                break;
            case 1:
                desk.Add(Lathe(9, Wool.Times(.9f), (.1f, 0), (.13f, .22f)).Smooth(30), .2f, .86f, .1f);
                // The ice starts at 1.07, just under the rim of the mug at .86 + .22 = 1.08, so no
                // gap shows between them.
                desk.Add(Lathe(9, Ice.High, (.12f, 0), (.06f, .1f), (0, .26f)).Glow(.2f), .2f, 1.07f, .1f);
                desk.Add(Cube(.5f, .14f, .36f, Paints.Paper, 0).Turn(0, 14, 0), .58f, .9f, -.1f);
                // The snow repeats the 14 degree turn and the place of the papers. Change one and
                // the other must follow, or the snow hangs over the edge.
                desk.Add(Cap(.5f, .36f, .06f).Turn(0, 14, 0), .58f, .98f, -.1f);
                break;
            default:
                desk.Add(Cube(.56f, .2f, .42f, Color.Hex(0x4A6B90), .04f), .4f, .92f, 0);
                desk.Add(Cube(.44f, .34f, .03f, Paints.Paper, 0).Turn(-14, 0, 0), .4f, 1.16f, -.1f);
                // The lathe stands upright along y, so a quarter turn about z lays the roller
                // along x. At .68 long it sticks out .06 on each side of the .56 wide body.
                desk.Add(Lathe(7, Ice.Low, (.07f, -.34f), (.07f, .34f)).Turn(0, 0, 90), .4f, 1.02f, -.12f);
                break;
        }
        return desk;
    }

    /// <summary>A screen that still shows the meeting.</summary>
    private static Geometry BuildMonitor()
    {
        var monitor = Cube(.62f, .48f, .4f, Color.Hex(0xD8D3C4), .05f).Move(0, .36f, 0);
        monitor.Add(Cube(.48f, .34f, .03f, Screen, 0).Glow(.9f), 0, .37f, .2f);
        monitor.Add(Cube(.3f, .1f, .28f, Color.Hex(0xB4AFA2), .02f), 0, .07f, 0);
        // The turn comes after the snow is added, so case, screen, foot and snow tilt as one piece
        // about the foot.
        return monitor.Add(Cap(.64f, .42f, .08f), 0, .6f, 0).Turn(-8, -14, 0);
    }

    /// <summary>
    /// Takes two BuildDesk kinds. The far desk is moved to z .48 first and then turned half round
    /// about the origin, which carries it to z -.48 with its drawers facing outwards. Turning first
    /// would leave both desks in the same place.
    /// </summary>
    private static Geometry BuildPair(int near, int far)
    {
        var pair = BuildDesk(near).Move(0, 0, .48f).Add(BuildDesk(far).Move(0, 0, .48f).Turn(0, 180, 0));
        // The felt is .08 thick and reaches z .04. The desks are .85 deep, so their backs lie at
        // .48 - .425 = .055 and clear it by .015.
        return pair.Add(Cube(2.0f, .8f, .08f, Felt, 0), 0, 1.1f, 0).Add(Cap(2.04f, .2f, .08f), 0, 1.5f, 0);
    }

    private static Geometry BuildFiledCabinet()
    {
        var cabinet = Cube(.62f, 1.5f, .6f, Color.Hex(0x7E93AB), .03f).Move(0, .8f, 0);
        for (var drawer = 0; drawer < 3; drawer++)
        {
            // Drawer middles lie at .38, .84 and 1.30. Each front is .42 high on a step of .46,
            // which leaves a seam of .04.
            cabinet.Add(Cube(.54f, .42f, .05f, Color.Hex(0x9DB2C8), .01f), 0, .38f + drawer * .46f, .31f);
            cabinet.Add(Cube(.2f, .05f, .05f, Paints.Gold, 0), 0, .42f + drawer * .46f, .35f);
        }
        // The cabinet leans before the snow and ice are added, so those stay upright. Five degrees
        // shift a point 1.56 up by about .14 towards -x, hence the offset of the cap. The result
        // of Turn is not kept: the code below relies on it changing the cabinet itself.
        cabinet.Turn(0, 0, 5).Add(Cap(.7f, .66f, .12f), -.14f, 1.56f, 0);
        foreach (var (x, z, size) in ((float, float, float)[])[(-.42f, .16f, .9f), (.46f, .1f, .7f), (.1f, .42f, .55f)])
            cabinet.Add(
                Crystal(.26f * size, 1.1f * size, Ice.Low, Ice.High, 5, (int)(size * 10)).Gloss(1).Glow(.12f),
                x,
                0,
                z
            );
        return cabinet;
    }

    /// <summary>
    /// The rock is moved up before it is cut, because the cut is made at y 0. With a half height of
    /// .74 around .56 it would otherwise reach well below the ground; the cut gives it a flat foot.
    /// </summary>
    private static Geometry BuildIceLamp()
    {
        var lamp = Solid
            .Rock(new(.52f, .74f, .48f), 12, 5, .1f)
            .Move(new(0, .56f, 0))
            .Cut(-Vector3.UnitY, 0)
            .Paint(
                (kind, normal, _) =>
                    Ice.Low.Mix(Ice.High, .3f + .6f * MathF.Max(0, normal.Y) + (kind == SideKind.Bevel ? .2f : 0))
            )
            .Gloss(1)
            .Glow(.16f);
        lamp.Add(Bar(new(0, 1.1f, 0), new(.12f, 1.55f, .02f), .035f, Wool, 5));
        var shade = Lathe(9, Wool, (.27f, -.16f), (.1f, .06f), (.04f, .1f)).Smooth(35);
        shade.Add(Lathe(8, Color.Hex(0xE4FBFF), (.2f, -.17f), (.06f, -.12f)).Glow(1));
        // The bulb is already part of the shade here, so both tilt together before they are set on
        // the end of the arm.
        return lamp.Add(shade.Turn(-34, 0, -20), .2f, 1.58f, .12f);
    }

    private static Geometry BuildStripLight()
    {
        const float Half = 1.3f;
        var light = Cube(Half * 2, .14f, .3f, Steel, .03f).Move(0, 2.5f, 0);
        light.Add(Cube(Half * 2 - .2f, .12f, .2f, Screen, 0).Glow(1), 0, 2.38f, .04f);
        // The icicles hang at z -.12, behind the light strip, whose back is at .04 - .1 = -.06, so
        // they do not cut through it.
        light.Add(Cap(Half * 2, .36f, .09f), 0, 2.56f, 0).Add(Icicles(Half * 2 - .3f, 7, .4f), 0, 2.42f, -.12f);
        foreach (var side in (float[])[-Half, Half])
        {
            light.Add(Cube(.12f, 2.5f, .12f, Steel.Times(.8f), .01f), side, 1.25f, 0);
            light.Add(Blob(.34f, .2f, .32f, Snow, .6f, 8, 4), side, .03f, 0);
        }
        return light;
    }

    /// <summary>
    /// The posts stand at x -2.5 and 2.5, which makes the way of 5 metres, measured between their
    /// middles; the pipe runs half a metre past each.
    /// </summary>
    private static Geometry BuildHeatingPipe()
    {
        const float Half = 2.5f;
        var pipe = Bar(new(-Half - .5f, 3.9f, 0), new(Half + .5f, 3.9f, 0), .17f, Wool.Times(.85f), 8);
        foreach (var side in (float[])[-Half, Half])
        {
            pipe.Add(Cube(.24f, 3.8f, .24f, Steel.Times(.7f), .02f), side, 1.9f, 0);
            pipe.Add(Cube(.5f, .2f, .5f, Steel, .03f), side, .1f, 0)
                .Add(Cube(.4f, .14f, .44f, Steel, .02f), side, 3.74f, 0);
        }
        // The lathe makes its rings around y. The quarter turn about z brings them round the pipe,
        // which runs along x.
        foreach (var x in (float[])[-1.3f, .7f])
            pipe.Add(Lathe(8, Paints.Gold.Times(.85f), (.25f, -.06f), (.25f, .06f)).Turn(0, 0, 90), x, 3.9f, 0);
        // At z .1 the underside of the pipe is at about 3.76. The icicles start at 3.78, so their
        // roots are hidden in it.
        return pipe.Add(Cap(4.6f, .42f, .12f), 0, 4.02f, 0).Add(Icicles(4.4f, 11, .42f), 0, 3.78f, .1f);
    }

    private static Geometry BuildWaterCooler()
    {
        var cooler = Cube(.56f, 1.0f, .5f, Steel, .04f).Move(0, .5f, 0);
        cooler.Add(
            Lathe(10, Ice.Low, (.12f, 1.0f), (.27f, 1.12f), (.27f, 1.6f), (.2f, 1.72f)).Smooth(30).Gloss(1).Glow(.3f)
        );
        cooler
            .Add(Cube(.1f, .08f, .14f, Wool, 0), .1f, .82f, .28f)
            .Add(Cube(.1f, .08f, .14f, Color.Hex(0x4489C8), 0), -.1f, .82f, .28f);
        // A frozen stream, not an icicle from Icicles: it rises from the ground to .8 at the front
        // of the tap at x .1, whose underside is .82 - .04 = .78. Move the tap and this has to
        // move too.
        cooler.Add(Lathe(4, Ice.High, (.11f, 0), (.05f, .2f), (.03f, .8f)).Glow(.2f), .1f, 0, .36f);
        return cooler.Add(Cap(.44f, .44f, .1f), 0, 1.7f, 0);
    }

    /// <summary>
    /// The balls overlap so that no gaps show: the lowest reaches .94 and the middle one starts at
    /// .72. The lowest also sinks .1 into the ground, which gives it a broad foot.
    /// </summary>
    private static Geometry BuildColleague()
    {
        var body = Ball(.58f, .52f, .56f, Snow, 2).Move(0, .42f, 0).Add(Ball(.4f, Snow, 2), 0, 1.12f, 0);
        body.Add(Ball(.3f, Snow, 2), 0, 1.64f, .02f);
        foreach (var side in (float[])[-1, 1])
        {
            body.Add(Ball(.045f, Paints.Ink, 0), side * .11f, 1.72f, .28f);
            body.Add(Bar(new(side * .34f, 1.2f, 0), new(side * .86f, 1.45f, .16f), .035f, Paints.WoodLow, 4));
            // The side goes on to BuildMitten, so the thumbs mirror each other, and the z turn
            // changes sign with it. The place lies just past the end of the arm at (.86, 1.45,
            // .16).
            body.Add(BuildMitten(side).Turn(-70, 0, side * -30).Scale(1.3f), side * .9f, 1.5f, .18f);
        }
        body.Add(Lathe(6, Color.Hex(0xF0913C), (.055f, 0), (0, .3f)).Turn(84, 0, 0), 0, 1.63f, .28f);
        body.Add(Extrude(.05f, 0, Wool, new(-.06f, 0), new(0, -.5f), new(.06f, 0)).Turn(-12, 0, 0), 0, 1.36f, .37f);
        // The brim sits at 1.86, below the top of the head at 1.94, so the hat looks worn and not
        // balanced.
        body.Add(Lathe(9, Color.Hex(0x3A4A66), (.36f, 0), (.36f, .04f), (.24f, .05f), (.22f, .34f)), 0, 1.86f, 0);
        return body.Add(Lathe(8, Paints.Gold, (.1f, 0), (.09f, .03f)).Turn(76, 0, 0), .2f, 1.2f, .35f);
    }

    private static Geometry BuildCoatStand()
    {
        var stand = Lathe(
            7,
            Paints.WoodLow,
            (.3f, 0),
            (.1f, .08f),
            (.055f, .16f),
            (.05f, 1.9f),
            (.09f, 1.96f),
            (0, 2.04f)
        );
        for (var i = 0; i < 4; i++)
            stand.Add(Bar(new(0, 1.72f, 0), new(.2f, 1.9f, 0), .03f, Paints.WoodLow, 4).Turn(0, i * 90 + 30, 0));
        stand.Add(
            Tube(6, Wool, (new(.2f, 1.86f, .1f), .08f), (new(.24f, 1.3f, .16f), .12f), (new(.2f, .7f, .14f), .1f))
                .Flat()
        );
        stand.Add(Blob(.2f, .42f, .16f, Color.Hex(0x4A6B90), .6f, 8, 5), -.2f, 1.36f, .06f);
        return stand.Add(
            Lathe(9, Felt.Times(.8f), (.22f, 0), (.22f, .03f), (.13f, .05f), (.11f, .18f), (0, .2f)),
            0,
            2.02f,
            0
        );
    }

    /// <summary>
    /// The floor hangs with its underside at .54, clear of the ground, while the corner posts run
    /// from 0 to 3.6. The open gate and the dial are on the +z side, the back wall at z -.9.
    /// </summary>
    private static Geometry BuildFrozenLift()
    {
        var lift = Cube(2.3f, .16f, 2.1f, Steel, .03f)
            .Move(0, .62f, 0)
            .Add(Cube(2.3f, .2f, 2.1f, Steel, .04f), 0, 3.0f, 0);
        foreach (var x in (float[])[-1.05f, 1.05f])
        foreach (var z in (float[])[-.95f, .95f])
            lift.Add(Cube(.14f, 3.6f, .14f, Paints.IronLow, .02f), x, 1.8f, z);
        for (var i = 0; i < 7; i++)
            lift.Add(Cube(.05f, 2.3f, .05f, Paints.Gold.Times(.85f), 0), i * .31f - .93f, 1.85f, .95f);
        lift.Add(Cube(2.0f, 2.3f, .05f, Color.Hex(0x7A4A3C), 0), 0, 1.85f, -.9f);
        // Its hand stands between 6 and 7.
        var dial = Lathe(12, Paints.Gold, (.46f, 0), (.46f, .1f)).Turn(90, 0, 0);
        // The dial is already turned to face +z, so the paper face needs the same turn before it
        // joins. The hand is placed in the turned directions: its back at z .115 just touches the
        // paper.
        dial.Add(Lathe(12, Paints.Paper, (.38f, .1f), (.37f, .115f)).Turn(90, 0, 0).Glow(.4f));
        dial.Add(Cube(.06f, .36f, .03f, Wool, 0).Turn(0, 0, -34), .09f, .1f, .13f);
        lift.Add(dial, 0, 3.42f, 1.0f).Add(Cap(2.5f, 2.3f, .22f), 0, 3.08f, -.1f);
        foreach (
            var (x, z, size, seed) in ((float, float, float, int)[])
                [(-1.25f, .9f, 1.5f, 1), (1.2f, 1.0f, 1.15f, 2), (.55f, 1.3f, .7f, 3), (-1.5f, .1f, .9f, 4)]
        )
            lift.Add(Crystal(.36f * size, 1.35f * size, Ice.Low, Ice.High, 6, seed).Gloss(1).Glow(.15f), x, 0, z);
        return lift.Add(Icicles(2.0f, 7, .6f), 0, 2.92f, 1.06f);
    }

    /// <summary>
    /// The front is +z, where the runners curl up from .04 to .55. The sacks shrink towards the
    /// front.
    /// </summary>
    private static Geometry BuildPostSledge()
    {
        var sledge = Boards(1.1f, .08f, 2.0f, 4, 3).Move(0, .42f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            sledge.Add(
                Tube(
                        5,
                        Wool,
                        (new(side * .48f, .06f, -1.1f), .05f),
                        (new(side * .48f, .04f, 1.0f), .05f),
                        (new(side * .48f, .2f, 1.35f), .05f),
                        (new(side * .48f, .55f, 1.42f), .04f)
                    )
                    .Flat()
            );
            foreach (var end in (float[])[-.7f, .6f])
                sledge.Add(Cube(.08f, .34f, .08f, Paints.WoodLow, 0), side * .48f, .22f, end);
        }
        foreach (var (x, z, size) in ((float, float, float)[])[(-.18f, -.5f, 1), (.2f, .1f, .86f), (-.12f, .62f, .66f)])
        {
            sledge.Add(
                Blob(.36f * size, .42f * size, .34f * size, Color.Hex(0xC9B48E), .7f, 9, 5),
                x,
                .46f + .36f * size,
                z
            );
            sledge.Add(Lathe(7, Color.Hex(0xA98F66), (.1f, 0), (.18f, .16f)).Scale(size), x, .46f + .76f * size, z);
        }
        for (var i = 0; i < 5; i++)
            sledge.Add(
                Cube(.3f, .03f, .2f, Paints.Paper, 0).Turn(i * 9 - 20, i * 50, 12),
                .3f - i * .12f,
                .5f + i % 2 * .05f,
                .9f - i * .1f
            );
        return sledge;
    }

    /// <summary>A telephone box. Nobody has hung up since the frost came.</summary>
    private static Geometry BuildTelephoneBox()
    {
        var box = Cube(1.2f, .2f, 1.2f, Wool.Times(.7f), .03f).Move(0, .1f, 0);
        foreach (var x in (float[])[-.5f, .5f])
        foreach (var z in (float[])[-.5f, .5f])
            box.Add(Cube(.16f, 2.3f, .16f, Wool, .02f), x, 1.3f, z);
        // One glowing block stands for all the panes. The bars below are single slabs of 1.04
        // through the block of .86, so each shows .09 on all four sides.
        box.Add(Cube(.86f, 1.9f, .86f, Color.Hex(0xA8DDF4), 0).Glow(.45f).Gloss(1), 0, 1.3f, 0);
        foreach (var height in (float[])[.9f, 1.4f, 1.9f])
            box.Add(Cube(1.04f, .06f, 1.04f, Wool, 0), 0, height, 0);
        box.Add(Cube(1.3f, .34f, 1.3f, Wool, .05f), 0, 2.52f, 0)
            .Add(Cube(.9f, .16f, .04f, Paints.Paper, 0).Glow(.5f), 0, 2.52f, .66f);
        box.Add(Cap(1.34f, 1.34f, .26f), 0, 2.68f, 0).Add(Icicles(1.1f, 6, .34f), 0, 2.36f, .64f);
        box.Add(
            Tube(5, Paints.Ink, (new(.56f, 1.1f, .5f), .03f), (new(.8f, .5f, .75f), .03f), (new(.9f, .08f, 1.0f), .03f))
        );
        var handset = Cube(.12f, .1f, .5f, Paints.Ink, .02f);
        foreach (var end in (float[])[-.22f, .22f])
            handset.Add(Cube(.2f, .16f, .14f, Paints.Ink, .02f), 0, .06f, end);
        // The handset lies on the ground by the end of the cord at (.9, .08, 1.0), well outside
        // the base, which ends at .6. Leave room for it on the +x and +z sides when placing the
        // box.
        return box.Add(handset.Turn(0, 30, 0), .95f, .08f, 1.15f);
    }

    private static Geometry BuildCarpet()
    {
        // The top is at .075 and that of the trim at .085, so the two never share a plane and
        // flicker. Only faces that look up are kept at the end.
        var carpet = Cube(1.5f, .02f, 3.02f, Cloth, 0).Move(0, .065f, 0);
        foreach (var side in (float[])[-1, 1])
            carpet.Add(Cube(.1f, .02f, 3.02f, Trim, 0), side * .62f, .075f, 0);
        return carpet.Drop((_, normal) => normal.Y < .5f);
    }

    private static Geometry BuildCarpetCorner()
    {
        // The layers rise to .09, .095 and .1, all above the .085 of the strip's trim, so the
        // corner covers strip ends that run under it. At 1.7 it is also .1 wider than the strip on
        // each side.
        var corner = Cube(1.7f, .02f, 1.7f, Cloth.Times(.9f), 0).Move(0, .08f, 0);
        corner.Add(Cube(1.3f, .02f, 1.3f, Trim, 0), 0, .085f, 0).Add(Cube(1.1f, .02f, 1.1f, Cloth, 0), 0, .09f, 0);
        return corner.Drop((_, normal) => normal.Y < .5f);
    }

    /// <summary>
    /// Three balls of radius .2 sink .03 into the ground and the fourth rests in the hollow between
    /// them. Its middle is about .36 from the front two, less than two radii, so it touches them.
    /// </summary>
    private static Geometry BuildSnowballs()
    {
        var balls = new Geometry();
        foreach (
            var (x, y, z) in ((float, float, float)[])
                [(-.2f, .17f, .1f), (.2f, .17f, .1f), (0, .17f, -.24f), (0, .45f, 0)]
        )
            balls.Add(Ball(.2f, Snow, 1), x, y, z);
        return balls;
    }
}
