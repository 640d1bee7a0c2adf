/*
 * Animations of the fire creature, nearly all grown out of one burning motion. Burn works out the
 * idle pose, and Hop calls it and then replaces some joints for the run. Toss, Hurt and Fizzle
 * start from the Flicker clip, so Flicker has to be declared above them. Fizzle also drives the
 * glow and the tint of the body through the channels Heat and Tint, which must be declared before
 * it as well.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Never still, always pleased. The flame on its head lags behind.</summary>
public static class CinderClips
{
    /// <summary>
    /// Seconds into Toss. Three calls share it for different joints, and Cinders uses it for the
    /// throw and for the shot. Keep it between the keys at .44 and .70.
    /// </summary>
    public const float TossLetsGo = .54f;
    /// <summary>
    /// Also a key time for Heat and Tint, so the glow drops from 1.3 to .25 and the body turns grey
    /// just as it sits down. Keep it between .46 and .82.
    /// </summary>
    public const float FizzleLands = .70f;

    // Both belong to the body on the animator's own object.
    private static readonly Channel Heat = Channel.Of<SkinnedRenderer>(
        body => body.Glow,
        (body, glow) => body.Glow = glow
    );
    private static readonly Channel Tint = Channel.Of<SkinnedRenderer>(
        body => body.Tint,
        (body, tint) => body.Tint = tint
    );

    public static readonly Clip Flicker = new("Flicker", 1.1f, (pose, phase) => Burn(pose, phase));

    /// <summary>From one foot to the other, as sparks jump.</summary>
    public static readonly Clip Skip = new("Skip", .56f, Hop);

    /// <summary>Show the fire in its hand from the start to the throw.</summary>
    public static readonly Clip Toss = Stance
        .From(Flicker, "Toss", 1.05f)
        .K(.34f, E.Out, (J.Hips, 0, -20, 0), (J.Chest, -16, -34, 0), (J.Head, -6, 30, -10), (J.Squash, -.16f, 0, 0))
        .K(.34f, E.Out, (J.ArmR, -196, 0, -24), (J.ForeR, -20, 0, 0), (J.ArmL, -84, 0, 30), (J.Pos, 0, -.02f, -.10f))
        .K(.44f, E.Lin, (J.Squash, -.20f, 0, 0), (J.Chest, -20, -38, 0))
        .K(TossLetsGo, E.In, (J.Hips, 8, 22, 0), (J.Chest, 34, 34, 0), (J.Head, -22, -40, 8), (J.Squash, .24f, 0, 0))
        .K(TossLetsGo, E.In, (J.ArmR, -74, 0, 14), (J.ForeR, 0, 0, 0), (J.ArmL, 40, 0, 50), (J.Pos, 0, .20f, .14f))
        .K(TossLetsGo, E.In, (J.LegR, 44, 0, -8), (J.LegL, -50, 0, 8))
        .K(.70f, E.In, (J.Pos, 0, 0, .12f), (J.Squash, -.18f, 0, 0), (J.LegR, 0, 0, -8), (J.LegL, 0, 0, 8))
        .BackTo(Flicker);

    public static readonly Clip Hurt = Stance.Jolt(Flicker);

    /// <summary>Goes out. It fans itself with the clipboard, but there is nothing left to fan.</summary>
    public static readonly Clip Fizzle = Stance
        .From(Flicker, "Fizzle", 2.1f)
        .K(.16f, E.Out, (J.Squash, .30f, 0, 0), (J.Head, -24, 0, 0), (J.ArmR, -130, 0, -50), (J.ArmL, -130, 0, 50))
        .K(.16f, E.Out, (J.Pos, 0, .12f, 0))
        .K(.46f, E.IO, (J.Squash, -.10f, 0, 0), (J.Head, 10, 0, 16), (J.Chest, 6, 0, 8), (J.Pos, 0, 0, 0))
        .K(.46f, E.IO, (J.ArmR, -10, 0, -30), (J.ArmL, -60, 0, 30))
        .K(FizzleLands, E.In, (J.Squash, -.34f, 0, 0), (J.Head, -4, 0, 0), (J.Chest, -10, 0, 0), (J.ArmR, 20, 0, -60))
        .K(FizzleLands, E.In, (J.LegR, -80, 0, -30), (J.LegL, -80, 0, 30), (J.Pos, 0, -.10f, 0))
        .K(FizzleLands, E.In, (J.ArmL, -40, -20, 40))
        .K(.82f, E.Out, (J.Squash, -.20f, 0, 0))
        .K(1.02f, E.IO, (J.ArmL, -110, -50, 20), (J.Head, -10, 14, 0), (J.Squash, -.24f, 0, 0))
        .K(1.16f, E.IO, (J.ArmL, -50, -20, 40), (J.HandL, 40, 0, 0))
        .K(1.28f, E.IO, (J.ArmL, -110, -50, 20), (J.HandL, -20, 0, 0))
        .K(1.40f, E.IO, (J.ArmL, -50, -20, 40), (J.HandL, 40, 0, 0))
        .K(1.52f, E.IO, (J.ArmL, -110, -50, 20), (J.HandL, -20, 0, 0), (J.Head, -10, 14, 0))
        .K(2.1f, E.IO, (J.ArmL, -20, 0, 60), (J.HandL, 30, 0, 0), (J.Head, 12, 0, -8), (J.Squash, -.34f, 0, 0))
        .Move(Heat, "", E.Out, (0, 1), (.3f, 1.3f), (FizzleLands, .25f), (1.3f, .4f), (2.1f, .1f))
        .Move(Tint, "", (.2f, Color.White), (FizzleLands, Color.Hex(0x8A7078)), (2.1f, Color.Hex(0x5C5364)));

    /// <summary>
    /// Every wave makes a whole number of turns per cycle, one or three, so the end of the loop
    /// meets its start. Clear comes first so that joints not named here keep nothing from an
    /// earlier pose.
    /// </summary>
    private static void Burn(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        var quick = MathF.Sin(phase * MathF.Tau * 3);
        pose.Clear();
        // Height runs from .03 to .06 and peaks twice a cycle, so it never touches down while
        // idling.
        pose.Pos = new(0, .03f + MathF.Abs(sine) * .03f, 0);
        pose.Squash = quick * .04f;
        pose[J.Hips] = new(0, 0, cosine * 4);
        pose[J.Chest] = new(-4, sine * 8, -cosine * 4);
        // Taking .8 radians off sets the roll about an eighth of a cycle behind sine, some .14
        // seconds in this clip; that is the lag of the flame.
        pose[J.Head] = new(quick * 4, -sine * 10, MathF.Sin(phase * MathF.Tau - .8f) * 9);
        pose[J.ArmR] = new(-24 + quick * 6, 0, -46 + cosine * 8);
        pose[J.ForeR] = new(-20, 0, 0);
        pose[J.ArmL] = new(-74 + sine * 5, 0, 34);
        pose[J.ForeL] = new(-26, 0, 0);
        pose[J.HandL] = new(8, 0, 0);
        pose[J.LegR] = new(0, 0, -8);
        pose[J.LegL] = new(0, 0, 8);
    }

    private static void Hop(Pose pose, float phase)
    {
        // Must come first, because Burn clears the pose. What Hop does not set again stays as Burn
        // left it: the right forearm and the whole left arm with the clipboard.
        Burn(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Two jumps a cycle, with the ground at phase 0 and .5. There cosine is 1 and -1, so it
        // lands .03 to one side and then .03 to the other.
        var flight = MathF.Abs(sine);
        pose.Pos = new(cosine * .03f, flight * .22f, 0);
        // Squash is -.14 on the ground and .12 at the top of the jump: flat on landing, stretched
        // in the air.
        pose.Squash = flight * .26f - .14f;
        pose[J.Hips] = new(10, 0, cosine * 10);
        pose[J.Chest] = new(8, -sine * 12, -cosine * 8);
        // The hips roll with cosine and the head with the same wave 1 radian later, about .09
        // seconds in this clip.
        pose[J.Head] = new(-10 - flight * 8, sine * 12, MathF.Cos(phase * MathF.Tau - 1) * 14);
        pose[J.LegR] = new(-sine * 60, 0, -8);
        pose[J.LegL] = new(sine * 60, 0, 8);
        pose[J.ArmR] = new(-30 + sine * 50, 0, -54);
    }
}
