/*
 * Models a suggestion box on a post, with a face, a lid and a flap over its mouth. Box, lid and
 * flap are modelled round their own origin; Build moves them to the places the rig gives their
 * joints and binds them there. Both work from the same constants, so changing Post, Height, Depth
 * or Slot moves joints and mesh together.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A box on a post, full to the lid. Nobody has ever emptied it.</summary>
[Content]
public static class SuggestionBox
{
    /// <summary>Metres from the floor to the box.</summary>
    private const float Post = .40f;
    private const float Height = .68f;
    private const float Depth = .58f;

    /// <summary>Metres from the box's floor to its mouth.</summary>
    private const float Slot = .19f;

    private static readonly Color Green = Color.Hex(0x4E7F72);
    private static readonly Color Brass = Color.Hex(0xC79A45);

    /// <summary>
    /// The lid turns about the box's upper back edge, at y 1.08 and z -.29. The flap turns about a
    /// line .055 above the middle of the mouth.
    /// </summary>
    public static Character Body { get; } =
        new(
            "SuggestionBox",
            new Rig(
                WorldScale.UnitsPerMetre,
                (J.Hips, 0, 0, 0),
                (J.Chest, 0, Post, 0),
                (J.Head, 0, Post + Height, -Depth / 2),
                (J.Jaw, 0, Post + Slot + .055f, Depth / 2),
                (J.Tool, 0, Post + Slot, Depth / 2 + .1f)
            ),
            Build
        );

    private static Geometry Build()
    {
        var foot = Lathe(10, Paints.IronLow, (.36f, 0), (.36f, .06f), (.14f, .13f), (0, .13f)).Smooth(30);
        // Runs from .02 to .42: its lower end is hidden in the foot and its upper end sticks .02
        // into the box.
        foot.Add(Cube(.18f, Post, .18f, Paints.Wood), 0, Post / 2 + .02f, 0);
        return foot.On(J.Hips)
            .Add(BuildBox().Move(0, Post, 0).On(J.Chest))
            .Add(BuildLid().Move(0, Post + Height, -Depth / 2).On(J.Head))
            .Add(BuildFlap().Move(0, Post + Slot + .055f, Depth / 2).On(J.Jaw));
    }

    private static Geometry BuildBox()
    {
        // Raised by half its height, so y 0 is the box's floor and Slot and Height can be used as
        // they are.
        var box = Cube(.86f, Height, Depth, Green, .035f).Move(0, Height / 2, 0);
        // Comes before the other parts are added, so that brass, paper and eyes keep their own
        // colours.
        box.Gradient(0, Height, Green.Times(.72f), Green.Times(1.1f));
        box.Add(Cube(.66f, .23f, .03f, Brass, .01f), 0, Slot, Depth / 2 + .005f);
        // Stands 6 millimetres in front of the brass, so it is seen as a dark opening without a
        // hole being cut.
        box.Add(Cube(.54f, .14f, .02f, Paints.Ink, 0), 0, Slot, Depth / 2 + .016f);
        // Letters for which there was no room.
        for (var i = 0; i < 5; i++)
            box.Add(
                Cube(.28f, .34f, .012f, Paints.Paper.Times(1 - .06f * (i % 3)), 0)
                    .Turn(-8 + 9 * i, 0, -22 + 53 * i % 47),
                -.26f + .13f * i,
                Height - .15f,
                -.10f + .05f * (i % 3)
            );
        // Sign mirrors the eyes and the tilt of the brows, and shifts the pupils towards the
        // middle.
        foreach (var side in Side.Both)
        {
            var eye = Ball(.11f, .13f, .06f, Color.Hex(0xFFE36B))
                .Glow(.55f)
                .Add(Ball(.044f, .065f, .025f, Paints.Ink, 0), -side.Sign * .018f, -.01f, .05f);
            eye.Add(Cube(.27f, .07f, .09f, Green.Times(.55f), .02f).Turn(0, 0, side.Sign * 17), 0, .135f, .015f);
            box.Add(eye, side.Sign * .19f, .46f, Depth / 2 - .005f);
        }
        return box;
    }

    /// <summary>The lid, seen from its hinge.</summary>
    private static Geometry BuildLid()
    {
        // Starts at the hinge and reaches forward, .07 longer than the box at front and back and
        // .06 wider at either side.
        var lid = Cube(.98f, .08f, Depth + .14f, Green.Times(.8f), .025f).Move(0, .05f, Depth / 2);
        lid.Add(Cube(.36f, .06f, .20f, Brass, .015f), 0, .115f, Depth / 2);
        return lid;
    }

    /// <summary>
    /// Hangs down from its joint: the top edge is at 0, so it swings from there. The .04 forward
    /// keeps it in front of the brass plate.
    /// </summary>
    private static Geometry BuildFlap() => Cube(.53f, .13f, .02f, Brass.Times(1.1f), .008f).Move(0, -.065f, .04f);
}
