/*
 * Shapes the throne and the furnace out of simple solids, each stored as a model in a static
 * property. BuildThrone puts dais, boiler, backrest, seat and arm rests together; BuildFurnace
 * makes the stove, and both boiler and stove take their barred fires from BuildFire. Parts are
 * built round their own origin and then moved into place, with positive Z as the front. Add
 * changes the geometry it is called on and also returns it, which is why many results are dropped.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>The throne at the head of the queue, and what keeps it warm.</summary>
[Content]
public static class BorrikFurniture
{
    /// <summary>
    /// Static initialisers run from top to bottom, so this stands above Throne, whose builder reads
    /// it in BuildDais.
    /// </summary>
    private static readonly Color Stone = Color.Hex(0x7A5850);

    /// <summary>Where he stands up from his throne, in metres on its model.</summary>
    internal static readonly Vector3 ThroneFloor = new(0, .5f, .55f);

    /// <summary>A stove, a chair and a habit. The lower edge of its dais is free for the number board.</summary>
    public static Model Throne { get; } = Modeller.Make(BuildThrone);

    /// <summary>Purrs when it is fed. Its flaps are never quite shut.</summary>
    public static Model Furnace { get; } = Modeller.Make(BuildFurnace);

    private static Geometry BuildThrone()
    {
        // The top of the dais is at .5, and that height returns in the offsets of whatever stands
        // on it.
        var throne = BuildDais().Add(BuildBoiler().Move(0, .5f, -1.62f));
        throne.Add(Arch(1.06f, 1.75f, .16f, Paints.Gold.Times(.9f)), 0, .5f, -.74f);
        // Narrower than the gold arch but deeper: its front lies at -.57 against -.66, so the
        // velvet stands out and the gold shows as a rim.
        throne.Add(Arch(.94f, 1.64f, .30f, Borrik.Velvet), 0, .5f, -.72f);
        // Buttons in rows of three, with every second row shifted by half a step. Button 4 is in
        // row 1, at x = 0 + .21 and y = 1.5 + .34 = 1.84.
        for (var i = 0; i < 7; i++)
            throne.AddFine(
                Ball(.045f, Paints.Gold, 0),
                (i % 3 - 1) * .42f + i / 3 % 2 * .21f,
                1.5f + i / 3 * .34f,
                -.56f
            );
        throne.Add(Cube(1.9f, .16f, 1.1f, QueuePosts.Iron, .03f), 0, .58f, -.05f);
        throne.Add(Blob(.96f, .10f, .56f, Borrik.Velvet.Times(1.1f), .5f, 12, 5), 0, .68f, -.05f);
        foreach (var side in Side.Both)
            throne.Add(BuildArmRest().Scale(side.Sign, 1, 1), side.Sign * 1.16f, .5f, -.08f);
        // The cushion of the arm rest ends at .5 + .88 + .08 = 1.46. At 1.44 this dome, like the
        // tea on the other arm, sinks in slightly and does not hover.
        throne.Add(
            Lathe(10, Paints.Gold, (.17f, 0), (.17f, .03f), (.14f, .10f), (.05f, .15f), (.02f, .18f)),
            1.16f,
            1.44f,
            .28f
        );
        return throne.Add(BuildTea().Move(-1.16f, 1.44f, .26f));
    }

    /// <summary>Its front slopes towards those who wait.</summary>
    private static Geometry BuildDais()
    {
        // The cut starts at the top edge at z = 1.5 and reaches the ground near 2.14. Its normal
        // leans about 52 degrees from the front, the same angle by which BorrikHall tilts the
        // number board, so change both together.
        var dais = Solid
            .Box(new(-2.5f, 0, -2.9f), new(2.5f, .5f, 2.2f))
            .CutThrough(new(0, .5f, 1.5f), new(0, .72f, .56f))
            .Bevel(.05f, 30, edge => edge.Y > .3f)
            .Paint((kind, normal, _) => Stone.Times(kind == SideKind.Bevel ? 1.25f : .86f + normal.Y * .14f));
        // A lower step that juts out at the sides and back. It ends at z = 1.3, before the slope
        // begins, and so keeps the front free.
        dais.Add(Cube(5.5f, .24f, 4.4f, Stone.Times(.8f), .04f), 0, .12f, -.9f);
        return dais.Add(Cube(1.7f, .04f, 1.1f, Borrik.Velvet.Times(.85f), 0), 0, .51f, .96f);
    }

    private static Geometry BuildBoiler()
    {
        // Each pair is a radius and a height, from the foot up to the closed top.
        var boiler = Lathe(
                12,
                QueuePosts.Iron,
                (1.0f, 0),
                (1.06f, .12f),
                (1.06f, 2.0f),
                (.84f, 2.42f),
                (.40f, 2.66f),
                (0, 2.72f)
            )
            .Smooth(35);
        boiler.Add(Lathe(12, Paints.Gold.Times(.8f), (1.09f, 1.92f), (1.11f, 1.97f), (1.09f, 2.02f)));
        foreach (var side in Side.Both)
        {
            var chimney = Lathe(
                8,
                QueuePosts.Iron.Times(1.2f),
                (.19f, 0),
                (.19f, 2.9f),
                (.28f, 2.96f),
                (.28f, 3.2f),
                (.20f, 3.2f)
            );
            // The embers lie at 3.16, just under the rim at 3.2, so they glow from inside the
            // chimney.
            chimney.Add(Lathe(8, Borrik.Ember, (.20f, 3.16f), (0, 3.17f)).Glow(.9f));
            boiler.Add(chimney, side.Sign * 1.32f, 0, 0);
            boiler.Add(BuildFire(.62f, .62f).Turn(0, side.Sign * 20, 0), side.Sign * 1.36f, .5f, .74f);
        }
        // Rim, paper and hand are put together facing forwards, each a little further out than the
        // last. Only then is the whole dial tilted back, which keeps them aligned.
        var dial = Lathe(12, Paints.Gold, (.34f, 0), (.34f, .10f)).Turn(90, 0, 0);
        dial.Add(Lathe(12, Paints.Paper, (.27f, .10f), (.27f, .11f)).Turn(90, 0, 0));
        dial.Add(Cube(.05f, .25f, .03f, Paints.Wax, 0).Turn(0, 0, -50), .07f, .05f, .13f);
        return boiler.Add(dial.Turn(-34, 0, 0), 0, 2.28f, .84f);
    }

    private static Geometry BuildArmRest()
    {
        var arm = Cube(.34f, .86f, 1.5f, QueuePosts.Iron, .04f).Move(0, .43f, .17f);
        arm.Add(Blob(.20f, .08f, .76f, Borrik.Velvet, .5f, 10, 5), 0, .88f, .17f);
        // The arm ends at .17 + .75 = .92, so a disc that starts at .91 is rooted in the iron and
        // leaves no gap.
        return arm.Add(Lathe(8, Paints.Gold, (.14f, 0), (.14f, .05f)).Turn(90, 0, 0), 0, .62f, .91f);
    }

    private static Geometry BuildTea()
    {
        // One profile gives saucer and cup: out to .15, in to .05 for the foot, then up to the
        // rim.
        var cup = Lathe(9, Paints.Paper, (.13f, 0), (.15f, .02f), (.05f, .03f), (.10f, .06f), (.11f, .16f));
        return cup.Add(Lathe(9, Color.Hex(0x8A4A22), (.10f, .155f), (0, .162f)));
    }

    /// <summary>A pot-bellied stove with a face that is only a door and two flaps.</summary>
    private static Geometry BuildFurnace()
    {
        var furnace = Lathe(
                12,
                QueuePosts.Iron,
                (.62f, .26f),
                (.86f, .5f),
                (.96f, 1.0f),
                (.84f, 1.6f),
                (.50f, 2.0f),
                (.26f, 2.08f)
            )
            .Smooth(40);
        // Starts at 2.0, below the top of the body at 2.08, so that the joint is hidden.
        furnace.Add(Lathe(8, QueuePosts.Iron.Times(1.25f), (.24f, 2.0f), (.24f, 2.9f), (.34f, 2.96f), (.34f, 3.14f)));
        furnace.Add(Lathe(12, Paints.Gold.Times(.8f), (.985f, .96f), (1.0f, 1.0f), (.98f, 1.05f)));
        furnace.Add(BuildFire(.74f, .40f).Turn(6, 0, 0), 0, .72f, .86f);
        foreach (var side in Side.Both)
        {
            furnace.Add(
                Ball(.17f, .15f, .08f, Color.Hex(0xFF8A2E), 1).Glow(1).Turn(-20, side.Sign * 22, 0),
                side.Sign * .32f,
                1.42f,
                .80f
            );
            // Takes the same tilt and turn as the glowing ball below, plus a slant that mirrors
            // with the side. Its lower edge is near 1.5 and the ball spans 1.27 to 1.57, so most
            // of the glow stays visible.
            furnace.Add(
                Cube(.42f, .12f, .16f, QueuePosts.Iron.Times(.75f), .02f).Turn(-20, side.Sign * 22, side.Sign * 12),
                side.Sign * .33f,
                1.56f,
                .80f
            );
            // Two legs on each side. They are .34 high and the body begins at .26, so they reach
            // into it.
            foreach (var depth in (float[])[-.42f, .42f])
                furnace.Add(Lathe(6, QueuePosts.Iron.Times(1.2f), (.13f, 0), (.10f, .34f)), side.Sign * .46f, 0, depth);
        }
        return furnace;
    }

    /// <summary>A fire behind bars.</summary>
    private static Geometry BuildFire(float width, float height)
    {
        // The frame is .16 larger than the fire, a border of .08 all round. Fire and bars are set
        // further forward in turn; otherwise the frame would swallow them.
        var fire = Cube(width + .16f, height + .16f, .16f, QueuePosts.Iron.Times(1.3f), .03f);
        fire.Add(
            Cube(width, height, .04f, Color.Hex(0xFF7A2E), 0)
                .Gradient(-height / 2, height / 2, Paints.FlameHigh, Color.Hex(0xFF5A1E))
                .Glow(1),
            0,
            0,
            .07f
        );
        for (var bar = -1; bar <= 1; bar++)
            fire.Add(Cube(.05f, height, .05f, Paints.Ink, 0), bar * width * .27f, 0, .11f);
        return fire;
    }

    /// <summary>A board with a round top, standing on the ground.</summary>
    private static Geometry Arch(float half, float height, float depth, Color color)
    {
        const int Steps = 9;
        var outline = new Vector2[Steps + 2];
        outline[0] = new(-half, 0);
        outline[1] = new(half, 0);
        for (var i = 0; i < Steps; i++)
        {
            // Dividing by Steps - 1 includes both ends: i = 0 gives the right shoulder, 4 the
            // crown, 8 the left shoulder. With the two foot corners first, the outline runs round
            // in one direction without crossing itself. For half 1.06 and height 1.75 the crown is
            // at about 2.41.
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / (Steps - 1));
            outline[i + 2] = new(cosine * half, height + sine * half * .62f);
        }
        return Extrude(depth, .05f, color, outline);
    }
}
