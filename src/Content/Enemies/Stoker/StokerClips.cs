/*
 * Holds the stoker's movements: two loops computed from a phase, and blows, heave and death set
 * out as keys of time, easing and joint values. Keys with the same time belong to one pose and are
 * split up just to keep the lines short. Whack and Heave start from Stand and go back to it, so
 * Stand has to be initialised above them. The public times are used both as keys here and by the
 * prefab, which keeps damage, coals and sounds in step with the picture.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Heavy, slow, warm. <see cref="J.Pack"/> is the door of his belly.</summary>
public static class StokerClips
{
    /// <summary>
    /// The moment the shovel comes down. The arm falls from -176 to -66 between .28 and here, and
    /// the door is jolted open by 26 degrees; the attack takes its hit time from the same constant.
    /// </summary>
    public const float WhackHits = .44f;
    /// <summary>
    /// By now the shovel is out of the belly again, after going in at .62.
    /// </summary>
    public const float HeaveFills = .78f;
    /// <summary>
    /// The arm is at its highest here, -158, and the body stretched. The lob attack uses this as
    /// its landing time, so moving it moves pose and coals together.
    /// </summary>
    public const float HeaveLetsGo = 1.16f;
    /// <summary>
    /// He hits the floor sitting: the legs are at -86 and the body has dropped by .24. The landing
    /// event hangs on this time. GoOut has no BackTo, so it ends in the seated pose with the door
    /// open.
    /// </summary>
    public const float GoOutLands = .92f;

    public static readonly Clip Stand = new("Stand", 2.6f, Breathe);
    public static readonly Clip Waddle = new("Waddle", .92f, Roll);

    /// <summary>A blow with the flat of the shovel, from above.</summary>
    public static readonly Clip Whack = Stance
        .From(Stand, "Whack", .95f)
        .K(.28f, E.Out, (J.Hips, -4, -18, 0), (J.Chest, -18, -24, 0), (J.Head, 8, 32, 0), (J.Pos, 0, .03f, -.10f))
        .K(.28f, E.Out, (J.ArmR, -176, 0, -18), (J.ForeR, -30, 0, 0), (J.HandR, 20, 0, 0), (J.ArmL, -90, 0, 20))
        .K(.28f, E.Out, (J.LegR, 12, 0, -10), (J.LegL, -22, 0, 10), (J.ShinL, 16, 0, 0), (J.Squash, .06f, 0, 0))
        .K(WhackHits, E.In, (J.Hips, 8, 16, 0), (J.Chest, 34, 18, 0), (J.Head, -22, -26, 0), (J.Pos, 0, -.08f, .18f))
        .K(WhackHits, E.In, (J.ArmR, -66, 0, 10), (J.ForeR, -4, 0, 0), (J.HandR, 22, 0, 0), (J.ArmL, 20, 0, 40))
        .K(WhackHits, E.In, (J.LegR, 26, 0, -10), (J.LegL, -40, 0, 10), (J.ShinL, 40, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(WhackHits, E.In, (J.Pack, 0, 26, 0))
        .K(.60f, E.Out, (J.Chest, 30, 18, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .BackTo(Stand);

    /// <summary>
    /// Opens himself, takes a shovelful and throws it into the air. Show the coals from <see cref="HeaveFills"/> to
    /// <see cref="HeaveLetsGo"/>.
    /// </summary>
    public static readonly Clip Heave = Stance
        .From(Stand, "Heave", 1.8f)
        // The left hand pulls the door while the shovel comes round. Its roll is the hand's z.
        .K(.22f, E.Out, (J.ArmL, -48, -34, 0), (J.ForeL, -62, 0, 0), (J.Head, 26, 0, 0), (J.Chest, -8, 0, 0))
        .K(.44f, E.Out, (J.Pack, 0, 112, 0), (J.ArmL, -50, 20, 30), (J.ForeL, -30, 0, 0), (J.Chest, -10, -24, 0))
        .K(.44f, E.Out, (J.ArmR, -30, 0, -44), (J.ForeR, -50, 0, 0), (J.HandR, 0, 84, 20), (J.Tool, -28, 0, 0))
        .K(.44f, E.Out, (J.Squash, .04f, 0, 0), (J.Head, 24, 14, 0))
        // In, and out again with fire on it.
        .K(.62f, E.In, (J.Chest, 4, 12, 0), (J.ArmR, -34, 8, -24), (J.ForeR, -56, 0, 0), (J.HandR, 0, 104, 50))
        .K(HeaveFills, E.Out, (J.Chest, -6, -16, 0), (J.ArmR, -34, 0, -24), (J.ForeR, -46, 0, 0), (J.HandR, 0, 60, 76))
        .K(HeaveFills, E.Out, (J.Pos, 0, -.05f, 0), (J.Squash, -.06f, 0, 0), (J.Head, 14, 0, 0))
        .K(.96f, E.Out, (J.Chest, 22, -22, 0), (J.ArmR, -26, 0, -16), (J.ForeR, -20, 0, 0), (J.HandR, 24, 0, 0))
        .K(.96f, E.Out, (J.LegR, -36, 0, -12), (J.LegL, -36, 0, 12), (J.ShinR, 56, 0, 0), (J.ShinL, 56, 0, 0))
        .K(.96f, E.Out, (J.Pos, 0, -.10f, 0), (J.Squash, -.12f, 0, 0), (J.ArmL, 10, 0, 40), (J.ForeL, -20, 0, 0))
        .K(HeaveLetsGo, E.In, (J.Chest, -18, 10, 0), (J.Head, -30, 0, 0), (J.ArmR, -158, 0, -8), (J.ForeR, -4, 0, 0))
        .K(HeaveLetsGo, E.In, (J.HandR, 74, 0, 0), (J.ArmL, -110, 0, 60), (J.Pos, 0, .14f, 0), (J.Squash, .12f, 0, 0))
        .K(HeaveLetsGo, E.In, (J.LegR, 4, 0, -14), (J.LegL, 4, 0, 14), (J.ShinR, 6, 0, 0), (J.ShinL, 6, 0, 0))
        .K(1.34f, E.In, (J.Pos, 0, -.04f, 0), (J.Squash, -.06f, 0, 0), (J.Pack, 0, 100, 0))
        .K(1.50f, E.In, (J.Pack, 0, 0, 0))
        .BackTo(Stand);
    /// <summary>
    /// Derived from Stand, so a change to Breathe can change this too.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>The fire is out. He looks in to make sure, and sits down.</summary>
    public static readonly Clip GoOut = Stance
        .From(Stand, "GoOut", 2.3f)
        .K(.14f, E.Out, (J.Chest, -16, 10, 0), (J.Head, -20, 0, 10), (J.Pos, 0, .02f, -.10f), (J.Pack, 0, 70, 0))
        .K(.46f, E.IO, (J.Chest, 14, 0, 0), (J.Head, 40, 0, 0), (J.Pack, 0, 120, 0), (J.Pos, 0, 0, 0))
        .K(.46f, E.IO, (J.ArmL, -40, -10, 30), (J.ForeL, -60, 0, 0))
        .K(.64f, E.Out, (J.Chest, 2, 0, 0), (J.Head, -14, 0, 0))
        .K(GoOutLands, E.In, (J.Pos, 0, -.24f, -.10f), (J.Chest, 12, 0, 0), (J.Head, 10, 0, 0), (J.Squash, -.12f, 0, 0))
        .K(GoOutLands, E.In, (J.LegR, -86, 0, -22), (J.LegL, -86, 0, 22), (J.ShinR, 10, 0, 0), (J.ShinL, 10, 0, 0))
        .K(GoOutLands, E.In, (J.ArmR, -30, 0, -40), (J.ForeR, -10, 0, 0), (J.ArmL, 10, 0, 44), (J.ForeL, -10, 0, 0))
        .K(GoOutLands, E.In, (J.HandR, -20, 0, -50))
        .K(1.08f, E.Out, (J.Pos, 0, -.20f, -.10f), (J.Squash, .03f, 0, 0))
        .K(1.22f, E.In, (J.Pos, 0, -.24f, -.10f), (J.Squash, -.05f, 0, 0))
        .K(2.3f, E.IO, (J.Head, 30, 0, 12), (J.Chest, 18, 0, 4), (J.Squash, -.03f, 0, 0), (J.Pack, 0, 96, 0));

    private static void Breathe(Pose pose, float phase)
    {
        // One phase from 0 to 1 is one full turn. The sine leads the chest and the cosine the nod,
        // so the head runs a quarter of a breath apart from the chest.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Comes first, so that the joints set below have the last word over the general stance.
        Gait.Stand(pose, phase);
        // Between -6 and -2: at phase .25 the sine is 1 and the chest is at -2.
        pose[J.Chest] = new(-4 + sine * 2, 0, 0);
        pose[J.Head] = new(-4 - cosine * 2, sine * 6, 0);
        // The shovel stands beside him.
        pose[J.ArmR] = new(-34, 0, -20);
        pose[J.ForeR] = new(-44, 0, 0);
        pose[J.HandR] = new(-36, 0, 8);
        pose[J.ArmL] = new(-6, 0, 22);
        pose.Squash = sine * .018f;
    }

    /// <summary>
    /// One phase is two steps. The sine turns the hips and swings the shovel arm; the cosine rocks
    /// him from side to side.
    /// </summary>
    private static void Roll(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // The general stride comes first, because the lines below replace some of its joints with
        // the waddle.
        Gait.Stride(pose, phase, 0);
        pose[J.Hips] = new(0, sine * 12, cosine * 9);
        // Turns against the hips: 12 one way and 10 the other leave the shoulders nearly straight
        // ahead.
        pose[J.Chest] = new(2, -sine * 10, cosine * 3);
        // The hips and chest lean up to 12 together and the head leans 10 back, which keeps his
        // face almost level.
        pose[J.Head] = new(-4, sine * 4, -cosine * 10);
        pose[J.ArmR] = new(-34 + sine * 10, 0, -22);
        pose[J.ForeR] = new(-44, 0, 0);
        // Takes back the arm's swing. The x turns of arm, forearm and hand add up to -118 at any
        // phase, so the shovel keeps about the same slant.
        pose[J.HandR] = new(-40 - sine * 10, 0, 8);
        // The door rattles between 0 and 14. It is shut at phase 0, widest at .5, and doesn't go
        // below 0, which would push it into the belly.
        pose[J.Pack] = new(0, 7 - cosine * 7, 0);
        // The absolute cosine peaks twice in a cycle, once for each step. The height goes from .02
        // at phase 0 to -.03 at .25, while the sideways sway goes round once.
        pose.Pos = new(cosine * .05f, MathF.Abs(cosine) * .05f - .03f, 0);
        // Follows the height: stretched by .03 when he is up, squashed by .03 when he is down.
        pose.Squash = (MathF.Abs(cosine) - .5f) * .06f;
    }
}
