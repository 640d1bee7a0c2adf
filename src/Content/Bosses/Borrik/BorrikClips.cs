/*
 * Builds the boss's animation clips in two ways. Pose functions such as Bored, Guard and Advance
 * compute a whole pose from a phase; the other clips are chains of timed joint keys that Stance
 * starts from, or after, an earlier clip and that mostly end in Sit, Stand or Wait. Corrected then
 * hands the keyed poses to BorrikBalance, which keeps hooves and posts out of the floor.
 * BorrikAttacks uses several of the time constants as the moment its attacks land, so picture and
 * damage share one number. Static fields are initialised from top to bottom, so a clip must stand
 * below those it refers to.
 */
using Torvik.Content.Clips;
using Torvik.Content.Models;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Bosses;

/// <summary>
/// Years in one chair, then everything at once. On his throne he has empty hands; from <see cref="TakePosts"/> on each
/// holds a queue post.
/// </summary>
public static class BorrikClips
{
    /// <summary>
    /// These constants are times into a clip, on the same scale as the clip's length: here .62 of
    /// the 1.9 that Next lasts. The keys use the constants themselves, so a changed value moves the
    /// pose with it, but neighbouring keys with plain numbers stay where they are and must still
    /// come before or after.
    /// </summary>
    public const float NextCalls = .62f;
    /// <summary>
    /// Falls late in ReadsNumber, at 2.5 of 3.1, when the head jerks from 21 up to -26. The keys at
    /// 2.20 hold the reading pose until just before, which keeps the start short and sudden.
    /// </summary>
    public const float NumberIsRead = 2.5f;
    /// <summary>
    /// End of the failed first attempt in Rise. The Seat keys are set here and again at 1.66, so
    /// that he stays down between the two attempts instead of drifting upwards.
    /// </summary>
    public const float FallsBack = 1.14f;
    /// <summary>
    /// First moment in Rise at which the legs have the Feet angles. The keys at 2.10 are the
    /// halfway pose between Seat and this one.
    /// </summary>
    public const float IsUp = 2.46f;
    /// <summary>
    /// Leap's crouch is deepest here, and its Travel path also begins here with no offset. Both
    /// read this constant, so he does not slide before he has pushed off.
    /// </summary>
    public const float LeapStarts = .38f;
    /// <summary>
    /// Leap's landing pose and the last point of its Travel path, 5.5 ahead and ThroneHeight down.
    /// The flight lasts .92 - .38 = .54, and the path's plain times .50, .66 and .80 have to stay
    /// between the two constants.
    /// </summary>
    public const float LeapLands = .92f;
    /// <summary>
    /// TakePosts gives the wrists the same angles at .30 and here, so they are at rest when this
    /// moment comes. It must stay later than .30 and earlier than .54, where the wrists turn on.
    /// </summary>
    public const float PostsInHand = .32f;
    /// <summary>
    /// In TakePosts the raised arms swing inwards from 56 to 6 degrees on each side and meet here,
    /// then spring apart to 22 by 1.24.
    /// </summary>
    public const float PostsGlow = 1.10f;
    /// <summary>
    /// Shared by the Slash clip and the attack of that name, which takes it as the moment its shots
    /// start. The arms cross between .40 and this time.
    /// </summary>
    public const float SlashLetsGo = .66f;
    /// <summary>
    /// The jaw is at its widest opening so far, 34, at the moment the attack sends out its shots.
    /// The keys after it only shake the head and hold the mouth open until 1.24.
    /// </summary>
    public const float BellowCalls = .58f;
    /// <summary>
    /// One value for both blows, since Blow builds them from the same keys. The post comes down
    /// from its raised pose at .34 within .20.
    /// </summary>
    public const float BlowHits = .54f;
    /// <summary>
    /// The raised posts are held until .70 and come down in the remaining .14. Moving this earlier
    /// than .70 would put the strike before the end of the hold.
    /// </summary>
    public const float SlamHits = .84f;
    /// <summary>
    /// The left arm is fully stretched here, with forearm at 0, and the catching attack tests for
    /// its victim at this time. What follows up to .96 lifts the arm into the pose of Hold.
    /// </summary>
    public const float CatchGrabs = .52f;
    /// <summary>
    /// Counted from the start of Throw, not of Catch. The left arm is stretched forwards again at
    /// this moment, and the attack takes it as the time of release.
    /// </summary>
    public const float ThrowLetsGo = .62f;
    /// <summary>
    /// The first of three strokes; MakeCall derives the others from it. The summoning attack lands
    /// on this one, so the later strokes are only seen.
    /// </summary>
    public const float CallClangs = .56f;
    /// <summary>
    /// In TakesNumber both arms are held out to the side and the wrists are straightened to 0 by
    /// this time. The right hand starts for the cap only afterwards.
    /// </summary>
    public const float PostsFall = .62f;
    /// <summary>
    /// The right hand reaches the cap at 1.06 and is drawn away from it by this time: the forearm
    /// opens from -84 to -70 and the arm moves outwards from -10 to -24.
    /// </summary>
    public const float TicketDrawn = 1.30f;
    /// <summary>
    /// His body reaches the floor here, with the same position and leg angles that Patience uses.
    /// The keys after it only let the squash spring back before the clip goes over into Wait.
    /// </summary>
    public const float SitsDown = 2.56f;

    // ---- the poses with which the others begin and end
    /// <summary>Chin on his fist; four fingers drum.</summary>
    public static readonly Clip Sit = new("Sit", 3.6f, Bored);

    /// <summary>A post on each side of him: he is the end of the queue.</summary>
    public static readonly Clip Stand = new("Stand", 3, Guard);

    /// <summary>He sits on the floor with a ticket in his hand, for as long as it takes.</summary>
    public static readonly Clip Wait = new("Wait", 3, Patience);

    // ---- on the throne
    /// <summary>A slap on the bell, and his voice: once for each wave of clerks.</summary>
    public static readonly Clip Next = Stance
        .From(Sit, "Next", 1.9f)
        .K(.34f, E.Out, (J.Chest, -10, 14, 0), (J.Head, -10, -10, 0), (J.ArmL, -122, 0, 26), (J.ForeL, -44, 0, 0))
        .K(.34f, E.Out, (J.ArmR, -40, 0, -30), (J.ForeR, -70, 0, 0), (J.Squash, .05f, 0, 0), (J.Jaw, 0, 0, 0))
        .K(NextCalls, E.In, (J.Chest, 18, -10, 0), (J.Head, -30, 8, 0), (J.ArmL, -44, 0, 30), (J.ForeL, -34, 0, 0))
        .K(NextCalls, E.In, (J.ArmR, -88, 0, -30), (J.ForeR, -8, 0, 0), (J.Squash, -.06f, 0, 0), (J.Jaw, 30, 0, 0))
        .K(.76f, E.IO, (J.Head, -32, 8, 5), (J.Jaw, 26, 0, 0))
        .K(.90f, E.IO, (J.Head, -32, 8, -5), (J.Jaw, 32, 0, 0), (J.Squash, 0, 0, 0))
        .K(1.12f, E.IO, (J.Head, -26, 6, 0), (J.Jaw, 10, 0, 0), (J.ArmR, -84, 0, -34), (J.Chest, 14, -8, 0))
        .BackTo(Sit)
        .Corrected(BorrikBalance.Balance);

    /// <summary>The board, the ticket, the board again. There is no mistake.</summary>
    public static readonly Clip ReadsNumber = Stance
        .From(Sit, "ReadsNumber", 3.1f)
        .K(.40f, E.IO, (J.Chest, 24, 0, 0), (J.Head, 18, 0, 0), (J.ArmR, -34, 0, -24), (J.ForeR, -46, 0, 0))
        .K(.40f, E.IO, (J.ArmL, -34, 0, 24), (J.ForeL, -46, 0, 0), (J.Jaw, 0, 0, 0))
        .K(.90f, E.Lin, (J.Head, 20, 4, 0))
        .K(1.14f, E.IO, (J.Head, -22, 0, 8), (J.Chest, 26, 0, 0))
        .K(1.66f, E.Lin, (J.Head, -24, 0, 10))
        .K(1.86f, E.IO, (J.Head, 20, 0, 0))
        .K(2.20f, E.Lin, (J.Head, 21, 0, 0), (J.Chest, 26, 0, 0), (J.ArmR, -34, 0, -24), (J.ArmL, -34, 0, 24))
        .K(NumberIsRead, E.Back, (J.Head, -26, 0, 0), (J.Chest, -12, 0, 0), (J.Jaw, 20, 0, 0), (J.Squash, .07f, 0, 0))
        .K(
            NumberIsRead,
            E.Back,
            (J.ArmR, -52, 0, -44),
            (J.ForeR, -60, 0, 0),
            (J.ArmL, -52, 0, 44),
            (J.ForeL, -60, 0, 0)
        )
        .K(3.1f, E.IO, (J.Head, -18, 0, 0), (J.Chest, -8, 0, 0), (J.Jaw, 6, 0, 0), (J.Squash, 0, 0, 0))
        .K(3.1f, E.IO, (J.ArmR, -40, 0, -30), (J.ForeR, -46, 0, 0), (J.ArmL, -40, 0, 30), (J.ForeL, -46, 0, 0))
        .Corrected(BorrikBalance.Balance);

    /// <summary>The first attempt ends where it began. The second one is heard in the cellar.</summary>
    public static readonly Clip Rise = Stance
        .After(ReadsNumber, "Rise", 3.6f)
        .K(.36f, E.IO, (J.Chest, 34, 0, 0), (J.Head, -10, 0, 0), (J.ArmR, 10, 0, -34), (J.ForeR, -60, 0, 0))
        .K(.36f, E.IO, (J.ArmL, 10, 0, 34), (J.ForeL, -60, 0, 0), (J.Squash, -.05f, 0, 0), (J.Jaw, 0, 0, 0))
        .K(.80f, E.Out, (J.Pos, 0, -.12f, -.24f), (J.Chest, 26, 0, 0), (J.Head, -24, 0, 0), (J.Squash, .05f, 0, 0))
        .K(.80f, E.Out, (J.ForeR, -24, 0, 0), (J.ForeL, -24, 0, 0), (J.LegR, -64, 0, -14), (J.LegL, -64, 0, 14))
        .K(.80f, E.Out, (J.ShinR, 66, 0, 0), (J.ShinL, 66, 0, 0))
        .K(.92f, E.Lin, (J.Pos, 0, -.11f, -.22f), (J.Head, -26, 0, 5))
        .K(FallsBack, E.In, Seat)
        .K(FallsBack, E.In, (J.Chest, -8, 0, 0), (J.Head, -8, 0, 0), (J.ArmR, -60, 0, -44), (J.ArmL, -60, 0, 44))
        .K(FallsBack, E.In, (J.Squash, -.10f, 0, 0))
        .K(1.36f, E.Out, (J.Squash, .02f, 0, 0), (J.Head, 4, 0, 0))
        .K(1.66f, E.IO, (J.Chest, 44, 0, 0), (J.Head, -16, 0, 0), (J.ArmR, 16, 0, -34), (J.ForeR, -66, 0, 0))
        .K(1.66f, E.IO, (J.ArmL, 16, 0, 34), (J.ForeL, -66, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(1.66f, E.IO, Seat)
        .K(2.10f, E.IO, (J.Pos, 0, -.14f, -.10f), (J.Chest, 40, 0, 0), (J.Head, -36, 0, 0), (J.ForeR, -10, 0, 0))
        .K(2.10f, E.IO, (J.ForeL, -10, 0, 0), (J.LegR, -50, 0, -14), (J.LegL, -50, 0, 14), (J.ShinR, 60, 0, 0))
        .K(2.10f, E.IO, (J.ShinL, 60, 0, 0), (J.Squash, .02f, 0, 0))
        .K(IsUp, E.Out, (J.Pos, 0, .02f, 0), (J.Chest, -16, 0, 0), (J.Head, -20, 0, 0), (J.Squash, .07f, 0, 0))
        .K(IsUp, E.Out, (J.ArmR, 20, 0, -60), (J.ForeR, -40, 0, 0), (J.ArmL, 20, 0, 60), (J.ForeL, -40, 0, 0))
        .K(IsUp, E.Out, Feet)
        // One hand on the small of his back.
        .K(2.84f, E.IO, (J.ArmL, 34, 0, 26), (J.ForeL, -74, -50, 0), (J.Chest, -20, 0, 6), (J.Squash, 0, 0, 0))
        .K(3.10f, E.IO, (J.Chest, -22, 0, -4), (J.Head, -16, 0, 10))
        .K(3.6f, E.IO, (J.Chest, 2, 0, 0), (J.Head, 0, 0, 0), (J.ArmR, -8, 0, -18), (J.ForeR, -30, 0, 0))
        .K(3.6f, E.IO, (J.ArmL, -8, 0, 18), (J.ForeL, -30, 0, 0), (J.Pos, 0, 0, 0))
        .Corrected(BorrikBalance.Balance);

    /// <summary>
    /// He reaches to both sides of the throne, where the last posts of the queue stand. One blow of them, and they
    /// glow.
    /// </summary>
    public static readonly Clip TakePosts = Stance
        .After(Rise, "TakePosts", 1.7f)
        .K(.30f, E.IO, (J.Chest, 20, 0, 0), (J.Head, -6, 26, 0), (J.ArmR, -20, 0, -66), (J.ForeR, -10, 0, 0))
        .K(.30f, E.IO, (J.ArmL, -20, 0, 66), (J.ForeL, -10, 0, 0), (J.Pos, 0, -.06f, 0), (J.Squash, -.04f, 0, 0))
        // There the posts stand upright in his fists.
        .K(.30f, E.IO, (J.HandR, 128, -86, 0), (J.HandL, 128, 86, 0))
        .K(PostsInHand, E.Lin, (J.HandR, 128, -86, 0), (J.HandL, 128, 86, 0))
        .K(.54f, E.Out, (J.Chest, 8, 0, 0), (J.Head, -4, -10, 0), (J.HandR, 60, 0, 0), (J.HandL, 60, 0, 0))
        .K(.84f, E.Out, (J.Chest, -16, 0, 0), (J.Head, -8, 0, 0), (J.ArmR, -150, 0, -56), (J.ForeR, -20, 0, 0))
        .K(.84f, E.Out, (J.ArmL, -150, 0, 56), (J.ForeL, -20, 0, 0), (J.HandR, 20, 0, 0), (J.HandL, 20, 0, 0))
        .K(.84f, E.Out, (J.Squash, .05f, 0, 0), (J.Pos, 0, .02f, 0))
        .K(PostsGlow, E.In, (J.Chest, -6, 0, 0), (J.ArmR, -150, 0, -6), (J.ArmL, -150, 0, 6), (J.Squash, -.03f, 0, 0))
        .K(PostsGlow, E.In, (J.ForeR, -14, 0, 0), (J.ForeL, -14, 0, 0), (J.HandR, 34, 0, 0), (J.HandL, 34, 0, 0))
        .K(1.24f, E.Out, (J.ArmR, -146, 0, -22), (J.ArmL, -146, 0, 22))
        .BackTo(Stand)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>
    /// Down the steps in one leap: 5.5 units ahead and the height of the throne down. The clip itself moves him.
    /// </summary>
    public static readonly Clip Leap = Stance
        .After(TakePosts, "Leap", 1.6f)
        .K(
            LeapStarts,
            E.IO,
            (J.Pos, 0, -.22f, -.04f),
            (J.Chest, 34, 0, 0),
            (J.Head, -24, 0, 0),
            (J.Squash, -.09f, 0, 0)
        )
        .K(LeapStarts, E.IO, (J.LegR, -60, 0, -14), (J.LegL, -60, 0, 14), (J.ShinR, 86, 0, 0), (J.ShinL, 86, 0, 0))
        .K(LeapStarts, E.IO, Gathered)
        .K(.56f, E.Out, (J.Pos, 0, 0, 0), (J.Chest, -14, 0, 0), (J.Head, -4, 0, 0), (J.Squash, .10f, 0, 0))
        .K(.56f, E.Out, (J.LegR, -46, 0, -14), (J.LegL, -20, 0, 14), (J.ShinR, 80, 0, 0), (J.ShinL, 60, 0, 0))
        .K(.56f, E.Out, (J.ArmR, -150, 0, -40), (J.ArmL, -150, 0, 40), (J.ForeR, -30, 0, 0), (J.ForeL, -30, 0, 0))
        .K(.56f, E.Out, (J.HandR, 10, 0, 0), (J.HandL, 10, 0, 0))
        .K(LeapLands, E.In, (J.Pos, 0, -.26f, 0), (J.Chest, 40, 0, 0), (J.Head, -30, 0, 0), (J.Squash, -.12f, 0, 0))
        .K(LeapLands, E.In, (J.LegR, -66, 0, -18), (J.LegL, -66, 0, 18), (J.ShinR, 92, 0, 0), (J.ShinL, 92, 0, 0))
        .K(LeapLands, E.In, (J.ArmR, -50, 0, -36), (J.ArmL, -50, 0, 36), (J.HandR, 80, 0, 0), (J.HandL, 80, 0, 0))
        .K(1.10f, E.Out, (J.Squash, .02f, 0, 0), (J.Pos, 0, -.20f, 0))
        .K(1.34f, E.IO, Gathered)
        .BackTo(Stand)
        .Corrected(BorrikBalance.BalanceWithPosts)
        .Travel(
            (LeapStarts, default, 0),
            (.50f, new(0, 1.0f, 1.4f), 0),
            (.66f, new(0, 1.3f, 3.0f), 0),
            (.80f, new(0, .8f, 4.4f), 0),
            (LeapLands, new(0, -ThroneHeight, 5.5f), 0)
        );

    /// <summary>World units from the floor to where his hooves rest.</summary>
    public const float ThroneHeight = .98f;

    // ---- on his feet
    public static readonly Clip March = new("March", 1.16f, Advance);

    /// <summary>Both posts cross. Each cuts a crescent out of the air, which flies on.</summary>
    public static readonly Clip Slash = Stance
        .From(Stand, "Slash", 1.5f)
        .K(.40f, E.Out, (J.Chest, -18, 0, 0), (J.Head, 4, 0, 0), (J.ArmR, -96, -60, -40), (J.ForeR, -50, 0, 0))
        .K(.40f, E.Out, (J.ArmL, -96, 60, 40), (J.ForeL, -50, 0, 0), (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0))
        .K(.40f, E.Out, (J.Pos, 0, .04f, -.18f), (J.Squash, .06f, 0, 0), (J.LegL, -24, 0, 10), (J.ShinL, 24, 0, 0))
        .K(SlashLetsGo, E.In, (J.Chest, 26, 0, 0), (J.Head, -22, 0, 0), (J.ArmR, -70, 46, 20), (J.ForeR, -4, 0, 0))
        .K(SlashLetsGo, E.In, (J.ArmL, -70, -46, -20), (J.ForeL, -4, 0, 0), (J.HandR, 40, 0, 0), (J.HandL, 40, 0, 0))
        .K(
            SlashLetsGo,
            E.In,
            (J.Pos, 0, -.10f, .26f),
            (J.Squash, -.07f, 0, 0),
            (J.LegL, -46, 0, 10),
            (J.ShinL, 50, 0, 0)
        )
        .K(SlashLetsGo, E.In, (J.LegR, 24, 0, -10), (J.ShinR, 18, 0, 0))
        .K(.92f, E.Out, (J.Chest, 22, 0, 0), (J.ArmR, -60, 54, 20), (J.ArmL, -60, -54, -20), (J.Squash, 0, 0, 0))
        .BackTo(Stand)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>"NEXT!" It blows hats off.</summary>
    public static readonly Clip Bellow = Stance
        .From(Stand, "Bellow", 1.9f)
        .K(.40f, E.Out, (J.Chest, -22, 0, 0), (J.Head, -6, 0, 0), (J.Squash, .10f, 0, 0), (J.Pos, 0, .03f, -.14f))
        .K(.40f, E.Out, (J.ArmR, -10, 0, -50), (J.ArmL, -10, 0, 50), (J.ForeR, -60, 0, 0), (J.ForeL, -60, 0, 0))
        .K(
            BellowCalls,
            E.In,
            (J.Chest, 26, 0, 0),
            (J.Head, -40, 0, 0),
            (J.Squash, -.08f, 0, 0),
            (J.Pos, 0, -.05f, .16f)
        )
        .K(BellowCalls, E.In, (J.ArmR, 30, 0, -64), (J.ArmL, 30, 0, 64), (J.ForeR, -30, 0, 0), (J.ForeL, -30, 0, 0))
        .K(BellowCalls, E.In, (J.Jaw, 34, 0, 0), (J.HandR, 70, 0, 0), (J.HandL, 70, 0, 0))
        .K(.74f, E.IO, (J.Head, -40, 0, 5), (J.Jaw, 28, 0, 0))
        .K(.88f, E.IO, (J.Head, -40, 0, -5), (J.Jaw, 36, 0, 0))
        .K(1.02f, E.IO, (J.Head, -40, 0, 5), (J.Jaw, 28, 0, 0))
        .K(1.24f, E.IO, (J.Head, -36, 0, 0), (J.Jaw, 34, 0, 0), (J.Chest, 24, 0, 0), (J.Squash, -.05f, 0, 0))
        .BackTo(Stand)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>
    /// The striking side comes first, then the other one. The sign must fit the striking side: 1
    /// for the right hand, whose blow carries the body round to the left.
    /// </summary>
    public static readonly Clip BlowRight = Blow("BlowRight", Side.Right, Side.Left, 1);
    /// <summary>
    /// The mirror image of BlowRight: the sides change places and each sideways angle changes its
    /// sign, while the times and forward angles stay the same.
    /// </summary>
    public static readonly Clip BlowLeft = Blow("BlowLeft", Side.Left, Side.Right, -1);

    /// <summary>He brings the feet of both posts down on the floor at once.</summary>
    public static readonly Clip Slam = Stance
        .From(Stand, "Slam", 1.8f)
        .K(.30f, E.Out, (J.Chest, 18, 0, 0), (J.Head, -14, 0, 0), (J.Pos, 0, -.14f, 0), (J.Squash, -.06f, 0, 0))
        .K(.60f, E.Out, (J.Chest, -26, 0, 0), (J.Head, 6, 0, 0), (J.Pos, 0, .10f, -.10f), (J.Squash, .10f, 0, 0))
        .K(.60f, E.Out, (J.ArmR, -172, 0, -14), (J.ForeR, -30, 0, 0), (J.ArmL, -172, 0, 14), (J.ForeL, -30, 0, 0))
        .K(.60f, E.Out, (J.HandR, 10, 0, 0), (J.HandL, 10, 0, 0))
        .K(.70f, E.Lin, (J.Chest, -28, 0, 0), (J.Pos, 0, .12f, -.10f))
        .K(SlamHits, E.In, (J.Chest, 44, 0, 0), (J.Head, -34, 0, 0), (J.Pos, 0, -.20f, .20f), (J.Squash, -.11f, 0, 0))
        .K(SlamHits, E.In, (J.ArmR, -64, 0, -8), (J.ForeR, -6, 0, 0), (J.ArmL, -64, 0, 8), (J.ForeL, -6, 0, 0))
        .K(SlamHits, E.In, (J.HandR, 58, 0, 0), (J.HandL, 58, 0, 0), (J.LegR, -52, 0, -16), (J.LegL, -52, 0, 16))
        .K(SlamHits, E.In, (J.ShinR, 74, 0, 0), (J.ShinL, 74, 0, 0))
        .K(1.14f, E.Lin, (J.Chest, 42, 0, 0), (J.Squash, 0, 0, 0), (J.ArmR, -64, 0, -8), (J.ArmL, -64, 0, 8))
        .K(1.48f, E.IO, Gathered)
        .BackTo(Stand)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>
    /// He takes somebody by the collar. His left post waits beside him until the end of <see cref="Throw"/>.
    /// </summary>
    public static readonly Clip Catch = Stance
        .From(Stand, "Catch", .96f)
        .K(.30f, E.Out, (J.Hips, 0, 20, 0), (J.Chest, -6, 30, 0), (J.Head, 4, -40, 0), (J.Pos, 0, .02f, -.12f))
        .K(.30f, E.Out, (J.ArmL, -40, 30, 60), (J.ForeL, -30, 0, 0), (J.HandL, 0, 0, 0), (J.Squash, .04f, 0, 0))
        .K(CatchGrabs, E.In, (J.Hips, 0, -18, 0), (J.Chest, 40, -26, 0), (J.Head, -34, 30, 0), (J.Pos, 0, -.16f, .26f))
        .K(CatchGrabs, E.In, (J.ArmL, -70, -10, 0), (J.ForeL, 0, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(CatchGrabs, E.In, (J.ArmR, -40, 0, -46), (J.ForeR, -40, 0, 0), (J.HandR, 40, 0, 0))
        .K(CatchGrabs, E.In, (J.LegL, -50, 0, 12), (J.ShinL, 60, 0, 0), (J.LegR, 10, 0, -12), (J.ShinR, 30, 0, 0))
        .K(.96f, E.Out, (J.Hips, 0, 0, 0), (J.Chest, -6, 0, 0), (J.Head, 4, 16, 8), (J.Pos, 0, 0, 0))
        .K(.96f, E.Out, (J.ArmL, -104, 0, 46), (J.ForeL, -14, 0, 0), (J.Squash, 0, 0, 0))
        .K(.96f, E.Out, (J.ArmR, -14, 0, -24), (J.ForeR, -43, 0, 0), (J.HandR, 119, 0, 0))
        .K(.96f, E.Out, Feet)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>Somebody dangles from his left fist, and he looks for the number on them.</summary>
    public static readonly Clip Hold = new("Hold", 1.6f, Inspect);

    /// <summary>He throws them to the back of the queue.</summary>
    public static readonly Clip Throw = Stance
        .From(Hold, "Throw", 1.5f)
        .K(.38f, E.Out, (J.Hips, 0, 26, 0), (J.Chest, -14, 40, 0), (J.Head, 4, -50, 0), (J.Pos, 0, .03f, -.18f))
        .K(.38f, E.Out, (J.ArmL, -120, 60, 60), (J.ForeL, -50, 0, 0), (J.Squash, .05f, 0, 0))
        .K(ThrowLetsGo, E.In, (J.Hips, 0, -24, 0), (J.Chest, 26, -36, 0), (J.Head, -18, 44, 0), (J.Pos, 0, -.06f, .24f))
        .K(ThrowLetsGo, E.In, (J.ArmL, -96, -20, 0), (J.ForeL, 0, 0, 0), (J.Squash, -.06f, 0, 0), (J.LegL, -40, 0, 12))
        .K(ThrowLetsGo, E.In, (J.ShinL, 44, 0, 0), (J.LegR, 20, 0, -12), (J.ShinR, 16, 0, 0))
        .K(ThrowLetsGo, E.In, (J.ArmR, -40, 0, -46), (J.ForeR, -40, 0, 0), (J.HandR, 40, 0, 0))
        .K(.80f, E.Out, (J.ArmL, -70, -40, 0), (J.Chest, 24, -42, 0))
        .K(1.18f, E.IO, Gathered)
        .BackTo(Stand)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>The movement of the player who hangs from his fist.</summary>
    public static readonly Clip Dangle = new("Dangle", .9f, Kick);

    /// <summary>Three strokes of post against post call everybody who has a number.</summary>
    public static readonly Clip Call = MakeCall();

    /// <summary>He lets the posts go, draws a number, looks at it, and sits down to wait for it.</summary>
    public static readonly Clip TakesNumber = Stance
        .From(Stand, "TakesNumber", 3.4f)
        .K(.12f, E.Out, (J.Chest, -24, 10, 0), (J.Head, -22, 0, 12), (J.Pos, 0, .02f, -.16f), (J.Squash, -.06f, 0, 0))
        .K(.40f, E.IO, (J.Chest, 14, 0, -6), (J.Head, 10, 0, -10), (J.Squash, 0, 0, 0), (J.Pos, 0, -.04f, 0))
        .K(PostsFall, E.IO, (J.ArmR, -10, 0, -40), (J.ForeR, -10, 0, 0), (J.ArmL, -10, 0, 40), (J.ForeL, -10, 0, 0))
        .K(PostsFall, E.IO, (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0))
        // Out of the band of his cap, where it has waited as long as he has.
        .K(1.06f, E.IO, (J.ArmR, -160, 40, -10), (J.ForeR, -84, 0, 0), (J.Head, 12, 0, 6), (J.Chest, 6, 0, 0))
        .K(TicketDrawn, E.Out, (J.ArmR, -160, 40, -24), (J.ForeR, -70, 0, 0))
        .K(1.60f, E.IO, (J.ArmR, -66, 34, 0), (J.ForeR, -70, 0, 0), (J.Head, 16, 0, 6), (J.Chest, 8, 0, 0))
        .K(2.14f, E.Lin, (J.ArmR, -66, 34, 0), (J.ForeR, -72, 0, 0), (J.Head, 18, 0, 0), (J.Pos, 0, 0, 0))
        .K(2.14f, E.Lin, Feet)
        .K(SitsDown, E.In, (J.Pos, 0, -.46f, -.10f), (J.LegR, -86, 0, -26), (J.LegL, -86, 0, 26))
        .K(SitsDown, E.In, (J.ShinR, 6, 0, 0), (J.ShinL, 6, 0, 0), (J.ArmL, -20, 0, 50), (J.ForeL, -20, 0, 0))
        .K(SitsDown, E.In, (J.Squash, -.12f, 0, 0), (J.Chest, 10, 0, 0), (J.Head, -10, 0, 0))
        .K(2.76f, E.Out, (J.Squash, .04f, 0, 0))
        .BackTo(Wait)
        .Corrected(BorrikBalance.BalanceWithPosts);

    /// <summary>His pose on the throne. The origin is where he stands up; the seat is behind it.</summary>
    private static Key[] Seat =>
        [
            (J.Pos, 0, -.30f, -.34f),
            (J.LegR, -86, 0, -16),
            (J.LegL, -86, 0, 16),
            (J.ShinR, 86, 0, 0),
            (J.ShinL, 86, 0, 0),
        ];

    /// <summary>The way back from a blow: both posts are off the floor, before he plants them again.</summary>
    private static Key[] Gathered =>
        [
            (J.ArmR, -46, 0, -34),
            (J.ForeR, -56, 0, 0),
            (J.HandR, 60, 0, 0),
            (J.ArmL, -46, 0, 34),
            (J.ForeL, -56, 0, 0),
            (J.HandL, 60, 0, 0),
        ];

    /// <summary>
    /// Legs of the standing pose, slightly bent. With root and hips at 0, BorrikBalance gives the
    /// foot 2 - 4 = -2, which levels the sole. There is no position entry here, so Plant can copy
    /// each key straight to its joint.
    /// </summary>
    private static Key[] Feet => [(J.LegR, -2, 0, -8), (J.LegL, -2, 0, 8), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0)];

    /// <param name="turn">1 turns the body to the left into the blow, -1 to the right.</param>
    private static Clip Blow(string name, Side hand, Side other, float turn)
    {
        // Sideways angle of the raised arm, away from the body. Outwards is negative on the right
        // and positive on the left: turn 1 gives -40 for the right arm, turn -1 gives 40 for the
        // left.
        var reach = -turn * 40;
        // Head against body: in the backswing hips and chest turn by -24 - 34 = -58 and the head
        // by 50 the other way, which leaves -8; at the hit it is 24 + 38 - 54 = 8. His face
        // therefore stays on the target while the trunk swings round. Whoever changes one of the
        // three angles has to adjust the others.
        return Stance
            .From(Stand, name, 1.3f)
            .K(.34f, E.Out, (J.Hips, -2, -24 * turn, 0), (J.Chest, -12, -34 * turn, 0), (J.Head, 6, 50 * turn, 0))
            .K(.34f, E.Out, (hand.Arm, -150, 0, reach), (hand.Forearm, -44, 0, 0), (hand.Hand, 16, 0, 0))
            .K(.34f, E.Out, (J.Pos, 0, .03f, -.14f), (J.Squash, .05f, 0, 0), (other.Leg, -26, 0, turn * 10))
            .K(BlowHits, E.In, (J.Hips, 8, 24 * turn, 0), (J.Chest, 32, 38 * turn, 0), (J.Head, -22, -54 * turn, 0))
            .K(BlowHits, E.In, (hand.Arm, -62, 20 * turn, 0), (hand.Forearm, -4, 0, 0), (hand.Hand, 44, 0, 0))
            .K(BlowHits, E.In, (other.Arm, -40, 0, turn * 46), (other.Forearm, -40, 0, 0), (other.Hand, 40, 0, 0))
            .K(BlowHits, E.In, (J.Pos, 0, -.12f, .26f), (J.Squash, -.08f, 0, 0), (other.Leg, -48, 0, turn * 10))
            .K(BlowHits, E.In, (other.Shin, 54, 0, 0), (hand.Leg, 24, 0, -turn * 10), (hand.Shin, 20, 0, 0))
            .K(.74f, E.Out, (J.Chest, 28, 44 * turn, 0), (J.Squash, 0, 0, 0), (hand.Arm, -60, 26 * turn, 0))
            .K(1.04f, E.IO, Gathered)
            .BackTo(Stand)
            .Corrected(BorrikBalance.BalanceWithPosts);
    }

    /// <summary>
    /// Builds Call in a method, because its strokes repeat at even distances. The loop keys only
    /// arms and squash; the chest, head, forearms and wrists get their hold afterwards.
    /// </summary>
    private static Clip MakeCall()
    {
        // Time from one stroke to the next. It has to be greater than the .14 of the backswing, or
        // the arms would have to open before the last stroke has hit; now .16 remains for that.
        const float Between = .30f;
        // K returns the clip to go on with, so the loop must store its result each time.
        var call = Stance.From(Stand, "Call", 1.9f);
        for (var stroke = 0; stroke < 3; stroke++)
        {
            // Gives .56, .86 and 1.16 for the three strokes.
            var hits = CallClangs + stroke * Between;
            // The arms open to 46 degrees and close to 8, where the posts meet. The first opening
            // is at .56 - .14 = .42, the last one at 1.16 - .14 = 1.02.
            call = call.K(hits - .14f, E.Out, (J.ArmR, -140, 0, -46), (J.ArmL, -140, 0, 46), (J.Squash, .05f, 0, 0))
                .K(hits, E.In, (J.ArmR, -140, 0, -8), (J.ArmL, -140, 0, 8), (J.Squash, -.03f, 0, 0));
        }
        // These keys go back to .42 although the loop has already reached 1.16. They belong to
        // other joints, so the keys of each single joint still run forwards in time. The equal
        // values at .42 and 1.30 hold the posts overhead through all strokes. Both times are plain
        // numbers: .42 is the first opening and 1.30 is .14 after the last stroke, so they have to
        // be moved by hand when CallClangs or Between changes.
        return call.K(.42f, E.Out, (J.Chest, -12, 0, 0), (J.Head, -8, 0, 0), (J.ForeR, -10, 0, 0), (J.ForeL, -10, 0, 0))
            .K(.42f, E.Out, (J.HandR, 30, 0, 0), (J.HandL, 30, 0, 0))
            .K(1.30f, E.Lin, (J.Chest, -12, 0, 0), (J.HandR, 30, 0, 0), (J.HandL, 30, 0, 0), (J.ForeR, -10, 0, 0))
            .K(1.30f, E.Lin, (J.ForeL, -10, 0, 0), (J.Head, -12, 0, 0))
            .BackTo(Stand)
            .Corrected(BorrikBalance.BalanceWithPosts);
    }

    /// <summary>
    /// Pose of Sit. It uses only whole numbers of waves per turn of the phase, so phase 1 gives the
    /// same pose as phase 0 and the loop has no jump.
    /// </summary>
    private static void Bored(Pose pose, float phase)
    {
        var breath = MathF.Sin(phase * MathF.Tau);
        // Eight waves per turn with their lower halves cut off, so each tap is followed by an
        // equally long rest. At phase 1/32 the sine is 1 and the hand is lifted by the full 14
        // degrees; at 3/32 it is -1, which becomes 0.
        var drum = MathF.Max(0, MathF.Sin(phase * MathF.Tau * 8));
        // Only some joints are written below, so whatever the pose held before has to go first.
        pose.Clear();
        // Takes the seat from the same keys as Rise, so both agree on where he sits. The position
        // is an offset and not a joint's angle, hence its own branch. Thigh and shin cancel out,
        // -86 + 86 = 0, so the hooves need no angle of their own.
        foreach (var (joint, x, y, z) in Seat)
            if (joint == J.Pos)
                pose.Pos = new(x, y, z);
            else
                pose[joint] = new(x, y, z);
        pose[J.Chest] = new(14 + breath * 2, -6, 9);
        // Takes back what the chest adds: 14 + 2 and 2 - 2 make 16, just as 14 - 2 and 2 + 2 do.
        // The head keeps its tilt while the chest breathes beneath it.
        pose[J.Head] = new(2 - breath * 2, -10, 14);
        pose[J.ArmR] = new(-66, 34, 0);
        pose[J.ForeR] = new(-96 - breath * 2, 0, 0);
        pose[J.ArmL] = new(-30, 0, 20);
        pose[J.ForeL] = new(-56, 0, 0);
        pose[J.HandL] = new(-14 * drum, 0, 0);
        pose[J.Pack] = new(50, 0, 0);
    }

    /// <summary>
    /// Pose of Stand. Plant comes first because it clears the pose; the breathing is then laid over
    /// chest and head, while arms and legs stay as planted.
    /// </summary>
    private static void Guard(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Plant(pose);
        pose[J.Chest] = new(2 + sine * 1.8f, 0, 0);
        // The nod follows the sine and offsets the chest; the look to the sides follows the
        // cosine, a quarter turn apart. He looks farthest aside, 8 degrees, when the chest is in
        // its middle position.
        pose[J.Head] = new(-2 - sine * 2, cosine * 8, 0);
        pose[J.Pack] = new(sine * 2, 0, 0);
        pose.Squash = sine * .008f;
    }

    /// <summary>Puts the posts' feet on the floor beside him.</summary>
    private static void Plant(Pose pose)
    {
        // Callers must set their own joints after Plant, since this wipes what they set before.
        pose.Clear();
        foreach (var (joint, x, y, z) in Feet)
            pose[joint] = new(x, y, z);
        foreach (var side in Side.Both)
        {
            // Sign is negative on the right, which turns each arm outwards: -24 for the right, 24
            // for the left.
            pose[side.Arm] = new(-14, 0, side.Sign * 24);
            pose[side.Forearm] = new(-43, 0, 0);
            // The angles -14, -43 and 119 are also the last right-arm keys of Catch. Change them
            // together, or the right post moves when Hold takes over from Catch.
            pose[side.Hand] = new(119, 0, 0);
        }
    }

    /// <summary>
    /// Pose of March. Stride comes first and supplies the legs; the trunk and arms written
    /// afterwards replace anything it set there.
    /// </summary>
    private static void Advance(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, 0);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose[J.Hips] = new(2, sine * 8, cosine * 6);
        // The chest turns against the hips, -10 to their 8, and tilts against them by the same 6,
        // so the shoulders counter the swing of the hips.
        pose[J.Chest] = new(8, -sine * 10, -cosine * 6);
        pose[J.Head] = new(-8, sine * 5, cosine * 3);
        pose[J.ArmR] = new(-30 + sine * 22, 0, -30);
        pose[J.ArmL] = new(-30 - sine * 22, 0, 30);
        pose[J.ForeR] = new(-60, 0, 0);
        pose[J.ForeL] = new(-60, 0, 0);
        pose[J.HandR] = new(40, 0, 0);
        pose[J.HandL] = new(40, 0, 0);
        // Has to come last, because it works out the feet from the final hips and legs and then
        // raises the body by the lowest sole. March is not built through Stance, so the correction
        // is called here. It leaves the wrists at 40.
        BorrikBalance.Balance(pose);
    }

    /// <summary>
    /// Pose of Hold. Plant sets both arms, then the left one is overwritten to lift the fist, while
    /// the right one keeps its post on the floor.
    /// </summary>
    private static void Inspect(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Plant(pose);
        pose[J.Chest] = new(-6, sine * 3, 0);
        // Positive turns are to the left, as in Blow, so he looks towards the raised fist, between
        // 14 and 26 degrees.
        pose[J.Head] = new(4 + cosine * 4, 20 + sine * 6, 8 + sine * 4);
        pose[J.ArmL] = new(-104 + sine * 3, 0, 46);
        pose[J.ForeL] = new(-14, 0, 0);
        pose[J.HandL] = new(0, 0, sine * 8);
    }

    /// <summary>
    /// Pose of Wait. It writes position and legs directly, without Seat, because here he sits on
    /// the floor with his legs stretched out: the shins bend by 6 and not by 86.
    /// </summary>
    private static void Patience(Pose pose, float phase)
    {
        var breath = MathF.Sin(phase * MathF.Tau);
        pose.Clear();
        // Position and leg angles repeat the SitsDown keys of TakesNumber. If only one place is
        // changed, he shifts on the floor after he has sat down.
        pose.Pos = new(0, -.46f, -.10f);
        pose.Squash = breath * .012f;
        pose[J.Chest] = new(14 + breath * 2, 0, 0);
        pose[J.Head] = new(14 - breath * 3, 0, 6);
        pose[J.ArmR] = new(-58, 34, 0);
        pose[J.ForeR] = new(-72, 0, 0);
        pose[J.ArmL] = new(-20, 0, 30);
        pose[J.ForeL] = new(-40, 0, 0);
        pose[J.LegR] = new(-86, 0, -26);
        pose[J.LegL] = new(-86, 0, 26);
        pose[J.ShinR] = new(6, 0, 0);
        pose[J.ShinL] = new(6, 0, 0);
        pose[J.Pack] = new(60, 0, 0);
    }

    /// <summary>
    /// Pose of Dangle. It is for a hanging body, so no balance is applied and the feet may be at
    /// any height.
    /// </summary>
    private static void Kick(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Hips] = new(-6 + cosine * 4, sine * 10, 0);
        pose[J.Chest] = new(8, sine * 6, cosine * 3);
        pose[J.Head] = new(-18, -sine * 10, 0);
        pose[J.ArmR] = new(-20 + sine * 30, 0, -74);
        pose[J.ArmL] = new(-20 - sine * 30, 0, 74);
        pose[J.ForeR] = new(-50, 0, 0);
        pose[J.ForeL] = new(-50, 0, 0);
        // The legs kick in opposite directions between -76 and 16. At phase 1/4 the right one is
        // at 16 and the left one at -76.
        pose[J.LegR] = new(-30 + sine * 46, 0, -8);
        pose[J.LegL] = new(-30 - sine * 46, 0, 8);
        // The knees run a quarter turn apart from the thighs, which makes a pedalling motion
        // instead of a stiff swing. The bend stays between 20 and 80, so a knee never goes through
        // to the wrong side.
        pose[J.ShinR] = new(50 + cosine * 30, 0, 0);
        pose[J.ShinL] = new(50 - cosine * 30, 0, 0);
    }
}
