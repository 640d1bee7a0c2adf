/*
 * Defines how the page moves: Hide and Sidle compute the idle and walking poses from a phase, and
 * the other clips are keyed. Chop, Slice, Flop and Hurt start and end at Rest. Vanish goes from
 * Rest to Flat and Rise starts at Flat, so the two join while the page lies on the floor. File
 * ends lying down and folded. Rest and Flat must stay above the clips that use them, because
 * static fields are initialised in written order.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>Paper: it folds at <see cref="J.Head"/>, and edge on it is gone.</summary>
public static class SmallPrintClips
{
    /// <summary>
    /// The head whips from -74 at .20 to 62 here, 136 degrees in .14 seconds, with the chest going
    /// the same way. It is the key's own time, so whatever reads it stays with the pose.
    /// </summary>
    public const float ChopHits = .34f;
    /// <summary>
    /// The hips sweep from -96 at .20 to 62 here and run on to 84 at .44, so the edge is still
    /// moving when the blow lands. Equal to ChopHits, but a separate value: each clip can be
    /// retimed alone.
    /// </summary>
    public const float SliceHits = .34f;

    /// <summary>The player behind whom it rises stands still for that long.</summary>
    public const float RiseSeconds = .5f;
    /// <summary>
    /// Two keys share this time, one for body and arms, one for legs and feet, and must stay
    /// together. Root reaches 88, face down, after a jump to .52 at .34. The key at .72 repeats
    /// Root, Pos and Head, so the page lies still for .26 seconds before it gets up.
    /// </summary>
    public const float FlopHits = .46f;

    /// <summary>
    /// Matches what Hide gives at phase 0: chest -3, head 6, arms -22, forearms -70. Clips that
    /// begin or end here therefore meet the idle without a jump. Change the two together.
    /// </summary>
    private static readonly Key[] Rest = Stance.Standing.But(
        (J.Chest, -3, 0, 0),
        (J.Head, 6, 0, 0),
        (J.ArmR, -22, 0, 14),
        (J.ArmL, -22, 0, -14),
        (J.ForeR, -70, 0, 0),
        (J.ForeL, -70, 0, 0)
    );

    /// <summary>Its pose as a sheet on the floor, face up.</summary>
    private static readonly Key[] Flat = Stance.Standing.But(
        (J.Root, -89, 0, 0),
        (J.Pos, 0, 0, .04f),
        (J.Chest, 0, 0, 0),
        (J.ArmR, 0, 0, -8),
        (J.ArmL, 0, 0, 8),
        (J.ForeR, 0, 0, 0),
        (J.ForeL, 0, 0, 0)
    );

    /// <summary>Shy: turns its edge to you, and peeps.</summary>
    public static readonly Clip Idle = new("SmallPrintIdle", 3.6f, Hide);

    /// <summary>Sidles, thin side first.</summary>
    public static readonly Clip Walk = new("SmallPrintWalk", .5f, Sidle);

    /// <summary>The first blow: cracks like a towel.</summary>
    public static readonly Clip Chop = new Clip("PaperChop", .8f)
        .K(0, E.Lin, Rest)
        .K(
            .20f,
            E.Out,
            (J.Chest, -22, 0, 0),
            (J.Head, -74, 0, 0),
            (J.Pos, 0, .05f, -.10f),
            (J.Squash, .05f, 0, 0),
            (J.ArmR, -120, 0, -40),
            (J.ArmL, -120, 0, 40),
            (J.ForeR, -20, 0, 0),
            (J.ForeL, -20, 0, 0)
        )
        .K(
            ChopHits,
            E.In,
            (J.Chest, 38, 0, 0),
            (J.Head, 62, 0, 0),
            (J.Pos, 0, -.05f, .20f),
            (J.Squash, -.05f, 0, 0),
            (J.ArmR, 30, 0, -40),
            (J.ArmL, 30, 0, 40),
            (J.LegR, 22, 0, -6),
            (J.LegL, -44, 0, 6),
            (J.ShinL, 40, 0, 0)
        )
        .K(.44f, E.Out, (J.Head, 20, 0, 0), (J.Chest, 24, 0, 0))
        .K(.56f, E.IO, (J.Head, -12, 0, 0), (J.Chest, 8, 0, 0))
        .K(.8f, E.IO, Rest)
        .LevelSoles();

    /// <summary>The second: once across with the edge. A paper cut.</summary>
    public static readonly Clip Slice = new Clip("PaperSlice", .8f)
        .K(0, E.Lin, Rest)
        .K(
            .20f,
            E.Out,
            (J.Hips, 0, -96, 0),
            (J.Chest, -8, -10, 0),
            (J.Head, -10, 30, 0),
            (J.Pos, 0, .02f, -.12f),
            (J.ArmR, -10, 0, -70),
            (J.ArmL, -50, 0, 10),
            (J.Squash, .04f, 0, 0)
        )
        .K(
            SliceHits,
            E.In,
            (J.Hips, 0, 62, 0),
            (J.Chest, 26, 18, 0),
            (J.Head, 8, -20, 0),
            (J.Pos, 0, -.03f, .22f),
            (J.ArmR, -84, 0, -20),
            (J.ForeR, -6, 0, 0),
            (J.ArmL, 20, 0, 70),
            (J.Squash, -.04f, 0, 0)
        )
        .K(.44f, E.Out, (J.Hips, 0, 84, 0), (J.Chest, 18, 20, 0))
        .K(.8f, E.IO, Rest)
        .LevelSoles();

    /// <summary>It falls flat and is not there any more.</summary>
    public static readonly Clip Vanish = new Clip("SmallPrintVanish", .3f)
        .K(0, E.Lin, Rest)
        .K(.08f, E.Out, (J.Squash, .10f, 0, 0), (J.Pos, 0, .08f, 0), (J.Root, 0, 0, 0), (J.Hips, 0, 60, 0))
        .K(.3f, E.In, Flat);

    /// <summary>It rises behind you.</summary>
    public static readonly Clip Rise = new Clip("SmallPrintRise", RiseSeconds)
        .K(0, E.Lin, Flat)
        .K(.12f, E.IO, (J.Head, 34, 0, 0))
        .K(
            .34f,
            E.Out,
            Rest.But(
                (J.Root, 8, 0, 0),
                (J.Head, -26, 0, 0),
                (J.Squash, .12f, 0, 0),
                (J.Pos, 0, .10f, 0),
                (J.ArmR, -130, 0, -40),
                (J.ArmL, -130, 0, 40)
            )
        )
        .K(RiseSeconds, E.In, Rest.But((J.Squash, -.03f, 0, 0), (J.ArmR, -60, 0, -30), (J.ArmL, -60, 0, 30)));

    /// <summary>Only small print in bold does this: it throws itself down with everything it says.</summary>
    public static readonly Clip Flop = new Clip("SmallPrintFlop", 1.3f)
        .K(0, E.Lin, Rest)
        .K(
            .16f,
            E.Out,
            (J.Chest, 16, 0, 0),
            (J.Pos, 0, -.08f, 0),
            (J.Squash, -.14f, 0, 0),
            (J.LegR, -30, 0, -8),
            (J.LegL, -30, 0, 8),
            (J.ShinR, 60, 0, 0),
            (J.ShinL, 60, 0, 0)
        )
        .K(
            .34f,
            E.Out,
            (J.Root, 0, 0, 0),
            (J.Chest, -26, 0, 0),
            (J.Head, -30, 0, 0),
            (J.Pos, 0, .52f, .10f),
            (J.Squash, .12f, 0, 0),
            (J.ArmR, -150, 0, -40),
            (J.ArmL, -150, 0, 40)
        )
        .K(.34f, E.Out, (J.LegR, 20, 0, -8), (J.LegL, 20, 0, 8), (J.ShinR, 50, 0, 0), (J.ShinL, 50, 0, 0))
        .K(
            FlopHits,
            E.In,
            (J.Root, 88, 0, 0),
            (J.Chest, 0, 0, 0),
            (J.Head, 0, 0, 0),
            (J.Pos, 0, .1f, -.10f),
            (J.Squash, -.02f, 0, 0),
            (J.ArmR, -10, 0, -120),
            (J.ArmL, -10, 0, 120)
        )
        .K(
            FlopHits,
            E.In,
            (J.LegR, 4, 0, -16),
            (J.LegL, 4, 0, 16),
            (J.ShinR, 0, 0, 0),
            (J.ShinL, 0, 0, 0),
            (J.ForeR, 0, 0, 0),
            (J.ForeL, 0, 0, 0),
            (J.FootR, 74, 0, 0),
            (J.FootL, 74, 0, 0)
        )
        .K(.72f, E.Lin, (J.Root, 88, 0, 0), (J.Pos, 0, .1f, -.10f), (J.Head, 0, 0, 0))
        .K(
            .94f,
            E.IO,
            (J.Root, 40, 0, 0),
            (J.Head, -50, 0, 0),
            (J.Pos, 0, 0, -.08f),
            (J.ArmR, -60, 0, -30),
            (J.ArmL, -60, 0, 30)
        )
        .K(1.3f, E.IO, Rest);

    /// <summary>
    /// The head goes against the chest, -60 against 26 at .07 and 36 against -16 at .18, so the
    /// sheet buckles at the fold both ways before it returns to Rest.
    /// </summary>
    public static readonly Clip Hurt = new Clip("SmallPrintHurt", .42f)
        .K(0, E.Lin, Rest)
        .K(
            .07f,
            E.Out,
            (J.Chest, 26, 0, 0),
            (J.Head, -60, 0, 0),
            (J.Pos, 0, .02f, -.16f),
            (J.ArmR, -90, 0, -30),
            (J.ArmL, -90, 0, 30)
        )
        .K(.18f, E.IO, (J.Chest, -16, 0, 0), (J.Head, 36, 0, 0))
        .K(.42f, E.IO, Rest);

    /// <summary>Apologises, folds itself, and waits to be filed.</summary>
    public static readonly Clip File = new Clip("SmallPrintFile", 2)
        .K(0, E.Lin, Rest)
        .K(
            .12f,
            E.Out,
            (J.Chest, -16, 0, 0),
            (J.Head, -30, 0, 0),
            (J.Pos, 0, .03f, -.1f),
            (J.ArmR, -60, 0, -50),
            (J.ArmL, -60, 0, 50)
        )
        .K(
            .42f,
            E.IO,
            (J.Chest, 16, 0, 0),
            (J.Head, 50, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.ArmR, 10, 0, -20),
            (J.ArmL, 10, 0, 20),
            (J.ForeR, -20, 0, 0),
            (J.ForeL, -20, 0, 0)
        )
        .K(.66f, E.Lin, (J.Chest, 18, 0, 0), (J.Head, 52, 0, 0), (J.Root, 0, 0, 0))
        .K(.86f, E.IO, (J.Chest, -4, 0, 0), (J.Head, 8, 0, 0), (J.Root, -6, 0, 0), (J.Squash, .04f, 0, 0))
        .K(
            1.16f,
            E.In,
            (J.Root, -89, 0, 0),
            (J.Pos, 0, 0, .04f),
            (J.Chest, 0, 0, 0),
            (J.Head, -8, 0, 0),
            (J.Squash, 0, 0, 0),
            (J.ArmR, 0, 0, -30),
            (J.ArmL, 0, 0, 30)
        )
        .K(
            1.16f,
            E.In,
            (J.LegR, 0, 0, -4),
            (J.LegL, 0, 0, 4),
            (J.ShinR, 0, 0, 0),
            (J.ShinL, 0, 0, 0),
            (J.ForeR, 0, 0, 0),
            (J.ForeL, 0, 0, 0)
        )
        .K(1.40f, E.Lin, (J.Head, 0, 0, 0))
        .K(1.72f, E.IO, (J.Head, 172, 0, 0), (J.ArmR, 0, 0, -4), (J.ArmL, 0, 0, 4))
        .K(1.82f, E.Out, (J.Head, 160, 0, 0))
        .K(2, E.In, (J.Head, 174, 0, 0));

    private static void Hide(Pose pose, float phase)
    {
        // Runs first, so the lines below replace its values on the joints they name and keep its
        // legs.
        Gait.Stand(pose, phase);
        // Turned away from about .40 to .84 of the round, with soft edges of .07. At 3.6 seconds a
        // round, that is from about 1.4 to 3 seconds.
        var away = Rhythm.Hold(phase, .40f, .84f, .07f);
        // Has to lie inside the window of away. Outside it, the hips would turn to -44 instead of
        // part of the way back.
        var peep = Rhythm.Hold(phase, .56f, .74f, .05f);
        // Six whole waves per round, so the end meets the start. The factor 1 - away stills the
        // hands while the page is turned aside.
        var twiddle = MathF.Sin(phase * MathF.Tau * 6) * (1 - away);
        // With away at 1 the hips stand at 84, nearly edge on. During the peep they come back to
        // 84 - 44 = 40.
        pose[J.Hips] = new(0, away * 84 - peep * 44, 0);
        pose[J.Chest] = new(-3, 0, 0);
        pose[J.Head] = new(6 + MathF.Sin(phase * MathF.Tau) * 4, -peep * 8, peep * 10);
        // Left and right take twiddle with opposite signs, so one hand goes up as the other goes
        // down.
        pose[J.ArmR] = new(-22 + twiddle * 4, 0, 14);
        pose[J.ArmL] = new(-22 - twiddle * 4, 0, -14);
        pose[J.ForeR] = new(-70 + twiddle * 8, 0, 0);
        pose[J.ForeL] = new(-70 - twiddle * 8, 0, 0);
        // Adds to the squash left by Gait.Stand, where the joints above are overwritten.
        pose.Squash += away * .03f;
    }

    private static void Sidle(Pose pose, float phase)
    {
        // Supplies the steps. The legs get no values of their own below, so changes to the stride
        // belong in this call.
        Gait.Sidestep(pose, phase, 1);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // The fixed 48 keeps the page turned with its thin side towards the way it goes, while the
        // cosine rocks it by 6.
        pose[J.Hips] = new(0, 48, cosine * 6);
        // Leans against the hips, -4 to their 6, so the upper half tilts by 2 in all.
        pose[J.Chest] = new(4, 0, -cosine * 4);
        // The nod follows the sine and the tilt the cosine, a quarter round apart, so the upper
        // half flutters instead of swinging stiffly.
        pose[J.Head] = new(8 + sine * 9, -8, -cosine * 8);
        pose[J.ArmR] = new(-24, 0, 10);
        pose[J.ArmL] = new(-24, 0, -10);
        pose[J.ForeR] = new(-76 + sine * 8, 0, 0);
        pose[J.ForeL] = new(-76 - sine * 8, 0, 0);
        // Abs makes two hops per round, .05 high at phases 0 and .5 and back at 0 at .25 and .75.
        pose.Pos = new(0, MathF.Abs(cosine) * .05f, 0);
        // Stays last, because the angle of the soles depends on the hips set above.
        pose.LevelSoles();
    }
}
