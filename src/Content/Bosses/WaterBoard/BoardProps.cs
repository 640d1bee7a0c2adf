/*
 * Models the table and everything that stands on it or round it, out of simple solids in code.
 * Each model is a static property made from one private builder, so all users share it. The
 * builders work alike: they start with a main solid, add details just above its surface so that
 * these stay visible, and turn or move the whole last. The table alone is laid out point by point,
 * because its boards need a colour each.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>A meeting for nine, set on the lake. To a digger it is a square with strange monuments.</summary>
[Content]
public static class BoardProps
{
    /// <summary>Radius of the table in metres: 24 units.</summary>
    public const float TableRadius = 24 / WorldScale.UnitsPerMetre;

    /// <summary>
    /// Static initialisers run from top to bottom, so these colours stand above the models whose
    /// builders read them.
    /// </summary>
    private static readonly Color Walnut = Color.Hex(0x7E5642);
    private static readonly Color Leather = Color.Hex(0x3F6A66);

    /// <summary>
    /// The table. Its top is the ground; it is 0.5 metres thick, with one foot that goes down into the lake.
    /// </summary>
    public static Model Table { get; } = Modeller.Make(BuildTable, new(.35f, .4f));

    /// <summary>The chair behind each member's place, half in the water.</summary>
    public static Model Chair { get; } = Modeller.Make(BuildChair);

    /// <summary>A blotter to write on, for every member.</summary>
    public static Model Blotter { get; } = Modeller.Make(BuildBlotter);
    public static Model NamePlate { get; } = Modeller.Make(BuildNamePlate);

    /// <summary>A carafe, 3.4 metres high. Good to hide behind.</summary>
    public static Model Carafe { get; } = Modeller.Make(BuildCarafe);
    public static Model Pencil { get; } = Modeller.Make(BuildPencil);
    public static Model Agenda { get; } = Modeller.Make(BuildAgenda);

    /// <summary>A splinter of the table, for particles.</summary>
    public static Model Splinter { get; } =
        Modeller.Make(() => Cube(.26f, .14f, 1.5f, Paints.WoodHigh, 0).Taper(-.1f, .1f, .7f), Shading.None);

    private static Geometry BuildTable()
    {
        const int Sectors = 32;
        // Radii of the circles between the boards. The last must stay larger than 13.6, or the
        // outer band would fold back on itself. Zero gets no points, as the middle is a single
        // face.
        float[] rings = [0, 2.2f, 5.2f, 8.2f, 11.2f, 13.6f, TableRadius];
        var table = new Geometry();
        foreach (var radius in rings.Skip(1))
            for (var i = 0; i < Sectors; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Sectors);
                // Points are stored circle by circle, 32 each, so sector i of circle n has the
                // index n × 32 + i. The faces below count on this order.
                table.Points.Add(new(sine * radius, 0, cosine * radius));
            }
        for (var ring = 0; ring + 2 < rings.Length; ring++)
        for (var i = 0; i < Sectors; i++)
        {
            // The last sector joins the first again: after 31 comes 0.
            var next = (i + 1) % Sectors;
            var inner = ring * Sectors;
            // Boards are two sectors wide and shifted from ring to ring.
            var board = Noise.Hash((i + ring) / 2, ring, 5);
            // Halving in whole numbers makes the pairs: in band 0 sectors 0 and 1 share a board,
            // in band 1 sectors 1 and 2 do, and sector 0 is left alone at the seam. The outermost
            // band is one dark border without boards.
            var color = ring == 4 ? Walnut.Times(.74f) : Walnut.Times(.90f + .22f * board);
            table.AddFace(color, inner + i, inner + Sectors + i, inner + Sectors + next, inner + next);
        }
        // The first 32 points are the circle of radius 2.2. Their order turns this face the same
        // way as the boards.
        table.AddFace(Walnut.Times(1.1f), [.. Enumerable.Range(0, Sectors)]);
        // Both radii also occur among the rings, so the brass covers the joints between bands.
        // Move them together.
        foreach (var radius in (float[])[2.2f, 11.2f])
            table.Add(Inlay(Sectors, radius));
        // At 1.5 times its size the drop reaches 1.73 from the centre and fits inside the inner
        // ring of brass.
        table.Add(Drop().Turn(0, 180, 0).Scale(1.5f));
        // The rim closes at height 0, where the boards already lie. Its faces that look up are
        // dropped, or two surfaces would coincide there.
        var rim = Lathe(
                Sectors,
                Walnut.Times(.8f),
                (TableRadius - .3f, -.55f),
                (TableRadius + .06f, -.42f),
                (TableRadius + .06f, -.05f),
                (TableRadius - .05f, .0f)
            )
            .Drop((_, normal) => normal.Y > .95f);
        table.Add(rim);
        return table.Add(Lathe(10, Walnut.Times(.6f), (2.4f, -5), (1.6f, -3.6f), (1.6f, -.5f)));
    }

    /// <summary>A ring of brass in the wood.</summary>
    private static Geometry Inlay(int sides, float radius) =>
        Lathe(
                sides,
                Color.Hex(0xC98F4A),
                (radius + .12f, .0f),
                (radius + .08f, .025f),
                (radius - .08f, .025f),
                (radius - .12f, 0)
            )
            .Drop((middle, _) => middle.AsXZ().Length() < radius * .5f);

    /// <summary>The Board's emblem: a drop that has been counted.</summary>
    private static Geometry Drop() =>
        Extrude(
                .03f,
                0,
                Color.Hex(0xC98F4A),
                new(0, 1.15f),
                new(-.34f, .45f),
                new(-.60f, -.06f),
                new(-.60f, -.40f),
                new(-.34f, -.72f),
                new(0, -.82f),
                new(.34f, -.72f),
                new(.60f, -.40f),
                new(.60f, -.06f),
                new(.34f, .45f)
            )
            .Turn(-90, 0, 0)
            .Move(0, .01f, 0);

    private static Geometry BuildChair()
    {
        // The back reaches from -.9 to 2.7, and the posts beside it go down to -2.
        var chair = Cube(2.5f, 3.6f, .32f, Walnut.Times(.72f), .08f).Move(0, .9f, 0);
        chair.Add(Cube(1.9f, 2.5f, .2f, Leather, .09f), 0, .9f, .14f);
        // Two columns and three rows of studs: the remainder picks x = -.4 or .4, the whole-number
        // half picks y = .25, .9 or 1.55.
        for (var i = 0; i < 6; i++)
            chair.AddFine(Ball(.07f, Paints.Gold, 0), (i % 2 - .5f) * .8f, .25f + i / 2 * .65f, .27f);
        foreach (var side in (float[])[-1, 1])
            chair.Add(
                Lathe(8, Walnut, (.17f, -2), (.17f, 2.7f), (.24f, 2.8f), (.12f, 3.0f), (.20f, 3.15f), (0, 3.34f)),
                side * 1.24f,
                0,
                0
            );
        // The drop is made lying flat, so it is turned back by 90 degrees to stand upright.
        return chair.Add(Drop().Turn(90, 0, 0).Scale(.42f), 0, 2.42f, .18f);
    }

    private static Geometry BuildBlotter()
    {
        var blotter = Cube(3.1f, .06f, 2.1f, Leather, .02f)
            .Move(0, .03f, 0)
            .Add(Cube(2.5f, .03f, 1.8f, Paints.Paper.Times(.92f), 0), 0, .07f, 0);
        foreach (var side in (float[])[-1, 1])
            blotter.Add(Cube(.34f, .05f, 2.1f, Leather.Times(.8f), .01f), side * 1.38f, .085f, 0);
        // Lines of writing, 1.9, 1.6 and 1.3 long in turn. Shorter ones are shifted left, so that
        // all begin near x = -1. They lie on the paper, whose top is at .085.
        for (var i = 0; i < 5; i++)
            blotter.AddFine(
                Cube(1.9f - i % 3 * .3f, .01f, .07f, Paints.Ink.Times(1.8f), 0),
                -.1f - i % 3 * .12f,
                .09f,
                -.55f + i * .26f
            );
        return blotter;
    }

    private static Geometry BuildNamePlate()
    {
        var plate = new Geometry();
        // Two sheets lean together like a tent, each tilted 28 degrees to its own side.
        foreach (var side in (float[])[-1, 1])
            plate.Add(Cube(1.7f, .74f, .05f, Paints.Paper, .01f).Turn(side * -28, 0, 0), 0, .33f, side * .17f);
        // The writing is on one side only and has that sheet's tilt. The lower line sits further
        // out, .265 instead of .175, to follow the slope.
        plate.Add(Cube(1.0f, .12f, .03f, Paints.Ink, 0).Turn(-28, 0, 0), 0, .40f, .175f);
        return plate.Add(Cube(.62f, .06f, .03f, Paints.Ink, 0).Turn(-28, 0, 0), 0, .22f, .265f);
    }

    private static Geometry BuildCarafe()
    {
        var glass = Color.Hex(0x9CC4D2);
        var carafe = Lathe(
                12,
                glass,
                (.62f, 0),
                (.86f, .12f),
                (.94f, .9f),
                (.80f, 1.7f),
                (.40f, 2.3f),
                (.36f, 2.8f),
                (.50f, 3.1f),
                (.44f, 3.1f)
            )
            .Smooth(45)
            .Gloss(1);
        // Everything below 1.5 is coloured as water, growing lighter towards the surface. The
        // collar and the stopper are added afterwards, since painting would give them the colour
        // of glass.
        carafe.Paint(
            (point, _, _) => point.Y < 1.5f ? Color.Hex(0x2F7FAE).Mix(Color.Hex(0x5FAECC), point.Y / 1.5f) : glass
        );
        carafe.Add(Lathe(12, Paints.IronHigh, (.42f, 2.36f), (.45f, 2.40f), (.41f, 2.52f)));
        return carafe.Add(Ball(.40f, glass.Times(1.04f)).Gloss(1), 0, 3.36f, 0);
    }

    private static Geometry BuildPencil()
    {
        var pencil = Lathe(6, Color.Hex(0xE0A83C), (.24f, -1.7f), (.24f, 1.5f)).Flat();
        pencil
            .Add(Lathe(6, Paints.WoodHigh, (.24f, 1.5f), (.07f, 2.1f)))
            .Add(Lathe(6, Paints.Ink, (.07f, 2.1f), (0, 2.32f)));
        pencil
            .Add(Lathe(8, Paints.IronHigh, (.25f, -2.0f), (.25f, -1.7f)))
            .Add(Lathe(8, Color.Hex(0xE88A8A), (.18f, -2.36f), (.24f, -2.28f), (.24f, -2.0f)));
        // Built upright, then laid down. The flat sides of a hexagon of .24 are .24 × cos 30° =
        // .21 from its axis, hence the lift.
        return pencil.Turn(90, 0, 0).Move(0, .21f, 0);
    }

    /// <summary>The agenda. Item one: water. Item two: any other water.</summary>
    private static Geometry BuildAgenda()
    {
        var agenda = new Geometry();
        // The sheets are turned by -9, -2, 5 and 12 degrees, and each is lighter than the one
        // below. A step of .05 equals their thickness, so they lie on each other without a gap.
        for (var i = 0; i < 4; i++)
            agenda.Add(
                Cube(2.0f, .05f, 2.7f, Paints.Paper.Times(.86f + .045f * i), 0).Turn(0, i * 7 - 9, 0),
                0,
                .03f + i * .05f,
                0
            );
        // The heading and the lines take the 12 degrees of the top sheet and lie at .21, just over
        // its surface at .205. With another number of sheets, both values must change.
        agenda.Add(Cube(1.2f, .012f, .16f, Color.Hex(0x3F7A9A), 0).Turn(0, 12, 0), -.2f, .21f, -.86f);
        for (var i = 0; i < 6; i++)
            agenda.AddFine(
                Cube(1.4f - i % 2 * .4f, .012f, .06f, Paints.Ink.Times(1.6f), 0).Turn(0, 12, 0),
                -.05f + i * .05f - i % 2 * .2f,
                .21f,
                -.45f + i * .25f
            );
        return agenda;
    }
}
