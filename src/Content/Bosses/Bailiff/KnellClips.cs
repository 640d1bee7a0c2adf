/*
 * Holds the Bailiff's animations, in two kinds. Hover, Glide, Rush, Spin and Drain are computed
 * from a phase, and their functions build on Float. The others are keyed: they open with the pose
 * of Rest, and apart from Faint, which stays on the ground, they close with it through AndRest, so
 * that they join on to the hovering. The constants are key times within these clips, and code that
 * needs the moment of a blow can read the same number.
 */
namespace Torvik.Content.Bosses;

/// <summary>The Bailiff glides; his quill stands upright until he needs it.</summary>
public static class KnellClips
{
    /// <summary>
    /// In seconds from the start of the clip. It is the time of the key itself, so changing it
    /// moves the pose too, but it must stay between the neighbouring keys at .40 and .70.
    /// </summary>
    public const float SweepHits = .56f;
    /// <summary>
    /// Has to lie between the keys at .42, where he has drawn back, and .84.
    /// </summary>
    public const float ThrowLetsGo = .62f;
    /// <summary>
    /// Has to lie between the raised fist at .50 and the key at .90 that holds it down.
    /// </summary>
    public const float StampHits = .70f;
    public const float SummonCalls = .60f;
    /// <summary>
    /// The moment he hits the floor, between the keys at 1.1 and 1.75; the clip runs on to 2.2
    /// while the coat settles.
    /// </summary>
    public const float FaintLands = 1.5f;

    public static readonly Clip Hover = new("Hover", 2.6f, (pose, phase) => Float(pose, phase, 0));
    /// <summary>
    /// The same motion as Hover in half the time and with a lean of 16. The controller blends the
    /// two by speed, which works smoothly because both come from Float and sway in the same order.
    /// </summary>
    public static readonly Clip Glide = new("Glide", 1.3f, (pose, phase) => Float(pose, phase, 16));

    /// <summary>Bent low, the blade ahead: for the rush.</summary>
    public static readonly Clip Rush = new("Rush", .5f, Charge);

    /// <summary>Once round with the scythe held out; the turn itself is this clip's.</summary>
    public static readonly Clip Spin = new("Spin", .6f, Whirl);

    /// <summary>One wide cut from right to left.</summary>
    public static readonly Clip Sweep = Rest(new Clip("Sweep", 1.1f), 0)
        .K(.40f, E.Out, (J.Hips, 0, -26, 0), (J.Chest, -10, -40, 0), (J.Head, 6, 56, 0), (J.Pos, 0, .08f, -.16f))
        .K(.40f, E.Out, (J.ArmR, -86, -54, -30), (J.ForeR, -20, 0, 0), (J.HandR, 10, 0, 0), (J.ArmL, -40, 0, 34))
        .K(SweepHits, E.In, (J.Hips, 8, 30, 0), (J.Chest, 24, 46, 0), (J.Head, -18, -60, 0), (J.Pos, 0, -.06f, .26f))
        .K(SweepHits, E.In, (J.ArmR, -76, 44, 10), (J.ForeR, -6, 0, 0), (J.HandR, -10, 0, 0), (J.ArmL, 20, 0, 50))
        .K(.70f, E.Out, (J.Chest, 20, 58, 0), (J.ArmR, -66, 62, 12))
        .AndRest(1.1f);

    /// <summary>Hide the scythe when it lets go, and show it again at the catch.</summary>
    public static readonly Clip ThrowScythe = Rest(new Clip("ThrowScythe", 1.2f), 0)
        .K(.42f, E.Out, (J.Hips, 0, -30, 0), (J.Chest, -16, -44, 0), (J.Head, 8, 64, 0), (J.Pos, 0, .1f, -.2f))
        .K(.42f, E.Out, (J.ArmR, -150, -20, -40), (J.ForeR, -50, 0, 0), (J.HandR, 20, 0, 0), (J.ArmL, -76, 0, 10))
        .K(ThrowLetsGo, E.In, (J.Hips, 6, 24, 0), (J.Chest, 28, 36, 0), (J.Head, -20, -44, 0), (J.Pos, 0, -.05f, .24f))
        .K(ThrowLetsGo, E.In, (J.ArmR, -84, 14, 6), (J.ForeR, -4, 0, 0), (J.HandR, -20, 0, 0), (J.ArmL, 24, 0, 40))
        .K(.84f, E.Lin, (J.ArmR, -80, 14, 6), (J.Chest, 24, 34, 0))
        .AndRest(1.2f);

    /// <summary>IMPOUNDED: the left fist comes down flat.</summary>
    public static readonly Clip StampDown = Rest(new Clip("StampDown", 1.3f), 0)
        .K(.50f, E.Out, (J.Hips, 0, 16, 0), (J.Chest, -18, 24, 0), (J.Head, 10, -30, 0), (J.Pos, 0, .12f, -.08f))
        .K(.50f, E.Out, (J.ArmL, -168, 0, 20), (J.ForeL, -40, 0, 0), (J.Squash, .05f, 0, 0))
        .K(StampHits, E.In, (J.Hips, 10, -14, 0), (J.Chest, 42, -20, 0), (J.Head, -20, 18, 0), (J.Pos, 0, -.22f, .16f))
        .K(StampHits, E.In, (J.ArmL, -62, 0, -8), (J.ForeL, -4, 0, 0), (J.Squash, -.07f, 0, 0))
        .K(.90f, E.Lin, (J.Chest, 40, -20, 0), (J.ArmL, -62, 0, -8), (J.Squash, 0, 0, 0))
        .AndRest(1.3f);

    /// <summary>Lifts the quill and calls for staff.</summary>
    public static readonly Clip Summon = Rest(new Clip("Summon", 1.4f), 0)
        .K(SummonCalls, E.Back, (J.Chest, -16, 0, 0), (J.Head, -20, 0, 0), (J.Pos, 0, .30f, 0), (J.Squash, .05f, 0, 0))
        .K(
            SummonCalls,
            E.Back,
            (J.ArmR, -160, 0, -30),
            (J.ForeR, -10, 0, 0),
            (J.HandR, 50, 0, 0),
            (J.ArmL, -130, 0, 50)
        )
        .K(
            1.0f,
            E.Lin,
            (J.Chest, -14, 0, 0),
            (J.Head, -18, 0, 0),
            (J.Pos, 0, .34f, 0),
            (J.ArmR, -158, 0, -30),
            (J.ArmL, -126, 0, 54)
        )
        .AndRest(1.4f);

    /// <summary>Both hands draw in what is owed.</summary>
    public static readonly Clip Drain = new("Drain", .8f, Pull);

    /// <summary>
    /// A quick jolt: thrown back within .08 seconds, with the remaining .42 to recover. The
    /// controller plays it as its Daze state.
    /// </summary>
    public static readonly Clip Hurt = Rest(new Clip("Hurt", .5f), 0)
        .K(.08f, E.Out, (J.Chest, -20, 14, 0), (J.Head, -20, 0, 12), (J.Pos, 0, .04f, -.18f), (J.ArmL, -40, 0, 50))
        .AndRest(.5f);

    /// <summary>"I shall... send... a letter." Sways, folds up, and the coat settles over everything.</summary>
    public static readonly Clip Faint = Rest(new Clip("Faint", 2.2f), 0)
        .K(.3f, E.Out, (J.Chest, -18, 10, 8), (J.Head, -24, 0, 14), (J.ArmL, -70, 0, 60), (J.Pos, 0, .1f, -.1f))
        .K(
            .8f,
            E.IO,
            (J.Chest, 12, -10, -10),
            (J.Head, 14, 0, -14),
            (J.ArmL, -110, -40, 0),
            (J.ForeL, -90, 0, 0),
            (J.Pos, 0, 0, 0)
        )
        .K(1.1f, E.IO, (J.Chest, -6, 0, 6), (J.Head, -26, 0, 10), (J.Squash, .05f, 0, 0), (J.Root, 0, 0, 0))
        .K(FaintLands, E.In, (J.Root, -70, 0, 0), (J.Chest, -8, 0, 0), (J.Squash, -.12f, 0, 0), (J.Pos, 0, -.1f, .3f))
        .K(1.75f, E.Out, (J.Root, -82, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(
            2.2f,
            E.IO,
            (J.Root, -86, 0, 0),
            (J.Squash, -.1f, 0, 0),
            (J.Head, 4, 20, 0),
            (J.ArmL, -20, 0, 80),
            (J.ForeL, -10, 0, 0)
        );

    /// <summary>
    /// Lets a chain of keys end with the rest pose. The time passed is the clip's full length, as
    /// in 1.1 for Sweep; an earlier one would leave him standing still for the remainder.
    /// </summary>
    private static Clip AndRest(this Clip clip, float at) => Rest(clip, at);

    /// <summary>The first pose of <see cref="Hover"/>: everything begins and ends with it.</summary>
    private static Clip Rest(Clip clip, float at) =>
        clip.K(
                at,
                E.IO,
                (J.Root, 0, 0, 0),
                (J.Hips, 0, 0, 0),
                (J.Chest, 4, 0, 0),
                (J.Head, 0, 0, 0),
                (J.Pos, 0, .06f, 0)
            )
            .K(at, E.IO, (J.ArmR, -34, 0, -16), (J.ForeR, -46, 0, 0), (J.HandR, -38, 0, 0), (J.Squash, 0, 0, 0))
            .K(at, E.IO, (J.ArmL, -8, 0, 14), (J.ForeL, -30, 0, 0));

    /// <summary>
    /// Writes the whole floating pose. The constant parts are the numbers of Rest, so a change to
    /// one belongs in the other, or the keyed clips will jump where they meet the hovering.
    /// </summary>
    private static void Float(Pose pose, float phase, float lean)
    {
        // One phase from 0 to 1 is a full circle, so the end of the clip meets its beginning
        // without a jolt.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Clears what an earlier pose left on joints that aren't set here, such as the root that
        // Whirl turns.
        pose.Clear();
        // He hangs .06 up and sways by .05, so he stays between .01 and .11 and doesn't dip below
        // 0.
        pose.Pos = new(0, .06f + sine * .05f, 0);
        pose[J.Hips] = new(lean * .5f, 0, cosine * 1.5f);
        pose[J.Chest] = new(4 + lean * .4f, sine * 3, 0);
        // The head tips back against the lean to keep his eyes ahead. With a lean of 16, hips and
        // chest bend by 8 and 10.4, and the head takes back 12.8.
        pose[J.Head] = new(-lean * .8f - sine * 2, -sine * 4, 0);
        pose[J.ArmR] = new(-34 + sine * 2, 0, -16);
        pose[J.ForeR] = new(-46, 0, 0);
        pose[J.HandR] = new(-38 - lean, 0, 0);
        pose[J.ArmL] = new(-8 + lean + sine * 4, 0, 14 - cosine * 3);
        pose[J.ForeL] = new(-30 - sine * 6, 0, 0);
    }

    private static void Charge(Pose pose, float phase)
    {
        // Float comes first because it clears the pose and sets these arms too; called later it
        // would undo the lines below. At 34 it bends the hips by 17 and the chest by 17.6.
        Float(pose, phase, 34);
        pose[J.ArmR] = new(-92, 0, 0);
        pose[J.ForeR] = new(-10, 0, 0);
        pose[J.HandR] = new(-20, 0, 0);
        pose[J.ArmL] = new(50, 0, 40);
    }

    private static void Whirl(Pose pose, float phase)
    {
        Float(pose, phase, 0);
        // A full turn of the root in each run of the clip. 0 and 360 are the same direction, so it
        // can repeat without a jump.
        pose[J.Root] = new(0, phase * 360, 0);
        // From here on the chest and arms are fixed, replacing Float's sway, so that the scythe
        // keeps its reach all the way round.
        pose[J.Chest] = new(8, 14, 0);
        pose[J.ArmR] = new(-84, -56, -10);
        pose[J.ForeR] = new(-4, 0, 0);
        pose[J.HandR] = new(-20, 0, 0);
        pose[J.ArmL] = new(-10, 0, 78);
        pose[J.ForeL] = new(-8, 0, 0);
    }

    private static void Pull(Pose pose, float phase)
    {
        // Runs from -1 to 1 and back once in each run of the clip.
        var pull = MathF.Sin(phase * MathF.Tau);
        Float(pose, phase, 0);
        pose[J.Chest] = new(-8 + pull * 6, 0, 0);
        pose[J.Head] = new(-10, 0, pull * 4);
        pose[J.ArmL] = new(-86 - pull * 10, 0, -8);
        // The forearm does most of the pulling, from -4 to -56 degrees, while the upper arm goes
        // from -76 to -96. The right arm keeps what Float gave it.
        pose[J.ForeL] = new(-30 - pull * 26, 0, 0);
    }
}
