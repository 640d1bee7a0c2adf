using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>Lord Tithe, who audits the Counting House and everybody in it.</summary>
[Content]
public static class Auditor
{
    private const float Height = 5;
    private const float Girth = 1.1f;

    private static readonly VoiceCharacter Voice = new()
    {
        Pitch = 128,
        Smallness = .98f,
        Speed = .95f,
        Breath = .2f,
        Liveliness = .4f,
        Consonants = "stfpl",
        Vowels = "iea",
        Seed = 23,
    };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = LordTithe);
    public static PoolData Copies => Assets.Asset<PoolData>(pool => pool.Reference = Copy);

    public static EnemyTemplate Template => Assets.Asset<EnemyTemplate>(boss => boss.SetNumbers(Pool, 82_000, 60));

    public static GameObject LordTithe()
    {
        var figure = TitheFigures.Lord();
        var tithe = new GameObject("Lord Tithe")
        {
            figure,
            new BossBody
            {
                Title = "boss_tithe",
                Height = Height,
                Girth = Girth,
                Speed = TitheMoves.Speed,
                LieSeconds = 6,
                Farewell = 4,
                Lands = TitheClips.LosesNet.Length + TitheClips.WrittenOffLands,
                Weight = .6f,
            }.AddTo,
            new TaxPurse().As(out var purse),
            GameSounds.HeavySwing.ToObject(out var swing, pitchDeviation: .08f),
            GameSounds.Wings.ToObject(out var wings, pitchDeviation: .1f),
            GameSounds.CoinsPour.ToObject(out var coins, pitchDeviation: .06f),
            GameSounds.StepOnPaper.ToObject(out var paper, pitchDeviation: .1f),
            GameSounds.Stamp.ToObject(out var shut),
        };
        tithe.Add(
            BossParts.Voice(
                tithe.Transform,
                Voice,
                Height + 1.2f,
                out var voice,
                "talk_tithe_1",
                "talk_tithe_triplicate",
                "talk_tithe_found",
                "talk_tithe_2"
            )
        );
        tithe.Add(new HealthListener { OnDead = { () => voice.Say("talk_tithe_2"), BossParts.LetItSink } });
        tithe.Add(TitheEntrance.Build(figure, voice, shut.PlaySound).Out(out TimelinePlayer entrance));
        var attacks = new TitheAttacks
        {
            Form = figure.Need<MothForm>(),
            Shadow = figure.Find(TitheFigures.Shadow)!,
            Purse = purse,
            Voice = voice,
            Swing = swing.PlaySound,
            Wings = wings.PlaySound,
            Coins = coins.PlaySound,
            Paper = paper.PlaySound,
        };
        tithe.Add(attacks.Mind(entrance));
        return tithe;
    }

    public static GameObject Copy() =>
        new("Copy of Lord Tithe", layer: WorldLayers.Enemies)
        {
            TitheFigures.Copy().As(out var figure),
            new CapsuleCollider
            {
                Radius = Girth,
                Height = Height,
                Centre = new(0, Height / 2, 0),
            },
            new Rigidbody { Kinematic = true },
            new LegacyHealth { ShowBar = false, BarOffset = new(0, Height + .6f, 0) },
            new TitheCopy { Form = figure.Need<MothForm>() },
        };
}
