/*
 * Holds the boss's animations, either as keyed poses at given times or as functions of a phase.
 * Angles of zero leave the long arms flat on the table, as they are modelled, and negative x
 * angles raise them. The helpers Chairs, Raised and Spits write whole poses, so that clips which
 * follow each other can meet in the same one; most begin or end in Chairs. The ink runs in three
 * clips, InkBreath, InkStream and InkEnd, joined by the pose of Spits. Zero keys that are repeated
 * later in a clip hold a limb still until then.
 */
namespace Torvik.Content.Bosses;

/// <summary>Aunt Bilge takes the chair. Her long arms are the arms, those folded on the table are the legs.</summary>
public static class BilgeClips
{
    /// <summary>
    /// DualSlam lays the right arm flat at this moment. The arm is fully raised at .36, so the blow
    /// takes .19; the small bounce at .66 and the rest at .78 are separate keys and do not move
    /// with this value.
    /// </summary>
    public const float RightSlamHits = .55f;
    /// <summary>
    /// The left arm is fully raised at .92, after the right one has settled, and its bounce follows
    /// at 1.22. The value has to stay between those two, or the keys change places.
    /// </summary>
    public const float LeftSlamHits = 1.1f;
    /// <summary>
    /// Both the last key and the whole length of InkBreath, and the ink attack takes it as its
    /// moment to begin. If it changes, the clip's length has to change with it.
    /// </summary>
    public const float InkIsReady = 1;

    // The arrival.
    public const float RightHandLands = 1.7f;
    /// <summary>
    /// The left arm is raised at 1.95, after the right hand has landed, and comes down here. The
    /// body returns to height 0 at the same moment.
    /// </summary>
    public const float LeftHandLands = 2.3f;
    /// <summary>
    /// Ends the look round: the head swings to 34, -34, 30 and -24 degrees, then tips back at this
    /// time.
    /// </summary>
    public const float LooksUp = 3.4f;

    /// <summary>
    /// How low the whole body is moved. The top of her head is 5.6 high, so this puts it at -2.4,
    /// below the water at -1.4. Intro starts here, and Adjourns ends one lower.
    /// </summary>
    private const float Deep = -8;

    /// <summary>
    /// Computed from the phase instead of keyed. Preside uses whole sine and cosine waves, so the
    /// end of a round meets its beginning.
    /// </summary>
    public static readonly Clip Idle = new("Idle", 3.6f, Preside);

    /// <summary>
    /// She comes out of the lake with everything she has: one hand on the table, the other, and then a good look round.
    /// </summary>
    public static readonly Clip Intro = new Clip("Intro", 6)
        .Chairs(0)
        .Raised(0)
        .K(0, E.Lin, (J.Pos, 0, Deep, 0), (J.Squash, .12f, 0, 0), (J.Jaw, 0, 0, 0))
        .K(.7f, E.Out, (J.Pos, 0, 1.5f, 0), (J.Head, -28, 0, 0), (J.Jaw, 26, 0, 0))
        .K(1.15f, E.IO, (J.Pos, 0, -.3f, 0), (J.Squash, -.07f, 0, 0), (J.Head, -12, 0, 0), (J.Jaw, 0, 0, 0))
        .Raised(1.35f)
        .K(1.35f, E.IO, (J.Squash, .05f, 0, 0), (J.Pos, 0, .1f, 0), (J.Head, -18, -12, 0))
        .K(RightHandLands, E.In, (J.ArmR, 0, 0, 0), (J.ForeR, 0, 0, 0), (J.HandR, 0, 0, 0), (J.Squash, -.06f, 0, 0))
        .K(1.95f, E.Out, (J.ArmL, -108, 0, 0), (J.ForeL, -26, 0, 0), (J.HandL, -24, 0, 0), (J.Head, -18, 12, 0))
        .K(1.95f, E.Out, (J.Squash, .05f, 0, 0))
        .K(LeftHandLands, E.In, (J.ArmL, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandL, 0, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(LeftHandLands, E.In, (J.Head, 12, 0, 0), (J.Pos, 0, 0, 0))
        .K(2.7f, E.IO, (J.Head, 10, 34, 0), (J.Squash, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0))
        .K(2.85f, E.Lin, (J.Head, 8, -34, 0))
        .K(3.0f, E.Lin, (J.Head, 4, 30, 0))
        .K(3.15f, E.Lin, (J.Head, 0, -24, 0))
        .K(LooksUp, E.Out, (J.Head, -18, 0, 0), (J.Squash, .05f, 0, 0))
        .K(4.6f, E.Lin, (J.Head, -20, 0, 6), (J.Squash, 0, 0, 0), (J.ArmR, 0, 0, 0))
        .K(4.6f, E.Lin, (J.ArmL, 0, 0, 0), (J.ForeR, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandR, 0, 0, 0))
        .K(4.6f, E.Lin, (J.HandL, 0, 0, 0), (J.Jaw, 8, 0, 0))
        .Chairs(6);

    /// <summary>Order! The gavel strikes the right lane, the flat arm the left one.</summary>
    public static readonly Clip DualSlam = new Clip("DualSlam", 2.6f)
        .Chairs(0)
        .K(.36f, E.Out, (J.ArmR, -112, 0, 0), (J.ForeR, -26, 0, 0), (J.HandR, -24, 0, 0), (J.Head, -16, -12, 0))
        .K(.36f, E.Out, (J.Squash, .05f, 0, 0), (J.ArmL, -74, 24, 0))
        .K(RightSlamHits, E.In, (J.ArmR, 0, 0, 0), (J.ForeR, 0, 0, 0), (J.HandR, 0, 0, 0), (J.Head, 6, -16, 0))
        .K(RightSlamHits, E.In, (J.Squash, -.05f, 0, 0))
        .K(.66f, E.Out, (J.ArmR, -3, 0, 0), (J.ForeR, -5, 0, 0), (J.HandR, 8, 0, 0))
        .K(.78f, E.IO, (J.ArmR, 0, 0, 0), (J.ForeR, 0, 0, 0), (J.HandR, 0, 0, 0))
        .K(.92f, E.Out, (J.ArmL, -112, 0, 0), (J.ForeL, -26, 0, 0), (J.HandL, -24, 0, 0), (J.Head, -16, 12, 0))
        .K(.92f, E.Out, (J.Squash, .05f, 0, 0))
        .K(LeftSlamHits, E.In, (J.ArmL, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandL, 0, 0, 0), (J.Head, 6, 16, 0))
        .K(LeftSlamHits, E.In, (J.Squash, -.05f, 0, 0))
        .K(1.22f, E.Out, (J.ArmL, -3, 0, 0), (J.ForeL, -5, 0, 0), (J.HandL, 8, 0, 0))
        .K(1.34f, E.IO, (J.ArmL, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandL, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(1.7f, E.Lin, (J.ArmL, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.ForeR, 0, 0, 0))
        .K(1.7f, E.Lin, (J.HandL, 0, 0, 0), (J.HandR, 0, 0, 0))
        .Chairs(2.6f);

    /// <summary>Breathes in through the nose that she does not have.</summary>
    public static readonly Clip InkBreath = new Clip("InkBreath", 1)
        .Chairs(0)
        .K(.6f, E.Out, (J.Head, -26, 0, 0), (J.Squash, .10f, 0, 0), (J.Pos, 0, .3f, -.3f))
        .K(.6f, E.Out, (J.LegR, 0, -14, 0), (J.LegL, 0, 14, 0))
        .K(.8f, E.IO, (J.Head, -28, 0, 0), (J.Squash, .13f, 0, 0), (J.Pos, 0, .35f, -.35f), (J.Jaw, 0, 0, 0))
        .Spits(.94f)
        .Spits(InkIsReady);

    /// <summary>A kiss that does not end. When her head is turned, that turn is added to the clip.</summary>
    public static readonly Clip InkStream = new("InkStream", .5f, Spit);

    /// <summary>
    /// Starts in the pose that InkStream swings about, so the change between them does not jump,
    /// and leads back to the chair's pose.
    /// </summary>
    public static readonly Clip InkEnd = new Clip("InkEnd", .9f)
        .Spits(0)
        .K(.35f, E.Out, (J.Head, -14, 0, 8), (J.Jaw, 4, 0, 0), (J.Squash, .04f, 0, 0), (J.Pos, 0, .05f, 0))
        .Chairs(.9f);

    /// <summary>"All in favour?" The gavel goes up, and so does everybody.</summary>
    public static readonly Clip CallsTheVote = new Clip("CallsTheVote", 4)
        .Chairs(0)
        .K(.5f, E.Out, (J.ArmR, -96, 0, 0), (J.ForeR, -4, 0, 0), (J.HandR, 6, 0, 0), (J.Head, -22, 0, 0))
        .K(.5f, E.Out, (J.Squash, .05f, 0, 0), (J.Jaw, 14, 0, 0))
        .K(1.0f, E.IO, (J.Jaw, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(1.5f, E.IO, (J.Head, -16, 42, 0))
        .K(2.5f, E.IO, (J.Head, -16, -42, 0))
        .K(3.1f, E.IO, (J.Head, -16, 0, 0), (J.ArmR, -94, 0, 0), (J.ForeR, -4, 0, 0), (J.HandR, 6, 0, 0))
        .Chairs(4);

    /// <summary>"Against?" Bends down over the table until there is nothing but glasses.</summary>
    public static readonly Clip AsksWhoIsAgainst = new Clip("AsksWhoIsAgainst", 3.4f)
        .Chairs(0)
        .K(.9f, E.IO, (J.Chest, 24, 0, 0), (J.Head, -8, 0, 8), (J.Pos, 0, .35f, .6f), (J.Squash, -.03f, 0, 0))
        .K(1.4f, E.Lin, (J.Head, -6, 0, -8), (J.Jaw, 10, 0, 0))
        .K(2.6f, E.Lin, (J.Chest, 26, 0, 0), (J.Head, -8, 0, 6), (J.Pos, 0, .32f, .7f), (J.Jaw, 0, 0, 0))
        .Chairs(3.4f);

    /// <summary>The meeting is adjourned: she runs out like a bath.</summary>
    public static readonly Clip Adjourns = new Clip("Adjourns", 4.6f)
        .Chairs(0)
        .K(.2f, E.Out, (J.Squash, -.10f, 0, 0), (J.Head, -30, 0, 14), (J.Jaw, 24, 0, 0), (J.ArmR, -80, 0, 0))
        .K(.7f, E.IO, (J.Squash, .05f, 0, 0), (J.Head, -8, 0, -14), (J.Jaw, 6, 0, 0))
        .K(1.2f, E.IO, (J.Head, -16, 0, 10), (J.ArmR, -50, 0, 0), (J.ForeR, 0, 0, 0), (J.HandR, 0, 0, 0))
        .K(1.45f, E.In, (J.ArmR, 0, 0, 0), (J.Head, 4, 0, 4))
        .K(1.9f, E.IO, (J.ArmL, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandL, 0, 0, 0), (J.Head, 10, 0, -6))
        .K(2.2f, E.Lin, (J.Squash, -.04f, 0, 0), (J.Pos, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.Root, 0, 0, 0))
        .K(3.2f, E.IO, (J.Squash, -.08f, 0, 0), (J.Pos, 0, -.5f, 0), (J.Head, -22, 0, 10), (J.ArmR, -84, 0, 0))
        .K(3.2f, E.IO, (J.ArmL, -80, 0, 0), (J.ForeR, -6, 0, 0), (J.ForeL, 8, 0, 0))
        .K(4.6f, E.In, (J.Pos, 0, Deep - 1, 0), (J.Head, -30, 0, 0), (J.ArmR, -92, 0, 0), (J.ArmL, -92, 0, 0))
        .K(4.6f, E.In, (J.ForeR, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0));

    /// <summary>Adds both long arms, straight up.</summary>
    private static Clip Raised(this Clip clip, float at) =>
        clip.K(at, E.Out, (J.ArmR, -106, 0, 0), (J.ForeR, -24, 0, 0), (J.HandR, -22, 0, 0))
            .K(at, E.Out, (J.ArmL, -100, 0, 0), (J.ForeL, -14, 0, 0), (J.HandL, -12, 0, 0));

    /// <summary>Adds the first pose of <see cref="Idle"/>.</summary>
    private static Clip Chairs(this Clip clip, float at) =>
        clip.K(at, E.IO, (J.Hips, 0, 0, 0), (J.Chest, 0, 0, 0), (J.Head, -14, 0, 0), (J.Jaw, 0, 0, 0))
            .K(at, E.IO, (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0), (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0))
            .K(at, E.IO, (J.ArmR, -78, -50, 0), (J.ForeR, 44, 0, 0), (J.HandR, 92, 0, 0))
            .K(at, E.IO, (J.ArmL, -78, 50, 0), (J.ForeL, 44, 0, 0), (J.HandL, 92, 0, 0));

    /// <summary>
    /// The pose in which the ink flows. InkBreath adds it twice, at .94 and at 1, so that she holds
    /// still for the last moment. Spit has the same numbers for head, jaw, squash, place and arms
    /// at phase 0; change them in both, or the stream begins with a jerk. The arms are those of
    /// Chairs.
    /// </summary>
    private static Clip Spits(this Clip clip, float at) =>
        clip.K(at, E.In, (J.Head, 4, 0, 0), (J.Jaw, 10, 0, 0), (J.Squash, -.05f, 0, 0), (J.Pos, 0, -.1f, .3f))
            .K(at, E.In, (J.ArmR, -78, -50, 0), (J.ForeR, 44, 0, 0), (J.HandR, 92, 0, 0))
            .K(at, E.In, (J.ArmL, -78, 50, 0), (J.ForeL, 44, 0, 0), (J.HandL, 92, 0, 0));

    /// <summary>
    /// Sways about the pose of Chairs. The head, for one, nods between -16 and -12 degrees round
    /// that pose's -14.
    /// </summary>
    private static void Preside(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Clearing comes first: joints that are not set below must not keep an angle from before,
        // and a later call would wipe what is set here.
        pose.Clear();
        pose.Pos = new(0, sine * .10f, 0);
        pose.Squash = cosine * .018f;
        pose[J.Head] = new(-14 + cosine * 2, sine * 6, sine * 2);
        WaveArms(pose, sine, cosine);
        // The right hand follows the cosine and the left one the sine, so they are a quarter of a
        // round apart and do not move as mirror images.
        pose[J.LegR] = new(0, cosine * 3, 0);
        pose[J.LegL] = new(0, -sine * 3, 0);
        pose[J.FootR] = new(sine * 6, 0, 0);
    }

    private static void Spit(Pose pose, float phase)
    {
        // One wave drives everything here, and it is zero at both ends of the round. The clip can
        // therefore repeat for as long as the stream lasts.
        var sine = MathF.Sin(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(0, -.1f, .3f + sine * .04f);
        pose.Squash = -.05f + sine * .02f;
        pose[J.Head] = new(4, 0, sine);
        pose[J.Jaw] = new(10 + sine * 2, 0, 0);
        // Zeros for both waves keep the long arms still, at the angles of Spits.
        WaveArms(pose, 0, 0);
    }

    /// <summary>
    /// Sets both long arms to the angles of Chairs plus small waves; the caller supplies sine and
    /// cosine and must have cleared the pose before. The left upper arm and forearm mirror the
    /// right ones a quarter of a round ahead. With sine 0 and cosine 1 the right forearm is at 49
    /// and the left one at 44.
    /// </summary>
    private static void WaveArms(Pose pose, float sine, float cosine)
    {
        pose[J.ArmR] = new(-78 + sine * 3, -50 + cosine * 4, 0);
        pose[J.ForeR] = new(44 + cosine * 5, 0, 0);
        pose[J.HandR] = new(92 - sine * 7, 0, 0);
        pose[J.ArmL] = new(-78 + cosine * 3, 50 + sine * 4, 0);
        pose[J.ForeL] = new(44 - sine * 5, 0, 0);
        pose[J.HandL] = new(92 + cosine * 7, 0, 0);
    }
}
