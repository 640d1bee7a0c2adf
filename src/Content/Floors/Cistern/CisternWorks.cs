/*
 * Shapes the props of the Cistern: pump, buoy, raft, lift, plug with its basin and crane, moving
 * water, stairs and slabs. Each public model hands a builder to Modeller.Make; the builders work
 * in metres and either join simple solids or fill in points and faces by index. A part that swings
 * is built round its own pivot, and the Place and Travel values say, in scaled units, where it
 * goes or how far it moves. Those values repeat numbers from the builders, so change both
 * together. CisternWaters floats the raft, and the stairs match the ramps that CisternPlan draws.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The machines of the tenth floor. Moving parts are models of their own.</summary>
[Content]
public static class CisternWorks
{
    /// <summary>The pump that lets the lake sink, with a lever as long as a digger.</summary>
    public static Model Pump { get; } = Modeller.Make(BuildPump);

    /// <summary>The pump's lever. It turns about x at the origin; place it at <see cref="PumpLeverPlace"/>.</summary>
    public static Model PumpLever { get; } = Modeller.Make(BuildPumpLever, Shading.Part);
    /// <summary>
    /// Midway between the two gold cheeks of BuildPump, which stand at x -1.38 and -.82, y .62 and
    /// z .35. Move the cheeks and this place together, or the axle leaves its bearings.
    /// </summary>
    public static Vector3 PumpLeverPlace { get; } = WorldScale.ToObject(new(-1.1f, .62f, .35f));

    /// <summary>The pump's wheel. It turns about z at <see cref="PumpWheelPlace"/>.</summary>
    public static Model PumpWheel { get; } =
        Modeller.Make(() => Cistern.BuildWheel(.46f, Paints.Wax).Turn(90, 0, 0), Shading.Part);
    /// <summary>
    /// The boiler stands at x .15 and its bands reach .73 from its axis, so z .86 keeps the wheel's
    /// middle .13 in front of them.
    /// </summary>
    public static Vector3 PumpWheelPlace { get; } = WorldScale.ToObject(new(.15f, 1.05f, .86f));

    /// <summary>The buoy. Its water line is at the origin.</summary>
    public static Model Buoy { get; } = Modeller.Make(BuildBuoy, new(.6f, .5f));

    /// <summary>The buoy's bell. It swings about z at the origin; place it at <see cref="BuoyBellPlace"/>.</summary>
    public static Model BuoyBell { get; } = Modeller.Make(BuildBell, Shading.Part);
    /// <summary>
    /// Just under the ring that joins the four bars of BuildBuoy at 1.48. The bell hangs .69 down
    /// from here, to .73, and so clears the hull's top at .30.
    /// </summary>
    public static Vector3 BuoyBellPlace { get; } = WorldScale.ToObject(new(0, 1.42f, 0));

    /// <summary>
    /// A raft of office doors on barrels, 2.6 by 3.4 metres. Its boards lie .1 above the origin, the water .25 below.
    /// </summary>
    public static Model Raft { get; } = Modeller.Make(BuildRaft);

    /// <summary>The frame of the lift: four posts and a hood, 3.2 metres high, round a shaft full of water.</summary>
    public static Model LiftFrame { get; } = Modeller.Make(BuildLiftFrame);

    /// <summary>
    /// The lift's cab. It hangs from <see cref="LiftCabPlace"/>, up to its waist in water, and rises by
    /// <see cref="LiftTravel"/>.
    /// </summary>
    public static Model LiftCab { get; } = Modeller.Make(BuildLiftCab);
    public static Vector3 LiftCabPlace { get; } = WorldScale.ToObject(new(0, -1.5f, 0));
    /// <summary>
    /// The cab's foot rests at -1.5, so this rise ends at .05, with the floor's upper side at .19.
    /// The roof then reaches 2.65 and stays below the hood, whose underside is at 2.97.
    /// </summary>
    public static float LiftTravel { get; } = 1.55f * WorldScale.UnitsPerMetre;

    /// <summary>The lift's door. It slides to -x by <see cref="LiftDoorTravel"/>.</summary>
    public static Model LiftDoor { get; } = Modeller.Make(BuildLiftDoor, Shading.Part);
    /// <summary>
    /// The outer bars of the lattice stand at x -.4 and .4, so this slide moves the door by the
    /// distance between them.
    /// </summary>
    public static float LiftDoorTravel { get; } = .8f * WorldScale.UnitsPerMetre;

    /// <summary>The plug, 2 metres across. Do not pull.</summary>
    public static Model Plug { get; } = Modeller.Make(BuildPlug);

    /// <summary>The rim of the basin, which is 5.4 metres across.</summary>
    public static Model PlugRim { get; } = Modeller.Make(BuildPlugRim, Shading.None);

    /// <summary>A crane of copper that holds the plug's chain, 3 metres high, its arm 2.9 long.</summary>
    public static Model PlugCrane { get; } = Modeller.Make(BuildPlugCrane);

    /// <summary>4 metres of chain that hang down from the origin.</summary>
    public static Model PlugChain { get; } = Modeller.Make(BuildPlugChain, Shading.None);

    /// <summary>The whirl in the basin when the plug is out: turns about y, 5.6 metres across.</summary>
    public static Model Whirl { get; } = Modeller.Make(BuildWhirl, Shading.None);

    /// <summary>
    /// Water that comes down from the canal above: 2.4 metres wide, 2.1 high, its upper edge at the origin.
    /// </summary>
    public static Model Fall { get; } = Modeller.Make(BuildFall, Shading.None);

    /// <summary>A wave, 2.9 metres wide; it breaks forwards.</summary>
    public static Model Wave { get; } = Modeller.Make(BuildWave, Shading.None);

    /// <summary>Stairs from one quay to the next: 3.9 metres wide, 1.83 down and 10.2 forwards.</summary>
    public static Model Stairs { get; } =
        Modeller.Make(() => BuildStairs(3.9f, 3 / WorldScale.UnitsPerMetre, 16.8f / WorldScale.UnitsPerMetre));

    /// <summary>A slab of the way over the lake, 3.6 metres wide and 2 long.</summary>
    public static IReadOnlyList<Model> Slabs { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildSlab(seed), name: $"Causeway slab {seed}"))];

    /// <summary>
    /// Static initialisers run from top to bottom, so both colours are set after the models above.
    /// A builder that ran during those initialisers would still see default colours here.
    /// </summary>
    private static readonly Color Water = Color.Hex(0x3F9AD0);
    private static readonly Color Foam = Color.Hex(0xC4ECFA);

    /// <summary>
    /// Add changes the geometry that it is called on and returns it, so the pieces gather in one
    /// pump. Turn, Scale or Glow inside the brackets touches the new piece alone.
    /// </summary>
    private static Geometry BuildPump()
    {
        var pump = Cube(3.0f, .3f, 1.9f, Cistern.Stone.Times(.8f), .05f).Move(0, .15f, 0);
        // Heights in this profile count from the boiler's own foot. It goes .3 up, onto the base,
        // so its top at 2.5 ends at 2.8, where the lamp sits.
        var boiler = Lathe(
                10,
                Cistern.Copper,
                (.62f, 0),
                (.70f, .1f),
                (.70f, 1.7f),
                (.52f, 2.1f),
                (.2f, 2.3f),
                (.2f, 2.5f)
            )
            .Smooth(35);
        // With .05 to either side, the bands cover heights from .20 to 1.70 and stay on the
        // straight part of the boiler, which ends at 1.7. Their radius of .73 lets them stand .03
        // proud of it.
        foreach (var height in (float[])[.25f, .95f, 1.65f])
            boiler.Add(Lathe(10, Cistern.CopperHigh, (.73f, height - .05f), (.73f, height + .05f)));
        pump.Add(boiler, .15f, .3f, 0);
        pump.Add(Cistern.BuildGauge().Scale(1.15f), .15f, 2.05f, .56f);
        // The pipe starts at x .8, inside the boiler's wall at .85, so no gap shows. It ends at
        // -.6, below the base, as if it went on into the ground.
        pump.Add(
            Tube(
                8,
                Cistern.CopperLow,
                (new(.8f, .9f, 0), .2f),
                (new(1.25f, .9f, 0), .2f),
                (new(1.4f, .6f, 0), .2f),
                (new(1.4f, -.6f, 0), .2f)
            )
        );
        pump.Add(Lathe(8, Cistern.CopperHigh, (.28f, .34f), (.28f, .48f)), 1.4f, 0, 0);
        pump.Add(Cube(.5f, .55f, .7f, Paints.IronLow, .04f), -1.1f, .5f, .35f);
        pump.Add(Cube(.12f, .5f, .5f, Paints.Gold, .02f), -1.38f, .62f, .35f)
            .Add(Cube(.12f, .5f, .5f, Paints.Gold, .02f), -.82f, .62f, .35f);
        pump.Add(Lathe(8, Cistern.Glass, (.1f, 0), (.13f, .1f), (0, .24f)).Glow(1), .15f, 2.8f, 0);
        return pump.Add(Lathe(8, Paints.IronLow, (.16f, 0), (.16f, .05f)), .15f, 2.76f, 0);
    }

    private static Geometry BuildPumpLever()
    {
        // The rod starts at the pivot and points up, so turning the model swings the grip at its
        // far end.
        var lever = Lathe(7, Paints.IronHigh, (.07f, 0), (.055f, 1.5f));
        lever.Add(Lathe(8, Paints.Wax, (.08f, 1.4f), (.13f, 1.5f), (.13f, 1.78f), (.06f, 1.86f)).Smooth(40));
        // The axle is turned to lie along x, the axis of the swing. It is .4 long and fits the gap
        // of .44 between the cheeks.
        return lever.Add(Lathe(8, Paints.Iron, (.14f, -.2f), (.14f, .2f)).Turn(0, 0, 90));
    }

    private static Geometry BuildBuoy()
    {
        var buoy = Lathe(10, Cistern.Copper, (.2f, -.7f), (.72f, -.22f), (.80f, .02f), (.74f, .22f), (.30f, .30f))
            .Smooth(35);
        // Slightly wider than the hull beneath it, which is .80 at its widest, so that the stripe
        // shows.
        buoy.Add(Lathe(10, Paints.Paper, (.81f, -.02f), (.83f, .05f), (.79f, .14f)));
        for (var i = 0; i < 4; i++)
        {
            // The half step puts the bars at 45, 135, 225 and 315 degrees. That leaves the front
            // free for the sign at z .48.
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.PI / 2);
            buoy.Add(
                Bar(
                    new(sine * .52f, .2f, cosine * .52f),
                    new(sine * .16f, 1.5f, cosine * .16f),
                    .045f,
                    Cistern.CopperHigh
                )
            );
        }
        buoy.Add(Lathe(8, Cistern.CopperHigh, (.2f, 1.48f), (.24f, 1.53f), (.2f, 1.58f)));
        buoy.Add(Lathe(7, Paints.Wax, (.12f, 1.58f), (.15f, 1.72f), (0, 1.9f)).Glow(1));
        return buoy.Add(Cube(.46f, .26f, .03f, Paints.Paper, 0).Turn(-14, 0, 4), 0, .62f, .48f);
    }

    private static Geometry BuildBell()
    {
        // The bell hangs below its pivot. At its mouth it is .27 wide from the axis, while the
        // buoy's bars at that height are still about .35 away.
        var bell = Lathe(
                10,
                Paints.Gold,
                (.26f, -.62f),
                (.27f, -.56f),
                (.19f, -.38f),
                (.15f, -.16f),
                (.06f, -.06f),
                (0, -.04f)
            )
            .Smooth(40);
        return bell.Add(Ball(.07f, Paints.IronLow, 0), 0, -.62f, 0)
            .Add(Lathe(5, Paints.IronLow, (.03f, -.08f), (.03f, .04f)));
    }

    private static Geometry BuildRaft()
    {
        var raft = new Geometry();
        // Doors of .84 at steps of .88 leave gaps of .04 and make 2.6 in all. The middle one is .2
        // shorter and shifted by .08, so the ends don't line up.
        for (var i = 0; i < 3; i++)
        {
            var door = Cube(
                .84f,
                .12f,
                3.3f - .2f * (i % 2),
                i == 1 ? Color.Hex(0x7C9DA6) : Paints.Wood.Times(.9f + .1f * i),
                .02f
            );
            // These panels rise to .07, just over the door's upper side at .06; level with it they
            // would not show.
            foreach (var end in (float[])[-1, 1])
                door.Add(Cube(.56f, .04f, 1.2f, Paints.WoodLow, 0), 0, .05f, end * .72f);
            door.Add(Ball(.06f, Paints.Gold, 0), .32f, .1f, .1f);
            raft.Add(door, (i - 1) * .88f, 0, .08f * (i % 2));
        }
        foreach (var x in (float[])[-1, 1])
        {
            // Lathe builds round the y axis, so each barrel is turned to lie along z. It reaches
            // from .02 down to -.62: with the water at -.25, .37 of its .64 is under.
            foreach (var z in (float[])[-1, 0, 1])
                raft.Add(
                    Lathe(8, Paints.Wood, (.24f, -.5f), (.32f, 0), (.24f, .5f)).Turn(90, 0, 0),
                    x * .92f,
                    -.3f,
                    z * 1.1f
                );
            raft.Add(Cube(.1f, .1f, 3.4f, Paints.WoodHigh, 0), x * 1.22f, .1f, 0);
        }
        raft.Add(Lathe(6, Paints.WoodHigh, (.05f, 0), (.04f, 2.2f)), 0, .05f, -1.3f);
        // The sail is a form. It has been stamped.
        var sail = Cube(1.3f, 1.1f, .03f, Paints.Paper, 0)
            .Add(Cube(.3f, .3f, .02f, Paints.Wax, 0).Turn(0, 0, 14), .36f, -.3f, .02f);
        // The lines of writing get shorter and shift left. They stand .015 out of the paper, whose
        // front is at .015, and tilt with the sail because they are added before it is turned.
        for (var i = 0; i < 3; i++)
            sail.Add(Cube(.9f - i * .2f, .06f, .02f, Paints.Ink, 0), -.05f - i * .1f, .34f - i * .18f, .02f);
        return raft.Add(sail.Turn(-6, 0, 0), 0, 1.62f, -1.24f);
    }

    private static Geometry BuildLiftFrame()
    {
        var frame = new Geometry();
        foreach (var x in (float[])[-1, 1])
        foreach (var z in (float[])[-1, 1])
        {
            frame.Add(Cube(.24f, 3.0f, .24f, Cistern.Copper, .03f), x * 1.2f, 1.5f, z * 1.1f);
            frame.Add(Cube(.4f, .24f, .4f, Cistern.Stone, .04f), x * 1.2f, .1f, z * 1.1f);
        }
        frame.Add(Cube(2.9f, .26f, 2.7f, Cistern.CopperLow, .04f), 0, 3.1f, 0);
        // 22.5 degrees is half a side of the octagon: 360 / 8 / 2.
        frame.Add(Lathe(8, Cistern.CopperHigh, (1.3f, 3.2f), (.5f, 3.75f), (.2f, 3.8f)).Turn(0, 22.5f, 0));
        frame.Add(Lathe(10, Paints.IronLow, (.34f, -.08f), (.34f, .08f)).Turn(90, 0, 0), 0, 3.95f, 0);
        // The number of the floor. There are more floors than numbers.
        frame.Add(Extrude(.1f, 0, Paints.Paper, Half(.5f)), 0, 2.78f, 1.26f);
        // The hand is first moved up by half its length, so that its foot is at the origin, and
        // then turned. The other way round it would turn about its middle. It ends 18 degrees from
        // level, on the half disc behind it.
        return frame.Add(Cube(.05f, .4f, .04f, Paints.Wax, 0).Move(0, .2f, 0).Turn(0, 0, -72), 0, 2.80f, 1.34f);
    }

    /// <summary>
    /// Nine points at steps of 22.5 degrees, from 0 to 180: a half disc that stands on its flat
    /// side, with the middle of that side at the origin.
    /// </summary>
    private static Vector2[] Half(float radius) =>
        [
            .. Enumerable
                .Range(0, 9)
                .Select(i => new Vector2(MathF.Cos(i * MathF.PI / 8), MathF.Sin(i * MathF.PI / 8)) * radius),
        ];

    /// <summary>
    /// The origin is at the underside of the floor, and the front, at +z, has no wall:
    /// BuildLiftDoor closes it.
    /// </summary>
    private static Geometry BuildLiftCab()
    {
        var cab = Cube(2.0f, .14f, 1.8f, Cistern.CopperLow, .02f)
            .Move(0, .07f, 0)
            .Add(Cube(2.1f, .2f, 1.9f, Cistern.Copper, .04f), 0, 2.5f, 0);
        cab.Add(Cube(2.0f, 2.4f, .1f, Color.Hex(0x7A3F4C), 0), 0, 1.3f, -.86f);
        foreach (var x in (float[])[-1, 1])
        {
            cab.Add(Cube(.1f, 2.4f, 1.8f, Color.Hex(0x7A3F4C), 0), x * .98f, 1.3f, 0);
            cab.Add(Cube(.14f, 2.4f, .14f, Cistern.CopperHigh, .02f), x * .94f, 1.3f, .86f);
        }
        cab.Add(Lathe(8, Cistern.Glass, (.2f, 0), (.24f, .08f), (0, .12f)).Glow(1), 0, 2.28f, 0);
        // The rope starts at the roof, 2.6 up, and ends at 5.5. With the cab at rest at -1.5 that
        // is 4.0, level with the wheel on the hood at 3.95.
        return cab.Add(Lathe(5, Paints.IronLow, (.04f, 0), (.04f, 2.9f)), 0, 2.6f, 0);
    }

    /// <summary>A door made as a lattice.</summary>
    private static Geometry BuildLiftDoor()
    {
        // Built in the cab's coordinates, at z .9 and between floor and roof, so it needs the
        // cab's origin and no place of its own.
        var door = new Geometry();
        for (var i = 0; i < 5; i++)
        {
            door.Add(Cube(.05f, 2.2f, .05f, Cistern.CopperHigh, 0), (i - 2) * .2f, 1.25f, .9f);
            // Five bars have four gaps. Rows lean by -22 and 22 degrees in turn; a slat of .6 then
            // covers about .22 across and .56 up, enough for gaps of .2 and rows of .53, so the
            // slats meet in a zigzag.
            if (i < 4)
                for (var row = 0; row < 4; row++)
                    door.AddFine(
                        Cube(.03f, .6f, .03f, Cistern.Copper, 0).Turn(0, 0, row % 2 * 44 - 22),
                        (i - 1.5f) * .2f,
                        .45f + row * .53f,
                        .9f
                    );
        }
        return door;
    }

    private static Geometry BuildPlug()
    {
        var rubber = Color.Hex(0x3B3F52);
        var plug = Lathe(
                14,
                rubber,
                (.80f, -.3f),
                (.98f, .18f),
                (1.08f, .22f),
                (1.08f, .36f),
                (.90f, .44f),
                (.3f, .46f)
            )
            .Smooth(30);
        // The ring's feet at .43 are sunk into the rubber, which is about .45 high there, and its
        // top at .47 stands out.
        plug.Add(Lathe(14, Paints.Wax, (.72f, .43f), (.66f, .47f), (.56f, .47f), (.52f, .43f)));
        plug.Add(Lathe(8, Paints.IronHigh, (.18f, .44f), (.14f, .58f), (.08f, .66f)));
        // The link reaches down to .60, into the knob that ends at .66, so it looks fastened.
        return plug.Add(Link(.20f).Turn(0, 30, 0), 0, .80f, 0);
    }

    private static Geometry BuildPlugRim()
    {
        const int Stones = 18;

        var rim = new Geometry();
        for (var i = 0; i < Stones; i++)
        {
            // Stones are 1.0 wide, but a circle of radius 2.5 has only .87 for each of 18, so
            // neighbours overlap at their inner ends. Every other stone lies .006 lower, since
            // equal heights would flicker. Keep the count even, or two equal ones meet where the
            // circle closes.
            var stone = Cube(
                1.0f,
                1.5f,
                .95f + .2f * Noise.Hash(i, 4),
                Cistern.Stone.Times(.8f + .2f * Noise.Hash(i, 2)),
                .05f
            );
            // Move first, then Turn: the stone goes out to radius 3.0 and is then carried round
            // the middle.
            rim.Add(stone.Move(0, -.62f - i % 2 * .006f, 3.0f).Turn(0, i * 360f / Stones, 0));
        }
        // Drop takes away faces whose middle is less than 2 from the origin. The ring's own faces
        // lie beyond 2.5, so only a lid across the opening can go.
        return rim.Add(
            Lathe(Stones, Cistern.Copper, (2.56f, .13f), (2.72f, .2f), (2.84f, .13f))
                .Drop((middle, _) => middle.Length() < 2)
        );
    }

    /// <summary>
    /// An upright oval, .7 as wide as it is high. The path has one point more than it has sides,
    /// because the last repeats the first to close the loop.
    /// </summary>
    private static Geometry Link(float radius)
    {
        var sides = DetailScope.IsLow ? 5 : 7;
        var path = new (Vector3, float)[sides + 1];
        for (var i = 0; i <= sides; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / sides);
            path[i] = (new(sine * radius * .7f, cosine * radius, 0), radius * .24f);
        }
        return Tube(5, Paints.IronHigh, path);
    }

    private static Geometry BuildPlugChain()
    {
        // Fewer links make longer ones, so the chain keeps its 4 metres. With 13 the step is .31
        // and a link is 1.24 steps high, about .38, so it reaches into its neighbours; quarter
        // turns let them interlock.
        var links = DetailScope.IsLow ? 8 : 13;
        var size = 4f / links;
        var chain = new Geometry();
        for (var i = 0; i < links; i++)
            chain.Add(Link(size * .62f).Turn(0, i % 2 * 90, 0), 0, -size * (i + .5f), 0);
        return chain;
    }

    private static Geometry BuildPlugCrane()
    {
        var crane = Lathe(8, Cistern.Stone.Times(.85f), (.62f, 0), (.62f, .3f), (.46f, .42f));
        crane.Add(Lathe(8, Cistern.Copper, (.22f, .4f), (.18f, 3.0f)));
        crane.Add(Bar(new(0, 2.7f, 0), new(0, 3.0f, 2.9f), .13f, Cistern.CopperHigh, 7));
        crane.Add(Bar(new(0, 1.5f, 0), new(0, 2.8f, 1.5f), .09f, Cistern.CopperLow, 6));
        // The pulley is turned so that its axle lies along x, across the arm, near the arm's end
        // at z 2.9.
        crane.Add(Lathe(9, Paints.IronLow, (.26f, -.07f), (.26f, .07f)).Turn(0, 0, 90), 0, 2.95f, 2.85f);
        return crane.Add(Cistern.BuildWheel(.4f, Paints.Wax).Turn(0, 0, 90), .3f, 1.25f, 0);
    }

    private static Geometry BuildWhirl()
    {
        const int Arms = 12;
        const int Rings = 4;
        var whirl = new Geometry();
        // Five circles of 12 points, stored circle by circle; the faces below count on that order.
        for (var ring = 0; ring <= Rings; ring++)
        for (var i = 0; i < Arms; i++)
        {
            // Runs from 0 at the hole to 1 at the rim. The radius grows from .35 to 2.8, and the
            // depth eases out: -1.5 at the hole, -.375 halfway, 0 at the rim. Each circle is
            // turned 33 degrees further than the last, which bends the arms into a spiral.
            var part = ring / (float)Rings;
            var (sine, cosine) = MathF.SinCos((i + ring * 1.1f) * MathF.Tau / Arms);
            whirl.Points.Add(
                new Vector3(sine, 0, cosine) * (.35f + 2.45f * part)
                    + new Vector3(0, -1.5f * (1 - part) * (1 - part), 0)
            );
        }
        for (var ring = 0; ring < Rings; ring++)
        for (var i = 0; i < Arms; i++)
        {
            // The remainder joins arm 11 to arm 0 again; without it the last face would take a
            // point from the next circle.
            var (here, next) = (ring * Arms + i, ring * Arms + (i + 1) % Arms);
            var color = Color.Hex(i % 3 == 0 ? 0xBFEFFFu : 0x2F86BAu).Times(.62f + .12f * ring);
            whirl.AddFace(color, here, here + Arms, next + Arms, next);
        }
        return whirl.Glow(.45f).Gloss(1);
    }

    /// <summary>A sheet of water that bends over its edge, with streaks, and the foam below.</summary>
    private static Geometry BuildFall()
    {
        const int Columns = 9;
        (float Out, float Height)[] way = [(-.7f, .1f), (-.1f, .08f), (.18f, -.12f), (.3f, -.8f), (.38f, -2.15f)];

        var fall = new Geometry();
        for (var column = 0; column <= Columns; column++)
            foreach (var (away, height) in way)
            {
                // The noise depends on the column alone, so a column shifts as a whole and the
                // sheet gets folds that run downwards.
                var wave = .14f * Noise.Hash(column, 3);
                fall.Points.Add(new(((float)column / Columns - .5f) * 2.6f, height + wave * .5f, away + wave));
            }
        for (var column = 0; column < Columns; column++)
        for (var i = 0; i + 1 < way.Length; i++)
        {
            var first = column * way.Length + i;
            // Foam grows with i, further down the sheet, by an amount that differs per column.
            // Every third column is paler from top to bottom.
            var color = Water.Mix(Foam, .12f + .2f * i * Noise.Hash(column, 7) + (column % 3 == 1 ? .12f : 0));
            fall.AddFace(color, first, first + 1, first + 1 + way.Length, first + way.Length);
        }
        // Both calls change the sheet in place. They come before the foam is added, which sets a
        // glow of its own.
        fall.Glow(.3f).Gloss(1);
        for (var i = 0; i < 6; i++)
            fall.Add(
                Lathe(7, Foam, (.34f, -2.16f), (.27f, -1.98f), (0, -1.9f)).Smooth(80).Glow(.25f),
                (i - 2.5f) * .42f,
                0,
                .5f + .16f * (i % 2)
            );
        return fall;
    }

    private static Geometry BuildWave()
    {
        const int Columns = 8;
        const float Width = 2.9f;
        (float Out, float Height)[] crest =
        [
            (-1.7f, .02f),
            (-.7f, .5f),
            (-.05f, .98f),
            (.34f, .86f),
            (.3f, .45f),
            (.42f, 0),
        ];

        var wave = new Geometry();
        for (var column = 0; column <= Columns; column++)
        {
            // Lower at its ends, and never straight.
            var side = MathF.Abs(column * 2f / Columns - 1);
            // side is 0 in the middle and 1 at both ends, so the ends keep .55 of the height,
            // before noise scales it. The same value pulls them back by .5 below, which makes the
            // front a bow.
            var height = (1 - .45f * side * side) * (.88f + .24f * Noise.Hash(column, 11));
            foreach (var (away, up) in crest)
                wave.Points.Add(new(((float)column / Columns - .5f) * Width, up * height, away - side * .5f));
        }
        for (var column = 0; column < Columns; column++)
        for (var i = 0; i + 1 < crest.Length; i++)
        {
            var first = column * crest.Length + i;
            // Strips 2 and 3 run from the crest at .98 down the overhanging front, where the wave
            // breaks, so they are nearly all foam.
            var color = Water.Mix(Foam, i is 2 or 3 ? .85f : .1f + .3f * Noise.Hash(column, i));
            wave.AddFace(color, first, first + 1, first + 1 + crest.Length, first + crest.Length);
        }
        wave.Glow(.25f).Gloss(1);
        // The puffs follow the bow too: z is .35 in the middle and .10 at the ends.
        for (var i = 0; i < 9; i++)
            wave.Add(
                Lathe(7, Foam, (.26f, -.08f), (.2f, .06f), (0, .14f)).Smooth(80).Glow(.25f),
                (i - 4) * .34f,
                .1f + .1f * (i % 3),
                .35f - .25f * MathF.Abs(i - 4) / 4
            );
        return wave;
    }

    /// <summary>
    /// Starts at height 0 and z -length / 2 and goes down towards +z, so the origin is over the
    /// middle of the flight. The size that is passed in fits the ramps of CisternPlan: rings differ
    /// by 3 in height, and 118 - 7.6 to 86 + 7.6 is 16.8.
    /// </summary>
    private static Geometry BuildStairs(float width, float fall, float length)
    {
        const int Count = 11;
        var stairs = new Geometry();
        for (var i = 0; i < Count; i++)
        {
            var part = (i + .5f) / Count;
            var color = Cistern.Stone.Times(1.15f + .15f * (i % 2));
            // Steps are .02 longer than their share, so that no gap opens between them. With a
            // fall of 1.83 each lies about .17 below the one before.
            stairs.Add(
                Cube(width, .5f, length / Count + .02f, color, .03f),
                0,
                -fall * part - .22f,
                length * (part - .5f)
            );
        }
        foreach (var side in (float[])[-1, 1])
        {
            // Pipes in which the water takes the same way.
            var x = side * (width / 2 + .3f);
            // Both bars have the slope of the stairs. The thinner one lies .22 higher, so the
            // water shows above the copper.
            stairs.Add(Bar(new(x, -.1f, -length / 2), new(x, -.1f - fall, length / 2), .30f, Cistern.Copper, 6));
            stairs.Add(
                Bar(new(x, .12f, -length / 2), new(x, .12f - fall, length / 2), .17f, Color.Hex(0x7FD4F6), 5).Glow(.7f)
            );
        }
        return stairs;
    }

    private static Geometry BuildSlab(int seed)
    {
        // The seeds 0, 1 and 2 turn a slab by -3, 0 and 3 degrees and make it brighter step by
        // step.
        var slab = Cube(3.6f - .3f * Noise.Hash(seed, 1), .6f, 1.9f, Cistern.Stone.Times(.86f + .1f * seed), .06f)
            .Turn(0, seed * 3 - 3, 0);
        // The upper sides end at .02, .015 and .01, so that different slabs don't flicker where
        // they overlap. The inlay is added after the move and keeps its height of .03 on all of
        // them.
        return slab.Move(0, -.28f - seed * .005f, 0)
            .AddFine(Cube(.5f, .02f, .5f, Cistern.Copper, 0).Turn(0, 45, 0), 0, .03f, 0);
    }
}
