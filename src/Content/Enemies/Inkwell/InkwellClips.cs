/*
 * Holds the movements of the ink bottle: keyed clips for butting, lobbing, being hurt and
 * spilling, and the loops Idle and Walk, worked out from a phase by Stand and Slosh. Squash and
 * the lid on J.Pack carry most of the character, the lid usually answering a moment after the
 * body. Butt, Lob and Hurt begin and end in Rest; Spill only begins there and stays lying down.
 * The three public times are themselves keys in their clips, so moving one moves the pose with it.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// The bottle is full to the brim: everything it does goes through the ink. The lid is <see cref="J.Pack"/>; below 0
/// about x it opens.
/// </summary>
public static class InkwellClips
{
    /// <summary>
    /// The bottle is stretched forward here with the lid still shut; the lid only flies up to -48
    /// at .44, when the body is already stopping. Keep this between .22 and .44, or that delay is
    /// lost.
    /// </summary>
    public const float ButtHits = .36f;
    /// <summary>
    /// Squash goes from -.30 at .18 to .30 here while the lid swings to -118, so the mouth is open
    /// at the top of the hop. It has to stay between .18 and .46, the keys on either side.
    /// </summary>
    public const float LobLetsGo = .30f;
    /// <summary>
    /// The root has tipped to 84 here, after leaning 12 to each side. It then bounces to 76 and
    /// settles at 86, and the lid falls open at 1.10, after the landing. Keep this between .66 and
    /// 1.10.
    /// </summary>
    public const float SpillLands = .98f;

    /// <summary>
    /// Must stay above the clips, whose initialisers read it as they run. The lid is named here
    /// with 0, so a clip that returns to Rest also shuts it.
    /// </summary>
    private static readonly Key[] Rest = Stance.Standing.But(
        (J.Chest, -4, 0, 0),
        (J.Pack, 0, 0, 0),
        (J.ArmR, -10, 0, -24),
        (J.ArmL, -10, 0, 24)
    );

    /// <summary>It has hiccups.</summary>
    public static readonly Clip Idle = new("InkwellIdle", 2.6f, Stand);
    /// <summary>
    /// A loop of .62 seconds holds two steps, so the lid and the squash run at twice the phase.
    /// </summary>
    public static readonly Clip Walk = new("InkwellWalk", .62f, Slosh);

    /// <summary>The normal blow: with the whole bottle.</summary>
    public static readonly Clip Butt = new Clip("InkwellButt", .85f)
        .K(0, E.Lin, Rest)
        .K(
            .22f,
            E.Out,
            (J.Hips, -12, 0, 0),
            (J.Chest, -18, 0, 0),
            (J.Pos, 0, -.04f, -.14f),
            (J.Squash, -.12f, 0, 0),
            (J.ArmR, 30, 0, -50),
            (J.ArmL, 30, 0, 50),
            (J.Pack, 0, 0, 0)
        )
        .K(.22f, E.Out, (J.LegR, -10, 0, -6), (J.LegL, -10, 0, 6), (J.ShinR, 34, 0, 0), (J.ShinL, 34, 0, 0))
        .K(
            ButtHits,
            E.In,
            (J.Hips, 14, 0, 0),
            (J.Chest, 24, 0, 0),
            (J.Pos, 0, .08f, .30f),
            (J.Squash, .08f, 0, 0),
            (J.ArmR, 50, 0, -40),
            (J.ArmL, 50, 0, 40),
            (J.Pack, 0, 0, 0)
        )
        .K(ButtHits, E.In, (J.LegR, 30, 0, -6), (J.LegL, 30, 0, 6), (J.ShinR, 10, 0, 0), (J.ShinL, 10, 0, 0))
        .K(.44f, E.Out, (J.Pack, -48, 0, 0), (J.Squash, -.08f, 0, 0), (J.Chest, 8, 0, 0), (J.Pos, 0, .04f, .18f))
        .K(.60f, E.In, (J.Pack, 0, 0, 0), (J.Squash, .03f, 0, 0), (J.Pos, 0, 0, .08f))
        .K(.85f, E.IO, Rest)
        .LevelSoles();

    /// <summary>Squats, opens, and sends a mouthful up in an arc.</summary>
    public static readonly Clip Lob = new Clip("InkwellLob", .95f)
        .K(0, E.Lin, Rest)
        .K(
            .18f,
            E.Out,
            (J.Hips, 0, 0, 0),
            (J.Chest, -6, 0, 0),
            (J.Pos, 0, -.06f, 0),
            (J.Squash, -.30f, 0, 0),
            (J.ArmR, -20, 0, -70),
            (J.ArmL, -20, 0, 70),
            (J.Pack, 0, 0, 0)
        )
        .K(.18f, E.Out, (J.LegR, -30, 0, -14), (J.LegL, -30, 0, 14), (J.ShinR, 50, 0, 0), (J.ShinL, 50, 0, 0))
        .K(
            LobLetsGo,
            E.In,
            (J.Chest, -10, 0, 0),
            (J.Pos, 0, .20f, 0),
            (J.Squash, .30f, 0, 0),
            (J.Pack, -118, 0, 0),
            (J.ArmR, 10, 0, -110),
            (J.ArmL, 10, 0, 110)
        )
        .K(LobLetsGo, E.In, (J.LegR, 10, 0, -8), (J.LegL, 10, 0, 8), (J.ShinR, 10, 0, 0), (J.ShinL, 10, 0, 0))
        .K(.46f, E.In, (J.Pos, 0, -.03f, 0), (J.Squash, -.18f, 0, 0), (J.Pack, -100, 0, 0), (J.Chest, 6, 0, 0))
        .K(.60f, E.Out, (J.Squash, .06f, 0, 0), (J.Pos, 0, 0, 0), (J.Pack, -112, 0, 0))
        .K(.74f, E.In, (J.Pack, 0, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(.80f, E.Out, (J.Pack, -9, 0, 0))
        .K(.95f, E.IO, Rest)
        .LevelSoles();

    /// <summary>
    /// The lid flies open to -54 with the blow and is shut again by .20, while the chest rocks past
    /// the middle from -16 to 12. Rest then takes up what is left.
    /// </summary>
    public static readonly Clip Hurt = new Clip("InkwellHurt", .46f)
        .K(0, E.Lin, Rest)
        .K(
            .07f,
            E.Out,
            (J.Hips, -10, 0, 0),
            (J.Chest, -16, 12, 8),
            (J.Pos, 0, .02f, -.14f),
            (J.Squash, -.16f, 0, 0),
            (J.Pack, -54, 0, 0),
            (J.ArmR, -50, 0, -70),
            (J.ArmL, -50, 0, 70)
        )
        .K(.20f, E.IO, (J.Chest, 12, -4, -6), (J.Squash, .08f, 0, 0), (J.Pack, 0, 0, 0))
        .K(.46f, E.IO, Rest);

    /// <summary>
    /// Staggers from one foot to the other, falls on its side and runs dry. The puddle is yours to add when it lands.
    /// </summary>
    public static readonly Clip Spill = new Clip("InkwellSpill", 2)
        .K(0, E.Lin, Rest)
        .K(
            .12f,
            E.Out,
            (J.Chest, -20, 0, 8),
            (J.Pack, -60, 0, 0),
            (J.Pos, 0, .04f, -.1f),
            (J.ArmR, -60, 0, -70),
            (J.ArmL, -60, 0, 70)
        )
        .K(
            .36f,
            E.IO,
            (J.Root, 0, 0, -12),
            (J.Chest, 0, 0, -12),
            (J.Pack, 0, 0, 0),
            (J.LegR, -30, 0, -4),
            (J.ShinR, 40, 0, 0),
            (J.Pos, 0, 0, 0)
        )
        .K(
            .66f,
            E.IO,
            (J.Root, 0, 0, 12),
            (J.Chest, 0, 0, 12),
            (J.Pack, -20, 0, 0),
            (J.LegR, -2, 0, -6),
            (J.ShinR, 4, 0, 0),
            (J.LegL, -30, 0, 4),
            (J.ShinL, 40, 0, 0)
        )
        .K(
            SpillLands,
            E.In,
            (J.Root, 0, 0, 84),
            (J.Chest, 0, 0, 2),
            (J.Pos, .42f, 0, 0),
            (J.Squash, -.08f, 0, 0),
            (J.Pack, -10, 0, 0),
            (J.ArmL, 0, 0, 120),
            (J.ArmR, -100, 0, 20)
        )
        .K(
            1.10f,
            E.Out,
            (J.Root, 0, 0, 76),
            (J.Pack, -128, 0, 0),
            (J.Squash, .05f, 0, 0),
            (J.LegR, -60, 0, -6),
            (J.LegL, 20, 0, 6)
        )
        .K(
            1.24f,
            E.In,
            (J.Root, 0, 0, 86),
            (J.Squash, 0, 0, 0),
            (J.LegR, 10, 0, -6),
            (J.LegL, -50, 0, 6),
            (J.Pack, -112, 0, 0)
        )
        .K(
            1.5f,
            E.IO,
            (J.LegR, -40, 0, -6),
            (J.LegL, 0, 0, 6),
            (J.ShinR, 10, 0, 0),
            (J.ShinL, 10, 0, 0),
            (J.Pack, -120, 0, 0)
        )
        .K(2, E.IO, (J.LegR, -4, 0, -10), (J.LegL, -6, 0, 12), (J.ArmL, 10, 0, 70), (J.Squash, -.05f, 0, 0));

    private static void Stand(Pose pose, float phase)
    {
        // Has to come first: the joints below replace what it sets, while the lift and the squash
        // at the end are added to it.
        Gait.Stand(pose, phase);
        var hiccup = Rhythm.Swell(phase, .62f, .07f);
        // Follows the hiccup by .08 of the loop, about a fifth of a second, and serves as its
        // echo.
        var after = Rhythm.Swell(phase, .70f, .10f);
        pose[J.Chest] = new(-4 - hiccup * 6, MathF.Sin(phase * MathF.Tau) * 5, MathF.Cos(phase * MathF.Tau) * 2);
        // A full hiccup lifts the lid by 38 and the echo by only 5. Both terms are taken away,
        // since only an angle below 0 opens it.
        pose[J.Pack] = new(-38 * hiccup - after * 5, 0, 0);
        // The arms are thrown outwards by 36 with the hiccup, to 60 each, with opposite signs
        // because the sides mirror each other.
        pose[J.ArmR] = new(-10, 0, -24 - hiccup * 36);
        pose[J.ArmL] = new(-10, 0, 24 + hiccup * 36);
        pose.Pos.Y += hiccup * .07f;
        // Stretches with the hiccup and sinks a little with the echo, so the body seems to drop
        // back after the jolt.
        pose.Squash += hiccup * .10f - after * .06f;
    }

    /// <summary>The ink is always half a step behind.</summary>
    private static void Slosh(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .2f);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Runs .9 radians behind the step, about .14 of the loop or .09 seconds. Only the roll of
        // the chest uses it; the hips keep to the beat, and the difference looks like liquid
        // swinging after them.
        var late = MathF.Cos(phase * MathF.Tau - .9f);
        pose[J.Hips] = new(2, sine * 8, cosine * 8);
        pose[J.Chest] = new(2, -sine * 8, late * 9);
        pose[J.ArmR] = new(sine * 24, 0, -40);
        pose[J.ArmL] = new(-sine * 24, 0, 40);
        // Max cuts off the half of each wave that would push the lid down through the neck, so it
        // stays shut for half the time and opens by up to 12, twice a loop. The .5 lets it open
        // slightly ahead of the stretch.
        pose[J.Pack] = new(-MathF.Max(0, MathF.Cos(phase * MathF.Tau * 2 + .5f)) * 12, 0, 0);
        // Set and not added, unlike in Stand, so whatever squash the stride gave is replaced.
        pose.Squash = MathF.Cos(phase * MathF.Tau * 2) * .04f;
        // Comes last because it has to work from the final hips; turning them later would tip the
        // feet.
        pose.LevelSoles();
    }
}
