/*
 * Animates Big Stamp with two kinds of clip: some are keyed at fixed seconds, and others are
 * computed from a phase by Stand, Knuckles, Rock and Curl. Rest is the pose that standing clips
 * start from, and Wrapped is the rolled-up one, placed by Wheel. CurlUp goes from the first to the
 * second, Hum and Roll stay in the second, and StandUp leads back, so they have to be played in
 * that order to join up. Static fields are set in the order of the text, so Wheel and Rest must
 * stand above the clips built from them.
 */
using Torvik.Content.Clips;
using Torvik.Content.Models;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// Slow, thorough, and sorry about your floor. His handle is <see cref="J.Jaw"/>: folded away while he is rolled up.
/// </summary>
public static class BigStampClips
{
    /// <summary>
    /// The second at which the fist comes down. BigStamps gives the same constant to the swing, so
    /// pose and blow stay together. It has to lie between the keys at .40 and .64 in Stamp.
    /// </summary>
    public const float StampHits = .52f;

    /// <summary>
    /// The length of CurlUp, and also the moment its attack lands, so the blow falls as the clip
    /// ends. Keep it above .74, the key before the last.
    /// </summary>
    public const float CurlSeconds = .95f;
    /// <summary>
    /// BigStamps builds his daze on this, so a longer clip also leaves him dazed for longer.
    /// </summary>
    public const float StandSeconds = 1.3f;
    /// <summary>
    /// Times both the sitting down in Nap and the landing event on that clip. It has to stay
    /// between the keys at .46 and 1.06.
    /// </summary>
    public const float NapLands = .92f;

    /// <summary>
    /// The pairs are circles, each a centre and a radius. The first is the tread, with .03 added
    /// for the print that stands out from it. The other three lie ahead of the hub, on the side
    /// that has no plates.
    /// </summary>
    private static readonly Tumble Wheel = new(
        BigStamp.Body.Rig,
        BigStamp.Middle,
        (BigStamp.Middle, BigStamp.Radius + .03f),
        (new(0, 1.10f, .52f), .32f),
        (new(0, 1.34f, .50f), .30f),
        (new(0, .62f, .46f), .39f)
    );

    /// <summary>
    /// Every joint that a clip here bends is listed, so closing on Rest brings them all back. A
    /// joint newly used in a clip needs its line here, or it stays bent. Left limbs repeat the
    /// right ones with Y and Z negated.
    /// </summary>
    private static readonly Key[] Rest =
    [
        (J.Root, 0, 0, 0),
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.Hips, 0, 0, 0),
        (J.Chest, 4, 0, 0),
        (J.Head, -12, 0, 0),
        (J.Jaw, 0, 0, 0),
        (J.ArmR, -6, 0, -6),
        (J.ArmL, -6, 0, 6),
        (J.ForeR, -10, 0, 4),
        (J.ForeL, -10, 0, -4),
        (J.HandR, 10, 0, 2),
        (J.HandL, 10, 0, -2),
        (J.LegR, 0, 0, 0),
        (J.LegL, 0, 0, 0),
        (J.ShinR, 0, 0, 0),
        (J.ShinL, 0, 0, 0),
        (J.FootR, 0, 0, 0),
        (J.FootL, 0, 0, 0),
    ];

    /// <summary>Looks at his rubber and blows a crumb off it.</summary>
    public static readonly Clip Idle = new("BigStampIdle", 4.4f, Stand);

    /// <summary>He walks on his knuckles. Every step is approved.</summary>
    public static readonly Clip Walk = new("BigStampWalk", 1.2f, Knuckles);

    /// <summary>The two normal blows.</summary>
    public static readonly Clip StampRight = Stamp("BigStampRight", Side.Right, Side.Left);
    public static readonly Clip StampLeft = Stamp("BigStampLeft", Side.Left, Side.Right);

    /// <summary>
    /// Tucks in his handle and becomes a wheel. From here on <see cref="Hum"/> or <see cref="Roll"/>.
    /// </summary>
    public static readonly Clip CurlUp = new Clip("BigStampCurlUp", CurlSeconds)
        .K(0, E.Lin, Rest)
        .K(
            .26f,
            E.Out,
            (J.Chest, -14, 0, 0),
            (J.Head, -20, 0, 0),
            (J.Pos, 0, .04f, -.06f),
            (J.Squash, .05f, 0, 0),
            (J.ArmR, -40, 0, -60),
            (J.ArmL, -40, 0, 60),
            (J.ForeR, -30, 0, 0),
            (J.ForeL, -30, 0, 0)
        )
        .K(.50f, E.In, Wrapped(0, .12f))
        .K(.50f, E.In, (J.Squash, .04f, 0, 0))
        .K(.62f, E.In, Wrapped(0, 0))
        .K(.62f, E.In, (J.Squash, -.12f, 0, 0))
        .K(.74f, E.Out, (J.Squash, .03f, 0, 0))
        .K(CurlSeconds, E.IO, (J.Squash, 0, 0, 0));

    /// <summary>Rolled up nothing hurts him. He hums.</summary>
    public static readonly Clip Hum = new("BigStampHum", 1.4f, Rock);
    /// <summary>
    /// One loop is one full turn, and since 360 degrees is the same angle as 0, it repeats without
    /// a jump.
    /// </summary>
    public static readonly Clip Roll = new("BigStampRoll", .95f, (pose, phase) => Curl(pose, phase * 360));

    /// <summary>
    /// Wrapped has no key for Squash, so the second line at 0 sets it. From .44 on the keys hold
    /// all of Rest with a few joints replaced, which is what unfolds the legs, the head and the
    /// handle.
    /// </summary>
    public static readonly Clip StandUp = new Clip("BigStampStandUp", StandSeconds)
        .K(0, E.Lin, Wrapped(0, 0))
        .K(0, E.Lin, (J.Squash, 0, 0, 0))
        .K(.14f, E.Out, (J.Squash, -.10f, 0, 0))
        .K(
            .44f,
            E.Out,
            Rest.But(
                (J.Chest, -18, 0, 0),
                (J.Head, -24, 0, 0),
                (J.Pos, 0, .10f, 0),
                (J.Squash, .07f, 0, 0),
                (J.ArmR, -110, 0, -60),
                (J.ArmL, -110, 0, 60)
            )
        )
        .K(
            .64f,
            E.In,
            Rest.But(
                (J.Chest, 22, 0, 0),
                (J.Head, -16, 0, 0),
                (J.Pos, 0, .02f, 0),
                (J.Squash, -.08f, 0, 0),
                (J.ArmR, -14, 0, -16),
                (J.ArmL, -14, 0, 16),
                (J.Jaw, 14, 0, 0)
            )
        )
        .K(.84f, E.Out, (J.Jaw, -10, 0, 0), (J.Squash, 0, 0, 0))
        .K(StandSeconds, E.IO, Rest);

    /// <summary>
    /// The key at .22 names only the handle, so it goes on wobbling, from -16 to 10 and then to 0,
    /// while the rest of him is already on his way back to Rest.
    /// </summary>
    public static readonly Clip Hurt = new Clip("BigStampHurt", .46f)
        .K(0, E.Lin, Rest)
        .K(
            .08f,
            E.Out,
            (J.Chest, -9, 8, 0),
            (J.Head, -22, 0, 8),
            (J.Jaw, -16, 0, 12),
            (J.Pos, 0, 0, -.06f),
            (J.ArmR, -20, 0, -18),
            (J.ArmL, -20, 0, 18)
        )
        .K(.22f, E.IO, (J.Jaw, 10, 0, -8))
        .K(.46f, E.IO, Rest);

    /// <summary>
    /// Sits down, yawns, and is asleep before the dust has settled. On duty since the mountain was small.
    /// </summary>
    public static readonly Clip Nap = new Clip("BigStampNap", 3)
        .K(0, E.Lin, Rest)
        .K(
            .16f,
            E.Out,
            (J.Chest, -14, 10, 0),
            (J.Head, -26, 0, 10),
            (J.Pos, 0, .03f, -.1f),
            (J.ArmR, -50, 0, -40),
            (J.ArmL, -50, 0, 40)
        )
        .K(
            .46f,
            E.IO,
            (J.Chest, 2, -6, -6),
            (J.Head, -4, 0, -12),
            (J.Pos, 0, 0, -.04f),
            (J.ArmR, -20, 0, -20),
            (J.ArmL, -20, 0, 20),
            (J.LegR, 0, 0, 0),
            (J.LegL, 0, 0, 0)
        )
        .K(
            NapLands,
            E.In,
            (J.Chest, 10, 0, 0),
            (J.Head, 4, 0, 0),
            (J.Pos, 0, -.23f, -.14f),
            (J.Squash, -.09f, 0, 0),
            (J.LegR, -78, 0, -14),
            (J.LegL, -78, 0, 14),
            (J.ShinR, 20, 0, 0),
            (J.ShinL, 20, 0, 0)
        )
        .K(
            NapLands,
            E.In,
            (J.ArmR, -30, 0, -24),
            (J.ArmL, -30, 0, 24),
            (J.ForeR, -40, 0, 0),
            (J.ForeL, -40, 0, 0),
            (J.HandR, 20, 0, 0),
            (J.HandL, 20, 0, 0)
        )
        .K(1.06f, E.Out, (J.Squash, .02f, 0, 0), (J.Jaw, 16, 0, 0))
        .K(
            1.5f,
            E.IO,
            (J.Chest, -16, 0, 0),
            (J.Head, -34, 0, 0),
            (J.Squash, .05f, 0, 0),
            (J.Jaw, -8, 0, 0),
            (J.ArmR, -120, 0, -64),
            (J.ArmL, -120, 0, 64),
            (J.ForeR, -60, 0, 0),
            (J.ForeL, -60, 0, 0)
        )
        .K(1.8f, E.Lin, (J.Chest, -18, 0, 0), (J.Head, -36, 0, 4), (J.ArmR, -126, 0, -66), (J.ArmL, -126, 0, 66))
        .K(
            2.3f,
            E.IO,
            (J.Chest, 20, 0, 0),
            (J.Head, 34, 0, 8),
            (J.Jaw, 12, 0, 0),
            (J.Squash, -.03f, 0, 0),
            (J.ArmR, -34, 0, -14),
            (J.ArmL, -34, 0, 14),
            (J.ForeR, -34, 0, 0),
            (J.ForeL, -34, 0, 0)
        )
        .K(2.65f, E.IO, (J.Chest, 16, 0, 0), (J.Squash, .015f, 0, 0))
        .K(3, E.IO, (J.Chest, 20, 0, 0), (J.Squash, -.02f, 0, 0));

    private static Clip Stamp(string name, Side side, Side other)
    {
        // X bends are the same for both fists, while the Y and Z turns that must be mirrored are
        // multiplied by sign. The right side has -1, so his hips wind up by -12 for the right fist
        // and by 12 for the left.
        var sign = side.Sign;
        // He winds up until .32, creeps a little higher until .40, drops within .12 seconds and
        // leans on the stamp until .86. Keys that share a time are one pose in two calls, one for
        // the trunk and one for the limbs. LevelSoles follows once all the keys are in.
        return new Clip(name, 1.25f)
            .K(0, E.Lin, Rest)
            .K(
                .32f,
                E.Out,
                (J.Hips, -4, sign * 12, 0),
                (J.Chest, -18, sign * 18, 0),
                (J.Head, -2, sign * -26, 0),
                (J.Pos, 0, .06f, -.12f),
                (J.Squash, .05f, 0, 0)
            )
            .K(
                .32f,
                E.Out,
                (side.Arm, -146, 0, sign * 16),
                (side.Forearm, -34, 0, 0),
                (side.Hand, 10, 0, 0),
                (other.Arm, -20, 0, -sign * 20),
                (other.Leg, -14, 0, 0)
            )
            .K(.40f, E.Lin, (side.Arm, -152, 0, sign * 16), (J.Pos, 0, .08f, -.13f))
            .K(
                StampHits,
                E.In,
                (J.Hips, 8, sign * -10, 0),
                (J.Chest, 26, sign * -12, 0),
                (J.Head, -40, sign * 18, 0),
                (J.Pos, 0, .01f, .20f),
                (J.Squash, -.11f, 0, 0),
                (J.Jaw, 18, 0, 0)
            )
            .K(
                StampHits,
                E.In,
                (side.Arm, -66, 0, sign * -4),
                (side.Forearm, -6, 0, 0),
                (side.Hand, 38, 0, 0),
                (other.Arm, 24, 0, -sign * 34),
                (other.Leg, -36, 0, 0),
                (other.Shin, 34, 0, 0),
                (side.Leg, 10, 0, 0)
            )
            .K(.64f, E.Out, (J.Squash, -.01f, 0, 0), (J.Jaw, -10, 0, 0))
            .K(.86f, E.IO, (J.Chest, 27, sign * -12, 0), (side.Hand, 36, 0, 0), (J.Jaw, 0, 0, 0))
            .K(1.25f, E.IO, Rest)
            .LevelSoles();
    }

    private static void Stand(Pose pose, float phase)
    {
        // This must come first: later lines replace only some joints, and the left arm is added to
        // what Rest put there.
        Set(pose, Rest);
        // Two breaths go into one loop, 2.2 seconds each. The factor has to be a whole number, or
        // the end of the loop won't meet its beginning.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau * 2);
        var look = Rhythm.Hold(phase, .44f, .82f, .09f);
        var blow = Rhythm.Swell(phase, .70f, .10f);
        pose[J.Chest] = new(4 + sine * 2 - look * 4, -look * 8, 0);
        pose[J.Head] = new(-12 - cosine * 2 + look * 14 + blow * 10, -look * 22, look * -4);
        pose[J.Jaw] = new(blow * 8, 0, 0);
        // Look is the weight between hanging and raised, so at 0 he breathes and at 1 the fist is
        // before his face. The first vector repeats the values of ArmR in Rest and has to follow
        // them if they change, as do the two below.
        pose[J.ArmR] = Vector3.Lerp(new(-6, 0, -6 - sine), new(-62, 20, -4), look);
        pose[J.ForeR] = Vector3.Lerp(new(-10, 0, 4), new(-84, 0, 0), look);
        pose[J.HandR] = Vector3.Lerp(new(10, 0, 2), new(-30, 0, 0), look);
        pose[J.ArmL].Z += sine;
        pose.Squash = sine * .012f;
    }

    private static void Knuckles(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Only one fist is off the ground at a time: the left in the first half of the loop, where
        // sine is positive, and the right in the second.
        var liftRight = MathF.Max(0, -sine);
        var liftLeft = MathF.Max(0, sine);
        Set(pose, Rest);
        pose[J.Hips] = new(4, cosine * 9, sine * 4);
        pose[J.Chest] = new(18, cosine * 8, -sine * 5);
        pose[J.Head] = new(-32, -cosine * 12, 0);
        pose[J.Jaw] = new(MathF.Cos(phase * MathF.Tau * 2 - .6f) * 7, 0, sine * 4);
        pose[J.ArmR] = new(-18 - cosine * 30, 0, -6 - liftRight * 10);
        pose[J.ArmL] = new(-18 + cosine * 30, 0, 6 + liftLeft * 10);
        pose[J.ForeR] = new(-8 - liftRight * 46, 0, 4);
        pose[J.ForeL] = new(-8 - liftLeft * 46, 0, -4);
        // The hand undoes the swing of the arm, so the knuckles stay flat on the floor. While the
        // fist is down, the X bends of arm, forearm and hand add up to -18 - 8 + 4 = -22 at any
        // phase, against 4 + 18 = 22 from hips and chest. Change one of these and another has to
        // make up for it.
        pose[J.HandR] = new(4 + cosine * 30 + liftRight * 30, 0, 2);
        pose[J.HandL] = new(4 - cosine * 30 + liftLeft * 30, 0, -2);
        pose[J.LegR] = new(cosine * 24 - 6, 0, 0);
        pose[J.LegL] = new(-cosine * 24 - 6, 0, 0);
        // The lifts are crossed on purpose: the right knee bends while the left fist is up, so he
        // walks on diagonals.
        pose[J.ShinR] = new(liftLeft * 40 + 4, 0, 0);
        pose[J.ShinL] = new(liftRight * 40 + 4, 0, 0);
        // He dips to -.04 when the limbs are spread widest, at phase 0 and .5, and rises to .03
        // between them.
        pose.Pos = new(sine * .05f, MathF.Abs(sine) * .07f - .04f, 0);
        pose.Squash = (MathF.Abs(sine) - .6f) * .05f;
        // Needs the final angles of hips, legs and shins, so it stays last.
        pose.LevelSoles();
    }

    private static void Rock(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // He rocks 7 degrees either way: forth at phase .25, back at .75, and through 0 at both
        // ends of the loop.
        Curl(pose, sine * 7);
        pose.Squash = cosine * .025f;
    }

    private static void Curl(Pose pose, float turn) => Set(pose, Wrapped(turn, 0));

    /// <summary>
    /// Joints not in the keys keep what the pose already had. Pos and Squash aren't rotations and
    /// go to their own properties, and of Squash only X is read.
    /// </summary>
    private static void Set(Pose pose, Key[] keys)
    {
        foreach (var (joint, x, y, z) in keys)
            if (joint == J.Pos)
                pose.Pos = new(x, y, z);
            else if (joint == J.Squash)
                pose.Squash = x;
            else
                pose[joint] = new(x, y, z);
    }

    /// <summary>
    /// Turn goes on the hips alone and carries the whole ball. The hips sit .50 below the hub, so
    /// after half a turn the hub would hang .50 below them, and the place from Wheel makes up for
    /// that. The chest stays at 0 because a bend there would take the tread off its circle. Squash
    /// is left out, so callers set it themselves.
    /// </summary>
    private static Key[] Wrapped(float turn, float height)
    {
        var place = Wheel.Place(turn, height);
        return
        [
            (J.Hips, turn, 0, 0),
            (J.Pos, place.X, place.Y, place.Z),
            (J.Chest, 0, 0, 0),
            (J.Head, 92, 0, 0),
            (J.Jaw, 74, 0, 0),
            // Fists at his sides, like hubs.
            (J.ArmR, 23, -60, -21),
            (J.ArmL, 23, 60, 21),
            (J.ForeR, -92, 40, 33),
            (J.ForeL, -92, -40, -33),
            (J.HandR, 5, 0, -112),
            (J.HandL, 5, 0, 112),
            (J.LegR, -92, 0, 0),
            (J.LegL, -92, 0, 0),
            (J.ShinR, 60, 0, 0),
            (J.ShinL, 60, 0, 0),
        ];
    }
}
