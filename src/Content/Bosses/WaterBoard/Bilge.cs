/*
 * Builds the boss's model in code: a rig of joints, a body mesh bound to it, and a separate gavel.
 * The table Shape describes trunk and head as stacked rings. At interpolates that table, OnSkin
 * turns a height and an angle into a point on the surface, and the freckles, the net and the chain
 * are laid on such points. Build makes the trunk first and then adds the other parts, bound to the
 * joints that MakeRig places. The face and the folded hands stand at fixed coordinates, so a
 * change to Shape carries the net and the chain along but not them.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Aunt Bilge, chair of the Water Board: an octopus with a hairnet, as large as the table allows. She looks over its
/// rim, 1.3 metres in front of her middle. Her ground is the table's top; the water is 1.4 metres below it.
/// </summary>
[Content]
public static class Bilge
{
    internal static readonly Color Skin = Color.Hex(0xD27F62);
    internal static readonly Color Sucker = Color.Hex(0xFFDCC0);
    private static readonly Color Lips = Color.Hex(0xB8386A);

    /// <summary>
    /// The long arms lie flat on the table before they are bent. These are the places of their joints.
    /// </summary>
    private const float ArmSide = 2.9f;
    /// <summary>
    /// Distances along z, in rising order. MakeRig puts the arm's joints on them and BuildLongArm
    /// divides the mesh at the same values, so the bends stay where the joints are.
    /// </summary>
    private const float ArmStart = .2f;
    private const float Elbow = 4.2f;
    private const float Wrist = 8.2f;
    private const float Tip = 12.2f;

    private static readonly Vector3 Neck = new(0, 1.0f, -.7f);

    /// <summary>From the water to the top of her head: the middle, half the width and half the depth.</summary>
    private static readonly (Vector3 Place, float Width, float Depth)[] Shape =
    [
        (new(0, -1.8f, -.70f), 1.50f, 1.30f),
        (new(0, -.6f, -.60f), 1.70f, 1.45f),
        (new(0, .3f, -.50f), 1.95f, 1.62f),
        (new(0, 1.0f, -.50f), 2.00f, 1.62f),
        (new(0, 1.7f, -.60f), 1.78f, 1.45f),
        (new(0, 2.3f, -.75f), 1.55f, 1.36f),
        (new(0, 2.9f, -1.00f), 1.80f, 1.66f),
        (new(0, 3.7f, -1.40f), 2.12f, 2.00f),
        (new(0, 4.5f, -1.85f), 1.98f, 1.90f),
        (new(0, 5.2f, -2.25f), 1.40f, 1.36f),
        (new(0, 5.6f, -2.48f), .60f, .58f),
    ];

    /// <summary>
    /// Static members are initialised in the order of the text, and MakeRig reads Neck at once.
    /// Body therefore has to stay below Neck, or the head's joint would land at zero; the same
    /// order has Shape and the colours ready for Build.
    /// </summary>
    public static Character Body { get; } = new("Bilge", MakeRig(), Build);

    /// <summary>The gavel in her right arm; drawn on the body's joints.</summary>
    public static Model Gavel { get; } =
        Modeller.Make(() => BuildGavel().Move(-ArmSide, .45f, Tip - .7f).On(J.HandR), Shading.Body);

    /// <summary>
    /// Only right limbs are listed, at negative x, while the clips turn left ones too. The arm
    /// joints are .35 high because Arm lays the middle of its tube at that height; change both
    /// together. The jaw's .74 lies halfway between the lips at .80 and .68.
    /// </summary>
    private static Rig MakeRig() =>
        new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, 0, -.7f),
            (J.Chest, 0, 0, -.7f),
            (J.Head, Neck.X, Neck.Y, Neck.Z),
            (J.Jaw, 0, .74f, .60f),
            (J.ArmR, -ArmSide, .35f, ArmStart),
            (J.ForeR, -ArmSide, .35f, Elbow),
            (J.HandR, -ArmSide, .35f, Wrist),
            (J.Tool, -ArmSide, .35f, Tip - .7f),
            (J.LegR, -1.55f, -.2f, .55f),
            (J.ShinR, -2.05f, .32f, 1.55f),
            (J.FootR, -1.15f, .30f, 2.30f)
        );

    private static Geometry Build()
    {
        // The rings are first stacked on a straight vertical line, then every point is pushed back
        // by the depth that the table gives for its own height, such as 1.85 at height 4.5. OnSkin
        // adds the same offset, so what it places meets the skin.
        var body = Loft.Along(16, Skin, [.. Shape.Select(ring => (ring.Place with { Z = 0 }, ring.Width, ring.Depth))]);
        body.Warp(point => point with { Z = point.Z + At(point.Y).Place.Z });
        body.Smooth(60).Gradient(0, 5.4f, Skin.Times(1.08f), Color.Hex(0xA84F48));
        // Freckles and net join before the weights are set, so they bend together with the skin.
        // The weight climbs from 0 at height -.5 to 1 at .9; above 1.6 it falls slowly, from 1.0
        // to .80 at the top, 5.6.
        body.Add(BuildFreckles()).Add(BuildNet());
        // Her hair-do follows a nod a little late.
        body.Between(J.Head, J.Chest, point => point.Y < 1.6f ? (point.Y + .5f) / 1.4f : 1.08f - point.Y * .05f);
        // The parts from here on bring their own joints. Added any earlier, they would be spread
        // between head and chest with the skin.
        body.Add(BuildFace());
        body.Add(BuildChain());
        foreach (var side in Side.Both)
            body.Add(BuildLongArm(side)).Add(BuildHand(side));
        return body;
    }

    /// <param name="degrees">0 is the front.</param>
    private static Vector3 OnSkin(float height, float degrees, float swell = 1)
    {
        // The swell stretches only the offset from the ring's middle and leaves the height alone:
        // 1 is on the skin, 1.05 is five percent farther out. Angles may be negative or beyond
        // 360, as sine and cosine repeat.
        var (place, width, depth) = At(height);
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return place + new Vector3(sine * width, 0, cosine * depth) * swell;
    }

    /// <summary>
    /// Finds the two rings around a height and blends them, which needs Shape sorted by rising
    /// height. For 2.0 the loop stops at the ring at 2.3; with 1.7 below it the part is .5, the
    /// width 1.665 and the depth 1.405. Heights outside the table use the nearest pair of rings and
    /// continue its slope.
    /// </summary>
    private static (Vector3 Place, float Width, float Depth) At(float height)
    {
        var above = 1;
        while (above + 1 < Shape.Length && Shape[above].Place.Y < height)
            above++;
        var (low, high) = (Shape[above - 1], Shape[above]);
        var part = (height - low.Place.Y) / (high.Place.Y - low.Place.Y);
        return (
            Vector3.Lerp(low.Place, high.Place, part),
            float.Lerp(low.Width, high.Width, part),
            float.Lerp(low.Depth, high.Depth, part)
        );
    }

    private static Geometry BuildFreckles()
    {
        var freckles = new Geometry();
        for (var i = 0; i < 12; i++)
        {
            // A step of 137.5 degrees spreads the spots round the head without lining them up: 0,
            // 137.5, 275, then 52.5. The hash takes the index, so a spot's place depends on
            // nothing else.
            var (height, degrees) = (2.7f + 2.2f * Noise.Hash(i, 3), i * 137.5f);
            var middle = OnSkin(height, degrees, 1.005f);
            var spot = Lathe(6, Skin.Times(1.16f), (.16f + .14f * Noise.Hash(i, 4), 0), (.02f, .04f));
            // Both points have the same height, so their difference is level and the spot faces
            // straight out from the axis.
            freckles.AddFine(spot.Aim(OnSkin(height, degrees, 1.2f) - middle).Move(middle));
        }
        return freckles;
    }

    /// <summary>A hairnet: a fishing net, as everybody wears one at home. The floats are her curlers.</summary>
    private static Geometry BuildNet()
    {
        const int Around = 12;
        float[] rows = [2.45f, 3.05f, 3.75f, 4.45f, 5.05f, 5.5f];
        var net = new Geometry();
        for (var row = 0; row + 1 < rows.Length; row++)
        for (var i = 0; i < Around; i++)
        {
            // There are 30 degrees between knots, and each row is shifted by half of that. In row
            // 1 the first knot is at 15 and its cords run to 0 and 30, which are knots of row 2.
            // An odd shift would leave the cords' ends hanging between knots.
            var from = (i + row * .5f) * 360 / Around;
            foreach (var way in (float[])[-1, 1])
                AddCord(net, rows[row], from, rows[row + 1], from + way * 180 / Around);
            // Six floats in each of these two rows, on every second knot; the remainder by 4
            // alternates their colours.
            if (row is 1 or 3 && i % 2 == 0)
                net.Add(
                    Lathe(
                            6,
                            i % 4 == 0 ? Color.Hex(0xE2603F) : Color.Hex(0xFFF0DC),
                            (.19f, -.30f),
                            (.24f, 0),
                            (.19f, .30f)
                        )
                        .Turn(0, 0, 90)
                        .Turn(0, from, 0)
                        .Move(OnSkin(rows[row], from, 1.07f))
                );
        }
        return net.Add(BuildBand(rows[0]));
    }

    /// <summary>
    /// Adds one cord as two four-sided faces over six points, 3.4 degrees wide. The net is shared
    /// by all cords, so the indices count from the number of points it already has.
    /// </summary>
    private static void AddCord(Geometry net, float height, float degrees, float nextHeight, float nextDegrees)
    {
        const float Half = 1.7f;
        var first = net.Points.Count;
        net.Points.Add(OnSkin(height, degrees - Half, 1.025f));
        net.Points.Add(OnSkin(height, degrees + Half, 1.025f));
        // The middle is pushed out farther than the ends, since a straight strip would cut into
        // the round head. It averages the two angles, so they must not be wrapped: from 0 to -15
        // gives -7.5, but from 0 to 345 would give 172.5, the back of the head.
        net.Points.Add(OnSkin((height + nextHeight) / 2, (degrees + nextDegrees) / 2 - Half, 1.05f));
        net.Points.Add(OnSkin((height + nextHeight) / 2, (degrees + nextDegrees) / 2 + Half, 1.05f));
        net.Points.Add(OnSkin(nextHeight, nextDegrees - Half, 1.025f));
        net.Points.Add(OnSkin(nextHeight, nextDegrees + Half, 1.025f));
        var cord = Color.Hex(0x4A3A48);
        net.AddFace(cord, first, first + 1, first + 3, first + 2);
        net.AddFace(cord, first + 2, first + 3, first + 5, first + 4);
    }

    private static Geometry BuildBand(float height)
    {
        // Seventeen points make sixteen steps of 22.5 degrees; the last repeats the first and
        // closes the ring.
        var band = new (Vector3, float)[17];
        for (var i = 0; i < band.Length; i++)
            band[i] = (OnSkin(height, i * 360f / (band.Length - 1), 1.02f), .07f);
        return Tube(5, Color.Hex(0x4FB8C8), band);
    }

    private static Geometry BuildFace()
    {
        var face = new Geometry();
        foreach (var side in Side.Both)
        {
            var half = BuildEye().Scale(1.12f).Turn(-16, 12, 0).Move(.80f, 1.90f, .70f);
            half.AddFine(Ball(.34f, .22f, .10f, Color.Hex(0xE86A5E)).Turn(-4, 40, 0), 1.32f, .98f, .66f);
            face.Add(half.Scale(side.Sign, 1, 1));
        }
        face.Add(BuildGlasses().Move(0, 1.50f, 1.22f));
        face.Add(Ball(.06f, .06f, .03f, Paints.Ink, 0), .62f, .82f, 1.08f);
        face.Add(BuildLip(1).Scale(1.35f).Move(0, .80f, 1.14f)).On(J.Head);
        // The lower lip is bound to the jaw before it is added, and only after the rest of the
        // face went to the head. That way it alone moves when the mouth opens.
        return face.Add(BuildLip(-1).Scale(1.35f).Move(0, .68f, 1.12f).On(J.Jaw));
    }

    /// <summary>Half of a mouth that kisses everybody at Christmas.</summary>
    private static Geometry BuildLip(float up) =>
        Tube(
            7,
            Lips,
            (new(-.40f, -up * .02f, -.14f), .03f),
            (new(-.22f, up * .10f, .02f), .11f),
            (new(0, up * .06f, .08f), .10f),
            (new(.22f, up * .10f, .02f), .11f),
            (new(.40f, -up * .02f, -.14f), .03f)
        );

    private static Geometry BuildEye()
    {
        var eye = Ball(.42f, .44f, .28f, Color.Hex(0xFFF8EA));
        // Iris, pupil and glint sit farther and farther forward, at .215, .295 and .335, so that
        // each shows in front of the one before.
        eye.Add(Ball(.27f, .29f, .10f, Color.Hex(0x3FB0C4)).Glow(.2f), -.075f, -.05f, .215f);
        eye.Add(Ball(.20f, .13f, .06f, Paints.Ink, 1), -.095f, -.05f, .295f);
        eye.AddFine(Ball(.065f, .065f, .03f, Color.White, 0).Glow(.8f), .01f, .05f, .335f);
        // Only the upper part of this ball is kept. The cut is made before the turn, so tilting
        // the lid also slants its edge.
        var lid = Ball(.47f, .47f, .35f, Color.Hex(0x3F9AA8))
            .Drop((middle, _) => middle.Y < (DetailScope.IsLow ? .2f : .08f));
        eye.Add(lid.Turn(4, 0, -10), 0, -.02f, 0);
        for (var i = 0; i < 4; i++)
            eye.AddFine(
                Lathe(4, Paints.Ink, (.04f, 0), (0, .34f)).Turn(0, 0, -(24 + i * 20)),
                .18f + i * .07f,
                .34f - i * .08f,
                .20f
            );
        return eye;
    }

    /// <summary>Glasses with wings at the corners, and with a chain, so that they are never lost.</summary>
    private static Geometry BuildGlasses()
    {
        var frame = Color.Hex(0x2F8FA0);
        var glasses = Tube(
            5,
            frame,
            (new(-.26f, .10f, 0), .045f),
            (new(0, .17f, .03f), .045f),
            (new(.26f, .10f, 0), .045f)
        );
        foreach (var side in Side.Both)
        {
            Vector2[] outline =
            [
                new(.22f, -.04f),
                new(.34f, -.24f),
                new(.70f, -.28f),
                new(1.02f, -.12f),
                new(1.28f, .36f),
                new(.62f, .17f),
                new(.28f, .14f),
            ];
            // The lens is the frame's outline shrunk to 76 percent towards this point: the corner
            // at (1.28, .36) becomes about (1.13, .27). A larger factor leaves a thinner frame.
            var middle = new Vector2(.66f, -.03f);
            var half = Extrude(.07f, 0, frame, outline);
            half.Add(
                Extrude(.09f, 0, Color.Hex(0xCFF2F6), [.. outline.Select(point => middle + (point - middle) * .76f)])
                    .Glow(.12f)
                    .Gloss(1)
            );
            half.Add(Ball(.05f, Paints.Gold, 0), 1.12f, .20f, .06f);
            // Turns frame, lens and gold dot together. The chain is added afterwards, so its
            // points are not turned, but the scaling below mirrors it with the rest.
            half.Turn(0, 20, 0);
            half.AddFine(
                Tube(
                    4,
                    Paints.Gold,
                    (new(1.12f, .22f, -.46f), .022f),
                    (new(1.50f, -.55f, -.60f), .022f),
                    (new(1.72f, -1.0f, -1.0f), .022f)
                )
            );
            glasses.Add(half.Scale(side.Sign, 1, 1));
        }
        return glasses;
    }

    /// <summary>The chain of office: its jewel turns off the village's water.</summary>
    private static Geometry BuildChain()
    {
        var links = new (Vector3, float)[11];
        for (var i = 0; i < links.Length; i++)
        {
            // Runs from -100 to 100 degrees and stays open at the back. The cosine lets it hang:
            // .12 high at the front and about .52 at both ends.
            var degrees = -100 + i * 20;
            links[i] = (OnSkin(.46f - .34f * MathF.Cos(degrees * MathF.PI / 180), degrees, 1.05f), .075f);
        }
        var chain = Tube(5, Paints.Gold, links).Flat();
        // Dropping the faces that look straight up or down opens the wheel. Each of the three bars
        // crosses the whole rim, which makes six spokes.
        var wheel = Lathe(10, Paints.Wax, (.30f, -.05f), (.37f, 0), (.30f, .05f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .99f);
        for (var i = 0; i < 3; i++)
            wheel.Add(Cube(.62f, .06f, .09f, Paints.Wax.Times(.85f), 0).Turn(0, i * 60, 0));
        wheel.Add(Lathe(6, Paints.Gold, (.10f, -.06f), (.10f, .09f)));
        return chain.Add(wheel.Scale(1.5f).Turn(72, 0, 0).Move(OnSkin(.16f, 0, 1.14f))).On(J.Chest);
    }

    private static Geometry BuildLongArm(Side side)
    {
        var arm = Arm(11, ArmStart, Tip, .78f, .20f);
        // Up from the water and over the rim.
        arm.Add(
            Tube(
                9,
                Skin,
                (new(0, -2.2f, -.45f), .84f),
                (new(0, -1.0f, -.45f), .82f),
                (new(0, -.2f, -.30f), .80f),
                (new(0, .22f, .05f), .78f),
                (new(0, .35f, .50f), .76f)
            )
        );
        for (var i = 0; i < 2; i++)
            arm.Add(
                Lathe(9, Paints.Gold, (.50f, -.07f), (.56f, 0), (.50f, .07f)).Turn(90, 0, 0),
                0,
                .35f,
                6.1f + i * .32f
            );
        // Each joint takes over at its z, and moving the arm sideways does not change that. The
        // chest starts at -4, behind the whole mesh, so the piece that rises from the water stays
        // with the body.
        return arm.Move(side.Sign * ArmSide, 0, 0)
            .OnChain(
                point => point.Z,
                1.1f,
                (J.Chest, -4),
                (side.Arm, ArmStart),
                (side.Forearm, Elbow),
                (side.Hand, Wrist)
            );
    }

    /// <summary>An arm that lies on the ground along z, with its suckers below.</summary>
    internal static Geometry Arm(int rings, float from, float to, float thick, float thin)
    {
        // One point more than there are rings, so that both ends are included. There must be at
        // least one ring, or the division below gives no number.
        var path = new (Vector3, float)[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var part = i / (float)rings;
            // The power makes the arm thin out sooner than a straight line would: halfway from .78
            // to .20 it is about .45 thick, not .49.
            path[i] = (new(0, .35f, float.Lerp(from, to, part)), float.Lerp(thick, thin, MathF.Pow(part, .8f)));
        }
        // Narrows the last point to a tip.
        path[rings].Item2 *= .4f;
        var arm = Tube(9, Skin, path).Smooth(60);
        arm.Paint(
            (point, normal, color) => normal.Y < -.35f ? Sucker.Mix(color, .35f) : color.Times(.94f + normal.Y * .1f)
        );
        // Suckers follow the same thinning curve, so each sits just inside the underside. With 11
        // rings there are 12 of them, from a tenth of the length to about .95. They come after the
        // painting and keep their own colour.
        var count = rings + 2;
        for (var i = 1; i < count; i++)
        {
            var part = (i + .3f) / count;
            var radius = float.Lerp(thick, thin, MathF.Pow(part, .8f));
            var sucker = Lathe(7, Sucker, (radius * .30f, -.09f), (radius * .46f, -.05f), (radius * .40f, .05f));
            arm.Add(sucker, 0, .35f - radius * .96f, float.Lerp(from, to, part));
        }
        return arm;
    }

    /// <summary>Folded on the table, like a chair's.</summary>
    private static Geometry BuildHand(Side side)
    {
        var hand = Tube(
            8,
            Skin.Times(1.05f),
            (new(1.30f, -.5f, .30f), .46f),
            (new(1.60f, -.05f, .75f), .42f),
            (new(1.95f, .26f, 1.25f), .36f),
            (new(1.95f, .32f, 1.75f), .32f),
            (new(1.50f, .30f, 2.18f), .27f),
            (new(.90f, .28f, 2.40f), .22f),
            (new(.35f, .30f, 2.30f), .17f),
            (new(.10f, .42f, 2.05f), .11f),
            (new(.24f, .56f, 1.90f), .03f)
        );
        var cuff = Lathe(10, Color.Hex(0xF4F0FA), (.36f, -.12f), (.52f, -.06f), (.42f, .10f)).Jitter(.04f);
        hand.Add(cuff.Aim(new(-.2f, .05f, -1)).Move(1.95f, .30f, 1.62f));
        // The hand curls back, so z alone would give its end, at 1.90, to the shin. Adding the way
        // inwards makes that 3.61, past the foot's 2.75. The absolute x lets one measure serve
        // both mirrored hands.
        return hand.Scale(side.Sign, 1, 1)
            .OnChain(AlongHand, .25f, (J.Hips, -1), (side.Leg, .6f), (side.Shin, 1.55f), (side.Foot, 2.75f));

        // Forwards first, then inwards along the rim.
        static float AlongHand(Vector3 point) =>
            point.Z + (point.Z > 1.6f ? MathF.Max(0, 1.95f - MathF.Abs(point.X)) : 0);
    }

    /// <summary>The gavel that calls for order.</summary>
    private static Geometry BuildGavel()
    {
        var gavel = Lathe(
                12,
                Paints.Wood,
                (.66f, -1.25f),
                (.72f, -1.12f),
                (.72f, -.66f),
                (.60f, -.56f),
                (.60f, .56f),
                (.72f, .66f),
                (.72f, 1.12f),
                (.66f, 1.25f)
            )
            .Smooth(25);
        foreach (var end in (float[])[-.9f, .9f])
            gavel.Add(Lathe(12, Paints.Gold, (.735f, end - .09f), (.75f, end), (.735f, end + .09f)));
        // The head is laid along x before the handle joins it, so only the head gets that turn.
        // The lift of .3 and the .45 in Gavel make .75, the radius of the gold rings, so the head
        // just touches the table.
        return gavel
            .Turn(0, 0, 90)
            .Add(Lathe(8, Paints.WoodHigh, (.12f, -1.9f), (.16f, -.4f), (.16f, .8f)).Turn(90, 0, 0), 0, 0, .1f)
            .Move(0, .3f, 0);
    }
}
