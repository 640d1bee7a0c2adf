/*
 * Models Miss Tangle and the rig she moves on. MakeLeg places eight legs in a ring around Middle,
 * and that one list feeds everything else: MakeRig takes joints and parents from it, Build the
 * visible threads and pins, and TangleClips the places of the tips. Build joins ball, collar and
 * bow on the hips, adds the legs on their own joints and sets the head on the neck. Geometry is
 * edited in place, so the order of Turn, Scale, Move and Add decides where a part ends up.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Miss Tangle of the archives: a ball of red tape on eight pins, with a collar of index cards and four pairs of
/// glasses.
/// </summary>
[Content]
public static class Tangle
{
    private static readonly Color Tape = Color.Hex(0xD8324A);
    private static readonly Color Skin = Color.Hex(0xEBD8DA);
    private static readonly Color Hair = Color.Hex(0x4B3357);
    private static readonly Color Steel = Color.Hex(0xB9C2D2);
    private static readonly Color Pearl = Color.Hex(0xF1E6D2);
    private static readonly Color Lens = Color.Hex(0x9FDCE0);
    /// <summary>
    /// Static initialisers run from top to bottom: Legs needs this value, Rig needs Legs and Neck,
    /// and Body needs Rig. Moved below Legs, it would still be zero when the legs are laid out.
    /// </summary>
    internal static readonly Vector3 Middle = new(0, 1.34f, -.14f);
    private static readonly Vector3 Neck = new(0, 2.02f, .10f);

    /// <summary>The legs from the front to the back, right and left in turn.</summary>
    internal static IReadOnlyList<PinLeg> Legs { get; } =
    [
        MakeLeg(J.ArmR, J.ForeR, -34),
        MakeLeg(J.ArmL, J.ForeL, 34),
        MakeLeg(J.HandR, J.Tool, -72),
        MakeLeg(J.HandL, J.Jaw, 72),
        MakeLeg(J.LegR, J.ShinR, -108),
        MakeLeg(J.LegL, J.ShinL, 108),
        MakeLeg(J.FootR, J.Pack, -146),
        MakeLeg(J.Chest, J.FootL, 146),
    ];

    /// <summary>The body is on the hips. All other joints but the head are legs.</summary>
    public static Rig Rig { get; } = MakeRig();

    public static Character Body { get; } = new("Tangle", Rig, Build);

    /// <summary>The leg's direction: degrees from the front, to her left.</summary>
    private static PinLeg MakeLeg(J thigh, J pin, float angle)
    {
        // At -34 degrees the sine is about -.56 and the cosine .83, so the tip stands at x -1.03,
        // z 1.39: in front, on her right. The angle only turns a leg around Middle, so all eight
        // have the same lengths, about 1.05 for the thread and 2.13 for the pin.
        var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
        Vector3 At(float away, float height) => new(sine * away, height, Middle.Z + cosine * away);
        return new(thigh, pin, At(.60f, 1.36f), At(1.36f, 2.08f), At(1.84f, 0));
    }

    private static Rig MakeRig()
    {
        var rig = new Rig(
            WorldScale.UnitsPerMetre,
            (J.Hips, Middle.X, Middle.Y, Middle.Z),
            (J.Head, Neck.X, Neck.Y, Neck.Z)
        )
        {
            Parents = { [(int)J.Head] = J.Hips },
        };
        // The legs borrow joints such as HandR, Jaw or Pack, so both pivots and both parents are
        // set here: the pin hangs on its thigh, and the thigh on the hips. Pivots are written in
        // the rig's units, hence the scale.
        foreach (var leg in Legs)
        {
            rig.Pivots[(int)leg.Thigh] = leg.Hip * rig.Scale;
            rig.Pivots[(int)leg.Pin] = leg.Head * rig.Scale;
            rig.Parents[(int)leg.Thigh] = J.Hips;
            rig.Parents[(int)leg.Pin] = leg.Thigh;
        }
        return rig;
    }

    private static Geometry Build()
    {
        // The hips are assigned before the legs are added, as those carry joints of their own.
        var tangle = BuildBall().Add(BuildCollar()).Add(BuildBow()).On(J.Hips);
        foreach (var leg in Legs)
            tangle.Add(BuildLeg(leg));
        return tangle.Add(BuildHead().Scale(1.32f).Turn(-8, 0, 0).Move(Neck).On(J.Head));
    }

    /// <summary>A ball wound for so long that nobody has found the end.</summary>
    private static Geometry BuildBall()
    {
        var ball = Ball(.70f, Tape.Times(.6f), 2);
        for (var i = 0; i < 9; i++)
        {
            // Three radii, .755, .741 and .727, keep crossing bands from lying in the same
            // surface. The Drop below removes faces that look straight up or down; the sloping
            // edges reach only about .91 and stay. It has to happen before the band is turned,
            // while Y is still its axis.
            var radius = .755f - i % 3 * .014f;
            var width = .09f + .035f * (i % 2);
            var band = Lathe(
                    18,
                    Tape.Times(.8f + .14f * (i % 3)),
                    (radius - .06f, -width),
                    (radius, -width * .7f),
                    (radius, width * .7f),
                    (radius - .06f, width)
                )
                .Drop((_, normal) => MathF.Abs(normal.Y) > .99f)
                .Smooth(40);
            band.Move(0, (Noise.Hash(i, 3) - .5f) * .24f, 0).Scale(1, .96f, 1);
            ball.Add(band.Turn(i * 47 % 90 - 45, i * 67, i * 29 % 70 - 35));
        }
        for (var i = 0; i < 3; i++)
        {
            var card = Cube(.30f, .22f, .02f, Paints.Paper, 0);
            card.Add(Cube(.10f, .06f, .03f, i == 1 ? Paints.RoofBlue : Paints.Gold, 0), .07f, .12f, 0);
            // The card is tilted first, then moved out to the surface, and the last turn carries
            // it around the ball to 96, 158 or 220 degrees from the front.
            ball.Add(card.Turn(-16, 0, i * 23 - 24).Move(0, .14f, .76f).Turn(0, 96 + i * 62, 0));
        }
        return ball.Move(Middle);
    }

    /// <summary>A ruff of index cards, in alphabetical order.</summary>
    private static Geometry BuildCollar()
    {
        // A multiple of three, so the tab colours close without a repeat: card 14 is gold and card
        // 0 has the colour of tape.
        const int Cards = 15;
        var collar = new Geometry();
        for (var i = 0; i < Cards; i++)
        {
            var paper = i % 2 == 0 ? Paints.Paper : Paints.Paper.Times(.86f);
            var card = Extrude(.025f, 0, paper, new(-.08f, .08f), new(.08f, .08f), new(.17f, .66f), new(-.17f, .66f));
            var tab =
                i % 3 == 0 ? Tape
                : i % 3 == 1 ? Paints.RoofBlue
                : Paints.Gold;
            card.Add(Cube(.15f, .09f, .03f, tab, 0), 0, .70f, 0);
            // Leaning 70 and 63 degrees in turn, neighbours overlap without sharing a plane.
            collar.Add(card.Turn(70 - i % 2 * 7, 0, 0).Turn(0, i * 360f / Cards, 0));
        }
        return collar.Move(Neck + new Vector3(0, -.10f, 0));
    }

    /// <summary>A bow at the back, where the thread comes out.</summary>
    private static Geometry BuildBow()
    {
        var bow = Ball(.09f, Tape.Times(1.2f), 0);
        foreach (var side in Side.Both)
        {
            bow.Add(
                Blob(.22f, .13f, .06f, Tape.Times(1.12f), .7f, 9, 5).Turn(0, 0, side.Sign * 16),
                side.Sign * .22f,
                .05f,
                0
            );
            var tail = Extrude(
                .03f,
                0,
                Tape,
                new(-.05f, 0),
                new(-.09f, -.46f),
                new(0, -.40f),
                new(.09f, -.46f),
                new(.05f, 0)
            );
            bow.Add(tail.Turn(10, 0, side.Sign * 20), side.Sign * .05f, -.04f, 0);
        }
        // Built facing forwards around its own knot; scaling and turning come before the move, or
        // they would shift it off the ball.
        return bow.Scale(1.25f).Turn(0, 180, 0).Turn(14, 0, 0).Move(Middle + new Vector3(0, .16f, -.78f));
    }

    private static Geometry BuildLeg(PinLeg leg)
    {
        // The Lerp at -.1 reaches back past the hip, so the thread starts about .53 from Middle,
        // well inside the ball of .70. At .96 it ends inside the pearl, and neither joint shows a
        // gap when it bends.
        var thread = Tube(
            6,
            Tape.Times(.9f),
            (Vector3.Lerp(leg.Hip, leg.Head, -.1f), .085f),
            (Vector3.Lerp(leg.Hip, leg.Head, .45f) + new Vector3(0, .05f, 0), .06f),
            (Vector3.Lerp(leg.Hip, leg.Head, .96f), .05f)
        );
        var wound = Vector3.Lerp(leg.Hip, leg.Head, .5f);
        thread.AddFine(
            Ball(.09f, .06f, .09f, Tape.Times(1.15f), 0).Aim(leg.Head - leg.Hip).Move(wound + new Vector3(0, .05f, 0))
        );
        var pin = Tube(6, Steel, (leg.Head, .055f), (Vector3.Lerp(leg.Head, leg.Tip, .8f), .05f), (leg.Tip, .004f))
            .Gloss(.8f);
        pin.Add(Ball(.165f, Pearl).Gloss(1), leg.Head);
        return thread.On(leg.Thigh).Add(pin.On(leg.Pin));
    }

    private static Geometry BuildHead()
    {
        // The warp runs before the move, so Y counts from the middle of the head: the crown
        // narrows to about .91 of its width and the chin widens to 1.09.
        var head = Blob(.31f, .33f, .27f, Skin, .85f, 12, 8)
            .Warp(point => point with { X = point.X * (1 - .26f * point.Y) })
            .Move(0, .30f, .02f);
        var nose = Skin.Mix(Color.Hex(0xE8704A), .25f);
        head.Add(Tube(6, nose, (new(0, .34f, .27f), .03f), (new(0, .235f, .385f), .055f), (new(0, .19f, .33f), .03f)));
        // Pursed: something is not in order.
        head.Add(Blob(.06f, .03f, .03f, Tape, .8f, 8, 4), 0, .085f, .27f).Add(BuildHair());
        foreach (var side in Side.Both)
            head.Add(BuildEye(side).Turn(0, side.Sign * 16, 0), side.Sign * .15f, .355f, .275f);
        head.Add(BuildSpare(.10f), 0, .62f, .27f);
        head.Add(BuildSpare(.085f).Turn(-28, 0, 0), 0, .79f, .17f);
        return head.Add(BuildSpare(.07f).Turn(-44, 0, 0), 0, .92f, .03f);
    }

    /// <summary>An eye behind thick glass, the lid half down.</summary>
    private static Geometry BuildEye(Side side)
    {
        var eye = Lathe(12, Paints.Gold, (.13f, -.03f), (.158f, 0), (.13f, .03f));
        // The turn applies to rim and glass together and points them forwards. What is added
        // afterwards is placed with z towards the viewer.
        eye.Add(Lathe(12, Color.Hex(0xFFF0CF), (.128f, .01f), (.118f, .04f)).Glow(.4f)).Turn(90, 0, 0);
        eye.Add(Ball(.052f, .066f, .02f, Paints.Ink, 1), side.Sign * -.025f, -.015f, .042f);
        // The pupils sit .025 towards the nose on both sides, but the glint is shifted by +.018 on
        // either eye, as if from one lamp.
        eye.Add(Ball(.016f, .018f, .01f, Color.White, 0).Glow(.8f), side.Sign * -.025f + .018f, .012f, .060f);
        var lid = Lathe(10, Hair.Mix(Skin, .45f), 180, (.126f, .046f), (0, .052f)).Turn(0, 90, 0).Turn(90, 0, 0);
        return eye.Add(lid.Turn(0, 0, side.Sign * 9), 0, .03f, 0);
    }

    /// <summary>Another pair of glasses, pushed up and forgotten.</summary>
    private static Geometry BuildSpare(float radius)
    {
        var glasses = new Geometry();
        foreach (var side in Side.Both)
        {
            var lens = Lathe(9, Paints.Gold, (radius, -.025f), (radius * 1.18f, 0), (radius, .025f));
            lens.Add(Lathe(9, Lens, (radius * .95f, .01f), (radius * .8f, .04f)).Gloss(1).Glow(.3f));
            // The centres are 1.16 radii from the middle and the rims 1.18 wide, so at any size
            // the two lenses all but touch and need no bridge.
            glasses.Add(lens.Turn(90, 0, 0).Turn(-24, side.Sign * 16, 0), side.Sign * radius * 1.16f, 0, 0);
        }
        return glasses;
    }

    private static Geometry BuildHair()
    {
        // A shell slightly larger than the head. The first condition opens it for the face, the
        // second cuts it off at the neck; both count from the middle of the blob and so come
        // before the move.
        var hair = Blob(.35f, .36f, .31f, Hair, .85f, 12, 8)
            .Drop((middle, _) => middle.Z > .08f && middle.Y < .15f || middle.Y < -.26f)
            .Move(0, .36f, -.04f);
        hair.Add(Ball(.25f, .21f, .24f, Hair.Times(1.14f)), 0, .80f, -.16f);
        hair.Add(Ball(.15f, .13f, .15f, Hair.Times(1.3f)), 0, 1.02f, -.20f);
        // Two pencils, for emergencies.
        foreach (var side in Side.Both)
        {
            var pencil = Lathe(6, Paints.Gold, (.03f, -.36f), (.03f, .32f));
            pencil
                .Add(Lathe(6, Paints.Paper, (.03f, .32f), (.006f, .43f)))
                .Add(Lathe(6, Tape, (.032f, -.43f), (.032f, -.36f)));
            hair.Add(pencil.Turn(0, 0, side.Sign * 56), 0, .86f, -.20f);
        }
        return hair.Smooth(40);
    }
}
