/*
 * Builds the boss as one object tree and registers it as a pool and as an enemy template with its
 * numbers. The template refers to the pool, and the pool to the method that builds the boss. That
 * method starts from the bare body, hangs the sounds and the voice on it, and last adds the
 * entrance and the mind, whose callbacks use them. The fight itself runs in the attack classes;
 * here they only get the boss, their sounds and their words.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>Uncle Sump, sitting tenant of the Drains.</summary>
[Content]
public static class UncleSump
{
    /// <summary>
    /// Other numbers hang on this one. With a maximum of 7200 and the default shares in
    /// TonicAttack, a barrel takes 7200 * .05 = 360 damage, and a full one heals 8 percent.
    /// </summary>
    private const int Health = 7200;
    private const int Damage = 43;
    /// <summary>
    /// More than the 4.6 given as Height in Body, so look at both when his size changes.
    /// </summary>
    private const float BubbleHeight = 6;

    /// <summary>
    /// Static, so all tenants that are built share this one instance.
    /// </summary>
    private static readonly VoiceCharacter Voice = new()
    {
        Pitch = 82,
        Smallness = .74f,
        Speed = .8f,
        Roughness = .2f,
        Liveliness = .4f,
        Breath = .1f,
        Consonants = "blmwgd",
        Vowels = "ouo@",
        Seed = 31,
    };

    /// <summary>
    /// Hands over the method without calling it: nothing is built until the reference is invoked.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Tenant);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, Health, Damage));

    public static GameObject Tenant()
    {
        var sump = Body();
        // Each call gives an object to hang on him and, through out, the sound that the callbacks
        // further down capture. So these lines must stay above the steps that use them.
        sump.Add(GameSounds.Burp.ToObject(out var burp, pitchDeviation: .1f));
        sump.Add(GameSounds.BigGrowl.ToObject(out var growl, volume: .6f, pitchDeviation: .1f));
        sump.Add(GameSounds.Splash.ToObject(out var splash, pitchDeviation: .1f));
        sump.Add(GameSounds.RamThud.ToObject(out var thud));
        sump.Add(GameSounds.Spit.ToObject(out var spit, pitchDeviation: .1f));
        sump.Add(GameSounds.Wings.ToObject(out var breath));
        sump.Add(GameSounds.Potion.ToObject(out var drink));
        sump.Add(GameSounds.StepInWater.ToObject(out var slop, pitchDeviation: .1f));
        sump.Add(new HeavySteps { Stride = 3.4f, OnStep = { slop.PlaySound } });
        // The keys that are spoken further down, guest, sofa and 2, all stand in this list too.
        // Rename them in both places.
        sump.Add(
            BossParts.Voice(
                sump.Transform,
                Voice,
                BubbleHeight,
                out var voice,
                "talk_sump_song",
                "talk_sump_1",
                "talk_sump_guest",
                "talk_sump_sofa",
                "talk_sump_2"
            )
        );
        sump.Add(new HealthListener { OnDead = { () => voice.Say("talk_sump_2"), BossParts.LetItSink } });
        // Out keeps the timeline that has just been added, because the mind needs the same one as
        // its Scene.
        sump.Add(SumpEntrance.Build(sump, voice, splash.PlaySound).Out(out TimelinePlayer entrance));
        sump.Add(
            BossMind.Build(
                new()
                {
                    Scene = entrance,
                    CutsceneState = ScreenStates.Cutscene,
                    GameplayState = ScreenStates.Gameplay,
                },
                due:
                [
                    SumpAttacks.Swallow(
                        sump,
                        () => voice.Say("talk_sump_guest"),
                        breath.PlaySound,
                        burp.PlaySound,
                        () =>
                        {
                            // Sound and words share one callback, so neither comes without the
                            // other.
                            spit.PlaySound();
                            voice.Say("talk_sump_sofa");
                        }
                    ),
                    SumpAttacks.Damps(splash.PlaySound),
                    SumpAttacks.Tonic(sump, drink.PlaySound),
                ],
                attacks:
                [
                    SumpAttacks.Slam(sump, growl.PlaySound, thud.PlaySound).Early(),
                    SumpAttacks.GreatSlam(sump, growl.PlaySound, thud.PlaySound).Late(),
                    SumpAttacks.Waves(sump, splash.PlaySound),
                    SumpAttacks.Spit(sump, spit.PlaySound),
                ],
                breath: new()
                {
                    Distance = 4.4f,
                    AtLeast = .9f,
                    Leash = 11,
                }
            )
        );
        return sump;
    }

    /// <summary>
    /// BossBody is not added as a component here: its AddTo method is passed instead, and gets the
    /// object to work on.
    /// </summary>
    private static GameObject Body() =>
        new("Uncle Sump")
        {
            new Animator { Rig = Sump.Rig, Controller = SumpMoves.Controller },
            new SkinnedRenderer { Model = Sump.Body.Model },
            SumpEffects.Drips(),
            new BossBody
            {
                Title = "boss_sump",
                Height = 4.6f,
                Girth = 2,
                Speed = SumpMoves.Speed,
                LieSeconds = 5,
                Farewell = 3.8f,
                Lands = SumpClips.TubSitsDown,
            }.AddTo,
        };
}
