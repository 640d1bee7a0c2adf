/*
 * Builds the dressing of four doorways, each as a single Geometry joined from tubes, boxes, balls
 * and lathed shapes. The four public builders do not depend on each other and share no changing
 * state: each starts with an empty Geometry, fills it and returns it, and Jam only serves Roots.
 * They agree on a layout with x = 0 in the middle of the door, y = 0 on the ground and larger z
 * further in front. Most pieces are made by a loop over -1 and 1, whose value multiplies x, and
 * often an angle, to mirror them.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>Plants and things that have grown round the doors of floors 1 to 4.</summary>
internal static class GroundDoors
{
    private static readonly Color Bark = Color.Hex(0x6E4A35);

    /// <summary>Giant roots, and jam with a candle in it.</summary>
    public static Geometry Roots()
    {
        var roots = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            // The root starts below the ground, at y -.05, so that no gap shows under it. Its last
            // point has x = side * -.25, past the middle, so the two roots cross above the door.
            roots.Add(
                Tube(
                    6,
                    Bark,
                    (new(side * 2.25f, -.05f, .7f), .20f),
                    (new(side * 1.72f, .75f, .5f), .17f),
                    (new(side * 1.62f, 1.75f, .42f), .14f),
                    (new(side * 1.25f, 2.75f, .42f), .13f),
                    (new(side * .5f, 3.2f, .35f), .10f),
                    (new(side * -.25f, 3.1f, .48f), .04f)
                )
            );
            roots.Add(
                Tube(
                    5,
                    Bark.Times(1.2f),
                    (new(side * 1.15f, -.05f, .75f), .11f),
                    (new(side * 1.5f, .6f, .52f), .09f),
                    (new(side * 1.15f, 1.5f, .44f), .08f),
                    (new(side * 1.7f, 2.5f, .3f), .04f)
                )
            );
            // The inner jar stands at x 1.62, z .95 and the outer one at 1.62 + .42 = 2.04, z .83,
            // a little further back.
            for (var i = 0; i < 2; i++)
                roots.Add(Jam(i == 0 ? 0xC8455Au : 0xE88A2Eu), side * (1.62f + i * .42f), 0, .95f - i * .12f);
        }
        return roots;
    }

    /// <summary>Letters that have found every gap, behind an envelope as large as a door.</summary>
    public static Geometry Post()
    {
        var post = new Geometry();
        var envelope = Cube(1.15f, .68f, .10f, Paints.Paper, .02f);
        // Each strip reaches .33 * cos 28° = .29 from its centre at .28, so the two just meet in
        // the middle as the edges of the flap.
        foreach (var side in (float[])[-1, 1])
            envelope.Add(Cube(.66f, .035f, .03f, Paints.WoodHigh, 0).Turn(0, 0, side * -28), side * .28f, .16f, .05f);
        // A lathe turns round the y axis; the quarter turn about x points it forward. It then sits
        // on the envelope's front, at half of its .10 depth.
        envelope.Add(Lathe(9, Paints.Wax, (.13f, 0), (.10f, .05f)).Turn(90, 0, 0), 0, .02f, .05f);
        post.Add(envelope.Turn(-10, 0, 0), 0, 3.36f, .3f);
        foreach (var side in (float[])[-1, 1])
        {
            // Cubes are centred on their origin, so a height of 1.5 needs y = .75 to stand on the
            // ground.
            post.Add(Cube(.62f, 1.5f, .42f, Paints.WoodLow, .02f), side * 1.85f, .75f, .2f);
            for (var row = 0; row < 4; row++)
            {
                post.Add(Cube(.52f, .27f, .04f, Paints.Ink, 0), side * 1.85f, .22f + row * .36f, .42f);
                var stack = Cube(.4f, .08f + .1f * Noise.Hash(row, (int)side), .3f, Paints.Paper, 0);
                // The stacks turn by -12, -3, 6 and 15 degrees from the lowest row up, so that
                // none lies in line with the next.
                post.Add(stack.Turn(0, row * 9 - 12, 0), side * 1.85f, .15f + row * .36f, .36f);
            }
        }
        for (var i = 0; i < 9; i++)
        {
            var paper = i % 3 == 0 ? Color.Hex(0xCFE0EC) : Paints.Paper;
            // Even sheets go left (0 * 2 - 1 = -1) and odd ones right (1 * 2 - 1 = 1), which makes
            // five on the left and four on the right.
            var side = i % 2 * 2 - 1;
            post.Add(
                Cube(.34f, .03f, .23f, paper, 0).Turn(0, i * 47, 0),
                side * (1.25f + i * .11f),
                .02f + i % 3 * .02f,
                .75f + Noise.Hash(i, 4) * .5f
            );
        }
        return post;
    }

    /// <summary>Impounded wardrobes on both sides, with a chain and a label.</summary>
    public static Geometry Wardrobes()
    {
        var yard = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            var paint = Color.Hex(side < 0 ? 0x8C5A46u : 0x6B8455u);
            // The wardrobe is built round its own foot at x = 0, so that its doors, knobs and
            // label need no side, and the later turn carries them all along.
            var wardrobe = Cube(.9f, 1.9f, .6f, paint, .04f).Move(0, .95f, 0);
            wardrobe.Add(Cube(1.04f, .14f, .72f, paint.Times(1.2f), .03f), 0, 1.92f, 0);
            foreach (var half in (float[])[-1, 1])
            {
                wardrobe.Add(Cube(.38f, 1.55f, .05f, paint.Times(1.15f), .02f), half * .21f, .95f, .31f);
                wardrobe.Add(Ball(.04f, Paints.Gold, 0), half * .06f, .95f, .36f);
            }
            wardrobe.Add(Cube(.34f, .22f, .03f, Color.Hex(0xFFE07A), 0).Turn(0, 0, 14), .1f, 1.3f, .36f);
            yard.Add(wardrobe.Turn(0, side * -8, side * 2), side * 2.02f, 0, .12f);
            // Both chains end at the same point, x = 0 and y = 3.2, and the padlock below is
            // placed there to hide the join. Move the three together.
            yard.Add(Rope(new(side * 1.5f, 2.0f, .4f), new(0, 3.2f, .45f), .12f, .045f, Paints.Iron));
        }
        var padlock = Cube(.36f, .3f, .14f, Paints.Gold, .03f);
        padlock.Add(Cube(.06f, .12f, .02f, Paints.Ink, 0), 0, -.02f, .07f);
        return yard.Add(padlock, 0, 3.2f, .5f);
    }

    /// <summary>Pipes as thick as a digger, a wheel that nobody dares to turn, and foam.</summary>
    public static Geometry Pipes()
    {
        var copper = Color.Hex(0x5FA79B);
        var pipes = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            // Both pipes end at x = 0 with the same height and radius, so they read as one arch.
            pipes.Add(
                Tube(
                    8,
                    copper,
                    (new(side * 1.85f, -.1f, .2f), .24f),
                    (new(side * 1.85f, 2.3f, .2f), .24f),
                    (new(side * 1.55f, 2.95f, .2f), .24f),
                    (new(side * .9f, 3.25f, .2f), .24f),
                    (new(0, 3.3f, .2f), .24f)
                )
            );
            foreach (var height in (float[])[.35f, 1.9f])
                pipes.Add(Lathe(8, copper.Times(1.3f), (.31f, -.07f), (.31f, .07f)), side * 1.85f, height, .2f);
            for (var i = 0; i < 4; i++)
                pipes.Add(
                    Ball(.13f + .06f * Noise.Hash(i, 2), Color.Hex(i % 2 == 0 ? 0xFFF2F8u : 0xFF9EC4u), 1),
                    side * (1.5f + i * .24f),
                    .08f,
                    .72f - i % 2 * .14f
                );
        }
        var wheel = Lathe(10, Color.Hex(0xE2603F), (.34f, 0), (.34f, .07f), (.26f, .07f), (.26f, 0)).Turn(90, 0, 0);
        // Two bars at 45 and 135 degrees make four spokes. Their length of .6 lies between the
        // rim's inner width of .52 and its outer .68, so the ends vanish in the rim.
        for (var spoke = 0; spoke < 2; spoke++)
            wheel.Add(Cube(.6f, .06f, .05f, Color.Hex(0xE2603F), 0).Turn(0, 0, 45 + spoke * 90), 0, 0, .03f);
        return pipes.Add(wheel, 0, 3.3f, .48f);
    }

    private static Geometry Jam(uint color)
    {
        // The jar stands on y = 0, which lets Roots place it on the ground. The glow is set before
        // lid and flame are added, as those have their own look.
        var jar = Lathe(8, Color.Hex(color), (.13f, 0), (.16f, .05f), (.16f, .27f), (.11f, .33f)).Smooth(40).Glow(.45f);
        jar.Add(Lathe(8, Paints.Paper, (.13f, .33f), (.13f, .39f)));
        return jar.Add(Ball(.05f, .1f, .05f, Paints.FlameHigh, 0).Glow(1), 0, .5f, 0);
    }
}
