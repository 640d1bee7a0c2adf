/*
 * Animates a body without legs by squashing it, lifting it and turning its chest and arms. Idle
 * and Hop are computed from a phase by Wobble and Leap, while the other clips are lists of timed
 * keys. Damps hands them to the animator and uses SlapHits and FlopLands again to time the blows.
 */
namespace Torvik.Content.Enemies;

/// <summary>How a puddle gets about.</summary>
public static class DampClips
{
    /// <summary>
    /// Both the key where the slap strikes and the hit time given to StaffMoves.Swing, so that
    /// moving it moves picture and blow together.
    /// </summary>
    public const float SlapHits = .34f;
    /// <summary>
    /// The key where Flop is flattest, and the Lands of the jam damp's blow. It has to stay between
    /// the neighbouring keys at .74 and 1.12. Flop also keys Pos at .58 with the 0 it already had,
    /// which keeps him on the ground until the jump.
    /// </summary>
    public const float FlopLands = .9f;

    public static readonly Clip Idle = new("Idle", 1.6f, Wobble);

    /// <summary>A hop forwards with each turn.</summary>
    public static readonly Clip Hop = new("Hop", .55f, Leap);

    public static readonly Clip Slap = new Clip("Slap", .75f)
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

    /// <summary>He gathers himself, goes up and comes down flat.</summary>
    public static readonly Clip Flop = new Clip("Flop", 1.5f)
        .K(0, E.Lin, (J.Squash, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Chest, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0))
        .K(.2f, E.Out, (J.Squash, -.3f, 0, 0), (J.Chest, 0, 0, 5), (J.ArmR, -30, 0, -70), (J.ArmL, -30, 0, 70))
        .K(.4f, E.IO, (J.Squash, -.36f, 0, 0), (J.Chest, 0, 0, -5))
        .K(.58f, E.IO, (J.Squash, -.44f, 0, 0), (J.Chest, 0, 0, 0), (J.Pos, 0, 0, 0))
        .K(.74f, E.Out, (J.Squash, .3f, 0, 0), (J.Pos, 0, 1.1f, 0), (J.ArmR, -150, 0, -40), (J.ArmL, -150, 0, 40))
        .K(FlopLands, E.In, (J.Squash, -.5f, 0, 0), (J.Pos, 0, 0, 0), (J.ArmR, 0, 0, -80), (J.ArmL, 0, 0, 80))
        .K(1.12f, E.Out, (J.Squash, .16f, 0, 0))
        .K(1.5f, E.Back, (J.Squash, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0));

    public static readonly Clip Hurt = new Clip("Hurt", .4f)
        .K(0, E.Lin, (J.Squash, 0, 0, 0), (J.Chest, 0, 0, 0))
        .K(.07f, E.Out, (J.Squash, -.34f, 0, 0), (J.Chest, -24, 0, 10))
        .K(.20f, E.IO, (J.Squash, .18f, 0, 0), (J.Chest, 10, 0, -5))
        .K(.4f, E.Back, (J.Squash, 0, 0, 0), (J.Chest, 0, 0, 0));

    /// <summary>Runs out until only the tie floats.</summary>
    public static readonly Clip Melt = new Clip("Melt", 1.1f)
        .K(0, E.Lin, (J.Squash, 0, 0, 0), (J.Chest, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0))
        .K(.2f, E.Out, (J.Squash, .2f, 0, 0), (J.Chest, -10, 0, 6), (J.ArmR, -90, 0, -40), (J.ArmL, -90, 0, 40))
        .K(.6f, E.In, (J.Squash, -.7f, 0, 0), (J.Chest, 6, 0, 0))
        .K(1.1f, E.Out, (J.Squash, -.8f, 0, 0), (J.Chest, 0, 0, 0), (J.ArmR, 0, 0, 0), (J.ArmL, 0, 0, 0));

    /// <summary>
    /// Sine and cosine make whole turns in one phase, so the end meets the start without a jerk.
    /// Chest tilt on X and Z is a quarter turn apart, which makes him lean round in a circle, and
    /// the squash pulses twice meanwhile.
    /// </summary>
    private static void Wobble(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose[J.Chest] = new(sine * 3, 0, cosine * 4);
        pose[J.ArmR] = new(sine * 12, 0, cosine * 8);
        pose[J.ArmL] = new(-sine * 12, 0, cosine * 8);
        pose.Squash = MathF.Sin(phase * MathF.Tau * 2) * .05f;
    }

    /// <summary>
    /// He is in the air from phase .2 to .75 and on the ground for the rest, across the seam of the
    /// loop. Only height is set here, so the way forwards has to come from whatever moves him.
    /// </summary>
    private static void Leap(Pose pose, float phase)
    {
        // Half a sine wave: 0 at .2, 1 at .475 and 0 again at .75. Max cuts off the negative part
        // outside the flight.
        var flight = MathF.Max(0, MathF.Sin((phase - .2f) / .55f * MathF.PI));
        var isFlying = phase is > .2f and < .75f;
        // Counts the time since landing over the seam: phase .75 gives 0, phases 1 and 0 both give
        // .25, and .2 gives .45. The cosine turns this into 0 at landing, 1 at phase .975 and 0 at
        // take-off, so the squash meets the stretch of the flight at zero.
        var ground = isFlying
            ? 0
            : MathF.Cos((phase < .5f ? phase + .25f : phase - .75f) / .45f * MathF.PI - MathF.PI / 2);
        pose.Clear();
        pose.Pos = new(0, isFlying ? flight * .30f : 0, 0);
        pose.Squash = isFlying ? flight * .16f : ground * -.26f;
        // Tips from 6 degrees at take-off through -5 at the top to -16 at landing.
        pose[J.Chest] = new(isFlying ? 14 - phase * 40 : 0, 0, 0);
        pose[J.ArmR] = new(-40 * (isFlying ? flight : 0), 0, -30 * (isFlying ? flight : 0));
        pose[J.ArmL] = new(-40 * (isFlying ? flight : 0), 0, 30 * (isFlying ? flight : 0));
    }
}
