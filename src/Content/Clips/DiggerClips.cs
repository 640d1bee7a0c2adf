/*
 * Holds the movements of the player's figure. Shoulder computes Rest from a phase, while the other
 * clips list moments with values for parts of the body. The moments needn't be in order across a
 * whole clip: Mine goes back to 0 for the left arm after it has finished the rest. Mine, TurboMine
 * and Fly bring each part they move back to its first value, so that the repeat doesn't jump. Land
 * and TouchDown end in the stance in which Leap begins.
 */
namespace Torvik.Content.Clips;

/// <summary>
/// What only the player does. As with <see cref="HumanClips"/>, each use adds its own events at the moments named here.
/// </summary>
public static class DiggerClips
{
    /// <summary>
    /// The bite, in seconds from the start of Mine. The clip uses it for its own strike poses, the
    /// left arm's included, so a new value moves them all. It has to stay between the wind-up at
    /// .26 and the recoil at .44. The right arm now goes from -146 to -84 in .10 seconds.
    /// </summary>
    public const float MineHits = .36f;
    /// <summary>
    /// Just after the wind-up at .26, so the slow lift leaves no trail. It isn't derived from
    /// MineHits: if the strike moves, this has to be moved by hand.
    /// </summary>
    public const float MineTrailBegins = .27f;
    /// <summary>
    /// With the beginning at .27 the trail lasts .19 seconds and spans the bite at .36. It ends .02
    /// after the recoil pose.
    /// </summary>
    public const float MineTrailEnds = .46f;
    /// <summary>
    /// The strike poses of TurboMine use this moment, which has to stay between its start and the
    /// recoil at .21. MineHits won't do for this clip: .36 is its very end.
    /// </summary>
    public const float TurboHits = .17f;
    /// <summary>
    /// Until this moment Land keeps J.Pos at 0; then the body sinks to -.27 at .36, so the value
    /// has to stay below that. Land begins with the arms, legs, chest and head as Leap leaves them,
    /// such as -158 for both arms, so a change to one of these poses has to be made in the other
    /// too.
    /// </summary>
    public const float Lands = .27f;

    /// <summary>The pickaxe over the shoulder, and a look round: as long as two breaths.</summary>
    public static readonly Clip Rest = new("Rest", 5.46f, Shoulder);

    /// <summary>Slowly back, the free hand aiming, fast down, a bite of two frames, back with a swing.</summary>
    public static readonly Clip Mine = new Clip("Mine", .78f, loop: true)
        .K(
            0,
            E.IO,
            (J.Chest, 4, 0, 0),
            (J.Head, 0, 0, 0),
            (J.ArmR, -30, 0, -12),
            (J.ForeR, -50, 0, 0),
            (J.HandR, 0, 0, 0)
        )
        .K(0, E.IO, (J.Hips, 0, 0, 0), (J.Pos, 0, 0, 0), (J.LegR, 0, 0, -6), (J.LegL, 0, 0, 6), (J.ShinR, 0, 0, 0))
        .K(0, E.IO, (J.ShinL, 0, 0, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(.26f, E.Out, (J.Hips, -6, -22, 0), (J.Chest, -16, -26, 0), (J.Head, 14, 34, 0), (J.ArmR, -146, 0, -16))
        .K(.26f, E.Out, (J.ForeR, -50, 0, 0), (J.HandR, 34, 0, 0), (J.Pos, 0, .03f, -.06f), (J.LegR, 14, 0, -10))
        .K(
            .26f,
            E.Out,
            (J.LegL, -26, 0, 8),
            (J.ShinR, 10, 0, 0),
            (J.ShinL, 20, 0, 0),
            (J.Squash, .06f, 0, 0),
            (J.Pack, 6, 0, 0)
        )
        .K(MineHits, E.In, (J.Hips, 12, 16, 0), (J.Chest, 28, 20, 0), (J.Head, -22, -24, 0), (J.ArmR, -84, 0, 10))
        .K(MineHits, E.In, (J.ForeR, -8, 0, 0), (J.HandR, 8, 0, 0), (J.Pos, 0, -.09f, .10f), (J.LegR, 24, 0, -10))
        .K(
            MineHits,
            E.In,
            (J.LegL, -44, 0, 8),
            (J.ShinR, 22, 0, 0),
            (J.ShinL, 48, 0, 0),
            (J.Squash, -.07f, 0, 0),
            (J.Pack, -12, 0, 0)
        )
        .K(
            .44f,
            E.Lin,
            (J.Chest, 25, 18, 0),
            (J.ArmR, -88, 0, 10),
            (J.HandR, 2, 0, 0),
            (J.Squash, -.03f, 0, 0),
            (J.Pack, 5, 0, 0)
        )
        .K(
            .78f,
            E.IO,
            (J.Chest, 4, 0, 0),
            (J.Head, 0, 0, 0),
            (J.ArmR, -30, 0, -12),
            (J.ForeR, -50, 0, 0),
            (J.HandR, 0, 0, 0)
        )
        .K(.78f, E.IO, (J.Hips, 0, 0, 0), (J.Pos, 0, 0, 0), (J.LegR, 0, 0, -6), (J.LegL, 0, 0, 6), (J.ShinR, 0, 0, 0))
        .K(.78f, E.IO, (J.ShinL, 0, 0, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(0, E.IO, (J.ArmL, -20, 0, 16), (J.ForeL, -46, 0, 0))
        .K(.24f, E.Out, (J.ArmL, -82, -6, 10), (J.ForeL, -14, 0, 0))
        .K(MineHits, E.In, (J.ArmL, 8, 0, 30), (J.ForeL, -70, 0, 0))
        .K(.48f, E.Out, (J.ArmL, 24, 0, 38), (J.ForeL, -56, 0, 0))
        .K(.78f, E.IO, (J.ArmL, -20, 0, 16), (J.ForeL, -46, 0, 0));

    /// <summary>Twice as fast, hopping, never quite coming down to rest.</summary>
    public static readonly Clip TurboMine = new Clip("TurboMine", .36f, loop: true)
        .K(0, E.IO, (J.Hips, -4, -14, 0), (J.Chest, -14, -20, 0), (J.Head, 10, 26, 0), (J.ArmR, -140, 0, -12))
        .K(0, E.IO, (J.ForeR, -44, 0, 0), (J.HandR, 30, 0, 0), (J.Pos, 0, .08f, -.03f), (J.LegR, 2, 0, -12))
        .K(
            0,
            E.IO,
            (J.LegL, -20, 0, 10),
            (J.ShinR, 26, 0, 0),
            (J.ShinL, 34, 0, 0),
            (J.Squash, .07f, 0, 0),
            (J.Pack, 12, 0, 0)
        )
        .K(TurboHits, E.In, (J.Hips, 14, 14, 0), (J.Chest, 34, 18, 0), (J.Head, -26, -20, 0), (J.ArmR, -82, 0, 10))
        .K(TurboHits, E.In, (J.ForeR, -6, 0, 0), (J.HandR, 10, 0, 0), (J.Pos, 0, -.10f, .09f), (J.LegR, 20, 0, -12))
        .K(
            TurboHits,
            E.In,
            (J.LegL, -46, 0, 10),
            (J.ShinR, 30, 0, 0),
            (J.ShinL, 54, 0, 0),
            (J.Squash, -.08f, 0, 0),
            (J.Pack, -14, 0, 0)
        )
        .K(.21f, E.Lin, (J.Chest, 32, 18, 0), (J.ArmR, -86, 0, 10), (J.Squash, -.04f, 0, 0))
        .K(.36f, E.IO, (J.Hips, -4, -14, 0), (J.Chest, -14, -20, 0), (J.Head, 10, 26, 0), (J.ArmR, -140, 0, -12))
        .K(.36f, E.IO, (J.ForeR, -44, 0, 0), (J.HandR, 30, 0, 0), (J.Pos, 0, .08f, -.03f), (J.LegR, 2, 0, -12))
        .K(
            .36f,
            E.IO,
            (J.LegL, -20, 0, 10),
            (J.ShinR, 26, 0, 0),
            (J.ShinL, 34, 0, 0),
            (J.Squash, .07f, 0, 0),
            (J.Pack, 12, 0, 0)
        )
        .K(0, E.IO, (J.ArmL, -82, -6, 10), (J.ForeL, -14, 0, 0))
        .K(TurboHits, E.In, (J.ArmL, 8, 0, 30), (J.ForeL, -70, 0, 0))
        .K(.23f, E.Out, (J.ArmL, 18, 0, 36), (J.ForeL, -60, 0, 0))
        .K(.36f, E.IO, (J.ArmL, -82, -6, 10), (J.ForeL, -14, 0, 0));

    /// <summary>A cup of tea, emptied in one go.</summary>
    public static readonly Clip Drink = new Clip("Drink", .9f)
        .K(0, E.Lin, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.ArmL, -4, 0, 13), (J.ForeL, -24, 0, 0))
        .K(0, E.Lin, (J.HandL, 0, 0, 0))
        .K(.25f, E.Out, (J.Chest, -2, 0, 0), (J.Head, -8, 0, 0), (J.ArmL, -78, -34, -5), (J.ForeL, -46, 0, 0))
        .K(.25f, E.Out, (J.HandL, 0, 0, 0))
        .K(.45f, E.IO, (J.Chest, -12, 0, 0), (J.Head, -30, 0, 0), (J.ArmL, -86, -34, -5), (J.ForeL, -50, 0, 0))
        .K(.45f, E.IO, (J.HandL, -40, 0, 0))
        .K(.65f, E.Lin, (J.Chest, -12, 0, 0), (J.Head, -32, 0, 0), (J.ArmL, -88, -34, -5), (J.ForeL, -50, 0, 0))
        .K(.65f, E.Lin, (J.HandL, -50, 0, 0))
        .K(.9f, E.IO, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.ArmL, -4, 0, 13), (J.ForeL, -24, 0, 0))
        .K(.9f, E.IO, (J.HandL, 0, 0, 0));

    /// <summary>The free hand reaches for a lever and takes it along.</summary>
    public static readonly Clip Pull = new Clip("Pull", .6f)
        .K(0, E.Lin, (J.Head, 0, 0, 0), (J.ArmL, -4, 0, 13), (J.ForeL, -24, 0, 0))
        .K(.12f, E.Out, (J.Head, 6, 0, 0), (J.ArmL, -104, -14, 0), (J.ForeL, -12, 0, 0))
        .K(.36f, E.IO, (J.Head, 10, 0, 0), (J.ArmL, -52, 18, 0), (J.ForeL, -18, 0, 0))
        .K(.6f, E.IO, (J.Head, 0, 0, 0), (J.ArmL, -4, 0, 13), (J.ForeL, -24, 0, 0));

    /// <summary>Down into the knees and up with a turn, to hang in the air.</summary>
    public static readonly Clip Leap = new Clip("Leap", .62f)
        .K(0, E.Lin, (J.Root, 0, 0, 0), (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(
            0,
            E.Lin,
            (J.LegR, -2, 0, -6),
            (J.LegL, -2, 0, 6),
            (J.ShinR, 4, 0, 0),
            (J.ShinL, 4, 0, 0),
            (J.Squash, 0, 0, 0)
        )
        .K(.15f, E.Out, (J.Root, 0, -24, 0), (J.Chest, 34, 0, 0), (J.Head, -24, 0, 0), (J.Pos, 0, -.24f, 0))
        .K(.15f, E.Out, (J.ArmR, 52, 0, -22), (J.ArmL, 52, 0, 22), (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0))
        .K(.15f, E.Out, (J.LegR, -62, 0, -10), (J.LegL, -62, 0, 10), (J.ShinR, 92, 0, 0), (J.ShinL, 92, 0, 0))
        .K(.15f, E.Out, (J.Squash, -.10f, 0, 0))
        .K(.26f, E.In, (J.Chest, -10, 0, 0), (J.Head, -14, 0, 0), (J.Squash, .12f, 0, 0))
        .K(.26f, E.In, (J.ArmR, -158, 0, -16), (J.ArmL, -158, 0, 16), (J.ForeR, -8, 0, 0), (J.ForeL, -8, 0, 0))
        .K(.26f, E.In, (J.LegR, 8, 0, -5), (J.LegL, 4, 0, 5), (J.ShinR, 6, 0, 0), (J.ShinL, 10, 0, 0))
        .K(.62f, E.Out, (J.Root, 0, 360, 0), (J.Pos, 0, 1.22f, 0), (J.Squash, .03f, 0, 0))
        .K(.62f, E.Out, (J.LegR, -34, 0, -8), (J.ShinR, 58, 0, 0), (J.LegL, 6, 0, 8), (J.ShinL, 22, 0, 0));

    /// <summary>From high above: feet first, deep into the knees, and up again with a hop of the shoulders.</summary>
    public static readonly Clip Land = new Clip("Land", .8f)
        .K(
            0,
            E.Lin,
            (J.Chest, -10, 0, 0),
            (J.Head, -14, 0, 0),
            (J.Squash, .03f, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.Pack, 0, 0, 0)
        )
        .K(0, E.Lin, (J.ArmR, -158, 0, -16), (J.ArmL, -158, 0, 16), (J.ForeR, -8, 0, 0), (J.ForeL, -8, 0, 0))
        .K(0, E.Lin, (J.LegR, -34, 0, -8), (J.LegL, 6, 0, 8), (J.ShinR, 58, 0, 0), (J.ShinL, 22, 0, 0))
        .K(Lands, E.Lin, (J.LegR, -14, 0, -12), (J.LegL, -14, 0, 12), (J.ShinR, 16, 0, 0), (J.ShinL, 16, 0, 0))
        .K(Lands, E.Lin, (J.Chest, 6, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, .06f, 0, 0), (J.ArmR, -120, 0, -50))
        .K(Lands, E.Lin, (J.ArmL, -120, 0, 50), (J.Pack, 6, 0, 0))
        .K(.36f, E.Out, (J.Chest, 36, 0, 0), (J.Head, -26, 0, 0), (J.Pos, 0, -.27f, 0), (J.Squash, -.13f, 0, 0))
        .K(.36f, E.Out, (J.LegR, -66, 0, -14), (J.LegL, -66, 0, 14), (J.ShinR, 98, 0, 0), (J.ShinL, 98, 0, 0))
        .K(.36f, E.Out, (J.ArmR, 10, 0, -44), (J.ArmL, 10, 0, 44), (J.Pack, -14, 0, 0))
        .K(
            .6f,
            E.IO,
            (J.Chest, -3, 0, 0),
            (J.Head, 4, 0, 0),
            (J.Pos, 0, .02f, 0),
            (J.Squash, .04f, 0, 0),
            (J.Pack, 4, 0, 0)
        )
        .K(.8f, E.IO, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(.8f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(.8f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));

    /// <summary>Thrown through the air, arms and legs rowing.</summary>
    public static readonly Clip Fly = new Clip("Fly", .7f, loop: true)
        .K(0, E.IO, (J.Chest, -8, 0, 0), (J.Head, -8, 0, 0), (J.ArmR, -128, 0, -38), (J.ArmL, -92, 0, 54))
        .K(0, E.IO, (J.ForeR, -16, 0, 0), (J.ForeL, -16, 0, 0), (J.Squash, .03f, 0, 0), (J.Pack, 6, 0, 0))
        .K(0, E.IO, (J.LegR, -46, 0, -8), (J.LegL, 14, 0, 8), (J.ShinR, 62, 0, 0), (J.ShinL, 26, 0, 0))
        .K(.35f, E.IO, (J.ArmR, -92, 0, -54), (J.ArmL, -128, 0, 38))
        .K(.35f, E.IO, (J.LegR, 14, 0, -8), (J.LegL, -46, 0, 8), (J.ShinR, 26, 0, 0), (J.ShinL, 62, 0, 0))
        .K(.7f, E.IO, (J.ArmR, -128, 0, -38), (J.ArmL, -92, 0, 54))
        .K(.7f, E.IO, (J.LegR, -46, 0, -8), (J.LegL, 14, 0, 8), (J.ShinR, 62, 0, 0), (J.ShinL, 26, 0, 0));

    /// <summary>The end of a flight: into the knees, and up again.</summary>
    public static readonly Clip TouchDown = new Clip("TouchDown", .45f)
        .K(0, E.Lin, (J.Chest, 22, 0, 0), (J.Head, -16, 0, 0), (J.Pos, 0, -.14f, 0), (J.Squash, -.06f, 0, 0))
        .K(0, E.Lin, (J.LegR, -46, 0, -12), (J.LegL, -46, 0, 12), (J.ShinR, 68, 0, 0), (J.ShinL, 68, 0, 0))
        .K(0, E.Lin, (J.ArmR, -30, 0, -50), (J.ArmL, -30, 0, 50), (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0))
        .K(0, E.Lin, (J.Pack, -10, 0, 0))
        .K(.08f, E.Out, (J.Chest, 34, 0, 0), (J.Head, -24, 0, 0), (J.Pos, 0, -.25f, 0), (J.Squash, -.11f, 0, 0))
        .K(.08f, E.Out, (J.LegR, -64, 0, -14), (J.LegL, -64, 0, 14), (J.ShinR, 95, 0, 0), (J.ShinL, 95, 0, 0))
        .K(.08f, E.Out, (J.ArmR, 10, 0, -44), (J.ArmL, 10, 0, 44))
        .K(.45f, E.IO, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(.45f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.ForeR, -34, 0, 0), (J.ForeL, -24, 0, 0))
        .K(.45f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));

    /// <summary>
    /// Breath and look make whole turns while the phase goes from 0 to 1, and both are 0 at either
    /// end, so the values set here meet when the clip starts again. Any wave added here has to do
    /// the same. Parts that aren't named, such as the left arm, stay as Stand leaves them.
    /// </summary>
    private static void Shoulder(Pose pose, float phase)
    {
        // This comes first because the lines below build on its pose: they add to the chest and
        // replace other parts. The phase is doubled to match the two breaths: at .75, Stand gets
        // 1.5.
        Gait.Stand(pose, phase * 2);
        // It is 1 at a phase of .125, 0 at .25 and -1 at .375, and the same again from .5 on. In a
        // clip of 5.46 seconds each breath takes 2.73.
        var breath = MathF.Sin(phase * MathF.Tau * 2);
        // The factor drives the sine past the limits and the clamp cuts it flat, so the gaze is
        // held at each side. The sine passes .625, which is 1 / 1.6, at a phase of about .11 and
        // drops below it at about .39: look stays at 1 for some 1.6 seconds, and later at -1 for
        // as long.
        var look = Math.Clamp(MathF.Sin(phase * MathF.Tau) * 1.6f, -1, 1);
        pose[J.Hips] = new(0, 0, 3);
        // Added and not set, so that what Stand gave the chest is kept. The last -3 is the
        // opposite of the hips' 3.
        pose[J.Chest] += new Vector3(-3, look * 5, -3);
        // At a full look the head turns by 20, four times the 5 that is added to the chest.
        pose[J.Head] = new(-breath * 2, look * 20, 2);
        // The upper arm is set to a fixed angle, which drops whatever Stand gave it; only the
        // forearm and the hand move with the breath.
        pose[J.ArmR] = new(-26, 0, -18);
        // From -114 at the top of a breath to -110 at the bottom, while the hand goes from -11 to
        // -5.
        pose[J.ForeR] = new(-112 - breath * 2, 0, 0);
        pose[J.HandR] = new(-8 - breath * 3, 0, 0);
        // Its head stands across and away from the helmet, so that the player sees it from in front and from behind.
        pose[J.Tool] = new(-4, -43, 24);
        // The last number goes three beyond the -6 with which Land and TouchDown end. The left leg
        // isn't set here.
        pose[J.LegR] = new(-2, 0, -9);
    }
}
