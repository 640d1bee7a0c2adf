/*
 * Poses the clockwork sergeant with two cyclic poses computed from a phase (Guard for Attention,
 * Parade for March) and four timed clips. Guard and Parade call Gait first, then Carry for the
 * crossbow arm, then write further joints, and a later write replaces an earlier one. Shoot and
 * Leap start from Attention and return to it, while WindDown ends on the ground. The constants are
 * seconds into their clips, and SergeantBolts reads three of them to time the shot, the lob and
 * the thud. Attention must stay above the clips that take it, because static fields are
 * initialised in written order.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Clockwork with a moustache. <see cref="J.Pack"/> is the key in his back.</summary>
public static class SergeantBoltClips
{
    /// <summary>
    /// Falls inside the aiming hold: ArmR reaches -88 at .26 and the key at .60 repeats it, so the
    /// arm is still level here, and the kick to -100 ends at .66. No key in Shoot uses this
    /// constant, so it has to be moved by hand whenever the hold moves.
    /// </summary>
    public const float ShootFires = .56f;
    /// <summary>
    /// Also the key for the top of the jump: Pos is 1.25 at .54, 1.32 here and 1.22 at .68. The lob
    /// in SergeantBolts takes the same value, so shot and peak move together.
    /// </summary>
    public const float LeapShoots = .62f;
    /// <summary>
    /// Touchdown, shared by three keys for body, legs and arms, which must keep the same time. Pos
    /// drops from 1.22 to -.26 here, and the kneel is then held until 1.44.
    /// </summary>
    public const float LeapRains = 1;
    /// <summary>
    /// Root tips from 4 at 1.80 to -90 here, rebounds to -82 at 2.46 and settles at 2.58. The Land
    /// event hangs on the same value, so fall and thud stay together.
    /// </summary>
    public const float WindDownLands = 2.34f;

    public static readonly Clip Attention = new("Attention", 2.4f, Guard);
    /// <summary>
    /// One round is two steps, so the treads at phases .25 and .75 come .15 and .45 seconds in.
    /// </summary>
    public static readonly Clip March = new("March", .60f, Parade);

    /// <summary>Aims, fires, and a new pencil from behind the shoulder.</summary>
    public static readonly Clip Shoot = Stance
        .From(Attention, "Shoot", 1.3f)
        .K(.26f, E.Out, (J.Hips, 0, -10, 0), (J.Chest, 2, -24, 0), (J.Head, 4, 30, 8), (J.ArmR, -88, 20, 0))
        .K(.26f, E.Out, (J.ForeR, -4, 0, 0), (J.HandR, 62, 0, 0), (J.ArmL, -84, -34, 0), (J.ForeL, -34, 0, 0))
        .K(.26f, E.Out, (J.LegR, 14, 0, -10), (J.LegL, -20, 0, 10), (J.ShinL, 20, 0, 0), (J.Pos, 0, -.03f, 0))
        // Kicks only when the pencil has left.
        .K(.60f, E.Lin, (J.ArmR, -88, 20, 0), (J.Chest, 2, -24, 0), (J.Head, 4, 30, 8), (J.Pos, 0, -.03f, 0))
        .K(.60f, E.Lin, (J.ForeR, -4, 0, 0), (J.HandR, 62, 0, 0))
        .K(.66f, E.Out, (J.ArmR, -100, 20, 0), (J.Chest, -10, -28, 0), (J.Head, -6, 30, 0), (J.Pos, 0, 0, -.12f))
        .K(.66f, E.Out, (J.ForeR, -10, 0, 0), (J.HandR, 62, 0, 0), (J.Squash, .03f, 0, 0))
        .K(.86f, E.IO, (J.ArmL, -196, 0, 30), (J.ForeL, -80, 0, 0), (J.ArmR, -60, 0, 0), (J.Chest, 0, 10, 0))
        .K(.86f, E.IO, (J.Head, 0, 0, 0), (J.HandR, 20, 0, 0), (J.ForeR, -50, 0, 0), (J.Pos, 0, 0, 0))
        .K(1.06f, E.IO, (J.ArmL, -66, -40, 0), (J.ForeL, -60, 0, 0), (J.Head, 14, -6, 0))
        .BackTo(Attention);

    /// <summary>
    /// Jumps, empties the quiver into the sky, and is down on one knee when it comes back. The jump is in the clip.
    /// </summary>
    public static readonly Clip Leap = Stance
        .From(Attention, "Leap", 1.9f)
        .K(.26f, E.Out, (J.Pos, 0, -.20f, 0), (J.Chest, 26, 0, 0), (J.Head, -18, 0, 0), (J.Squash, -.10f, 0, 0))
        .K(.26f, E.Out, (J.LegR, -64, 0, -12), (J.LegL, -64, 0, 12), (J.ShinR, 92, 0, 0), (J.ShinL, 92, 0, 0))
        .K(.26f, E.Out, (J.ArmR, 20, 0, -20), (J.ForeR, -20, 0, 0), (J.ArmL, 30, 0, 30))
        .K(.54f, E.Out, (J.Pos, 0, 1.25f, 0), (J.Chest, -18, 0, 0), (J.Head, -30, 0, 0), (J.Squash, .10f, 0, 0))
        .K(.54f, E.Out, (J.ArmR, -166, 0, 10), (J.ForeR, -4, 0, 0), (J.HandR, 52, 0, 0), (J.ArmL, -150, 0, -14))
        .K(.54f, E.Out, (J.LegR, 10, 0, -8), (J.LegL, -50, 0, 8), (J.ShinR, 40, 0, 0), (J.ShinL, 90, 0, 0))
        .K(LeapShoots, E.Lin, (J.Pos, 0, 1.32f, 0), (J.ArmR, -166, 0, 10))
        .K(.68f, E.Out, (J.Pos, 0, 1.22f, 0), (J.ArmR, -150, 0, 10), (J.ForeR, -40, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(LeapRains, E.In, (J.Pos, 0, -.26f, .04f), (J.Chest, 20, 0, 0), (J.Head, 16, 0, 0), (J.Squash, -.12f, 0, 0))
        .K(LeapRains, E.In, (J.LegR, 6, 0, -8), (J.ShinR, 100, 0, 0), (J.LegL, -84, 0, 10), (J.ShinL, 84, 0, 0))
        .K(LeapRains, E.In, (J.ArmR, -40, 0, -40), (J.ForeR, -30, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, 10, 0, 60))
        .K(1.14f, E.Out, (J.Squash, 0, 0, 0), (J.Pos, 0, -.24f, .04f))
        .K(1.44f, E.Lin, (J.Pos, 0, -.24f, .04f), (J.Chest, 18, 0, 0), (J.Head, 14, 0, 0), (J.LegL, -84, 0, 10))
        .K(1.44f, E.Lin, (J.ShinL, 84, 0, 0), (J.LegR, 6, 0, -8), (J.ShinR, 100, 0, 0))
        .BackTo(Attention);
    /// <summary>
    /// Takes Attention as its base instead of keys of its own, so it needs no edit here when the
    /// standing pose changes.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Attention);

    /// <summary>The spring runs out in the middle of a salute.</summary>
    public static readonly Clip WindDown = Stance
        .From(Attention, "WindDown", 2.8f)
        .K(.10f, E.Out, (J.Chest, -16, 10, 0), (J.Head, -16, 0, 10), (J.Pos, 0, .02f, -.10f))
        .K(.34f, E.Out, (J.Chest, -6, 0, 0), (J.Head, -4, 0, 0), (J.Pos, 0, 0, 0), (J.ArmL, -30, 0, 50))
        // Each movement is shorter than the last, and the pauses grow.
        .K(.48f, E.Step, (J.ArmL, -60, 0, 70), (J.ForeL, -40, 0, 40), (J.Pack, 0, 0, 200))
        .K(.66f, E.Step, (J.ArmL, -80, 0, 80), (J.ForeL, -70, 0, 80), (J.Pack, 0, 0, 290), (J.Head, -4, 8, 0))
        .K(.90f, E.Step, (J.ArmL, -86, 0, 84), (J.ForeL, -80, 0, 104), (J.Pack, 0, 0, 340), (J.Head, -4, 4, 0))
        .K(1.22f, E.Step, (J.ForeL, -84, 0, 112), (J.Pack, 0, 0, 362), (J.Head, -2, 6, 3))
        .K(1.56f, E.Step, (J.Pack, 0, 0, 370), (J.Head, 0, 6, 6), (J.Root, 0, 0, 0))
        .K(1.80f, E.IO, (J.Root, 4, 0, 0))
        .K(WindDownLands, E.In, (J.Root, -90, 0, 0), (J.Pos, 0, 0, .46f))
        .K(2.46f, E.Out, (J.Root, -82, 0, 0))
        .K(2.58f, E.In, (J.Root, -90, 0, 0))
        .K(2.8f, E.Step, (J.Pack, 0, 0, 384));

    private static void Guard(Pose pose, float phase)
    {
        // Has to come first: the lines below replace what it gave to the same joints and leave the
        // others as it set them.
        Gait.Stand(pose, phase);
        // Runs once per round. Multiplied by 6 inside Tanh it becomes almost square: at sine .5,
        // Tanh(3) is .995 and the head is already at 25.9 of its 26 degrees, so he snaps from side
        // to side.
        var sine = MathF.Sin(phase * MathF.Tau);
        Carry(pose);
        pose[J.Chest] = new(-6 + sine, 0, 0);
        // Left, right, left: with a click each time.
        pose[J.Head] = new(-4, MathF.Tanh(sine * 6) * 26, 0);
        pose[J.ArmL] = new(0, 0, 8);
        pose[J.ForeL] = new(-6, 0, 0);
        // Half a turn per round. The step from 180 back to 0 goes unseen as long as the key looks
        // the same after half a turn.
        pose[J.Pack] = new(0, 0, phase * 180);
    }

    /// <summary>Arms and legs without joints, as he was made.</summary>
    private static void Parade(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, 0);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Carry(pose);
        // The legs mirror each other and stand widest apart, at 46 and -46, at phases .25 and .75.
        pose[J.LegR] = new(-sine * 46, 0, -3);
        pose[J.LegL] = new(sine * 46, 0, 3);
        // Max cuts off half of the cosine, so a shin bends up to 18 degrees while its own leg
        // swings towards -46 and is straight on the way back.
        pose[J.ShinR] = new(MathF.Max(0, cosine) * 18, 0, 0);
        pose[J.ShinL] = new(MathF.Max(0, -cosine) * 18, 0, 0);
        pose[J.Hips] = new(0, sine * 10, cosine * 6);
        // Cancels the turn and tilt of the hips, so the upper body stays facing ahead.
        pose[J.Chest] = new(-8, -sine * 10, -cosine * 6);
        pose[J.Head] = new(-2, 0, 0);
        // Shares its sign with LegR, so the left arm swings with the right leg.
        pose[J.ArmL] = new(-sine * 70, 0, 8);
        pose[J.ForeL] = new(0, 0, 0);
        pose[J.Pack] = new(0, 0, phase * 180);
        // Two bobs per round: .02 at phases 0 and .5, and -.03 at .25 and .75, when the legs are
        // widest apart.
        pose.Pos = new(0, MathF.Abs(cosine) * .05f - .03f, 0);
    }

    /// <summary>The pose with the crossbow at his side, its point ahead.</summary>
    private static void Carry(Pose pose)
    {
        // Both callers run this after Gait and leave these three joints alone afterwards, so the
        // crossbow arm stays rigid in either pose.
        pose[J.ArmR] = new(6, 0, -20);
        pose[J.ForeR] = new(-76, 0, 0);
        pose[J.HandR] = new(46, 0, 0);
    }
}
