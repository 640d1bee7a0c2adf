/*
 * Holds the movements of the figure with the glass head, where the skull in the glass is animated
 * as a loose weight. Idle and Walk are computed from a phase by Stand and Totter, which give the
 * skull a delayed wave. Swing, Hurt and Collapse are keyed by hand and start from Rest, and the
 * first two also end there. Rest is a static field that those clips read while they are being
 * made, so it must stay above them.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// All the weight is in the glass (<see cref="J.Head"/>); the skull in it (<see cref="J.Jaw"/>) always arrives late.
/// </summary>
public static class PaperweightClips
{
    /// <summary>
    /// Two groups of keys use this time, so trunk and limbs arrive together; it must stay between
    /// .42 and .62. At the blow the skull is still at -30 degrees while the head is at 32, and .06
    /// seconds later it is thrown to 34: that is the late knock against the glass.
    /// </summary>
    public const float SwingHits = .56f;
    /// <summary>
    /// Body and limbs land on this key, .52 down, between the keys at .34 and .74. The glass then
    /// bounces up to -.47 and settles at -.52 by .90. The clip ends there and doesn't go back to
    /// Rest.
    /// </summary>
    public const float CollapseLands = .62f;

    /// <summary>
    /// Replaces five joints of the common standing pose and keeps the others. A change here moves
    /// the start of three clips and the end of two of them, so they still join up.
    /// </summary>
    private static readonly Key[] Rest = Stance.Standing.But(
        (J.Chest, 0, 0, 0),
        (J.Head, -6, 0, 0),
        (J.Jaw, 0, 0, 0),
        (J.ArmR, -14, 0, -20),
        (J.ArmL, -14, 0, 20)
    );

    /// <summary>
    /// Lasts 3 seconds, so a lag of 1 radian in Stand is about .48 seconds.
    /// </summary>
    public static readonly Clip Idle = new("PaperweightIdle", 3, Stand);

    /// <summary>Follows his head, more or less.</summary>
    public static readonly Clip Walk = new("PaperweightWalk", .84f, Totter);

    /// <summary>Leans back for it, and lets the glass do the work. Getting it up again is the hard part.</summary>
    public static readonly Clip Swing = new Clip("PaperweightSwing", 1.5f)
        .K(0, E.Lin, Rest)
        .K(
            .34f,
            E.Out,
            (J.Hips, -12, 0, 0),
            (J.Chest, -26, 0, 0),
            (J.Head, -34, 0, 0),
            (J.Jaw, -20, 0, 0),
            (J.Pos, 0, .02f, -.04f),
            (J.Squash, .05f, 0, 0)
        )
        .K(
            .34f,
            E.Out,
            (J.ArmR, -70, 0, -50),
            (J.ArmL, -70, 0, 50),
            (J.LegR, -20, 0, -8),
            (J.LegL, 20, 0, 8),
            (J.ShinR, 10, 0, 0)
        )
        .K(.42f, E.Lin, (J.Chest, -28, 0, 0), (J.Head, -36, 0, 0), (J.Jaw, -26, 0, 0))
        .K(
            SwingHits,
            E.In,
            (J.Hips, 26, 0, 0),
            (J.Chest, 44, 0, 0),
            (J.Head, 32, 0, 0),
            (J.Jaw, -30, 0, 0),
            (J.Pos, 0, -.02f, .14f),
            (J.Squash, -.10f, 0, 0)
        )
        .K(
            SwingHits,
            E.In,
            (J.ArmR, 50, 0, -46),
            (J.ArmL, 50, 0, 46),
            (J.LegR, -10, 0, -10),
            (J.LegL, -60, 0, 10),
            (J.ShinL, 56, 0, 0),
            (J.ShinR, 10, 0, 0)
        )
        .K(.62f, E.Out, (J.Jaw, 34, 0, 0), (J.Head, 26, 0, 0), (J.Squash, 0, 0, 0))
        .K(.72f, E.IO, (J.Jaw, -12, 0, 10), (J.Head, 30, 0, 0))
        .K(
            .82f,
            E.IO,
            (J.Jaw, 10, 0, 0),
            (J.ArmR, -60, 0, -10),
            (J.ArmL, -60, 0, 10),
            (J.ForeR, -30, 0, 0),
            (J.ForeL, -30, 0, 0)
        )
        .K(.98f, E.IO, (J.Chest, 36, 0, 0), (J.Head, 14, 0, 0), (J.Hips, 20, 0, 0))
        .K(1.10f, E.IO, (J.Chest, 44, 0, 0), (J.Head, 28, 0, 0), (J.Hips, 25, 0, 0))
        .K(
            1.34f,
            E.Out,
            (J.Chest, -10, 0, 0),
            (J.Head, -20, 0, 0),
            (J.Hips, -4, 0, 0),
            (J.Pos, 0, .02f, -.06f),
            (J.Jaw, 20, 0, 0),
            (J.LegL, -2, 0, 6),
            (J.ShinL, 4, 0, 0),
            (J.LegR, -2, 0, -6)
        )
        .K(1.5f, E.IO, Rest)
        .LevelSoles();

    /// <summary>
    /// The skull swings from side to side and dies away: about z it goes -34, 36, -20, 10 and then
    /// back to Rest. The head takes part in the first three swings, with smaller angles and the
    /// opposite sign.
    /// </summary>
    public static readonly Clip Hurt = new Clip("PaperweightHurt", .5f)
        .K(0, E.Lin, Rest)
        .K(
            .07f,
            E.Out,
            (J.Chest, -14, 10, 0),
            (J.Head, -24, 0, 14),
            (J.Jaw, 30, 0, -34),
            (J.Pos, 0, .02f, -.12f),
            (J.ArmR, -60, 0, -60),
            (J.ArmL, -60, 0, 60)
        )
        .K(.17f, E.IO, (J.Head, 8, 0, -10), (J.Jaw, -24, 0, 36))
        .K(.28f, E.IO, (J.Head, -8, 0, 5), (J.Jaw, 14, 0, -20))
        .K(.38f, E.IO, (J.Jaw, -8, 0, 10))
        .K(.5f, E.IO, Rest);

    /// <summary>
    /// Shakes, then the bones go their own ways; what stays behind is a paperweight. Let
    /// <see cref="Paperweight.Bones"/> fly when it lands, or leave it at that.
    /// </summary>
    public static readonly Clip Collapse = new Clip("PaperweightCollapse", 1.7f)
        .K(0, E.Lin, Rest)
        .K(
            .08f,
            E.Out,
            (J.Chest, -10, 0, 4),
            (J.Head, -18, 0, 8),
            (J.Jaw, 20, 0, -30),
            (J.Hips, 0, 0, 0),
            (J.Root, 0, 0, 0)
        )
        .K(
            .16f,
            E.IO,
            (J.Chest, 4, 0, -6),
            (J.Head, 4, 0, -8),
            (J.Jaw, -20, 0, 30),
            (J.LegR, -10, 0, -14),
            (J.LegL, -10, 0, 14)
        )
        .K(
            .24f,
            E.IO,
            (J.Chest, -4, 0, 6),
            (J.Head, -4, 0, 8),
            (J.Jaw, 10, 0, -30),
            (J.ArmR, -30, 0, -40),
            (J.ArmL, -30, 0, 40)
        )
        .K(
            .34f,
            E.Out,
            (J.Chest, 0, 0, 0),
            (J.Head, -6, 0, 0),
            (J.Pos, 0, .05f, 0),
            (J.Squash, .06f, 0, 0),
            (J.Jaw, 0, 0, 0)
        )
        .K(
            CollapseLands,
            E.In,
            (J.Pos, 0, -.52f, 0),
            (J.Head, 0, 0, 0),
            (J.Jaw, 14, 0, 0),
            (J.Squash, -.10f, 0, 0),
            (J.ArmR, -20, -30, -84),
            (J.ArmL, -40, 40, 80)
        )
        .K(
            CollapseLands,
            E.In,
            (J.LegR, -74, 40, -10),
            (J.LegL, -70, -50, 10),
            (J.ShinR, 0, 0, 0),
            (J.ShinL, 20, 0, 0),
            (J.ForeR, -10, 0, 0),
            (J.ForeL, -10, 0, 0)
        )
        .K(.74f, E.Out, (J.Pos, 0, -.47f, 0), (J.Head, -10, 0, 7), (J.Jaw, -20, 0, 24), (J.Squash, .03f, 0, 0))
        .K(.90f, E.IO, (J.Pos, 0, -.52f, 0), (J.Head, 4, 0, -5), (J.Jaw, 12, 0, -20), (J.Squash, 0, 0, 0))
        .K(1.08f, E.IO, (J.Head, 0, 0, 2), (J.Jaw, -6, 0, 12))
        .K(1.7f, E.IO, (J.Head, 0, 0, 0), (J.Jaw, 20, 0, 26));

    private static void Stand(Pose pose, float phase)
    {
        // Sets the base pose; chest, head, skull and arms are then replaced, so it must run first.
        Gait.Stand(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Sine on one axis and cosine on the other let the chest circle slowly, not merely rock.
        pose[J.Chest] = new(-sine * 3, 0, cosine * 3);
        // Half a radian behind the chest, about .24 seconds, and with the opposite sign, so the
        // heavy glass is balanced against the body.
        pose[J.Head] = new(-6 + sine * 6, 0, -MathF.Cos(phase * MathF.Tau - .5f) * 9);
        // The skull lags further, by 1 and 1.2 radians, and so trails the glass that it hangs in.
        // Its turn about y has no lag and reaches 24 degrees to each side.
        pose[J.Jaw] = new(-MathF.Sin(phase * MathF.Tau - 1) * 8, cosine * 24, MathF.Cos(phase * MathF.Tau - 1.2f) * 16);
        // The arms get the same offset, not a mirrored one: when cosine is 1 they stand at -28 and
        // 12 degrees, both tipped to one side as if to keep balance.
        pose[J.ArmR] = new(-14, 0, -20 - cosine * 8);
        pose[J.ArmL] = new(-14, 0, 20 - cosine * 8);
    }

    private static void Totter(Pose pose, float phase)
    {
        // Gives the legs their stride; the lines below replace the trunk and the arms, so it must
        // come first.
        Gait.Stride(pose, phase, .1f);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // One radian is about .13 seconds of the .84 second cycle. Head and arms share this wave,
        // so the arms go where the glass pulls them.
        var late = MathF.Cos(phase * MathF.Tau - 1);
        pose[J.Hips] = new(4, sine * 8, cosine * 5);
        // Turns and leans against the hips, 8 degrees each way about y, so the trunk twists at
        // each step.
        pose[J.Chest] = new(8, -sine * 8, -cosine * 10);
        // The doubled phase makes the head nod twice per cycle, once for each foot, between -2 and
        // 10 degrees.
        pose[J.Head] = new(4 + MathF.Cos(phase * MathF.Tau * 2) * 6, 0, late * 14);
        // Two radians behind, about .27 seconds, and so later than the head, with twice its swing:
        // 28 degrees against 14.
        pose[J.Jaw] = new(MathF.Sin(phase * MathF.Tau * 2) * 8, 0, -MathF.Cos(phase * MathF.Tau - 2) * 28);
        // Forward and back the arms alternate between -40 and 0 degrees, while the sideways part
        // moves both together: at its peak the right is at -24 and the left at 64.
        pose[J.ArmR] = new(sine * 20 - 20, 0, -44 + late * 20);
        pose[J.ArmL] = new(-sine * 20 - 20, 0, 44 + late * 20);
        // Comes last because the hips have been turned since the stride was set, and the feet must
        // be levelled for the final pose.
        pose.LevelSoles();
    }
}
