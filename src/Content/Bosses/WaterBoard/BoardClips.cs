namespace Torvik.Content.Bosses;

/// <summary>
/// What the eight members of the Water Board do: come up, act, go down again. Their six joints stand in a row, and a
/// pose says how far the arm bends over the table at each. 0 goes straight on; 88 at the rim lies flat.
/// </summary>
public static class BoardClips
{
    public const float SlamIsReady = .6f;
    public const float SlamHits = 1.15f;
    public const float SwipeIsReady = .7f;
    public const float SwipeHits = 1.52f;
    public const float ThrowIsReady = .8f;
    public const float ThrowLetsGo = 1.35f;

    /// <summary>How far down an arm must go to be out of sight.</summary>
    private const float Deep = -10.5f;

    /// <summary>
    /// The angle at which an arm comes straight out of the water. The part on the table bends back from there.
    /// </summary>
    private const float Upright = -88;

    /// <summary>Waits for its turn, the tip nodding.</summary>
    public static readonly Clip Sways = new("Sways", 2.6f, Sway);

    public static readonly Clip Rises = new Clip("Rises", .9f)
        .Bent(0, E.Lin, Deep, 0, 0, 0, 0, 0)
        .Bent(.5f, E.Out, .4f, -6, -6, -6, -4, 0)
        .Bent(.9f, E.IO, 0, 4, -8, 10, 26, 40);

    public static readonly Clip Sinks = new Clip("Sinks", 1.1f)
        .Bent(0, E.Lin, 0, 4, -8, 10, 26, 40)
        .Bent(.3f, E.IO, .3f, -2, -6, 4, 10, 16)
        .Bent(1.1f, E.In, Deep, 0, 0, 0, 0, 0);

    /// <summary>The arm comes down flat on the lane in front of it.</summary>
    public static readonly Clip Slam = new Clip("Slam", 2.6f)
        .Bent(0, E.Lin, Deep, 0, 0, 0, 0, 0)
        .Bent(.42f, E.Out, .5f, -4, -4, -4, 0, 4)
        .Bent(SlamIsReady, E.IO, 0, 4, -6, 6, 16, 24)
        .Bent(.96f, E.Out, .3f, -16, -22, -18, -14, -12)
        .Bent(SlamHits, E.In, 0, 92, 2, 2, 2, 2)
        .Bent(1.25f, E.Out, 0, 85, -7, -5, 5, 9)
        .Bent(1.38f, E.IO, 0, 88, 0, 0, 0, 0)
        .Bent(1.75f, E.Lin, 0, 88, 0, 0, 0, 0)
        .Bent(2.15f, E.IO, .2f, 8, -10, 8, 20, 30)
        .Bent(2.6f, E.In, Deep, -2, 0, 0, 0, 0);

    /// <summary>The arm wipes everything off the table, from its right to its left.</summary>
    public static readonly Clip Swipe = new Clip("Swipe", 3)
        .Bent(0, E.Lin, Deep, 0, 0, 0, 0, 0)
        .Swung(0, E.Lin, 0, 0)
        .Bent(.45f, E.Out, .4f, -4, -4, 0, 8, 14)
        .Bent(SwipeIsReady, E.IO, 0, 18, 10, 22, 16, 10)
        .Swung(SwipeIsReady, E.IO, -30, 0)
        .Bent(1.25f, E.Out, 0, 66, 6, 8, 4, 0)
        .Swung(1.30f, E.Out, -84, -26)
        .Bent(SwipeHits, E.IO, 0, 82, 4, 2, 0, 0)
        .Swung(SwipeHits, E.In, -4, -20)
        .Bent(1.72f, E.Lin, 0, 78, 4, 2, 0, 0)
        .Swung(1.72f, E.Out, 76, 22)
        .Bent(2.2f, E.IO, 0, 12, 0, 10, 20, 24)
        .Swung(2.3f, E.IO, 30, 0)
        .Bent(3, E.In, Deep, -2, 0, 0, 0, 0)
        .Swung(3, E.In, 0, 0);

    /// <summary>Comes up with something in its tip and gets rid of it.</summary>
    public static readonly Clip Throw = new Clip("Throw", 2.9f)
        .Bent(0, E.Lin, Deep, 0, 0, 0, 0, 0)
        .Bent(.5f, E.Out, .4f, -2, 0, 4, 8, 10)
        .Bent(ThrowIsReady, E.IO, 0, 6, -4, 6, 14, 16)
        .Bent(1.16f, E.Out, -.2f, -12, -26, -26, -26, -24)
        .Bent(ThrowLetsGo, E.In, .3f, 18, 4, 8, 10, 12)
        .Bent(1.5f, E.Out, .1f, 30, 14, 24, 30, 34)
        .Bent(2.1f, E.IO, 0, 4, -6, 8, 20, 30)
        .Bent(2.9f, E.In, Deep, -2, 0, 0, 0, 0);

    /// <summary>"Aye." The arm comes up with its ballot and stays.</summary>
    public static readonly Clip Votes = new Clip("Votes", 1.1f)
        .Bent(0, E.Lin, Deep, 0, 0, 0, 0, 0)
        .Bent(.45f, E.Out, 1, -4, 0, 2, 0, -2)
        .Bent(.7f, E.IO, -.2f, 4, -8, 6, 4, -6)
        .Bent(1.1f, E.IO, 0, 2, -6, 6, 4, -4);

    /// <summary>"Aye", for as long as it takes.</summary>
    public static readonly Clip Aye = new("Aye", 1.6f, HoldUp);

    /// <summary>Goodbye, with a handkerchief.</summary>
    public static readonly Clip Waves = new("Waves", 1, Wave);

    /// <param name="up">How far the whole arm is raised, in metres.</param>
    private static Clip Bent(
        this Clip clip,
        float at,
        Func<float, float> ease,
        float up,
        float rim,
        float first,
        float second,
        float third,
        float tip
    ) =>
        clip.K(at, ease, (J.Pos, 0, up, 0), (J.Hips, Upright, 0, 0), (J.Chest, rim, 0, 0), (J.ArmR, first, 0, 0))
            .K(at, ease, (J.ForeR, second, 0, 0), (J.HandR, third, 0, 0), (J.Tool, tip, 0, 0));

    /// <param name="turn">The turn of the whole arm about its root, to its left.</param>
    /// <param name="tip">The turn of its tip, in addition.</param>
    private static Clip Swung(this Clip clip, float at, Func<float, float> ease, float turn, float tip) =>
        clip.K(at, ease, (J.Root, 0, turn, 0), (J.HandR, 0, tip, 0));

    private static void Sway(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Hips] = new(Upright, 0, 0);
        pose[J.Chest] = new(4 + sine * 2, sine * 6, 0);
        pose[J.ArmR] = new(-8 + cosine * 3, 0, 0);
        pose[J.ForeR] = new(10 + sine * 4, cosine * 4, 0);
        pose[J.HandR] = new(26 - cosine * 6, sine * 6, 0);
        pose[J.Tool] = new(40 - sine * 12, cosine * 10, 0);
    }

    private static void HoldUp(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Hips] = new(Upright, 0, 0);
        pose[J.Chest] = new(2 + sine * 1.5f, 0, 0);
        pose[J.ArmR] = new(-6, cosine * 2, 0);
        pose[J.ForeR] = new(6 + sine * 2, 0, 0);
        pose[J.HandR] = new(4 + cosine * 3, 0, 0);
        pose[J.Tool] = new(-4 + sine * 4, cosine * 8, 0);
    }

    private static void Wave(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Hips] = new(Upright, 0, 0);
        pose[J.Chest] = new(2, 0, 0);
        pose[J.ForeR] = new(6, sine * 12, 0);
        pose[J.HandR] = new(10, sine * 20, 0);
        pose[J.Tool] = new(10 + cosine * 8, cosine * 34, 0);
    }
}
