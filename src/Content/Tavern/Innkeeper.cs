/*
 * Builds the innkeeper as an animated figure with sounds, bursts of particles and a detector for
 * the player. Left alone, he goes round the states of Movements: stand, walk, thump, look round,
 * stretch; talk, a greeting or a celebration breaks into that round. The clips carry events named
 * after members of InnkeeperAnimationListener, and Build ties these to sounds and particles, so
 * that what is heard keeps time with what is seen. Go computes the walk instead of using key
 * poses, and AddSteps places the footsteps from the same constants.
 */
using Oskel;
using Torvik.Content.Clips;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Tavern;
using Torvik.Town;

namespace Torvik.Content.Tavern;

/// <summary>
/// Bram behind his counter: he walks to the barrel and back, thumps so that a mug foams over, and stretches.
/// </summary>
internal static class Innkeeper
{
    /// <summary>
    /// With There and Back as parts of this time, he arrives at 1.62 s, turns back at 3.24 s and is
    /// home at 4.86 s; for the rest he stands.
    /// </summary>
    private const float WalkSeconds = 5.4f;

    /// <summary>Metres from his place to the barrel.</summary>
    private const float Way = .9f;

    /// <summary>The parts of the walk at which he arrives, and at which he turns back.</summary>
    private const float There = .3f;
    /// <summary>
    /// The way back takes as long as the way there, so Back + There, now .9, must not pass 1, or
    /// the clip ends before he is home.
    /// </summary>
    private const float Back = .6f;
    /// <summary>
    /// Steps for one way. Go and AddSteps both use it, which keeps legs and sounds together.
    /// </summary>
    private const int StepsOfWay = 3;

    private static readonly Clip Walk = AddSteps(new Clip("To the barrel", WalkSeconds, Go));

    /// <summary>
    /// The blow lands at .5 s, where the chest is furthest forward, and the event there sets off
    /// the thump and the foam. Stand is the listener's name for it and has nothing to do with the
    /// state "Stand". The last pose equals the first.
    /// </summary>
    private static readonly Clip Thump = new Clip("Thump", 1.1f)
        .K(0, E.IO, (J.ArmR, -20, 0, -8), (J.ForeR, -60, 0, 0), (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0))
        .K(.35f, E.Out, (J.ArmR, -96, 0, -8), (J.ForeR, -40, 0, 0), (J.Chest, -6, -8, 0), (J.Head, -4, 6, 0))
        .K(.5f, E.In, (J.ArmR, -64, 0, -4), (J.ForeR, -14, 0, 0), (J.Chest, 14, 6, 0), (J.Head, 6, -4, 0))
        .K(1.1f, E.IO, (J.ArmR, -20, 0, -8), (J.ForeR, -60, 0, 0), (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0))
        .On(.5f, nameof(InnkeeperAnimationListener.Stand));

    /// <summary>
    /// The joints are split over two calls for the same moment. ForeR, ForeL and Squash have no key
    /// at 1.6 s, so they go from .9 s to 2.4 s in one movement.
    /// </summary>
    private static readonly Clip Stretch = new Clip("Stretch", 2.4f)
        .K(0, E.IO, (J.ArmR, -10, 0, -10), (J.ArmL, -10, 0, 10), (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0))
        .K(0, E.IO, (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0), (J.Squash, 0, 0, 0))
        .K(.9f, E.Out, (J.ArmR, -164, 0, -24), (J.ArmL, -164, 0, 24), (J.Chest, -16, 0, 0), (J.Head, -22, 0, 0))
        .K(.9f, E.Out, (J.ForeR, -46, 0, 0), (J.ForeL, -46, 0, 0), (J.Squash, .07f, 0, 0))
        .K(1.6f, E.IO, (J.ArmR, -160, 0, -30), (J.ArmL, -160, 0, 30), (J.Chest, -18, 6, 0), (J.Head, -24, 8, 0))
        .K(2.4f, E.IO, (J.ArmR, -10, 0, -10), (J.ArmL, -10, 0, 10), (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0))
        .K(2.4f, E.IO, (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0), (J.Squash, 0, 0, 0))
        .On(.9f, nameof(InnkeeperAnimationListener.Break));

    private static readonly Clip Jump = HumanClips.Cheer.On(.76f, nameof(InnkeeperAnimationListener.Jump));

    /// <summary>
    /// Talking leads to "Talk" only from the two idle states, so a walk, thump or stretch is
    /// finished first, while Any lets a greeting or a celebration cut in. A jump goes on to "Talk",
    /// which returns to "Stand" when nobody is talking. Static fields are set in the order of the
    /// text, so this must stay below the clips it uses.
    /// </summary>
    private static readonly AnimatorController Movements = new()
    {
        ["Stand"] = new(HumanClips.Idle) { { Townsperson.Talking, "Talk", .25f }, { When.After(1), "Walk", .25f } },
        ["Walk"] = new(Walk) { { When.End, "Thump", .2f } },
        ["Thump"] = new(Thump) { { When.End, "Look round", .25f } },
        ["Look round"] = new(HumanClips.Idle)
        {
            { Townsperson.Talking, "Talk", .25f },
            { When.After(1), "Stretch", .3f },
        },
        ["Stretch"] = new(Stretch) { { When.End, "Stand", .3f } },
        ["Talk"] = new(HumanClips.Talk) { { !Townsperson.Talking, "Stand", .3f } },
        ["Jump"] = new(Jump) { { When.After(3), "Talk", .25f } },
        Any = { { TownClips.Greeting, "Jump", .15f }, { TownClips.Celebrating, "Jump", .15f } },
    };

    public static GameObject Build()
    {
        var bram = Townsfolk.Bram(Movements);
        bram.Add(
            new GameObject("Guests")
            {
                new SphereCollider { Radius = 9, IsTrigger = true },
                new PlayerDetector().As(out var guests),
            }
        );
        bram.Add(GameSounds.StepOnWood.ToObject(out var step, volume: .5f, reach: 20));
        bram.Add(GameSounds.ItemLands.ToObject(out var thump, volume: .6f, reach: 20));
        bram.Add(GameSounds.StepOnCarpet.ToObject(out var sigh, volume: .5f, reach: 20));
        bram.Add(new GameObject("Foam", at: new(1.12f, 2.1f, 1.68f)) { Foam().As(out var foam) });
        bram.Add(new GameObject("Dust", at: new(0, .2f, 0)) { Dust().As(out var dust) });
        // Comes last, as it needs the detector, sounds and particles caught by the out variables
        // above. One event may start several things: a jump plays the step and the dust.
        bram.Add(
            new InnkeeperAnimationListener
            {
                PlayerDetector = guests,
                OnJump = { () => step.PlaySound(), dust.Play },
                OnBreak = { () => sigh.PlaySound() },
                OnStand = { () => thump.PlaySound(), foam.Play },
                OnStep = { () => step.PlaySound() },
            }
        );
        return bram;
    }

    private static Clip AddSteps(Clip walk)
    {
        // Each sound falls in the middle of a step. For i = 0, 1, 2 part is .05, .15, .25: that is
        // .27, .81 and 1.35 s on the way there, and 3.51, 4.05 and 4.59 s on the way back.
        for (var i = 0; i < StepsOfWay; i++)
        {
            var part = (i + .5f) / StepsOfWay * There;
            walk = walk.On(part * WalkSeconds, nameof(InnkeeperAnimationListener.Step))
                .On((Back + part) * WalkSeconds, nameof(InnkeeperAnimationListener.Step));
        }
        return walk;
    }

    private static void Go(Pose pose, float phase)
    {
        // Each runs from 0 to 1 over its own part of the walk, and Clamp holds it at the ends. At
        // phase .15 there is .5 and back is 0, so he is .45 along; at .75 there is 1 and back is
        // .5, which is .45 again, on the way home.
        var (there, back) = (Math.Clamp(phase / There, 0, 1), Math.Clamp((phase - Back) / There, 0, 1));
        var isGoing = there < 1 || back is > 0 and < 1;
        if (isGoing)
            (back > 0 ? HumanClips.StepRight : HumanClips.StepLeft).Sample((there + back) * StepsOfWay % 1, pose);
        else
            HumanClips.Idle.Sample(phase * 2 % 1, pose);
        // Comes after Sample because it adds to the position that the sampled clip leaves in the
        // pose.
        pose.Pos.X += Way * (there - back);
    }

    /// <summary>
    /// Waits for Play, which the thump calls, then throws 14 drops at once.
    /// </summary>
    private static ParticleSystem Foam() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 14)],
            Duration = .2f,
            Lifetime = (.3f, .7f),
            Speed = (1, 2.6f),
            Gravity = 7,
            Size = (.06f, .14f),
            Color = Color.Hex(0xFFF4D8),
        };

    /// <summary>
    /// Waits for the jump in the same way, but sets Drag and no Gravity, and starts from a ring
    /// instead of a point.
    /// </summary>
    private static ParticleSystem Dust() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 10)],
            Duration = .2f,
            Lifetime = (.3f, .7f),
            Speed = (1, 2.4f),
            Size = (.2f, .45f),
            Drag = 3,
            Color = Color.Hex(0xC8A878).WithAlpha(.5f),
            Shape = new Ring(.5f),
        };
}
