/*
 * Holds the boss's movements: some are keyed by time, others are computed from a phase by the
 * methods at the end. Poise is the hub, from which most keyed clips start and to which they lead
 * back. Several of the times at the top are shared with the attacks, so that a blow lands when the
 * body strikes. Every clip passes through RimeBalance.Balance, either by Corrected or as the last
 * step of its pose method. Static fields are set from top to bottom, so a clip has to stand below
 * the ones it reads.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Bosses;

/// <summary>On skates that nobody has ever seen. Her gown swings behind everything she does.</summary>
public static class RimeClips
{
    /// <summary>
    /// The second and harder twist of the left arm falls here, after a first one at .90. It has to
    /// stay between the keys at 1.10 and 1.90.
    /// </summary>
    public const float StoveIsOff = 1.52f;
    /// <summary>
    /// Her turn ends at 3.10, and here she points with the right arm. Two calls of K share this
    /// time and divide the joints between them.
    /// </summary>
    public const float Speaks = 3.5f;
    /// <summary>
    /// The volley in RimeAttacks takes this as the time its first wave lands, and MakeWaves sets
    /// the first cut on it. It has to come after the wind-up at .34.
    /// </summary>
    public const float FirstWave = .58f;
    /// <summary>
    /// Shared by the volley and the clip as well. It must stay above .24, when the arm is lifted
    /// between two cuts, and small enough that the last cut, .58 + 2 * .46 = 1.50, comes before the
    /// key at 1.66.
    /// </summary>
    public const float BetweenWaves = .46f;
    /// <summary>
    /// Aim lasts .86 seconds, which leaves .16 after this key to pass over into Beam.
    /// </summary>
    public const float BeamStarts = .70f;
    /// <summary>
    /// The blow of cold lands here, where she is pressed down furthest. The key has to stay between
    /// the wind-up at .34 and the spread arms at 1.00.
    /// </summary>
    public const float ValveTurns = .74f;
    /// <summary>
    /// The icicle attack takes this first strike as its landing time. It belongs between the raised
    /// arm at .32 and the next one at .74.
    /// </summary>
    public const float FirstStamp = .54f;
    /// <summary>
    /// Belongs between the second lift at .74 and the look upwards at 1.16.
    /// </summary>
    public const float SecondStamp = .92f;
    /// <summary>
    /// By now the root has reached 720 degrees, two full rounds, so she faces the same way as at 0.
    /// Vanish has no later key, and Appear begins with the same Statue pose, so one figure can take
    /// over from the other.
    /// </summary>
    public const float IsStatue = 1.04f;
    /// <summary>
    /// MuseumAttack winds up for this long and then opens the museum, so the arm is out when the
    /// view changes.
    /// </summary>
    public const float Unveils = .80f;
    /// <summary>
    /// The last key of Freeze, which does not lead back to Poise: she stays as she is here.
    /// </summary>
    public const float FreezesOver = 2.30f;

    /// <summary>
    /// Read by nearly every keyed clip below while the fields are being set, so it has to stay
    /// above them.
    /// </summary>
    public static readonly Clip Poise = new("Poise", 3.2f, Rest);
    /// <summary>
    /// Only the start of TurnsOff, which turns the root from -180 back to 0 before it returns to
    /// Poise.
    /// </summary>
    private static readonly Clip Turned = new("Turned", 3.2f, RestTurned);

    /// <summary>
    /// One round of the clip holds two strokes, one to each side.
    /// </summary>
    public static readonly Clip Skate = new("Skate", 1.7f, Glide);

    /// <summary>
    /// Her entrance: her back is turned to the player, and she faces the only warm thing on the floor. It goes out.
    /// "You're letting the warm in."
    /// </summary>
    public static readonly Clip TurnsOff = Stance
        .From(Turned, "TurnsOff", 4.8f)
        .K(.50f, E.IO, (J.Chest, 16, 12, 0), (J.Head, 10, 8, 0), (J.ArmL, -64, -14, 6), (J.ForeL, -16, 0, 0))
        .K(.90f, E.In, (J.Chest, 18, 4, 0), (J.ArmL, -60, -34, -10), (J.Squash, -.03f, 0, 0))
        .K(1.10f, E.IO, (J.Chest, 16, 12, 0), (J.ArmL, -64, -10, 8), (J.Squash, 0, 0, 0))
        .K(StoveIsOff, E.In, (J.Chest, 20, 2, 0), (J.ArmL, -58, -38, -14), (J.Squash, -.05f, 0, 0))
        .K(1.90f, E.Out, (J.Chest, -4, 0, 0), (J.Head, -10, 0, 0), (J.ArmL, -30, 0, 40), (J.Squash, .02f, 0, 0))
        // A draught. Somebody has come in.
        .K(2.20f, E.Out, (J.Head, -8, 62, 8), (J.Chest, -2, 14, 0))
        .K(2.50f, E.Lin, (J.Root, 0, -180, 0), (J.Head, -8, 64, 8), (J.Chest, -2, 14, 0))
        .K(3.10f, E.IO, (J.Root, 0, 0, 0), (J.Head, -6, 0, 0), (J.Chest, 0, -10, 0), (J.LegR, 0, -16, 0))
        .K(Speaks, E.Back, (J.Chest, 10, 14, 0), (J.Head, -10, -14, 6), (J.ArmR, -82, 4, 0), (J.ForeR, -8, 0, 0))
        .K(Speaks, E.Back, (J.HandR, 20, 0, 0), (J.ArmL, -8, 0, 60), (J.LegR, 0, 6, 0))
        .K(3.8f, E.IO, (J.Head, -4, -14, 6), (J.ArmR, -78, 4, 0))
        .K(4.1f, E.IO, (J.Head, -12, -14, 6), (J.ArmR, -84, 4, 0), (J.Chest, 10, 14, 0), (J.HandR, 20, 0, 0))
        .BackTo(Poise)
        .Corrected(RimeBalance.Balance);

    /// <summary>Three cuts over the ice, from her right to her left: one wave for each lane.</summary>
    public static readonly Clip Waves = MakeWaves();

    /// <summary>Takes aim. <see cref="Beam"/> follows for as long as it burns.</summary>
    public static readonly Clip Aim = Stance
        .From(Poise, "Aim", .86f)
        .K(.36f, E.Out, (J.Hips, 0, -18, 0), (J.Chest, -8, -24, 0), (J.Head, 4, 36, 0), (J.Pos, 0, .03f, -.14f))
        .K(.36f, E.Out, (J.ArmR, -110, -30, -40), (J.ForeR, -70, 0, 0), (J.HandR, 10, 0, 0), (J.ArmL, -60, 0, 34))
        .K(.36f, E.Out, (J.LegR, 8, 0, 0))
        .K(BeamStarts, E.In, (J.Hips, 0, 14, 0), (J.Chest, 8, 20, 0), (J.Head, -4, -30, 0), (J.Pos, 0, 0, .08f))
        .K(BeamStarts, E.In, (J.ArmR, -74, 6, 0), (J.ForeR, -6, 0, 0), (J.HandR, 64, 0, 0), (J.ArmL, 30, 0, 40))
        .BackTo(MakeBeam())
        .Corrected(RimeBalance.Balance);

    /// <summary>
    /// Aim ends in this movement but cannot read this field, which is still null while Aim is being
    /// set. Both call MakeBeam instead, so the two poses cannot drift apart.
    /// </summary>
    public static readonly Clip Beam = MakeBeam();

    /// <summary>She turns the heating down. All of it.</summary>
    public static readonly Clip TurnDown = Stance
        .From(Poise, "TurnDown", 1.9f)
        .K(.34f, E.IO, (J.Chest, 16, 10, 0), (J.Head, 14, 14, 0), (J.ArmL, -34, -24, 4), (J.ForeL, -30, 0, 0))
        .K(.34f, E.IO, (J.Pos, 0, -.04f, 0), (J.LegR, -4, 0, 0), (J.Squash, -.03f, 0, 0))
        .K(
            ValveTurns,
            E.In,
            (J.Chest, 22, -12, 0),
            (J.Head, 4, -6, 0),
            (J.ArmL, -26, -40, -20),
            (J.Squash, -.07f, 0, 0)
        )
        .K(1.00f, E.Out, (J.Chest, -14, 0, 0), (J.Head, -18, 0, 0), (J.ArmL, -70, 0, 84), (J.ForeL, -14, 0, 0))
        .K(1.00f, E.Out, (J.ArmR, -60, 0, -84), (J.ForeR, -20, 0, 0), (J.HandR, -38, 0, 0), (J.Squash, .08f, 0, 0))
        .K(1.00f, E.Out, (J.Pos, 0, .10f, 0), (J.LegR, -6, 0, 0))
        .K(1.40f, E.Lin, (J.Chest, -12, 0, 0), (J.ArmL, -66, 0, 86), (J.ArmR, -56, 0, -86), (J.Pos, 0, .08f, 0))
        .BackTo(Poise)
        .Corrected(RimeBalance.Balance);

    /// <summary>She strikes the ice twice with the point of the thermometer. The roof takes notice.</summary>
    public static readonly Clip Stamp = Stance
        .From(Poise, "Stamp", 1.7f)
        .K(.32f, E.Out, (J.Chest, -8, 0, 0), (J.Head, -14, 0, 0), (J.ArmR, -84, 0, -30), (J.ForeR, -66, 0, 0))
        .K(.32f, E.Out, (J.HandR, 32, 0, 0), (J.Squash, .06f, 0, 0))
        .K(FirstStamp, E.In, (J.Chest, 10, 0, 0), (J.Head, -10, 0, 0), (J.ArmR, -34, 0, -24), (J.ForeR, -46, 0, 0))
        .K(FirstStamp, E.In, (J.HandR, -38, 0, 0), (J.Squash, -.05f, 0, 0), (J.LegR, -5, 0, 0))
        .K(.74f, E.Out, (J.Chest, -10, 0, 0), (J.Head, -20, 0, 0), (J.ArmR, -88, 0, -30), (J.ForeR, -66, 0, 0))
        .K(.74f, E.Out, (J.HandR, 36, 0, 0), (J.Squash, .07f, 0, 0), (J.LegR, 4, 0, 0))
        .K(SecondStamp, E.In, (J.Chest, 14, 0, 0), (J.Head, -10, 0, 0), (J.ArmR, -34, 0, -24), (J.ForeR, -42, 0, 0))
        .K(SecondStamp, E.In, (J.HandR, -42, 0, 0), (J.Squash, -.07f, 0, 0), (J.LegR, -6, 0, 0))
        // She looks up, then at you.
        .K(1.16f, E.Out, (J.Head, -34, 0, 0), (J.Chest, -2, 0, 0), (J.ArmL, -120, 0, 50), (J.ForeL, -20, 0, 0))
        .K(1.16f, E.Out, (J.Squash, .02f, 0, 0), (J.LegR, 2, 0, 0))
        .K(1.36f, E.Lin, (J.Head, -34, 0, 0), (J.ArmL, -122, 0, 50))
        .BackTo(Poise)
        .Corrected(RimeBalance.Balance);

    /// <summary>
    /// She turns once on one blade and stands there as a figure of ice, while she herself comes out of another statue.
    /// </summary>
    public static readonly Clip Vanish = Stance
        .From(Poise, "Vanish", 1.2f)
        .K(.24f, E.IO, (J.Root, 0, -30, 0), (J.Squash, -.08f, 0, 0), (J.Pos, 0, -.03f, 0), (J.Chest, 8, -16, 0))
        .K(.24f, E.IO, (J.ArmL, -40, 0, 70), (J.ArmR, -40, 0, -70), (J.ForeR, -20, 0, 0), (J.HandR, -58, 0, 0))
        .K(.70f, E.Lin, (J.Root, 0, 420, 0), (J.Squash, .07f, 0, 0), (J.Pos, 0, .05f, 0))
        .K(IsStatue, E.Out, (J.Root, 0, 720, 0))
        .K(IsStatue, E.Out, Statue)
        .Corrected(RimeBalance.Balance);

    /// <summary>The other statue thaws.</summary>
    public static readonly Clip Appear = new Clip("Appear", .9f)
        .K(0, E.Lin, Statue)
        .K(.20f, E.Out, (J.Squash, .08f, 0, 0), (J.Chest, -12, 0, 0), (J.Head, -20, 0, 0))
        .BackTo(Poise)
        .Corrected(RimeBalance.Balance);

    /// <summary>"And here we have you, ducking too late."</summary>
    public static readonly Clip Unveil = Stance
        .From(Poise, "Unveil", 2.6f)
        .K(.36f, E.IO, (J.Chest, 4, -20, 0), (J.Head, 4, -10, 0), (J.ArmL, -70, -60, 0), (J.ForeL, -70, 0, 0))
        .K(Unveils, E.Out, (J.Hips, 0, 10, 0), (J.Chest, -4, 24, 0), (J.Head, -10, 24, 8), (J.ArmL, -84, 40, 70))
        .K(Unveils, E.Out, (J.ForeL, -6, 0, 0), (J.LegR, 0, 0, -4))
        // The thermometer is out of the visitors' way.
        .K(Unveils, E.Out, (J.ArmR, -10, 0, -74), (J.ForeR, -20, 0, 0), (J.HandR, -32, -82, 0))
        .K(1.60f, E.Lin, (J.Chest, -4, 30, 0), (J.Head, -10, -40, 8), (J.ArmL, -84, 46, 76))
        .K(1.60f, E.Lin, (J.ArmR, -10, 0, -74), (J.ForeR, -20, 0, 0), (J.HandR, -32, -82, 0))
        .K(1.96f, E.IO, (J.Chest, 24, 0, 0), (J.Head, 16, 0, 0), (J.ArmL, -30, 0, 60), (J.Hips, 0, 0, 0))
        .K(1.96f, E.IO, (J.Pos, 0, -.08f, 0), (J.LegR, -16, 0, 0))
        .BackTo(Poise)
        .Corrected(RimeBalance.Balance);

    /// <summary>
    /// Built out of Poise. MuseumAttack plays a hurt movement again and again while she is
    /// speechless.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Poise).Corrected(RimeBalance.Balance);

    /// <summary>Somebody has let the warm in. She turns the valve down once more, and once too often.</summary>
    public static readonly Clip Freeze = Stance
        .From(Poise, "Freeze", 2.5f)
        .K(.12f, E.Out, (J.Chest, -22, 12, 0), (J.Head, -20, 0, 12), (J.Pos, 0, .02f, -.16f), (J.LegR, 10, 0, 0))
        .K(.46f, E.IO, (J.Chest, 4, 0, -6), (J.Head, -8, 0, -12), (J.ArmL, -150, -40, 0), (J.ForeL, -84, 0, 0))
        .K(.46f, E.IO, (J.Pos, 0, 0, 0), (J.LegR, -4, 0, 3))
        .K(.84f, E.Lin, (J.Chest, 2, 0, 6), (J.Head, -12, 0, 12), (J.LegR, -2, 0, -3))
        .K(1.12f, E.IO, (J.Chest, 20, 10, 0), (J.Head, 16, 14, 0), (J.ArmL, -34, -24, 4), (J.ForeL, -30, 0, 0))
        .K(1.30f, E.In, (J.ArmL, -28, -40, -16), (J.Chest, 24, -8, 0), (J.Squash, -.04f, 0, 0))
        .K(1.44f, E.IO, (J.ArmL, -34, -20, 4), (J.Chest, 20, 10, 0))
        .K(1.62f, E.In, (J.ArmL, -28, -44, -20), (J.Chest, 26, -10, 0), (J.Squash, -.06f, 0, 0))
        // One arm round herself; the other one will not let go of the thermometer.
        .K(1.90f, E.Out, (J.Chest, 10, 0, 0), (J.Head, 6, 0, 0), (J.ArmL, -56, -50, -6), (J.ForeL, -84, 0, 0))
        .K(1.90f, E.Out, (J.ArmR, -26, 0, -40), (J.ForeR, -60, 0, 0), (J.HandR, -16, -51, 0), (J.Squash, -.02f, 0, 0))
        .K(2.00f, E.Lin, (J.Head, 6, 7, 0), (J.Chest, 10, 3, 0))
        .K(2.08f, E.Lin, (J.Head, 6, -7, 0), (J.Chest, 10, -3, 0))
        .K(2.16f, E.Lin, (J.Head, 6, 7, 0), (J.Chest, 10, 3, 0))
        .K(2.24f, E.Lin, (J.Head, 6, -5, 0), (J.Chest, 10, -2, 0))
        .K(FreezesOver, E.Out, (J.Head, 2, 0, 0), (J.Chest, 8, 0, 0))
        .Corrected(RimeBalance.Balance);

    /// <summary>The pose in which she likes to be remembered.</summary>
    private static Key[] Statue =>
        [
            (J.Pos, 0, 0, 0),
            (J.Squash, .02f, 0, 0),
            (J.Chest, -8, 0, 6),
            (J.Head, -16, 24, 0),
            (J.ArmL, -10, 0, 150),
            (J.ForeL, 0, 0, 24),
            (J.ArmR, -26, 0, -46),
            (J.ForeR, -56, 0, 0),
            (J.HandR, -16, -51, 0),
            (J.LegR, -5, 0, 0),
        ];

    /// <summary>
    /// Builds one wind-up, three cuts spaced by BetweenWaves and a lift after each of the first
    /// two, then goes back to Poise. Times and turns come from the lane number, so a cut and the
    /// attack's wave move together when the constants change.
    /// </summary>
    private static Clip MakeWaves()
    {
        var waves = Stance
            .From(Poise, "Waves", 2.2f)
            .K(.34f, E.Out, (J.Hips, 0, -24, 0), (J.Chest, -6, -34, 0), (J.Head, 4, 50, 0), (J.Pos, 0, .02f, -.12f))
            .K(.34f, E.Out, (J.ArmR, -60, -50, -40), (J.ForeR, -40, 0, 0), (J.HandR, 40, 0, 0), (J.LegR, 8, 0, 6));
        for (var lane = 0; lane < 3; lane++)
        {
            // The cuts fall at .58, 1.04 and 1.50.
            var at = FirstWave + lane * BetweenWaves;
            // This gives -22, 0 and 22 degrees. Hips and chest each turn by it and the head turns
            // back once, so that she looks only half as far aside as her shoulders point.
            var turn = (lane - 1) * 22;
            // At a cut, hips at 4 and gown at -10 make a lean of -6. Balance holds that at -5, so
            // the gown is in fact played at -9. The sideways lean of 6.6 in the outer lanes is cut
            // to 5 in the same way.
            waves = waves
                .K(
                    at,
                    E.In,
                    (J.Hips, 4, turn, 0),
                    (J.Chest, 20, turn, 0),
                    (J.Head, -14, -turn, 0),
                    (J.Squash, -.05f, 0, 0)
                )
                .K(at, E.In, (J.ArmR, -58, 10, 0), (J.ForeR, -6, 0, 0), (J.HandR, 44, 0, 0), (J.ArmL, 20, 0, 60))
                .K(at, E.In, (J.Pos, 0, -.05f, .14f), (J.LegR, -10, 0, -turn * .3f));
            // The arm is raised again .24 after a cut, at .82 and 1.28. The last cut has no
            // successor and goes straight on to the key at 1.66.
            if (lane < 2)
                waves = waves
                    .K(at + .24f, E.Out, (J.Chest, -2, turn + 6, 0), (J.ArmR, -104, -10, -16), (J.ForeR, -44, 0, 0))
                    .K(
                        at + .24f,
                        E.Out,
                        (J.HandR, 24, 0, 0),
                        (J.Squash, .04f, 0, 0),
                        (J.Pos, 0, .02f, 0),
                        (J.LegR, 6, 0, 0)
                    );
        }
        // The arm swings through and the squash is released before she returns to Poise.
        return waves
            .K(1.66f, E.Out, (J.Squash, 0, 0, 0), (J.ArmR, -50, 30, 0))
            .BackTo(Poise)
            .Corrected(RimeBalance.Balance);
    }

    /// <summary>
    /// Makes a new clip at each call, 1.2 seconds long, with its pose worked out by Burn.
    /// </summary>
    private static Clip MakeBeam() => new("Beam", 1.2f, Burn);

    /// <summary>
    /// Works out the whole pose from the phase alone. Sine and cosine have the same values at phase
    /// 0 and 1, so the movement repeats without a jump.
    /// </summary>
    private static void Rest(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Joints that are not written below must not keep values from an earlier pose.
        pose.Clear();
        pose.Pos = new(sine * .03f, 0, 0);
        pose[J.Hips] = new(0, 0, -sine * 1.5f);
        pose[J.Chest] = new(-2 + cosine * 1.5f, sine * 4, sine);
        pose[J.Head] = new(-6 - cosine * 2, -sine * 10, 4);
        // The gown swings against the hips: at phase .25 they lean -1.5 and it leans 3, together
        // 1.5, well inside the limit of 5.
        pose[J.LegR] = new(cosine * 1.5f, cosine * 3, sine * 3);
        // Statue has the same numbers for this arm, and nearly the same for forearm and hand.
        // Change them together, or the thermometer will jerk when she freezes or thaws.
        pose[J.ArmR] = new(-26, 0, -46);
        pose[J.ForeR] = new(-56 + cosine * 2, 0, 0);
        // Upright, and away from her face.
        pose[J.HandR] = new(-16 - cosine * 2, -51, 0);
        pose[J.ArmL] = new(-14, 0, 34 + cosine * 2);
        pose[J.ForeL] = new(-52, 0, 0);
        // Has to come last, because it reads root, hips and gown from the pose.
        RimeBalance.Balance(pose);
    }

    private static void RestTurned(Pose pose, float phase)
    {
        // Rest clears the pose, so the turn can only be set afterwards. Balance need not run
        // again: it limits the leans about x and z, and a turn about the upright axis changes
        // neither them nor the height of the hem.
        Rest(pose, phase);
        pose[J.Root] = new(0, -180, 0);
    }

    /// <summary>Long strokes, one hand behind her back.</summary>
    private static void Glide(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        // She is highest in the middle of a stroke and .03 lower at either end: phase 0 gives 0,
        // phase .25 gives -.03. The absolute value makes this happen twice in a round. Balance may
        // still raise her afterwards.
        pose.Pos = new(sine * .16f, MathF.Abs(cosine) * .03f - .03f, 0);
        // Cosine is the pace of the sway above, so she turns most where she slides fastest and not
        // at all where she changes sides.
        pose[J.Root] = new(0, cosine * 14, 0);
        pose[J.Hips] = new(10, 0, -sine * 9);
        pose[J.Chest] = new(8, -cosine * 8, sine * 5);
        // The turns of chest and head, 8 and 6, cancel the root's 14, so her face stays forward
        // while her body swings.
        pose[J.Head] = new(-16, -cosine * 6, sine * 4);
        // Forwards, hips and gown add up to at least 10 + 8 = 18, so Balance sets the gown to -5
        // throughout. Sideways, 12 against the hips' 9 leaves 3, which is kept.
        pose[J.LegR] = new(8 + MathF.Abs(cosine) * 5, -cosine * 6, sine * 12);
        pose[J.ArmR] = new(-34 + sine * 6, 0, -46);
        pose[J.ForeR] = new(-50, 0, 0);
        pose[J.HandR] = new(-16, -51, 0);
        pose[J.ArmL] = new(46, 0, 12);
        pose[J.ForeL] = new(-66, -60, 0);
        RimeBalance.Balance(pose);
    }

    private static void Burn(Pose pose, float phase)
    {
        // Six whole trembles fit into one round, five a second at the clip's own length. A number
        // that is not whole would make the loop jump.
        var tremble = MathF.Sin(phase * MathF.Tau * 6);
        var sway = MathF.Sin(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(0, 0, -.04f + tremble * .006f);
        pose[J.Hips] = new(0, 12, 0);
        pose[J.Chest] = new(4 + tremble * .6f, 18, 0);
        // Hips and chest turn by 12 + 18 = 30 and the head goes back by 28, so she looks almost
        // straight along the beam.
        pose[J.Head] = new(-4, -28, 0);
        // This runs from 4 to 8, and Balance cuts what exceeds 5, so only the lower part of the
        // sway is seen.
        pose[J.LegR] = new(6 + sway * 2, 0, 0);
        pose[J.ArmR] = new(-76 + tremble * .8f, 4, 0);
        pose[J.ForeR] = new(-6, 0, 0);
        pose[J.HandR] = new(62, 0, 0);
        pose[J.ArmL] = new(36, 0, 44 + sway * 4);
        pose[J.ForeL] = new(-24, 0, 0);
        RimeBalance.Balance(pose);
    }
}
