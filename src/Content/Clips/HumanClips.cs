/*
 * Builds the clips in two ways: from formulas that compute a pose for any phase, and from keys
 * that name joints at moments in seconds. Carry, Sway, Greet and Chat first let Gait fill the
 * whole pose and then overwrite the joints that differ, so their order of steps matters; Rejoice
 * clears the pose and sets it up alone. The keyed clips repeat the numbers of the standing pose by
 * hand or take them from Stance.Standing, so a change to how people stand has to be carried
 * through them. Die ends lying down instead, where GetUp takes over.
 */
namespace Torvik.Content.Clips;

/// <summary>
/// Movement shared by everybody on two legs. The clips raise no events: each use adds its own, at the moments named
/// here.
/// <code>HumanClips.Shoot.On(HumanClips.ShootFires, nameof(PlayerAttack.Hit))</code>
/// </summary>
public static class HumanClips
{
    /// <summary>
    /// Seconds into Die at which the back reaches the floor. The keys of the fall use it too, so
    /// the event and the picture move together. It has to stay between the neighbouring keys at .16
    /// and .66, or the fall and the small bounce after it change places.
    /// </summary>
    public const float DieLands = .52f;
    /// <summary>
    /// Seconds into Stamp at which the fists are down. They are highest at .28, so the blow itself
    /// takes .14 seconds; the keys use this constant, and it belongs between .28 and .55.
    /// </summary>
    public const float StampHits = .42f;
    /// <summary>
    /// Seconds into Shoot at which the shot leaves. The aim is reached at .20 and held by equal
    /// keys until this moment, and the kick is at its strongest at .35, so the arm is still when
    /// the event comes. Keep it between those two.
    /// </summary>
    public const float ShootFires = .30f;

    public static readonly Clip Idle = new("Idle", 2.73f, Gait.Stand);
    /// <summary>
    /// One loop holds two steps, one for each leg, so .667 seconds make about three steps a second.
    /// The speed of the steps lies in this length and their reach in the haste handed to Stride.
    /// </summary>
    public static readonly Clip Walk = new("Walk", .667f, (pose, phase) => Gait.Stride(pose, phase, 0));
    /// <summary>
    /// Shorter than Walk as well as longer in reach: .476 seconds for two steps make about 4.2 a
    /// second, and the legs swing 56 degrees to each side of their middle instead of 34.
    /// </summary>
    public static readonly Clip Run = new("Run", .476f, (pose, phase) => Gait.Stride(pose, phase, 1));
    /// <summary>
    /// Walks the same stride in reverse: at phase .25 it shows the pose of .75. The loop still
    /// closes, since Stride gives the same pose at 1 and at 0.
    /// </summary>
    public static readonly Clip Back = new("Back", .667f, (pose, phase) => Gait.Stride(pose, 1 - phase, 0));
    /// <summary>
    /// Shares its formula and length with StepRight; the sign of the last argument mirrors the
    /// sideways swing of the legs, while the knees bend in the same order in both.
    /// </summary>
    public static readonly Clip StepLeft = new("StepLeft", .667f, (pose, phase) => Gait.Sidestep(pose, phase, -1));
    public static readonly Clip StepRight = new("StepRight", .667f, (pose, phase) => Gait.Sidestep(pose, phase, 1));

    /// <summary>Arms up round something large, for standing and walking.</summary>
    public static readonly Clip CarryIdle = new("CarryIdle", 2.73f, (pose, phase) => Carry(pose, phase, false));

    /// <summary>Jolted back; the steps under it may go on, so it leaves the legs alone.</summary>
    public static readonly Clip Hurt = new Clip("Hurt", .34f)
        .K(0, E.Lin, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(.06f, E.Out, (J.Chest, -26, 18, 0), (J.Head, -24, 0, 10), (J.Pos, 0, 0, -.12f), (J.Squash, -.12f, 0, 0))
        .K(.06f, E.Out, (J.ArmR, -30, 0, -46), (J.ArmL, -30, 0, 46), (J.ForeR, -50, 0, 0), (J.ForeL, -50, 0, 0))
        .K(.34f, E.Back, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.34f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0));

    /// <summary>Swaying with stars round the head.</summary>
    public static readonly Clip Dizzy = new("Dizzy", 1.2f, Sway);

    /// <summary>
    /// Thrown up and back by .16, flat at DieLands, a small bounce at .66 (the root goes from -82
    /// to -78) and at rest at -88. The pose in which it ends is the first key of GetUp, number for
    /// number, including the chest, which stays at the -4 it was given at DieLands. Change one and
    /// the other has to follow, or the body jumps when it begins to rise.
    /// </summary>
    public static readonly Clip Die = new Clip("Die", .95f)
        .K(0, E.Lin, (J.Root, 0, 0, 0), (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -10, 0, -10), (J.ArmL, -10, 0, 10), (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0))
        .K(0, E.Lin, (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0))
        .K(.16f, E.Out, (J.Chest, -24, 20, 0), (J.Head, -26, 0, 8), (J.Pos, 0, .14f, -.1f))
        .K(.16f, E.Out, (J.ArmR, -80, 0, -60), (J.ArmL, -70, 0, 60), (J.ShinR, 30, 0, 0), (J.ShinL, 50, 0, 0))
        .K(DieLands, E.In, (J.Root, -82, 0, 0), (J.Chest, -4, 0, 0), (J.Head, 20, 10, 0), (J.Pos, 0, -.05f, .30f))
        .K(DieLands, E.In, (J.LegR, -34, 0, -14), (J.LegL, -52, 0, 12), (J.ShinR, 36, 0, 0), (J.ShinL, 60, 0, 0))
        .K(DieLands, E.In, (J.Squash, -.08f, 0, 0))
        .K(.66f, E.Out, (J.Root, -78, 0, 0), (J.Pos, 0, 0, .38f), (J.Squash, .03f, 0, 0))
        .K(.66f, E.Out, (J.LegR, -46, 0, -14), (J.LegL, -60, 0, 12))
        .K(.95f, E.IO, (J.Root, -88, 0, 0), (J.Pos, 0, 0, .34f), (J.Squash, 0, 0, 0), (J.Head, 6, 24, 0))
        .K(.95f, E.IO, (J.ArmR, -20, 0, -100), (J.ArmL, -30, 0, 95), (J.LegR, -4, 0, -14), (J.LegL, -8, 0, 16))
        .K(.95f, E.IO, (J.ShinR, 6, 0, 0), (J.ShinL, 10, 0, 0));

    /// <summary>From where <see cref="Die"/> ends: sits up, shakes the head, hops onto its feet.</summary>
    public static readonly Clip GetUp = new Clip("GetUp", 1.3f)
        .K(
            0,
            E.Lin,
            (J.Root, -88, 0, 0),
            (J.Pos, 0, 0, .34f),
            (J.Chest, -4, 0, 0),
            (J.Head, 6, 24, 0),
            (J.Squash, 0, 0, 0)
        )
        .K(0, E.Lin, (J.ArmR, -20, 0, -100), (J.ArmL, -30, 0, 95), (J.ForeR, 0, 0, 0), (J.ForeL, 0, 0, 0))
        .K(0, E.Lin, (J.LegR, -4, 0, -14), (J.LegL, -8, 0, 16), (J.ShinR, 6, 0, 0), (J.ShinL, 10, 0, 0))
        .K(.36f, E.IO, (J.Root, -20, 0, 0), (J.Pos, 0, -.27f, .10f), (J.Chest, 26, 0, 0), (J.Head, 16, 0, 0))
        .K(.36f, E.IO, (J.ArmR, 26, 0, -24), (J.ArmL, 26, 0, 24), (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0))
        .K(.36f, E.IO, (J.LegR, -84, 0, -16), (J.LegL, -74, 0, 16), (J.ShinR, 30, 0, 0), (J.ShinL, 22, 0, 0))
        .K(.50f, E.IO, (J.Head, 10, -30, 0))
        .K(.60f, E.IO, (J.Head, 10, 30, 0))
        .K(.70f, E.IO, (J.Head, 4, -18, 0), (J.Chest, 30, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(
            .88f,
            E.Out,
            (J.Root, 0, 0, 0),
            (J.Pos, 0, .14f, 0),
            (J.Chest, -8, 0, 0),
            (J.Head, -8, 0, 0),
            (J.Squash, .09f, 0, 0)
        )
        .K(.88f, E.Out, (J.ArmR, -60, 0, -50), (J.ArmL, -60, 0, 50), (J.ForeR, -50, 0, 0), (J.ForeL, -50, 0, 0))
        .K(.88f, E.Out, (J.LegR, -30, 0, -8), (J.LegL, -14, 0, 8), (J.ShinR, 60, 0, 0), (J.ShinL, 46, 0, 0))
        .K(1.02f, E.In, (J.Pos, 0, -.07f, 0), (J.Chest, 14, 0, 0), (J.Squash, -.09f, 0, 0))
        .K(1.02f, E.In, (J.LegR, -30, 0, -8), (J.LegL, -30, 0, 8), (J.ShinR, 56, 0, 0), (J.ShinL, 56, 0, 0))
        .K(1.3f, E.Back, (J.Pos, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(1.3f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(1.3f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));

    /// <summary>Both fists down on the floor.</summary>
    public static readonly Clip Stamp = new Clip("Stamp", .8f)
        .K(0, E.Lin, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(0, E.Lin, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0))
        .K(.28f, E.Out, (J.Chest, -20, 0, 0), (J.Head, 6, 0, 0), (J.Pos, 0, .16f, 0), (J.Squash, .1f, 0, 0))
        .K(.28f, E.Out, (J.ArmR, -172, 0, -14), (J.ArmL, -172, 0, 14), (J.ForeR, -30, 0, 0), (J.ForeL, -30, 0, 0))
        .K(.28f, E.Out, (J.LegR, -20, 0, -10), (J.LegL, -20, 0, 10), (J.ShinR, 60, 0, 0), (J.ShinL, 60, 0, 0))
        .K(StampHits, E.In, (J.Chest, 46, 0, 0), (J.Head, -30, 0, 0), (J.Pos, 0, -.16f, .04f), (J.Squash, -.12f, 0, 0))
        .K(StampHits, E.In, (J.ArmR, -74, 0, 6), (J.ArmL, -74, 0, -6), (J.ForeR, -6, 0, 0), (J.ForeL, -6, 0, 0))
        .K(StampHits, E.In, (J.LegR, -56, 0, -16), (J.LegL, -56, 0, 16), (J.ShinR, 80, 0, 0), (J.ShinL, 80, 0, 0))
        .K(.55f, E.Out, (J.Chest, 42, 0, 0), (J.Squash, -.03f, 0, 0))
        .K(.8f, E.IO, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.8f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(.8f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));

    /// <summary>Aims what the right hand holds and takes the kick.</summary>
    public static readonly Clip Shoot = new Clip("Shoot", .62f)
        .K(
            0,
            E.Lin,
            (J.Chest, 3, 0, 0),
            (J.Head, 0, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.ArmR, -30, 0, -10),
            (J.ForeR, -50, 0, 0)
        )
        .K(
            0,
            E.Lin,
            (J.ArmL, -20, 0, 10),
            (J.ForeL, -50, 0, 0),
            (J.Tool, 44, 0, 0),
            (J.LegR, 4, 0, -8),
            (J.LegL, -10, 0, 8)
        )
        .K(.20f, E.Out, (J.Chest, 4, -20, 0), (J.Head, 0, 20, 0), (J.Pos, 0, -.03f, .02f), (J.ArmR, -112, 14, 0))
        .K(.20f, E.Out, (J.ForeR, -8, 0, 0), (J.Tool, 92, 0, 0), (J.ArmL, -70, -30, 0), (J.ForeL, -30, 0, 0))
        .K(ShootFires, E.Lin, (J.ArmR, -112, 14, 0), (J.ForeR, -8, 0, 0), (J.Tool, 92, 0, 0))
        .K(ShootFires, E.Lin, (J.Chest, 4, -20, 0), (J.Pos, 0, -.03f, .02f))
        .K(.35f, E.Out, (J.Chest, -12, -24, 0), (J.Head, -4, 22, 0), (J.Pos, 0, -.02f, -.09f), (J.ArmR, -128, 14, 0))
        .K(.35f, E.Out, (J.ForeR, -30, 0, 0), (J.Tool, 104, 0, 0))
        .K(
            .62f,
            E.IO,
            (J.Chest, 3, 0, 0),
            (J.Head, 0, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.ArmR, -30, 0, -10),
            (J.ForeR, -50, 0, 0)
        )
        .K(.62f, E.IO, (J.ArmL, -20, 0, 10), (J.ForeL, -50, 0, 0), (J.Tool, 44, 0, 0), (J.LegR, 4, 0, -8));

    /// <summary>Arms up, as after a long wait.</summary>
    public static readonly Clip Stretch = new Clip("Stretch", 2.4f)
        .K(0, E.Lin, Stance.Standing)
        .K(.7f, E.IO, (J.ArmR, -160, 0, -16), (J.ArmL, -160, 0, 16), (J.Chest, -10, 0, 0), (J.Squash, .07f, 0, 0))
        .K(.7f, E.IO, (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0), (J.Head, -22, 0, 0))
        .K(1.5f, E.IO, (J.ArmR, -166, 0, -24), (J.ArmL, -166, 0, 24), (J.Chest, -13, 0, 0), (J.Squash, .09f, 0, 0))
        .K(2.4f, E.IO, Stance.Standing);

    /// <summary>A hand over the eyes: is somebody coming?</summary>
    public static readonly Clip LookOut = new Clip("LookOut", 3)
        .K(0, E.Lin, Stance.Standing)
        .K(.4f, E.Out, (J.ArmR, -125, 0, 0), (J.ForeR, -70, 60, 0), (J.Chest, 5, -10, 0), (J.Head, 2, -26, 0))
        .K(1.2f, E.IO, (J.ArmR, -125, 0, 0), (J.ForeR, -70, 60, 0), (J.Chest, 6, -12, 0), (J.Head, 4, -30, 0))
        .K(1.8f, E.IO, (J.Chest, 5, 12, 0), (J.Head, 2, 26, 0))
        .K(2.5f, E.IO, (J.ArmR, -125, 0, 0), (J.ForeR, -70, 60, 0), (J.Chest, 6, 14, 0), (J.Head, 4, 30, 0))
        .K(3, E.IO, Stance.Standing);

    /// <summary>One arm high above the head, the body going along.</summary>
    public static readonly Clip Wave = new("Wave", 1.1f, (pose, phase) => Greet(pose, phase, false));

    /// <summary>Waves with both arms, to somebody far away.</summary>
    public static readonly Clip WaveBoth = new("WaveBoth", .9f, (pose, phase) => Greet(pose, phase, true));

    /// <summary>
    /// Its gestures repeat once, three and seven times in a loop; whole numbers are needed for the
    /// end to meet the beginning.
    /// </summary>
    public static readonly Clip Talk = new("Talk", 2.4f, Chat);

    /// <summary>Jumping with fists up.</summary>
    public static readonly Clip Cheer = new("Cheer", .8f, Rejoice);

    /// <summary>
    /// Lays the arms and a steadier chest over a stride or a stand, so the legs and the height stay
    /// those of the movement beneath.
    /// </summary>
    private static void Carry(Pose pose, float phase, bool isWalking)
    {
        if (isWalking)
            Gait.Stride(pose, phase, 0);
        else
            Gait.Stand(pose, phase);
        var sway = MathF.Sin(phase * MathF.Tau) * 2;
        // Reads the twist that the base movement has just set, so this must follow it. Three
        // tenths remain: a walk that turns the chest 14 degrees turns it 4.2 here. The pitch is
        // replaced outright, leaning back against the load.
        pose[J.Chest] = new(-8, pose[J.Chest].Y * .3f, sway);
        // The arms rise and sink against each other by up to 2 degrees. Their Z has the opposite
        // sign to that of standing, which brings them inwards round the load instead of away from
        // the body.
        pose[J.ArmR] = new(-78 + sway, 0, 10);
        pose[J.ArmL] = new(-78 - sway, 0, -10);
        pose[J.ForeR] = new(-32, 0, 0);
        pose[J.ForeL] = new(-32, 0, 0);
    }

    /// <summary>
    /// Uses Stand for the legs and the breath, then replaces everything from the hips up to the
    /// head, and the arms.
    /// </summary>
    private static void Sway(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Hips and chest roll in opposite directions, -5 against 9 at phase 0, so the body bends
        // in a curve rather than tipping over as one piece.
        pose[J.Hips] = new(0, 0, -cosine * 5);
        pose[J.Chest] = new(8, sine * 10, cosine * 9);
        // Starts .6 radians ahead of the chest and rolls the other way, so the head does not reach
        // its side at the same moment as the body.
        pose[J.Head] = new(10, sine * 8, -MathF.Cos(phase * MathF.Tau + .6f) * 16);
        pose[J.ArmR] = new(4, 0, -18 - cosine * 8);
        pose[J.ArmL] = new(4, 0, 18 - cosine * 8);
        pose[J.ForeR] = new(-14, 0, 0);
        pose[J.ForeL] = new(-14, 0, 0);
    }

    /// <summary>
    /// Waves with the left arm, and with the right as well if asked. Whatever is not overwritten
    /// here, such as the legs, keeps the values of Stand.
    /// </summary>
    private static void Greet(Pose pose, float phase, bool withBoth)
    {
        Gait.Stand(pose, phase);
        // Two swings of the hand to one lean of the body in each loop. Both are whole numbers, so
        // the loop closes.
        var swing = MathF.Sin(phase * MathF.Tau * 2);
        var lean = MathF.Sin(phase * MathF.Tau);
        // With one arm the chest turns 10 degrees and its lean moves between 0 and 8; with both it
        // faces ahead and leans evenly, from -4 to 4.
        pose[J.Chest] = new(-3, withBoth ? 0 : 10, lean * 4 + (withBoth ? 0 : 4));
        pose[J.Head] = new(-6, withBoth ? 0 : -8, lean * -5);
        pose[J.ArmL] = new(-14, 0, 146 + swing * 14);
        pose[J.ForeL] = new(0, 0, -2 + swing * 20);
        // With one arm the right one hangs as Stand left it, and the height goes on breathing.
        if (!withBoth)
            return;
        // The resting angle is mirrored but the swing keeps its sign, so both arms lean to the
        // same side at once instead of opening and closing.
        pose[J.ArmR] = new(-14, 0, -146 + swing * 14);
        pose[J.ForeR] = new(0, 0, 2 + swing * 20);
        // The absolute value turns two swings into four hops a loop, each up to .05 high and back
        // on the ground whenever the arms pass their middle.
        pose.Pos = new(0, MathF.Abs(swing) * .05f, 0);
    }

    /// <summary>
    /// Gestures above the legs of Stand, with slow turns from the sine and cosine and quicker
    /// accents from the beat.
    /// </summary>
    private static void Chat(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        var beat = MathF.Sin(phase * MathF.Tau * 3);
        pose[J.Chest] = new(4 + beat * 2, sine * 8, 0);
        pose[J.Head] = new(-2 + beat * 5, -sine * 6, cosine * 4);
        // The arms take turns: the half wave lifts the right one in the first half of the loop and
        // the left one in the second. Both rise to -54, from -30 and from -26.
        pose[J.ArmR] = new(-30 - MathF.Max(0, sine) * 24, 0, -16 - beat * 5);
        pose[J.ForeR] = new(-72 - beat * 14, 0, 0);
        pose[J.ArmL] = new(-26 - MathF.Max(0, -sine) * 28, 0, 16 - beat * 5);
        pose[J.ForeL] = new(-66 + beat * 16, 0, 0);
        // Cutting off the negative half keeps the jaw shut between words; it opens seven times a
        // loop, by at most 9 degrees, and never turns past closed.
        pose[J.Jaw] = new(MathF.Max(0, MathF.Sin(phase * MathF.Tau * 7)) * 9, 0, 0);
    }

    /// <summary>
    /// One jump a loop, set up from a cleared pose rather than over Stand, so joints that are not
    /// named here stay as Clear leaves them.
    /// </summary>
    private static void Rejoice(Pose pose, float phase)
    {
        // Half a wave, not a whole one: 0 on the ground at both ends of the loop and 1 in the
        // middle, so the landing runs on into the next jump.
        var height = MathF.Sin(phase * MathF.PI);
        // How deep the crouch is, 1 on the ground and 0 in the air. The factor 2.2 ends it early:
        // it is gone once the height passes 1 / 2.2, about .45, which is at phase .15, and comes
        // back from .85. Arms, legs and squash all blend by it.
        var bend = 1 - MathF.Min(1, height * 2.2f);
        pose.Clear();
        pose[J.Chest] = new(-6 + bend * 16, 0, 0);
        pose[J.Head] = new(-12 + bend * 6, 0, 0);
        pose[J.ArmR] = new(-150 + bend * 50, 0, -26);
        pose[J.ArmL] = new(-150 + bend * 50, 0, 26);
        pose[J.ForeR] = new(-40 - bend * 50, 0, 0);
        pose[J.ForeL] = new(-40 - bend * 50, 0, 0);
        pose[J.LegR] = new(-8 - bend * 22, 0, -10);
        pose[J.LegL] = new(-8 - bend * 22, 0, 10);
        pose[J.ShinR] = new(16 + bend * 30, 0, 0);
        pose[J.ShinL] = new(16 + bend * 30, 0, 0);
        // Starts at -.05 in the crouch and peaks at .30. At phase .1 the height is .31 and the
        // bend .32, which gives about .077.
        pose.Pos = new(0, height * .30f - bend * .05f, 0);
        pose.Squash = height * .05f - bend * .07f;
    }
}
