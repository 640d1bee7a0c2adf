/*
 * Puts together the boss Mr. Knell: his pool, his template with health and damage, and the object
 * itself. MrKnell starts from Body and adds highlighting, sounds, voice, death, clock and
 * entrance, and at last the BossMind with the attacks from BailiffAttacks. Later steps use what
 * earlier ones hand out, such as the scythe, the voice and the entrance, so their order matters.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Honours;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Highlighting;
using Torvik.Honours;

namespace Torvik.Content.Bosses;

/// <summary>Mr. Knell, who guards the Repossession Yard.</summary>
[Content]
public static class Bailiff
{
    private const int Health = 4050;
    private const int Damage = 40;
    private const float BubbleHeight = 6.4f;

    /// <summary>
    /// The pool gets the method MrKnell itself rather than a finished object. Template then refers
    /// to this pool.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = MrKnell);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, Health, Damage));

    public static GameObject MrKnell()
    {
        // The scythe is handed out because two others need it: the highlighter colours it, and
        // ThrowScythe takes it as the one in his hand.
        var knell = Body(out var scythe);
        knell.Add(
            new ColorizedEmissionHighlighter
            {
                Targets = [scythe],
                StartColor = Color.Hex(0x7A1E12),
                EndColor = Color.Hex(0xFFD24A),
            }
        );
        // Each sound is one object on the boss. Several attacks below share it through its
        // PlaySound.
        knell.Add(GameSounds.HeavySwing.ToObject(out var swing, pitchDeviation: .08f));
        knell.Add(GameSounds.Growl.ToObject(out var growl, volume: .6f, pitchDeviation: .1f));
        knell.Add(StaffSounds.Paper.ToObject(out var rustle, pitchDeviation: .1f));
        knell.Add(GameSounds.Stamp.ToObject(out var stamp));
        // Has to come before the death listener, the entrance and Impound, which all take the
        // voice.
        knell.Add(
            BossParts.Voice(
                knell.Transform,
                Voices.Manager,
                BubbleHeight,
                out var voice,
                "talk_bailiff_1",
                "talk_bailiff_2",
                "talk_bailiff_pickaxe",
                "talk_bailiff_impounded"
            )
        );
        // Two things happen on death: he says his line, and LetItSink is called.
        knell.Add(new HealthListener { OnDead = { () => voice.Say("talk_bailiff_2"), BossParts.LetItSink } });
        knell.Add(new FightClock { Board = Boards.Bailiff });
        knell.Add(BailiffEntrance.Build(knell, voice, stamp).Out(out TimelinePlayer entrance));
        // Filling these lists also changes knell, because many of the attack methods hang beams,
        // triggers or lights on him. Call them once for each body, or he carries them twice. Those
        // under due set no Weight; what brings them on is, for example, lost health or a crowding
        // player. Sweep is listed twice, with one blow early in the fight and two late.
        knell.Add(
            BossMind.Build(
                new()
                {
                    Scene = entrance,
                    CutsceneState = ScreenStates.Cutscene,
                    GameplayState = ScreenStates.Gameplay,
                },
                due:
                [
                    BailiffAttacks.Foreclose(knell, growl.PlaySound),
                    BailiffAttacks.Impound(voice, stamp.PlaySound),
                    BailiffAttacks.Clerks(knell, growl.PlaySound),
                    BailiffAttacks.Adjourn(knell, growl.PlaySound, rustle.PlaySound),
                    BailiffAttacks.Spin(swing.PlaySound),
                ],
                attacks:
                [
                    BailiffAttacks.Sweep(swing.PlaySound, times: 1).Early(),
                    BailiffAttacks.Sweep(swing.PlaySound, times: 2).Late(),
                    BailiffAttacks.ThrowScythe(knell, scythe, swing.PlaySound),
                    BailiffAttacks.DeathRush(knell, swing.PlaySound),
                    BailiffAttacks.Drain(knell),
                    BailiffAttacks.Reminders(knell, growl.PlaySound, rustle.PlaySound),
                    BailiffAttacks.FinalReminders(knell, growl.PlaySound, rustle.PlaySound),
                    BailiffAttacks.BouncedCheques(swing.PlaySound),
                ],
                breath: new()
                {
                    Distance = 3.6f,
                    AtLeast = .9f,
                    Leash = 12,
                }
            )
        );
        return knell;
    }

    /// <summary>
    /// Body and scythe have separate renderers, so that the scythe can be coloured or taken from
    /// his hand without touching the rest of him.
    /// </summary>
    private static GameObject Body(out SkinnedRenderer scythe) =>
        new("Mr. Knell")
        {
            new Animator { Rig = Knell.Body.Rig, Controller = BailiffMoves.Controller },
            new SkinnedRenderer { Model = Knell.Body.Model },
            (scythe = new SkinnedRenderer { Model = Knell.Scythe }),
            new BossBody
            {
                Title = "boss_bailiff",
                Height = 5,
                Speed = BailiffMoves.Speed,
                Lands = KnellClips.FaintLands,
                Weight = .6f,
            }.AddTo,
        };
}
