/*
 * Models a walking page in two variants, plain and bold, from one Build with a flag. The sheet is
 * made in two halves that meet at Fold, the lower bound to the chest and the upper to the head, so
 * a turn of the head folds the paper. Curl gives sheet, text and headline the same hollow, which
 * keeps the print on the surface. Figure must stay above Body and Bold, as static fields are
 * initialised in written order.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A page that hopes not to be read. Seen from the side there is next to nothing of it.</summary>
[Content]
public static class SmallPrint
{
    private const float Width = .70f;
    private const float Bottom = .22f;

    /// <summary>The height of the neck, where the page folds.</summary>
    private const float Fold = .66f;
    private const float Top = 1.10f;

    private static readonly Color Page = Color.Hex(0xCCC1C4);
    private static readonly Color Ink = Color.Hex(0x5F5364);

    /// <summary>
    /// Legs and Torso add up to Fold, .26 + .40 = .66, so the neck joint lies on the crease. Keep
    /// that sum when changing either.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .26f,
        Torso = Fold - .26f,
        Girth = .84f,
        Arms = .80f,
        Limbs = .36f,
    };

    public static Character Body { get; } = new("Small print", Figure, figure => Build(figure, isBold: false));

    /// <summary>The same in bold: this one explodes.</summary>
    public static Character Bold { get; } = new("Small print in bold", Figure, figure => Build(figure, isBold: true));

    private static Geometry Build(Figure figure, bool isBold)
    {
        // The local ink follows the flag; the field Ink is the pale one, which the asterisk's
        // stalk uses in both variants.
        var ink = isBold ? Paints.Ink : Ink;
        var paper = isBold ? Page.Mix(Paints.Paper, .6f) : Page;
        var body = figure.BuildLegs(ink).Add(figure.BuildFeet(_ => Figure.Toe(ink.Times(.8f), .075f, .16f)));
        body.Add(figure.BuildArms(ink).Move(0, 0, .045f)).Add(figure.BuildHands(paper.Times(1.05f), 2.2f));
        body.Add(BuildSheet(paper, Bottom, Fold).Add(BuildText(ink, isBold)).On(J.Chest));
        return body.Add(BuildSheet(paper, Fold, Top).Add(BuildFace(ink, isBold)).Add(BuildAsterisk(isBold)).On(J.Head));
    }

    /// <summary>Half of the page, a little hollow like paper that was rolled up.</summary>
    private static Geometry BuildSheet(Color paper, float from, float to)
    {
        // Strips give Curl something to bend. A single cube has corners at X -.35 and .35 alone,
        // which would shift equally and stay flat.
        const int Strips = 4;
        var sheet = new Geometry();
        for (var i = 0; i < Strips; i++)
            sheet.Add(
                Cube(Width / Strips, to - from, .035f, paper, 0),
                ((i + .5f) / Strips - .5f) * Width,
                (from + to) / 2,
                0
            );
        return sheet.Warp(Curl).Glow(.06f);
    }

    /// <summary>
    /// Moves the middle back by .03 and the edges, at X .35, forward by about .031. It reads X, so
    /// parts must be in place sideways before the warp.
    /// </summary>
    private static Vector3 Curl(Vector3 point) => point with { Z = point.Z + point.X * point.X * .5f - .03f };

    /// <summary>Each line is smaller than the one before.</summary>
    private static Geometry BuildText(Color ink, bool isBold)
    {
        var text = new Geometry();
        var size = isBold ? .050f : .030f;
        // The step uses the size already shrunk by the body: .61, then .61 - .0258 * 2.1 = .556.
        // Plain steps add up to at most about .387, just over the .36 needed to reach the stop.
        // With a factor of .84 they would add up to .33, and the loop would never end.
        for (var y = Fold - .05f; y > Bottom + .03f; y -= size * 2.1f)
        {
            // The height feeds the hash, so line lengths vary from row to row. At Z .02 the print
            // stands out .026, past the sheet's .0175.
            text.Add(Cube(Width * (.74f - .1f * Noise.Hash((int)(y * 100))), size, .012f, ink, 0), -.02f, y, .02f);
            size *= isBold ? .96f : .86f;
        }
        return text.Warp(Curl);
    }

    private static Geometry BuildFace(Color ink, bool isBold)
    {
        // Warped before the eyes and mouth are added, so those keep their shape.
        var face = Cube(Width * .62f, isBold ? .075f : .05f, .012f, ink, 0).Move(0, Top - .075f, .02f).Warp(Curl);
        foreach (var side in Side.Both)
        {
            var eye = Ball(.068f, .085f, .035f, Color.Hex(0xFFF6DC))
                .Glow(.35f)
                .Add(Ball(.030f, .042f, .018f, Paints.Ink, 0), 0, -.012f, .03f);
            // Worried, or in bold: not any more.
            eye.Add(
                Cube(.15f, isBold ? .05f : .028f, .03f, ink, 0).Turn(0, 0, side.Sign * (isBold ? 18 : -20)),
                0,
                .105f,
                .01f
            );
            face.Add(eye, side.Sign * .125f, .86f, .022f);
        }
        // The middle is higher than the ends, .75 against .735, so the mouth turns down.
        face.Add(
            Tube(4, ink, (new(-.05f, .735f, .03f), .012f), (new(0, .75f, .03f), .014f), (new(.05f, .735f, .03f), .012f))
        );
        // A corner is folded over.
        return face.Add(
            Extrude(.02f, 0, Page.Times(.72f), new(0, 0), new(.15f, 0), new(0, .15f)).Turn(0, 0, 180),
            Width / 2 - .005f,
            Top + .005f,
            .055f
        );
    }

    /// <summary>An asterisk: conditions apply.</summary>
    private static Geometry BuildAsterisk(bool isBold)
    {
        var star = new Geometry();
        // Three bars at 30, 90 and 150 degrees make six arms.
        for (var i = 0; i < 3; i++)
            star.Add(Cube(.30f, .075f, .07f, Paints.Wax.Times(isBold ? 1.25f : 1), .015f).Turn(0, 0, i * 60 + 30));
        // Scaled before the Move, so the star grows about its own centre and not away from the
        // page. The stalk is added later and keeps its size.
        star.Glow(isBold ? .7f : .12f).Scale(isBold ? 1.25f : 1);
        return star.Move(0, Top + .24f, 0)
            .Add(Tube(4, Ink, (new(0, Top - .02f, -.01f), .014f), (new(0, Top + .18f, 0), .012f)));
    }
}
