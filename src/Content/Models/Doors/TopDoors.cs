/*
 * Builds the dressing of three doorways, each as a new Geometry that its method fills and returns.
 * The methods share neither helpers nor state. In each a loop over -1 and 1 sets up the two sides,
 * and what hangs or lies above the door follows: a crown, a fan of ribs with a plug on a chain, or
 * an arch of roses. Many heights and places are sums of a start and a step, so a changed size
 * usually needs a changed step too.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>Plants and things that have grown round the doors of floors 9 to 11.</summary>
internal static class TopDoors
{
    /// <summary>Striped columns under a crown that is still let by the room.</summary>
    public static Geometry Crown()
    {
        const int Points = 7;
        var (sand, blue) = (Color.Hex(0xD9B985), Color.Hex(0x2F5FB0));

        var tomb = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            // Six rings of .4 start on the base block at .2 and end at .2 + 6 * .4 = 2.6, exactly
            // where the golden capital begins.
            for (var ring = 0; ring < 6; ring++)
                tomb.Add(
                    Lathe(8, ring % 2 == 0 ? sand : blue, (.31f, 0), (.31f, .4f)),
                    side * 1.88f,
                    .2f + ring * .4f,
                    .22f
                );
            tomb.Add(Cube(.86f, .2f, .86f, sand.Times(1.1f), .03f), side * 1.88f, .1f, .22f);
            tomb.Add(Lathe(8, Paints.Gold, (.33f, 2.6f), (.5f, 2.86f), (.5f, 2.95f)), side * 1.88f, 0, .22f);
        }
        var crown = Lathe(14, Paints.Gold, (.62f, 0), (.62f, .22f), (.55f, .22f), (.55f, 0)).Gloss(.8f);
        for (var i = 0; i < Points; i++)
        {
            var point = Lathe(4, Paints.Gold, (.14f, .2f), (0, .56f)).Add(Ball(.06f, Paints.Rose, 0), 0, .58f, 0);
            // The point first moves out to .57, between the rim's radii of .55 and .62, and then
            // turns round the crown's axis. In the other order all points would stand in one spot.
            // Seven points are about 51.4 degrees apart.
            crown.Add(point.Move(0, 0, .57f).Turn(0, i * 360f / Points, 0));
        }
        return tomb.Add(crown.Scale(.72f), 0, 2.98f, .2f);
    }

    /// <summary>Basins that run over, lit from below, and the plug. Do not pull the plug.</summary>
    public static Geometry Water()
    {
        var (copper, water) = (Color.Hex(0xC97B4A), Color.Hex(0x4FC8F0));
        var cistern = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            for (var basin = 0; basin < 3; basin++)
            {
                // The radii are .56, .44 and .32 from the lowest basin up, so that each stands
                // inside the one below.
                var radius = .56f - basin * .12f;
                var bowl = Lathe(10, copper, (radius * .4f, 0), (radius, .24f), (radius * 1.08f, .3f), (radius, .3f));
                bowl.Add(Lathe(10, water, (radius * .93f, .26f), (radius * .9f, .29f)).Glow(.7f).Gloss(1));
                cistern.Add(bowl.Smooth(30), side * 1.95f, basin * .78f, .3f);
                // Each pipe is .8 long but the basins are .78 apart, so the pieces overlap by .02
                // and look like one.
                cistern.Add(Lathe(6, copper.Times(.8f), (.12f, 0), (.12f, .8f)), side * 1.95f, basin * .78f - .2f, .3f);
                cistern.Add(
                    Cube(.14f, .5f, .03f, water, 0).Glow(.6f),
                    side * 1.95f,
                    basin * .78f + .02f,
                    .32f + radius
                );
            }
        }
        // The ribs spread like a fan, from 54 degrees at x -.4 to -54 at x .4.
        for (var rib = -2; rib <= 2; rib++)
            cistern.Add(Ball(.15f, .46f, .14f, Color.Hex(0xF6D9C6), 1).Turn(0, 0, rib * -27), rib * .2f, 3.3f, .2f);
        cistern.Add(Rope(new(.1f, 3.1f, .45f), new(1.2f, 2.5f, .5f), .25f, .025f, Paints.IronHigh));
        return cistern.Add(Lathe(8, Paints.Ink, (.1f, 0), (.14f, .16f)), 1.2f, 2.32f, .52f);
    }

    /// <summary>Roses over everything: somebody here has time for a garden.</summary>
    public static Geometry Roses()
    {
        const int Count = 15;

        var garden = new Geometry();
        var leaf = Color.Hex(0x4F9A54);
        foreach (var side in (float[])[-1, 1])
        {
            garden.Add(
                Tube(
                    5,
                    leaf.Times(.75f),
                    (new(side * 1.95f, 0, .5f), .09f),
                    (new(side * 1.6f, 1.2f, .48f), .08f),
                    (new(side * 1.75f, 2.3f, .45f), .07f),
                    (new(side * 1.0f, 3.1f, .42f), .06f),
                    (new(0, 3.3f, .42f), .05f)
                )
            );
            garden.Add(Lathe(8, Paints.Plaster, (.3f, 0), (.44f, .5f), (.48f, .5f), (.48f, .6f)), side * 2.1f, 0, .5f);
            garden.Add(Ball(.46f, .36f, .46f, leaf, 1).Flat(), side * 2.1f, .8f, .5f);
        }
        for (var i = 0; i < Count; i++)
        {
            // Spreads the roses evenly from -1.75 to 1.75 radians, with i = 7 at 0. The 1f keeps
            // the division from being done in whole numbers; Count must stay above 1, or it
            // divides by zero.
            var angle = (i / (Count - 1f) - .5f) * 3.5f;
            // Angle 0 is the top, at y 1.5 + 1.85 = 3.35. The ends come to x ±1.75 and y 1.17, a
            // little more than half an oval.
            var place = new Vector3(MathF.Sin(angle) * 1.78f, 1.5f + MathF.Cos(angle) * 1.85f, .5f);
            garden.Add(Ball(.24f, .19f, .15f, leaf.Times(.9f + .2f * (i % 2)), 0).Flat(), place);
            var rose = Ball(.13f + .04f * (i % 3), Color.Hex(i % 3 == 1 ? 0xFFD0DCu : 0xFF4F7Bu), 1).Flat();
            garden.Add(rose, place + new Vector3(.05f * (i % 2), .06f, .16f));
        }
        return garden;
    }
}
