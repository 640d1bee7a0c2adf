/*
 * Moves the forecaster together with the cloud on his string. Watch and Tow compute the standing
 * and walking loops: each lets Gait fill the pose, has Hold set the string arm and the cloud, and
 * then overwrites single joints. The keyed clips start from Stand, and LetGo also returns to it.
 * Forecasters uses LetGoLeaves again to time the shot.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Half an eye is always on the cloud. <see cref="J.Pack"/> tilts it where it hangs.</summary>
public static class ForecasterClips
{
    /// <summary>
    /// The key where the throwing arm comes forward, and also the time at which Forecasters lets
    /// the cloud go. Keep it between the keys at .58 and .96.
    /// </summary>
    public const float LetGoLeaves = .78f;
    /// <summary>
    /// The moment he sits down in Soak: hips and legs both have keys here, and would part if only
    /// one of them were moved.
    /// </summary>
    public const float SoakSits = 1.22f;

    /// <summary>
    /// Has to stay above LetGo, Hurt and Soak. Static fields are set in the order they are written,
    /// and those three read Stand while they are being made.
    /// </summary>
    public static readonly Clip Stand = new("Stand", 3, Watch);
    public static readonly Clip Walk = new("Walk", .68f, Tow);

    /// <summary>Winds the string round once and lets the weather have you. Hide the cloud when it leaves.</summary>
    public static readonly Clip LetGo = Stance
        .From(Stand, "LetGo", 1.3f)
        .K(.24f, E.Out, (J.Chest, 12, -16, 0), (J.Head, -20, 10, 0), (J.ArmR, -40, 0, -10), (J.ForeR, -30, 0, 0))
        .K(.24f, E.Out, (J.Pos, 0, -.07f, 0), (J.LegR, -30, 0, -10), (J.LegL, -30, 0, 10), (J.ShinR, 48, 0, 0))
        .K(.24f, E.Out, (J.ShinL, 48, 0, 0), (J.Squash, -.07f, 0, 0), (J.Pack, 14, 0, -10), (J.ArmL, -80, 0, 20))
        .K(.42f, E.IO, (J.Chest, -10, -24, 0), (J.ArmR, -150, 0, -60), (J.ForeR, -30, 0, 0), (J.Pos, 0, 0, 0))
        .K(.58f, E.IO, (J.Chest, -18, -10, 0), (J.Head, -10, 0, 0), (J.ArmR, -210, 0, -24), (J.ForeR, -40, 0, 0))
        .K(.58f, E.IO, (J.Pack, -16, 0, 14), (J.Squash, .06f, 0, 0), (J.Pos, 0, .03f, -.08f))
        .K(LetGoLeaves, E.In, (J.Chest, 22, 24, 0), (J.Head, -16, -20, 0), (J.ArmR, -96, 0, 4), (J.ForeR, 0, 0, 0))
        .K(
            LetGoLeaves,
            E.In,
            (J.HandR, -40, 0, 0),
            (J.Pos, 0, -.04f, .14f),
            (J.Squash, -.05f, 0, 0),
            (J.Pack, 20, 0, 0)
        )
        .K(LetGoLeaves, E.In, (J.LegR, 30, 0, -8), (J.LegL, -36, 0, 8), (J.ShinR, 10, 0, 0), (J.ShinL, 34, 0, 0))
        .K(LetGoLeaves, E.In, (J.ArmL, 20, 0, 40))
        .K(.96f, E.Out, (J.Chest, 14, 20, 0), (J.Squash, 0, 0, 0), (J.ArmR, -110, 0, -10))
        .BackTo(Stand);

    /// <summary>
    /// Made from Stand, so a change to the standing pose reaches this clip too.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>Holds out a hand. Rain. He had said so.</summary>
    public static readonly Clip Soak = Stance
        .From(Stand, "Soak", 2.3f)
        .K(.10f, E.Out, (J.Chest, -18, 12, 0), (J.Head, -16, 0, 10), (J.Pos, 0, .02f, -.10f), (J.Pack, 0, 0, 24))
        .K(.40f, E.IO, (J.Chest, 0, 0, 0), (J.Head, -30, -14, 0), (J.Pos, 0, 0, -.04f), (J.Pack, 10, 0, -6))
        .K(.52f, E.IO, (J.ArmL, -62, 0, 20), (J.ForeL, -40, 0, 0), (J.HandL, -30, 0, 170))
        .K(.80f, E.Lin, (J.Head, -30, -14, 0), (J.ArmL, -62, 0, 20))
        .K(.92f, E.Out, (J.Head, 20, 0, 0), (J.Chest, 14, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.92f, E.IO, (J.ArmL, -6, 0, 10), (J.ForeL, -10, 0, 0), (J.HandL, 0, 0, 0))
        .K(SoakSits, E.In, (J.Pos, 0, -.24f, -.06f), (J.Squash, -.14f, 0, 0), (J.Chest, 10, 0, 0), (J.Pack, 24, 0, 0))
        .K(SoakSits, E.In, (J.LegR, -86, 0, -20), (J.LegL, -86, 0, 20), (J.ShinR, 8, 0, 0), (J.ShinL, 8, 0, 0))
        .K(1.36f, E.Out, (J.Squash, .03f, 0, 0), (J.Pack, -8, 0, 0))
        .K(1.56f, E.IO, (J.Squash, -.04f, 0, 0), (J.Pack, 6, 0, 0), (J.Chest, 8, 0, 0), (J.Head, -4, 0, 0))
        .K(1.56f, E.IO, (J.ArmL, -70, -44, 0), (J.ForeL, -96, 0, 0))
        .K(2.3f, E.IO, (J.Chest, 10, 0, 4), (J.Head, -6, 0, -12), (J.Pack, 0, 0, 8));

    private static void Watch(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var sine = MathF.Sin(phase * MathF.Tau);
        // Tanh turns the sine into something near a switch: a sine of .25 already gives .76, and 1
        // gives almost 1. Max holds it at 0 for the second half, so he looks up for half of the
        // loop and ahead for the other half.
        var glance = MathF.Max(0, MathF.Tanh(sine * 4));
        Hold(pose, sine);
        pose[J.Chest] = new(4, 0, 0);
        // At a full glance the head goes from -6 to -22 and turns 30 degrees towards the side
        // where the cloud hangs.
        pose[J.Head] = new(-6 - glance * 16, -glance * 30, 0);
        pose[J.ArmL] = new(-10, 0, 12);
    }

    /// <summary>
    /// Stride has to run first, because the chest and head keep its Y and Z and replace only X, the
    /// lean. The cloud's tilt from Hold is replaced at the end, so the sway passed to Hold shows
    /// only in the arm.
    /// </summary>
    private static void Tow(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .1f);
        // Twice the sway of standing: the arm swings between -48 and -32 instead of -44 and -36.
        Hold(pose, MathF.Sin(phase * MathF.Tau) * 2);
        pose[J.Chest] = new(12, pose[J.Chest].Y, pose[J.Chest].Z);
        pose[J.Head] = new(-10, pose[J.Head].Y, pose[J.Head].Z);
        // It is pulled along, and would rather not.
        pose[J.Pack] = new(-14 + MathF.Cos(phase * MathF.Tau * 2) * 5, 0, MathF.Sin(phase * MathF.Tau) * 8);
    }

    /// <summary>
    /// One sway drives the arm and the cloud, so both ends of the string move in time. The forearm
    /// stays bent at -70. Call it after Gait, or the walk would overwrite the arm.
    /// </summary>
    private static void Hold(Pose pose, float sway)
    {
        pose[J.ArmR] = new(-40 + sway * 4, 0, -22);
        pose[J.ForeR] = new(-70, 0, 0);
        pose[J.Pack] = new(sway * 5, 0, sway * 7);
    }
}
