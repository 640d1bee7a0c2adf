/*
 * Poses Lord Tithe over time, either by formula or by keys. Float computes the two looping clips,
 * Hover and Glide, from the phase alone; the others are chains of K calls, in which several calls
 * at one time make up one pose. Most chains start from Rest and close with AndRest, both of which
 * key the first pose of Hover, so that clips can follow one another without a jump. Wings turns an
 * opening and a beat into keys for the leg joints, which carry his wings. Named times are shared
 * with the attacks, so that pose and effect meet.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Bosses;

/// <summary>Lord Tithe on his own wings: two fans that shut into a cape.</summary>
public static class TitheClips
{
    /// <summary>
    /// Both the key time of the throw and the moment at which the two levies land, so changing it
    /// moves pose and shots together. It has to stay between the wind-up at .38 and the
    /// follow-through at .82, or the keys change places.
    /// </summary>
    public const float LevyLetsGo = .60f;
    /// <summary>
    /// Has to stay between the keys at .32 and .66 in Scoop; the blow in TitheAttacks lands by the
    /// same number.
    /// </summary>
    public const float ScoopHits = .50f;
    /// <summary>
    /// Has to stay between the keys at .36 and .78 in Catch, for the same reason.
    /// </summary>
    public const float CatchHits = .54f;
    /// <summary>
    /// Comes after the third finger, which is back up at .96 + .11 = 1.07, and after the crouch at
    /// 1.16 from which he bursts open.
    /// </summary>
    public const float TriplicateParts = 1.30f;
    public const float CountsHeals = .55f;
    /// <summary>
    /// Falls between the last bead at 1.7 and the key at 2.3 that still holds his back to the
    /// player. He therefore hears first, waits, and only then whirls round, by 2.62.
    /// </summary>
    public const float AuditHears = 2.0f;
    /// <summary>
    /// The wings go from 1.1 open at 4.1 to .05 here, and the later keys keep them nearly shut
    /// until he returns to rest.
    /// </summary>
    public const float AuditShuts = 4.4f;
    /// <summary>
    /// The fall starts from a height of .12 at 1.10 and ends here at -.46; the small bounce at 1.8
    /// has to come after it.
    /// </summary>
    public const float WrittenOffLands = 1.62f;

    /// <summary>
    /// Must stay above the keyed clips: static fields are initialised from top to bottom, and Rest
    /// reads Hover while those clips are being built. Moved below them, it would still be null at
    /// that point.
    /// </summary>
    public static readonly Clip Hover = new("Hover", 2.6f, (pose, phase) => Float(pose, phase, 0));
    /// <summary>
    /// The same curves as Hover in half the time, with a lean of 18 degrees added.
    /// </summary>
    public static readonly Clip Glide = new("Glide", 1.3f, (pose, phase) => Float(pose, phase, 18));

    /// <summary>Flicks a moth out of the net: it comes back with a tenth.</summary>
    public static readonly Clip Levy = Rest(new Clip("Levy", 1.3f), 0)
        .K(.38f, E.Out, (J.Hips, -6, -18, 0), (J.Chest, -10, -26, 0), (J.Head, 8, 42, 0), (J.Pos, 0, .16f, -.18f))
        .K(.38f, E.Out, (J.ArmR, -76, 25, -17), (J.ForeR, -39, 0, 0), (J.HandR, -14, -55, 24), (J.ArmL, -70, 0, 10))
        .K(.38f, E.Out, Wings(.9f, -16))
        .K(LevyLetsGo, E.In, (J.Hips, 8, 12, 0), (J.Chest, 20, 22, 0), (J.Head, -16, -28, 0), (J.Pos, 0, .02f, .26f))
        .K(LevyLetsGo, E.In, (J.ArmR, -40, -6, -10), (J.ForeR, -20, 0, 0), (J.HandR, -34, -26, -5), (J.ArmL, 30, 0, 34))
        .K(LevyLetsGo, E.In, Wings(.75f, 26))
        .K(.82f, E.Out, (J.Chest, 22, 26, 0), (J.ArmR, -34, -6, -10), (J.HandR, -26, -26, -5))
        .AndRest(1.3f);

    /// <summary>Sweeps the net flat over the floor, from his right to his left.</summary>
    public static readonly Clip Scoop = Rest(new Clip("Scoop", 1.15f), 0)
        .K(.32f, E.Out, (J.Hips, 0, -30, 0), (J.Chest, 2, -40, 0), (J.Head, 0, 60, 0), (J.Pos, 0, .10f, -.14f))
        .K(.32f, E.Out, (J.ArmR, -37, 28, 25), (J.ForeR, -13, 0, 0), (J.HandR, 15, -80, 23), (J.ArmL, -50, 0, 30))
        .K(.32f, E.Out, Wings(.85f, -10))
        .K(ScoopHits, E.In, (J.Hips, 12, 26, 0), (J.Chest, 22, 44, 0), (J.Head, -18, -56, 0), (J.Pos, 0, .03f, .26f))
        .K(ScoopHits, E.In, (J.ArmR, 13, 1, 20), (J.ForeR, -48, 0, 0), (J.HandR, -4, -82, 83), (J.ArmL, 20, 0, 56))
        .K(ScoopHits, E.In, Wings(.55f, 18))
        .K(.66f, E.Out, (J.Hips, 8, 38, 0), (J.Chest, 16, 58, 0), (J.ArmR, 7, 11, 5), (J.HandR, 9, -72, 65))
        .AndRest(1.15f);

    /// <summary>Brings the net down on somebody in front of him.</summary>
    public static readonly Clip Catch = Rest(new Clip("Catch", 1.25f), 0)
        .K(.36f, E.Out, (J.Hips, -10, 0, 0), (J.Chest, -18, 0, 0), (J.Head, 14, 0, 0), (J.Pos, 0, .34f, -.20f))
        .K(.36f, E.Out, (J.ArmR, -50, 24, -50), (J.ForeR, -56, 0, 0), (J.HandR, -1, -32, 6), (J.Squash, .05f, 0, 0))
        .K(.36f, E.Out, (J.ArmL, -140, 0, 20), (J.ForeL, -30, 0, 0))
        .K(.36f, E.Out, Wings(1.1f, -20))
        .K(CatchHits, E.In, (J.Hips, 16, 0, 0), (J.Chest, 34, 0, 0), (J.Head, -26, 0, 0), (J.Pos, 0, .06f, .30f))
        .K(
            CatchHits,
            E.In,
            (J.ArmR, -5, 40, 11),
            (J.ForeR, -45, 0, 0),
            (J.HandR, -17, -6, -34),
            (J.Squash, -.05f, 0, 0)
        )
        .K(CatchHits, E.In, (J.ArmL, -60, 0, 8), (J.ForeL, -20, 0, 0))
        .K(CatchHits, E.In, Wings(.6f, 34))
        .K(.78f, E.Lin, (J.Chest, 32, 0, 0), (J.ArmR, -5, 40, 11), (J.HandR, -17, -6, -34), (J.Squash, 0, 0, 0))
        .AndRest(1.25f);

    /// <summary>Shakes the net at his ear, and feels better for what he hears.</summary>
    public static readonly Clip Counts = Rest(new Clip("Counts", 1.4f), 0)
        .K(.20f, E.Out, (J.Head, 4, -8, 20), (J.Chest, 0, 0, 6), (J.HandR, -22, -59, 50), (J.ArmL, -60, 0, 6))
        .K(.28f, E.IO, (J.HandR, -22, -59, 28))
        .K(.36f, E.IO, (J.HandR, -22, -59, 50))
        .K(.44f, E.IO, (J.HandR, -22, -59, 28), (J.Jaw, 24, 0, 0), (J.Head, 6, -8, 22))
        .K(CountsHeals, E.Out, (J.HandR, -22, -59, 40), (J.Squash, -.05f, 0, 0))
        .K(.78f, E.Back, (J.Squash, .06f, 0, 0), (J.Pos, 0, .30f, 0), (J.Head, -6, 0, 0), (J.Jaw, -26, 0, 0))
        .K(.78f, E.Back, Wings(1.15f, -10))
        .K(1.0f, E.Lin, (J.Squash, .02f, 0, 0), (J.Pos, 0, .26f, 0), (J.Jaw, -20, 0, 0))
        .AndRest(1.4f);

    /// <summary>Shuts his wings about him and is gone: hide him at its end and let the moths out.</summary>
    public static readonly Clip Scatter = Rest(new Clip("Scatter", .42f), 0)
        .K(.16f, E.Out, (J.Squash, -.10f, 0, 0), (J.Chest, 24, 0, 0), (J.Head, 20, 0, 0), (J.Pos, 0, -.06f, 0))
        .K(.16f, E.Out, (J.ArmL, -60, -40, 0), (J.ForeL, -90, 0, 0))
        .K(.16f, E.Out, Wings(.8f, 66))
        .K(.16f, E.Out, (J.Root, 0, 40, 0))
        .K(.42f, E.In, (J.Squash, .55f, 0, 0), (J.Root, 0, 400, 0), (J.Pos, 0, .3f, 0))
        .K(.42f, E.In, Wings(.5f, 104));

    /// <summary>The opposite of <see cref="Scatter"/>, with a bow to himself.</summary>
    public static readonly Clip Gather = new Clip("Gather", .75f)
        .K(
            0,
            E.Lin,
            (J.Root, 0, -300, 0),
            (J.Squash, .5f, 0, 0),
            (J.Chest, 20, 0, 0),
            (J.Head, 10, 0, 0),
            (J.Pos, 0, .2f, 0)
        )
        .K(0, E.Lin, (J.ArmR, -34, 0, -16), (J.ForeR, -46, 0, 0), (J.HandR, -38, 0, 0))
        .K(0, E.Lin, (J.ArmL, -60, -40, 0), (J.ForeL, -90, 0, 0), (J.Jaw, 0, 0, 0), (J.Hips, 0, 0, 0))
        .K(0, E.Lin, Wings(.5f, 104))
        .K(.30f, E.Out, (J.Root, 0, 0, 0), (J.Squash, -.08f, 0, 0), (J.Chest, 16, 0, 0))
        .K(.36f, E.Out, Wings(1.1f, -14))
        .K(.50f, E.IO, (J.ArmL, -30, 0, 70), (J.ForeL, -14, 0, 0), (J.Squash, .03f, 0, 0), (J.Head, 14, 0, 0))
        .AndRest(.75f);

    /// <summary>"In triplicate." One, two, three on his fingers; then there are three of him.</summary>
    public static readonly Clip Triplicate = Rest(new Clip("Triplicate", 1.75f), 0)
        .K(.40f, E.Out, (J.Pos, 0, .36f, 0), (J.Chest, -8, 0, 0), (J.Head, -4, 0, 6), (J.Jaw, -18, 0, 0))
        .K(.40f, E.Out, (J.ArmL, -128, 0, 26), (J.ForeL, -46, 0, 0), (J.HandL, -20, 0, 0))
        .K(.40f, E.Out, Wings(.35f))
        .Beats(.52f)
        .Beats(.74f)
        .Beats(.96f)
        .K(1.16f, E.Out, (J.Squash, -.10f, 0, 0), (J.Chest, 18, 0, 0), (J.Head, 18, 0, 0), (J.Pos, 0, .2f, 0))
        .K(1.16f, E.Out, (J.ArmL, -60, -40, 0), (J.ForeL, -80, 0, 0))
        .K(1.16f, E.Out, Wings(.5f, 60))
        .K(TriplicateParts, E.In, (J.Squash, .12f, 0, 0), (J.Chest, -22, 0, 0), (J.Head, -16, 0, 0), (J.Pos, 0, .5f, 0))
        .K(
            TriplicateParts,
            E.In,
            (J.ArmL, -70, 0, 90),
            (J.ForeL, -6, 0, 0),
            (J.ArmR, -60, 0, -80),
            (J.HandR, -10, 0, 0)
        )
        .K(TriplicateParts, E.In, Wings(1.25f, -10))
        .AndRest(1.75f);

    /// <summary>
    /// Counts, his back to you. Then his antennae have heard something: he whirls round, looks at your feet, and shuts
    /// the books.
    /// </summary>
    public static readonly Clip Audit = Rest(new Clip("Audit", 5.4f), 0)
        .K(0, E.Lin, (J.Root, 0, 180, 0))
        .K(0, E.Lin, Counting(0))
        .K(.5f, E.IO, Counting(-34))
        .K(.9f, E.IO, Counting(4))
        .K(1.3f, E.IO, Counting(-34))
        .K(1.7f, E.IO, Counting(8))
        .K(AuditHears, E.Out, (J.Jaw, -34, 0, 0), (J.Head, -8, 0, 0), (J.Squash, .04f, 0, 0))
        .K(2.3f, E.Lin, (J.Root, 0, 180, 0), (J.Jaw, -30, 0, 0), (J.Head, -6, 26, 0), (J.ArmL, -96, 8, 10))
        .K(2.3f, E.Lin, Wings(.55f))
        .K(2.62f, E.In, (J.Root, 0, -8, 0), (J.Head, 0, 0, 0), (J.Squash, -.07f, 0, 0), (J.ArmL, -30, 0, 60))
        .K(2.70f, E.Out, Wings(1.2f, -16))
        .K(2.9f, E.Out, (J.Root, 0, 0, 0), (J.Squash, .02f, 0, 0))
        .K(3.2f, E.Lin, (J.Chest, 2, 0, 0), (J.Pos, 0, .12f, 0))
        .K(3.6f, E.IO, (J.Head, 26, 0, 10), (J.Chest, 20, 0, 0), (J.Pos, 0, .06f, .12f), (J.Jaw, 26, 0, 0))
        .K(4.1f, E.Lin, (J.Head, 26, 0, -8), (J.Chest, 20, 0, 0), (J.Jaw, 20, 0, 0))
        .K(4.1f, E.Lin, Wings(1.1f, -8))
        .K(AuditShuts, E.In, (J.Chest, -4, 0, 0), (J.Head, -6, 0, 0), (J.Squash, -.05f, 0, 0), (J.Jaw, -20, 0, 0))
        .K(AuditShuts, E.In, Wings(.05f, 10))
        .K(4.7f, E.Out, (J.Squash, .02f, 0, 0))
        .K(4.9f, E.Lin, Wings(.05f, 6))
        .AndRest(5.4f);

    /// <summary>
    /// The recoil is complete after .08, a sixth of the clip, and the remaining .40 brings him back
    /// to the hover pose. The three calls at .08 name different joints and together make one pose.
    /// </summary>
    public static readonly Clip Hurt = Rest(new Clip("Hurt", .48f), 0)
        .K(.08f, E.Out, (J.Chest, -20, 12, 0), (J.Head, -18, 0, 12), (J.Pos, 0, .10f, -.22f), (J.Jaw, -36, 0, 0))
        .K(.08f, E.Out, (J.ArmL, -46, 0, 56), (J.Squash, -.06f, 0, 0))
        .K(.08f, E.Out, Wings(1.1f, 26))
        .AndRest(.48f);

    /// <summary>Throws up his hands, and with them the net. What comes down is <see cref="WrittenOff"/>.</summary>
    public static readonly Clip LosesNet = Rest(new Clip("LosesNet", .62f), 0)
        .K(.12f, E.Out, (J.Chest, -22, 12, 6), (J.Head, -26, 0, 10), (J.Pos, 0, .22f, -.16f), (J.Jaw, -40, 0, 0))
        .K(.30f, E.Out, (J.ArmR, -172, 0, -14), (J.ForeR, -10, 0, 0), (J.HandR, 60, 0, 0), (J.Squash, .06f, 0, 0))
        .K(.30f, E.Out, (J.ArmL, -166, 0, 26), (J.ForeL, -10, 0, 0))
        .K(.30f, E.Out, Wings(1.15f, 20))
        .K(.62f, E.In, (J.Head, -34, 0, 0), (J.Tool, -70, 0, 0), (J.Pos, 0, .26f, -.1f), (J.Jaw, -50, 0, 0));

    /// <summary>
    /// The net has always wanted to know what he is worth. It sits on his head; he sits on the floor.
    /// </summary>
    public static readonly Clip WrittenOff = Rest(new Clip("WrittenOff", 3), 0)
        .K(0, E.Lin, (J.Pos, 0, .26f, -.1f), (J.ArmL, -166, 0, 26), (J.ArmR, -150, 0, -26), (J.ForeR, -30, 0, 0))
        .K(0, E.Lin, (J.Head, -30, 0, 0), (J.Squash, .06f, 0, 0))
        .K(.10f, E.Out, (J.Head, 22, 0, 0), (J.Squash, -.12f, 0, 0), (J.Pos, 0, 0, 0))
        .K(.30f, E.Out, (J.Squash, .03f, 0, 0), (J.ArmR, -120, 44, 0), (J.ForeR, -90, 0, 0), (J.HandR, 0, 0, 0))
        .K(.30f, E.Out, (J.ArmL, -120, -44, 0), (J.ForeL, -90, 0, 0))
        .K(.55f, E.IO, (J.Head, 6, 24, 14), (J.Chest, 0, 10, 8), (J.Root, 0, 30, 0))
        .K(.85f, E.IO, (J.Head, 6, -24, -14), (J.Chest, 0, -10, -8), (J.Root, 0, -24, 0))
        .K(1.10f, E.IO, (J.Head, -8, 0, 8), (J.Chest, -10, 0, 0), (J.Root, 0, 0, 0), (J.Pos, 0, .12f, 0))
        .K(1.10f, E.Out, Wings(1.05f, 10))
        .K(
            WrittenOffLands,
            E.In,
            (J.Pos, 0, -.46f, 0),
            (J.Squash, -.10f, 0, 0),
            (J.Chest, 16, 0, 0),
            (J.Head, 20, 0, 0)
        )
        .K(
            WrittenOffLands,
            E.In,
            (J.ArmR, -30, 0, -40),
            (J.ForeR, -20, 0, 0),
            (J.ArmL, -30, 0, 40),
            (J.ForeL, -20, 0, 0)
        )
        .K(WrittenOffLands, E.In, Wings(.5f, 30))
        .K(1.8f, E.Out, (J.Squash, .02f, 0, 0), (J.Pos, 0, -.42f, 0))
        .K(2.4f, E.IO, (J.Squash, -.03f, 0, 0), (J.Chest, 20, 0, 4), (J.Head, 30, 0, 8), (J.Pos, 0, -.46f, 0))
        .K(3, E.IO, (J.Jaw, 40, 0, 0))
        .K(3, E.IO, Wings(.12f, 6));

    /// <summary>
    /// One finger counted: down at the given time, up again .11 later. Triplicate calls it at .52,
    /// .74 and .96, so each beat has .11 down and .11 up, and the last ends at 1.07, before the
    /// crouch at 1.16. Hand and head return to the values keyed at .40, so every beat starts from
    /// the same pose. Beats less than .11 apart would run into each other.
    /// </summary>
    private static Clip Beats(this Clip clip, float at) =>
        clip.K(at, E.In, (J.HandL, 26, 0, 0), (J.Head, 4, 0, 0), (J.Squash, -.025f, 0, 0))
            .K(at + .11f, E.Out, (J.HandL, -20, 0, 0), (J.Head, -4, 0, 6), (J.Squash, .01f, 0, 0));

    /// <summary>His hand moves one bead to the side, as on an abacus.</summary>
    private static Key[] Counting(float aside) =>
        [
            (J.ArmL, -104, aside, 10),
            (J.ForeL, -34, 0, 0),
            (J.Head, 8, -aside * .4f, 0),
            (J.Jaw, 12 + aside * .3f, 0, 0),
        ];

    /// <param name="open">1 is spread, 0 a cape.</param>
    /// <param name="forward">Degrees that both wings beat forwards.</param>
    private static Key[] Wings(float open, float forward = 0)
    {
        // Spread wings lean back, so that they are seen from above, and apart, so that they are seen from the side.
        const float Lean = -24;
        // What is left of the sideways angle when the wings are fully spread; a shut wing has 30
        // instead.
        const float Apart = 9;

        // Not clamped. Some clips open the wings beyond 1, which makes this negative and bends the
        // joints a little past straight: at 1.25 it is -.25, and the leg's last angle becomes 16
        // instead of 0.
        var shut = 1 - open;
        // Blends from 9 when spread to 30 when shut, then takes off the forward beat. Half open
        // without a beat gives 9 + 21 * .5 = 19.5; with the beat of 104 that ends Scatter it
        // becomes -84.5, which swings the wings round to his front. The right wing takes the same
        // angles with the last two signs turned.
        var back = Apart + (30 - Apart) * shut - forward;
        return
        [
            (J.LegL, Lean * open, back, -64 * shut),
            (J.ShinL, Lean * open, back, -38 * shut),
            (J.FootL, Lean * open, back, -10 * shut),
            (J.LegR, Lean * open, -back, 64 * shut),
            (J.ShinR, Lean * open, -back, 38 * shut),
            (J.FootR, Lean * open, -back, 10 * shut),
        ];
    }

    /// <summary>
    /// Rest as an extension, so that it can stand at the end of a chain. The time given is the
    /// length of the clip; an earlier one would leave the end without its resting key.
    /// </summary>
    private static Clip AndRest(this Clip clip, float at) => Rest(clip, at);

    /// <summary>The first pose of <see cref="Hover"/>: everything begins and ends with it.</summary>
    private static Clip Rest(Clip clip, float at) => clip.K(at, E.IO, PoseKeys.Of(Hover));

    /// <summary>
    /// Computes one moment of Hover (lean 0) or Glide (lean 18). The phase enters only through sine
    /// and cosine of a full turn, so phase 1 gives the same pose as phase 0 and the loop has no
    /// seam. The pose at phase 0 is also what Rest keys, so a change here shifts the start and end
    /// of the keyed clips as well.
    /// </summary>
    private static void Float(Pose pose, float phase, float lean)
    {
        // Two waves a quarter turn apart: parts that follow the cosine reach their extremes while
        // the sine parts pass their middle, so he doesn't move all of a piece.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Several joints, such as the left hand, are not set below, and would otherwise keep what
        // the pose held before.
        pose.Clear();
        // Bobs between .05 and .19, so the height stays above zero.
        pose.Pos = new(0, .12f + sine * .07f, 0);
        // Hips and chest split the lean .6 to .4: at 18 degrees they take 10.8 and 7.2, which
        // bends him over two joints rather than one.
        pose[J.Hips] = new(lean * .6f, 0, cosine * 1.5f);
        pose[J.Chest] = new(2 + lean * .4f, sine * 3, 0);
        // Takes back nine tenths of the lean, 16.2 of 18 degrees, so that he looks ahead while he
        // glides. Its turn also runs against that of the chest.
        pose[J.Head] = new(-lean * .9f - sine * 2, -sine * 5, 0);
        // Swings 6 degrees either way about 0 in Hover, and about -18 in Glide.
        pose[J.Jaw] = new(cosine * 6 - lean, 0, 0);
        pose[J.ArmR] = new(-34 + sine * 2, 0, -34);
        pose[J.ForeR] = new(-46, 0, 0);
        // The whole lean is taken off again at the hand, as the right arm and forearm above it
        // ignore the lean.
        pose[J.HandR] = new(-22 - lean, -59, 34);
        // Swings 4 degrees with the sine, twice as far as the right arm, and takes the whole lean
        // on top.
        pose[J.ArmL] = new(-14 + lean + sine * 4, 0, 16 - cosine * 3);
        pose[J.ForeL] = new(-44 - sine * 6, 0, 0);
        // Down fast, up slowly.
        var beat = MathF.Sin(phase * MathF.Tau + .8f * cosine);
        // The opening breathes between .77 and .91, so these wings are never quite spread. The
        // beat adds up to 9 degrees either way, and Glide shifts that back by 10.8. Its angle
        // advances at 1 - .8 * sine of the normal rate, from .2 to 1.8: this makes one stroke
        // quick and the other slow. The factor must stay below 1, or the wings would briefly run
        // backwards.
        foreach (var (joint, x, y, z) in Wings(.84f + .07f * sine, 9 * beat - lean * .6f))
            pose[joint] = new(x, y, z);
    }
}
