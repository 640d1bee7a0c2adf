using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>
/// The machines of the sixth floor: each without its moving pieces, and these as models of their own.
/// </summary>
[Content]
public static class QueueMachines
{
    private static readonly Color Brass = Color.Hex(0xD9A441);
    private static readonly Color Enamel = Color.Hex(0x9C3A3F);
    private static readonly Color Soot = Color.Hex(0x3C3138);
    private static readonly Color Leather = Color.Hex(0x8A5238);
    private static readonly Color Ember = Color.Hex(0xFF7A2E);

    /// <summary>A machine that gives everybody a number. 2.4 metres high.</summary>
    public static Model NumberMachine { get; } = Modeller.Make(BuildNumberMachine);

    /// <summary>The lever of the number machine. It turns about x at <see cref="LeverPlace"/>.</summary>
    public static Model Lever { get; } = Modeller.Make(BuildLever, Shading.Part);
    public static Vector3 LeverPlace { get; } = WorldScale.ToObject(new(.92f, 1.15f, .1f));

    /// <summary>The bell of the number machine. It shakes at <see cref="BellPlace"/>.</summary>
    public static Model Bell { get; } = Modeller.Make(BuildBell, Shading.Part);
    public static Vector3 BellPlace { get; } = WorldScale.ToObject(new(0, 2.62f, 0));

    /// <summary>
    /// The ticket of the number machine. It comes out of the slot towards +z, from <see cref="TicketPlace"/>.
    /// </summary>
    public static Model Ticket { get; } = Modeller.Make(BuildTicket, Shading.None);
    public static Vector3 TicketPlace { get; } = WorldScale.ToObject(new(0, .86f, .2f));

    /// <summary>A board for ten figures and three commas, 4.3 metres wide, on legs.</summary>
    public static Model NumberBoard { get; } = Modeller.Make(BuildNumberBoard);

    /// <summary>The figures 0 to 9, then a comma.</summary>
    public static IReadOnlyList<Model> Figures { get; } =
    [
        .. Enumerable
            .Range(0, 10)
            .Select(digit => Modeller.Make(() => BuildDigit(digit), Shading.None, $"Figure {digit}")),
        Modeller.Make(() => Cube(.07f, .13f, .03f, Ember, 0).Glow(1), Shading.None, "Comma"),
    ];

    /// <summary>2.4 metres of a belt along z, 2 wide: its frame and the parts that lie still.</summary>
    public static Model Conveyor { get; } = Modeller.Make(BuildConveyor, Shading.Part);
    public static float ConveyorLength { get; } = 2.4f * WorldScale.UnitsPerMetre;

    /// <summary>The belt's slats: move them by <see cref="SlatStep"/> along z, then begin anew.</summary>
    public static Model Slats { get; } = Modeller.Make(BuildSlats, Shading.None);
    public static float SlatStep { get; } = .4f * WorldScale.UnitsPerMetre;

    /// <summary>The hatch in the wall where a belt comes from or goes to.</summary>
    public static Model ConveyorHatch { get; } = Modeller.Make(BuildHatch);

    /// <summary>A brass ring in the ground, 1.5 metres across.</summary>
    public static Model SteamVent { get; } = Modeller.Make(BuildVent, Shading.Part);

    /// <summary>One of the vent's four leaves. They tremble, then jump up. Each turns about x at its foot.</summary>
    public static Model VentLeaf { get; } = Modeller.Make(BuildVentLeaf, Shading.Part);

    /// <summary>Bellows, 4 metres long, with the nozzle at +x.</summary>
    public static Model Bellows { get; } = Modeller.Make(BuildBellows);

    /// <summary>
    /// The top of the bellows. It turns about z at <see cref="BellowsPlace"/>: 0 is shut, 20 wide open.
    /// </summary>
    public static Model BellowsTop { get; } = Modeller.Make(BuildBellowsTop, Shading.Part);

    /// <summary>The leather of the bellows: as high as the top is open.</summary>
    public static Model BellowsFolds { get; } = Modeller.Make(BuildBellowsFolds, Shading.Part);
    public static Vector3 BellowsPlace { get; } = WorldScale.ToObject(new(1.35f, .72f, 0));

    /// <summary>The place of a figure on <see cref="NumberBoard"/>.</summary>
    public static Vector3 FigurePlace(float x) => WorldScale.ToObject(new(x, 2.42f, .2f));

    private static Geometry BuildNumberMachine()
    {
        var machine = Cube(1.7f, .24f, 1.1f, Brass.Times(.7f), .05f).Move(0, .12f, 0);
        machine.Add(Cube(1.46f, 1.9f, .86f, Enamel, .08f), 0, 1.15f, 0);
        machine.Add(Cube(1.6f, .16f, 1.0f, Brass, .04f), 0, 2.12f, 0);
        machine.Add(Lathe(12, Brass.Times(.85f), (.5f, 2.2f), (.46f, 2.34f), (.16f, 2.46f), (.07f, 2.62f)).Smooth(30));
        // A window with a number, two eyes of lamps, a slot for a mouth.
        machine.Add(Cube(1.1f, .46f, .1f, Brass, .03f), 0, 1.66f, .42f);
        machine.Add(Cube(.94f, .32f, .05f, Soot, 0), 0, 1.66f, .47f);
        foreach (var (digit, x) in ((int, float)[])[(0, -.3f), (1, 0), (2, .3f)])
            machine.Add(BuildDigit(digit).Scale(.62f), x, 1.66f, .5f);
        machine
            .Add(Cube(1.0f, .2f, .16f, Brass, .03f), 0, .9f, .42f)
            .Add(Cube(.8f, .07f, .06f, Paints.Ink, 0), 0, .9f, .49f);
        machine.Add(Cube(.9f, .2f, .03f, Paints.Paper, 0), 0, 1.26f, .44f);
        machine.AddFine(Cube(.66f, .06f, .01f, Paints.Ink, 0), 0, 1.28f, .46f);
        machine.Add(Cube(.16f, .5f, .34f, Brass.Times(.8f), .03f), .8f, 1.15f, .1f);
        return machine.Add(BuildPaperTrail());
    }

    /// <summary>Tickets with numbers for which nobody came.</summary>
    private static Geometry BuildPaperTrail()
    {
        var trail = new Geometry();
        for (var i = 0; i < 7; i++)
        {
            var strip = Cube(.6f, .02f, .34f, Paints.Paper.Times(i % 2 == 0 ? 1 : .9f), 0);
            trail.Add(
                strip.Turn(i % 2 * 24 - 12, i * 9 - 30, 0),
                MathF.Sin(i * 1.1f) * .2f,
                .06f + i * .02f,
                .75f + i * .17f
            );
        }
        return trail;
    }

    private static Geometry BuildLever() =>
        Lathe(7, Paints.IronHigh, (.055f, 0), (.05f, .95f)).Add(Ball(.17f, Ember, 1).Glow(.25f), 0, 1.02f, 0);

    private static Geometry BuildBell() =>
        Lathe(10, Paints.IronHigh, (.3f, 0), (.28f, .12f), (.17f, .25f), (.05f, .3f), (.05f, .38f)).Smooth(30);

    private static Geometry BuildTicket() => Furnaces.BuildTicket().Scale(2.2f).Turn(-68, 0, 0).Move(0, 0, .2f);

    private static Geometry BuildNumberBoard()
    {
        var board = Cube(4.3f, 1.0f, .26f, Soot, .05f).Move(0, 2.42f, 0);
        board
            .Add(Cube(4.46f, .12f, .36f, Brass, .03f), 0, 2.96f, 0)
            .Add(Cube(4.46f, .12f, .36f, Brass, .03f), 0, 1.88f, 0);
        board
            .Add(Cube(2.0f, .3f, .2f, Enamel, .04f), 0, 3.16f, 0)
            .Add(Cube(1.5f, .08f, .03f, Paints.Paper, 0), 0, 3.16f, .11f);
        foreach (var side in (float[])[-1.75f, 1.75f])
        {
            board.Add(Cube(.2f, 2.0f, .2f, Paints.IronLow, .02f), side, 1.0f, -.04f);
            board.Add(Cube(.5f, .14f, .6f, Brass.Times(.75f), .03f), side, .07f, 0);
        }
        return board;
    }

    /// <summary>A digit of seven strokes, as on a clock.</summary>
    private static Geometry BuildDigit(int digit)
    {
        int[] strokes = [0x77, 0x24, 0x5D, 0x6D, 0x2E, 0x6B, 0x7B, 0x25, 0x7F, 0x6F];
        (float X, float Y, bool IsFlat)[] places =
        [
            (0, .23f, true),
            (-.1f, .115f, false),
            (.1f, .115f, false),
            (0, 0, true),
            (-.1f, -.115f, false),
            (.1f, -.115f, false),
            (0, -.23f, true),
        ];
        var figure = new Geometry();
        for (var i = 0; i < places.Length; i++)
            if ((strokes[digit] >> i & 1) != 0)
                figure.Add(
                    places[i].IsFlat ? Cube(.19f, .065f, .03f, Ember, 0) : Cube(.065f, .2f, .03f, Ember, 0),
                    places[i].X,
                    places[i].Y,
                    0
                );
        return figure.Drop((_, normal) => normal.Z < .5f).Glow(1);
    }

    private static Geometry BuildConveyor()
    {
        var belt = Cube(1.76f, .05f, 2.4f, Soot, 0).Move(0, .04f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            belt.Add(Cube(.16f, .2f, 2.4f, Brass.Times(.8f), .03f), side * .95f, .1f, 0);
            for (var i = 0; i < 3; i++)
                belt.AddFine(Lathe(6, Paints.IronHigh, (.06f, 0), (.06f, .03f)), side * .95f, .2f, i * .8f - .8f);
        }
        return belt.Drop((_, normal) => normal.Y < -.9f);
    }

    private static Geometry BuildSlats()
    {
        var slats = new Geometry();
        for (var i = 0; i < 6; i++)
        {
            var z = (i - 2.5f) * .4f;
            slats.Add(Cube(1.7f, .05f, .3f, Paints.IronLow.Mix(Soot, .35f), 0), 0, .09f, z);
            foreach (var side in (float[])[-1, 1])
                slats.Add(Cube(.5f, .02f, .08f, Brass, 0).Turn(0, side * 32, 0), side * .2f, .125f, z);
        }
        return slats.Drop((_, normal) => normal.Y < .5f);
    }

    private static Geometry BuildHatch()
    {
        var hatch = Cube(2.7f, .4f, .84f, Paints.IronLow, .05f).Move(0, 1.55f, 0);
        foreach (var side in (float[])[-1, 1])
            hatch.Add(Cube(.34f, 1.5f, .8f, Paints.IronLow.Times(1.15f), .05f), side * 1.2f, .75f, 0);
        hatch.Add(Cube(2.1f, 1.3f, .1f, Ember.Times(.8f), 0).Glow(.75f), 0, .7f, -.25f);
        for (var i = 0; i < 5; i++)
            hatch.Add(Cube(.36f, .62f, .05f, Enamel.Times(.8f + .1f * (i % 2)), 0), i * .42f - .84f, 1.08f, .3f);
        return hatch.Add(Cube(2.8f, .12f, .9f, Brass, .03f), 0, 1.8f, 0);
    }

    private static Geometry BuildVent()
    {
        var vent = Lathe(12, Brass, (.78f, 0), (.78f, .08f), (.6f, .11f), (.6f, .02f)).Smooth(20);
        vent.Add(Lathe(12, Paints.Ink, (.6f, 0), (.6f, .03f)));
        for (var i = 0; i < 4; i++)
            vent.AddFine(Lathe(6, Soot, (.05f, 0), (.05f, .12f)).Move(0, 0, .69f).Turn(0, i * 90 + 45, 0));
        return vent.Drop((_, normal) => normal.Y < -.9f);
    }

    private static Geometry BuildVentLeaf() =>
        Extrude(.05f, 0, Paints.Iron, new(-.4f, 0), new(.4f, 0), new(0, .42f))
            .Turn(-90, 0, 0)
            .Add(Cube(.3f, .03f, .06f, Paints.IronHigh, 0), 0, .04f, -.1f);

    private static Vector2[] Drop(float scale) =>
        [
            new(0, -.14f * scale),
            new(0, .14f * scale),
            new(-.9f, .75f * scale),
            new(-1.9f, .98f * scale),
            new(-2.6f, .72f * scale),
            new(-2.85f, 0),
            new(-2.6f, -.72f * scale),
            new(-1.9f, -.98f * scale),
            new(-.9f, -.75f * scale),
        ];

    /// <summary>A board of that outline that lies flat, its top at 0.</summary>
    private static Geometry Leaf(float thickness, float scale, Color color) =>
        Extrude(thickness, .03f, color, Drop(scale)).Turn(90, 0, 0).Move(0, -thickness / 2, 0);

    private static Geometry BuildBellows()
    {
        var bellows = Leaf(.14f, 1, Paints.Wood).Move(1.35f, .7f, 0);
        foreach (var (x, z) in ((float, float)[])[(.6f, 0), (-1, .6f), (-1, -.6f)])
            bellows.Add(Cube(.22f, .6f, .22f, Paints.WoodLow, .03f), x, .3f, z);
        bellows.Add(Bar(new(1.2f, .78f, 0), new(2.3f, .62f, 0), .13f, Brass, 7));
        return bellows.Add(Lathe(8, Brass.Times(1.2f), (.2f, 0), (.24f, .16f)).Turn(0, 0, -98), 1.3f, .78f, 0);
    }

    private static Geometry BuildBellowsTop()
    {
        var top = Leaf(.14f, 1, Paints.WoodHigh).Move(0, .14f, 0);
        top.Add(Leaf(.05f, .62f, Enamel).Scale(.72f, 1, .8f), -.45f, .17f, 0);
        top.Add(Bar(new(-2.6f, .14f, 0), new(-3.5f, .34f, 0), .08f, Paints.WoodLow, 6));
        return top.Add(Ball(.14f, Brass, 1), -3.55f, .35f, 0);
    }

    /// <summary>A wedge that stands 1 metre high at its far end.</summary>
    private static Geometry BuildBellowsFolds()
    {
        const int Pleats = 4;
        var folds = new Geometry();
        for (var i = 0; i < Pleats; i++)
        {
            var width = i % 2 == 0 ? .9f : .78f;
            var pleat = Extrude(1f / Pleats, 0, Leather.Times(i % 2 == 0 ? 1 : .72f), Drop(width)).Turn(90, 0, 0);
            folds.Add(pleat.Scale(width + .06f, 1, 1), 0, (i + .5f) / Pleats, 0);
        }
        return folds.Warp(point => point with { Y = point.Y * MathF.Max(0, -point.X) / 2.85f });
    }
}
