/*
 * Holds the snow clerk's movements, and the moments in them that his attacks have to keep to.
 * Shiver and Trudge are computed from a phase by Tremble and Wade, which both fold the arms with
 * Hug. The others are built upon Shiver; Throw and Push lead back to it, while Freeze ends on the
 * floor. The order of the fields matters: Shiver has to come before the clips made from it, and
 * Throw before LeftThrow, or they would be built from null.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>
/// Everything is done quickly, to get the hands back under the arms. <see cref="J.Pack"/> is the tray.
/// </summary>
public static class SnowClerkClips
{
    /// <summary>
    /// At this moment the right arm is at -200, back at the tray. The ball is then in the hand for
    /// .66 - .22 = .44 seconds.
    /// </summary>
    public const float ThrowTakes = .22f;
    /// <summary>
    /// Has to stay between the wind-up at .54 and the follow-through at .80, or the keys of Throw
    /// fall out of order.
    /// </summary>
    public const float ThrowLetsGo = .66f;
    /// <summary>
    /// Has to stay between the keys at .60 and 1.0. The boulder attack takes it as the moment when
    /// it lands.
    /// </summary>
    public const float PushLetsGo = .80f;
    /// <summary>
    /// Root reaches -90 here, rebounds to -80 and then to -87, and lies still from 1.50. Freeze
    /// keys the head at -18 a second time at 1.50; without that, it would start to turn aside soon
    /// after .12.
    /// </summary>
    public const float FreezeLands = 1.10f;

    public static readonly Clip Shiver = new("Shiver", 1.6f, Tremble);

    /// <summary>Through snow that is not there.</summary>
    public static readonly Clip Trudge = new("Trudge", .70f, Wade);

    /// <summary>
    /// It throws a ball from the tray, over arm. Show the ball from <see cref="ThrowTakes"/> until it flies.
    /// </summary>
    public static readonly Clip Throw = Stance
        .From(Shiver, "Throw", 1.05f)
        .K(ThrowTakes, E.Out, (J.Chest, 4, -26, 0), (J.Head, 4, 20, 0), (J.ArmR, -200, 0, -40), (J.ForeR, -70, 0, 0))
        .K(ThrowTakes, E.Out, (J.ArmL, -60, 0, 20), (J.ForeL, -40, 0, 0), (J.Pack, 10, 0, 0))
        // One moment to look at it.
        .K(.40f, E.Out, (J.Chest, -4, -8, 0), (J.Head, 14, -14, 0), (J.ArmR, -84, 0, -8), (J.ForeR, -66, 0, 0))
        .K(.54f, E.Out, (J.Hips, -4, -24, 0), (J.Chest, -20, -32, 0), (J.Head, 8, 48, 0), (J.Pos, 0, .03f, -.10f))
        .K(.54f, E.Out, (J.ArmR, -166, 0, -44), (J.ForeR, -70, 0, 0), (J.ArmL, -88, 0, 10), (J.ForeL, -10, 0, 0))
        .K(.54f, E.Out, (J.LegR, 14, 0, -8), (J.LegL, -44, 0, 8), (J.ShinL, 20, 0, 0), (J.Squash, .06f, 0, 0))
        .K(ThrowLetsGo, E.In, (J.Hips, 6, 22, 0), (J.Chest, 30, 32, 0), (J.Head, -20, -42, 0), (J.Pos, 0, -.06f, .14f))
        .K(ThrowLetsGo, E.In, (J.ArmR, -66, 0, 12), (J.ForeR, -2, 0, 0), (J.ArmL, 30, 0, 34), (J.Pack, -16, 0, 0))
        .K(ThrowLetsGo, E.In, (J.LegR, 34, 0, -8), (J.LegL, -36, 0, 8), (J.ShinL, 34, 0, 0), (J.Squash, -.07f, 0, 0))
        .K(.80f, E.Out, (J.Chest, 26, 36, 0), (J.ArmR, -40, 10, 20), (J.Squash, 0, 0, 0), (J.Pack, 6, 0, 0))
        .BackTo(Shiver);

    /// <summary>
    /// Both hands are given the same ThrowTakes and ThrowLetsGo, so the mirrored clip has to keep
    /// the times of Throw.
    /// </summary>
    public static readonly Clip LeftThrow = Throw.Mirrored("LeftThrow");

    /// <summary>Rolls the large one along the floor with both hands.</summary>
    public static readonly Clip Push = Stance
        .From(Shiver, "Push", 1.4f)
        .K(.40f, E.Out, (J.Chest, -14, 0, 0), (J.Head, -4, 0, 0), (J.Pos, 0, 0, -.16f), (J.Squash, -.06f, 0, 0))
        .K(.40f, E.Out, (J.ArmR, -40, 0, -30), (J.ArmL, -40, 0, 30), (J.ForeR, -100, 0, 0), (J.ForeL, -100, 0, 0))
        .K(.40f, E.Out, (J.LegR, 20, 0, -10), (J.LegL, -30, 0, 10), (J.ShinR, 20, 0, 0), (J.ShinL, 40, 0, 0))
        .K(.60f, E.Lin, (J.Pos, 0, -.02f, -.20f), (J.Chest, -18, 0, 0))
        .K(PushLetsGo, E.In, (J.Hips, 14, 0, 0), (J.Chest, 34, 0, 0), (J.Head, -34, 0, 0), (J.Pos, 0, -.06f, .24f))
        .K(PushLetsGo, E.In, (J.ArmR, -104, 0, 4), (J.ArmL, -104, 0, -4), (J.ForeR, -4, 0, 0), (J.ForeL, -4, 0, 0))
        .K(PushLetsGo, E.In, (J.HandR, -50, 0, 0), (J.HandL, -50, 0, 0), (J.LegR, 50, 0, -8), (J.LegL, -50, 0, 8))
        .K(PushLetsGo, E.In, (J.ShinR, 10, 0, 0), (J.ShinL, 56, 0, 0), (J.Squash, .06f, 0, 0), (J.Pack, -20, 0, 0))
        .K(1.0f, E.Out, (J.Chest, 28, 0, 0), (J.Pos, 0, -.05f, .26f), (J.Squash, 0, 0, 0), (J.Pack, 8, 0, 0))
        .BackTo(Shiver);
    public static readonly Clip Hurt = Stance.Jolt(Shiver);

    /// <summary>Stiff from one moment to the next. Then it tips over, and stays as it was.</summary>
    public static readonly Clip Freeze = Stance
        .From(Shiver, "Freeze", 1.8f)
        .K(.12f, E.Out, (J.Chest, -14, 0, 0), (J.Head, -18, 0, 0), (J.ArmR, -70, 0, -50), (J.ArmL, -70, 0, 50))
        .K(.12f, E.Out, (J.ForeR, -50, 0, 0), (J.ForeL, -50, 0, 0), (J.Pos, 0, .10f, -.05f), (J.Squash, .08f, 0, 0))
        .K(.22f, E.In, (J.Pos, 0, 0, -.05f), (J.Squash, -.05f, 0, 0), (J.LegR, 0, 0, -14), (J.LegL, 0, 0, 14))
        .K(.30f, E.Out, (J.Squash, 0, 0, 0), (J.Root, 0, 0, 0), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0))
        .K(.48f, E.IO, (J.Root, 6, 0, 7))
        .K(.66f, E.IO, (J.Root, 4, 0, -8))
        .K(.80f, E.IO, (J.Root, -6, 0, 3))
        .K(FreezeLands, E.In, (J.Root, -90, 0, 0), (J.Pos, 0, .06f, .48f))
        .K(1.22f, E.Out, (J.Root, -80, 0, 0))
        .K(1.34f, E.In, (J.Root, -90, 0, 0))
        .K(1.42f, E.Out, (J.Root, -87, 0, 0))
        .K(1.50f, E.In, (J.Root, -90, 0, 0), (J.Head, -18, 0, 0))
        .K(1.8f, E.Out, (J.Head, 4, 16, 0));

    private static void Tremble(Pose pose, float phase)
    {
        // The stance comes first, so that the assignments after it have the last word.
        Gait.Stand(pose, phase);
        // The waves make 1, 12 and 3 whole turns per loop, so the end meets the beginning; a
        // factor that isn't whole would make the clip jump. Over 1.6 seconds, 12 turns are 7.5
        // tremors a second.
        var sine = MathF.Sin(phase * MathF.Tau);
        var shake = MathF.Sin(phase * MathF.Tau * 12);
        var tread = MathF.Sin(phase * MathF.Tau * 3);
        Hug(pose, shake);
        pose[J.Chest] = new(9, shake * 2.4f, tread * 3);
        // Leans against the chest, -8 to its 9, so that the gaze stays nearly level.
        pose[J.Head] = new(-8, shake * 4 + sine * 12, -tread * 4);
        // Max gives each leg one half of the wave. At a tread of 1 the right leg is at -26 and its
        // shin at 48, while the left ones rest at 0 and 4. At -1 it is the other way round, so the
        // feet are never lifted together.
        pose[J.LegR] = new(MathF.Max(0, tread) * -26, 0, -5);
        pose[J.LegL] = new(MathF.Max(0, -tread) * -26, 0, 5);
        pose[J.ShinR] = new(4 + MathF.Max(0, tread) * 44, 0, 0);
        pose[J.ShinL] = new(4 + MathF.Max(0, -tread) * 44, 0, 0);
        pose[J.Pack] = new(shake * 2, 0, 0);
        // The absolute value raises the body once for each foot, from -.01 to .01.
        pose.Pos = new(tread * .012f, MathF.Abs(tread) * .02f - .01f, 0);
    }

    private static void Wade(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .35f);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Passing the cosine makes the arms shift once per stride, where Tremble has them shake.
        Hug(pose, cosine);
        // The sine swings the leg by 40 either way, and the positive half of the cosine lifts it.
        // Together they reach about -52, against 40 at the other end.
        pose[J.LegR] = new(-sine * 40 - MathF.Max(0, cosine) * 34, 0, -6);
        pose[J.LegL] = new(sine * 40 - MathF.Max(0, -cosine) * 34, 0, 6);
        pose[J.ShinR] = new(MathF.Max(0, cosine) * 84 + 6, 0, 0);
        pose[J.ShinL] = new(MathF.Max(0, -cosine) * 84 + 6, 0, 0);
        pose[J.Chest] = new(16, -sine * 12, -cosine * 8);
        pose[J.Head] = new(-16, sine * 10, cosine * 6);
        // Double speed lets the tray nod at every step. The .8 radians put the nod slightly ahead
        // of the knees, which bend most when the cosine is 1 or -1.
        pose[J.Pack] = new(MathF.Cos(phase * MathF.Tau * 2 + .8f) * 8, 0, cosine * 5);
    }

    /// <summary>The pose with the mittens under the arms.</summary>
    private static void Hug(Pose pose, float shake)
    {
        // The arms get opposite shakes, so they rub against each other. They rest 8 degrees apart
        // (-36 and -44), and a shake between -1 and 1 keeps them 6 to 10 apart.
        pose[J.ArmR] = new(-36 + shake, 26, 2);
        pose[J.ForeR] = new(-74, 46, 0);
        pose[J.ArmL] = new(-44 - shake, -26, -2);
        pose[J.ForeL] = new(-74, -46, 0);
    }
}
