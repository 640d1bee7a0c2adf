/*
 * Assembles the boss as one object and offers it as a pool and an enemy template. MrBorrik first
 * makes the figure, the sounds, the seat and the voice, because the entrance and the attacks are
 * built from them. A task tree then drives him: while the seat is taken it runs the throne waves,
 * the entrance, a leap and a slash, and after that the fight. When the tree repeats, HasGotUp
 * decides whether that opening is skipped.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>Grand Usher Borrik, who keeps the queue of the Boiler Floor in order.</summary>
[Content]
public static class GrandUsher
{
    /// <summary>
    /// Goes into the numbers of the throne's helpers only; his own are set in Template.
    /// </summary>
    private const int Floor = 5;
    /// <summary>
    /// Shared by BossBody and the voice, so that both follow when his size changes.
    /// </summary>
    private const float Height = 5.6f;

    private static readonly VoiceCharacter Voice = new()
    {
        Pitch = 66,
        Smallness = .74f,
        Speed = .7f,
        Roughness = .3f,
        Liveliness = .1f,
        Consonants = "mnbgd",
        Vowels = "ouoe",
        Seed = 21,
    };

    /// <summary>
    /// MrBorrik is handed over as a method and not called in this line, so the pool holds a way to
    /// build him and not a finished boss.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = MrBorrik);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, 22_000, 60));

    public static GameObject MrBorrik()
    {
        // The figure is a child of the borrik object below. The seat and the voice get the
        // figure's transform, not the root's.
        var usher = BorrikFigure.Usher();
        var borrik = new GameObject("Grand Usher Borrik")
        {
            usher,
            new BossBody
            {
                Title = "boss_borrik",
                Height = Height,
                Girth = 1.5f,
                Speed = BorrikMoves.Speed,
                LieSeconds = 7,
                Farewell = 4.2f,
                Lands = BorrikClips.SitsDown,
            }.AddTo,
        };
        // ToObject gives two things: an object that has to be added to borrik, and through the out
        // variable the sound that later callbacks play. The other sounds below follow the same
        // pattern.
        borrik.Add(GameSounds.RamThud.ToObject(out var step, volume: .5f, pitchDeviation: .1f));
        // Each step plays the thud and shakes the camera; without a main camera the shake is left
        // out.
        borrik.Add(
            new HeavySteps { Stride = 3.2f, OnStep = { step.PlaySound, static () => CameraRig.Main?.Shake(.7f, .16f) } }
        );
        // Kept in a variable because HasGotUp and attacks.Leap must work on this very seat. With a
        // second one, the check would not see what the leap does.
        var seat = new ThroneSeat { Usher = usher.Transform };
        borrik.Add(seat);
        borrik.Add(GameSounds.HeavySwing.ToObject(out var swing, pitchDeviation: .08f));
        borrik.Add(GameSounds.Stamp.ToObject(out var stamp, pitchDeviation: .06f));
        borrik.Add(GameSounds.HitMetal.ToObject(out var clang, pitchDeviation: .08f));
        borrik.Add(GameSounds.BigGrowl.ToObject(out var growl, pitchDeviation: .08f));
        borrik.Add(GameSounds.Roar.ToObject(out var roar));
        borrik.Add(GameSounds.Notice.ToObject(out var bell));
        borrik.Add(
            BossParts.Voice(
                usher.Transform,
                Voice,
                Height,
                out var voice,
                "talk_borrik_1",
                "talk_borrik_next",
                "talk_borrik_yours",
                "talk_borrik_caught",
                "talk_borrik_round",
                "talk_borrik_2"
            )
        );
        // Both actions hang on the same death: the last of the lines listed above, and LetItSink.
        borrik.Add(new HealthListener { OnDead = { () => voice.Say("talk_borrik_2"), BossParts.LetItSink } });
        // Comes after the voice and the sounds, which it takes as arguments. The player it puts
        // out is what IntroTask runs as its Scene.
        borrik.Add(
            BorrikEntrance
                .Build(borrik, voice, bell.PlaySound, stamp.PlaySound, roar.PlaySound)
                .Out(out TimelinePlayer entrance)
        );
        // Not added to borrik: it only makes tasks for the tree below, and gets its sounds as
        // delegates.
        var attacks = new BorrikAttacks
        {
            Usher = usher,
            Voice = voice,
            Swing = swing.PlaySound,
            Stamp = stamp.PlaySound,
            Clang = clang.PlaySound,
            Growl = growl.PlaySound,
            Roar = roar.PlaySound,
        };
        // The selector stops at its first success, and a sequence at its first failure. So with
        // the seat taken, HasGotUp fails and the opening has to succeed as a whole before Fight is
        // reached; with the seat empty, HasGotUp succeeds and Fight comes at once.
        borrik.Add(
            new TaskTree
            {
                Repeats = true,
                Root = new SequenceTask
                {
                    new SelectorTask
                    {
                        // Has to stand before the opening, or each repeat of the tree would start
                        // the throne waves again.
                        new HasGotUp { Seat = seat },
                        new SequenceTask
                        {
                            new ThroneWaves
                            {
                                // The waves come to six helpers: three of the staff, then two with
                                // one elite.
                                IsFixed = true,
                                Waves = [new(Staff: 3, Elites: 0), new(Staff: 2, Elites: 1)],
                                Staff = StaffNumbers.Make("queue_nib", Nibs.Pool, Floor, health: .7f, damage: .7f),
                                Elite = StaffNumbers.MakeHelper(
                                    "queue_number_one",
                                    NumberOnes.Pool,
                                    Floor,
                                    health: 1.8f,
                                    damage: .8f
                                ),
                                Voice = voice,
                                Usher = usher,
                                OnStrike = { bell.PlaySound },
                            },
                            new IntroTask
                            {
                                Scene = entrance,
                                // His ticket hangs over the player's head.
                                Distance = null,
                                CutsceneState = ScreenStates.Cutscene,
                                GameplayState = ScreenStates.Gameplay,
                            },
                            attacks.Leap(seat),
                            // One with each post.
                            attacks.Slash(cuts: 2),
                        },
                    },
                    attacks.Fight(),
                },
            }
        );
        return borrik;
    }

    private sealed class HasGotUp : ConditionTask
    {
        public required ThroneSeat Seat { get; init; }

        /// <summary>
        /// Failure here means "still seated" and is no error: it sends the selector on to the
        /// opening sequence.
        /// </summary>
        protected override TaskResult OnUpdate() => Seat.IsTaken ? TaskResult.Failure : TaskResult.Success;
    }
}
