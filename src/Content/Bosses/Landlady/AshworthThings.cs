/*
 * Builds the Landlady's glasses, pen, lease, teacup and saucer as meshes, out of tubes, lathed
 * profiles, extruded outlines and one sheet laid point by point. The public methods share no
 * changing state and build afresh with each call, so their order does not matter. Glasses gets its
 * plates from HalfMoon, and Lease its two ends from Roll. Parts are placed by plain numbers
 * against their neighbours, so whoever changes one size must check what touches it.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// What the Landlady wears on her nose, sticks into her hair and holds in her hands, each round its own middle.
/// </summary>
internal static class AshworthThings
{
    private static readonly Color Lens = Color.Hex(0xC9DDF4);
    private static readonly Color Porcelain = Color.Hex(0xFFF6EC);
    private static readonly Color Flower = Color.Hex(0xE8709A);

    /// <summary>Half-moon glasses. The middle of their bridge is the origin.</summary>
    public static Geometry Glasses()
    {
        var glasses = Tube(
            5,
            Paints.Gold,
            (new(-.06f, 0, 0), .018f),
            (new(0, .035f, .01f), .018f),
            (new(.06f, 0, 0), .018f)
        );
        foreach (var side in Side.Both)
        {
            var half = HalfMoon(.20f, .035f, Paints.Gold);
            half.Add(HalfMoon(.16f, .045f, Lens).Glow(.12f).Gloss(1), 0, .008f, 0);
            half.Add(
                Tube(
                    4,
                    Paints.Gold,
                    (new(.20f, .05f, 0), .018f),
                    (new(.27f, .05f, -.10f), .016f),
                    (new(.30f, .05f, -.70f), .012f)
                )
            );
            // Each half is built for positive X. The shift comes before the mirroring, so it is
            // mirrored too. The inner corner then lies at .25 - .20 = .05, just inside the end of
            // the bridge at .06.
            glasses.Add(half.Move(.25f, 0, 0).Scale(side.Sign, 1, 1));
        }
        return glasses;
    }

    private static Geometry HalfMoon(float radius, float depth, Color color)
    {
        const int Count = 8;
        var outline = new Vector2[Count];
        for (var i = 0; i < Count; i++)
        {
            // Goes from half a turn to a full one, so the points run along the bottom from left to
            // right. Dividing by Count - 1 puts the last of them on the far end: i = 7 gives a
            // whole turn.
            var (sine, cosine) = MathF.SinCos(MathF.PI * (1 + i / (Count - 1f)));
            outline[i] = new(cosine * radius, sine * radius * .8f + .05f);
        }
        return Extrude(depth, 0, color, outline);
    }

    /// <summary>The pen that has signed everything. Its nib points up.</summary>
    public static Geometry Pen()
    {
        var pen = Lathe(6, Color.Hex(0x3F4A78), (.036f, -.46f), (.046f, 0), (.036f, .36f));
        pen.Add(Lathe(6, Paints.Gold, (.05f, .02f), (.05f, .08f)));
        return pen.Add(Lathe(5, Paints.Gold, (.044f, .36f), (.06f, .43f), (0, .62f)));
    }

    /// <summary>
    /// Your grandmother's lease. It hangs down from the hand that holds it and is written on its front.
    /// </summary>
    public static Geometry Lease()
    {
        const float Width = .95f;
        const float Length = 1.7f;
        var sheet = new Geometry();
        for (var i = 0; i <= 6; i++)
        {
            var down = i / 6f;
            sheet.Points.Add(new(-Width / 2, -down * Length, Curl(down)));
            sheet.Points.Add(new(Width / 2, -down * Length, Curl(down)));
        }
        for (var i = 0; i < 6; i++)
        {
            // Row i owns point i * 2 on the left and i * 2 + 1 on the right. The front goes round
            // them one way and the darker back the other, because both use the same points.
            sheet.AddFace(Paints.Paper, i * 2, i * 2 + 2, i * 2 + 3, i * 2 + 1);
            sheet.AddFace(Paints.Paper.Times(.82f), i * 2, i * 2 + 1, i * 2 + 3, i * 2 + 2);
        }
        var lease = sheet.Smooth(40).Add(Roll(Width, .06f)).Add(Roll(Width, .09f), 0, -Length, .10f);
        float[] lines = [.50f, .74f, .70f, .74f, .40f];
        for (var i = 0; i < lines.Length; i++)
        {
            var down = (.26f + i * .15f) / Length;
            var line = Cube(lines[i], i == 0 ? .07f : .035f, .02f, Paints.Ink.Times(1.6f), 0);
            // Puts the left edge of each line at -.37: a width of .50 is shifted by -.12 and
            // reaches .25 to either side. Taking the sheet's own Curl and .012 more keeps the ink
            // in front of the paper.
            lease.AddFine(line, (lines[i] - .74f) / 2, -down * Length, Curl(down) + .012f);
        }
        return lease.Add(CaveMachines.BuildSeal().Scale(.9f), .24f, -1.30f, Curl(1.3f / Length) + .03f);

        // The bend at a fraction of the length, 0 at the top. At 1 it is about .124, which is
        // still inside the lower roll with its middle at .10 and its radius of .09.
        static float Curl(float down) => .10f * MathF.Sin(down * 5) + .22f * down * down;
    }

    private static Geometry Roll(float width, float radius) =>
        Lathe(7, Paints.Paper.Times(.92f), (radius, -width / 2), (radius, width / 2)).Turn(0, 0, 90);

    /// <summary>A cup that is much too small for her hand.</summary>
    public static Geometry Teacup()
    {
        var cup = Lathe(9, Porcelain, (.09f, -.10f), (.16f, -.06f), (.20f, .06f), (.215f, .14f), (.18f, .13f))
            .Smooth(40);
        cup.Add(Lathe(9, Color.Hex(0xB5652F), (.185f, .105f), (.185f, .115f)))
            .Add(Lathe(9, Flower, (.205f, .05f), (.212f, .08f)));
        return cup.Add(
            Tube(
                5,
                Paints.Gold,
                (new(.19f, .08f, 0), .02f),
                (new(.30f, .06f, 0), .022f),
                (new(.28f, -.04f, 0), .022f),
                (new(.17f, -.03f, 0), .02f)
            )
        );
    }

    /// <summary>
    /// The flowered band is a closed profile of its own, and Drop takes away what faces straight
    /// up, which would otherwise lie over the plate like a lid. The band's sloping top has a normal
    /// of about .92 in Y and so stays.
    /// </summary>
    public static Geometry Saucer() =>
        Lathe(10, Porcelain, (.10f, -.02f), (.26f, .02f), (.30f, .045f), (.25f, .035f))
            .Smooth(40)
            .Add(Lathe(10, Flower, (.262f, .036f), (.30f, .052f), (.264f, .037f)).Drop((_, normal) => normal.Y > .99f));
}
