/*
 * Builds the shapes of the relic parts in code, from lathed profiles, balls, cubes, tubes and
 * extruded outlines. RelicList hands these methods to its Part helper, which adds a glow and gives
 * each part its place. Add changes the geometry it is called on and also returns it, so it works
 * both as a statement and in a chain. Parts fit together only through their sizes here and their
 * places in RelicList, so a change to one calls for a look at the other. Fronts face +z.
 */
using static Kits.Shape;

namespace Torvik.Content.Relics;

/// <summary>The parts of all relics, each round its own middle.</summary>
public static class RelicModels
{
    private static readonly Color China = Color.Hex(0x6FA8D8);
    /// <summary>
    /// Found in five of the six relics, all but the bill; a change here shows in each of them.
    /// </summary>
    private static readonly Color Brass = Color.Hex(0xE0A83C);
    private static readonly Color Iron = Color.Hex(0x9AA6C0);
    private static readonly Color Leather = Color.Hex(0xA05A34);
    private static readonly Color Rubber = Color.Hex(0x6E4A38);
    /// <summary>
    /// Also colours the laces of the boot and the face of the clock.
    /// </summary>
    private static readonly Color Receipt = Color.Hex(0xF6ECD2);
    private static readonly Color Straw = Color.Hex(0xF2CC78);
    private static readonly Color Walnut = Color.Hex(0x9A5B33);

    internal static Geometry TeapotBody()
    {
        // Profile points are pairs of radius and height, here from the foot up to the rim.
        var pot = Lathe(12, China, (.14f, -.24f), (.26f, -.16f), (.31f, 0), (.25f, .16f), (.15f, .22f)).Smooth(50);
        // The white band is .005 wider than the belly at its widest (.31); at the same radius the
        // two surfaces would fight.
        pot.Add(Lathe(12, Color.White, (.315f, -.02f), (.315f, .05f)).Smooth(50));
        // Five dots, 72 degrees apart, make a full round. Each is moved out first and turned
        // afterwards, which carries it round the pot; the other way about, all would end up in
        // front.
        for (var i = 0; i < 5; i++)
            pot.AddFine(Ball(.05f, .05f, .03f, Color.Hex(0xE86A7E), 0).Move(0, .02f, .3f).Turn(0, i * 72, 0));
        return pot.Gloss(.8f);
    }

    /// <summary>
    /// The lower edge, .17 wide, laps over the rim of the pot, which is .15.
    /// </summary>
    internal static Geometry TeapotLid() =>
        Lathe(12, China.Times(1.1f), (.17f, -.06f), (.14f, 0), (.04f, .05f))
            .Smooth(50)
            .Add(Ball(.05f, Brass, 1), 0, .09f, 0)
            .Gloss(.8f);

    /// <summary>
    /// The thick end lies at x = -.13. With the place of .36 from RelicList that is .23, inside the
    /// belly, which hides the seam.
    /// </summary>
    internal static Geometry TeapotSpout() =>
        Tube(7, China, (new(-.13f, -.1f, 0), .08f), (new(.02f, -.04f, 0), .055f), (new(.12f, .12f, 0), .04f))
            .Gloss(.8f);

    internal static Geometry TeapotHandle() =>
        Tube(
                6,
                China.Times(.85f),
                (new(.08f, .13f, 0), .035f),
                (new(-.09f, .1f, 0), .04f),
                (new(-.11f, -.06f, 0), .04f),
                (new(.05f, -.14f, 0), .03f)
            )
            .Gloss(.8f);

    internal static Geometry HenBody() =>
        Blob(.23f, .19f, .27f, Brass, .88f, 11, 7)
            .Add(Ball(.06f, .11f, .15f, Brass.Times(.85f), 1), -.21f, .02f, -.02f)
            .Add(Ball(.06f, .11f, .15f, Brass.Times(.85f), 1), .21f, .02f, -.02f)
            .Gloss(.9f);

    internal static Geometry HenHead()
    {
        var head = Blob(.11f, .15f, .11f, Brass.Times(1.08f), .9f, 9, 6);
        // A lathe with four sides makes a pyramid. Turning it by 90 degrees would point it
        // straight ahead; the 6 more let the beak dip.
        head.Add(Lathe(4, Brass.Times(.7f), (.045f, 0), (0, .11f)).Turn(96, 0, 0), 0, .02f, .09f);
        for (var i = 0; i < 3; i++)
            head.Add(Ball(.024f, .05f, .04f, Color.Hex(0xC8455A), 0), 0, .16f, -.06f + i * .055f);
        return head.Gloss(.9f);
    }

    internal static Geometry HenTail()
    {
        var tail = new Geometry();
        // Three feathers, fanned by -28, 0 and 28 degrees and leaning back, away from the head.
        for (var i = -1; i <= 1; i++)
            tail.Add(
                Extrude(
                        .05f,
                        .01f,
                        Brass.Times(.9f),
                        new(-.05f, -.1f),
                        new(.05f, -.1f),
                        new(.06f, .13f),
                        new(-.06f, .13f)
                    )
                    .Turn(-34, 0, i * 28)
            );
        return tail.Gloss(.9f);
    }

    internal static Geometry HenNest()
    {
        var nest = Lathe(10, Straw.Times(.6f), (.2f, -.08f), (.3f, .02f), (.27f, .08f), (.18f, .02f));
        // Stalks of straw: without them the player would take the nest for a stone.
        for (var i = 0; i < 20; i++)
        {
            // Shade, tilt and height follow from the remainders of i, so the nest looks untidy but
            // is the same each time. Stalk 5 is darker, tilted by 14 degrees, raised by .07 and
            // turned to 90 degrees.
            var stalk = Cube(.24f, .03f, .03f, Straw.Times(i % 2 == 0 ? 1 : .85f), 0).Turn(0, 15, i % 3 * 14 - 14);
            nest.Add(stalk.Move(0, i % 2 * .07f, .28f).Turn(0, i * 18, 0));
        }
        // The egg lies about .24 from the middle, just within the rim at .27.
        return nest.Add(Ball(.08f, .1f, .08f, Color.White, 1), .2f, .1f, .14f);
    }

    internal static Geometry KeyRing()
    {
        var ring = new Geometry();
        // Ten blocks at 36 degrees close the ring: at a radius of .17 each has to span 2 × .17 ×
        // tan 18°, about .11, which is its length. Another count needs another angle and length.
        for (var i = 0; i < 10; i++)
            ring.Add(Cube(.11f, .07f, .07f, Iron, .015f).Move(0, .17f, 0).Turn(0, 0, i * 36));
        return ring.Gloss(.7f);
    }

    internal static Geometry KeyCollar() =>
        Lathe(8, Brass, (.05f, -.07f), (.085f, -.04f), (.06f, 0), (.085f, .04f), (.05f, .07f)).Gloss(.8f);

    internal static Geometry KeyShaft() => Lathe(8, Iron, (.045f, -.16f), (.045f, .16f)).Gloss(.7f);

    /// <summary>
    /// At its place of x = .12 the tooth begins at .02, within the shaft's radius of .045, so it
    /// seems to grow out of it.
    /// </summary>
    internal static Geometry KeyTooth() => Cube(.2f, .07f, .06f, Iron.Times(.95f), .012f).Gloss(.7f);

    /// <summary>
    /// The post is shifted by -.12, which cancels the tip's place of x = .12 and brings it under
    /// the shaft.
    /// </summary>
    internal static Geometry KeyTip() =>
        Cube(.24f, .09f, .06f, Iron.Times(.9f), .012f)
            .Add(Lathe(8, Iron, (.05f, -.1f), (.05f, .05f)), -.12f, 0, 0)
            .Gloss(.7f);

    /// <summary>The sole of a boot, with the nails that held the rest.</summary>
    internal static Geometry BootSole()
    {
        // Seen from above, with the heel at -.3 and the toe at .3. The turn by 90 degrees below
        // lays the outline flat, so its y becomes z.
        Vector2[] outline =
        [
            new(.075f, -.04f),
            new(.13f, .13f),
            new(.115f, .24f),
            new(.04f, .3f),
            new(-.05f, .28f),
            new(-.12f, .16f),
            new(-.08f, -.04f),
            new(-.1f, -.21f),
            new(-.07f, -.3f),
            new(.07f, -.3f),
            new(.1f, -.21f),
        ];
        var sole = Extrude(.06f, .012f, Rubber, outline).Turn(90, 0, 0);
        // The same outline drawn in to 84 percent leaves a border of rubber. ConvertAll fills a
        // new array, so the outline itself stays as it is.
        var inside = Extrude(.02f, 0, Leather.Times(1.2f), Array.ConvertAll(outline, static point => point * .84f));
        sole.Add(inside.Turn(90, 0, 0), 0, .03f, 0);
        sole.Add(Cube(.18f, .09f, .17f, Rubber.Times(.8f), .02f), 0, -.05f, -.2f);
        foreach (
            var (x, z) in ((float, float)[])[(-.05f, -.19f), (.05f, -.19f), (-.06f, .13f), (.07f, .13f), (.02f, .22f)]
        )
            sole.Add(Ball(.015f, Brass, 0), x, .042f, z);
        return sole;
    }

    internal static Geometry BootFoot()
    {
        var foot = Blob(.14f, .12f, .28f, Leather, .7f, 10, 6);
        // The toe cap is a trifle slimmer than the foot but reaches .15 + .14 = .29, past the
        // foot's .28, so it comes out towards the tip.
        foot.Add(Blob(.138f, .118f, .14f, Leather.Times(.7f), .7f, 10, 6), 0, 0, .15f);
        // The laces turn by -16, 16 and -16 degrees, a zigzag lying just above the top of the foot
        // at .12.
        for (var i = 0; i < 3; i++)
            foot.Add(Cube(.16f, .02f, .024f, Receipt, 0).Turn(0, i % 2 * 32 - 16, 0), 0, .122f, -.06f + i * .05f);
        return foot;
    }

    internal static Geometry BootShaft()
    {
        var shaft = Lathe(10, Leather.Times(1.05f), (.13f, -.2f), (.15f, .12f), (.17f, .2f), (.13f, .19f)).Smooth(40);
        shaft.Add(Lathe(10, Leather.Times(.7f), (.155f, .02f), (.158f, .08f)));
        shaft.Add(Lathe(10, Rubber.Times(.5f), (.12f, .18f), (.12f, .196f)));
        // Only the buckle gets the gloss, because it is applied before the buckle joins the dull
        // leather.
        return shaft.Add(Cube(.09f, .08f, .03f, Brass, .01f).Gloss(.8f), 0, .05f, .16f);
    }

    /// <param name="number">The strip's number from the top; the first has a drawing, the last a seal.</param>
    internal static Geometry BillStrip(int number)
    {
        // Even strips lean by -4 degrees and odd ones by 4, and odd ones are darker, so the bill
        // looks folded.
        var strip = Cube(.42f, .15f, .025f, Receipt.Times(number % 2 == 0 ? 1 : .94f), 0)
            .Turn(number % 2 * 8 - 4, 0, 0);
        if (number == 0)
            return strip
                .Add(Ball(.05f, .055f, .015f, Color.Hex(0x5A3A5E), 1), 0, .01f, .02f)
                .Add(Cube(.1f, .02f, .02f, Color.Hex(0xE0B045), 0), 0, .055f, .025f);
        if (number == 4)
            return strip.Add(Lathe(9, Color.Hex(0xC8455A), (.06f, 0), (.055f, .03f)).Turn(90, 0, 0), .08f, -.01f, .01f);
        // Strips 1 to 3 get here, with two lines of writing, .3 and .22 long.
        for (var line = 0; line < 2; line++)
            strip.Add(Cube(.3f - line * .08f, .014f, .012f, Color.Hex(0x5A5F78), 0), -.02f, .03f - line * .055f, .02f);
        return strip;
    }

    /// <summary>
    /// The dark square is the bird's opening: .56 + .15 = .71 in the whole clock, close to the
    /// bird's .73.
    /// </summary>
    internal static Geometry ClockCase() =>
        Cube(.36f, .42f, .2f, Walnut, .02f)
            .Add(Cube(.42f, .05f, .24f, Walnut.Times(.75f), .012f), 0, -.2f, 0)
            .Add(Cube(.13f, .13f, .02f, Walnut.Times(.5f), 0), 0, .15f, .1f);

    internal static Geometry ClockRoof()
    {
        var roof = new Geometry();
        // Each slab reaches .165 × cos 34°, about .137, towards the middle but is shifted by only
        // .125, so the two overlap at the ridge.
        foreach (var side in (int[])[-1, 1])
            roof.Add(Cube(.33f, .05f, .3f, Color.Hex(0x3F9E8C), .012f).Turn(0, 0, side * -34), side * .125f, 0, 0);
        return roof.Add(Ball(.04f, Brass, 1).Gloss(.8f), 0, .12f, .1f);
    }

    /// <summary>The dial of a clock. Nobody has ever seen another time on it.</summary>
    internal static Geometry ClockDial()
    {
        // Five hours of 30 degrees each, negative for clockwise.
        const int Five = -150;

        var dial = Lathe(14, Brass, (.145f, -.02f), (.145f, .01f), (.12f, .02f)).Turn(90, 0, 0).Gloss(.8f);
        dial.Add(Lathe(14, Receipt, (.118f, .022f), (0, .024f)).Turn(90, 0, 0));
        dial.Add(Cube(.018f, .1f, .012f, Color.Hex(0x3A2A4E), 0), 0, .045f, .03f);
        // The hand is moved up before it is turned, so it swings round the middle of the dial and
        // not round its own.
        return dial.Add(Cube(.024f, .075f, .012f, Color.Hex(0xC8455A), 0).Move(0, .034f, .034f).Turn(0, 0, Five));
    }

    internal static Geometry ClockBird() =>
        Blob(.05f, .05f, .07f, Color.Hex(0xFFD05A), .9f, 8, 5)
            .Add(Ball(.04f, Color.Hex(0xFFD05A), 1), 0, .05f, .045f)
            .Add(Lathe(4, Color.Hex(0xE8743A), (.018f, 0), (0, .05f)).Turn(90, 0, 0), 0, .05f, .08f);

    /// <summary>
    /// The disc spans x from -.015 to .135 in the clock and so clears the weight, which ends at
    /// -.05.
    /// </summary>
    internal static Geometry ClockPendulum() =>
        Cube(.02f, .26f, .02f, Brass, 0)
            .Add(Lathe(12, Brass, (.075f, -.012f), (.075f, .012f), (0, .02f)).Turn(90, 0, 0), 0, -.12f, 0)
            .Gloss(.8f);

    /// <summary>The weight of a clock: a fir cone.</summary>
    internal static Geometry ClockWeight() =>
        Lathe(7, Iron, (0, -.17f), (.045f, -.1f), (.05f, -.04f), (.02f, .02f))
            .Add(Cube(.012f, .16f, .012f, Iron.Times(.8f), 0), 0, .09f, 0)
            .Gloss(.6f);
}
