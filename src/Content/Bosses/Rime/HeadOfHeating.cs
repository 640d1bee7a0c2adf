/*
 * Assembles Madam Rime for her pool and gives her template its numbers. MadamRime works in two
 * steps: the initialiser makes body, ice, mittens and sounds and hands them out as variables, then
 * voice, ending, entrance and attacks are added and wired to these. Sounds are passed on as
 * PlaySound delegates. The mind comes last, since it takes the entrance and is made by the
 * finished attacks.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>Madam Rime, who keeps the Cold Floor cold.</summary>
[Content]
public static class HeadOfHeating
{
    private const float Height = 4.6f;

    private static readonly VoiceCharacter Voice = new()
    {
        Pitch = 225,
        Smallness = 1.1f,
        Speed = .8f,
        Breath = .35f,
        Liveliness = .3f,
        Consonants = "shlvnr",
        Vowels = "ieai",
        Seed = 22,
    };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = MadamRime);

    /// <summary>
    /// The hard health comes from BossBody, so a change there reaches her too.
    /// </summary>
    public static EnemyTemplate Template =>
        Assets.Asset<EnemyTemplate>(boss =>
            (boss.Pool, boss.Health, boss.Damage, boss.HardHealth) = (Pool, 40_000, 60, BossBody.HardHealth)
        );

    public static GameObject MadamRime()
    {
        var figure = RimeFigure.Madam();
        var rime = new GameObject("Madam Rime")
        {
            figure,
            new BossBody
            {
                Title = "boss_rime",
                Height = Height,
                Girth = 1.2f,
                Speed = RimeMoves.Speed,
                LieSeconds = 7,
                Farewell = 4.4f,
            }.AddTo,
            new ColdTouch(),
            new GameObject("Ice", size: new(BorrikFigure.Size)) { new IceFigure().As(out var ice) },
            new GameObject("Mittens", size: new(1.4f), active: false)
            {
                new MeshRenderer { Model = RimeThings.Mittens },
            }.As(out var mittens),
            GameSounds.Swing.ToObject(out var swing, pitchDeviation: .08f),
            GameSounds.Wings.ToObject(out var howl, pitchDeviation: .08f),
            GameSounds.Shatter.ToObject(out var crack, pitchDeviation: .08f),
            GameSounds.SwordRing.ToObject(out var chime, volume: .7f, pitchDeviation: .08f),
            GameSounds.Lever.ToObject(out var valve),
        };
        // The voice cannot stand in the initialiser above: it needs rime.Transform, and rime is
        // not assigned until that has run. Its height comes to 4.6 + 1.2 = 5.8.
        rime.Add(
            BossParts.Voice(
                rime.Transform,
                Voice,
                Height + 1.2f,
                out var voice,
                "talk_rime_1",
                "talk_rime_museum",
                "talk_rime_empty",
                "talk_rime_2"
            )
        );
        // The ending works on the same figure and the same IceFigure as the attacks below, so what
        // either does to them is seen by the other. The mittens, created inactive, go to the
        // ending alone.
        rime.Add(
            new RimeEnding
            {
                Figure = figure,
                Ice = ice,
                Mittens = mittens,
                OnFreeze = { chime.PlaySound },
                OnBurst = { crack.PlaySound },
            }
        );
        rime.Add(new HealthListener { OnDead = { () => voice.Say("talk_rime_2"), BossParts.LetItSink } });
        rime.Add(RimeEntrance.Build(rime, figure, voice, valve.PlaySound).Out(out TimelinePlayer entrance));
        var attacks = new RimeAttacks
        {
            Figure = figure,
            Ice = ice,
            Voice = voice,
            Swing = swing.PlaySound,
            Howl = howl.PlaySound,
            Crack = crack.PlaySound,
            Chime = chime.PlaySound,
        };
        rime.Add(attacks.Mind(rime, entrance));
        return rime;
    }
}
