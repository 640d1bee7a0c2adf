/*
 * Holds the team leader's movements. Stand and March are calculated from the phase by Wait and
 * Parade, which let Gait set the whole pose, then overwrite single joints, and share Hold for the
 * arm with the flag. The other clips are made from Stand, and the keyed ones add their poses at
 * fixed times. Some of those times are constants that TeamLeaders also reads, so blow and picture
 * stay together.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Chest out, knees up, always a little behind the others.</summary>
public static class TeamLeaderClips
{
    /// <summary>
    /// Both the key of the blow in Prod and the moment given to StaffMoves.Swing, so moving it
    /// shifts picture and hit alike.
    /// </summary>
    public const float ProdHits = .32f;
    /// <summary>
    /// Times the puff in the clip only. The attack itself lands at CallSends, nearly half a second
    /// later.
    /// </summary>
    public const float CallWhistles = .50f;
    public const float CallSends = .98f;
    /// <summary>
    /// Three calls of K share this time, because the kneeling pose is spread over them. With a
    /// single constant they can't drift apart.
    /// </summary>
    public const float SurrenderKneels = .72f;

    /// <summary>
    /// Must stay above the clips that start from it: static fields are set in order, and they would
    /// otherwise be given null.
    /// </summary>
    public static readonly Clip Stand = new("Stand", 2.4f, Wait);
    /// <summary>
    /// One turn of the phase is two steps, so each step takes .32 seconds.
    /// </summary>
    public static readonly Clip March = new("March", .64f, Parade);

    /// <summary>A blow with the knob of the flagpole.</summary>
    public static readonly Clip Prod = Stance
        .From(Stand, "Prod", .8f)
        .K(.20f, E.Out, (J.Hips, 0, -26, 0), (J.Chest, -8, -22, 0), (J.Head, 4, 44, 0), (J.Pos, 0, .02f, -.10f))
        .K(.20f, E.Out, (J.ArmR, 30, 0, -24), (J.ForeR, -96, 0, 0), (J.HandR, 46, 0, 0), (J.ArmL, -70, 0, 16))
        .K(ProdHits, E.In, (J.Hips, 4, 24, 0), (J.Chest, 18, 22, 0), (J.Head, -14, -42, 0), (J.Pos, 0, -.05f, .18f))
        .K(ProdHits, E.In, (J.ArmR, -78, -20, 0), (J.ForeR, -4, 0, 0), (J.HandR, 32, 0, 0), (J.ArmL, 26, 0, 40))
        .K(ProdHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -44, 0, 8), (J.ShinL, 38, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.44f, E.Lin, (J.Chest, 16, 22, 0), (J.ArmR, -76, -20, 0))
        .BackTo(Stand);

    /// <summary>Breathes in, whistles, and sends everybody forward while he takes a step back.</summary>
    public static readonly Clip Call = Stance
        .From(Stand, "Call", 1.6f)
        .K(.34f, E.Out, (J.Chest, -20, 0, 0), (J.Head, -14, 0, 0), (J.Squash, .12f, 0, 0), (J.Pos, 0, .04f, -.04f))
        .K(.34f, E.Out, (J.ArmR, -60, 0, -40), (J.ForeR, -70, 0, 0), (J.ArmL, -10, 0, 50), (J.ForeL, -60, 0, 0))
        .K(
            CallWhistles,
            E.In,
            (J.Chest, 14, 0, 0),
            (J.Head, -22, 0, 0),
            (J.Squash, -.08f, 0, 0),
            (J.Pos, 0, -.03f, .05f)
        )
        .K(CallWhistles, E.In, (J.ArmL, 20, 0, 36), (J.ForeL, -80, 0, 0), (J.Jaw, -8, 0, 0))
        .K(.58f, E.Lin, (J.Head, -20, 0, 5))
        .K(.66f, E.Lin, (J.Head, -22, 0, -5))
        .K(.74f, E.Lin, (J.Head, -20, 0, 4), (J.Chest, 14, 0, 0))
        .K(.86f, E.Out, (J.Chest, -14, -26, 0), (J.Head, 0, 26, 0), (J.ArmR, -176, 0, -20), (J.ForeR, -10, 0, 0))
        .K(.86f, E.Out, (J.HandR, 40, 0, 0), (J.Squash, .05f, 0, 0), (J.Jaw, 0, 0, 0), (J.Pos, 0, .02f, 0))
        .K(CallSends, E.In, (J.Chest, 14, 20, 0), (J.Head, -10, -20, 0), (J.ArmR, -84, 0, 0), (J.ForeR, 0, 0, 0))
        .K(CallSends, E.In, (J.HandR, 36, 0, 0), (J.ArmL, -30, 0, 60), (J.Squash, -.04f, 0, 0))
        .K(1.22f, E.IO, (J.Pos, 0, -.02f, -.24f), (J.LegL, 34, 0, 8), (J.ShinL, 20, 0, 0), (J.LegR, -20, 0, -8))
        .K(1.22f, E.IO, (J.Chest, 0, 14, 0), (J.Squash, 0, 0, 0))
        .BackTo(Stand);
    /// <summary>
    /// Has no keys of its own: it is derived from Stand, so changes to Wait can show here too.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>On his knees, and the flag the other way round. It was always white behind.</summary>
    public static readonly Clip Surrender = Stance
        .From(Stand, "Surrender", 2.6f)
        .K(.12f, E.Out, (J.Chest, -20, 10, 0), (J.Head, -18, 0, 10), (J.Pos, 0, .02f, -.12f), (J.ArmL, -60, 0, 60))
        .K(.44f, E.IO, (J.Chest, 4, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, -.06f), (J.ArmL, -10, 0, 20))
        // Held as before, but turned about its pole.
        .K(.44f, E.IO, (J.Tool, -28, 0, 0), (J.HandR, -12, 0, 0))
        .K(SurrenderKneels, E.In, (J.Pos, 0, -.18f, 0), (J.LegR, -20, 0, -8), (J.LegL, -20, 0, 8), (J.Chest, 10, 0, 0))
        .K(
            SurrenderKneels,
            E.In,
            (J.ShinR, 108, 0, 0),
            (J.ShinL, 108, 0, 0),
            (J.Squash, -.08f, 0, 0),
            (J.Head, 8, 0, 0)
        )
        .K(SurrenderKneels, E.In, (J.HandR, -6, 0, 180))
        .K(.90f, E.Out, (J.Squash, 0, 0, 0), (J.ArmR, -120, 0, -30), (J.ForeR, -20, 0, 0), (J.HandR, 50, 0, 180))
        .K(.90f, E.Out, (J.ArmL, -150, 0, 40), (J.ForeL, -30, 0, 0), (J.Chest, -4, 0, 0), (J.Head, -10, 0, 0))
        .K(1.16f, E.IO, (J.ArmR, -124, 0, -64), (J.Chest, -4, 0, 8), (J.Head, -10, 0, -6))
        .K(1.42f, E.IO, (J.ArmR, -124, 0, 6), (J.Chest, -4, 0, -8), (J.Head, -10, 0, 6))
        .K(1.68f, E.IO, (J.ArmR, -124, 0, -64), (J.Chest, -4, 0, 8), (J.Head, -10, 0, -6))
        .K(1.94f, E.IO, (J.ArmR, -124, 0, 6), (J.Chest, -4, 0, -8), (J.Head, -10, 0, 6))
        .K(2.6f, E.IO, (J.ArmR, -60, 0, -20), (J.ForeR, -60, 0, 0), (J.Chest, 6, 0, 0), (J.Head, -14, 0, 12))
        .K(2.6f, E.IO, (J.HandR, 6, 0, 180), (J.ArmL, -10, 0, 16), (J.ForeL, -20, 0, 0), (J.Squash, -.08f, 0, 0));

    /// <summary>
    /// Uses whole turns of the sine, so the last pose meets the first and the loop has no jump.
    /// </summary>
    private static void Wait(Pose pose, float phase)
    {
        // Comes first, since the lines below replace what it sets for their joints.
        Gait.Stand(pose, phase);
        var sine = MathF.Sin(phase * MathF.Tau);
        Hold(pose, 0);
        // Swings between -10 and -6. At phase .25 the chest is at -6 while the head has turned to
        // 14.
        pose[J.Chest] = new(-8 + sine * 2, 0, 0);
        pose[J.Head] = new(-4, sine * 14, 0);
        pose[J.ArmL] = new(24, 0, 30);
        pose[J.ForeL] = new(-86, -30, 0);
    }

    /// <summary>He marches as in a parade: straight legs thrown up, one arm swinging.</summary>
    private static void Parade(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, 0);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Hold(pose, sine * 10);
        // Only one of the two terms is ever above zero, which allows a high kick of 66 forwards
        // and a small 24 backwards. At phase .25 the right leg is at -66 and the left at 24; at
        // .75 they have changed places.
        pose[J.LegR] = new(-MathF.Max(0, sine) * 66 + MathF.Max(0, -sine) * 24, 0, -4);
        pose[J.LegL] = new(-MathF.Max(0, -sine) * 66 + MathF.Max(0, sine) * 24, 0, 4);
        // The knee bends while the leg comes forward, most at phase 0 with 50 degrees. By phase
        // .25, when the leg is highest, it is straight again. The left knee does the same half a
        // turn later.
        pose[J.ShinR] = new(MathF.Max(0, cosine) * 50, 0, 0);
        pose[J.ShinL] = new(MathF.Max(0, -cosine) * 50, 0, 0);
        // The chest twists one way and the head the other by nearly as much, 12 against 10, to
        // keep his face to the front.
        pose[J.Chest] = new(-10, -sine * 12, -cosine * 4);
        pose[J.Head] = new(-2, sine * 10, cosine * 5);
        // Goes forward together with the right leg: -72 at phase .25, and 52 at .75.
        pose[J.ArmL] = new(-sine * 62 - 10, 0, 16);
        pose[J.ForeL] = new(-16, 0, 0);
    }

    /// <summary>The pose with the flag upright.</summary>
    private static void Hold(Pose pose, float swing)
    {
        // The hand takes back what the arm swings, so the pole keeps its angle. With a swing of 10
        // the three pitches are -24, -54 and -30, and their sum is -108, just as with a swing of
        // 0.
        pose[J.ArmR] = new(-34 + swing, 0, -20);
        pose[J.ForeR] = new(-54, 0, 0);
        pose[J.HandR] = new(-20 - swing, 0, 10);
    }
}
