/*
 * Builds the ore lumps out of plain solids in three greys. OreModels keeps these methods as
 * delegates and calls them anew for the loose piece and for the lumps on rocks, then tints and
 * scales the result and, on rocks, drops low faces that look down. A method mostly has a local
 * function for one element, painted while it still stands upright at the origin, and then places
 * turned copies of it. Some read DetailScope.IsLow while they run, so the same method can return a
 * coarser shape. Feet reach to the origin or below it, which keeps lumps rooted in the stone.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// One lump of each ore, growing up from the stone at the origin, in greys for the ore's own colour. Each can be told
/// apart by its outline alone.
/// </summary>
internal static class OreShapes
{
    /// <summary>
    /// Three steps of brightness that the shapes share, so a change here shows on many ores at
    /// once.
    /// </summary>
    private static readonly Color Light = ColorMath.Grey(.98f);
    private static readonly Color Soft = ColorMath.Grey(.82f);
    private static readonly Color Dim = ColorMath.Grey(.60f);

    public static Geometry Discs()
    {
        var lump = Disc(.19f).Turn(10, 0, -8).Move(.03f, .04f, .02f);
        lump.AddFine(Disc(.15f).Turn(-6, 30, 14), -.16f, .02f, .1f);
        // The lower disc tops out at about .115 and this one starts at about .08, so it rests in
        // it without a gap.
        return lump.AddFine(Disc(.12f).Turn(-4, 60, -12), .0f, .13f, -.05f);

        // The tone follows the slope, so this has to run before any turn. On the .19 disc the
        // bevel's normal has a Y of about .66 and becomes Light, the flat top has 1 and becomes
        // duller, and the sides keep Soft.
        static Geometry Disc(float radius) =>
            Lathe(9, Soft, (radius, -.05f), (radius, .04f), (radius * .84f, .075f))
                .Paint(
                    (_, normal, color) =>
                        normal.Y > .9f ? Dim.Mix(Soft, .5f)
                        : normal.Y > .2f ? Light
                        : color
                );
    }

    public static Geometry Bells()
    {
        return Bell(1.1f).Turn(10, 0, -12).AddFine(Bell(.7f).Turn(-24, 0, 34), -.14f, 0, .07f);

        // Paint follows Gradient because it overrides the dim foot. Scale comes last, so the
        // heights above it are those of a bell of size 1.
        static Geometry Bell(float size) =>
            Lathe(7, Soft, (.17f, .0f), (.10f, .085f), (.125f, .19f), (.06f, .31f), (0, .36f))
                .Gradient(0, .3f, Dim, Light)
                .Paint((point, _, color) => point.Y < .01f ? Light : color)
                .Smooth(35)
                .Scale(size);
    }

    public static Geometry Prisms()
    {
        // Turning lifts one edge of the large prism's foot by about .015, less than the .033 by
        // which it reaches below the origin.
        return Prism(1.1f).Turn(4, 10, -8).AddFine(Prism(.72f).Turn(22, 30, 30), -.15f, -.01f, .03f);

        static Geometry Prism(float size) =>
            Lathe(6, Soft, (.09f, -.03f), (.14f, .08f), (.14f, .21f), (.05f, .31f))
                .Gradient(0, .3f, Dim, Light)
                .Jitter(.12f)
                .Scale(size);
    }

    public static Geometry Candles()
    {
        var lump = Candle(.085f, .38f);
        lump.Add(Candle(.075f, .25f), .13f, 0, .05f);
        return lump.AddFine(Candle(.065f, .16f), -.11f, 0, .09f);

        // The height has to stay above .0875, or the ring at .8 of it falls below the one at .07
        // and the profile folds back. Low detail swaps the flared top for a single ring.
        static Geometry Candle(float radius, float height)
        {
            (float, float)[] top = DetailScope.IsLow
                ? [(radius * 1.15f, height * .95f)]
                : [(radius * 1.3f, height * .8f), (radius * .6f, height)];
            return Lathe(5, Soft, [(radius * 1.6f, 0), (radius * .8f, .07f), .. top])
                .Gradient(0, height, Dim, Light)
                .Smooth(50);
        }
    }

    public static Geometry Bricks()
    {
        var lump = Cube(.32f, .12f, .16f, Soft, .018f).Turn(0, 12, 0).Move(0, .04f, 0);
        // Lies across the first brick, whose top is at .10. The tilt of 3 degrees dips an edge
        // just below that, so the two touch.
        lump.Add(Cube(.29f, .12f, .16f, Light, .018f).Turn(0, 78, 3), .03f, .165f, 0);
        return lump.AddFine(Cube(.26f, .11f, .14f, Dim.Mix(Soft, .4f), 0).Turn(0, -34, -12), -.15f, .03f, .14f);
    }

    public static Geometry Blobs()
    {
        var lump = Drop(.18f, .23f);
        lump.AddFine(Drop(.11f, .14f), .17f, 0, .03f);
        return lump.AddFine(Drop(.09f, .10f), -.12f, 0, .14f);

        // Makes one bead. It isn't Geometry.Drop, which removes faces.
        static Geometry Drop(float radius, float height) =>
            Lathe(
                    DetailScope.IsLow ? 6 : 7,
                    Soft,
                    (radius, 0),
                    (radius * 1.02f, height * .4f),
                    (radius * .68f, height * .84f),
                    (0, height)
                )
                .Gradient(0, height, Dim, Light)
                .Smooth(70)
                .Gloss(1);
    }

    public static Geometry Plates()
    {
        var outline = new Vector2[12];
        for (var i = 0; i < outline.Length; i++)
        {
            // Steps of 30 degrees, with the radius switching between .25 and .13, give a star of
            // six points. Both local functions below share this outline.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(cosine, sine) * (i % 2 == 0 ? .25f : .13f);
        }
        var lump = Plate().Turn(-75, 0, 0).Move(.02f, .06f, 0);
        return lump.AddFine(Plate().Scale(.66f).Turn(-20, 30, 10), -.06f, .14f, -.06f);

        // Brightens with the distance from the middle: .59 of the way to Light at the inner
        // corners, full from .22 outwards. It reads X and Y, so the plate must still be flat.
        Geometry Plate() =>
            (DetailScope.IsLow ? Star() : Extrude(.07f, 0, Soft, outline)).Paint(
                (point, _, color) => color.Mix(Light, new Vector2(point.X, point.Y).Length() / .22f)
            );

        // Sharp edges need no sides, and the star's ridges catch the light.
        Geometry Star()
        {
            const float Thickness = .05f;

            var star = new Geometry();
            star.Points.AddRange(outline.Select(static point => new Vector3(point, 0)));
            // With 12 outline points at 0 to 11, this tip gets index 12 and the rear one 13, as
            // the faces below expect.
            star.Points.Add(new(0, 0, Thickness));
            star.Points.Add(new(0, 0, -Thickness));
            for (var i = 0; i < outline.Length; i++)
            {
                var next = (i + 1) % outline.Length;
                star.AddFace(Soft, i, next, outline.Length);
                // The first two corners are swapped, so that the rear face looks backwards.
                star.AddFace(Soft, next, i, outline.Length + 1);
            }
            return star;
        }
    }

    public static Geometry Pearls()
    {
        // The bottom of the pearl comes to -.05, so it sits in the stone instead of balancing on
        // it.
        var lump = Pearl(.15f).Move(0, .10f, 0);
        return lump.AddFine(Ball(.085f, Dim, 0).Gloss(1), .18f, .05f, .06f);

        static Geometry Pearl(float radius) => Ball(radius, Dim).Gradient(-.1f, .12f, Dim, Soft).Gloss(1);
    }

    public static Geometry Cubes()
    {
        // All three cubes share the turn of 20 degrees, which keeps their sides parallel like
        // those of a grown crystal.
        var lump = Cube(.24f, .24f, .24f, Soft, .016f).Turn(0, 20, 0).Move(0, .08f, 0);
        lump.Add(Cube(.17f, .17f, .17f, Light, 0).Turn(0, 20, 0), .08f, .24f, .05f);
        return lump.AddFine(Cube(.15f, .15f, .15f, Dim, 0).Turn(0, 20, 0), -.16f, .05f, .08f);
    }

    public static Geometry Curls()
    {
        var path = new (Vector3, float)[DetailScope.IsLow ? 7 : 10];
        for (var i = 0; i < path.Length; i++)
        {
            // Runs from 0 to exactly 1, which needs a path of at least two points.
            var part = i / (path.Length - 1f);
            // The curl makes 1.4 turns. Starting at -1.2 radians puts its thick end at a height of
            // about -.008, right on the stone.
            var (sine, cosine) = MathF.SinCos(part * MathF.Tau * 1.4f - 1.2f);
            var radius = .17f * (1 - part * .84f);
            path[i] = (new(cosine * radius, sine * radius + .15f, part * .06f), .078f * (1 - part * .6f));
        }
        return Tube(5, Soft, path).Gradient(0, .32f, Dim, Light).Turn(-24, 20, 0);
    }

    /// <summary>Cut like gems by the fire that left them: four faces up, four down.</summary>
    public static Geometry Nuggets()
    {
        var lump = Nugget(1.2f).Turn(6, 20, -12);
        lump.Add(Nugget(.8f).Turn(14, 50, 38), -.16f, -.01f, .05f);
        return lump.AddFine(Nugget(.66f).Turn(-30, 10, -44), .15f, -.02f, .08f);

        // Facets are shaded by the way they look before the turn: up and towards +X is Light,
        // towards -X is Dim. The first test wins.
        static Geometry Nugget(float size) =>
            Lathe(4, Soft, (.02f, -.06f), (.17f, .12f), (.14f, .2f), (0, .36f))
                .Paint(
                    (_, normal, color) =>
                        normal.X + normal.Y > .75f ? Light
                        : normal.X < -.3f ? Dim
                        : color
                )
                .Gloss(.9f)
                .Scale(size);
    }

    public static Geometry Crescents()
    {
        const float Large = 1.3f;
        return Crescent().Scale(Large).Turn(0, 15, -20).AddFine(Crescent().Scale(.7f).Turn(0, 70, 30), -.16f, 0, .1f);

        static Geometry Crescent()
        {
            var steps = DetailScope.IsLow ? 4 : 5;
            var outline = new Vector2[steps * 2];
            for (var i = 0; i < steps; i++)
            {
                var part = i / (steps - 1f);
                // The outer edge runs from -205 to 25 degrees through the bottom, and the inner
                // edge runs back from 2 to -182. Opposite directions make one closed outline; with
                // the same direction it would cross itself.
                var (outerSine, outerCosine) = MathF.SinCos((-205 + part * 230) * MathF.PI / 180);
                var (innerSine, innerCosine) = MathF.SinCos((2 - part * 184) * MathF.PI / 180);
                outline[i] = new(outerCosine * .21f, outerSine * .21f + .17f);
                outline[steps + i] = new(innerCosine * .13f, innerSine * .13f + .22f);
            }
            return Extrude(.11f, 0, Soft, outline).Gradient(0, .35f, Dim, Light);
        }
    }

    /// <summary>A coin with a hole, on its edge.</summary>
    public static Geometry Coin()
    {
        // Nobody looks into such a small hole.
        var (sides, inner) = DetailScope.IsLow ? (6, 2) : (11, -1);
        (float Radius, float Depth)[] ring = [(.22f, -.05f), (.22f, .05f), (.075f, .04f), (.075f, -.04f)];
        // Each side adds four points, so point k of side i has index i * 4 + k.
        var coin = new Geometry();
        for (var i = 0; i < sides; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / sides);
            foreach (var (radius, depth) in ring)
                coin.Points.Add(new(cosine * radius, sine * radius + .17f, depth));
        }
        for (var i = 0; i < sides; i++)
        {
            var here = i * ring.Length;
            // The remainder joins the last side to the first: with 11 sides, side 10 leads back to
            // 0.
            var after = (i + 1) % sides * ring.Length;
            for (var k = 0; k < ring.Length; k++)
            {
                var next = (k + 1) % ring.Length;
                // Strip 2 is the wall of the hole, left out at low detail. The -1 of high detail
                // matches no strip.
                if (k == inner)
                    continue;
                coin.AddFace(k == 0 ? Light : Soft, here + k, after + k, after + next, here + next);
            }
        }
        return coin.Turn(0, 25, -10);
    }
}
