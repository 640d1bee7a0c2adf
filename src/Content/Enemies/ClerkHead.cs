/*
 * Models a clerk's head as two geometries: Build makes the skull with ears, eyes, brows and snout,
 * and Jaw makes the lower jaw apart, so that a caller can hang it on its own joint. Both measure
 * from the same neck origin, so they only fit while neither is moved alone. Paired parts are
 * mirrored through Side.Sign.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>The wide heads of the Office's clerks, built round the neck.</summary>
internal static class ClerkHead
{
    private static readonly Color Tooth = Color.Hex(0xFFF3DC);

    public static Geometry Build(Color skin, float ears = 1, float brows = 20)
    {
        // The warp runs before the move, so Y counts from the blob's middle: below it the head
        // widens, by a tenth at Y -.2.
        var head = Blob(.30f, .225f, .25f, skin, .86f, 14, 8)
            .Warp(point => point with { X = point.X * (1 + .5f * MathF.Max(0, -point.Y)) })
            .Move(0, .19f, .05f);
        foreach (var side in Side.Both)
        {
            // An ear's root lies at X 0 of its own shape, so scaling it first leaves the joint
            // with the head in place.
            head.Add(BuildEar(skin, side).Scale(ears), side.Sign * .25f, .21f, 0);
            head.Add(Ball(.064f, .060f, .035f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .115f, .245f, .265f);
            head.Add(Ball(.024f, .036f, .015f, Paints.Ink, 0), side.Sign * .105f, .24f, .298f);
            var brow = Cube(.17f, .055f, .08f, skin.Times(.62f), .02f).Turn(0, side.Sign * 14, side.Sign * brows);
            head.Add(brow, side.Sign * .12f, .312f, .255f);
        }
        head.Add(
            Tube(
                6,
                skin.Times(1.08f),
                (new(0, .23f, .24f), .035f),
                (new(0, .19f, .34f), .062f),
                (new(0, .145f, .39f), .045f)
            )
        );
        return head.Add(Cube(.30f, .03f, .04f, Color.Hex(0x3A1D1D), 0), 0, .113f, .255f);
    }

    /// <summary>The lower jaw. Hangs on <see cref="J.Jaw"/>.</summary>
    public static Geometry Jaw(Color skin)
    {
        var jaw = Blob(.235f, .075f, .18f, skin.Times(.93f), .8f, 12, 5).Move(0, .06f, .10f);
        // Teeth stand from Y .085 to about .185, across the mouth bar that Build puts at .113.
        foreach (var side in Side.Both)
            jaw.Add(Lathe(5, Tooth, (.026f, 0), (0, .10f)).Turn(8, 0, side.Sign * -6), side.Sign * .12f, .085f, .265f);
        return jaw;
    }

    private static Geometry BuildEar(Color skin, Side side)
    {
        var ear = Extrude(
            .05f,
            .018f,
            skin,
            new(0, -.09f),
            new(.20f, -.02f),
            new(.44f, .13f),
            new(.20f, .135f),
            new(0, .10f)
        );
        var inner = Color.Hex(0xE7A06B);
        // Tested before mirroring and turning, so Z is still the flat ear's front.
        ear.Paint((point, normal, color) => normal.Z > .8f && point.Y > -.06f ? color.Mix(inner, .55f) : color);
        return ear.Scale(side.Sign, 1, 1).Turn(0, side.Sign * 24, 0);
    }
}
