/*
 * Holds the movements of Gnaw: keyed clips for blows, hurt and defeat, and two loops, Idle and
 * Walk, whose poses Stand and Strut work out from a phase. Keyed clips start from Rest, and
 * several K calls may share one time, each naming other joints. The cap has a joint beside the
 * head's, so each pose must give both: Nod does it for keys, Wear for loops. The public times are
 * used as keys here, and Gnaws hands some of them to the attacks, which keeps blow and picture
 * together.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// The cap is <see cref="J.Pack"/>. It turns about the neck like the head, but never quite with it: see
/// <see cref="Nod"/>.
/// </summary>
public static class GnawClips
{
    /// <summary>
    /// The moment the jaw snaps shut in Bite. Gnaws uses it both for the normal swing and for the
    /// special bite, so moving it shifts picture and blow together. It has to stay between the
    /// neighbouring keys, .22 and .48, or the wind-up and the follow-through lose their order.
    /// </summary>
    public const float BiteHits = .36f;

    /// <summary>
    /// In <see cref="Spit"/>: first he bites off whatever is near, then he chews, then it comes back.
    /// </summary>
    public const float SpitBites = .48f;
    /// <summary>
    /// The jaw springs from 6 to 44 and the body lurches forward here, after the heave at 1.26.
    /// Gnaws gives this to the lob as its landing time. Keep it above 1.26 and below 1.56, where
    /// the cap falls forward.
    /// </summary>
    public const float SpitLetsGo = 1.42f;
    /// <summary>
    /// The moment in Sit when he reaches the floor: the body drops by .10 and both legs swing out
    /// to -80. It lies between the last gathering at 1.30 and the settling at 1.72. That it equals
    /// a key time in Spit means nothing; the clips are separate.
    /// </summary>
    public const float SitLands = 1.56f;

    /// <summary>
    /// Must stay above the clips, whose initialisers read it as they run. Head and cap come from
    /// Nod: the head at -24 and the cap at -28, the same pair that Stand gives at phase 0, so a
    /// clip that ends in Rest meets Idle without a jump of the cap.
    /// </summary>
    private static readonly Key[] Rest =
    [
        .. Stance.Standing.But((J.Chest, -2, 0, 0), (J.Jaw, 0, 0, 0), (J.ArmR, -8, 0, -22), (J.ArmL, -8, 0, 22)),
        .. Nod(-24, 0, 0, -4),
    ];

    /// <summary>The cap slides over his eyes; he pushes it up.</summary>
    public static readonly Clip Idle = new("GnawIdle", 3.8f, Stand);
    /// <summary>
    /// One loop of .8 seconds holds two steps, so whatever happens at each step below runs on twice
    /// the phase.
    /// </summary>
    public static readonly Clip Walk = new("GnawWalk", .8f, Strut);

    /// <summary>The normal blow.</summary>
    public static readonly Clip Bite = new Clip("GnawBite", .95f)
        .K(0, E.Lin, Rest)
        .K(
            .22f,
            E.Out,
            (J.Hips, -6, 0, 0),
            (J.Chest, -18, 0, 0),
            (J.Jaw, 36, 0, 0),
            (J.Pos, 0, -.03f, -.16f),
            (J.Squash, -.08f, 0, 0),
            (J.ArmR, 20, 0, -50),
            (J.ArmL, 20, 0, 50)
        )
        .K(.22f, E.Out, Nod(-30, 0, 0, -10))
        .K(
            BiteHits,
            E.In,
            (J.Hips, 8, 0, 0),
            (J.Chest, 20, 0, 0),
            (J.Jaw, 0, 0, 0),
            (J.Pos, 0, .02f, .34f),
            (J.Squash, .06f, 0, 0),
            (J.ArmR, 50, 0, -40),
            (J.ArmL, 50, 0, 40)
        )
        .K(BiteHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -46, 0, 8), (J.ShinL, 40, 0, 0))
        .K(BiteHits, E.In, Nod(-34, 0, 0, -14))
        .K(.48f, E.In, Nod(-28, 14, 0, 22))
        .K(.60f, E.IO, Nod(-26, -14, 0, 24))
        .K(.70f, E.IO, (J.Chest, 6, 0, 0), (J.Pos, 0, 0, .06f), (J.Squash, 0, 0, 0))
        .K(.95f, E.IO, Rest)
        .LevelSoles();

    /// <summary>Bites, chews, thinks about it, and returns to sender.</summary>
    public static readonly Clip Spit = new Clip("GnawSpit", 2.1f)
        .K(0, E.Lin, Rest)
        .K(
            .32f,
            E.Out,
            (J.Hips, -6, 0, 0),
            (J.Chest, -22, 0, 0),
            (J.Jaw, 40, 0, 0),
            (J.Pos, 0, .02f, -.16f),
            (J.Squash, .05f, 0, 0),
            (J.ArmR, -60, 0, -50),
            (J.ArmL, -60, 0, 50)
        )
        .K(.32f, E.Out, Nod(-32, 0, 0, -8))
        .K(
            SpitBites,
            E.In,
            (J.Hips, 8, 0, 0),
            (J.Chest, 22, 0, 0),
            (J.Jaw, 0, 0, 0),
            (J.Pos, 0, -.04f, .30f),
            (J.Squash, -.07f, 0, 0),
            (J.ArmR, -84, 0, 8),
            (J.ArmL, -84, 0, -8)
        )
        .K(SpitBites, E.In, Nod(-34, 0, 0, -14))
        .K(
            .68f,
            E.IO,
            (J.Hips, 0, 0, 0),
            (J.Chest, 0, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.Squash, 0, 0, 0),
            (J.Jaw, 16, 0, 0),
            (J.ArmR, -50, 24, 0),
            (J.ArmL, -50, -24, 0),
            (J.ForeR, -80, 0, 0),
            (J.ForeL, -80, 0, 0)
        )
        .K(.68f, E.IO, Nod(-10, 8, 6, 10))
        .K(.78f, E.IO, (J.Jaw, 0, 0, 0))
        .K(.88f, E.IO, (J.Jaw, 18, 0, 0))
        .K(.88f, E.IO, Nod(-10, -8, -6, 13))
        .K(.98f, E.IO, (J.Jaw, 0, 0, 0))
        .K(
            1.26f,
            E.Out,
            (J.Hips, -8, 0, 0),
            (J.Chest, -26, 0, 0),
            (J.Jaw, 6, 0, 0),
            (J.Pos, 0, .05f, -.14f),
            (J.Squash, .12f, 0, 0),
            (J.ArmR, -20, 0, -60),
            (J.ArmL, -20, 0, 60)
        )
        .K(1.26f, E.Out, Nod(-40, 0, 0, 4))
        .K(
            SpitLetsGo,
            E.In,
            (J.Hips, 6, 0, 0),
            (J.Chest, 20, 0, 0),
            (J.Jaw, 44, 0, 0),
            (J.Pos, 0, -.04f, .20f),
            (J.Squash, -.10f, 0, 0),
            (J.ArmR, 50, 0, -50),
            (J.ArmL, 50, 0, 50)
        )
        .K(SpitLetsGo, E.In, Nod(-26, 0, 0, -30))
        .K(1.56f, E.In, Nod(-24, 0, 0, 30))
        .K(1.62f, E.Out, (J.Jaw, 10, 0, 0), (J.Chest, 20, 0, 0), (J.Squash, 0, 0, 0))
        .K(
            1.84f,
            E.IO,
            (J.Jaw, 0, 0, 0),
            (J.Chest, 0, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.ArmR, -142, 0, 10),
            (J.ForeR, -50, 0, 0)
        )
        .K(1.84f, E.IO, Nod(-16, 0, 0, 24))
        .K(2.1f, E.IO, Rest)
        .LevelSoles();

    /// <summary>
    /// The cap overshoots both ways: thrown back to -56 at .08 while the head is at -30, then
    /// forward to 12 over a head at -14, until Rest brings it back. Sit opens with much the same
    /// recoil, but never returns to Rest and leaves the cap down.
    /// </summary>
    public static readonly Clip Hurt = new Clip("GnawHurt", .5f)
        .K(0, E.Lin, Rest)
        .K(
            .08f,
            E.Out,
            (J.Chest, -18, 12, 0),
            (J.Jaw, 26, 0, 0),
            (J.Pos, 0, .02f, -.12f),
            (J.Squash, -.07f, 0, 0),
            (J.ArmR, -40, 0, -56),
            (J.ArmL, -40, 0, 56)
        )
        .K(.08f, E.Out, Nod(-30, 0, 8, -26))
        .K(.24f, E.In, Nod(-14, 0, 0, 26))
        .K(.5f, E.IO, Rest);

    /// <summary>The cap comes down for good. He looks for the way out, with both hands, and sits.</summary>
    public static readonly Clip Sit = new Clip("GnawSit", 2.8f)
        .K(0, E.Lin, Rest)
        .K(
            .12f,
            E.Out,
            (J.Chest, -20, 12, 0),
            (J.Jaw, 26, 0, 0),
            (J.Pos, 0, .03f, -.12f),
            (J.ArmR, -50, 0, -60),
            (J.ArmL, -50, 0, 60)
        )
        .K(.12f, E.Out, Nod(-30, 0, 8, -30))
        .K(.32f, E.In, (J.Chest, 4, 0, 0), (J.Jaw, 0, 0, 0), (J.Pos, 0, -.02f, 0))
        .K(.32f, E.In, Nod(-8, 0, 0, 46))
        .K(
            .56f,
            E.IO,
            (J.Hips, 0, 26, 0),
            (J.Chest, 6, 10, 0),
            (J.ArmR, -88, 0, -10),
            (J.ArmL, -70, 0, 20),
            (J.ForeR, -10, 0, 0),
            (J.ForeL, -30, 0, 0),
            (J.LegR, -30, 0, -8),
            (J.ShinR, 30, 0, 0)
        )
        .K(
            .86f,
            E.IO,
            (J.Hips, 0, -30, 0),
            (J.Chest, 6, -10, 0),
            (J.ArmR, -70, 0, -20),
            (J.ArmL, -90, 0, 10),
            (J.ForeR, -30, 0, 0),
            (J.ForeL, -10, 0, 0),
            (J.LegR, -2, 0, -6),
            (J.ShinR, 4, 0, 0),
            (J.LegL, -30, 0, 8),
            (J.ShinL, 30, 0, 0)
        )
        .K(
            1.16f,
            E.IO,
            (J.Hips, 0, 0, 0),
            (J.Chest, -8, 0, 0),
            (J.LegL, -2, 0, 6),
            (J.ShinL, 4, 0, 0),
            (J.ArmR, -130, 0, 0),
            (J.ArmL, -130, 0, 0),
            (J.ForeR, -60, 0, 0),
            (J.ForeL, -60, 0, 0),
            (J.Pos, 0, 0, 0)
        )
        .K(1.30f, E.Lin, (J.Chest, -12, 0, 0), (J.Squash, .05f, 0, 0))
        .K(1.30f, E.Lin, Nod(-14, 0, 0, 44))
        .K(
            SitLands,
            E.In,
            (J.Pos, 0, -.10f, -.14f),
            (J.Squash, -.09f, 0, 0),
            (J.Chest, 8, 0, 0),
            (J.LegR, -80, 0, -16),
            (J.LegL, -80, 0, 16),
            (J.ShinR, 8, 0, 0),
            (J.ShinL, 8, 0, 0)
        )
        .K(SitLands, E.In, Nod(4, 0, 0, 50))
        .K(
            1.72f,
            E.Out,
            (J.Squash, .03f, 0, 0),
            (J.ArmR, -30, 0, -30),
            (J.ArmL, -30, 0, 30),
            (J.ForeR, -20, 0, 0),
            (J.ForeL, -20, 0, 0)
        )
        .K(2.1f, E.IO, (J.Squash, 0, 0, 0), (J.Chest, 14, 0, 0))
        .K(2.1f, E.IO, Nod(14, 0, 6, 44))
        .K(2.8f, E.IO, (J.Chest, 17, 0, 0), (J.ArmR, -16, 0, -24), (J.ArmL, -16, 0, 24));

    /// <param name="cap">How much further than the head it has slid: over the nose above 0.</param>
    private static Key[] Nod(float x, float y, float z, float cap = 0) => [(J.Head, x, y, z), (J.Pack, x + cap, y, z)];

    /// <summary>
    /// Reads the head as it stands in the pose, so call it after the head is set; otherwise the cap
    /// follows an older angle. Cap is added to the nod and tilt to the roll, while the turn stays
    /// that of the head.
    /// </summary>
    private static void Wear(Pose pose, float cap, float tilt = 0) =>
        pose[J.Pack] = pose[J.Head] + new Vector3(cap, 0, tilt);

    private static void Stand(Pose pose, float phase)
    {
        // Lays the ground for the pose and has to come first, since the lines below replace whole
        // joints and would otherwise be overwritten.
        Gait.Stand(pose, phase);
        // Two full swings per loop. A whole number is needed for the end to meet the beginning.
        var sine = MathF.Sin(phase * MathF.Tau * 2);
        var push = Rhythm.Swell(phase, .76f, .20f);
        // Zero up to .2, then an even rise to 1 at .76 (.5 at phase .48), then back to zero by
        // .81. In a clip of 3.8 seconds that is about two seconds of slipping and a fifth of a
        // second of pushing up. The .76 must match the one given to push, or the hand misses the
        // cap.
        var slide = phase < .76f ? MathF.Max(0, phase - .2f) / .56f : MathF.Max(0, 1 - (phase - .76f) / .05f);
        pose[J.Chest] = new(-2 + sine * 2, 0, 0);
        // The head leans back by up to 4 more as the cap sinks, as if to see out from under it.
        pose[J.Head] = new(-24 - slide * 4, MathF.Sin(phase * MathF.Tau) * 12, 0);
        // Only the right arm goes up: with a push of 1 it stands at -134 and 8, close to the pose
        // near the end of Spit in which he rights the cap.
        pose[J.ArmR] = new(-8 - push * 126, 0, -22 + push * 30);
        pose[J.ForeR] = new(-34 - push * 36, 0, 0);
        pose[J.ArmL] = new(-8, 0, 22 + sine * 2);
        // Squaring makes the cap creep first and then rush: -4 at rest, 4.5 at half the slide and
        // 30 at the end.
        Wear(pose, slide * slide * 34 - 4);
    }

    private static void Strut(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, 0);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // The hips turn with the stride and the chest below turns as far the other way, so the
        // shoulders do not swing along with them.
        pose[J.Hips] = new(-2, sine * 10, cosine * 6);
        pose[J.Chest] = new(-5, -sine * 10, -cosine * 4);
        pose[J.Head] = new(-24 + MathF.Cos(phase * MathF.Tau * 2) * 4, sine * 4, 0);
        pose[J.ArmR] = new(sine * 34 - 4, 0, -26);
        pose[J.ArmL] = new(-sine * 34 - 4, 0, 26);
        // The cap moves against the nod of the head and 1 radian behind it, about .08 of the loop,
        // so it seems loose. The offset runs from -5 to 9, and the roll goes with the step.
        Wear(pose, 2 - MathF.Cos(phase * MathF.Tau * 2 - 1) * 7, cosine * 5);
        // Comes last because the hips have to be final; turning them afterwards would tip the feet
        // again.
        pose.LevelSoles();
    }
}
