/*
 * Shapes the models that mark the ways of the clerks: an arch over an alley, a drain with its lid,
 * a slide from a roof, footprints, and a sign with a bell. Each property hands one of the private
 * Build methods to Modeller.Make, and that method puts simple solids together round the model's
 * own origin. Most of them mirror a part by looping over the sides -1 and 1. The three light
 * colours are public and also paint the lamps, rails and glow in the models, so a change of colour
 * shows there as well.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>The ways on which clerks come. Each has a shape and a colour that can be told from afar.</summary>
[Content]
public static class MatchWays
{
    public static readonly Color AlleyLight = Color.Hex(0xA8F03C);
    public static readonly Color DrainLight = Color.Hex(0x2FE3F0);
    public static readonly Color RoofLight = Color.Hex(0xB47CFF);

    /// <summary>An arch over an alley 3.4 metres wide, with what cats live on.</summary>
    public static Model AlleyArch { get; } = Modeller.Make(BuildAlleyArch);

    /// <summary>A hole into which nobody has fallen so far. Its lid is a part of its own.</summary>
    public static Model Drain { get; } = Modeller.Make(BuildDrain, name: "Drain mouth");
    public static Model DrainLid { get; } = Modeller.Make(BuildDrainLid, name: "Drain lid");

    /// <summary>A slide from the eaves to the ground; it ends at the origin, and comes from -z.</summary>
    public static Model RoofSlide { get; } = Modeller.Make(BuildRoofSlide);

    /// <summary>Two footprints on the way forwards.</summary>
    public static Model Steps { get; } = Modeller.Make(BuildSteps, Shading.None, "Queue steps");

    /// <summary>A number board on a post: its lamps take the tint.</summary>
    public static Model Sign { get; } = Modeller.Make(BuildSign, name: "Queue sign");

    /// <summary>The bell below the board; swing it about z.</summary>
    public static Model SignBell { get; } = Modeller.Make(BuildSignBell, name: "Queue bell");
    /// <summary>
    /// Measured in the units of BuildSign and then converted. The board ends at 2.2 - .43 = 1.77,
    /// so a bell hung at 1.62 is clear of its lower edge.
    /// </summary>
    public static Vector3 SignBellPlace { get; } = WorldScale.ToObject(new(0, 1.62f, .04f));

    private static Geometry BuildAlleyArch()
    {
        const float Half = 1.9f;

        var iron = Paints.IronLow;
        var arch = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            arch.Add(Cube(.5f, .34f, .5f, Paints.CutStone, .05f), side * Half, .17f, 0);
            arch.Add(Lathe(6, iron, (.1f, .3f), (.09f, 2.7f)), side * Half, 0, 0);
        }
        // The bow starts at 2.65, a little below the top of the posts at 2.7, so that no gap shows
        // at the joints.
        arch.Add(
            Tube(
                5,
                iron,
                (new(-Half, 2.65f, 0), .08f),
                (new(-1.1f, 3.2f, 0), .08f),
                (new(0, 3.42f, 0), .08f),
                (new(1.1f, 3.2f, 0), .08f),
                (new(Half, 2.65f, 0), .08f)
            )
        );
        arch.Add(Carpentry.Lantern(AlleyLight).Scale(2), 0, 3.42f, 0);
        // A cat lives here. It has two eyes and no comment.
        var cat = Blob(.16f, .2f, .24f, Paints.Ink, .8f, 8, 5)
            .Move(0, .2f, 0)
            .Add(Ball(.13f, Paints.Ink, 1), 0, .43f, .14f);
        // Ears and eyes are placed round the cat's own origin. The whole cat is turned and lifted
        // at the end, so these numbers need no change when it moves.
        foreach (var side in (float[])[-1, 1])
        {
            cat.Add(Lathe(4, Paints.Ink, (.05f, 0), (0, .12f)), side * .08f, .52f, .13f);
            cat.Add(Ball(.03f, AlleyLight, 0).Glow(1), side * .05f, .45f, .25f);
        }
        cat.Add(
            Tube(
                5,
                Paints.Ink,
                (new(0, .12f, -.2f), .04f),
                (new(.1f, -.2f, -.26f), .04f),
                (new(.02f, -.45f, -.24f), .03f)
            )
        );
        // At x = 1 the bow is about 3.22 high, so the cat sits on the iron, and its tail, which
        // reaches down to -.45, hangs below it.
        return arch.Add(cat.Turn(0, 20, 0), 1.0f, 3.2f, .02f);
    }

    private static Geometry BuildDrain()
    {
        const int Stones = 14;

        // The dark disc ends at .04 and the glowing one starts at .042: surfaces at the same
        // height would flicker.
        var drain = Lathe(12, Color.Hex(0x0B2730), (1.34f, .035f), (1.34f, .04f));
        drain.Add(Lathe(12, DrainLight.Times(.5f), (.95f, .042f), (.95f, .047f)).Glow(.5f));
        for (var i = 0; i < Stones; i++)
        {
            var tone = Color.Hex(0x6D8296).Times(.86f + .28f * Noise.Hash(i, 4));
            // Moved out first and turned afterwards, which spreads the stones on a ring of radius
            // 1.5. Its length is 9.42, and 14 stones of .66 take up 9.24 of it, so they almost
            // touch.
            drain.Add(Cube(.66f, .24f, .42f, tone, .05f).Move(0, .1f, 1.5f).Turn(0, i * 360f / Stones, 0));
        }
        // Two rails of a ladder. They rise inside the ring of stones, cross it at about .8 and
        // come down outside, from z = -1.2 to -1.8.
        foreach (var side in (float[])[-1, 1])
            drain.Add(
                Tube(
                    5,
                    Paints.IronHigh,
                    (new(side * .3f, .05f, -1.2f), .05f),
                    (new(side * .3f, .85f, -1.35f), .05f),
                    (new(side * .3f, .8f, -1.75f), .05f),
                    (new(side * .3f, .1f, -1.8f), .05f)
                )
            );
        // The rung follows the lean of the rails: at a height of .5 their inner legs are at z =
        // -1.28.
        return drain.Add(Bar(new(-.3f, .5f, -1.28f), new(.3f, .5f, -1.28f), .04f, Paints.IronHigh));
    }

    private static Geometry BuildDrainLid()
    {
        var lid = Lathe(12, Paints.IronLow, (1.2f, 0), (1.24f, .05f), (1.2f, .12f));
        // Ribs get shorter towards the rim, like chords of a circle: 1.86 in the middle and 1.2 at
        // the outer two. The offset squared has to stay below 1.2, or the root is not a number;
        // with five ribs it reaches .71.
        for (var i = 0; i < 5; i++)
            lid.Add(
                Cube(MathF.Sqrt(1.2f - MathF.Pow((i - 2) * .42f, 2)) * 1.7f, .05f, .16f, Paints.Iron, 0),
                0,
                .13f,
                (i - 2) * .42f
            );
        return lid.Add(Hoop(6, Paints.IronHigh, (.1f, -.03f), (.14f, 0), (.1f, .03f)).Turn(60, 0, 0), 0, .2f, 1.02f);
    }

    private static Geometry BuildRoofSlide()
    {
        (float Z, float Y)[] way = [(0, .16f), (-.8f, .34f), (-1.9f, 1.15f), (-3.1f, 2.5f), (-3.9f, 3.3f)];

        var slide = new Geometry();
        // One straight piece for each pair of neighbouring points, hence the stop one before the
        // end.
        for (var i = 0; i + 1 < way.Length; i++)
        {
            var (from, to) = (new Vector3(0, way[i].Y, way[i].Z), new Vector3(0, way[i + 1].Y, way[i + 1].Z));
            var length = Vector3.Distance(from, to);
            // The way climbs towards -z, so the run is from.Z - to.Z and the slope comes out
            // positive. The first piece rises .18 over .8, about 12.7 degrees; the third rises
            // 1.35 over 1.2, about 48.4.
            var slope = MathF.Atan2(to.Y - from.Y, from.Z - to.Z) * 180 / MathF.PI;
            // Slightly longer than the distance, so that neighbours overlap where the slide bends.
            var piece = Cube(1.5f, .08f, length + .04f, Color.Hex(0x9CA6C4), 0);
            foreach (var side in (float[])[-1, 1])
                piece.Add(Cube(.12f, .36f, length + .06f, RoofLight.Times(.62f), .02f), side * .78f, .14f, 0);
            slide.Add(piece.Turn(slope, 0, 0), (from + to) / 2);
        }
        foreach (var side in (float[])[-1, 1])
        {
            // These posts are 2.3 high, and the slide passes z = -3 at about 2.39, so they end
            // just beneath it. They need a new height if the way changes.
            slide.Add(Plank(.14f, 2.3f, .14f, 3), side * .8f, 1.15f, -3.0f);
            slide.Add(Carpentry.Lantern(RoofLight).Scale(1.3f), side * .8f, 1.15f, -.72f);
            slide.Add(Plank(.1f, 1.25f, .1f, 5), side * .8f, .6f, -.82f);
        }
        // A mattress where clerks land. Somebody has been thoughtful, and somebody else has sat on it.
        return slide.Add(Blob(.95f, .2f, .6f, Color.Hex(0xE9E1F4), .55f, 10, 5).Jitter(.05f), 0, .1f, .7f);
    }

    private static Geometry BuildSteps()
    {
        var steps = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            var sole = new Vector2[8];
            for (var i = 0; i < sole.Length; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / sole.Length);
                // The sine widens the front of the sole and narrows the back: the half width is
                // .107 at the second point and .077 at its counterpart behind.
                sole[i] = new(cosine * (.13f + .03f * sine), sine * .22f);
            }
            var foot = Flat(sole, Color.Hex(0xFFF3D8))
                .Add(Flat([new(-.1f, -.4f), new(.1f, -.4f), new(.1f, -.27f), new(-.1f, -.27f)], Color.Hex(0xFFF3D8)));
            // The sign of side also goes into z, so one foot stands .52 ahead of the other. The
            // height of .02 keeps them out of the plane of the ground.
            steps.Add(foot.Turn(0, side * -9, 0), side * .22f, .02f, side * .26f);
        }
        return steps.Glow(.22f);
    }

    /// <summary>An outline (x, z), counter-clockwise, painted on the ground.</summary>
    internal static Geometry Flat(Vector2[] outline, Color color)
    {
        var mark = new Geometry();
        foreach (var point in outline)
            mark.Points.Add(new(point.X, 0, point.Y));
        // Counter-clockwise in (x, z) faces down once y points up, so the order is reversed to
        // make the mark visible from above.
        mark.AddFace(color, [.. Enumerable.Range(0, outline.Length).Reverse()]);
        return mark;
    }

    private static Geometry BuildSign()
    {
        var sign = Lathe(7, Paints.IronLow, (.24f, 0), (.22f, .1f), (.08f, .18f), (.07f, 1.7f));
        sign.Add(Cube(1.2f, .86f, .2f, Paints.IronHigh, .04f), 0, 2.2f, 0);
        // The panel's front is at .09 + .02 = .11 and the board's at .1, so the dark panel stands
        // out by .01 and is not swallowed.
        sign.Add(Cube(1.06f, .72f, .04f, Paints.Ink, 0), 0, 2.2f, .09f);
        sign.Add(Plank(1.6f, .1f, .44f, 5), 0, 2.68f, .06f);
        // Tint is called on the lamp before it joins the sign, so the post and the board keep
        // their own colours.
        sign.Add(
            Lathe(8, ColorMath.Grey(.95f), (.2f, 2.72f), (.27f, 2.84f), (.22f, 3.02f), (0, 3.12f))
                .Smooth(60)
                .Tint()
                .Glow(1)
        );
        return sign;
    }

    /// <summary>
    /// The origin is at the top of the bell and the body hangs below it, so that a turn about z
    /// swings it from its hook.
    /// </summary>
    private static Geometry BuildSignBell() =>
        Lathe(8, Paints.Gold, (.2f, -.28f), (.21f, -.24f), (.13f, -.1f), (.05f, 0))
            .Smooth(40)
            .Gloss(.7f)
            .Add(Ball(.05f, Paints.IronLow, 0), 0, -.29f, 0);
}
