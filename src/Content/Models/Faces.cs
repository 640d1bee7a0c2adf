/*
 * Builds the separate parts of a head, from skull and eyes to hair, beard and glasses, each as its
 * own Geometry. All share one origin, the neck's joint, with the face looking to +z, so they fit
 * together without knowing each other. A caller picks the parts it wants and passes them to
 * Figure.OnHead, which scales them and lifts them to the figure's neck. Nothing is kept between
 * calls, but the places are matched by hand: whoever moves the eyes must check brows, glasses and
 * hair.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>Heads, hair and beards, built round the neck for <see cref="Figure.OnHead"/>.</summary>
internal static class Faces
{
    /// <summary>Head, ears, nose and eyes.</summary>
    public static Geometry Build(Color skin, float nose = 1)
    {
        // With its centre at .20 and a half height of .25 the head reaches .05 below the joint, so
        // that no gap shows at the neck.
        var face = Blob(.255f, .25f, .235f, skin, .82f, 12, 8).Move(0, .20f, 0);
        // The nose is scaled before it is placed, so a larger one grows round its own centre and
        // does not drift off the face.
        face.Add(Ball(.075f, .068f, .075f, skin.Mix(Color.Hex(0xE8704A), .35f)).Scale(nose), 0, .175f, .255f);
        foreach (var side in Side.Both)
        {
            face.Add(Ball(.05f, .07f, .05f, skin.Times(.94f)), side.Sign * .26f, .18f, 0);
            face.Add(BuildEye(), side.Sign * .098f, .225f, .223f);
        }
        return face;
    }

    private static Geometry BuildEye()
    {
        var eye = Ball(.040f, .058f, .02f, Paints.Ink);
        // The spark's offset is not mirrored, so both eyes catch the light on the same side.
        return eye.AddFine(Ball(.013f, .015f, .01f, Color.White, 0).Glow(.4f), .012f, .018f, .019f);
    }

    /// <param name="tilt">The brows' tilt in degrees: above 0 they look stern, below 0 worried.</param>
    public static Geometry Brows(Color hair, float tilt = -8, float size = 1)
    {
        var brows = new Geometry();
        foreach (var side in Side.Both)
        {
            // The sign mirrors the angles: a tilt of 10 turns the brow at +x by 10 and the other
            // by -10, which lowers both inner ends. The size changes only the height.
            var brow = Cube(.12f, .04f * size, .05f, hair, .014f).Turn(0, side.Sign * 18, side.Sign * tilt);
            brows.Add(brow, side.Sign * .105f, .295f, .215f);
        }
        return brows;
    }

    public static Geometry Moustache(Color hair, float size = 1)
    {
        var moustache = new Geometry();
        foreach (var side in Side.Both)
        {
            moustache.Add(
                Tube(
                        6,
                        hair,
                        (new(side.Sign * .002f, 0, 0), .035f),
                        (new(side.Sign * .08f, -.01f, .02f), .055f),
                        (new(side.Sign * .17f, -.05f, -.025f), .04f),
                        (new(side.Sign * .235f, -.035f, -.085f), .008f)
                    )
                    .Flat()
            );
        }
        // Scaling comes before the move, so the moustache stays under the nose at any size.
        return moustache.Scale(size).Move(0, .125f, .255f);
    }

    /// <summary>A beard: one bold wedge of zigzags, bent round the jaw.</summary>
    public static Geometry Beard(Color hair, float length = 1)
    {
        Vector2[] outline =
        [
            new(-.235f, .17f),
            new(-.245f, .02f),
            new(-.175f, -.115f),
            new(-.125f, -.07f),
            new(-.07f, -.20f),
            new(0, -.255f),
            new(.07f, -.20f),
            new(.125f, -.07f),
            new(.175f, -.115f),
            new(.245f, .02f),
            new(.235f, .17f),
            new(0, .12f),
        ];
        // Only points below y = 0 are stretched: length 2 takes the tip from -.255 to -.51, while
        // the upper edge stays on the face. The square of X bends the sides back, by .16 at x =
        // .245, and lower points come forward. That last part uses the height before stretching,
        // so a long beard juts out no further.
        var beard = Extrude(.17f, .045f, hair, outline)
            .Warp(point =>
                new(
                    point.X,
                    point.Y > 0 ? point.Y : point.Y * length,
                    point.Z + .18f - point.X * point.X * 2.6f + (.1f - point.Y) * .16f
                )
            );
        beard.Add(Blob(.235f, .12f, .20f, hair.Times(.93f), .8f, 10, 5), 0, .07f, .02f);
        // The range from -.26 to .2 fits a beard of length 1.
        return beard.Gradient(-.26f, .2f, hair.Times(1.22f), hair.Times(.86f), .8f);
    }

    /// <summary>Hair round the back of the head.</summary>
    public static Geometry BackHair(Color hair) =>
        Blob(.262f, .17f, .20f, hair.Times(.85f), .8f, 12, 6).Move(0, .15f, -.075f);

    /// <summary>A full head of hair that leaves the face free.</summary>
    public static Geometry Hair(Color hair)
    {
        // Drops the front below .10 and everything below -.16. Both limits are measured from the
        // cap's centre, so this must come before the move by .235. After it the hairline is at
        // .335, above the brows at .295.
        var cap = Blob(.285f, .25f, .265f, hair, .8f, 12, 8)
            .Drop((middle, normal) => middle.Z > .08f && middle.Y < .10f || middle.Y < -.16f);
        return cap.Move(0, .235f, -.025f).Smooth(30).Jitter(.05f);
    }

    /// <param name="smile">1 for a smile, -1 for the opposite.</param>
    public static Geometry Mouth(float smile = 1, float width = .07f)
    {
        var color = Color.Hex(0x7A2F35);
        // The corners rise by .018 and the middle sinks by .012 for a smile of 1; 0 gives a
        // straight mouth. The width is measured from the middle, so .07 makes a mouth .14 wide.
        return Tube(
                5,
                color,
                (new(-width, smile * .018f, -.012f), .010f),
                (new(0, -smile * .012f, .006f), .016f),
                (new(width, smile * .018f, -.012f), .010f)
            )
            .Move(0, .085f, .222f);
    }

    public static Geometry Cheeks(Color color)
    {
        var cheeks = new Geometry();
        foreach (var side in Side.Both)
            cheeks.AddFine(Ball(.045f, .032f, .02f, color, 0), side.Sign * .165f, .135f, .196f);
        return cheeks;
    }

    public static Geometry Glasses(Color rim, float radius = .075f)
    {
        var glasses = Cube(.06f, .02f, .02f, rim, 0).Move(0, .225f, .262f);
        foreach (var side in Side.Both)
        {
            // The profile ends where it began, which closes it to a thin ring. Lens centres are
            // .10 from the middle, so a radius above about .086 makes the rims run into each
            // other.
            var ring = Lathe(
                9,
                rim,
                (radius, -.012f),
                (radius * 1.16f, 0),
                (radius, .012f),
                (radius * .82f, 0),
                (radius, -.012f)
            );
            // Removes flat faces across the ring's axis, which would close the opening. The axis
            // is still y here, so this must happen before the turn.
            glasses.Add(
                ring.Drop((_, normal) => MathF.Abs(normal.Y) > .98f).Turn(90, 0, 0),
                side.Sign * .10f,
                .225f,
                .262f
            );
            glasses.AddFine(Cube(.02f, .02f, .22f, rim, 0), side.Sign * .19f, .235f, .16f);
        }
        return glasses;
    }

    /// <summary>A knot of hair on the back of the head.</summary>
    public static Geometry Bun(Color hair, float size = 1) =>
        Ball(.12f * size, hair.Times(1.06f)).Flat().Move(0, .42f, -.20f);
}
