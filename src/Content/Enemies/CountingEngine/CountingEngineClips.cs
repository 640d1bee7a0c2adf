/*
 * Defines how the engine moves, in two kinds of clip. Count, Tread and Turn compute the poses of
 * Tick, Stomp and Roll from a phase; the others are built on Tick or Roll, all but Hurt by timed
 * keys. Keys of the same time add joints to one moment, and the joints run separately, so Pay may
 * key the drawer at .46 after the body at .56. Static fields are set from top to bottom:
 * RollHeight and Tick must stay above the clips that read them, and Roll above Dismount.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Moves by the tooth of a wheel. The hips are that wheel, <see cref="J.Pack"/> is the cash drawer.</summary>
public static class CountingEngineClips
{
    /// <summary>
    /// StaffMoves.Swing gets this time as well, so the hit comes with the arm out. The drawer is
    /// keyed shut at .30 and open here, and flies out in .08 s; without the earlier key it would
    /// creep open from the start. The head turns 50 one way against the 20 and 34 of hips and
    /// chest, which keeps the face ahead.
    /// </summary>
    public const float PunchHits = .38f;
    /// <summary>
    /// Here the wheel is down and the legs are folded in. Mount does not go back to Tick: it ends
    /// in the pose of Turn at phase 0, with the chest at 16, the head at -18 and the forearms at
    /// -40, so that Roll follows without a jump. Change the two together.
    /// </summary>
    public const float MountRolls = .46f;
    /// <summary>
    /// Both attacks that play Pay use this as their moment of release. The drawer opens from .46
    /// until now, and its second open key at 1.04 holds it there before it shuts at 1.20.
    /// </summary>
    public const float PayFires = .56f;
    /// <summary>
    /// BerserkAttack strikes at this time, as the arms fly out. From .60 to 1.00 the head tips 8
    /// degrees to either side in turn, .08 s apart, so a full shake takes .16 s.
    /// </summary>
    public const float SteamBlows = .52f;
    /// <summary>
    /// EnemyHurtFeel.Land is called now, as it sits down .34 m lower. NoSale ends seated and does
    /// not return to Tick. Its drawer springs to 1.3 times Out, or -31.2, and settles at -24.
    /// </summary>
    public const float NoSaleLands = 1.12f;

    /// <summary>
    /// The wheel's own radius, in metres: how far it gets with a turn of <see cref="Roll"/> is 2π times that.
    /// </summary>
    public const float RollRadius = .64f;

    private const float Out = -24;
    /// <summary>
    /// .64 - .92 = -.28. Lowered by that much, the axle is one wheel radius above the floor and the
    /// rim touches it.
    /// </summary>
    private static readonly float RollHeight = RollRadius - CountingEngine.Axle.Y;

    /// <summary>
    /// Eight teeth in two seconds make one tick each quarter of a second.
    /// </summary>
    public static readonly Clip Tick = new("Tick", 2, Count);
    public static readonly Clip Stomp = new("Stomp", .84f, Tread);

    /// <summary>A blow like a piston's, straight ahead.</summary>
    public static readonly Clip Punch = Stance
        .From(Tick, "Punch", .95f)
        .K(.26f, E.Out, (J.Hips, 0, -20, 0), (J.Chest, -6, -34, 0), (J.Head, 0, 50, 0), (J.Pos, 0, 0, -.12f))
        .K(.26f, E.Out, (J.ArmR, 50, 0, -20), (J.ForeR, -120, 0, 0), (J.ArmL, -70, -20, 0), (J.ForeL, -80, 0, 0))
        .K(.30f, E.Lin, (J.Pack, 0, 0, 0))
        .K(PunchHits, E.In, (J.Hips, 4, 18, 0), (J.Chest, 10, 36, 0), (J.Head, -6, -50, 0), (J.Pos, 0, -.06f, .22f))
        .K(PunchHits, E.In, (J.ArmR, -84, -18, 0), (J.ForeR, 0, 0, 0), (J.ArmL, 30, 0, 30), (J.LegL, -40, 0, 8))
        .K(PunchHits, E.In, (J.ShinL, 40, 0, 0), (J.LegR, 26, 0, -8), (J.Squash, .04f, 0, 0), (J.Pack, Out, 0, 0))
        .K(.52f, E.Lin, (J.ArmR, -84, -18, 0), (J.Chest, 10, 36, 0), (J.Squash, 0, 0, 0))
        .K(.62f, E.In, (J.Pack, 0, 0, 0))
        .BackTo(Tick);

    /// <summary>Takes its feet off the floor and is a steamroller.</summary>
    public static readonly Clip Mount = Stance
        .From(Tick, "Mount", .8f)
        .K(.22f, E.Out, (J.Pos, 0, .16f, 0), (J.Squash, .08f, 0, 0), (J.ArmR, -60, 0, -60), (J.ArmL, -60, 0, 60))
        .K(.22f, E.Out, (J.LegR, -40, 0, 0), (J.LegL, -40, 0, 0), (J.ShinR, 60, 0, 0), (J.ShinL, 60, 0, 0))
        .K(
            MountRolls,
            E.In,
            (J.Pos, 0, RollHeight, 0),
            (J.Squash, -.08f, 0, 0),
            (J.Chest, 12, 0, 0),
            (J.Head, -14, 0, 0)
        )
        .K(MountRolls, E.In, (J.LegR, -180, 0, 0), (J.LegL, -180, 0, 0), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0))
        .K(MountRolls, E.In, (J.ArmR, 30, 0, -30), (J.ArmL, 30, 0, 30), (J.ForeR, -60, 0, 0), (J.ForeL, -60, 0, 0))
        .K(.58f, E.Out, (J.Squash, .02f, 0, 0), (J.Chest, -10, 0, 0))
        .K(.8f, E.IO, (J.Squash, 0, 0, 0), (J.Chest, 16, 0, 0), (J.Head, -18, 0, 0), (J.ArmR, 44, 0, -34))
        .K(.8f, E.IO, (J.ArmL, 44, 0, 34), (J.ForeR, -40, 0, 0), (J.ForeL, -40, 0, 0));

    /// <summary>One turn of the wheel, the face ahead. Let it play as fast as the ground goes by.</summary>
    public static readonly Clip Roll = new("Roll", .5f, Turn);

    /// <summary>Back on its feet, and a moment until all parts agree.</summary>
    public static readonly Clip Dismount = Stance
        .From(Roll, "Dismount", .95f)
        .K(.24f, E.Out, (J.Pos, 0, .20f, 0), (J.Squash, .08f, 0, 0), (J.Head, -14, 0, 0), (J.ArmR, -60, 0, -60))
        .K(.24f, E.Out, (J.ArmL, -60, 0, 60), (J.LegR, -10, 0, -8), (J.LegL, -10, 0, 8), (J.Chest, -10, 0, 0))
        .K(.42f, E.In, (J.Pos, 0, -.08f, 0), (J.Squash, -.08f, 0, 0), (J.Head, 6, 0, 14), (J.Chest, 10, 0, 0))
        .K(.42f, E.In, (J.LegR, -30, 0, -10), (J.LegL, -30, 0, 10), (J.ShinR, 46, 0, 0), (J.ShinL, 46, 0, 0))
        .K(.58f, E.IO, (J.Head, 0, 0, -14), (J.Squash, 0, 0, 0), (J.Pos, 0, 0, 0))
        .BackTo(Tick);

    /// <summary>The drawer opens, and small change comes out, fast. Hold it open for as long as it fires.</summary>
    public static readonly Clip Pay = Stance
        .From(Tick, "Pay", 1.5f)
        .K(.30f, E.Out, (J.Chest, 14, 0, 0), (J.Head, 4, 0, 0), (J.Pos, 0, -.08f, -.04f), (J.Squash, -.07f, 0, 0))
        .K(.30f, E.Out, (J.ArmR, -10, 0, -50), (J.ArmL, -10, 0, 50), (J.ForeR, -90, 0, 0), (J.ForeL, -90, 0, 0))
        .K(PayFires, E.In, (J.Chest, -14, 0, 0), (J.Head, -10, 0, 0), (J.Pos, 0, 0, -.12f), (J.Squash, .05f, 0, 0))
        .K(.46f, E.Lin, (J.Pack, 0, 0, 0))
        .K(PayFires, E.Out, (J.Pack, Out, 0, 0))
        .K(.68f, E.IO, (J.Chest, -10, 0, 3), (J.Pos, 0, 0, -.09f))
        .K(.80f, E.IO, (J.Chest, -14, 0, -3), (J.Pos, 0, 0, -.12f))
        .K(.92f, E.IO, (J.Chest, -10, 0, 3), (J.Pos, 0, 0, -.09f))
        .K(1.04f, E.IO, (J.Chest, -14, 0, 0), (J.Pos, 0, 0, -.12f), (J.Pack, Out, 0, 0))
        .K(1.20f, E.In, (J.Pack, 0, 0, 0), (J.Squash, -.04f, 0, 0))
        .BackTo(Tick);

    /// <summary>With less than half of its health, both pipes whistle, and it is no longer counting.</summary>
    public static readonly Clip Steam = Stance
        .From(Tick, "Steam", 1.6f)
        .K(.34f, E.Out, (J.Chest, 24, 0, 0), (J.Head, 20, 0, 0), (J.Pos, 0, -.12f, 0), (J.Squash, -.10f, 0, 0))
        .K(.34f, E.Out, (J.ArmR, -30, 20, 0), (J.ArmL, -30, -20, 0), (J.ForeR, -100, 0, 0), (J.ForeL, -100, 0, 0))
        .K(SteamBlows, E.In, (J.Chest, -20, 0, 0), (J.Head, -24, 0, 0), (J.Pos, 0, .08f, 0), (J.Squash, .10f, 0, 0))
        .K(SteamBlows, E.In, (J.ArmR, -70, 0, -90), (J.ArmL, -70, 0, 90), (J.ForeR, -70, 0, 0), (J.ForeL, -70, 0, 0))
        .K(.60f, E.Lin, (J.Head, -24, 0, 8), (J.Chest, -20, 0, 2))
        .K(.68f, E.Lin, (J.Head, -24, 0, -8), (J.Chest, -20, 0, -2))
        .K(.76f, E.Lin, (J.Head, -24, 0, 8), (J.Chest, -20, 0, 2))
        .K(.84f, E.Lin, (J.Head, -24, 0, -8), (J.Chest, -20, 0, -2))
        .K(.92f, E.Lin, (J.Head, -24, 0, 8), (J.Chest, -20, 0, 2))
        .K(1.00f, E.Lin, (J.Head, -24, 0, -8), (J.Chest, -20, 0, -2))
        .K(1.10f, E.IO, (J.Head, -20, 0, 0), (J.Chest, -18, 0, 0), (J.Squash, .08f, 0, 0))
        .BackTo(Tick);
    public static readonly Clip Hurt = Stance.Jolt(Tick);

    /// <summary>The sum is nothing. The drawer opens by itself, and there is nothing in that either.</summary>
    public static readonly Clip NoSale = Stance
        .From(Tick, "NoSale", 2.4f)
        .K(.10f, E.Out, (J.Chest, -14, 10, 0), (J.Head, -16, 0, 14), (J.Pos, 0, 0, -.10f))
        .K(.30f, E.Step, (J.Head, 0, 60, -10))
        .K(.44f, E.Step, (J.Head, 0, -60, 10))
        .K(.58f, E.Step, (J.Head, 0, 40, -10), (J.Chest, 4, 0, 6))
        .K(.72f, E.Step, (J.Head, 0, 0, 0), (J.Chest, -2, 0, 0))
        .K(.84f, E.Out, (J.Squash, .06f, 0, 0), (J.ArmR, -20, 0, -40), (J.ArmL, -20, 0, 40), (J.Pos, 0, .04f, 0))
        .K(NoSaleLands, E.In, (J.Pos, 0, -.34f, -.08f), (J.Squash, -.10f, 0, 0), (J.Chest, 8, 0, 0), (J.Head, 18, 0, 0))
        .K(NoSaleLands, E.In, (J.LegR, -84, 0, -20), (J.LegL, -84, 0, 20), (J.ShinR, 8, 0, 0), (J.ShinL, 8, 0, 0))
        .K(NoSaleLands, E.In, (J.ArmR, 4, 0, -20), (J.ArmL, 4, 0, 20), (J.ForeR, -10, 0, 0), (J.ForeL, -10, 0, 0))
        .K(1.22f, E.Out, (J.Squash, .02f, 0, 0))
        .K(1.46f, E.Lin, (J.Pack, 0, 0, 0))
        .K(1.54f, E.Out, (J.Pack, Out * 1.3f, 0, 0), (J.Head, -8, 0, 0))
        .K(1.66f, E.IO, (J.Pack, Out, 0, 0))
        .K(2.4f, E.IO, (J.Head, 22, 0, 12), (J.Chest, 12, 0, 3), (J.Squash, -.03f, 0, 0));

    /// <summary>Goes on in steps, with a little rebound after each.</summary>
    private static float Notch(float phase, int teeth)
    {
        // Each tooth does its moving in the first third of its time and rests for the remainder.
        // With 8 teeth, phase .3 gives 2.4: tooth 2, part .4, which times 3 is capped at 1, so the
        // result is 3/8. Phases 0 and 1 give 0 and 1, which lets a clip loop without a jerk.
        var tooth = MathF.Floor(phase * teeth);
        var part = phase * teeth - tooth;
        return (tooth + E.Back(MathF.Min(1, part * 3))) / teeth;
    }

    private static void Count(Pose pose, float phase)
    {
        Gait.Stand(pose, 0);
        // One notch is 45 degrees here, so the sway halts at 0, .71, 1, .71 and so on round the
        // circle. The head goes by the same beat but against the chest.
        var beat = MathF.Sin(Notch(phase, 8) * MathF.Tau);
        var side = MathF.Cos(Notch(phase, 8) * MathF.Tau);
        pose[J.Chest] = new(0, beat * 6, 0);
        pose[J.Head] = new(-4, -beat * 24, side * 5);
        pose[J.ArmR] = new(-12 - beat * 6, 0, -18);
        pose[J.ArmL] = new(-12 + beat * 6, 0, 18);
        pose[J.ForeR] = new(-50, 0, 0);
        pose[J.ForeL] = new(-50, 0, 0);
    }

    private static void Tread(Pose pose, float phase)
    {
        // Even an engine cannot slide over the floor: the legs go smoothly, the rest by the tooth.
        Gait.Stride(pose, phase, 0);
        // Written after Gait.Stride, so that these joints keep the angles below and the legs keep
        // the stride.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // A notch is now a quarter turn: by phase .1 the beat has already reached 1, while the
        // sine that moves hips and arms is still at .59.
        var beat = MathF.Sin(Notch(phase, 4) * MathF.Tau);
        pose[J.Hips] = new(2, sine * 6, cosine * 6);
        pose[J.Chest] = new(4, -beat * 14, 0);
        pose[J.Head] = new(-6, beat * 12, -cosine * 5);
        pose[J.ArmR] = new(sine * 34 - 12, 0, -18);
        pose[J.ArmL] = new(-sine * 34 - 12, 0, 18);
        pose[J.ForeR] = new(-64, 0, 0);
        pose[J.ForeL] = new(-64, 0, 0);
        // The drawer rattles open by 4 degrees twice in a cycle, at phases 0 and .5. Max cuts off
        // the other half of the wave, which would push it into the body.
        pose[J.Pack] = new(MathF.Max(0, MathF.Cos(phase * MathF.Tau * 2)) * -4, 0, 0);
    }

    /// <summary>
    /// A turn covers 2π times .64, about 4.02 m, so played in its own .5 s the clip suits a ground
    /// speed of 8.04 m/s.
    /// </summary>
    private static void Turn(Pose pose, float phase)
    {
        const float Lean = 16;
        var shake = MathF.Sin(phase * MathF.Tau * 3);
        pose.Clear();
        // Three waves of shake give six bumps of 2 cm, since the sign is dropped; the wave is zero
        // at both ends of the loop.
        pose.Pos = new(0, RollHeight + MathF.Abs(shake) * .02f, 0);
        pose[J.Hips] = new(phase * 360, 0, 0);
        // The chest takes back what the hips turn. At phase .25 the hips are at 90 and the chest
        // at -74, which leaves the lean of 16. As both pivot on the axle, the desk does not
        // wander.
        pose[J.Chest] = new(Lean - phase * 360, 0, 0);
        pose[J.Head] = new(-Lean - 2, 0, shake * 3);
        pose[J.ArmR] = new(44 + shake * 4, 0, -34);
        pose[J.ArmL] = new(44 - shake * 4, 0, 34);
        pose[J.ForeR] = new(-40, 0, 0);
        pose[J.ForeL] = new(-40, 0, 0);
        // The legs are inside.
        pose[J.LegR] = new(-180, 0, 0);
        pose[J.LegL] = new(-180, 0, 0);
    }
}
