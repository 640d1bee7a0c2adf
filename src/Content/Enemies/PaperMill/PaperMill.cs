/*
 * Builds the model of a walking pile of paper from simple shapes, and a single memo as a model of
 * its own. Build joins legs, arms, two halves of one pile, a face and a propeller, and hangs each
 * on the joint that must carry it. The lower files follow the chest and the upper ones the head,
 * so the pile can bend in the middle. BuildMemo serves both the propeller blades and the loose
 * memo.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A pile of memos on a bill spike. The topmost four have learnt to fly.</summary>
[Content]
public static class PaperMill
{
    private static readonly Color Sheet = Color.Hex(0xF3E6C8);
    private static readonly Color Tape = Color.Hex(0xD8424E);
    private static readonly Color Trousers = Color.Hex(0x4A4468);

    /// <summary>
    /// Static initializers run from top to bottom, and Body reads both this and Hub at once, so
    /// both must stay above it. The rig and the geometry take their measures from this one figure,
    /// which keeps the parts on their joints.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .42f,
        Torso = .62f,
        Girth = .86f,
        Arms = 1.2f,
        Limbs = .66f,
    };

    /// <summary>Where the propeller turns, in metres.</summary>
    private static readonly Vector3 Hub = new(0, 1.56f, .01f);

    /// <summary>The propeller hangs on <see cref="J.Jaw"/> and turns about y.</summary>
    public static Character Body { get; } = new("PaperMill", Figure.Rig.With(J.Jaw, Hub), () => Build(Figure));

    /// <summary>One loose memo, to be left behind.</summary>
    public static Model Memo { get; } = Modeller.Make(() => BuildMemo(.34f, .26f, 3), Shading.None);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Trousers).Add(figure.BuildShoes(Paints.Ink.Times(1.3f)));
        body.Add(figure.BuildArms(Sheet.Times(.92f), .5f)).Add(figure.BuildForearms(Sheet.Times(.8f)));
        body.Add(figure.BuildHands(Sheet.Times(.86f), 1.3f));
        // Files 0 to 5 hang on the chest, 6 to 10 on the head. Both halves are raised by the same
        // leg length, because BuildPile counts its heights from file 0 in either case.
        body.Add(BuildPile(0, 6).Move(0, figure.Legs, 0).On(J.Chest));
        body.Add(BuildPile(6, 11).Move(0, figure.Legs, 0).On(J.Head));
        body.Add(BuildFace().Move(0, figure.Legs, 0).On(J.Head));
        return body.Add(BuildPropeller().Move(Hub).On(J.Jaw));
    }

    /// <summary>A pile of files, none quite straight on the other.</summary>
    private static Geometry BuildPile(int from, int to)
    {
        var pile = new Geometry();
        for (var i = from; i < to; i++)
        {
            // The file number and a separate second number for width, turn, shift and tint let
            // these vary independently of each other, and tie the look of a file to its place in
            // the pile.
            var width = .56f + .06f * Noise.Hash(i, 1);
            // Every fourth file is a brown folder with a slight bevel: number 2 in the lower half,
            // 6 and 10 in the upper.
            var color = i % 4 == 2 ? Color.Hex(0xC9A26A) : Sheet.Times(.9f + .12f * Noise.Hash(i, 4));
            var file = Cube(width, .068f, width * .78f, color, i % 4 == 2 ? .012f : 0);
            // Height follows i and not i - from, so the halves meet without a jump: file 5 lies at
            // .42 and file 6 at .494. The step of .074 leaves .006 between files that are .068
            // thick. Taking .5 off the hash centres turn and shift; a hash from 0 to 1 gives at
            // most 13 degrees to either side.
            pile.Add(
                file.Glow(.08f).Turn(0, (Noise.Hash(i, 2) - .5f) * 26, 0),
                (Noise.Hash(i, 3) - .5f) * .05f,
                .05f + i * .074f,
                0
            );
        }
        // The tape belongs to the lower half alone. It is .54 high about .27, so it runs from 0 to
        // .54 and covers the sixth file, whose top is at .454.
        if (from == 0)
            pile.Add(Cube(.09f, .54f, .51f, Tape, 0), .17f, .27f, 0).Add(Cube(.66f, .05f, .52f, Tape, 0), 0, .27f, 0);
        return pile;
    }

    private static Geometry BuildFace()
    {
        var face = new Geometry();
        foreach (var side in Side.Both)
        {
            // The face shares the head's origin and the heights of files 6 to 10, so it moves with
            // them. The eyes sit at .25, just before the front edge of the files, and the pupils
            // at .297, far enough out to show on the eyeballs.
            face.Add(Ball(.088f, .088f, .05f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .135f, .62f, .25f);
            face.Add(Ball(.032f, .046f, .02f, Paints.Ink, 0), side.Sign * .120f, .62f, .297f);
            var brow = Cube(.19f, .05f, .07f, Trousers, .012f).Turn(-10, side.Sign * 6, side.Sign * -14);
            face.Add(brow, side.Sign * .14f, .73f, .255f);
        }
        // Two paper clips hold the mouth.
        face.Add(Cube(.26f, .035f, .03f, Color.Hex(0x4A2A35), 0), 0, .47f, .25f);
        foreach (var side in Side.Both)
            face.AddFine(Cube(.03f, .09f, .03f, Paints.IronHigh, 0), side.Sign * .13f, .47f, .26f);
        return face;
    }

    /// <summary>Four long memos round a brass knob.</summary>
    private static Geometry BuildPropeller()
    {
        // The shaft reaches .34 below the hub, to 1.22. The top file ends at 1.244, so the shaft
        // stands in the paper and leaves no gap.
        var propeller = Lathe(6, Paints.IronHigh, (.026f, -.34f), (.026f, .08f));
        propeller.Add(Lathe(8, Paints.Gold, (.06f, .02f), (.075f, .06f), (.05f, .11f), (0, .13f)).Smooth(40));
        // The order of the moves matters: first the pitch of 22 degrees, then .35 outwards, then
        // the quarter turn about the shaft. A blade .60 long thus runs from .05 to .65 from the
        // axis. Turning before moving would lay all four in one place.
        for (var i = 0; i < 4; i++)
            propeller.Add(BuildMemo(.60f, .25f, i).Turn(22, 0, 0).Move(.35f, .05f, 0).Turn(0, i * 90, 0));
        return propeller;
    }

    /// <summary>A memo that lies flat, with lines on it and one corner turned up.</summary>
    private static Geometry BuildMemo(float length, float width, int seed)
    {
        // The outline is drawn upright and then laid flat by the quarter turn. Five points instead
        // of four cut .08 off one corner.
        var memo = Extrude(
                .014f,
                0,
                Sheet,
                new(-length / 2, -width / 2),
                new(length / 2 - .08f, -width / 2),
                new(length / 2, -width / 2 + .08f),
                new(length / 2, width / 2),
                new(-length / 2, width / 2)
            )
            .Turn(-90, 0, 0);
        for (var i = 0; i < 3; i++)
            memo.AddFine(
                Cube(length * .5f, .008f, .018f, Paints.Iron, 0),
                -length * .06f,
                .010f,
                (i - 1) * width * .24f
            );
        // An even seed gives a red tab and an odd one a blue, so the four blades alternate and the
        // loose memo, with seed 3, has a blue one.
        memo.Add(Cube(.07f, .012f, .07f, seed % 2 == 0 ? Tape : Paints.RoofBlue, 0), length * .34f, .009f, 0);
        return memo;
    }
}
