/*
 * Builds the mesh of the Landlady's head and, separately, that of her lower jaw, so that the jaw
 * can open on its own joint. Build joins the skull and hair, then makes one half with eye, horn
 * and ear for each side and mirrors it across x. Y points up and z towards the snout. Shape calls
 * such as Add, Turn, Move and Paint change the geometry they are called on, so their order counts
 * throughout.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// The Landlady's head, built round the neck's joint: lids that have seen every excuse, hair that took an hour.
/// </summary>
internal static class AshworthHead
{
    private static readonly Color Hair = Color.Hex(0xDCD2EA);
    private static readonly Color EyeShadow = Color.Hex(0x9A78C4);
    /// <summary>
    /// Colours both the tusks on the jaw and the drops on the ears.
    /// </summary>
    private static readonly Color Pearl = Color.Hex(0xFFF3E0);

    public static Geometry Build()
    {
        var head = BuildSkull().Add(BuildHair());
        // Each side needs a half of its own, because placing and mirroring change it in place.
        foreach (var side in Side.Both)
        {
            // The eye is modelled round its own origin and has to be placed before horn and ear
            // join it, as those are already in head coordinates.
            var half = BuildEye().Scale(1.12f).Turn(-14, 15, 0).Move(.285f, .61f, .42f);
            half.Add(BuildHorn()).Add(BuildEar());
            half.Add(Ball(.10f, .055f, .13f, Ashworth.Scales.Times(1.06f)).Turn(-16, -24, 0), .165f, .55f, 1.00f)
                .Add(Ball(.055f, .028f, .045f, Paints.Ink, 0), .185f, .575f, 1.10f)
                .AddFine(Ball(.125f, .09f, .05f, Color.Hex(0xE0685E)).Turn(0, 58, 0), .385f, .375f, .37f);
            half.AddFine(
                Tube(
                    4,
                    Ashworth.Scales.Times(.45f),
                    (new(.30f, .275f, .62f), .010f),
                    (new(.375f, .285f, .46f), .018f),
                    (new(.455f, .37f, .30f), .010f)
                )
            );
            head.Add(half.Scale(side.Sign, 1, 1));
        }
        return head;
    }

    /// <summary>The lower jaw. Hangs on <see cref="J.Jaw"/>.</summary>
    public static Geometry Jaw()
    {
        var jaw = Loft.Along(
            10,
            Ashworth.Belly,
            (new(0, .24f, .02f), .22f, .12f),
            (new(0, .20f, .16f), .37f, .13f),
            (new(0, .175f, .50f), .285f, .11f),
            (new(0, .195f, .86f), .285f, .10f),
            (new(0, .225f, 1.02f), .20f, .06f),
            (new(0, .235f, 1.07f), .08f, .02f)
        );
        // Leaves the belly colour only where the surface faces clearly down. This comes before
        // tongue and tusks are added, or they would be painted over too.
        jaw.Paint((point, normal, color) => normal.Y > -.35f ? Ashworth.Scales.Times(.85f) : color);
        jaw.Add(Ball(.15f, .04f, .34f, Color.Hex(0xE8809A), 1), 0, .235f, .58f);
        foreach (var side in Side.Both)
            jaw.Add(Lathe(5, Pearl, (.042f, 0), (0, .15f)).Turn(4, 0, side.Sign * -8), side.Sign * .245f, .23f, .84f);
        return jaw;
    }

    private static Geometry BuildSkull()
    {
        // Each row is a centre and two radii, from the back of the head to the snout. The width
        // shrinks to .29 at z = .82 and grows again to .335, which flares the muzzle.
        var skull = Loft.Along(
            14,
            Ashworth.Scales,
            (new(0, .50f, -.46f), .12f, .10f),
            (new(0, .50f, -.38f), .34f, .30f),
            (new(0, .52f, -.12f), .50f, .42f),
            (new(0, .53f, .16f), .51f, .41f),
            (new(0, .49f, .40f), .40f, .32f),
            (new(0, .42f, .60f), .30f, .22f),
            (new(0, .40f, .82f), .29f, .18f),
            (new(0, .42f, 1.02f), .335f, .18f),
            (new(0, .42f, 1.14f), .26f, .13f),
            (new(0, .41f, 1.19f), .10f, .05f)
        );
        return skull.Gradient(.2f, .9f, Ashworth.Scales.Times(.86f), Ashworth.Scales.Times(1.12f)).Smooth(60);
    }

    private static Geometry BuildEye()
    {
        var eye = Ball(.165f, .175f, .11f, Color.Hex(0xFFF6E4));
        // Each layer reaches a little further forward than the last: white to .11, iris to .13,
        // pupil to .152, glint to .154. Keep that order, or one hides another.
        eye.Add(Ball(.112f, .125f, .05f, Color.Hex(0xFFC24A)).Glow(.5f), -.02f, -.015f, .080f);
        eye.Add(Ball(.050f, .100f, .03f, Paints.Ink, 0), -.022f, -.015f, .122f);
        eye.AddFine(Ball(.028f, .03f, .014f, Color.White, 0).Glow(.8f), .022f, .035f, .140f);
        // A shell slightly larger than the eye, cut off below .055 to leave the upper lid. It is
        // tilted after the cut, so the edge slants with it.
        var lid = Ball(.185f, .185f, .140f, EyeShadow).Drop((middle, _) => middle.Y < .055f);
        eye.Add(lid.Turn(4, 0, -9), 0, -.005f, 0);
        // A brow that goes up when somebody says "but".
        eye.Add(
            Tube(
                5,
                Hair.Times(.9f),
                (new(-.17f, .20f, .06f), .02f),
                (new(0, .27f, .08f), .042f),
                (new(.19f, .22f, 0), .012f)
            )
        );
        for (var i = 0; i < 3; i++)
            eye.AddFine(
                Lathe(4, Paints.Ink, (.020f, 0), (0, .16f)).Turn(0, 0, -(44 + i * 20)),
                .14f,
                .075f - i * .025f,
                .06f
            );
        return eye;
    }

    private static Geometry BuildHorn()
    {
        var horn = Tube(
            8,
            Ashworth.Horn,
            (new(.28f, .72f, -.16f), .150f),
            (new(.42f, 1.02f, -.30f), .140f),
            (new(.64f, 1.16f, -.52f), .115f),
            (new(.90f, 1.28f, -.62f), .085f),
            (new(1.10f, 1.50f, -.58f), .050f),
            (new(1.16f, 1.76f, -.46f), .006f)
        );
        var ring = Tube(8, Paints.Gold, (new(.62f, 1.15f, -.50f), .135f), (new(.70f, 1.185f, -.54f), .128f));
        // The gradient goes on before the ring is added, so the gold keeps its colour.
        return horn.Gradient(.8f, 1.7f, Ashworth.Horn.Times(.80f), Ashworth.Horn).Add(ring);
    }

    private static Geometry BuildEar()
    {
        var ear = Extrude(
            .05f,
            .015f,
            Ashworth.Scales,
            new(0, -.10f),
            new(.28f, -.20f),
            new(.27f, -.05f),
            new(.42f, .02f),
            new(.30f, .11f),
            new(.36f, .27f),
            new(0, .14f)
        );
        // Tints the front face more strongly towards the tip, from nothing at x = 0 to about .59
        // at .42. It relies on the flat outline's own axes and so must precede the turn below.
        ear.Paint((point, normal, color) => normal.Z > .8f ? color.Mix(Ashworth.Belly, 1.4f * point.X) : color);
        ear.Turn(0, 34, 0).Move(.46f, .46f, -.10f);
        return ear.Add(Ball(.075f, Pearl, 1).Gloss(1), .60f, .20f, -.16f);
    }

    /// <summary>Hair set in rolls, with a bun on top that holds the pen.</summary>
    private static Geometry BuildHair()
    {
        var hair = Blob(.44f, .26f, .42f, Hair.Times(.9f), .85f, 12, 6).Move(0, .74f, -.14f);
        for (var i = 0; i < 7; i++)
        {
            // Seven rolls fan out from the middle one, i = 3, at the front. A step of .62 radians
            // is about 35 degrees, the same as the turn below, so each roll faces outwards.
            var (sine, cosine) = MathF.SinCos((i - 3) * .62f);
            var roll = Blob(.155f, .135f, .17f, Hair.Times(i % 2 == 0 ? 1.06f : .97f), .95f, 8, 4);
            // The rolls sink towards the back, from .84 in front to .735 at the ends.
            hair.Add(roll.Turn(0, (i - 3) * 35, 0), sine * .37f, .84f - MathF.Abs(i - 3) * .035f, cosine * .30f - .12f);
        }
        hair.Add(Ball(.32f, .27f, .31f, Hair.Times(1.05f)), 0, 1.14f, -.24f);
        hair.Add(Lathe(10, Color.Hex(0x6A4A8E), (.23f, -.04f), (.275f, 0), (.23f, .04f)), 0, .98f, -.22f);
        return hair.Smooth(50);
    }
}
