/*
 * Holds King Ubbo's clips and the moments in them that other code relies on. Dozes, Sleepwalks and
 * Sleeps are computed from a phase; the others are lists of keys, in which K takes a time, an
 * easing and joint values, and calls with the same time together make up one pose. The fighting
 * clips begin and end in the first pose of Dozes, by way of Rest and AndRest, so that they can
 * follow one another without a jump. FallsAsleep, Sleeps and WakesUp meet in the pose of
 * Sleeping(0) instead.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Bosses;

/// <summary>King Ubbo fights in his sleep, more or less: arms ahead, hands hanging.</summary>
public static class UbboClips
{
    /// <summary>
    /// In seconds from the start of the clip, like the moments below. The keys of Punch and the
    /// Lands of two attacks read this one constant, so picture and hit move together. It must stay
    /// between the neighbouring keys at .36 and .92.
    /// </summary>
    public const float PunchHits = .62f;
    /// <summary>
    /// The hands are highest at .64, so the stroke down takes .22 seconds. The waves of both linen
    /// attacks start from this moment through Lands.
    /// </summary>
    public const float MakesBedHits = .86f;
    /// <summary>
    /// The arm is drawn back at .34 and swings for .26 seconds; the follow-through at .80 has to
    /// stay later than this.
    /// </summary>
    public const float TucksLetsGo = .60f;
    /// <summary>
    /// The forearms, bent by 100 degrees at .42, are straight here. SendHands uses the moment as
    /// its Lands.
    /// </summary>
    public const float HandsLeave = .66f;
    /// <summary>
    /// The sleeves are held out at .20, and .06 seconds later chest and body jerk back as if the
    /// hands had struck them.
    /// </summary>
    public const float HandsReturn = .26f;
    /// <summary>
    /// The top of his jump: he is .30 up here, and at StandsUp, .2 seconds later, he is down at
    /// -.06 with bent knees.
    /// </summary>
    public const float StartsUp = .34f;
    public const float StandsUp = .54f;
    /// <summary>
    /// FallsAsleep reaches the sleeping pose here, with an extra squash from the fall, and has .65
    /// seconds to settle before it ends at 2.4.
    /// </summary>
    public const float SitsDown = 1.75f;
    public const float HandsGoOn = 2.1f;
    /// <summary>
    /// The right hand is up here; the left one follows at 1.36. UbboEntrance lets the rumble start
    /// and his crumbling end at this moment.
    /// </summary>
    public const float HandsRise = 1.0f;
    /// <summary>
    /// The root swings from -86 degrees at 1.9 to 6 here, a little past upright, and is back at 0
    /// by 2.44. UbboEntrance changes its camera at this moment.
    /// </summary>
    public const float HeadRises = 2.3f;
    /// <summary>
    /// The jaw is at Shut, so the mouth is wide open and the eyes are closed. UbboEntrance counts
    /// from here to his first line.
    /// </summary>
    public const float Yawns = 4.1f;
    public const float Scratches = 5.2f;
    /// <summary>
    /// He bounces once after this: .95 back here, 1.05 at 2.15, and .95 again at 2.35.
    /// </summary>
    public const float BackToBedLands = 1.95f;

    /// <summary>The angle of the jaw that shuts the eyelids, in degrees.</summary>
    private const float Shut = 62;

    /// <summary>
    /// Must stay above the keyed clips. Static fields are set in the order of the text, and Rest
    /// reads this one while Punch and the others are being built; further down, it would still be
    /// null for them.
    /// </summary>
    public static readonly Clip Dozes = new("Dozes", 3.2f, Doze);
    /// <summary>
    /// One run of the clip is two steps, one with each leg.
    /// </summary>
    public static readonly Clip Sleepwalks = new("Sleepwalks", 1.1f, Sleepwalk);

    /// <summary>He strikes the floor with his right fist: dust of many centuries.</summary>
    public static readonly Clip Punch = Rest(new Clip("Punch", 1.4f), 0)
        .K(.36f, E.Out, (J.Hips, -4, -24, 0), (J.Chest, -16, -30, 0), (J.Head, 10, 44, 0), (J.Pos, 0, .04f, -.14f))
        .K(.36f, E.Out, (J.ArmR, -150, 0, -34), (J.ForeR, -74, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -70, 0, 12))
        .K(.36f, E.Out, Step(-10, 14, -16, 18))
        .K(PunchHits, E.In, (J.Hips, 8, 20, 0), (J.Chest, 32, 26, 0), (J.Head, -30, -34, 0), (J.Pos, 0, -.12f, .30f))
        .K(PunchHits, E.In, (J.ArmR, -82, 12, 0), (J.ForeR, -6, 0, 0), (J.HandR, -8, 0, 0), (J.ArmL, 16, 0, 44))
        .K(PunchHits, E.In, Step(26, 12, -52, 52))
        .K(PunchHits, E.In, (J.Pack, 16, 0, 0), (J.Squash, -.06f, 0, 0))
        .K(.92f, E.Lin, (J.Chest, 30, 26, 0), (J.ArmR, -82, 12, 0), (J.ForeR, -6, 0, 0), (J.Pack, 0, 0, 0))
        .K(.92f, E.Out, (J.Squash, 0, 0, 0))
        .AndRest(1.4f);

    /// <summary>Both hands up, both hands down: the floor runs in waves, as a sheet does.</summary>
    public static readonly Clip MakesBed = Rest(new Clip("MakesBed", 1.9f), 0)
        .K(.30f, E.IO, (J.Chest, 30, 0, 0), (J.Head, -8, 0, 0), (J.ArmR, -36, 0, -18), (J.ArmL, -36, 0, 18))
        .K(.30f, E.IO, (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.64f, E.Out, (J.Chest, -22, 0, 0), (J.Head, -6, 0, 0), (J.ArmR, -168, 0, -16), (J.ArmL, -168, 0, 16))
        .K(.64f, E.Out, (J.ForeR, -14, 0, 0), (J.ForeL, -14, 0, 0), (J.Squash, .08f, 0, 0), (J.Pos, 0, .06f, -.08f))
        .K(MakesBedHits, E.In, (J.Hips, 4, 0, 0), (J.Chest, 36, 0, 0), (J.Head, -34, 0, 0), (J.Pos, 0, -.13f, .16f))
        .K(MakesBedHits, E.In, (J.ArmR, -74, 0, -10), (J.ArmL, -74, 0, 10), (J.ForeR, -4, 0, 0), (J.ForeL, -4, 0, 0))
        .K(MakesBedHits, E.In, (J.HandR, -40, 0, 0), (J.HandL, -40, 0, 0), (J.Squash, -.07f, 0, 0), (J.Pack, 18, 0, 0))
        .K(MakesBedHits, E.In, Step(-30, 44, -30, 44))
        .K(1.2f, E.Lin, (J.Chest, 33, 0, 0), (J.ArmR, -74, 0, -14), (J.ArmL, -74, 0, 14), (J.Squash, 0, 0, 0))
        .AndRest(1.9f);

    /// <summary>Bowls a roll of linen along the floor: a player whom it meets is put to bed.</summary>
    public static readonly Clip Tucks = Rest(new Clip("Tucks", 1.3f), 0)
        .K(.34f, E.Out, (J.Hips, 0, -30, 0), (J.Chest, 14, -34, 0), (J.Head, -6, 58, 0), (J.Pos, 0, -.04f, -.10f))
        .K(.34f, E.Out, (J.ArmR, 76, 0, -30), (J.ForeR, -20, 0, 0), (J.HandR, 20, 0, 0), (J.ArmL, -76, 0, 0))
        .K(.34f, E.Out, Step(16, 12, -24, 26))
        .K(TucksLetsGo, E.In, (J.Hips, 8, 20, 0), (J.Chest, 26, 30, 0), (J.Head, -20, -40, 0), (J.Pos, 0, -.10f, .22f))
        .K(TucksLetsGo, E.In, (J.ArmR, -78, 10, 6), (J.ForeR, -6, 0, 0), (J.HandR, -30, 0, 0), (J.ArmL, 14, 0, 40))
        .K(TucksLetsGo, E.In, Step(28, 16, -46, 44))
        .K(.80f, E.Out, (J.ArmR, -118, 8, 6), (J.Chest, 14, 34, 0))
        .AndRest(1.3f);

    /// <summary>Flings both hands away: hide them when they leave.</summary>
    public static readonly Clip SendsHands = Rest(new Clip("SendsHands", 1.2f), 0)
        .K(.42f, E.Out, (J.Chest, -18, 0, 0), (J.Head, 8, 0, 0), (J.ArmR, -126, 0, -62), (J.ArmL, -126, 0, 62))
        .K(.42f, E.Out, (J.ForeR, -100, 0, 0), (J.ForeL, -100, 0, 0), (J.Squash, .05f, 0, 0))
        .K(HandsLeave, E.In, (J.Chest, 26, 0, 0), (J.Head, -20, 0, 0), (J.ArmR, -88, 0, -30), (J.ArmL, -88, 0, 30))
        .K(HandsLeave, E.In, (J.ForeR, 0, 0, 0), (J.ForeL, 0, 0, 0), (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0))
        .K(HandsLeave, E.In, (J.Squash, -.05f, 0, 0))
        .K(.86f, E.Out, (J.Chest, 18, 0, 0), (J.ArmR, -96, 0, -24), (J.ArmL, -96, 0, 24), (J.Squash, 0, 0, 0))
        .AndRest(1.2f);

    /// <summary>Holds out his sleeves: his hands come back by themselves.</summary>
    public static readonly Clip TakesHands = Rest(new Clip("TakesHands", .8f), 0)
        .K(.20f, E.Out, (J.ArmR, -92, 0, -34), (J.ArmL, -92, 0, 34), (J.ForeR, 0, 0, 0), (J.ForeL, 0, 0, 0))
        .K(HandsReturn, E.In, (J.Chest, -14, 0, 0), (J.Pos, 0, 0, -.12f), (J.Squash, -.04f, 0, 0))
        .K(.42f, E.Out, (J.HandR, -30, 0, 0), (J.HandL, -30, 0, 0), (J.Squash, .02f, 0, 0))
        .AndRest(.8f);

    /// <summary>A yawn, and he sits. His hands are not told: they slip out of his sleeves and go on.</summary>
    public static readonly Clip FallsAsleep = Rest(new Clip("FallsAsleep", 2.4f), 0)
        .K(.55f, E.IO, (J.Head, -26, 0, 0), (J.Chest, -16, 0, 0), (J.Squash, .07f, 0, 0), (J.Jaw, Shut, 0, 0))
        .K(.55f, E.IO, (J.ArmR, -150, 0, -50), (J.ForeR, -80, 0, 0), (J.ArmL, -150, 0, 50), (J.ForeL, -80, 0, 0))
        .K(1.1f, E.IO, (J.Head, 20, 0, 8), (J.Chest, 14, 0, 0), (J.Squash, -.02f, 0, 0), (J.Jaw, 30, 0, 0))
        .K(1.1f, E.IO, (J.ArmR, -20, 0, -16), (J.ForeR, -10, 0, 0), (J.ArmL, -20, 0, 16), (J.ForeL, -10, 0, 0))
        .K(1.35f, E.Lin, (J.Pos, 0, .02f, 0), (J.Hips, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(1.35f, E.Lin, Step(0, 4, 0, 4))
        .K(SitsDown, E.In, PoseKeys.Of(Sleeping(0)))
        .K(SitsDown, E.In, (J.Squash, -.12f, 0, 0), (J.Pack, 26, 0, 0))
        .K(2.4f, E.IO, PoseKeys.Of(Sleeping(0)));

    /// <summary>He sits on the floor against his pillow, for as long as nobody makes a noise.</summary>
    public static readonly Clip Sleeps = new("Sleeps", 3.6f, Sleep);

    /// <summary>
    /// Starts from Sleeping(0) and not from Rest, because FallsAsleep ends in that pose and Sleeps
    /// begins with it. AndRest then leads him back to the pose from which he fights.
    /// </summary>
    public static readonly Clip WakesUp = new Clip("WakesUp", 1.5f)
        .K(0, E.Lin, PoseKeys.Of(Sleeping(0)))
        .K(.12f, E.Out, (J.Squash, -.08f, 0, 0), (J.Head, 10, 0, 0))
        .K(StartsUp, E.Out, (J.Jaw, -24, 0, 0), (J.Pack, -14, 0, 0), (J.Head, -16, 0, 0), (J.Squash, .10f, 0, 0))
        .K(StartsUp, E.Out, (J.Pos, 0, .30f, -.10f), (J.Hips, 0, 0, 0), (J.Chest, -10, 0, 0))
        .K(StartsUp, E.Out, (J.ArmR, -60, 0, -90), (J.ArmL, -60, 0, 90), (J.ForeR, -30, 0, 0), (J.ForeL, -30, 0, 0))
        .K(StartsUp, E.Out, Step(-30, 50, -30, 50))
        .K(StandsUp, E.In, (J.Pos, 0, -.06f, 0), (J.Squash, -.10f, 0, 0), (J.Pack, 10, 0, 0))
        .K(StandsUp, E.In, Step(-16, 30, -16, 30))
        .K(.86f, E.IO, (J.Head, -4, 40, 0), (J.Jaw, -20, 0, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(1.14f, E.IO, (J.Head, -4, -40, 0), (J.Jaw, -10, 0, 0))
        .AndRest(1.5f);

    /// <summary>
    /// He lies on his bed, 1.1 metres high, its foot behind him. First his hands are up, then all of him, stiff as a
    /// board; then he yawns, and scratches where the linen itches.
    /// </summary>
    public static readonly Clip Rises = new Clip("Rises", 6.6f)
        .K(0, E.Lin, Lying)
        .K(.72f, E.Lin, (J.ArmR, -44, 40, 0), (J.ForeR, -64, 0, 0), (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0))
        .K(HandsRise, E.Back, (J.ArmR, -92, 0, 0), (J.ForeR, 0, 0, 0), (J.HandR, 46, 0, 0))
        .K(1.1f, E.Lin, (J.ArmL, -44, -40, 0), (J.ForeL, -64, 0, 0))
        .K(1.36f, E.Back, (J.ArmL, -92, 0, 0), (J.ForeL, 0, 0, 0), (J.HandL, 46, 0, 0))
        .K(1.9f, E.Lin, (J.Root, -86, 0, 0), (J.Pos, 0, 0, 1.95f), (J.Squash, 0, 0, 0))
        .K(HeadRises, E.In, (J.Root, 6, 0, 0), (J.Pos, 0, 0, .1f))
        .K(2.44f, E.Out, (J.Root, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, -.09f, 0, 0), (J.Pack, 30, 0, 0))
        .K(2.7f, E.IO, (J.Squash, .02f, 0, 0), (J.Pack, 22, 0, 0), (J.Jaw, Shut, 0, 0), (J.Head, 0, 0, 0))
        .K(3.2f, E.IO, (J.Jaw, 4, 0, 0), (J.Head, 4, 0, 6), (J.Chest, 0, 0, 0))
        .K(3.5f, E.IO, (J.ArmR, -88, 0, 0), (J.ArmL, -88, 0, 0), (J.ForeR, -10, 0, 0), (J.ForeL, -10, 0, 0))
        .K(Yawns, E.IO, (J.Head, -30, 0, 0), (J.Chest, -18, 0, 0), (J.Jaw, Shut, 0, 0), (J.Squash, .08f, 0, 0))
        .K(Yawns, E.IO, (J.ArmR, -150, 0, -60), (J.ForeR, -70, 0, 0), (J.ArmL, -150, 0, 60), (J.ForeL, -70, 0, 0))
        .K(Yawns, E.IO, (J.Pack, -6, 0, 0))
        .K(4.8f, E.IO, (J.Head, 14, 0, -8), (J.Chest, 8, 0, 0), (J.Jaw, 10, 0, 0), (J.Squash, -.02f, 0, 0))
        .K(4.8f, E.IO, (J.ArmL, -30, 0, 14), (J.ForeL, -20, 0, 0), (J.Pack, 0, 0, 0))
        .K(4.9f, E.IO, (J.ArmR, -30, 34, 0), (J.ForeR, -66, 0, 0), (J.HandR, 10, 0, 0))
        .K(5.1f, E.IO, (J.ArmR, -44, 34, 0), (J.HandR, -10, 0, 0))
        .K(Scratches, E.IO, (J.ArmR, -28, 34, 0), (J.HandR, 16, 0, 0))
        .K(5.4f, E.IO, (J.ArmR, -44, 34, 0), (J.HandR, -10, 0, 0))
        .K(5.6f, E.IO, (J.ArmR, -28, 34, 0), (J.HandR, 16, 0, 0))
        .AndRest(6.6f);

    /// <summary>"Five more centuries." Straight back, onto the pillow that has always been there.</summary>
    public static readonly Clip BackToBed = Rest(new Clip("BackToBed", 3.6f), 0)
        .K(.6f, E.IO, (J.Head, -28, 0, 0), (J.Chest, -14, 0, 0), (J.Squash, .07f, 0, 0), (J.Jaw, Shut, 0, 0))
        .K(.6f, E.IO, (J.ArmR, -146, 0, -50), (J.ForeR, -84, 0, 0), (J.ArmL, -146, 0, 50), (J.ForeL, -84, 0, 0))
        .K(1.15f, E.IO, (J.Head, 8, 0, 0), (J.Chest, 4, 0, 0), (J.Squash, 0, 0, 0))
        .K(1.15f, E.IO, (J.ArmR, -30, 0, -14), (J.ForeR, -30, 0, 0), (J.ArmL, -30, 0, 14), (J.ForeL, -30, 0, 0))
        .K(1.4f, E.Lin, (J.Root, -4, 0, 0), (J.Pos, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(BackToBedLands, E.In, Lying.Without(J.ArmR, J.ArmL, J.ForeR, J.ForeL, J.Pos))
        .K(BackToBedLands, E.In, (J.Pos, 0, 0, .95f), (J.Squash, -.06f, 0, 0))
        .K(BackToBedLands, E.In, (J.ArmR, -30, 0, -70), (J.ArmL, -30, 0, 70))
        .K(2.15f, E.Out, (J.Pos, 0, 0, 1.05f), (J.Squash, .02f, 0, 0))
        .K(2.35f, E.In, (J.Pos, 0, 0, .95f), (J.Squash, 0, 0, 0))
        .K(2.6f, E.Lin, (J.ArmR, -30, 0, -70), (J.ArmL, -30, 0, 70), (J.ForeR, -30, 0, 0), (J.ForeL, -30, 0, 0))
        .K(3.2f, E.IO, (J.ArmR, -44, 40, 0), (J.ForeR, -64, 0, 0), (J.ArmL, -44, -40, 0), (J.ForeL, -64, 0, 0))
        .K(3.6f, E.IO, (J.Head, 0, 0, 14));

    /// <summary>He lies on his back, his hands on the blanket.</summary>
    private static Key[] Lying =>
        [
            (J.Root, -86, 0, 0),
            (J.Pos, 0, 0, 1.95f),
            (J.Squash, 0, 0, 0),
            (J.Hips, 0, 0, 0),
            (J.Chest, 0, 0, 0),
            (J.Head, 4, 0, 0),
            (J.Jaw, Shut, 0, 0),
            (J.Pack, 20, 0, 0),
            (J.ArmR, -44, 40, 0),
            (J.ForeR, -64, 0, 0),
            (J.ArmL, -44, -40, 0),
            (J.ForeL, -64, 0, 0),
            .. Step(0, 0, 0, 0),
        ];

    /// <summary>The keys of both legs; the soles stay level.</summary>
    private static Key[] Step(float right, float rightKnee, float left, float leftKnee) =>
        [
            (J.LegR, right, 0, -4),
            (J.ShinR, rightKnee, 0, 0),
            (J.FootR, -right - rightKnee, 0, 0),
            (J.LegL, left, 0, 4),
            (J.ShinL, leftKnee, 0, 0),
            (J.FootL, -left - leftKnee, 0, 0),
        ];

    /// <summary>
    /// Rest in the form of an extension, so that it can close a chain of keys, as Rest itself opens
    /// one at 0. The time given is the length of the clip, such as 1.4 for Punch; a clip made
    /// longer needs the new length here, too.
    /// </summary>
    private static Clip AndRest(this Clip clip, float at) => Rest(clip, at);

    /// <summary>The first pose of <see cref="Dozes"/>: everything begins and ends with it.</summary>
    private static Clip Rest(Clip clip, float at) => clip.K(at, E.IO, PoseKeys.Of(Dozes));

    /// <summary>
    /// The nod grows slowly to 1 at phase .8 and is gone by the end: .25 at phase .4, 1 at .8, .25
    /// again at .9, and 0 at 1. Both halves give 1 at .8, so the head does not jump there.
    /// </summary>
    private static void Doze(Pose pose, float phase)
    {
        // One whole turn per run, so phases 0 and 1 give the same values and the loop has no seam.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Nods deeper and deeper, and catches himself.
        var nod = phase < .8f ? MathF.Pow(phase / .8f, 2) : MathF.Pow((1 - phase) / .2f, 2);
        // Joints that are not set below, such as the hips, must not keep values from an earlier
        // use of the pose.
        pose.Clear();
        pose.Squash = sine * .014f;
        pose[J.Chest] = new(4 + sine * 2, 0, cosine * 1.5f);
        // From -6 degrees with the head up to 12 at the deepest nod, where it also tilts by 6.
        pose[J.Head] = new(nod * 18 - 6, 0, nod * 6);
        // From 6 to 56 degrees, which stays short of Shut: the lids droop but do not close.
        pose[J.Jaw] = new(6 + nod * 50, 0, 0);
        pose[J.Pack] = new(nod * 14, 0, 0);
        // Minus cosine is the sine a quarter of a turn later, so the left arm repeats what the
        // right one does, .8 seconds behind it. The hands below are shifted in the same way.
        pose[J.ArmR] = new(-66 + sine * 3 + nod * 10, 0, -6);
        pose[J.ArmL] = new(-66 - cosine * 3 + nod * 10, 0, 6);
        pose[J.ForeR] = pose[J.ForeL] = new(-12, 0, 0);
        pose[J.HandR] = new(44 + cosine * 5, 0, 0);
        pose[J.HandL] = new(44 + sine * 5, 0, 0);
        // Each thigh turns by -2 and each knee by 4, so Step gives the foot 2 - 4 = -2, and the
        // three add up to 0.
        Set(pose, Step(-2, 4, -2, 4));
    }

    private static void Sleepwalk(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        // He sways sideways once per run but bobs twice, because of the absolute value: from -.04,
        // when both feet are down, to .01, when one is lifted highest.
        pose.Pos = new(sine * .05f, MathF.Abs(cosine) * .05f - .04f, 0);
        // From -.025 to .025, in time with the bobbing.
        pose.Squash = (MathF.Abs(cosine) - .5f) * .05f;
        // Hips and chest turn by the same 8 degrees in opposite directions, and they also roll
        // against each other.
        pose[J.Hips] = new(2, sine * 8, cosine * 6);
        pose[J.Chest] = new(4, -sine * 8, -cosine * 9);
        pose[J.Head] = new(4, 0, cosine * 8);
        // Fixed at 44 of the 62 degrees that close the lids, so he walks with his eyes nearly
        // shut.
        pose[J.Jaw] = new(44, 0, 0);
        pose[J.Pack] = new(6 + MathF.Abs(sine) * 10, 0, 0);
        // The arms move against each other by 5 degrees around -84, stretched out ahead of him.
        pose[J.ArmR] = new(-84 + cosine * 5, 0, -3);
        pose[J.ArmL] = new(-84 - cosine * 5, 0, 3);
        pose[J.HandR] = new(52 + sine * 14, 0, 0);
        pose[J.HandL] = new(52 - sine * 14, 0, 0);
        // The maximum with 0 lifts one leg at a time: the right one while the cosine is positive,
        // the left one while it is negative.
        var (liftRight, liftLeft) = (MathF.Max(0, cosine) * 40, MathF.Max(0, -cosine) * 40);
        // At phase 0 the right thigh is at -20 and its knee at 44, while the left leg has 0 and 4.
        // At .25 both knees are at 4, with the right thigh ahead at -26 and the left behind at 26.
        // At .5 the legs have changed roles. So a foot is off the floor while it swings forward,
        // and down while it goes back.
        Set(pose, Step(-sine * 26 - liftRight * .5f, liftRight + 4, sine * 26 - liftLeft * .5f, liftLeft + 4));
    }

    /// <summary>
    /// Sine and cosine of one turn, so breath and pillow move a quarter of a turn apart and the
    /// loop closes without a jump.
    /// </summary>
    private static void Sleep(Pose pose, float phase) =>
        Sleep(pose, MathF.Sin(phase * MathF.Tau), MathF.Cos(phase * MathF.Tau));

    /// <summary>
    /// A still of the sleeper for the keyed clips, in a new pose at each call.
    /// </summary>
    private static Pose Sleeping(float breath)
    {
        var pose = new Pose();
        // The 1 is the cosine at phase 0. With a breath of 0 this gives exactly the first pose of
        // Sleeps; another number would make the pillow jump when FallsAsleep hands over to it.
        Sleep(pose, breath, 1);
        return pose;
    }

    /// <summary>
    /// The one description of the sitting pose, used by the looping clip and by the stills, so a
    /// change here keeps both in step.
    /// </summary>
    private static void Sleep(Pose pose, float breath, float late)
    {
        pose.Clear();
        // Sinks the body by .37 to bring him down to the floor, and moves it back by .1.
        pose.Pos = new(0, -.37f, -.1f);
        pose.Squash = breath * .05f;
        pose[J.Hips] = new(-12, 0, 0);
        pose[J.Chest] = new(-6 - breath * 4, 0, 0);
        pose[J.Head] = new(-4 - breath * 6, 0, 10);
        // Constant, so his eyes stay closed however he breathes.
        pose[J.Jaw] = new(Shut, 0, 0);
        pose[J.Pack] = new(17 + late * 4, 0, 0);
        // Both arms follow the same breath, from -19 to -13 degrees, and not one after the other
        // as in Doze.
        pose[J.ArmR] = new(-16 + breath * 3, 0, -26);
        pose[J.ArmL] = new(-16 + breath * 3, 0, 26);
        pose[J.ForeR] = new(-24, 0, 0);
        pose[J.ForeL] = new(-24, 0, 0);
        // The legs are set without Step, since that would turn the feet by 74 - 6 = 68 degrees to
        // level the soles. Left alone, they keep the cleared value, and he sits with his feet up.
        pose[J.LegR] = new(-74, 0, -14);
        pose[J.LegL] = new(-74, 0, 14);
        pose[J.ShinR] = new(6, 0, 0);
        pose[J.ShinL] = new(6, 0, 0);
    }

    /// <summary>
    /// Writes the keys into the pose and leaves other joints as they are, so it has to come after
    /// Clear. If a joint occurs twice, the later key wins.
    /// </summary>
    private static void Set(Pose pose, Key[] keys)
    {
        foreach (var (joint, x, y, z) in keys)
            pose[joint] = new(x, y, z);
    }
}
