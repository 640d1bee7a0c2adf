/*
 * Puts the boss Miss Tangle together as one game object and offers it as a pool and an enemy
 * template. Archivist starts from Body, which brings the model, rig and animator, then adds
 * sounds, voice, red thread, death listener and entrance, and last the BossMind that holds her
 * attacks. The order counts, because a sound, the voice or the entrance must have been handed out
 * before a later step can pass it on.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>Miss Tangle, who keeps the Hall of Records and everybody in it.</summary>
[Content]
public static class MissTangle
{
    /// <summary>
    /// The health thresholds of her attacks are parts of this number: the dark at .66 falls at
    /// 8316, the one at .3 at 3780.
    /// </summary>
    private const int Health = 12600;
    private const int Damage = 43;
    /// <summary>
    /// This is 1.6 above the Height of 4 that Body gives her, so the bubble clears her head.
    /// </summary>
    private const float BubbleHeight = 5.6f;

    private static readonly VoiceCharacter Voice = new()
    {
        Pitch = 228,
        Smallness = 1.1f,
        Speed = 1.05f,
        Liveliness = .1f,
        Breath = .25f,
        Consonants = "stkpts",
        Vowels = "ie@i",
        Seed = 32,
    };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Archivist);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, Health, Damage));

    public static GameObject Archivist()
    {
        var tangle = Body();
        tangle.Add(GameSounds.Staple.ToObject(out var prick, pitchDeviation: .12f));
        tangle.Add(GameSounds.HeavySwing.ToObject(out var swing, pitchDeviation: .1f));
        tangle.Add(GameSounds.Swing.ToObject(out var fling, pitchDeviation: .1f));
        tangle.Add(GameSounds.RatChatter.ToObject(out var scuttle, pitchDeviation: .1f));
        tangle.Add(GameSounds.RamThud.ToObject(out var land));
        tangle.Add(GameSounds.Lever.ToObject(out var click));
        // The keys spoken in this class are all listed here; a new line belongs in both places.
        tangle.Add(
            BossParts.Voice(
                tangle.Transform,
                Voice,
                BubbleHeight,
                out var voice,
                "talk_tangle_1",
                "talk_tangle_bound",
                "talk_tangle_dark",
                "talk_tangle_delegate",
                "talk_tangle_2"
            )
        );
        // Switched off before it is added, so it joins her inactive. Delegate and both Dark
        // attacks share the RedThread of this one object.
        var thread = TangleHub.Thread();
        thread.Active = false;
        tangle.Add(thread);
        tangle.Add(new HealthListener { OnDead = { () => voice.Say("talk_tangle_2"), BossParts.LetItSink } });
        tangle.Add(TangleEntrance.Build(tangle, voice, land.PlaySound).Out(out TimelinePlayer entrance));
        // The due attacks set a cooldown and a condition (health or crowding) but no weight; the
        // others set a weight and no cooldown. Those weights add up to 14, or to 10 while her
        // health is still too high for Ink and Rush.
        tangle.Add(
            BossMind.Build(
                new()
                {
                    Scene = entrance,
                    CutsceneState = ScreenStates.Cutscene,
                    GameplayState = ScreenStates.Gameplay,
                },
                due:
                [
                    Dark(.66f, times: 2),
                    Dark(.3f, times: 3),
                    TangleAttacks.Delegate(
                        thread.Need<RedThread>(),
                        () => voice.Say("talk_tangle_delegate"),
                        land.PlaySound
                    ),
                    TangleAttacks.Assistants(scuttle.PlaySound),
                ],
                attacks:
                [
                    TangleAttacks.Stab(tangle, prick.PlaySound),
                    TangleAttacks.Sweep(swing.PlaySound),
                    TangleAttacks.Needles(fling.PlaySound),
                    TangleAttacks.Snares(fling.PlaySound),
                    TangleAttacks.Ink(fling.PlaySound),
                    TangleAttacks.Bind(tangle, fling.PlaySound, () => voice.Say("talk_tangle_bound")),
                    TangleAttacks.Rush(tangle, scuttle.PlaySound),
                ],
                breath: new()
                {
                    Distance = 4,
                    AtLeast = .8f,
                    Leash = 11,
                }
            )
        );
        return tangle;

        // Every call makes an attack of its own with an endless cooldown, so a second darkness
        // needs a second entry in the due list.
        Torvik.Enemies.Specials.SpecialAttack Dark(float healthBelow, int times) =>
            TangleAttacks.Dark(thread.Need<RedThread>(), healthBelow, times, TurnOff, land.PlaySound);

        void TurnOff()
        {
            click.PlaySound();
            voice.Say("talk_tangle_dark");
        }
    }

    private static GameObject Body() =>
        new("Miss Tangle")
        {
            new Animator { Rig = Tangle.Rig, Controller = TangleMoves.Controller },
            new SkinnedRenderer { Model = Tangle.Body.Model },
            new BossBody
            {
                Title = "boss_tangle",
                Height = 4,
                Girth = 1.5f,
                Speed = TangleMoves.Speed,
                LieSeconds = 4.5f,
                Lands = TangleClips.FaintLands,
                Weight = .7f,
            }.AddTo,
        };
}
