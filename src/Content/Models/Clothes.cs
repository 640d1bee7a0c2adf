/*
 * Builds garments as geometry in the digger's measures, with the front towards positive Z. Apron,
 * Coat and Belt fit their work through the figure and hang what lies below the waist on the hips.
 * Skirt, Scarf and Buttons know no figure and return unfitted geometry, so their callers have to
 * fit it.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// Clothes for anybody: built round the hips for the digger's chest, fitted by <see cref="Figure.OnChest"/>.
/// </summary>
internal static class Clothes
{
    /// <summary>An apron that covers the front from the chest down, with a flap over the legs.</summary>
    public static Geometry Apron(Figure figure, Color cloth)
    {
        // Faces are dropped before the move, so the limits count from the blob's own origin: .16
        // ends up at .42.
        var bib = Blob(.345f, .29f, .275f, cloth, .70f, 14, 8)
            .Drop((middle, _) => middle.Z < .07f || middle.Y > .16f || MathF.Abs(middle.X) > .27f)
            .Move(0, .26f, .004f);
        foreach (var side in Side.Both)
        {
            var strap = Tube(
                4,
                cloth.Times(.9f),
                (new(side.Sign * .15f, .40f, .235f), .022f),
                (new(side.Sign * .145f, .45f, .225f), .022f),
                (new(side.Sign * .14f, .52f, .19f), .022f),
                (new(side.Sign * .12f, .565f, .115f), .022f),
                (new(side.Sign * .10f, .58f, 0), .022f)
            );
            bib.Add(strap.Flat());
        }
        bib.AddFine(Cube(.20f, .10f, .03f, cloth.Times(1.12f), .01f), 0, .20f, .275f);
        // Only the front of the skirt stays. It hangs on the hips, apart from the bib, so that it
        // follows them when the chest bends.
        var flap = Skirt(cloth, .02f, -.24f, .36f).Drop((middle, _) => middle.Z < .10f);
        return figure.OnChest(bib).Add(figure.OnChest(flap.Move(0, .03f, 0), J.Hips));
    }

    /// <summary>A bell of cloth round the hips; below 0 lies the hem.</summary>
    public static Geometry Skirt(Color cloth, float top, float hem, float width) =>
        Lathe(12, cloth, (width * .93f, hem), (width, hem + .03f), (.31f, (top + hem) * .4f), (.295f, top))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .95f)
            .Scale(1, 1, .88f)
            .Smooth(35);

    /// <summary>A coat, open in front, down to the hem; the part below the belt swings with the hips.</summary>
    public static Geometry Coat(Figure figure, Color cloth, Color lining, float hem)
    {
        // Takes out a strip .16 wide at the front, and the top at any depth, since && binds before
        // ||.
        var top = Blob(.35f, .30f, .28f, cloth, .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .12f && MathF.Abs(middle.X) < .08f || middle.Y > .25f)
            .Move(0, .27f, 0);
        var tails = new Geometry();
        const int Panels = 9;
        for (var i = 0; i < Panels; i++)
        {
            // Nine panels stand 38 degrees apart, from 28 to 332, which leaves 56 degrees open in
            // front; panel 4 is at 180, the back.
            var turn = 28 + i * (360 - 56) / (Panels - 1f);
            var panel = Extrude(
                .035f,
                0,
                i is 0 or Panels - 1 ? lining : cloth,
                new(-.12f, 0),
                new(-.155f, hem),
                new(.155f, hem),
                new(.12f, 0)
            );
            // The order matters: tilt, push out to the radius, then swing round the body.
            tails.Add(panel.Turn(-9, 0, 0).Move(0, .06f, .30f).Turn(0, turn, 0));
        }
        return figure.OnChest(top).Add(figure.OnChest(tails.Scale(1, 1, .88f), J.Hips));
    }

    /// <summary>A ring of thick wool round the neck.</summary>
    public static Geometry Scarf(Color wool, float height = .54f, float width = 1)
    {
        var scarf = Lathe(
            10,
            wool,
            (.17f * width, height - .05f),
            (.225f * width, height - .01f),
            (.20f * width, height + .05f),
            (.13f * width, height + .06f)
        );
        return scarf.Scale(1, 1, .94f).Smooth(40);
    }

    public static Geometry Belt(Figure figure, Color leather, Color buckle)
    {
        // The stretch comes before the buckle is added, so the buckle keeps its shape and its
        // front, at .31, stands out beyond the leather's .287.
        var belt = Lathe(14, leather, (.285f, -.04f), (.305f, -.02f), (.305f, .025f), (.285f, .04f))
            .Scale(1.08f, 1, .94f);
        return figure.OnChest(belt.Add(Cube(.13f, .10f, .05f, buckle, .02f), 0, 0, .285f).Move(0, .07f, 0), J.Hips);
    }

    public static Geometry Buttons(Color color, int count, float from = .40f)
    {
        var buttons = new Geometry();
        // Buttons go down in steps of .10; the first lies .016 further back than the others.
        for (var i = 0; i < count; i++)
            buttons.AddFine(Ball(.026f, .026f, .02f, color, 0), 0, from - i * .10f, .245f + MathF.Min(i, 1) * .016f);
        return buttons;
    }
}
