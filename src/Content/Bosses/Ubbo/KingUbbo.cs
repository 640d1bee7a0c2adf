/*
 * Assembles the boss's object and ties it to its pool, health and damage. PreviousOwner starts
 * from the figure and adds body, voice, death handling, entrance and mind, in an order that
 * matters: the voice is handed to the death handler, the entrance and the attacks, and the mind
 * needs both the entrance and the attacks.
 */
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>King Ubbo, who guards the Old Crown in his sleep.</summary>
[Content]
public static class KingUbbo
{
    private const int Health = 102_000;
    private const int Damage = 62;

    private const float Size = 1.3f;

    /// <summary>
    /// The pool gets the method itself, not a finished king, so nothing is built on this line.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = PreviousOwner);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, Health, Damage));

    public static GameObject PreviousOwner()
    {
        var king = UbboFigures.King();
        king.Transform.LocalScale = new(Size);
        king.Add(
            new BossBody
            {
                Title = "boss_ubbo",
                Height = 4,
                // His bed goes with him.
                ViewHeight = 7,
                Speed = UbboMoves.Speed,
                LieSeconds = 8,
                Farewell = 4.5f,
                Lands = UbboClips.BackToBedLands,
            }.AddTo
        );
        // These keys must match those spoken elsewhere: NapAttack says "talk_ubbo_nap", TuckAttack
        // says "talk_ubbo_tucked", and his death says "talk_ubbo_2".
        king.Add(
            BossParts.Voice(
                king.Transform,
                Voices.Bram,
                height: 7,
                out var voice,
                "talk_ubbo_1",
                "talk_ubbo_guards",
                "talk_ubbo_nap",
                "talk_ubbo_tucked",
                "talk_ubbo_2"
            )
        );
        king.Add(new HealthListener { OnDead = { () => voice.Say("talk_ubbo_2"), BossParts.LetItSink } });
        king.Add(UbboEntrance.Build(king, voice).Out(out TimelinePlayer entrance));
        var attacks = new UbboAttacks(king, voice);
        // The naps stand under due, apart from the ordinary attacks. NapAttack wakes him once he
        // has lost .2 of his health, so a nap begun at .68 breaks off near .48, still well above
        // the .3 of the second.
        king.Add(
            BossMind.Build(
                new()
                {
                    Scene = entrance,
                    CutsceneState = ScreenStates.Cutscene,
                    GameplayState = ScreenStates.Gameplay,
                },
                due: [attacks.Nap(below: .68f), attacks.Nap(below: .3f), attacks.CallGuards()],
                attacks:
                [
                    attacks.Punch(times: 1).Early(),
                    attacks.Punch(times: 2).Late(),
                    attacks.MakeBed(),
                    attacks.TuckIn(),
                    attacks.SendHands(),
                    attacks.WalkAsDust(),
                    attacks.ShakeSheets(),
                ],
                breath: new()
                {
                    Distance = 4,
                    AtLeast = .9f,
                    Leash = 13,
                }
            )
        );
        return king;
    }
}
