/*
 * Holds the courier's movements, which Couriers hands to his animator. Swing, Tuck, StandUp and
 * Flop are chains of timed keys, while Idle, Walk and Roll call a function that computes the pose
 * from a phase. Tuck comes to rest in Ball(0, 0), Roll starts there and StandUp leaves from it, so
 * the three join without a jump. Ball gets its position from Load, which knows the satchel's size
 * and place from Courier. Load and Rest must be initialised before the keyed clips that read them.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>On foot he patters; in earnest he rolls. The ball turns about the middle of his satchel.</summary>
public static class CourierClips
{
    /// <summary>
    /// Times the two strike keys of Swing, and Couriers passes it on with the clip, so pose and
    /// blow shift together. It has to stay between the neighbouring keys at .20 and .46.
    /// </summary>
    public const float SwingHits = .38f;
    /// <summary>
    /// Both the length of Tuck and the time of its last key. The ball is already down at .52; what
    /// remains only lets the squash recover from -.16 to 0, so a value of .52 or less would break
    /// the order of the keys.
    /// </summary>
    public const float TuckEnds = .62f;
    /// <summary>
    /// The moment in Flop when Root reaches -66, between the keys at .96 and 1.36. After it he
    /// rocks on his load, and Root and the z of Pos go in pairs: -96 with .79, -72 with .63, -88
    /// with .74, -80 with .69, -83 with .71. That is nearly .007 of travel for each degree; change
    /// one without the other and he would slide instead of rock.
    /// </summary>
    public const float FlopLands = 1.16f;

    /// <summary>
    /// Must stay above Tuck and StandUp: their initialisers call Ball, which reads Load straight
    /// away, and static fields are set from top to bottom. The second argument comes to (0, .61,
    /// -.19), a little above and in front of the satchel's middle. The first pair after it is the
    /// satchel itself, with a radius of .44 × 1.04 ≈ .458.
    /// </summary>
    private static readonly Tumble Load = new(
        Courier.Body.Rig,
        Courier.Middle + new Vector3(0, .05f, .08f),
        (Courier.Middle, Courier.Radius * 1.04f),
        (new(0, .80f, .06f), .34f),
        (new(0, .36f, .16f), .20f)
    );

    /// <summary>
    /// The pose in which Swing, Tuck and Flop begin and StandUp ends. Chest 10 and head -20 are
    /// also what Stand gives when its phase, hitch and dip are zero, so a change here belongs in
    /// Stand as well.
    /// </summary>
    private static readonly Key[] Rest = Stance.Standing.But(
        (J.Chest, 10, 0, 0),
        (J.Head, -20, 0, 0),
        (J.Pack, 0, 0, 0)
    );

    /// <summary>
    /// Idle and Walk have no keys. Their waves run a whole number of times while the phase goes
    /// from 0 to 1, so the end of a loop meets its start.
    /// </summary>
    public static readonly Clip Idle = new("CourierIdle", 2.6f, Stand);
    public static readonly Clip Walk = new("CourierWalk", .36f, Patter);

    /// <summary>The normal blow: he turns once on his heel, and the post arrives.</summary>
    public static readonly Clip Swing = new Clip("SatchelSwing", .95f)
        .K(0, E.Lin, Rest)
        .K(
            .20f,
            E.Out,
            (J.Hips, 0, 46, 0),
            (J.Chest, 4, 26, 0),
            (J.Head, -12, -66, 0),
            (J.Pos, 0, -.03f, -.06f),
            (J.Squash, -.06f, 0, 0),
            (J.Pack, 0, 10, 0)
        )
        .K(
            .20f,
            E.Out,
            (J.ArmR, -30, 0, -50),
            (J.ArmL, -40, 0, 30),
            (J.LegR, -14, 0, -12),
            (J.LegL, -14, 0, 12),
            (J.ShinR, 26, 0, 0),
            (J.ShinL, 26, 0, 0)
        )
        .K(
            SwingHits,
            E.In,
            (J.Hips, 0, -190, 0),
            (J.Chest, -20, 0, 0),
            (J.Head, -6, -20, 0),
            (J.Pos, 0, .05f, .20f),
            (J.Squash, .06f, 0, 0),
            (J.Pack, -12, -14, 0)
        )
        .K(
            SwingHits,
            E.In,
            (J.ArmR, -60, 0, -70),
            (J.ArmL, -60, 0, 70),
            (J.LegR, -2, 0, -12),
            (J.LegL, -2, 0, 12),
            (J.ShinR, 6, 0, 0),
            (J.ShinL, 6, 0, 0)
        )
        .K(.46f, E.Out, (J.Hips, 0, -205, 0), (J.Pack, 6, 10, 0))
        .K(
            .72f,
            E.IO,
            (J.Hips, 0, -372, 0),
            (J.Chest, 12, 8, 0),
            (J.Head, -20, 0, 0),
            (J.Pos, 0, -.03f, 0),
            (J.Squash, -.04f, 0, 0),
            (J.Pack, 0, 8, 0)
        )
        .K(.94f, E.IO, Rest.But((J.Hips, 0, -360, 0)))
        // A full turn ends where it began: without this key, fading into the next clip would turn him back.
        .K(.95f, E.Step, (J.Hips, 0, 0, 0))
        .LevelSoles();

    /// <summary>Hops, and lands as a ball. From here on <see cref="Roll"/>.</summary>
    public static readonly Clip Tuck = new Clip("CourierTuck", TuckEnds)
        .K(0, E.Lin, Rest)
        .K(
            .18f,
            E.Out,
            (J.Chest, 24, 0, 0),
            (J.Head, -30, 0, 0),
            (J.Pos, 0, -.06f, 0),
            (J.Squash, -.14f, 0, 0),
            (J.ArmR, 40, 0, -30),
            (J.ArmL, 40, 0, 30)
        )
        .K(.18f, E.Out, (J.LegR, -40, 0, -8), (J.LegL, -40, 0, 8), (J.ShinR, 60, 0, 0), (J.ShinL, 60, 0, 0))
        .K(.36f, E.Out, Ball(-40, .34f))
        .K(.36f, E.Out, (J.Squash, .08f, 0, 0))
        .K(.52f, E.In, Ball(0, 0))
        .K(.52f, E.In, (J.Squash, -.16f, 0, 0))
        .K(TuckEnds, E.Out, (J.Squash, 0, 0, 0));

    /// <summary>One turn, which is 2.9 m of road. While the lane fills he spins on the spot.</summary>
    public static readonly Clip Roll = new("CourierRoll", .5f, Turn);

    /// <summary>From the ball onto his feet, a little dizzy.</summary>
    public static readonly Clip StandUp = new Clip("CourierStandUp", .9f)
        .K(0, E.Lin, Ball(0, 0))
        .K(0, E.Lin, (J.Squash, 0, 0, 0))
        .K(.10f, E.Out, (J.Squash, -.14f, 0, 0))
        .K(
            .30f,
            E.Out,
            Rest.But(
                (J.Chest, -12, 0, 0),
                (J.Head, -8, 0, 14),
                (J.Pos, 0, .16f, 0),
                (J.Squash, .1f, 0, 0),
                (J.ArmR, -70, 0, -60),
                (J.ArmL, -70, 0, 60)
            )
        )
        .K(.42f, E.In, (J.Pos, 0, -.04f, 0), (J.Squash, -.1f, 0, 0), (J.Chest, 14, 0, 0))
        .K(.60f, E.IO, (J.Head, -16, 0, -16), (J.Chest, 8, 0, 8), (J.Squash, 0, 0, 0), (J.Pos, 0, 0, 0))
        .K(.9f, E.IO, Rest);

    /// <summary>Still hands over the letter, then his load wins. Ends like a tortoise.</summary>
    public static readonly Clip Flop = new Clip("CourierFlop", 2.4f)
        .K(0, E.Lin, Rest)
        .K(
            .14f,
            E.Out,
            (J.Chest, -16, 14, 0),
            (J.Head, -28, 0, 10),
            (J.Pos, 0, .03f, -.08f),
            (J.ArmR, -50, 0, -50),
            (J.ArmL, -50, 0, 50)
        )
        .K(
            .46f,
            E.IO,
            (J.Chest, 20, 0, 0),
            (J.Head, -26, 0, 0),
            (J.Pos, 0, 0, .04f),
            (J.ArmR, -96, 0, 4),
            (J.ForeR, -10, 0, 0),
            (J.ArmL, -4, 0, 20),
            (J.Root, 0, 0, 0)
        )
        .K(.76f, E.Lin, (J.Chest, 20, 0, 0), (J.Head, -30, 0, 6), (J.ArmR, -98, 0, 2))
        .K(
            .96f,
            E.IO,
            (J.Chest, -10, 0, 0),
            (J.Head, -8, 0, -8),
            (J.Root, -12, 0, 0),
            (J.ArmR, -130, 0, -40),
            (J.ArmL, -130, 0, 40),
            (J.Pos, 0, 0, .02f)
        )
        .K(
            FlopLands,
            E.In,
            (J.Root, -66, 0, 0),
            (J.Pos, 0, 0, .56f),
            (J.Squash, -.08f, 0, 0),
            (J.LegR, -50, 0, -10),
            (J.LegL, -60, 0, 10),
            (J.Chest, 0, 0, 0)
        )
        .K(
            1.36f,
            E.Out,
            (J.Root, -96, 0, 6),
            (J.Pos, 0, 0, .79f),
            (J.Squash, .03f, 0, 0),
            (J.LegR, -10, 0, -16),
            (J.LegL, -70, 0, 16),
            (J.Head, 20, 20, 0)
        )
        .K(
            1.60f,
            E.IO,
            (J.Root, -72, 0, -5),
            (J.Pos, 0, 0, .63f),
            (J.Squash, 0, 0, 0),
            (J.LegR, -70, 0, -16),
            (J.LegL, -10, 0, 16),
            (J.ArmR, -60, 0, -80),
            (J.ArmL, -20, 0, 90)
        )
        .K(
            1.82f,
            E.IO,
            (J.Root, -88, 0, 4),
            (J.Pos, 0, 0, .74f),
            (J.LegR, -10, 0, -16),
            (J.LegL, -64, 0, 16),
            (J.ArmR, -20, 0, -90),
            (J.ArmL, -60, 0, 80),
            (J.Head, 20, -20, 0)
        )
        .K(2.04f, E.IO, (J.Root, -80, 0, -2), (J.Pos, 0, 0, .69f), (J.LegR, -54, 0, -16), (J.LegL, -10, 0, 16))
        .K(
            2.4f,
            E.IO,
            (J.Root, -83, 0, 0),
            (J.Pos, 0, 0, .71f),
            (J.LegR, -6, 0, -22),
            (J.LegL, -6, 0, 22),
            (J.ArmR, -10, 0, -96),
            (J.ArmL, -10, 0, 96),
            (J.Head, 26, 8, 0)
        );

    private static void Stand(Pose pose, float phase)
    {
        // Has to come first: the joints below are overwritten, but Pos.Y and Squash are added to
        // what this call leaves in the pose.
        Gait.Stand(pose, phase);
        // He hitches up the load before it pulls him over.
        var hitch = Rhythm.Swell(phase, .70f, .16f);
        var dip = Rhythm.Swell(phase, .62f, .14f);
        // Dip and hitch pull against each other. With dip 1 and hitch 0 the chest bows to 22
        // degrees; with dip 0 and hitch 1 it leans back to -2, and where the two are equal they
        // cancel out at 10.
        pose[J.Chest] = new(10 + dip * 12 - hitch * 12, 0, 0);
        pose[J.Head] = new(-20 + hitch * 8, MathF.Sin(phase * MathF.Tau) * 10, 0);
        pose[J.Pack] = new(dip * 6 - hitch * 12, 0, 0);
        pose[J.ArmR] = new(-10 - dip * 24, 0, -16);
        pose[J.ArmL] = new(-10 - dip * 24, 0, 16);
        // He sinks by up to .04 under the load and rises by up to .07 as he throws it higher, for
        // swells between 0 and 1. The squash follows the same signs, so he flattens going down and
        // stretches going up.
        pose.Pos.Y += hitch * .07f - dip * .04f;
        pose.Squash += hitch * .05f - dip * .05f;
    }

    private static void Patter(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .5f);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Chest and head turn against each other so that the face stays nearly forward: at phase
        // .25 the chest is at -8 degrees and the head at 6.
        pose[J.Chest] = new(16, -sine * 8, -cosine * 3);
        pose[J.Head] = new(-28, sine * 6, 0);
        // The first angle runs at double speed and gives two bobs in a loop. The sideways tilt has
        // the opposite sign to the chest's, so the load sways against him.
        pose[J.Pack] = new(MathF.Cos(phase * MathF.Tau * 2) * 5, -sine * 6, cosine * 5);
        pose.LevelSoles();
    }

    private static void Turn(Pose pose, float phase)
    {
        // The phase becomes degrees, so .25 is a quarter turn and 1 a full one, at height 0
        // throughout. Ball returns the same key list that the keyed clips use, in which J.Pos
        // holds a position and not angles; that entry therefore goes to pose.Pos and the others to
        // their joints.
        foreach (var (joint, x, y, z) in Ball(phase * 360, 0))
            if (joint == J.Pos)
                pose.Pos = new(x, y, z);
            else
                pose[joint] = new(x, y, z);
    }

    /// <summary>
    /// His pose as a ball: leant back into his load and turned forwards, at that height above the ground.
    /// </summary>
    private static Key[] Ball(float turn, float height)
    {
        // Turning J.Hips alone would swing the ball about his hips. The place worked out for the
        // same turn and height goes into J.Pos to make up for that, so both values must come from
        // one call.
        var place = Load.Place(turn, height);
        // Only J.Hips and J.Pos depend on the arguments; the tucked limbs are fixed. J.Squash is
        // left out, which is why Tuck and StandUp key it themselves beside the ball.
        return
        [
            (J.Hips, turn, 0, 0),
            (J.Pos, place.X, place.Y, place.Z),
            (J.Chest, 0, 0, 0),
            (J.Head, -58, 0, 0),
            (J.Pack, 0, 0, 0),
            (J.ArmR, -126, 0, -8),
            (J.ArmL, -126, 0, 8),
            (J.ForeR, -70, 0, 0),
            (J.ForeL, -70, 0, 0),
            (J.LegR, -112, 0, -10),
            (J.LegL, -112, 0, 10),
            (J.ShinR, 70, 0, 0),
            (J.ShinL, 70, 0, 0),
        ];
    }
}
