/*
 * Builds the dressing of four more doorways, each as a single Geometry with its heavy pieces left
 * and right and a centrepiece above the door. The public builders are independent and keep nothing
 * between calls; Mitten only serves Ice. Each loops over -1 and 1 and multiplies x by it, while
 * the centrepiece is mostly added once, after the loop. Pieces with several parts, such as a
 * drawer, a boiler or the dial, are first built round their own origin and then placed whole.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>Things that have grown round the doors of floors 5 to 8.</summary>
internal static class MiddleDoors
{
    /// <summary>Filing cabinets, laced up with red tape.</summary>
    public static Geometry Cabinets()
    {
        var tape = Color.Hex(0xD8324A);
        var cabinets = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            for (var row = 0; row < 5; row++)
            {
                // One drawer on each side stands open: row 3 on the left, row 1 on the right. It
                // comes forward from z .12 to .42, and only then are its papers added.
                var isOpen = row == (side < 0 ? 3 : 1);
                var drawer = Cube(.78f, .46f, .62f, Color.Hex(0x8E8F7C).Times(.92f + .12f * (row % 2)), .03f);
                drawer.Add(Cube(.3f, .12f, .02f, Paints.Paper, 0), 0, .09f, .32f);
                drawer.Add(Cube(.22f, .05f, .07f, Paints.Gold, 0), 0, -.08f, .33f);
                if (isOpen)
                    drawer.Add(Cube(.6f, .16f, .4f, Paints.Paper, 0), 0, .25f, .04f);
                // Rows are .48 apart and drawers .46 high, which leaves a gap of .02. Row 0 has
                // its centre at .24 and so its bottom just above the ground.
                cabinets.Add(drawer, side * 1.95f, .24f + row * .48f, isOpen ? .42f : .12f);
            }
            // The upper tape runs on to x = side * -.3, beyond the middle, so that the two cross
            // under the bow.
            cabinets.Add(Bar(new(side * 1.6f, 2.5f, .5f), new(side * -.3f, 3.2f, .45f), .05f, tape, 4));
            cabinets.Add(Bar(new(side * 2.35f, .4f, .5f), new(side * 1.5f, 2.1f, .5f), .05f, tape, 4));
            cabinets.Add(Ball(.26f, .13f, .08f, tape, 1).Turn(0, 0, side * 24), side * .24f, 3.24f, .52f);
        }
        return cabinets.Add(Ball(.09f, tape.Times(1.2f), 0), 0, 3.22f, .58f);
    }

    /// <summary>Two furnaces with their chimneys, glowing through the bars.</summary>
    public static Geometry Boilers()
    {
        var iron = Color.Hex(0x4A4450);
        var boilers = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            var boiler = Lathe(10, iron, (.50f, 0), (.54f, .1f), (.54f, 1.5f), (.36f, 1.82f), (.17f, 1.9f)).Smooth(35);
            // The chimney starts at 1.85, inside the body that ends at 1.9, so no gap opens
            // between them. It is added after Smooth, which therefore works on the body alone.
            boiler.Add(Lathe(8, iron.Times(1.25f), (.17f, 1.85f), (.17f, 3.15f), (.25f, 3.2f), (.25f, 3.36f)));
            foreach (var height in (float[])[.2f, 1.42f])
                boiler.Add(Lathe(10, Paints.Gold.Times(.75f), (.575f, height - .05f), (.575f, height + .05f)));
            boiler.Add(Cube(.52f, .48f, .1f, Color.Hex(0xFF7A2E), 0).Glow(1), 0, .78f, .5f);
            // The bars stand at x -.16, 0 and .16, in front of the glowing plate, so that its
            // light shows between them.
            for (var bar = -1; bar <= 1; bar++)
                boiler.Add(Cube(.06f, .56f, .06f, Paints.Ink, 0), bar * .16f, .78f, .57f);
            boilers.Add(boiler, side * 2.0f, 0, .1f);
        }
        var dial = Lathe(12, Paints.Gold, (.36f, 0), (.36f, .08f)).Turn(90, 0, 0);
        dial.Add(Lathe(12, Paints.Paper, (.29f, .08f), (.29f, .09f)).Turn(90, 0, 0));
        // The needle's z of .11 keeps it before the paper, whose front is at .09 once the dial
        // faces forward.
        dial.Add(Cube(.05f, .27f, .03f, Paints.Wax, 0).Turn(0, 0, -50), .07f, .05f, .11f);
        return boilers.Add(dial, 0, 3.3f, .36f);
    }

    /// <summary>Ice at its foot, icicles over the way in, and somebody's mittens.</summary>
    public static Geometry Ice()
    {
        var (low, high) = (Color.Hex(0x6FA9DC), Color.Hex(0xDDF6FF));
        var ice = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            // The seeds do not depend on the side: both sides get the same crystals, and only
            // their places are mirrored.
            ice.Add(Crystal(.34f, 1.9f, low, high, seed: 2).Gloss(1), side * 1.85f, 0, .3f);
            ice.Add(Crystal(.24f, 1.1f, low, high, seed: 4).Gloss(1), side * 2.3f, 0, .5f);
            ice.Add(Crystal(.18f, .7f, low, high, seed: 6).Gloss(1), side * 1.6f, 0, .75f);
            ice.Add(Blob(.62f, .17f, .44f, Color.Hex(0xF4FBFF)), side * .95f, 3.05f, .02f);
            for (var i = 0; i < 3; i++)
            {
                var length = .28f + .22f * Noise.Hash(i, (int)side, 2);
                // The profile begins with radius 0 at -length and widens to .06 at 0, so the
                // icicle hangs from y 2.42 with its tip down, whatever its length.
                ice.Add(Lathe(5, high, (0, -length), (.06f, 0)).Glow(.2f), side * (.25f + i * .3f), 2.42f, .3f);
            }
            ice.Add(Mitten(side), side * .34f, 3.2f, .5f);
        }
        return ice.Add(Blob(.7f, .2f, .46f, Color.Hex(0xF4FBFF)), 0, 3.18f, 0);
    }

    /// <summary>Columns of coins behind velvet, and the great scales.</summary>
    public static Geometry Coins()
    {
        var velvet = Color.Hex(0x8E3A70);
        var house = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            for (var coin = 0; coin < 9; coin++)
            {
                var gold = Paints.Gold.Times(.84f + .16f * (coin % 2));
                var disc = Lathe(10, gold, (.36f, 0), (.36f, .19f)).Gloss(.7f);
                // Coins are .19 thick and .2 apart, so nine reach 8 * .2 + .19 = 1.79. The
                // sideways shift is not multiplied by side: both columns sway the same way.
                house.Add(disc, side * 1.92f + .05f * Noise.Hash(coin, 3), coin * .2f, .35f);
            }
            house.Add(Lathe(10, Paints.Gold, (.3f, 0), (.3f, .12f)), side * 2.45f, 0, .6f);
            house.Add(
                Tube(
                    6,
                    velvet,
                    (new(side * .1f, 3.05f, .42f), .12f),
                    (new(side * .75f, 2.62f, .5f), .2f),
                    (new(side * 1.35f, 2.55f, .48f), .16f),
                    (new(side * 1.52f, 1.7f, .46f), .12f),
                    (new(side * 1.48f, .9f, .46f), .17f)
                )
            );
            house.Add(Bar(new(side * .82f, 3.78f, .1f), new(side * .82f, 3.45f, .1f), .015f, Paints.Gold, 4));
            house.Add(Lathe(9, Paints.Gold, (.05f, 0), (.3f, .1f), (.27f, .1f)), side * .82f, 3.36f, .1f);
        }
        house.Add(Bar(new(-.85f, 3.78f, .1f), new(.85f, 3.78f, .1f), .045f, Paints.Gold));
        // Heights from 3.05 to 4 are already in the profile, hence y = 0 here. The post passes
        // through the beam at 3.78.
        return house.Add(Lathe(6, Paints.Gold, (.12f, 3.05f), (.05f, 3.2f), (.05f, 3.85f), (0, 4)), 0, 0, .1f);
    }

    /// <summary>
    /// Expects -1 or 1. The thumb sits at side * -.15, towards the middle of the door, and the last
    /// turn tilts palm, thumb and cuff together.
    /// </summary>
    private static Geometry Mitten(float side)
    {
        var mitten = Blob(.15f, .2f, .08f, Color.Hex(0xE2603F));
        mitten.Add(Blob(.06f, .1f, .06f, Color.Hex(0xE2603F)).Turn(0, 0, side * 40), side * -.15f, .02f, 0);
        return mitten.Add(Cube(.26f, .1f, .17f, Paints.Paper, .02f), 0, -.2f, 0).Turn(0, 0, side * -12);
    }
}
