/*
 * Builds the Landlady's figure in code: a rig, a body mesh tied to its joints, and the props she
 * wears or holds. Body pairs the rig with Build, which joins trunk, neck, shawl, pearls, arms,
 * legs and head; each piece already carries its joints when it is added. The props are separate
 * models that OnHead and InHand place on the same joints, so that they follow her pose. Shoulder,
 * Elbow, Wrist and Neck feed both rig and geometry, and Trunk feeds both the loft and the belly
 * plates, so a change there moves everything that depends on it.
 */
using System.Runtime.CompilerServices;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// Mrs. Ashworth, the Landlady: every wax seal of eleven floors has the colour of her scales. She wears slippers.
/// </summary>
[Content]
public static class Ashworth
{
    private const float HeadSize = 1.22f;

    internal static readonly Color Scales = Paints.Wax;
    internal static readonly Color Belly = Color.Hex(0xF8DDB6);
    internal static readonly Color Horn = Color.Hex(0xFFE6B8);
    private static readonly Color Nail = Color.Hex(0xFFEFD6);

    /// <summary>
    /// Joints at rest, given for the side with positive X. MakeRig negates X for the right arm, and
    /// Sided does the same for the geometry, so mesh and joints stay together.
    /// </summary>
    private static readonly Vector3 Shoulder = new(.76f, 2.36f, .00f);
    private static readonly Vector3 Elbow = new(1.12f, 1.76f, .00f);
    private static readonly Vector3 Wrist = new(1.20f, 1.10f, .14f);
    private static readonly Vector3 Neck = new(0, 3.26f, .30f);

    /// <summary>The trunk from the seat to the shoulders: the middle, half the width and half the depth.</summary>
    private static readonly (Vector3 Place, float Width, float Depth)[] Trunk =
    [
        (new(0, .50f, .00f), .40f, .40f),
        (new(0, .68f, .00f), .88f, .80f),
        (new(0, 1.00f, .04f), 1.10f, 1.00f),
        (new(0, 1.40f, .08f), 1.08f, 1.00f),
        (new(0, 1.80f, .04f), .92f, .84f),
        (new(0, 2.15f, -.02f), .80f, .68f),
        (new(0, 2.45f, -.06f), .70f, .56f),
        (new(0, 2.72f, -.05f), .44f, .42f),
    ];

    /// <summary>
    /// Static initialisers run from top to bottom and MakeRig is called right here, so Shoulder,
    /// Elbow, Wrist and Neck must stay above this line. Below it they would still be zero, and the
    /// joints would collapse towards the floor.
    /// </summary>
    public static Character Body { get; } = new("Ashworth", MakeRig(), Build);

    /// <summary>Wings and tail, for an animator of their own on the same body.</summary>
    public static Character Wings { get; } = new("Ashworth wings", AshworthWings.MakeRig(), AshworthWings.Build);

    // The things that follow are drawn on the body's joints: switch the renderers on and off.

    /// <summary>The glasses on her nose. She takes them off for unpleasant conversations.</summary>
    public static Model Glasses { get; } =
        Thing(() => OnHead(AshworthThings.Glasses().Turn(-22, 0, 0).Move(0, .62f, .80f)));

    /// <summary>
    /// Lies in the same hand as the pen and the teacup, so showing more than one of them makes them
    /// overlap.
    /// </summary>
    public static Model GlassesInHand { get; } =
        Thing(() => InHand(AshworthThings.Glasses().Turn(0, 0, 60).Move(0, .24f, 0), Side.Right));

    public static Model PenInHair { get; } =
        Thing(() => OnHead(AshworthThings.Pen().Turn(0, 0, 34).Turn(-30, 0, 0).Move(0, 1.24f, -.20f)));

    public static Model PenInHand { get; } = Thing(() => InHand(AshworthThings.Pen().Turn(205, 0, 0), Side.Right));
    public static Model Teacup { get; } = Thing(() => InHand(AshworthThings.Teacup().Move(0, .16f, 0), Side.Right));
    public static Model Saucer { get; } = Thing(() => InHand(AshworthThings.Saucer().Move(0, .12f, .04f), Side.Left));
    public static Model Lease { get; } = Thing(() => InHand(AshworthThings.Lease().Move(0, .10f, .16f), Side.Left));

    /// <summary>
    /// Of the limbs only the right ones are listed, at negative X. The knee's height of .60 is
    /// repeated in BuildLeg's weights, so change the two together.
    /// </summary>
    private static Rig MakeRig() =>
        new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, 1.10f, 0),
            (J.Chest, 0, 1.55f, 0),
            (J.Head, Neck.X, Neck.Y, Neck.Z),
            (J.Jaw, 0, Neck.Y + .22f, Neck.Z + .12f),
            (J.ArmR, -Shoulder.X, Shoulder.Y, Shoulder.Z),
            (J.ForeR, -Elbow.X, Elbow.Y, Elbow.Z),
            (J.HandR, -Wrist.X, Wrist.Y, Wrist.Z),
            (J.Tool, -Wrist.X, Wrist.Y - .26f, Wrist.Z + .10f),
            (J.LegR, -.56f, 1.02f, .02f),
            (J.ShinR, -.66f, .60f, .12f),
            (J.FootR, -.68f, .24f, .02f),
            (J.Pack, 0, 2.3f, -.6f)
        );

    /// <summary>
    /// Called from a property's initialiser, it receives that property's name: the cup's model is
    /// called "Teacup". Renaming the property renames the model.
    /// </summary>
    private static Model Thing(Func<Geometry> build, [CallerMemberName] string name = "") =>
        Modeller.Make(build, Shading.Part, name);

    /// <summary>
    /// Pieces are modelled around the neck as origin and scaled before they are moved, so their
    /// offsets grow too: the glasses' height of .62 ends at 3.26 + .62 * 1.22 = 4.02. The jaw takes
    /// the same way and differs only in its joint, which keeps it fitted to the head.
    /// </summary>
    private static Geometry OnHead(Geometry piece, J joint = J.Head) => piece.Scale(HeadSize).Move(Neck).On(joint);

    /// <summary>Puts something into a hand whose forearm lies level: its top then points up.</summary>
    private static Geometry InHand(Geometry thing, Side side) =>
        thing.Turn(90, 0, 0).Move(Sided(Wrist + new Vector3(0, -.30f, .16f), side)).On(side.Hand);

    private static Geometry Build()
    {
        // Add changes the geometry it is called on: the loop below drops the result and relies on
        // that.
        var body = BuildTrunk().Add(BuildNeck()).Add(BuildShawl()).Add(BuildPearls());
        foreach (var side in Side.Both)
            body.Add(BuildArm(side)).Add(BuildLeg(side));
        return body.Add(OnHead(AshworthHead.Build())).Add(OnHead(AshworthHead.Jaw(), J.Jaw));
    }

    /// <param name="degrees">0 is the front.</param>
    /// <param name="swell">1 lies on the skin.</param>
    private static Vector3 OnTrunk(float height, float degrees, float swell)
    {
        // Finds the first ring above the height. The height must be at least .50 and less than
        // 2.72, or there is no ring on one side and the index falls outside the array. For 1.2 the
        // rings are those at 1.00 and 1.40, part is .5, and the half width is 1.09.
        var above = Array.FindIndex(Trunk, ring => ring.Place.Y > height);
        var (low, high) = (Trunk[above - 1], Trunk[above]);
        var part = (height - low.Place.Y) / (high.Place.Y - low.Place.Y);
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        var out_ = new Vector3(
            sine * float.Lerp(low.Width, high.Width, part),
            0,
            cosine * float.Lerp(low.Depth, high.Depth, part)
        );
        return Vector3.Lerp(low.Place, high.Place, part) + out_ * swell;
    }

    private static Geometry BuildTrunk()
    {
        var trunk = Loft.Along(16, Scales, Trunk).Smooth(60);
        // Shaded before the plates are added, so that these keep the belly's own colours.
        trunk.Gradient(.5f, 2.6f, Scales.Times(.78f), Scales.Times(1.06f));
        for (var i = 0; i < 6; i++)
            trunk.Add(BuildPlate(.74f + i * .29f, 50 - MathF.Abs(i - 1.5f) * 5));
        // Comes after the plates, so that they bend with the skin below them. The chest's share
        // grows from 0 at 1.15 to 1 at 1.95.
        return trunk.Between(J.Chest, J.Hips, point => (point.Y - 1.15f) / .8f);
    }

    /// <summary>One of the belly's plates: each lies over the one below it.</summary>
    private static Geometry BuildPlate(float height, float degrees)
    {
        const int Count = 6;
        var plate = new Geometry();
        for (var i = 0; i <= Count; i++)
        {
            var angle = (i * 2f / Count - 1) * degrees;
            // 0 in the middle and 1 at both ends; the pattern always matches and only names the
            // distance. The cube keeps the middle flat: one step from the end it is .67 cubed,
            // about .30, so that column rises by .02 and the end by .07.
            var edge = MathF.Abs(i * 2f / Count - 1) is var away ? away * away * away : 0;
            // Three points a column: the lower edge near the skin, the rim that stands out, and
            // the upper edge. Plates are .29 apart but .34 high, so the upper edge, at 1.045,
            // slips under the next rim, at 1.12.
            plate.Points.Add(OnTrunk(height - .04f + edge * .07f, angle, 1.02f));
            plate.Points.Add(OnTrunk(height + edge * .07f, angle, 1.12f - edge * .06f));
            plate.Points.Add(OnTrunk(height + .34f - edge * .03f, angle, 1.045f));
        }
        for (var i = 0; i < Count; i++)
        {
            // The darker face is the narrow lip under the rim; the other is the plate itself.
            plate.AddFace(Belly.Times(.8f), i * 3, i * 3 + 3, i * 3 + 4, i * 3 + 1);
            plate.AddFace(Belly, i * 3 + 1, i * 3 + 4, i * 3 + 5, i * 3 + 2);
        }
        return plate.Smooth(30);
    }

    private static Geometry BuildNeck()
    {
        var neck = Tube(
            10,
            Scales,
            (new(0, 2.50f, -.06f), .46f),
            (new(0, 2.80f, -.02f), .37f),
            (new(0, 3.08f, .08f), .32f),
            (new(0, 3.36f, .22f), .32f),
            (new(0, 3.62f, .34f), .30f)
        );
        // The head's share is 0 at 2.78 and 1 at 3.38, so the foot of the neck, which is sunk into
        // the trunk, stays with the chest.
        return neck.Smooth(60).Between(J.Head, J.Chest, point => (point.Y - 2.78f) / .6f);
    }

    /// <summary>A shawl. She knitted it during eleven hearings.</summary>
    private static Geometry BuildShawl()
    {
        (float Height, float Width, float Depth, uint Color)[] rows =
        [
            (1.80f, 1.36f, 1.02f, 0xB79ADB),
            (1.93f, 1.36f, .99f, 0xF4ECFA),
            (2.03f, 1.35f, .95f, 0xB79ADB),
            (2.32f, 1.24f, .80f, 0xCDB6E8),
            (2.55f, 1.00f, .66f, 0xF4ECFA),
            (2.66f, .82f, .58f, 0xCDB6E8),
            (2.82f, .46f, .44f, 0xB79ADB),
            (2.93f, .43f, .42f, 0xB79ADB),
        ];
        const int Count = 18;
        var shawl = new Geometry();
        foreach (var (height, width, depth, _) in rows)
        {
            // It gapes below the brooch and hangs lower at the back.
            var gap = 6 + MathF.Max(0, 2.7f - height) * 34;
            for (var i = 0; i <= Count; i++)
            {
                // Runs from one front edge round the back to the other, with 0 degrees at the
                // front. At 1.80 the gap is 36.6 degrees on each side; from 2.7 upwards it is 6.
                var (sine, cosine) = MathF.SinCos((gap + (360 - 2 * gap) * i / Count) * MathF.PI / 180);
                var drop = MathF.Max(0, -cosine) * MathF.Max(0, 2.6f - height) * .55f;
                shawl.Points.Add(new(sine * width, height - drop, cosine * depth - .03f));
            }
        }
        for (var row = 0; row + 1 < rows.Length; row++)
        for (var i = 0; i < Count; i++)
        {
            // Each row has Count + 1 points, since the shawl is open and its ends don't meet. A
            // band takes the colour of its lower row, so the top row's colour is not drawn.
            var corner = row * (Count + 1) + i;
            shawl.AddFace(Color.Hex(rows[row].Color), corner, corner + 1, corner + Count + 2, corner + Count + 1);
        }
        shawl.Smooth(50);
        // The first Count + 1 points are the hem, so every other one gets a tassel. They are added
        // before the weights are set and so swing with the cloth.
        for (var i = 0; i <= Count; i += 2)
            shawl.AddFine(
                Lathe(4, Color.Hex(0xF4ECFA), (0, -.24f), (.06f, -.12f), (.025f, .03f)),
                shawl.Points[i].X,
                shawl.Points[i].Y,
                shawl.Points[i].Z
            );
        var brooch = Lathe(9, Paints.Gold, (.15f, -.03f), (.16f, .02f), (.12f, .04f)).Turn(90, 0, 0);
        brooch.Add(Ball(.10f, .12f, .05f, Color.Hex(0xFF9A6A), 1).Gloss(1), 0, 0, .04f);
        // Its sides lie on the arms and rise with them.
        shawl.Each(face =>
        {
            var middle = shawl.Middle(face);
            // Points within .40 of the middle have no share in the arm, so the two halves don't
            // tear apart at the back. The share grows outwards, .42 at 1.0, and stops at .5.
            face.FirstJoint = (byte)(middle.X < 0 ? J.ArmR : J.ArmL);
            face.SecondJoint = (byte)J.Chest;
            face.Weights = Array.ConvertAll(face.Points, point => OnArm(shawl.Points[point]));
        });
        return shawl.Add(brooch.Turn(-20, 0, 0).Move(0, 2.68f, .58f).On(J.Chest));

        static float OnArm(Vector3 point) => Math.Clamp((MathF.Abs(point.X) - .40f) * .7f, 0, .5f);
    }

    private static Geometry BuildPearls()
    {
        const int Count = 14;
        var pearls = new Geometry();
        for (var i = 0; i < Count; i++)
        {
            // The half step puts a gap, not a pearl, at the very front. There the string hangs .05
            // lower than at the sides.
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.Tau / Count);
            pearls.Add(
                Ball(.085f, Color.Hex(0xFFF3E0), 0).Smooth().Gloss(1),
                sine * .39f,
                3.0f - cosine * .05f,
                cosine * .37f + .05f
            );
        }
        // A fixed share, close to the neck's own at this height (.37 at 3.0), keeps the string in
        // shape while it follows the skin.
        return pearls.Between(J.Head, J.Chest, _ => .3f);
    }

    private static Geometry BuildArm(Side side)
    {
        var (shoulder, elbow, wrist) = (Sided(Shoulder, side), Sided(Elbow, side), Sided(Wrist, side));
        var arm = Tube(
            9,
            Scales,
            (shoulder + new Vector3(side.Sign * -.12f, .10f, 0), .20f),
            (shoulder, .27f),
            (Vector3.Lerp(shoulder, elbow, .5f), .25f),
            (elbow, .205f),
            (Vector3.Lerp(elbow, wrist, .45f), .215f),
            (wrist, .145f)
        );
        // Half and half at the elbow, with the bend spread over .17 above and below it. The bangle
        // and hand come later, each on a single joint, and stay rigid.
        arm.Between(side.Arm, side.Forearm, point => .5f + (point.Y - elbow.Y) * 3);
        var bangle = Lathe(9, Paints.Gold, (.17f, -.03f), (.20f, 0), (.17f, .03f)).Turn(8, 0, 0);
        arm.Add(bangle.Move(wrist + new Vector3(0, .06f, 0)).On(side.Forearm));
        return arm.Add(BuildHand(side).Scale(1.22f).Move(wrist).On(side.Hand));
    }

    /// <summary>Painted claws.</summary>
    private static Geometry BuildHand(Side side)
    {
        var hand = Blob(.18f, .19f, .15f, Scales.Times(1.04f), .75f, 9, 6).Move(0, -.16f, .03f);
        for (var i = 0; i < 3; i++)
        {
            var x = (i - 1) * .125f;
            hand.Add(Ball(.08f, .115f, .085f, Scales.Times(1.1f), 0).Smooth(), x, -.32f, .07f);
            hand.Add(Lathe(5, Nail, (.056f, 0), (.045f, .10f), (0, .26f)).Turn(152, 0, 0), x, -.36f, .09f);
        }
        // The thumb sits on the side towards the body, hence the negated sign; the claw's tilt is
        // mirrored too.
        hand.Add(Ball(.075f, .105f, .075f, Scales.Times(1.1f), 0).Smooth(), -side.Sign * .19f, -.14f, .10f);
        return hand.Add(
            Lathe(5, Nail, (.05f, 0), (0, .20f)).Turn(140, 0, side.Sign * 18),
            -side.Sign * .21f,
            -.20f,
            .13f
        );
    }

    private static Geometry BuildLeg(Side side)
    {
        var thigh = Blob(.40f, .48f, .52f, Scales.Times(.95f), .8f, 11, 7).Turn(-14, 0, 0);
        var leg = thigh.Move(side.Sign * .72f, .92f, .20f).On(side.Leg);
        var shin = Tube(
            8,
            Scales.Times(.9f),
            (new(side.Sign * .72f, .72f, .16f), .26f),
            (new(side.Sign * .74f, .16f, .06f), .20f)
        );
        // The shares meet at .60, the height of the knee in the rig.
        leg.Add(shin.Between(side.Leg, side.Shin, point => (point.Y - .45f) / .3f));
        return leg.Add(BuildSlipper().Move(side.Sign * .74f, 0, .10f).On(side.Foot));
    }

    /// <summary>The slippers that the player may inherit from her.</summary>
    private static Geometry BuildSlipper()
    {
        // Cut flat before it is moved up, so the sole lies at -.14 + .16 = .02, just above the
        // floor.
        var slipper = Blob(.33f, .22f, .55f, Color.Hex(0xF58AAA), .72f, 11, 6)
            .Warp(point => point with { Y = MathF.Max(point.Y, -.14f) })
            .Move(0, .16f, .24f);
        slipper.Add(Blob(.345f, .05f, .57f, Paints.Gold, .72f, 11, 4), 0, .05f, .24f);
        slipper.Add(Lathe(10, Color.Hex(0xFBF3F6), (.27f, .24f), (.36f, .30f), (.28f, .40f)).Jitter(.05f), 0, 0, -.04f);
        var crown = Lathe(6, Paints.Gold, (.11f, 0), (.155f, .16f), (.10f, .08f))
            .Add(Ball(.06f, Paints.Rose, 0).Glow(.5f), 0, .16f, 0);
        return slipper.Add(crown.Turn(20, 0, 0), 0, .36f, .46f);
    }

    private static Vector3 Sided(Vector3 place, Side side) => place with { X = place.X * side.Sign };
}
