/*
 * Holds the Landlady's body animation as ready-made clips of two kinds. A keyed clip is a chain of
 * K calls, each setting joints to angles in degrees at a moment in seconds. Idle, Walk, Fly,
 * Descend and Sits instead hand over a function that computes the pose from a phase. Whole poses
 * at the joins let one clip follow another: TakeOff ends in InAir, where Drop starts, and Drop
 * ends with the arms, jaw and squash that Land begins with. The constants name moments inside the
 * clips, and where a key uses one, moving the constant moves the pose too.
 */
namespace Torvik.Content.Bosses;

/// <summary>
/// The Landlady never hurries. Wings and tail have a clip of the same name and length in
/// <see cref="AshworthWingClips"/>.
/// </summary>
public static class AshworthClips
{
    /// <summary>
    /// Shared by both claws. It has to stay between the wind-up at .42 and the follow-through at
    /// .74, or the keys in Claw change their order.
    /// </summary>
    public const float ClawHits = .58f;
    /// <summary>
    /// The right claw's blow, keyed between its wind-up at .40 and the left claw's at .80.
    /// </summary>
    public const float FirstScratch = .55f;
    public const float SecondScratch = 1.0f;
    /// <summary>
    /// ScratchAndFire writes this moment as 1.45f in its own keys, where the jaw reaches 34
    /// degrees. Move the constant and those keys together.
    /// </summary>
    public const float ScratchFire = 1.45f;
    /// <summary>
    /// No key uses this. It falls inside the big turn of TailSweep, which runs from 34 degrees at
    /// .24 to -330 at .62, so a change of those keys shifts where the tail is at this moment.
    /// </summary>
    public const float TailHits = .42f;
    /// <summary>
    /// The jaw is fully open at this key, after the breath drawn in by .55, so the fire never comes
    /// out of a closed mouth.
    /// </summary>
    public const float FireBegins = .75f;
    /// <summary>
    /// The jaw is still open by 32 degrees here and shuts only at 3.1; keep this moment before that
    /// key.
    /// </summary>
    public const float FireEnds = 3.0f;
    public const float SighBegins = .9f;
    /// <summary>
    /// The mouth closes .2 seconds later, at 2.1, so this has to stay below that.
    /// </summary>
    public const float SighEnds = 1.9f;
    /// <summary>
    /// The crouch at .5 has her jaw shut; she springs up and opens it to 42 degrees within the .2
    /// seconds up to here.
    /// </summary>
    public const float RoarBegins = .7f;
    /// <summary>
    /// Yields keys the whole sitting pose here, then the squash of the impact at the same moment.
    /// The rebound follows at 1.8.
    /// </summary>
    public const float SitsDown = 1.5f;

    // The moments at which a thing changes its place: hide it here, show it there.
    public const float GlassesLeaveNose = 1.8f;
    /// <summary>
    /// Her hand is at the shawl at this key, in the same pose as at GlassesTakenOut, so the glasses
    /// vanish and appear at one place.
    /// </summary>
    public const float GlassesPutAway = 3.0f;
    public const float GlassesTakenOut = .6f;
    /// <summary>
    /// The hand stays at the nose for another .15 seconds after this, so it is at rest while the
    /// glasses change places.
    /// </summary>
    public const float GlassesOnNose = 1.7f;
    public const float PenLeavesHair = .8f;
    /// <summary>
    /// The right arm has the same angles here as at PenLeavesHair, so the pen goes back to where it
    /// came from.
    /// </summary>
    public const float PenBackInHair = 4.0f;

    /// <summary>
    /// Stand gives the same pose at phase 0 and phase 1, so the end of the clip runs into its
    /// beginning without a jump.
    /// </summary>
    public static readonly Clip Idle = new("Idle", 3.2f, Stand);
    /// <summary>
    /// One cycle holds two steps, one with each leg, so a step takes .7 seconds.
    /// </summary>
    public static readonly Clip Walk = new("Walk", 1.4f, Stride);

    /// <summary>
    /// The sign picks the arm: below zero is the right one, and the same sign mirrors the twist of
    /// her body. The length has to match the closing rest pose in Claw, which is written there as
    /// 1.25f.
    /// </summary>
    public static readonly Clip ClawRight = Claw(new Clip("ClawRight", 1.25f), -1);
    public static readonly Clip ClawLeft = Claw(new Clip("ClawLeft", 1.25f), 1);

    /// <summary>
    /// She strikes with her right claw, then with her left, and breathes fire after it. The fire ends with the clip.
    /// </summary>
    public static readonly Clip ScratchAndFire = Rest(new Clip("ScratchAndFire", 3.1f), 0)
        .K(.40f, E.Out, (J.Hips, 0, -22, 0), (J.Chest, -10, -32, 0), (J.Head, -10, 46, 0), (J.Pos, 0, .05f, -.16f))
        .K(.40f, E.Out, (J.ArmR, -30, 0, -118), (J.ForeR, -50, 0, 0), (J.HandR, -40, 0, 0), (J.ArmL, -34, 0, 26))
        .K(FirstScratch, E.In, (J.Hips, 4, 20, 0), (J.Chest, 12, 26, 0), (J.Head, -26, -54, 0), (J.Pos, 0, -.1f, .28f))
        .K(FirstScratch, E.In, (J.ArmR, -60, 10, -6), (J.ForeR, -2, 0, 0), (J.HandR, -20, 0, 0))
        .K(.80f, E.Out, (J.Hips, 2, 26, 0), (J.Chest, 4, 36, 0), (J.Head, -16, -50, 0), (J.Pos, 0, 0, .20f))
        .K(.80f, E.Out, (J.ArmL, -30, 0, 118), (J.ForeL, -50, 0, 0), (J.HandL, -40, 0, 0), (J.ArmR, -20, 0, -30))
        .K(SecondScratch, E.In, (J.Hips, 4, -20, 0), (J.Chest, 12, -26, 0), (J.Head, -26, 54, 0), (J.Pos, 0, -.1f, .4f))
        .K(SecondScratch, E.In, (J.ArmL, -60, -10, 6), (J.ForeL, -2, 0, 0), (J.HandL, -20, 0, 0))
        .K(1.30f, E.Out, (J.Hips, -4, 0, 0), (J.Chest, -12, 0, 0), (J.Head, -18, 0, 0), (J.Pos, 0, .12f, .1f))
        .K(1.30f, E.Out, (J.ArmR, 20, 0, -50), (J.ArmL, 20, 0, 50), (J.Jaw, 6, 0, 0), (J.Squash, .05f, 0, 0))
        .K(1.45f, E.In, (J.Hips, 6, 0, 0), (J.Chest, 20, 0, 0), (J.Head, -20, -10, 0), (J.Pos, 0, -.08f, .36f))
        .K(1.45f, E.In, (J.ArmR, 34, 0, -44), (J.ArmL, 34, 0, 44), (J.Jaw, 34, 0, 0), (J.Squash, -.03f, 0, 0))
        .K(2.05f, E.IO, (J.Chest, 21, 4, 0), (J.Head, -20, 8, 0))
        .K(2.65f, E.IO, (J.Chest, 20, -4, 0), (J.Head, -20, -8, 0), (J.Jaw, 32, 0, 0), (J.Pos, 0, -.05f, .30f))
        .K(2.75f, E.Out, (J.Jaw, 0, 0, 0))
        .AndRest(3.1f);

    /// <summary>Turns once on her heel; the tail does the rest.</summary>
    public static readonly Clip TailSweep = Rest(new Clip("TailSweep", 1.15f), 0)
        .K(0, E.Lin, (J.Root, 0, 0, 0))
        .K(.24f, E.Out, (J.Root, 0, 34, 0), (J.Chest, 6, 30, 0), (J.Head, -16, -44, 0), (J.Pos, 0, -.08f, 0))
        .K(.24f, E.Out, (J.ArmR, -40, 0, -30), (J.ArmL, -10, 0, 40), (J.Squash, -.04f, 0, 0))
        .K(.62f, E.IO, (J.Root, 0, -330, 0), (J.Chest, 10, -26, 0), (J.Head, -18, 40, 0), (J.Pos, 0, .04f, 0))
        .K(.62f, E.IO, (J.ArmR, -30, 0, -66), (J.ArmL, -30, 0, 66), (J.Squash, .03f, 0, 0))
        .K(.82f, E.Out, (J.Root, 0, -360, 0), (J.Chest, 2, -10, 0))
        .AndRest(1.15f)
        .K(1.15f, E.Lin, (J.Root, 0, -360, 0));

    /// <summary>
    /// The long breath of fire. It begins at <see cref="FireBegins"/> and is over at <see cref="FireEnds"/>. Her head
    /// hardly turns, or the fire would reach beyond its mark.
    /// </summary>
    public static readonly Clip LongFire = Rest(new Clip("LongFire", 3.5f), 0)
        .K(.55f, E.Out, (J.Hips, -4, 0, 0), (J.Chest, -14, 0, 0), (J.Head, -18, 0, 0), (J.Pos, 0, .16f, -.24f))
        .K(.55f, E.Out, (J.ArmR, 24, 0, -56), (J.ArmL, 24, 0, 56), (J.Jaw, 10, 0, 0), (J.Squash, .08f, 0, 0))
        .K(.55f, E.Out, (J.ForeR, -50, 0, 0), (J.ForeL, -50, 0, 0))
        .K(FireBegins, E.In, (J.Hips, 6, 0, 0), (J.Chest, 20, -4, 0), (J.Head, -22, -8, 0), (J.Pos, 0, -.14f, .40f))
        .K(FireBegins, E.In, (J.ArmR, 44, 0, -50), (J.ArmL, 44, 0, 50), (J.Jaw, 38, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(1.5f, E.IO, (J.Chest, 22, 4, 0), (J.Head, -22, 8, 0), (J.Jaw, 34, 0, 0))
        .K(2.3f, E.IO, (J.Chest, 20, -4, 0), (J.Head, -22, -8, 0), (J.Jaw, 38, 0, 0))
        .K(FireEnds, E.IO, (J.Chest, 20, 2, 0), (J.Head, -20, 0, 0), (J.Jaw, 32, 0, 0), (J.Pos, 0, -.1f, .36f))
        .K(3.1f, E.Out, (J.Jaw, 0, 0, 0), (J.Hips, 6, 0, 0), (J.Squash, 0, 0, 0))
        .AndRest(3.5f);

    /// <summary>A sigh that happens to be hot. Nobody is hurt, only disappointed.</summary>
    public static readonly Clip Sigh = Rest(new Clip("Sigh", 2.6f), 0)
        .K(.7f, E.IO, (J.Chest, -8, 0, 0), (J.Head, -20, 12, 12), (J.Pos, 0, .10f, -.06f), (J.Squash, .05f, 0, 0))
        .K(.7f, E.IO, (J.ArmR, -30, 0, 0), (J.ForeR, -96, 0, 30), (J.HandR, 0, 0, 0))
        .K(SighBegins, E.IO, (J.Chest, 4, 0, 0), (J.Head, -18, 4, 6), (J.Jaw, 20, 0, 0), (J.Squash, 0, 0, 0))
        .K(SighEnds, E.Lin, (J.Chest, 20, 0, 0), (J.Head, -8, -6, 2), (J.Jaw, 14, 0, 0), (J.Pos, 0, -.10f, .04f))
        .K(SighEnds, E.Lin, (J.Squash, -.04f, 0, 0))
        .K(2.1f, E.Out, (J.Jaw, 0, 0, 0))
        .AndRest(2.6f);

    /// <summary>
    /// She first crouches by .22 with her arms drawn in, and by RoarBegins she is up, leaning
    /// forward and with her arms flung wide. The head then swings to 14 degrees at 1.1 and to -14
    /// at 1.5. The jaw closes at 2.05, well before the rest pose, so the voice has to be done by
    /// then.
    /// </summary>
    public static readonly Clip Roar = Rest(new Clip("Roar", 2.6f), 0)
        .K(
            .5f,
            E.Out,
            (J.Hips, 4, 0, 0),
            (J.Chest, 18, 0, 0),
            (J.Head, -4, 0, 0),
            (J.Pos, 0, -.22f, -.1f),
            (J.Jaw, 0, 0, 0)
        )
        .K(.5f, E.Out, (J.ArmR, -30, 0, 10), (J.ForeR, -110, 0, 0), (J.ArmL, -30, 0, -10), (J.ForeL, -110, 0, 0))
        .K(.5f, E.Out, (J.Squash, -.07f, 0, 0))
        .K(RoarBegins, E.In, (J.Hips, -2, 0, 0), (J.Chest, -2, 0, 0), (J.Head, -18, 0, 0), (J.Pos, 0, .16f, .2f))
        .K(RoarBegins, E.In, (J.ArmR, -40, 0, -96), (J.ForeR, -30, 0, 0), (J.ArmL, -40, 0, 96), (J.ForeL, -30, 0, 0))
        .K(RoarBegins, E.In, (J.Jaw, 42, 0, 0), (J.Squash, .08f, 0, 0), (J.HandR, -30, 0, 0), (J.HandL, -30, 0, 0))
        .K(1.1f, E.IO, (J.Head, -20, 14, 5), (J.Chest, 0, 6, 0))
        .K(1.5f, E.IO, (J.Head, -18, -14, -5), (J.Chest, -2, -6, 0), (J.Jaw, 40, 0, 0))
        .K(1.9f, E.IO, (J.Head, -16, 0, 0), (J.Chest, -4, 0, 0), (J.Jaw, 34, 0, 0), (J.Squash, .04f, 0, 0))
        .K(2.05f, E.Out, (J.Jaw, 0, 0, 0))
        .AndRest(2.6f);

    /// <summary>
    /// Down by .26 with bent legs at .38, then up to .50 at .56 with the toes pointing down. That
    /// is already the height of InAir, so during the last half second only her limbs and body
    /// settle while she hangs at the same level. Ending in InAir rather than in the rest pose lets
    /// Fly or Drop follow.
    /// </summary>
    public static readonly Clip TakeOff = Rest(new Clip("TakeOff", 1.1f), 0)
        .K(.38f, E.Out, (J.Hips, 10, 0, 0), (J.Chest, 22, 0, 0), (J.Head, -30, 0, 0), (J.Pos, 0, -.26f, 0))
        .K(.38f, E.Out, (J.ArmR, 30, 0, -30), (J.ArmL, 30, 0, 30), (J.Squash, -.08f, 0, 0))
        .K(.38f, E.Out, (J.LegR, -20, 0, 0), (J.ShinR, 30, 0, 0), (J.LegL, -20, 0, 0), (J.ShinL, 30, 0, 0))
        .K(.56f, E.In, (J.Hips, -4, 0, 0), (J.Chest, -10, 0, 0), (J.Head, -20, 0, 0), (J.Pos, 0, .50f, 0))
        .K(.56f, E.In, (J.ArmR, -10, 0, -70), (J.ArmL, -10, 0, 70), (J.Squash, .08f, 0, 0))
        .K(.56f, E.In, (J.LegR, 20, 0, 0), (J.ShinR, 10, 0, 0), (J.FootR, 40, 0, 0))
        .K(.56f, E.In, (J.LegL, 20, 0, 0), (J.ShinL, 10, 0, 0), (J.FootL, 40, 0, 0))
        .InAir(1.1f);

    /// <summary>Ankles crossed: even carried up, she stays a lady.</summary>
    public static readonly Clip Fly = new("Fly", .9f, Hover);

    /// <summary>"Do sit down." She comes from above, and she comes sitting.</summary>
    public static readonly Clip Drop = new Clip("Drop", .5f)
        .InAir(0)
        .K(.16f, E.Out, (J.Pos, 0, .8f, 0), (J.Chest, -6, 0, 0), (J.Head, -8, 0, 0), (J.Squash, .06f, 0, 0))
        .Sitting(.5f)
        .K(.5f, E.IO, (J.ArmR, -150, 0, -40), (J.ArmL, -150, 0, 40), (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0))
        .K(.5f, E.IO, (J.Squash, .10f, 0, 0), (J.Pos, 0, -.3f, 0), (J.Jaw, 14, 0, 0));

    /// <summary>She reaches the floor. Then she gets up and puts her shawl straight.</summary>
    public static readonly Clip Land = new Clip("Land", 2.0f)
        .Sitting(0)
        .K(0, E.Lin, (J.ArmR, -150, 0, -40), (J.ArmL, -150, 0, 40), (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0))
        .K(0, E.Lin, (J.Squash, .10f, 0, 0), (J.Jaw, 14, 0, 0))
        .K(.08f, E.Out, (J.Squash, -.20f, 0, 0), (J.Chest, 22, 0, 0), (J.Head, 14, 0, 0), (J.Jaw, 0, 0, 0))
        .K(.12f, E.Out, (J.ArmR, -20, 0, -60), (J.ArmL, -20, 0, 60))
        .K(.30f, E.Out, (J.Squash, .05f, 0, 0), (J.Chest, -4, 0, 0), (J.Head, -16, 0, 0), (J.Pos, 0, -.44f, 0))
        .K(.46f, E.IO, (J.Squash, -.03f, 0, 0), (J.Pos, 0, -.52f, 0))
        .K(.80f, E.IO, (J.Squash, 0, 0, 0), (J.Chest, 18, 0, 0), (J.Head, -20, 0, 0), (J.Pos, 0, -.50f, 0))
        .K(.80f, E.IO, (J.LegR, -74, -14, 0), (J.LegL, -74, 14, 0))
        .K(1.25f, E.IO, (J.Pos, 0, -.06f, .06f), (J.Chest, 16, 0, 0), (J.Head, -24, 0, 0), (J.LegR, -14, 0, 0))
        .K(1.25f, E.IO, (J.LegL, -14, 0, 0), (J.ShinR, 16, 0, 0), (J.ShinL, 16, 0, 0), (J.FootR, 0, 0, 0))
        .K(1.25f, E.IO, (J.ArmR, -36, 0, 4), (J.ArmL, -36, 0, -4), (J.ForeR, -112, 0, 20), (J.ForeL, -112, 0, -20))
        .K(1.55f, E.IO, (J.ArmR, -30, 0, -10), (J.ArmL, -30, 0, 10), (J.ForeR, -92, 0, 20), (J.ForeL, -92, 0, -20))
        .AndRest(2.0f);

    /// <summary>She comes down onto a perch, with dignity.</summary>
    public static readonly Clip Descend = new("Descend", .8f, SinkDown);

    /// <summary>She sat on something that was there first.</summary>
    public static readonly Clip Stunned = new Clip("Stunned", 3.4f)
        .Sitting(0)
        .K(.10f, E.Out, (J.Squash, -.16f, 0, 0), (J.Chest, 14, 0, 0), (J.Head, 10, 0, 20), (J.Jaw, 20, 0, 0))
        .K(.10f, E.Out, (J.ArmR, -10, 0, -40), (J.ArmL, -10, 0, 40))
        .K(.35f, E.Out, (J.Squash, .03f, 0, 0), (J.Chest, -6, 0, 6), (J.Head, -24, 0, -16))
        .K(.9f, E.IO, (J.Squash, 0, 0, 0), (J.Chest, 4, 0, -6), (J.Head, 2, 20, 18), (J.Jaw, 12, 0, 0))
        .K(1.5f, E.IO, (J.Chest, 0, 0, 5), (J.Head, -20, 0, -18))
        .K(2.1f, E.IO, (J.Chest, 6, 0, -4), (J.Head, 0, -20, 14), (J.Jaw, 10, 0, 0))
        .Sitting(2.45f)
        .K(2.60f, E.Lin, (J.Head, -14, 26, 0))
        .K(2.70f, E.Lin, (J.Head, -14, -26, 0))
        .K(2.80f, E.Lin, (J.Head, -14, 14, 0))
        .AndRest(3.4f);

    /// <summary>
    /// The blow throws her back within .09 seconds; the remaining .46 bring her to rest again. The
    /// full pose at 0 gives every joint in the recoil a value to start from.
    /// </summary>
    public static readonly Clip Hurt = Rest(new Clip("Hurt", .55f), 0)
        .K(.09f, E.Out, (J.Chest, -14, 12, 0), (J.Head, -26, -16, 10), (J.Pos, 0, .03f, -.14f), (J.Jaw, 16, 0, 0))
        .K(.09f, E.Out, (J.ArmR, -50, 0, -20), (J.Squash, .04f, 0, 0))
        .AndRest(.55f);

    // ---- what she would rather do: all of it sitting

    /// <summary>Reads with a finger on the line, and turns to the next one.</summary>
    public static readonly Clip Reads = Reading(new Clip("Reads", 4, loop: true), 0)
        .K(1.1f, E.IO, (J.Head, 14, 8, 0), (J.ArmR, -66, 34, 0), (J.ForeR, -40, 0, 30))
        .K(1.4f, E.Out, (J.Head, 14, 22, 0), (J.ArmR, -64, 14, 0))
        .K(2.5f, E.IO, (J.Head, 17, 8, 0), (J.ArmR, -60, 34, 0))
        .K(2.8f, E.Out, (J.Head, 17, 22, 0), (J.ArmR, -58, 14, 0))
        .K(3.5f, E.IO, (J.Head, 18, 14, 4), (J.Chest, 5, 8, 0))
        .Reading(4);

    /// <summary>Somebody has come in. First the eyes, then the glasses.</summary>
    public static readonly Clip TakesGlassesOff = Reading(new Clip("TakesGlassesOff", 3.4f), 0)
        .K(.5f, E.IO, (J.Head, 8, 4, 0), (J.Chest, 2, 2, 0), (J.ArmL, -20, 0, 14), (J.ForeL, -50, 0, -30))
        .K(1.2f, E.Lin, (J.Head, 6, 0, 0), (J.ArmR, -40, 0, 0))
        .AtTheNose(GlassesLeaveNose - .1f)
        .AtTheNose(GlassesLeaveNose)
        .K(2.3f, E.Out, (J.Head, -18, 0, 0), (J.Chest, -4, 0, 0), (J.ArmR, -64, 0, -10), (J.ForeR, -60, 0, 10))
        .K(2.7f, E.Lin, (J.Head, -20, 0, 0))
        .AtTheShawl(GlassesPutAway)
        .Sitting(3.4f);

    /// <summary>She puts her glasses on, as there is something that she wants to read again.</summary>
    public static readonly Clip PutsGlassesOn = Sitting(new Clip("PutsGlassesOn", 2.8f), 0)
        .AtTheShawl(GlassesTakenOut)
        .K(1.1f, E.IO, (J.Head, -4, 0, 0), (J.ArmR, -64, 0, -10), (J.ForeR, -60, 0, 10))
        .AtTheNose(GlassesOnNose)
        .AtTheNose(GlassesOnNose + .15f)
        .Reading(2.8f);

    /// <summary>The pen comes out of her hair, and eleven floors of debt are over.</summary>
    public static readonly Clip Signs = Reading(new Clip("Signs", 5), 0)
        .K(.45f, E.IO, (J.Head, 22, 0, -8), (J.ArmR, -120, 0, -50), (J.ForeR, -70, 0, 0))
        .K(PenLeavesHair, E.Out, (J.Head, 26, 0, -12), (J.ArmR, -150, 0, -30), (J.ForeR, -76, 0, 0))
        .K(1.3f, E.IO, (J.Head, 16, 12, 0), (J.ArmR, -70, 40, 0), (J.ForeR, -30, 0, 20), (J.ArmL, -60, -10, 0))
        .K(1.5f, E.Lin, (J.ArmR, -62, 35, 0))
        .K(1.7f, E.Lin, (J.ArmR, -72, 29, 0))
        .K(1.9f, E.Lin, (J.ArmR, -62, 23, 0))
        .K(2.1f, E.Lin, (J.ArmR, -72, 17, 0))
        .K(2.35f, E.Out, (J.ArmR, -66, 2, 0), (J.Head, 16, 8, 0))
        .K(2.6f, E.Back, (J.ArmR, -96, 10, -50), (J.ForeR, -40, 0, 0), (J.Head, -14, 0, 6), (J.Chest, -6, 0, 0))
        .K(3.2f, E.IO, (J.ArmR, -96, 10, -46), (J.Head, -18, 0, 6), (J.ArmL, -66, 0, 10))
        .K(PenBackInHair, E.IO, (J.Head, 18, 0, -12), (J.ArmR, -150, 0, -30), (J.ForeR, -76, 0, 0))
        .Sitting(5);

    /// <summary>She drinks tea, her little claw out.</summary>
    public static readonly Clip Sips = WithCup(new Clip("Sips", 4.4f, loop: true), 0)
        .K(1.0f, E.IO, (J.Head, -16, 8, 0), (J.ArmR, -34, 0, -4), (J.ForeR, -62, 0, 24))
        .K(1.8f, E.IO, (J.Chest, 0, 0, 0), (J.Head, 2, 0, 0), (J.ArmR, -108, 52, 0), (J.ForeR, -6, 0, 0))
        .K(1.8f, E.IO, (J.HandR, -14, 0, 0), (J.Jaw, 5, 0, 0))
        .K(2.5f, E.Lin, (J.Chest, -4, 0, 0), (J.Head, -8, 0, 0), (J.ArmR, -116, 52, 0), (J.HandR, -34, 0, 0))
        .K(3.1f, E.IO, (J.Head, -16, -4, 5), (J.Jaw, 0, 0, 0), (J.Squash, .015f, 0, 0))
        .WithCup(4.4f);

    /// <summary>Enough. She sits down, and the nest sighs.</summary>
    public static readonly Clip Yields = Rest(new Clip("Yields", 3.4f), 0)
        .K(.2f, E.Out, (J.Chest, -14, 10, 6), (J.Head, -20, -14, 12), (J.Pos, 0, .05f, -.2f), (J.Jaw, 20, 0, 0))
        .K(.2f, E.Out, (J.ArmR, -60, 0, -60), (J.ArmL, -60, 0, 60))
        .K(.9f, E.IO, (J.Chest, 16, -8, -6), (J.Head, 0, 10, -10), (J.Pos, 0, -.06f, -.05f), (J.Jaw, 12, 0, 0))
        .K(1.1f, E.IO, (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0), (J.ArmR, -30, 0, -20), (J.ArmL, -30, 0, 20))
        .Sitting(SitsDown)
        .K(SitsDown, E.In, (J.Squash, -.10f, 0, 0), (J.Chest, 12, 0, 0), (J.ArmR, -16, 0, -50), (J.ArmL, -16, 0, 50))
        .K(1.8f, E.Out, (J.Squash, .03f, 0, 0), (J.Chest, -4, 0, 0), (J.Head, -20, 0, 0))
        .K(2.3f, E.IO, (J.Squash, 0, 0, 0), (J.ArmR, -110, 0, -26), (J.ForeR, -34, 0, 0), (J.HandR, -50, 0, 0))
        .K(2.9f, E.IO, (J.ArmR, -104, 0, -20), (J.ForeR, -40, 0, 0), (J.HandR, -30, 0, 0), (J.Head, -14, 0, 8))
        .Sitting(3.4f);

    /// <summary>
    /// Rest has two overloads, and here the one that takes a Pose is chosen: it computes a
    /// breathing seat from the phase. The one that takes a Clip adds keys for standing. Mind which
    /// of them you change.
    /// </summary>
    public static readonly Clip Sits = new("Sits", 3.2f, Rest);

    /// <summary>She rises from her seat to her full height.</summary>
    public static readonly Clip GetsUp = Sitting(new Clip("GetsUp", 1.6f), 0)
        .K(.5f, E.IO, (J.Chest, 20, 0, 0), (J.Head, -24, 0, 0), (J.Pos, 0, -.48f, .1f), (J.LegR, -70, -10, 0))
        .K(.5f, E.IO, (J.LegL, -70, 10, 0), (J.ArmR, 10, 0, -30), (J.ArmL, 10, 0, 30), (J.Squash, -.05f, 0, 0))
        .K(1.0f, E.Out, (J.Chest, 2, 0, 0), (J.Head, -22, 0, 0), (J.Pos, 0, .08f, 0), (J.Squash, .05f, 0, 0))
        .K(1.0f, E.Out, (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0))
        .AndRest(1.6f);

    /// <summary>
    /// Writes one blow for both claws. Turns about X are the same on either side, while those about
    /// Y and Z are multiplied by side, which mirrors them. With side = -1 the hips wind up to -22
    /// degrees at .42 and swing to 20 at ClawHits; with side = 1 they go from 22 to -20. A new key
    /// must follow the same rule, or the two claws stop being mirror images.
    /// </summary>
    private static Clip Claw(Clip clip, float side)
    {
        var (arm, forearm, hand) = side < 0 ? (J.ArmR, J.ForeR, J.HandR) : (J.ArmL, J.ForeL, J.HandL);
        // The leg on the striking side and the opposite one are keyed only in the wind-up, at 14
        // and -12 degrees, and drift back to zero until the rest pose.
        var (other, leg, otherLeg) = side < 0 ? (J.ArmL, J.LegR, J.LegL) : (J.ArmR, J.LegL, J.LegR);
        // Every joint that the blow moves gets a key at 0 here and another from AndRest at the
        // end, so the clip both leaves and meets the standing pose.
        return Rest(clip, 0)
            .K(.42f, E.Out, (J.Hips, 0, side * 22, 0), (J.Chest, -12, side * 34, 0), (J.Head, -12, side * -48, 0))
            .K(.42f, E.Out, (arm, -30, 0, side * 118), (forearm, -50, 0, 0), (hand, -44, 0, 0))
            .K(.42f, E.Out, (other, -36, 0, side * -24), (J.Pos, 0, .07f, -.20f), (J.Squash, .04f, 0, 0))
            .K(.42f, E.Out, (leg, 14, 0, 0), (otherLeg, -12, 0, 0))
            .K(ClawHits, E.In, (J.Hips, 4, side * -20, 0), (J.Chest, 10, side * -26, 0), (J.Head, -26, side * 54, 0))
            .K(ClawHits, E.In, (arm, -60, side * -6, side * 6), (forearm, -2, 0, 0), (hand, -30, 0, 0))
            .K(ClawHits, E.In, (other, 10, 0, side * -40), (J.Pos, 0, -.12f, .36f), (J.Squash, -.05f, 0, 0))
            .K(.74f, E.Out, (J.Chest, 12, side * -32, 0), (arm, -46, side * -40, 0), (J.Squash, 0, 0, 0))
            .K(.74f, E.Out, (J.Head, -26, side * 58, 0), (hand, 10, 0, 0))
            .AndRest(1.25f);
    }

    /// <summary>
    /// Sitting must come first: it keys the same chest, head and arms at the same moment, and the
    /// keys after it are what makes the pose a reading one. Legs, hips and height stay as Sitting
    /// sets them. Reads uses this pose at 0 and at 4, which closes its loop.
    /// </summary>
    private static Clip Reading(this Clip clip, float at) =>
        clip.Sitting(at)
            .K(at, E.IO, (J.Chest, 4, 6, 0), (J.Head, 14, 14, 0), (J.ArmL, -66, -6, 0), (J.ForeL, -46, 0, -20))
            .K(at, E.IO, (J.ArmR, -64, 30, 0), (J.ForeR, -40, 0, 30));

    /// <summary>
    /// Changes only the arms of the sitting pose, so they are keyed after it. Sips begins and ends
    /// with this pose and can therefore repeat without a jump.
    /// </summary>
    private static Clip WithCup(this Clip clip, float at) =>
        clip.Sitting(at)
            .K(at, E.IO, (J.ArmR, -34, 0, -4), (J.ForeR, -62, 0, 24), (J.ArmL, -22, 0, 8), (J.ForeL, -66, 0, -24));

    /// <summary>
    /// Keys just the chest, head and right arm; the other joints go on between their own
    /// neighbouring keys. Two calls in a row hold the pose still: TakesGlassesOff has it at 1.7 and
    /// again at 1.8.
    /// </summary>
    private static Clip AtTheNose(this Clip clip, float at) =>
        clip.K(at, E.IO, (J.Chest, 6, 0, 0), (J.Head, 26, -8, 6), (J.ArmR, -116, 30, 6), (J.ForeR, -16, 0, 0));

    /// <summary>
    /// Keys the same four joints as AtTheNose, so the hand can travel between the two places with
    /// nothing else to be set.
    /// </summary>
    private static Clip AtTheShawl(this Clip clip, float at) =>
        clip.K(at, E.IO, (J.Chest, -2, 0, 0), (J.Head, -16, 0, 0), (J.ArmR, -40, 16, -4), (J.ForeR, -112, 0, 34));

    /// <summary>
    /// Lets a chain end in the standing pose, since Rest itself is no extension method. Pass the
    /// length of the clip, so that its last pose is the first of Idle. J.Root is not among the
    /// joints it keys: a clip that turns the root, as TailSweep does, must key it up to the end
    /// itself.
    /// </summary>
    private static Clip AndRest(this Clip clip, float at) => Rest(clip, at);

    /// <summary>Adds the first pose of <see cref="Idle"/>.</summary>
    private static Clip Rest(Clip clip, float at) =>
        clip.K(at, E.IO, (J.Hips, 0, 0, 0), (J.Chest, -2, 0, 0), (J.Head, -16, 0, 0), (J.Jaw, 0, 0, 0))
            .K(at, E.IO, (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
            .K(at, E.IO, (J.ArmR, -26, 0, -6), (J.ForeR, -62, 0, 40), (J.HandR, 0, 0, 0))
            .K(at, E.IO, (J.ArmL, -26, 0, 6), (J.ForeL, -62, 0, -40), (J.HandL, 0, 0, 0))
            .K(at, E.IO, (J.LegR, 0, 0, 0), (J.ShinR, 0, 0, 0), (J.FootR, 0, 0, 0))
            .K(at, E.IO, (J.LegL, 0, 0, 0), (J.ShinL, 0, 0, 0), (J.FootL, 0, 0, 0));

    /// <summary>Adds the first pose of <see cref="Fly"/>.</summary>
    private static Clip InAir(this Clip clip, float at) =>
        clip.K(at, E.IO, (J.Hips, 0, 0, 0), (J.Chest, 8, 0, 0), (J.Head, -8, 0, 0), (J.Jaw, 0, 0, 0))
            .K(at, E.IO, (J.Pos, 0, .5f, 0), (J.Squash, 0, 0, 0))
            .K(at, E.IO, (J.ArmR, -26, 0, -6), (J.ForeR, -62, 0, 40), (J.HandR, 0, 0, 0))
            .K(at, E.IO, (J.ArmL, -26, 0, 6), (J.ForeL, -62, 0, -40), (J.HandL, 0, 0, 0))
            .K(at, E.IO, (J.LegR, 16, 0, 10), (J.ShinR, 20, 0, 0), (J.FootR, 44, 0, 0))
            .K(at, E.IO, (J.LegL, 6, 0, -10), (J.ShinL, 20, 0, 0), (J.FootL, 44, 0, 0));

    /// <summary>Adds her pose on the floor, slippers up.</summary>
    internal static Clip Sitting(this Clip clip, float at) =>
        clip.K(at, E.IO, (J.Hips, -6, 0, 0), (J.Chest, 0, 0, 0), (J.Head, -14, 0, 0), (J.Jaw, 0, 0, 0))
            .K(at, E.IO, (J.Pos, 0, -.52f, 0), (J.Squash, 0, 0, 0))
            .K(at, E.IO, (J.ArmR, -26, 0, -10), (J.ForeR, -62, 0, 40), (J.HandR, 0, 0, 0))
            .K(at, E.IO, (J.ArmL, -26, 0, 10), (J.ForeL, -62, 0, -40), (J.HandL, 0, 0, 0))
            .K(at, E.IO, (J.LegR, -74, -14, 0), (J.ShinR, 0, 0, 0), (J.FootR, 0, 0, 0))
            .K(at, E.IO, (J.LegL, -74, 14, 0), (J.ShinL, 0, 0, 0), (J.FootL, 0, 0, 0));

    /// <summary>
    /// Puts the seat on top of Stand, which has to run first because it clears the pose. Chest,
    /// head and arms keep their breathing from there. The drop of .52 and the leg angles are the
    /// same as in the keyed Sitting, so change them in both.
    /// </summary>
    private static void Rest(Pose pose, float phase)
    {
        Stand(pose, phase);
        // Subtracted, not assigned, to keep the rise and fall of the breath: the height runs from
        // -.535 to -.505.
        pose.Pos -= new Vector3(0, .52f, 0);
        pose[J.Hips] = new(-6, 0, 0);
        pose[J.LegR] = new(-74, -14, 0);
        pose[J.LegL] = new(-74, 14, 0);
    }

    /// <summary>
    /// Computes the breathing stand. At phase 0 the sine is 0 and the cosine 1, which gives chest
    /// -2, head -14 - 2 = -16 and upper arms at -26. The keyed Rest repeats these numbers by hand,
    /// so a change here needs the same change there, or clips will jump when they return to Idle.
    /// </summary>
    private static void Stand(Pose pose, float phase)
    {
        // Phase counts whole cycles, so multiplying by Tau makes phase 1 meet phase 0.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Only some joints are set below; without clearing, the others would keep whatever the
        // pose held before.
        pose.Clear();
        pose.Pos = new(0, sine * .015f, 0);
        pose[J.Chest] = new(-2 + sine * 1.5f, 0, 0);
        pose[J.Head] = new(-14 - cosine * 2, sine * 5, 0);
        FoldHands(pose, sine * 2);
    }

    /// <summary>
    /// Computes a waddling walk. The sine drives the legs and the twist of the body, the cosine the
    /// lift and the roll. At phase .25 the right leg is at -30 degrees, its furthest forward, and
    /// the left at 30; at phase .75 they have changed places. At 0 and .5 they pass each other.
    /// </summary>
    private static void Stride(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        // The absolute cosine peaks twice a cycle, so she rises to .05 as the legs pass and sinks
        // to -.05 at full stride, once for each step. The sideways sway has no absolute value and
        // goes over and back once.
        pose.Pos = new(sine * -.10f, MathF.Abs(cosine) * .10f - .05f, 0);
        pose.Squash = (MathF.Abs(cosine) - .5f) * .04f;
        pose[J.Hips] = new(3, sine * 7, cosine * 6);
        // Turns and rolls against the hips, so that her upper body does not swing round with every
        // step.
        pose[J.Chest] = new(3, -sine * 10, -cosine * 7);
        pose[J.Head] = new(-18, sine * 5, cosine * 3);
        FoldHands(pose, sine * 5);
        // Both legs take the opposite of the hips' roll of cosine * 6, with the same sign on
        // either side; only the swing about X differs between them.
        pose[J.LegR] = new(-sine * 30, 0, -cosine * 6);
        pose[J.LegL] = new(sine * 30, 0, -cosine * 6);
        // The knee bends only while its leg swings forward: at phase 0 the right shin is at 34
        // degrees and the left at 0, at .5 the other way round. Max keeps the knee from bending
        // the wrong way.
        pose[J.ShinR] = new(MathF.Max(0, cosine) * 34, 0, 0);
        pose[J.ShinL] = new(MathF.Max(0, -cosine) * 34, 0, 0);
        pose[J.FootR] = new(sine * 12, 0, 0);
        pose[J.FootL] = new(-sine * 12, 0, 0);
    }

    /// <summary>
    /// Computes the flight, bobbing between .36 and .64 around a height of .5. InAir holds the
    /// middle values of this motion, such as 8 for the chest and 20 for the shins; the cosine terms
    /// are added to them, so at phase 0 the chest is at 11 and the shins at 15.
    /// </summary>
    private static void Hover(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(0, .5f + sine * .14f, 0);
        pose[J.Chest] = new(8 + cosine * 3, 0, 0);
        pose[J.Head] = new(-8 - cosine * 5, 0, 0);
        FoldHands(pose, cosine * 4);
        // The legs swing together, ten degrees apart, and lean towards opposite sides, which
        // crosses the ankles.
        pose[J.LegR] = new(16 - sine * 6, 0, 10);
        pose[J.LegL] = new(6 - sine * 6, 0, -10);
        pose[J.ShinR] = pose[J.ShinL] = new(20 - cosine * 5, 0, 0);
        pose[J.FootR] = pose[J.FootL] = new(44 + sine * 10, 0, 0);
    }

    /// <summary>
    /// Starts from Hover and replaces chest, head, legs and feet; the folded arms and the shins
    /// stay as Hover leaves them. The order matters, as Hover clears the pose.
    /// </summary>
    private static void SinkDown(Pose pose, float phase)
    {
        Hover(pose, phase);
        // Scales height and bob alike: .5 becomes .2, and the whole range is .144 to .256.
        pose.Pos *= .4f;
        pose[J.Chest] = new(-8, 0, 0);
        pose[J.Head] = new(12, 0, 0);
        pose[J.LegR] = pose[J.LegL] = new(-22, 0, 0);
        pose[J.FootR] = pose[J.FootL] = new(26, 0, 0);
    }

    /// <summary>
    /// Sets upper arms and forearms only, so call it after the pose is cleared. The left arm moves
    /// the other way and by less than half as much, which keeps the pair from looking stiff: a sway
    /// of 2 gives -24 on the right and -26.8 on the left.
    /// </summary>
    private static void FoldHands(Pose pose, float sway)
    {
        pose[J.ArmR] = new(-26 + sway, 0, -6);
        pose[J.ArmL] = new(-26 - sway * .4f, 0, 6);
        pose[J.ForeR] = new(-62, 0, 40);
        pose[J.ForeL] = new(-62, 0, -40);
    }
}
