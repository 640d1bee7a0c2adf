using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// King Ubbo's hands by themselves, upright, the palm to the front. The palm is on the hips. Fingers bend about x:
/// index ArmR, middle ArmL, ring LegR, little LegL, thumb Head. Each has a second joint.
/// </summary>
[Content]
public static class UbboHand
{
    /// <summary>The height of the wrist when the hand stands alone.</summary>
    internal const float Height = 1.3f;

    /// <summary>
    /// One finger: its joints, where it grows from the wrist's place, how it leans, how long and thick it is.
    /// </summary>
    private readonly record struct Finger(J Base, J Tip, Vector3 Root, float Lean, float Length, float Radius)
    {
        public Vector3 Way => Vector3.TransformNormal(Vector3.UnitY, Matrix4x4.CreateRotationZ(Lean * MathF.PI / 180));
        public Vector3 Knuckle => Root + Way * Length * .52f;
        public Vector3 End => Root + Way * Length;
    }

    private static readonly Finger[] Fingers =
    [
        new(J.ArmR, J.ForeR, new(.15f, .36f, 0), -9, .34f, .082f),
        new(J.ArmL, J.ForeL, new(.05f, .39f, 0), -2, .38f, .086f),
        new(J.LegR, J.ShinR, new(-.055f, .385f, 0), 5, .35f, .082f),
        new(J.LegL, J.ShinL, new(-.155f, .345f, 0), 13, .28f, .072f),
        new(J.Head, J.Jaw, new(.17f, .13f, .05f), -54, .31f, .088f),
    ];

    public static Character Body { get; } = new("UbboHand", MakeRig(1), () => Build());
    public static Character Left { get; } = new("UbboLeftHand", MakeRig(-1), () => Build().Scale(-1, 1, 1));

    /// <summary>The whirlwind on which a hand stands: turn it fast. Its rings wobble.</summary>
    public static Model Whirl { get; } = Modeller.Make(BuildWhirl, Shading.None);

    /// <summary>A half closed hand, as it hangs from a sleeve.</summary>
    internal static Geometry BuildRelaxed()
    {
        var hand = BuildPalm();
        foreach (var finger in Fingers)
        {
            var curl = finger.Base == J.Head ? 12 : 20;
            var tip = BuildPiece(finger, isTip: true);
            tip.Move(-finger.Knuckle).Turn(curl * 1.3f, 0, 0).Move(finger.Knuckle);
            hand.Add(BuildPiece(finger, isTip: false).Add(tip).Move(-finger.Root).Turn(curl, 0, 0).Move(finger.Root));
        }
        return hand;
    }

    /// <param name="side">The side of the thumb: 1 for the right hand.</param>
    private static Rig MakeRig(float side)
    {
        var rig = new Rig(WorldScale.UnitsPerMetre, (J.Hips, 0, Height, 0), (J.Chest, 0, Height, 0));
        foreach (var finger in Fingers)
        {
            rig.Pivots[(int)finger.Base] = Place(finger.Root) * rig.Scale;
            rig.Pivots[(int)finger.Tip] = Place(finger.Knuckle) * rig.Scale;
        }
        return rig;

        Vector3 Place(Vector3 joint) => new(joint.X * side, joint.Y + Height, joint.Z);
    }

    private static Geometry Build()
    {
        var hand = BuildPalm().Add(BuildStump()).On(J.Hips);
        foreach (var finger in Fingers)
            hand.Add(BuildPiece(finger, false).On(finger.Base)).Add(BuildPiece(finger, true).On(finger.Tip));
        return hand.Move(0, Height, 0);
    }

    private static Geometry BuildPalm()
    {
        var palm = Blob(.235f, .235f, .125f, Ubbo.Linen, .62f, 12, 7).Move(0, .20f, 0);
        for (var i = 0; i < 3; i++)
        {
            var band = Lathe(
                12,
                Ubbo.Linen.Times(i == 1 ? .82f : .95f),
                (.215f, -.055f),
                (.242f, -.035f),
                (.242f, .035f),
                (.215f, .055f)
            );
            band.Drop((_, normal) => MathF.Abs(normal.Y) > .97f).Smooth(40).Scale(1, 1, .60f);
            palm.Add(band.Turn(0, 0, i * 17 - 20), 0, .10f + i * .105f, 0);
        }
        // The seal that still opens every door in the house.
        return palm.Add(Ubbo.BuildStar(.10f), 0, .22f, -.165f);
    }

    private static Geometry BuildStump()
    {
        var ring = Lathe(10, Paints.Gold, (.16f, -.09f), (.205f, -.07f), (.205f, .01f), (.16f, .03f));
        return ring.Add(Lathe(9, Ubbo.Linen.Times(.8f), (.05f, -.30f), (.13f, -.20f), (.155f, -.06f)));
    }

    private static Geometry BuildPiece(Finger finger, bool isTip)
    {
        var (from, to) = isTip ? (finger.Knuckle, finger.End) : (finger.Root, finger.Knuckle);
        var radius = finger.Radius * (isTip ? .94f : 1);
        var way = Vector3.Normalize(to - from);
        var piece = Tube(
            7,
            Ubbo.Linen.Times(isTip ? 1.02f : .88f),
            (from - way * radius * .5f, radius * .72f),
            (from, radius),
            (to, radius * .97f),
            (to + way * radius * .62f, radius * .55f)
        );
        if (!isTip && finger.Base is J.LegR)
            piece.Add(Lathe(8, Paints.Gold, (.08f, -.03f), (.104f, 0), (.08f, .03f)).Aim(way).Move((from + to) / 2));
        return piece;
    }

    private static Geometry BuildWhirl()
    {
        const int Rings = 6;

        var whirl = new Geometry();
        for (var i = 0; i < Rings; i++)
        {
            var part = i / (Rings - 1f);
            var radius = .10f + .42f * MathF.Pow(part, 1.2f);
            var color = i % 2 == 0 ? Ubbo.Linen : Ubbo.Linen.Mix(Ubbo.Quilt, .5f);
            var ring = Lathe(
                13,
                color,
                (radius * .84f, -.085f),
                (radius, -.07f),
                (radius * 1.13f, .07f),
                (radius, .085f)
            );
            ring.Add(Lathe(13, color.Times(.8f), (radius * 1.05f, .07f), (radius * .9f, -.06f)));
            ring.Drop((_, normal) => MathF.Abs(normal.Y) > .97f);
            // One end of each has come loose.
            var end = Extrude(
                .02f,
                0,
                color,
                new(0, -.07f),
                new(.34f, -.02f),
                new(.40f, .06f),
                new(.30f, .08f),
                new(0, .07f)
            );
            ring.Add(end.Turn(0, 28, 0), 0, .01f, radius * 1.05f);
            ring.Turn(7 - i * 2, i * 67, i % 2 * 10 - 5);
            var (sine, cosine) = MathF.SinCos(i * 1.9f);
            whirl.Add(ring, sine * .05f, .10f + part * .98f, cosine * .05f);
        }
        return whirl.Smooth(50);
    }
}
