/*
 * Holds the clips for a stooping enemy. `Stand` and `Search` are worked out from a running phase
 * by `Peer` and `Sniff`, while the rest are poses keyed at set times, nearly all starting from
 * `Stand` and returning to it. `Beam` instead starts where `Aim` ends, so the two have to be
 * played in that order. The public constants are key times inside the clips, and `Inspectors`
 * reads two of them so that the shot and the fall keep step with the poses.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>It bends over everything. The glass is part of the head.</summary>
public static class InspectorClips
{
    /// <summary>
    /// Serves twice: it keys the pose with the arm flung out, and `Inspectors` hands it to
    /// `StaffMoves.Shot`. Moving it shifts both, but it must stay between the keys at .56 and .90.
    /// </summary>
    public const float MarkFlies = .74f;
    /// <summary>
    /// The kick backwards is complete .12 into `Beam`; the keys after it let the body slide only
    /// from -.20 to -.27.
    /// </summary>
    public const float BeamBurns = .12f;
    /// <summary>
    /// The root has tipped to -84 by this time, and `Inspectors` ties `EnemyHurtFeel.Land` to the
    /// same moment. Afterwards it bounces to -79 at 1.56 and settles at -88.
    /// </summary>
    public const float FaintLands = 1.42f;

    /// <summary>
    /// Static fields are set from top to bottom, so this one has to stay above `Mark`, `Aim`,
    /// `Hurt` and `Faint`, which read it while they are being made. For the same reason `Aim` stays
    /// above `Beam`.
    /// </summary>
    public static readonly Clip Stand = new("Stand", 3.2f, Peer);

    /// <summary>Bent double, along a trace that only it can see.</summary>
    public static readonly Clip Search = new("Search", .84f, Sniff);

    /// <summary>Two strokes in the notebook, and the finding is handed over by air.</summary>
    public static readonly Clip Mark = Stance
        .From(Stand, "Mark", 1.15f)
        .K(.18f, E.Out, (J.Chest, 10, 8, 0), (J.Head, 22, 16, 0), (J.ArmL, -58, -20, 0), (J.ForeL, -60, 0, 0))
        .K(.18f, E.Out, (J.ArmR, -64, 30, 0), (J.ForeR, -84, 0, 0), (J.HandR, 0, 0, 30))
        .K(.28f, E.IO, (J.ArmR, -50, 40, 0), (J.HandR, 0, 0, -30), (J.Head, 26, 12, 0))
        .K(.38f, E.IO, (J.ArmR, -64, 24, 0), (J.HandR, 0, 0, 30), (J.Head, 22, 18, 0))
        .K(.56f, E.Out, (J.Hips, 0, -14, 0), (J.Chest, -12, -30, 0), (J.Head, -4, 44, 0), (J.Pos, 0, .02f, -.06f))
        .K(.56f, E.Out, (J.ArmR, -100, -60, -30), (J.ForeR, -50, 0, 0), (J.LegL, -18, 0, 8))
        .K(MarkFlies, E.In, (J.Hips, 4, 14, 0), (J.Chest, 16, 26, 0), (J.Head, -8, -34, 0), (J.Pos, 0, -.03f, .08f))
        .K(MarkFlies, E.In, (J.ArmR, -84, 10, 0), (J.ForeR, 0, 0, 0), (J.HandR, -30, 0, 0), (J.LegR, 20, 0, -8))
        .K(.90f, E.Out, (J.ArmR, -78, 24, 4), (J.Chest, 14, 30, 0))
        .BackTo(Stand);

    /// <summary>
    /// While three red lines close in, it leans into the glass and turns the rim, further and further.
    /// </summary>
    public static readonly Clip Aim = Stance
        .From(Stand, "Aim", 1)
        .K(.30f, E.Out, (J.Hips, 10, 0, 0), (J.Chest, 12, 0, 0), (J.Head, -14, 0, 0), (J.Pos, 0, -.06f, -.04f))
        .K(.30f, E.Out, (J.ArmR, -112, 26, 0), (J.ForeR, -50, 0, 0), (J.ArmL, -112, -26, 0), (J.ForeL, -50, 0, 0))
        .K(.30f, E.Out, (J.LegR, 14, 0, -12), (J.LegL, -30, 0, 12), (J.ShinR, 16, 0, 0), (J.ShinL, 34, 0, 0))
        .K(.52f, E.IO, (J.Head, -14, 0, 10), (J.ArmR, -122, 26, 0), (J.ArmL, -100, -26, 0))
        .K(.72f, E.IO, (J.Head, -14, 0, -8), (J.ArmR, -102, 26, 0), (J.ArmL, -120, -26, 0), (J.Pos, 0, -.07f, -.02f))
        .K(1, E.In, (J.Head, -14, 0, 0), (J.Chest, 18, 0, 0), (J.Pos, 0, -.08f, .04f), (J.Squash, -.05f, 0, 0))
        .K(1, E.In, (J.ArmR, -112, 26, 0), (J.ArmL, -112, -26, 0));

    /// <summary>Comes after <see cref="Aim"/> and pushes it back on its heels.</summary>
    public static readonly Clip Beam = Stance
        .After(Aim, "Beam", .95f)
        .K(BeamBurns, E.Out, (J.Hips, -8, 0, 0), (J.Chest, -10, 0, 0), (J.Head, 14, 0, 0), (J.Pos, 0, 0, -.20f))
        .K(BeamBurns, E.Out, (J.ArmR, -60, 0, -60), (J.ArmL, -60, 0, 60), (J.Squash, .08f, 0, 0))
        .K(.24f, E.IO, (J.Pos, 0, 0, -.24f), (J.Head, 10, 0, 3))
        .K(.34f, E.IO, (J.Pos, 0, 0, -.26f), (J.Head, 14, 0, -3))
        .K(.44f, E.IO, (J.Pos, 0, 0, -.27f), (J.Head, 8, 0, 0), (J.Squash, 0, 0, 0))
        .BackTo(Stand);
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>Looks something up in the notebook, looks again, and finds its own name.</summary>
    public static readonly Clip Faint = Stance
        .From(Stand, "Faint", 2.1f)
        .K(.10f, E.Out, (J.Chest, -14, 12, 0), (J.Head, -12, 0, 10), (J.Pos, 0, 0, -.10f))
        .K(.40f, E.Out, (J.Chest, 8, 0, 0), (J.Head, 20, 14, 0), (J.ArmL, -70, -16, 0), (J.ForeL, -70, 0, 0))
        .K(.60f, E.Lin, (J.Head, 20, 14, 0), (J.Pos, 0, 0, -.06f))
        .K(.70f, E.Out, (J.Head, -8, -20, 0), (J.Chest, 0, -6, 0))
        .K(.84f, E.Lin, (J.Head, -8, -20, 0))
        .K(.94f, E.Out, (J.Head, 26, 14, 0), (J.Chest, 14, 0, 0), (J.ArmL, -92, -16, 0))
        .K(1.06f, E.Out, (J.Chest, -20, 0, 0), (J.Head, -20, 0, 0), (J.Squash, .10f, 0, 0), (J.Pos, 0, .05f, -.04f))
        .K(1.06f, E.Out, (J.ArmL, -130, 0, 50), (J.ArmR, -120, 0, -30), (J.ForeR, -70, 0, 0), (J.ForeL, -20, 0, 0))
        .K(FaintLands, E.In, (J.Root, -84, 0, 0), (J.Pos, 0, -.04f, .26f), (J.Squash, -.08f, 0, 0), (J.Head, 14, 0, 0))
        .K(FaintLands, E.In, (J.LegR, -40, 0, -12), (J.LegL, -56, 0, 12), (J.ShinR, 40, 0, 0), (J.ShinL, 60, 0, 0))
        .K(1.56f, E.Out, (J.Root, -79, 0, 0), (J.Squash, .03f, 0, 0), (J.LegR, -60, 0, -14), (J.LegL, -70, 0, 14))
        .K(2.1f, E.IO, (J.Root, -88, 0, 0), (J.Squash, 0, 0, 0), (J.Head, 0, 20, 0), (J.ArmR, -20, 0, -96))
        .K(2.1f, E.IO, (J.ArmL, -30, 0, 90), (J.LegR, -4, 0, -14), (J.LegL, -8, 0, 16), (J.ShinR, 6, 0, 0))
        .K(2.1f, E.IO, (J.ShinL, 10, 0, 0), (J.ForeR, 0, 0, 0));

    /// <summary>
    /// One loop is a phase from 0 to 1. The hyperbolic tangent flattens the sine into two long
    /// looks with a quick turn between them: at phase .05 the sine is .31 and the glance already
    /// .84, so the head stands at 22 of its 26 degrees.
    /// </summary>
    private static void Peer(Pose pose, float phase)
    {
        // Comes first because the lines below overwrite its joints; the legs, which they leave
        // out, keep what it gives them.
        Gait.Stand(pose, phase);
        // It looks at one thing, then at the next: no head turns evenly.
        var glance = MathF.Tanh(MathF.Sin(phase * MathF.Tau) * 4);
        pose[J.Hips] = new(6, 0, 0);
        pose[J.Chest] = new(8, glance * 6, 0);
        // The -12 works against the 6 and 8 of hips and chest: the three add up to 2, so the back
        // is bent but the face stays up.
        pose[J.Head] = new(-12, glance * 26, glance * 8);
        pose[J.ArmL] = new(-34, -10, 8);
        pose[J.ForeL] = new(-70, 0, 0);
        pose[J.ArmR] = new(20, 0, -16);
        pose[J.ForeR] = new(-50, 30, 0);
    }

    private static void Sniff(Pose pose, float phase)
    {
        // The base stride comes first, and the lines below then replace its legs, arms and height
        // with a deeper crouch.
        Gait.Stride(pose, phase, .3f);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Hips and chest twist against each other: at phase .25 they stand at 8 and -12.
        pose[J.Hips] = new(24, sine * 8, cosine * 3);
        pose[J.Chest] = new(26, -sine * 12, 0);
        pose[J.Head] = new(-22, sine * 24, cosine * 6);
        // The thighs swing 40 either way round -34, half a loop apart. At phase .25 the right one
        // is at -74 and the left at 6.
        pose[J.LegR] = new(-sine * 40 - 34, 0, -8);
        pose[J.LegL] = new(sine * 40 - 34, 0, 8);
        // A shin folds only while its own thigh swings towards the negative side, which lifts that
        // foot. At phase 0 the right shin is at 86 and the left at 26; at .5 they have changed
        // places. `Max` keeps both from going below 26.
        pose[J.ShinR] = new(MathF.Max(0, cosine) * 60 + 26, 0, 0);
        pose[J.ShinL] = new(MathF.Max(0, -cosine) * 60 + 26, 0, 0);
        pose[J.ArmR] = new(24, 0, -26);
        pose[J.ForeR] = new(-40, 0, 0);
        pose[J.ArmL] = new(-60, -10, 10);
        pose[J.ForeL] = new(-60, 0, 0);
        // The absolute value gives two rises in a loop, one for each step: -.05 at phases 0 and
        // .5, -.09 at .25 and .75.
        pose.Pos = new(0, MathF.Abs(cosine) * .04f - .09f, -.08f);
    }
}
