/*
 * Models the damp in three colourings, one of them larger. Each Character pairs a rig from MakeRig
 * with a mesh from Build, and the two share their measures in metres: a joint that is moved in one
 * needs the matching shape moved in the other. The mesh is bound to hips, chest and arms, the
 * joints that his clips turn.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A puddle with a tie. It has no legs: see the clips made for it.</summary>
[Content]
public static class Damp
{
    /// <summary>
    /// Scales the jam damp's rig and mesh alike; with different factors the joints would no longer
    /// lie inside the shapes they move. His height and girth in Damps use it too.
    /// </summary>
    public const float JamSize = 1.4f;

    public static Character Body { get; } =
        new("Damp", MakeRig(), static () => Build(Color.Hex(0x159A78), Color.Hex(0x5FEFA6)));

    /// <summary>The damps who live in soapy water, where everything else is green.</summary>
    public static Character SoapyBody { get; } =
        new("Soapy Damp", MakeRig(), static () => Build(Color.Hex(0xC23C78), Color.Hex(0xFFA3CB)));

    /// <summary>The damp that has been at the jam for years.</summary>
    public static Character JamBody { get; } =
        new("Jam Damp", MakeRig(JamSize), static () => Build(Color.Hex(0xC2570F), Color.Hex(0xFFC64F)).Scale(JamSize));

    private static Rig MakeRig(float size = 1) =>
        new(
            WorldScale.UnitsPerMetre * size,
            (J.Hips, 0, .05f, 0),
            (J.Chest, 0, .22f, 0),
            (J.Head, 0, .40f, 0),
            (J.ArmR, -.44f, .26f, .06f),
            (J.ForeR, -.56f, .22f, .10f),
            (J.HandR, -.64f, .18f, .14f),
            (J.Tool, -.66f, .18f, .14f),
            (J.Pack, 0, .4f, -.2f),
            (J.Jaw, 0, .26f, .45f)
        );

    /// <summary>
    /// Order matters here: Gloss and Between act on what the body holds so far, which is the
    /// puddle, its lumps and the drip. Hands, faces and tie are added later and bring their own
    /// joints.
    /// </summary>
    private static Geometry Build(Color low, Color high)
    {
        var eye = Color.Hex(0x14303A);
        var body = Lathe(
                16,
                low,
                (.50f, 0),
                (.60f, .05f),
                (.58f, .15f),
                (.48f, .32f),
                (.37f, .48f),
                (.21f, .60f),
                (0, .645f)
            )
            .Gradient(0, .62f, low, high)
            .Smooth(70);
        for (var i = 0; i < 7; i++)
        {
            // Steps of .9 radians run from .3 to 5.7, which leaves .88 back to the first lump, so
            // seven go round almost evenly.
            var (sine, cosine) = MathF.SinCos(i * .9f + .3f);
            body.Add(Ball(.15f + .04f * (i % 2), .045f, .13f, low).Glow(.1f), cosine * .60f, .025f, sine * .56f);
        }
        // Only points above .64 lean sideways: the tip at .82 moves by .09, while the foot at .58
        // stays fixed in the body.
        body.Add(
            Lathe(6, high, (.05f, .58f), (.055f, .66f), (.03f, .76f), (0, .82f))
                .Smooth()
                .Glow(.25f)
                .Warp(point => point with { X = point.X + MathF.Max(0, point.Y - .64f) * .5f })
        );
        body.Gloss(1).Between(J.Chest, J.Hips, Bend);
        foreach (var side in Side.Both)
        {
            var hand = Ball(.12f, .10f, .13f, high.Mix(low, .4f)).Gloss(1).Move(side.Sign * .60f, .22f, .12f);
            body.Add(hand.On(side.Arm));
            // The white glint has the same offset in both eyes, as from one light; only the brow
            // is mirrored.
            var face = Ball(.078f, .10f, .05f, eye)
                .Add(Ball(.026f, .03f, .02f, Color.White).Glow(.8f), .022f, .045f, .04f);
            face.Add(Cube(.14f, .03f, .05f, low.Times(.7f), .01f).Turn(0, 0, side.Sign * -14), 0, .13f, -.07f);
            body.Add(face.Move(side.Sign * .16f, .37f, .395f).On(J.Chest));
        }
        body.Add(
            Tube(5, eye, (new(-.06f, .235f, .50f), .012f), (new(0, .25f, .51f), .018f), (new(.06f, .235f, .50f), .012f))
                .On(J.Chest)
        );
        var tie = Clerks.Tie(Paints.Wax).Scale(.55f).Turn(-18, 0, 0).Move(0, .195f, .565f);
        // The tie shares the body's Bend so that it follows the belly instead of cutting into it.
        return body.Add(tie.Between(J.Chest, J.Hips, Bend));

        // The chest's share: 0 at height .05, .5 at .175 and 1 at .30.
        static float Bend(Vector3 point) => (point.Y - .05f) / .25f;
    }
}
