/*
 * Makes the shared parts of the clerks' outfits as geometry. BuildBody dresses a whole figure,
 * from legs to waistcoat, while Tie and Quill return loose pieces around their own origin, which
 * the caller has to place.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>What the small staff of the Deep Office wears and carries.</summary>
public static class Clerks
{
    internal static readonly Color Shirt = Color.Hex(0xEFE8DA);

    internal static Geometry BuildBody(Figure figure, Color skin, Color vest, Color trousers)
    {
        var body = figure.BuildLegs(trousers).Add(figure.BuildHips(trousers));
        body.Add(figure.BuildFeet(_ => Figure.Toe(skin, .115f, .22f)));
        body.Add(figure.BuildTorso(Shirt)).Add(figure.BuildArms(Shirt, .2f)).Add(figure.BuildForearms(skin));
        body.Add(figure.BuildHands(skin.Times(1.05f), 1.1f));
        // Faces are dropped while the blob is still centred on its origin: a front gap .26 wide
        // for the shirt, and everything above Y .22 for the neck. Moving it first would shift both
        // cuts.
        var waistcoat = Blob(.345f, .285f, .272f, vest, .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .10f && MathF.Abs(middle.X) < .13f || middle.Y > .22f);
        return body.Add(figure.OnChest(waistcoat.Move(0, .265f, 0)));
    }

    /// <summary>
    /// The origin is the knot, and the tie hangs below it to Y -.36.
    /// </summary>
    internal static Geometry Tie(Color color)
    {
        var tie = Extrude(
            .04f,
            .01f,
            color,
            new(0, -.36f),
            new(.075f, -.27f),
            new(.035f, 0),
            new(-.035f, 0),
            new(-.075f, -.27f)
        );
        return tie.Add(Cube(.10f, .08f, .06f, color.Times(1.15f), .015f), 0, .01f, .01f);
    }

    /// <summary>A feather whose point writes in red.</summary>
    internal static Geometry Quill(Color feather, float length)
    {
        // Only the shaft's top and the vane follow the length; the nib keeps its size. At length
        // .5 the vane runs from Y .14 to .56, a little past the shaft.
        var quill = Lathe(5, Paints.Paper, (.004f, -.14f), (.022f, -.02f), (.016f, length));
        quill.Add(Lathe(5, Paints.IronLow, (.001f, -.24f), (.03f, -.12f), (.024f, -.06f)));
        var vane = Extrude(
            .025f,
            0,
            feather,
            new(-.01f, length * .28f),
            new(.10f, length * .42f),
            new(.11f, length * .8f),
            new(.01f, length * 1.12f),
            new(-.08f, length * .85f),
            new(-.09f, length * .5f)
        );
        return quill.Add(vane.Gradient(length * .3f, length * 1.1f, feather.Times(.85f), feather.Times(1.15f)));
    }
}
