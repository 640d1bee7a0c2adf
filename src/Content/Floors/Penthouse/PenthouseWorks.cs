using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The machines of the eleventh floor. Moving parts are models of their own.</summary>
[Content]
public static class PenthouseWorks
{
    public const int Keys = 7;
    private const float LiftSize = 1.45f;

    /// <summary>The piano without lid and keys, 3.4 metres long, its keyboard towards +z.</summary>
    public static Model Piano { get; } = Modeller.Make(BuildPiano);

    /// <summary>The piano's lid. It turns about z at <see cref="PianoLidPlace"/>: 0 is closed, -54 open.</summary>
    public static Model PianoLid { get; } = Modeller.Make(BuildPianoLid, Shading.Part);
    public static Vector3 PianoKeysPlace { get; } = WorldScale.ToObject(new(0, 1.04f, 1.14f));
    public static Vector3 PianoLidPlace { get; } = WorldScale.ToObject(new(-1.15f, 1.42f, -.55f));

    /// <summary>
    /// One of seven broad keys, which take the tint of an ore; each sinks by <see cref="KeyTravel"/>.
    /// </summary>
    public static Model PianoKey { get; } = Modeller.Make(BuildPianoKey, Shading.Part);
    public static float KeyTravel { get; } = .12f * WorldScale.UnitsPerMetre;
    public static Model PianoStool { get; } = Modeller.Make(BuildStool);

    /// <summary>A box hedge of 3.2 metres on four wheels. It would rather not say who told it to.</summary>
    public static Model Hedge { get; } = Modeller.Make(BuildHedge);

    /// <summary>
    /// A wheel of the hedge. It turns about x; the places of the four are <see cref="HedgeWheelPlaces"/>.
    /// </summary>
    public static Model HedgeWheel { get; } = Modeller.Make(BuildHedgeWheel, Shading.Part);
    public static IReadOnlyList<Vector3> HedgeWheelPlaces { get; } =
    [.. from x in (float[])[-1.2f, 1.2f] from z in (float[])[-.52f, .52f] select WorldScale.ToObject(new(x, .2f, z))];

    /// <summary>4 metres of groove in the ground, along x, for hedges.</summary>
    public static Model HedgeTrack { get; } = Modeller.Make(BuildHedgeTrack);

    /// <summary>
    /// The shaft of a lift: four golden rails and a crown, 5.3 metres high. Its foot fills the gap between two
    /// terraces.
    /// </summary>
    public static Model LiftShaft { get; } = Modeller.Make(() => BuildLiftShaft().Scale(LiftSize));

    /// <summary>A cab of glass and gold. Its floor lies .1 above the origin.</summary>
    public static Model LiftCab { get; } = Modeller.Make(() => BuildLiftCab().Scale(LiftSize));

    /// <summary>One of the door's two panes; slides along x by <see cref="LiftDoorTravel"/>.</summary>
    public static Model LiftDoor { get; } = Modeller.Make(() => BuildLiftDoor().Scale(LiftSize), Shading.None);
    public static float LiftDoorTravel { get; } = .62f * LiftSize * WorldScale.UnitsPerMetre;

    /// <summary>Marble steps with a carpet, 4 metres wide: from the origin 4 units up and 10.4 forwards.</summary>
    public static Model Stairs { get; } = Modeller.Make(() => BuildStairs(10.4f), name: "Penthouse stairs");

    /// <summary>The same to the summit, 8.4 units forwards.</summary>
    public static Model LastStairs { get; } = Modeller.Make(() => BuildStairs(8.4f), name: "Penthouse last stairs");

    private static readonly Color Lacquer = Color.Hex(0x5A2E48);
    private static readonly Color Pane = Color.Hex(0xBFE3F2);

    /// <summary>An outline that is round on one side, as pianos are.</summary>
    private static Vector2[] Outline(float grow) =>
        [
            new(-1.2f - grow, -.9f - grow),
            new(1.2f + grow, -.9f - grow),
            new(1.2f + grow, .2f),
            new(.9f + grow, .9f),
            new(.35f + grow, 1.5f),
            new(-.2f + grow, 2.1f + grow),
            new(-.9f, 2.3f + grow),
            new(-1.2f - grow, 2.0f + grow),
        ];

    private static Geometry BuildPiano()
    {
        var body = Extrude(.5f, .04f, Lacquer, Outline(0)).Turn(-90, 0, 0).Move(0, 1.1f, 0);
        body.Add(Extrude(.06f, 0, Paints.Gold, Outline(.03f)).Turn(-90, 0, 0), 0, .84f, 0);
        body.Add(Extrude(.04f, 0, Paints.Gold.Times(.8f), Outline(-.14f)).Turn(-90, 0, 0), 0, 1.35f, 0);
        for (var i = 0; i < 9; i++)
            body.AddFine(Cube(.02f, .02f, 2.1f - i * .12f, Paints.IronHigh, 0), -.9f + i * .2f, 1.39f, -.5f + i * .05f);
        body.Add(Cube(2.4f, .14f, .6f, Lacquer.Times(.8f), .03f), 0, .92f, 1.1f);
        foreach (var side in (float[])[-1, 1])
            body.Add(Cube(.2f, .36f, .62f, Lacquer, .04f), side * 1.1f, 1.08f, 1.1f);
        body.Add(Cube(1.5f, .6f, .06f, Lacquer.Times(1.2f), .03f).Turn(-16, 0, 0), 0, 1.68f, .62f);
        body.Add(Cube(.9f, .48f, .02f, Paints.Paper, 0).Turn(-16, 0, 3), 0, 1.70f, .67f);
        foreach (var (x, z) in ((float, float)[])[(-.95f, .8f), (.95f, .8f), (-.5f, -1.8f)])
            body.Add(Lathe(7, Paints.Gold, (.12f, 0), (.09f, .12f), (.17f, .5f), (.13f, .86f)), x, 0, z);
        return body;
    }

    private static Geometry BuildPianoLid() =>
        Extrude(.07f, .02f, Lacquer.Times(1.25f), Outline(.05f)).Turn(-90, 0, 0).Move(1.15f, 0, .55f);

    private static Geometry BuildPianoKey() =>
        Cube(.26f, .12f, .56f, Color.White, .02f)
            .Tint()
            .Glow(.25f)
            .Add(Cube(.1f, .1f, .3f, Paints.Ink, 0), .13f, .08f, -.12f);

    private static Geometry BuildStool()
    {
        var stool = Lathe(8, Paints.Gold, (.34f, 0), (.30f, .06f), (.07f, .14f), (.07f, .5f));
        return stool.Add(Lathe(10, Penthouse.Rose, (.36f, .5f), (.42f, .58f), (.36f, .7f), (0, .72f)).Smooth(40));
    }

    private static Geometry BuildHedge()
    {
        var hedge = Cube(3.2f, .3f, 1.1f, Paints.WoodLow, .04f).Move(0, .4f, 0);
        var leaves = Solid.Box(new(-1.55f, .5f, -.5f), new(1.55f, 2.0f, .5f)).Bevel(.12f, 20);
        hedge.Add(
            leaves
                .Paint((_, normal, _) => normal.Y > .5f ? Penthouse.LeafHigh : Penthouse.Leaf.Times(.88f))
                .Jitter(.06f)
        );
        for (var i = 0; i < 16; i++)
        {
            var tuft = Ball(.24f, .18f, .2f, Penthouse.Leaf.Mix(Penthouse.LeafHigh, Noise.Hash(i, 3)), 0).Flat();
            hedge.AddFine(tuft, (i % 8 - 3.5f) * .4f, 1.0f + .7f * Noise.Hash(i, 6), i < 8 ? .46f : -.46f);
        }
        for (var i = 0; i < 9; i++)
            hedge.Add(Penthouse.BuildRose(.15f, i), (i - 4) * .36f, 1.1f + .8f * Noise.Hash(i, 4), .54f);
        return hedge;
    }

    private static Geometry BuildHedgeWheel() =>
        Lathe(9, Paints.IronLow, (.2f, -.06f), (.2f, .06f))
            .Add(Lathe(6, Paints.Gold, (.07f, .06f), (.05f, .1f)))
            .Turn(0, 0, 90);

    private static Geometry BuildHedgeTrack()
    {
        var track = new Geometry();
        foreach (var side in (float[])[-1, 1])
            track.Add(Cube(4, .05f, .12f, Paints.Gold.Times(.8f), 0), 0, .01f, side * .52f);
        return track;
    }

    private static Geometry BuildLiftShaft()
    {
        var shaft = Cube(2.9f, .2f, 2.9f, Penthouse.Marble, .04f).Move(0, .02f, 0);
        foreach (var x in (float[])[-1, 1])
        foreach (var z in (float[])[-1, 1])
        {
            shaft.Add(Lathe(6, Paints.Gold, (.08f, 0), (.08f, 3.6f)), x * 1.3f, 0, z * 1.3f);
            shaft.Add(Ball(.15f, Paints.Gold, 0), x * 1.3f, 3.7f, z * 1.3f);
        }
        foreach (var turn in (float[])[0, 90, 180, 270])
            shaft.Add(Cube(2.6f, .12f, .12f, Paints.Gold, 0).Move(0, 3.55f, 1.3f).Turn(0, turn, 0));
        return shaft;
    }

    private static Geometry BuildLiftCab()
    {
        var cab = Lathe(8, Penthouse.Marble, (1.2f, 0), (1.2f, .1f)).Turn(0, 22.5f, 0);
        cab.Add(
            Lathe(8, Paints.Gold, (1.24f, .08f), (1.24f, .16f)).Turn(0, 22.5f, 0).Drop((_, normal) => normal.Y > .9f)
        );
        foreach (var turn in (float[])[90, 135, 180, 225, 270])
        {
            var pane = Cube(.9f, 2.2f, .03f, Pane, 0).Gloss(1).Glow(.22f);
            pane.Add(Cube(.05f, 2.3f, .07f, Paints.Gold, 0), .45f, 0, 0)
                .Add(Cube(.05f, 2.3f, .07f, Paints.Gold, 0), -.45f, 0, 0);
            // Cut low, to show who is in the cab.
            cab.Add(pane.Scale(1, .42f, 1).Move(0, .6f, 1.1f).Turn(0, turn, 0));
        }
        // A crown of ribs: people in the cab can be seen from above.
        for (var i = 0; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.PI / 4);
            cab.Add(Bar(new(sine * 1.2f, 2.38f, cosine * 1.2f), new(0, 2.95f, 0), .045f, Paints.Gold, 4));
            var (next, beside) = MathF.SinCos((i + 1.5f) * MathF.PI / 4);
            cab.Add(
                Bar(
                    new(sine * 1.2f, 2.38f, cosine * 1.2f),
                    new(next * 1.2f, 2.38f, beside * 1.2f),
                    .07f,
                    Paints.Gold,
                    4
                )
            );
        }
        foreach (var x in (float[])[-1, 1])
            cab.Add(Lathe(5, Paints.Gold, (.05f, .1f), (.05f, 2.4f)), x * 1.08f, 0, .46f)
                .Add(Lathe(5, Paints.Gold, (.05f, .1f), (.05f, 2.4f)), x * 1.08f, 0, -.46f);
        return cab.Add(Ball(.16f, Color.Hex(0xFFE9B8), 0).Glow(1), 0, 2.2f, 0);
    }

    private static Geometry BuildLiftDoor() =>
        Cube(.62f, 2.1f, .03f, Pane, 0)
            .Gloss(1)
            .Glow(.3f)
            .Add(Cube(.05f, 2.1f, .06f, Paints.Gold, 0), .29f, 0, 0)
            .Move(0, 1.2f, 1.12f);

    /// <param name="units">World units that it leads forwards.</param>
    private static Geometry BuildStairs(float units)
    {
        const float Width = 4;
        const float Carpet = 1.7f;
        const float Rise = 4 / WorldScale.UnitsPerMetre;

        var length = units / WorldScale.UnitsPerMetre;
        var count = (int)(length * 1.5f);
        var depth = length / count;
        var stairs = new Geometry();
        for (var i = 0; i < count; i++)
        {
            var top = Rise * (i + .7f) / count;
            var marble = Penthouse.Marble.Times(.9f + .1f * (i % 2));
            stairs.Add(Cube(Width, .6f, depth + .03f, marble, .03f), 0, top - .3f, depth * (i + .5f));
            stairs.Add(
                Cube(Carpet, .6f, depth + .05f, Penthouse.Rose.Times(.78f), 0),
                0,
                top - .28f,
                depth * (i + .5f)
            );
        }
        foreach (var side in (float[])[-1, 1])
            stairs.Add(
                Bar(
                    new(side * (Width / 2 + .1f), .2f, 0),
                    new(side * (Width / 2 + .1f), .2f + Rise, length),
                    .18f,
                    Penthouse.MarbleLow,
                    6
                )
            );
        return stairs;
    }
}
