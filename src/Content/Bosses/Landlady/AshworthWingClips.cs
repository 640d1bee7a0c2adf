/*
 * Moves the rig of wings and tail in two ways. Looping clips compute the whole pose from a phase
 * through Breathe or Beat, which clear the pose and then write it. The others are lists of keys,
 * and With turns each wing and tail position of a key into turns for nine joints. Several clips
 * begin where another ends, so their end keys have to be changed together.
 */
namespace Torvik.Content.Bosses;

/// <summary>
/// The movements of wings and tail that go with <see cref="AshworthClips"/>. In their rig the arms are the wings and
/// the right leg is the tail. Clips give the left wing's movement; the right one mirrors it.
/// </summary>
public static class AshworthWingClips
{
    /// <summary>Arm, forearm and hand of a wing.</summary>
    private readonly record struct Wing(Vector3 Arm, Vector3 Forearm, Vector3 Hand);

    /// <summary>The three parts of the tail.</summary>
    private readonly record struct Tail(Vector3 Root, Vector3 Middle, Vector3 Tip);

    /// <summary>
    /// Static fields are filled in the order in which they are written, and the keyed clips below
    /// read these positions while they are being built. Moved below the clips, a position would
    /// still be all zeros when they copy it.
    /// </summary>
    private static readonly Wing Folded = new(new(0, 30, 34), new(0, 0, 46), new(0, 0, -146));
    private static readonly Wing Half = new(new(0, 34, 26), new(0, 0, 26), new(0, 0, -70));
    private static readonly Wing Wide = new(new(0, 4, 14), new(0, 0, 4), new(0, 0, 6));
    private static readonly Wing High = new(new(0, 12, 40), new(0, -8, 8), new(0, 0, -8));
    private static readonly Wing Braced = new(new(-26, 14, 26), new(0, 0, 10), new(0, 0, -16));
    private static readonly Wing Down = new(new(0, -26, -30), new(0, -12, -8), new(0, -10, 10));
    private static readonly Wing Limp = new(new(0, 44, -24), new(0, 0, 30), new(0, 0, -96));

    /// <summary>
    /// The turns about Y add up to 34 + 40 + 36 = 110, which lays the tail round to one side.
    /// Breathe swings about these same numbers, so change them there too.
    /// </summary>
    private static readonly Tail Curled = new(new(0, 34, 0), new(0, 40, 0), new(-10, 36, 0));
    /// <summary>
    /// The root is turned by 24 about X and the next two parts turn back by 16 and 6. That leaves
    /// only 2 at the end, so the tail is lifted at its root but runs on nearly level.
    /// </summary>
    private static readonly Tail Sat = new(new(24, 28, 0), new(-16, 40, 0), new(-6, 36, 0));
    private static readonly Tail Straight = new(new(6, 0, 0), new(-4, 0, 0), new(-14, 0, 0));

    /// <summary>For everything that the body does on the floor: otherwise the tail would sink into it.</summary>
    public static readonly Clip Sits = new("Sits", 3.2f, Sit);
    /// <summary>
    /// One phase from 0 to 1 is one full swing of the tail, three times as wide as in Sits.
    /// </summary>
    public static readonly Clip Walk = new("Walk", 1.4f, (pose, phase) => Breathe(pose, phase, 3));
    public static readonly Clip Fly = new("Fly", .9f, (pose, phase) => Beat(pose, phase, 1));
    public static readonly Clip Descend = new("Descend", .8f, (pose, phase) => Beat(pose, phase, .6f));

    /// <summary>
    /// Key times count from the start of the clip, and the last one equals its length. Like the
    /// other attacks on the ground, this one starts and ends folded and curled, close to what
    /// Breathe gives, so that walking can take over without a visible jump.
    /// </summary>
    public static readonly Clip Claw = new Clip("Claw", 1.25f)
        .With(0, E.IO, Folded, Curled)
        .With(.42f, E.Out, Half, new(new(0, -24, 0), new(0, -30, 0), new(-14, -30, 0)))
        .With(.62f, E.In, High, new(new(0, 34, 0), new(0, 44, 0), new(-4, 60, 0)))
        .With(1.25f, E.IO, Folded, Curled);

    /// <summary>
    /// The tail winds up to -30 - 40 - 50 = -120 and whips round to 30 + 44 + 60 = 134. The wings
    /// stay half open meanwhile, so that only the tail seems to strike.
    /// </summary>
    public static readonly Clip TailSweep = new Clip("TailSweep", 1.15f)
        .With(0, E.IO, Folded, Curled)
        .With(.24f, E.Out, Half, new(new(0, -30, 0), new(0, -40, 0), new(0, -50, 0)))
        .With(.45f, E.IO, Half, new(new(4, 20, 0), new(0, 26, 0), new(-6, 30, 0)))
        .With(.70f, E.IO, Half, new(new(4, 30, 0), new(0, 44, 0), new(-10, 60, 0)))
        .With(1.15f, E.IO, Folded, Curled);

    public static readonly Clip ScratchAndFire = new Clip("ScratchAndFire", 3.1f)
        .With(0, E.IO, Folded, Curled)
        .With(.40f, E.Out, Half, new(new(0, -24, 0), new(0, -30, 0), new(-14, -30, 0)))
        .With(.60f, E.In, Half, new(new(0, 30, 0), new(0, 40, 0), new(-4, 50, 0)))
        .With(1.05f, E.In, Half, new(new(0, -30, 0), new(0, -40, 0), new(-4, -50, 0)))
        .With(1.30f, E.Out, High, Straight)
        .With(1.50f, E.In, Braced, new(new(10, 10, 0), new(-10, 20, 0), new(-20, 30, 0)))
        .With(2.65f, E.IO, Braced, new(new(10, -16, 0), new(-10, -20, 0), new(-20, -30, 0)))
        .With(3.1f, E.IO, Folded, Curled);

    /// <summary>
    /// From .80 to 2.9 the wings hold still in Braced and only the tail sways, from 10 to -16 and
    /// back to 16 at its root.
    /// </summary>
    public static readonly Clip LongFire = new Clip("LongFire", 3.5f)
        .With(0, E.IO, Folded, Curled)
        .With(.55f, E.Out, High, Straight)
        .With(.80f, E.In, Braced, new(new(10, 10, 0), new(-10, 20, 0), new(-20, 30, 0)))
        .With(1.6f, E.IO, Braced, new(new(10, -16, 0), new(-10, -20, 0), new(-20, -30, 0)))
        .With(2.9f, E.IO, Braced, new(new(10, 16, 0), new(-10, 20, 0), new(-20, 30, 0)))
        .With(3.5f, E.IO, Folded, Curled);

    public static readonly Clip Roar = new Clip("Roar", 2.6f)
        .With(0, E.IO, Folded, Curled)
        .With(.5f, E.Out, Folded, Straight)
        .With(.74f, E.In, High, new(new(14, 20, 0), new(-20, 20, 0), new(-30, 20, 0)))
        .With(1.1f, E.Out, Wide, new(new(14, -20, 0), new(-20, -20, 0), new(-30, -20, 0)))
        .With(1.5f, E.IO, High, new(new(14, 20, 0), new(-20, 20, 0), new(-30, 20, 0)))
        .With(1.9f, E.IO, Wide, Curled)
        .With(2.6f, E.IO, Folded, Curled);

    /// <summary>
    /// Ends in the very position in which Drop begins. Drop in turn ends where Land begins, so a
    /// change to one of these keys needs the same change in its neighbour.
    /// </summary>
    public static readonly Clip TakeOff = new Clip("TakeOff", 1.1f)
        .With(0, E.IO, Folded, Curled)
        .With(.38f, E.Out, Braced, Straight)
        .With(.58f, E.In, Down, new(new(-20, 0, 0), new(-10, 0, 0), new(-10, 0, 0)))
        .With(1.1f, E.IO, High, new(new(-24, 0, 0), new(-8, 0, 0), new(-8, 0, 0)));

    public static readonly Clip Drop = new Clip("Drop", .5f)
        .With(0, E.IO, High, new(new(-24, 0, 0), new(-8, 0, 0), new(-8, 0, 0)))
        .With(
            .5f,
            E.Out,
            new(new(0, 10, 56), new(0, 0, 16), new(0, 0, -30)),
            new(new(44, 0, 0), new(20, 0, 0), new(10, 0, 0))
        );

    public static readonly Clip Land = new Clip("Land", 2)
        .With(
            0,
            E.Lin,
            new(new(0, 10, 56), new(0, 0, 16), new(0, 0, -30)),
            new(new(44, 0, 0), new(20, 0, 0), new(10, 0, 0))
        )
        .With(.12f, E.Out, Down, new(new(18, 0, 0), new(-14, 0, 0), new(0, 0, 0)))
        .With(.5f, E.IO, Half, Sat)
        .With(1.1f, E.IO, Half, Sat)
        .With(2, E.IO, Folded, Curled);

    public static readonly Clip Stunned = new Clip("Stunned", 3.4f)
        .With(0, E.Lin, Down, Sat)
        .With(.5f, E.Out, Limp, Sat)
        .With(2.6f, E.IO, Limp, Sat)
        .With(3.4f, E.IO, Folded, Curled);

    /// <summary>
    /// Ends with the tail still in Sat instead of Curled, because GetsUp starts from there.
    /// </summary>
    public static readonly Clip Yields = new Clip("Yields", 3.4f)
        .With(0, E.IO, Folded, Curled)
        .With(.3f, E.Out, Half, Straight)
        .With(1.5f, E.IO, Half, Sat)
        .With(2.0f, E.Out, Limp, Sat)
        .With(3.4f, E.IO, Folded, Sat);

    public static readonly Clip GetsUp = new Clip("GetsUp", 1.6f)
        .With(0, E.IO, Folded, Sat)
        .With(.5f, E.IO, Folded, Sat)
        .With(1.0f, E.Out, Wide, Straight)
        .With(1.6f, E.IO, Folded, Curled);

    public static readonly Clip Hurt = new Clip("Hurt", .55f)
        .With(0, E.IO, Folded, Curled)
        .With(.09f, E.Out, Half, Straight)
        .With(.55f, E.IO, Folded, Curled);

    /// <summary>
    /// Writes one key as three groups at the same time: left wing, right wing, tail. The tail uses
    /// joints of the right leg but goes through Left, since that passes turns on unchanged and the
    /// tail must not be mirrored.
    /// </summary>
    private static Clip With(this Clip clip, float at, Func<float, float> ease, Wing wing, Tail tail) =>
        clip.K(at, ease, Left(J.ArmL, wing.Arm), Left(J.ForeL, wing.Forearm), Left(J.HandL, wing.Hand))
            .K(at, ease, Right(J.ArmR, wing.Arm), Right(J.ForeR, wing.Forearm), Right(J.HandR, wing.Hand))
            .K(at, ease, Left(J.LegR, tail.Root), Left(J.ShinR, tail.Middle), Left(J.FootR, tail.Tip));

    private static (J, float, float, float) Left(J joint, Vector3 turn) => (joint, turn.X, turn.Y, turn.Z);

    /// <summary>
    /// Mirroring across the middle of the body keeps the turn about X and reverses those about Y
    /// and Z. Set follows the same rule with its mirror vector.
    /// </summary>
    private static (J, float, float, float) Right(J joint, Vector3 turn) => (joint, turn.X, -turn.Y, -turn.Z);

    private static void Sit(Pose pose, float phase)
    {
        Breathe(pose, phase, 1);
        // Adds only the difference between the two positions, (24, -6, 0) here, so the swing that
        // Breathe has just written lives on. Breathe must run first, as it clears the pose.
        pose[J.LegR] += Sat.Root - Curled.Root;
        pose[J.ShinR] += Sat.Middle - Curled.Middle;
    }

    private static void Breathe(Pose pose, float phase, float swing)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        Set(pose, Folded with { Arm = Folded.Arm + new Vector3(0, 0, sine * 2) });
        // The middle of each swing is the value in Curled. With a swing of 3 the root goes from 25
        // to 43, with 1 only from 31 to 37.
        pose[J.LegR] = new(0, 34 + sine * 3 * swing, 0);
        pose[J.ShinR] = new(0, 40 + sine * 4 * swing, 0);
        pose[J.FootR] = new(-10 + cosine * 4, 36 + cosine * 6 * swing, 0);
    }

    /// <summary>Slow up, fast down; the tips come late.</summary>
    private static void Beat(Pose pose, float phase, float strength)
    {
        // Is 1 at phase 0, with the wings up, and -1 at .5. The inner sine bends time: at .25 the
        // value is already about -.48 instead of 0, so the wings leave the top quickly and linger
        // below. Phases 0 and 1 give the same value, which closes the loop.
        var stroke = MathF.Cos((phase + .08f * MathF.Sin(phase * MathF.Tau)) * MathF.Tau);
        // Reaches its top .16 of a beat after phase 0, so forearm and hand trail behind the arm.
        // The hand takes it with a minus about Z and bends against the forearm.
        var late = MathF.Cos((phase - .16f) * MathF.Tau);
        pose.Clear();
        Set(
            pose,
            new(
                new(0, -6 + stroke * 16 * strength, 8 + stroke * 34 * strength),
                new(0, late * 8, late * 14 * strength),
                new(0, late * 10, -late * 18 * strength)
            )
        );
        pose[J.LegR] = new(-22 + late * 5, 0, 0);
        pose[J.ShinR] = new(-8 + late * 8, 0, 0);
        pose[J.FootR] = new(-8 + stroke * 10, 0, 0);
    }

    private static void Set(Pose pose, Wing wing)
    {
        var mirror = new Vector3(1, -1, -1);
        (pose[J.ArmL], pose[J.ForeL], pose[J.HandL]) = (wing.Arm, wing.Forearm, wing.Hand);
        (pose[J.ArmR], pose[J.ForeR], pose[J.HandR]) = (wing.Arm * mirror, wing.Forearm * mirror, wing.Hand * mirror);
    }
}
