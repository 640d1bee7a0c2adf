/*
 * Animations for small staff: two attacks for bodies with legs, and a full set for a puddle
 * without them. Poke, Bite and the puddle's slap, hurt and melt are lists of keys, while Wobble
 * and Hop work out the idle and the run from the phase. The attacks begin and end in the same
 * neutral pose. The constants give the moments in seconds for those who attach events to the
 * clips.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>What the small staff does beside <see cref="HumanClips"/>; each use adds its own events at the moments named here.</summary>
public static class ClerkClips
{
    /// <summary>
    /// Three calls in Poke share this time for different joints. Keep it between the wind-up at .20
    /// and the key at .40.
    /// </summary>
    public const float PokeHits = .30f;
    /// <summary>
    /// The jaw, 34 degrees open at .14, is shut exactly here, so the hit falls on the snap.
    /// </summary>
    public const float BiteHits = .24f;
    public const float SlapHits = .34f;
    /// <summary>
    /// No key reads this, so it has to be kept in step with Hop by hand: Hop is in the air until
    /// phase .75, which is about .41 seconds in a clip of .55.
    /// </summary>
    public const float HopLands = .40f;

    /// <summary>Straight ahead with a pen.</summary>
    public static readonly Clip Poke = new Clip("Poke", .7f)
        .K(0, E.Lin, (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ForeR, -34, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -4, 0, 13))
        .K(0, E.Lin, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0))
        .K(.20f, E.Out, (J.Hips, 0, -30, 0), (J.Chest, -8, -24, 0), (J.Head, 4, 50, 0), (J.Pos, 0, .02f, -.10f))
        .K(.20f, E.Out, (J.ArmR, 24, 0, -34), (J.ForeR, -118, 0, 0), (J.HandR, 62, 0, 0), (J.ArmL, -70, 0, 20))
        .K(.20f, E.Out, (J.LegR, 18, 0, -8), (J.LegL, -24, 0, 8), (J.ShinL, 14, 0, 0), (J.Squash, .05f, 0, 0))
        .K(PokeHits, E.In, (J.Hips, 4, 26, 0), (J.Chest, 20, 24, 0), (J.Head, -16, -46, 0), (J.Pos, 0, -.05f, .18f))
        .K(PokeHits, E.In, (J.ArmR, -84, 0, 6), (J.ForeR, -4, 0, 0), (J.HandR, -24, 0, 0), (J.ArmL, 26, 0, 40))
        .K(PokeHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -46, 0, 8), (J.ShinL, 40, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.40f, E.Lin, (J.Chest, 18, 24, 0), (J.ArmR, -82, 0, 6))
        .K(.7f, E.IO, (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.7f, E.IO, (J.ArmR, -6, 0, -13), (J.ForeR, -34, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -4, 0, 13))
        .K(.7f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));

    /// <summary>A jump with open jaws.</summary>
    public static readonly Clip Bite = new Clip("Bite", .55f)
        .K(0, E.Lin, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Jaw, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6))
        .K(
            .14f,
            E.Out,
            (J.Chest, -12, 0, 0),
            (J.Head, -28, 0, 0),
            (J.Jaw, 34, 0, 0),
            (J.Pos, 0, .04f, -.08f),
            (J.Squash, -.12f, 0, 0)
        )
        .K(
            BiteHits,
            E.In,
            (J.Chest, 34, 0, 0),
            (J.Head, -14, 0, 0),
            (J.Jaw, 0, 0, 0),
            (J.Pos, 0, .10f, .22f),
            (J.Squash, .10f, 0, 0)
        )
        .K(BiteHits, E.In, (J.ArmR, 40, 0, -40), (J.ArmL, 40, 0, 40), (J.LegR, 50, 0, -6), (J.LegL, 50, 0, 6))
        .K(.55f, E.IO, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.55f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6));

    /// <summary>For what has no legs: a wobble.</summary>
    public static readonly Clip PuddleIdle = new("PuddleIdle", 1.6f, Wobble);

    /// <summary>A hop forwards with each turn.</summary>
    public static readonly Clip PuddleHop = new("PuddleHop", .55f, Hop);

    /// <summary>
    /// All five joints start and end at 0, the pose without any wobble. The squash goes down to
    /// -.26, up to .22 at the blow and down to -.14 before it settles, like a drop that gathers
    /// itself and springs.
    /// </summary>
    public static readonly Clip PuddleSlap = new Clip("PuddleSlap", .75f)
        .K(0, E.Lin, (J.Squash, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Chest, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0))
        .K(.24f, E.Out, (J.Squash, -.26f, 0, 0), (J.Chest, -16, 0, 0), (J.ArmR, -60, 0, -40), (J.ArmL, -60, 0, 40))
        .K(
            SlapHits,
            E.In,
            (J.Squash, .22f, 0, 0),
            (J.Pos, 0, .10f, .14f),
            (J.Chest, 30, 0, 0),
            (J.ArmR, 30, -50, 0),
            (J.ArmL, 30, 50, 0)
        )
        .K(.5f, E.Out, (J.Squash, -.14f, 0, 0), (J.Pos, 0, 0, .04f), (J.Chest, 8, 0, 0))
        .K(
            .75f,
            E.Back,
            (J.Squash, 0, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.Chest, 0, 0, 0),
            (J.ArmR, 0, 0, 0),
            (J.ArmL, 0, 0, 0)
        );

    /// <summary>
    /// Each swing is smaller than the one before, -.34, then .18, then 0. The arms are not keyed at
    /// all.
    /// </summary>
    public static readonly Clip PuddleHurt = new Clip("PuddleHurt", .4f)
        .K(0, E.Lin, (J.Squash, 0, 0, 0), (J.Chest, 0, 0, 0))
        .K(.07f, E.Out, (J.Squash, -.34f, 0, 0), (J.Chest, -24, 0, 10))
        .K(.20f, E.IO, (J.Squash, .18f, 0, 0), (J.Chest, 10, 0, -5))
        .K(.4f, E.Back, (J.Squash, 0, 0, 0), (J.Chest, 0, 0, 0));

    /// <summary>Runs out until only the tie floats.</summary>
    public static readonly Clip PuddleMelt = new Clip("PuddleMelt", 1.1f)
        .K(0, E.Lin, (J.Squash, 0, 0, 0), (J.Chest, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0))
        .K(.2f, E.Out, (J.Squash, .2f, 0, 0), (J.Chest, -10, 0, 6), (J.ArmR, -90, 0, -40), (J.ArmL, -90, 0, 40))
        .K(.6f, E.In, (J.Squash, -.7f, 0, 0), (J.Chest, 6, 0, 0))
        .K(1.1f, E.Out, (J.Squash, -.8f, 0, 0), (J.Chest, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0));

    /// <summary>
    /// Sine and cosine are a quarter of a cycle apart, so the chest leans round in a circle instead
    /// of to and fro. The squash runs twice as fast, two pulses for each round.
    /// </summary>
    static void Wobble(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Chest] = new(sine * 3, 0, cosine * 4);
        pose[J.ArmR] = new(sine * 12, 0, cosine * 8);
        pose[J.ArmL] = new(-sine * 12, 0, cosine * 8);
        pose.Squash = MathF.Sin(phase * MathF.Tau * 2) * .05f;
    }

    /// <summary>
    /// One cycle is a flight from phase .2 to .75 and a time on the ground for the rest, which runs
    /// over the end of the cycle. Squash has another formula for each part.
    /// </summary>
    static void Hop(Pose pose, float phase)
    {
        // Half a sine wave over the flight: 0 at phase .2, 1 at .475 and 0 at .75. Outside the
        // flight the sine is negative and is cut to 0.
        var flight = MathF.Max(0, MathF.Sin((phase - .2f) / .55f * MathF.PI));
        var isFlying = phase is > .2f and < .75f;
        // Time on the ground is counted from the landing, so .75 becomes 0, the wrap from 1 to 0
        // becomes .25 and the take-off at .2 becomes .45. The cosine less a quarter turn is a half
        // sine over that span, with its peak near phase .975 and no jump at the wrap.
        var ground = isFlying
            ? 0
            : MathF.Cos((phase < .5f ? phase + .25f : phase - .75f) / .45f * MathF.PI - MathF.PI / 2);
        pose.Clear();
        pose.Pos = new(0, isFlying ? flight * .30f : 0, 0);
        // Stretched by up to .16 in the air and pressed flat by up to .26 on the ground. Both
        // formulas give 0 at take-off and landing, so the change between them does not show.
        pose.Squash = isFlying ? flight * .16f : ground * -.26f;
        pose[J.Chest] = new(isFlying ? 14 - phase * 40 : 0, 0, 0);
        // Scaled by flight, so the arms lift off from 0 and are back at 0 on landing; only the
        // roll is mirrored between them.
        pose[J.ArmR] = new(-40 * (isFlying ? flight : 0), 0, -30 * (isFlying ? flight : 0));
        pose[J.ArmL] = new(-40 * (isFlying ? flight : 0), 0, 30 * (isFlying ? flight : 0));
    }
}
