/*
 * Builds the mesh of wings and tail and the rig that moves it. Both read the same wing points, so
 * joints and skin stay together when a point moves. Build makes the tail and then a wing for each
 * side; a wing is four webs of skin between ribs, with tubes for bones laid along them. Each piece
 * is bound to its joints before it is added to the rest. The tail has no shared points: its joint
 * places are written in MakeRig and again in BuildTail.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// The Landlady's wings and tail. One body has too few joints for them, so they have a rig of their own: the arms are
/// the wings, the right leg is the tail, and hips and chest are the body's.
/// </summary>
internal static class AshworthWings
{
    private static readonly Color Dark = Color.Hex(0x7A2F4A);
    private static readonly Color Light = Color.Hex(0xF0946E);

    /// <summary>
    /// These points describe the wing on the side of positive X, spread out. The other wing is
    /// mirrored from it, and MakeRig negates X for the right arm's joints.
    /// </summary>
    private static readonly Vector3 Root = new(.40f, 2.30f, -.66f);
    private static readonly Vector3 Elbow = new(1.50f, 3.30f, -1.00f);
    private static readonly Vector3 Wrist = new(2.85f, 4.05f, -.95f);
    private static readonly Vector3 First = new(5.60f, 3.60f, -1.40f);
    private static readonly Vector3 Second = new(5.00f, 1.75f, -1.60f);
    private static readonly Vector3 Third = new(3.35f, .85f, -1.55f);
    private static readonly Vector3 Last = new(1.45f, .70f, -1.30f);
    private static readonly Vector3 Low = new(.40f, 1.10f, -.80f);

    /// <summary>
    /// Only joints of the right side are listed, though the clips also turn the left arm. The
    /// tail's joints lie at X = 0, in the middle of the body, even though they are those of a leg.
    /// </summary>
    public static Rig MakeRig() =>
        new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, 1.10f, 0),
            (J.Chest, 0, 1.55f, 0),
            (J.ArmR, -Root.X, Root.Y, Root.Z),
            (J.ForeR, -Elbow.X, Elbow.Y, Elbow.Z),
            (J.HandR, -Wrist.X, Wrist.Y, Wrist.Z),
            (J.LegR, 0, .95f, -.80f),
            (J.ShinR, 0, .45f, -1.75f),
            (J.FootR, 0, .26f, -2.80f)
        );

    public static Geometry Build()
    {
        var wings = BuildTail();
        foreach (var side in Side.Both)
            wings.Add(BuildWing(side));
        return wings;
    }

    private static Geometry BuildWing(Side side)
    {
        var wing = new Geometry();
        // The last two numbers are the first joint's share at either rib. Webs that meet at a rib
        // must give it the same share, or the skin would tear there when the wing folds: .62 ends
        // this web and starts the next. No hand at all on the Last rib is the same as all forearm,
        // with which the fourth web starts.
        wing.Add(Web(Wrist, First, Wrist, Second, side.Hand, side.Forearm, 1, .62f));
        wing.Add(Web(Wrist, Second, Wrist, Third, side.Hand, side.Forearm, .62f, .40f));
        wing.Add(Web(Wrist, Third, Elbow, Last, side.Hand, side.Forearm, .40f, 0));
        wing.Add(Web(Elbow, Last, Root, Low, side.Forearm, side.Arm, 1, 0));
        wing.Add(BuildBones(side));
        // Only the shape is mirrored here. The joints were already chosen by side.
        return side.Sign > 0 ? wing : wing.Scale(-1, 1, 1);
    }

    private static Geometry BuildBones(Side side)
    {
        var arm = Tube(
            7,
            Ashworth.Scales,
            (Root, .20f),
            (Vector3.Lerp(Root, Elbow, .5f), .17f),
            (Elbow, .13f),
            (Vector3.Lerp(Elbow, Wrist, .5f), .115f),
            (Wrist, .12f)
        );
        // The arm's share is .5 at the elbow, 1 at X = 1.25 and 0 at 1.75, so the bend is spread
        // over half a unit. The formula itself sets no limit: at the root it gives 2.7.
        var bones = arm.Between(side.Arm, side.Forearm, point => .5f - (point.X - Elbow.X) * 2);
        bones.Add(Finger(Wrist, First, .085f).On(side.Hand));
        // Takes the same share as the webs at this rib, so that bone and skin move as one. The
        // same goes for the other fingers.
        bones.Add(Finger(Wrist, Second, .07f).Between(side.Hand, side.Forearm, _ => .62f));
        bones.Add(Finger(Wrist, Third, .07f).Between(side.Hand, side.Forearm, _ => .40f));
        bones.Add(Finger(Elbow, Last, .075f).On(side.Forearm));
        return bones.Add(Lathe(5, Ashworth.Horn, (.08f, 0), (0, .42f)).Turn(0, 0, -14).Move(Wrist).On(side.Hand));
    }

    private static Geometry Finger(Vector3 from, Vector3 tip, float radius) =>
        Tube(5, Ashworth.Scales.Times(.9f), (from, radius), (Vector3.Lerp(from, tip, .5f), radius * .8f), (tip, .015f));

    /// <summary>Skin between two ribs, hollow at its free edge.</summary>
    private static Geometry Web(
        Vector3 from,
        Vector3 to,
        Vector3 nextFrom,
        Vector3 nextTo,
        J first,
        J second,
        float weight,
        float nextWeight
    )
    {
        const int Along = 4,
            Across = 3;
        var web = new Geometry();
        for (var layer = 0; layer < 2; layer++)
        {
            var start = web.Points.Count;
            for (var i = 0; i <= Along; i++)
            for (var j = 0; j <= Across; j++)
            {
                var across = j / (float)Across;
                // Is 0 at both ribs and 8/9 at the two rows of points between them. At the free
                // edge such a point stops at about .85 of the way and hangs back by about .21,
                // while points on the ribs stay on their bones.
                var hollow = 4 * across * (1 - across);
                var along = i / (float)Along * (1 - .17f * hollow);
                var place = Vector3.Lerp(Vector3.Lerp(from, to, along), Vector3.Lerp(nextFrom, nextTo, along), across);
                web.Points.Add(place - new Vector3(0, 0, hollow * along * .28f + (layer == 0 ? 0 : .025f)));
            }
            for (var i = 0; i < Along; i++)
            for (var j = 0; j < Across; j++)
            {
                // Rows have four points, so the corner above is Across + 1 further on. With 20
                // points in the first layer, i = 1 and j = 2 in the second give 20 + 4 + 2 = 26
                // and the corners 26, 27, 31 and 30.
                var corner = start + i * (Across + 1) + j;
                int[] points = [corner, corner + 1, corner + Across + 2, corner + Across + 1];
                if (layer == 1)
                    Array.Reverse(points);
                var face = web.AddFace(Dark, points);
                face.FirstJoint = (byte)first;
                face.SecondJoint = (byte)second;
                // Reads each share from the point's own number, so it also fits the reversed order
                // of the back layer. Point 30 of that layer is 10 from its start, the third in its
                // row: between .62 and .40 it gets about .47.
                face.Weights = Array.ConvertAll(
                    points,
                    point => float.Lerp(weight, nextWeight, (point - start) % (Across + 1) / (float)Across)
                );
                // Whole division finds the row, from 0 at the bone to 4 at the free edge, so the
                // colour goes from Dark to Light.
                for (var k = 0; k < 4; k++)
                    face.Colors[k] = Dark.Mix(Light, (points[k] - start) / (Across + 1) / (float)Along)
                        .Times(layer == 0 ? 1 : .7f);
            }
        }
        return web.Smooth(40);
    }

    private static Geometry BuildTail()
    {
        var tail = Tube(
            9,
            Ashworth.Scales,
            (new(0, 1.05f, -.45f), .70f),
            (new(0, .90f, -.95f), .52f),
            (new(0, .62f, -1.40f), .40f),
            (new(0, .42f, -1.90f), .32f),
            (new(0, .32f, -2.40f), .26f),
            (new(0, .26f, -2.95f), .20f),
            (new(0, .26f, -3.50f), .14f),
            (new(0, .36f, -4.00f), .09f),
            (new(0, .52f, -4.40f), .01f)
        );
        for (var i = 0; i < 8; i++)
        {
            var z = -.95f - i * .42f;
            var size = .30f - i * .024f;
            // The squared term flattens the line of the crests as the tail itself levels out: the
            // first sits at 1.25, the last at about .50.
            tail.Add(Crest(size), 0, 1.25f - i * .17f + i * i * .009f, z);
        }
        tail.Add(BuildKeys().Move(0, .34f, -3.86f));
        // Comes last so that crests and keys are bound along with the tail. Distance is measured
        // as -Z, and .80, 1.75 and 2.80 are where MakeRig puts the three joints. Change both
        // together, or the tail will bend beside its joints.
        return tail.OnChain(point => -point.Z, .28f, (J.Hips, 0), (J.LegR, .80f), (J.ShinR, 1.75f), (J.FootR, 2.80f));
    }

    /// <summary>Eleven floors, three locks: the rest is bluff.</summary>
    private static Geometry BuildKeys()
    {
        var keys = Lathe(10, Paints.Gold, (.20f, -.03f), (.25f, 0), (.20f, .03f)).Turn(84, 0, 0);
        for (var i = 0; i < 3; i++)
        {
            var key = Lathe(8, Paints.Gold, (.10f, -.03f), (.15f, 0), (.10f, .03f)).Move(0, 0, .12f);
            key.Add(Cube(.06f, .06f, .62f, Paints.Gold, 0), 0, 0, .52f)
                .Add(Cube(.18f, .05f, .08f, Paints.Gold, 0), .10f, 0, .76f)
                .Add(Cube(.14f, .05f, .07f, Paints.Gold, 0), .08f, 0, .60f);
            var color = i == 1 ? Paints.Gold : Paints.IronHigh;
            // Paint covers the gold with which the key was built. The three keys are turned to
            // 130, 180 and 230 degrees and so fan out behind the ring, with the larger golden one
            // in the middle.
            keys.Add(
                key.Paint(color.Times(.95f)).Scale(i == 1 ? 1.25f : 1).Turn(-4, 130 + i * 50, 0),
                (i - 1) * .2f,
                -.12f,
                .02f
            );
        }
        return keys;
    }

    private static Geometry Crest(float size) =>
        Extrude(.06f, 0, Ashworth.Horn, new(-size, -.05f), new(size, -.05f), new(size * 1.1f, size * 1.2f))
            .Turn(0, 90, 0);
}
