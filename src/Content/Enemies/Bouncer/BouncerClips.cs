/*
 * Animations of the bouncer, from idling to falling over. Idle and Walk are worked out for each
 * phase by Stand and Corner; the other clips are lists of keys that begin at Rest or at Drawn,
 * which is Rest with both hands pulled back. Refuse ends in Drawn and Shove begins there, so one
 * runs into the other without a jump. The three constants are key times here and are also the
 * moments at which Bouncers sets the blows and the landing.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>Stiff as furniture. His door is <see cref="J.Pack"/>: above 0 degrees about y it stands open.</summary>
public static class BouncerClips
{
    /// <summary>
    /// Seconds into Cuff. Both keys of the blow read it and Bouncers hands it to the swing, so the
    /// picture and the hit move together. Keep it between the wind-up at .28 and the follow-through
    /// at .54.
    /// </summary>
    public const float CuffHits = .42f;
    /// <summary>
    /// Keep it between the keys at .18 and .44. Three calls in Shove share this time, each for
    /// other joints, and the special attack lands its blow by it.
    /// </summary>
    public const float ShoveHits = .34f;
    /// <summary>
    /// Here Root reaches -90 degrees. The later keys depend on that: a rebound to -84 at 1.66, flat
    /// again at 1.80, and the door swinging on until it rests at 118. Fall does not go back to
    /// Rest.
    /// </summary>
    public const float FallLands = 1.52f;

    /// <summary>
    /// Must stay above the clips: static fields are initialised from top to bottom, and a clip
    /// built earlier would be given null. Drawn can stand below them because it is a property,
    /// worked out at each use. The door is listed at 0 so that clips starting from Rest start with
    /// it shut.
    /// </summary>
    private static readonly Key[] Rest = Stance.Standing.But(
        (J.Chest, 0, 0, 0),
        (J.Head, -8, 0, 0),
        (J.Pack, 0, 0, 0),
        (J.ArmR, -26, 0, 20),
        (J.ArmL, -26, 0, -20),
        (J.ForeR, -52, 0, 0),
        (J.ForeL, -52, 0, 0)
    );

    /// <summary>Hands folded, up and down on his toes, watching the queue.</summary>
    public static readonly Clip Idle = new("BouncerIdle", 4, Stand);

    /// <summary>He walks as one moves a wardrobe alone: one corner, then the other.</summary>
    public static readonly Clip Walk = new("BouncerWalk", .9f, Corner);

    /// <summary>The normal blow, with the flat of his glove.</summary>
    public static readonly Clip Cuff = new Clip("BouncerCuff", 1)
        .K(0, E.Lin, Rest)
        .K(
            .28f,
            E.Out,
            (J.Hips, 0, -26, 0),
            (J.Chest, -4, -8, 0),
            (J.Head, -4, 34, 0),
            (J.Pos, 0, 0, -.06f),
            (J.ArmR, -70, -30, -56),
            (J.ForeR, -30, 0, 0),
            (J.ArmL, -14, 0, 6)
        )
        .K(
            CuffHits,
            E.In,
            (J.Hips, 6, 30, 0),
            (J.Chest, 6, 8, 0),
            (J.Head, -12, -38, 0),
            (J.Pos, 0, -.02f, .16f),
            (J.ArmR, -80, 40, 10),
            (J.ForeR, -10, 0, 0),
            (J.ArmL, 20, 0, 20)
        )
        .K(CuffHits, E.In, (J.LegR, 20, 0, -6), (J.LegL, -26, 0, 6), (J.ShinL, 20, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(.54f, E.Out, (J.Hips, 5, 34, 0), (J.ArmR, -74, 52, 12), (J.Squash, 0, 0, 0))
        .K(1, E.IO, Rest)
        .LevelSoles();

    /// <summary>
    /// Not tonight: one palm up, a slow shake of the head. It lasts while the circle fills; then comes
    /// <see cref="Shove"/>.
    /// </summary>
    public static readonly Clip Refuse = new Clip("Refuse", 1)
        .K(0, E.Lin, Rest)
        .K(
            .20f,
            E.Back,
            (J.ArmR, -92, 0, -6),
            (J.ForeR, -14, 0, 0),
            (J.HandR, -70, 0, 0),
            (J.Chest, -4, 0, 0),
            (J.Head, -8, 0, 0),
            (J.Pos, 0, .02f, -.03f)
        )
        .K(.36f, E.IO, (J.Head, -8, -26, 0))
        .K(.54f, E.IO, (J.Head, -8, 26, 0))
        .K(
            .70f,
            E.IO,
            (J.Head, -8, -16, 0),
            (J.ArmR, -92, 0, -6),
            (J.ForeR, -14, 0, 0),
            (J.HandR, -70, 0, 0),
            (J.ArmL, -26, 0, -20),
            (J.ForeL, -52, 0, 0)
        )
        .K(1, E.IO, Drawn);

    /// <summary>
    /// The door is keyed shut once more at the blow, so that it cannot creep open before it; it
    /// swings to 22 degrees at .60 and is shut again at .84. The arms move only from -108 to -106
    /// degrees up to .60, which holds the push for a moment.
    /// </summary>
    public static readonly Clip Shove = new Clip("Shove", 1.1f)
        .K(0, E.Lin, Drawn)
        .K(
            .18f,
            E.Out,
            (J.Hips, -14, 0, 0),
            (J.Pos, 0, -.02f, -.20f),
            (J.Squash, -.05f, 0, 0),
            (J.ArmR, -10, 0, -36),
            (J.ArmL, -10, 0, 36)
        )
        .K(
            ShoveHits,
            E.In,
            (J.Hips, 16, 0, 0),
            (J.Chest, 4, 0, 0),
            (J.Head, -26, 0, 0),
            (J.Pos, 0, -.02f, .36f),
            (J.Squash, .04f, 0, 0),
            (J.Pack, 0, 0, 0)
        )
        .K(
            ShoveHits,
            E.In,
            (J.ArmR, -108, 0, 6),
            (J.ArmL, -108, 0, -6),
            (J.ForeR, -4, 0, 0),
            (J.ForeL, -4, 0, 0),
            (J.HandR, -58, 0, 0),
            (J.HandL, -58, 0, 0)
        )
        .K(ShoveHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -40, 0, 8), (J.ShinL, 26, 0, 0), (J.ShinR, 10, 0, 0))
        .K(.44f, E.Out, (J.Squash, 0, 0, 0))
        .K(
            .60f,
            E.Lin,
            (J.ArmR, -106, 0, 6),
            (J.ArmL, -106, 0, -6),
            (J.Hips, 14, 0, 0),
            (J.Pos, 0, -.02f, .34f),
            (J.Pack, 0, 22, 0)
        )
        .K(.84f, E.In, (J.Pack, 0, 0, 0))
        .K(1.1f, E.IO, Rest)
        .LevelSoles();

    /// <summary>Rocks on his corners; something inside falls off its hanger.</summary>
    public static readonly Clip Hurt = new Clip("BouncerHurt", .5f)
        .K(0, E.Lin, Rest)
        .K(.09f, E.Out, (J.Hips, -11, 6, 4), (J.Head, -16, 0, 8), (J.Pos, 0, .02f, -.08f), (J.Pack, 0, 30, 0))
        .K(.26f, E.IO, (J.Hips, 5, 0, -2), (J.Pack, 0, 0, 0))
        .K(.5f, E.IO, Rest);

    /// <summary>Straightens his bow, leans, thinks better of it, and goes like a wardrobe.</summary>
    public static readonly Clip Fall = new Clip("BouncerFall", 2.4f)
        .K(0, E.Lin, Rest)
        .K(.12f, E.Out, (J.Root, -5, 0, 3), (J.Head, -18, 0, 10))
        .K(
            .40f,
            E.IO,
            (J.Root, 2, 0, 0),
            (J.Head, 4, 0, 0),
            (J.ArmR, -72, 30, 10),
            (J.ForeR, -84, 0, 0),
            (J.ArmL, -72, -30, -10),
            (J.ForeL, -84, 0, 0)
        )
        .K(.66f, E.IO, (J.Head, -6, 0, 0), (J.Root, 0, 0, 0))
        .K(
            .86f,
            E.IO,
            (J.Root, -9, 0, 0),
            (J.ArmR, -30, 0, -40),
            (J.ArmL, -30, 0, 40),
            (J.ForeR, -30, 0, 0),
            (J.ForeL, -30, 0, 0)
        )
        .K(1.06f, E.IO, (J.Root, 5, 0, 0), (J.ArmR, 20, 0, -60), (J.ArmL, 20, 0, 60))
        .K(
            1.20f,
            E.IO,
            (J.Root, -4, 0, 0),
            (J.ArmR, -60, 0, -70),
            (J.ArmL, -60, 0, 70),
            (J.Pos, 0, 0, 0),
            (J.Pack, 0, 0, 0)
        )
        .K(
            FallLands,
            E.In,
            (J.Root, -90, 0, 0),
            (J.Pos, 0, 0, .40f),
            (J.Squash, 0, 0, 0),
            (J.Head, -6, 0, 0),
            (J.ArmR, -10, 0, -50),
            (J.ArmL, -10, 0, 50)
        )
        .K(
            1.66f,
            E.Out,
            (J.Root, -84, 0, 0),
            (J.Pack, 0, 130, 0),
            (J.LegR, -24, 0, -8),
            (J.LegL, -24, 0, 8),
            (J.Head, 18, 0, 0)
        )
        .K(1.80f, E.In, (J.Root, -90, 0, 0), (J.LegR, -2, 0, -10), (J.LegL, -2, 0, 10))
        .K(2.0f, E.Out, (J.Pack, 0, 108, 0), (J.Head, 4, 16, 0))
        .K(2.4f, E.IO, (J.Pack, 0, 118, 0), (J.ArmR, 0, 0, -60), (J.ArmL, 0, 0, 60));

    /// <summary>His pose with both hands drawn back beside his chest.</summary>
    private static Key[] Drawn =>
        Rest.But(
            (J.Hips, -8, 0, 0),
            (J.Pos, 0, -.02f, -.12f),
            (J.ArmR, -8, 0, -30),
            (J.ArmL, -8, 0, 30),
            (J.ForeR, -110, 0, 0),
            (J.ForeL, -110, 0, 0),
            (J.HandR, -40, 0, 0),
            (J.HandL, -40, 0, 0)
        );

    private static void Stand(Pose pose, float phase)
    {
        // Doubling the angle gives two rises a cycle. The negative halves are cut to 0 before
        // squaring, or the square would turn each into another rise. So toes is 1 at phase .125
        // and .625, and 0 from .25 to .5 and from .75 to 1.
        var toes = MathF.Pow(MathF.Max(0, MathF.Sin(phase * MathF.Tau * 2)), 2);
        // The two windows do not overlap, so the subtraction turns him to one side first and to
        // the other side later, the head by 34 degrees for each 3 of the hips.
        var look = Rhythm.Hold(phase, .08f, .40f, .07f) - Rhythm.Hold(phase, .54f, .90f, .07f);
        pose[J.Head] = new(-10, look * 34, 0);
        pose[J.Hips] = new(toes * 3 - 1, look * 3, 0);
        // Arms and forearms repeat the angles in Rest, so a clip that starts from Rest finds the
        // hands where they are. Change them in both places.
        pose[J.ArmR] = new(-26, 0, 20);
        pose[J.ArmL] = new(-26, 0, -20);
        pose[J.ForeR] = new(-52, 0, 0);
        pose[J.ForeL] = new(-52, 0, 0);
        pose[J.LegR] = new(-2, 0, -4);
        pose[J.LegL] = new(-2, 0, 4);
        pose[J.FootR] = new(toes * 22, 0, 0);
        pose[J.FootL] = new(toes * 22, 0, 0);
        pose.Pos = new(0, toes * .05f, 0);
    }

    private static void Corner(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // The absolute value peaks at phase .25 and .75, one lift for each corner, and is 0 at
        // phase 0 and .5, where the tilt changes sides.
        var lift = MathF.Abs(sine);
        pose[J.Hips] = new(3, cosine * 22, sine * 8);
        pose[J.Head] = new(-12, -cosine * 18, -sine * 6);
        pose[J.ArmR] = new(-10, 0, -16 - sine * 8);
        pose[J.ArmL] = new(-10, 0, 16 - sine * 8);
        pose[J.ForeR] = new(-20, 0, 0);
        pose[J.ForeL] = new(-20, 0, 0);
        // The roll is the exact opposite of the hips' roll, -8 against 8 at phase .25, so the legs
        // stay upright while the body tips.
        pose[J.LegR] = new(cosine * 10, 0, -sine * 8);
        pose[J.LegL] = new(-cosine * 10, 0, -sine * 8);
        // Taken from lift and not from sine, so the door opens by 0 to 5 degrees and never turns
        // past shut.
        pose[J.Pack] = new(0, lift * 5, 0);
        pose.Pos = new(-sine * .05f, lift * .035f, 0);
        pose.LevelSoles();
    }
}
