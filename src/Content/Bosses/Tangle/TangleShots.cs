using Oskel;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>What Miss Tangle flicks off her pins: needles, tape that sticks, and ink that burns.</summary>
[Content]
public static class TangleShots
{
    public static PoolData Needles => Assets.Asset<PoolData>(pool => pool.Reference = Needle);
    public static PoolData Spools => Assets.Asset<PoolData>(pool => pool.Reference = Spool);
    public static PoolData Snares => Assets.Asset<PoolData>(pool => pool.Reference = Snare);
    public static PoolData Inkpots => Assets.Asset<PoolData>(pool => pool.Reference = Inkpot);
    public static PoolData Puddles => Assets.Asset<PoolData>(pool => pool.Reference = Puddle);

    public static GameObject Needle() =>
        BossParts
            .Shot("Needle", TangleThings.Needle, Color.White, Color.Hex(0xFF4058), out var body, radius: .35f)
            .With(
                new EnemyShot
                {
                    Pool = Needles,
                    Body = body,
                    Speed = 17,
                    Lifetime = 1.5f,
                    Effect = RedTapers.Tape,
                }
            );

    public static GameObject Spool() =>
        Lob("Spool", TangleThings.Spool, Spools, Snares, radius: 3, StaffSounds.Tape, burst: null);

    public static GameObject Snare() =>
        StaffShots.Tape(
            "Snare",
            new GameObject("Tape")
            {
                new MeshRenderer { Model = TangleThings.Snare, CastsShadow = false },
            },
            new AreaEffects
            {
                Pool = Snares,
                Radius = 3,
                Lifetime = 7,
                SecondsBetween = .25f,
                Effect = RedTapers.Tape,
            }
        );

    public static GameObject Inkpot() =>
        Lob(
            "Inkpot",
            TangleThings.Inkpot,
            Inkpots,
            Puddles,
            radius: 2.6f,
            GameSounds.Splash,
            TangleEffects.InkSplashPool
        );

    public static GameObject Puddle() =>
        StaffShots.Patch(
            "Ink",
            new GameObject("Ink")
            {
                new MeshRenderer { Model = TangleThings.Puddle, CastsShadow = false },
            },
            new AreaEffects
            {
                Pool = Puddles,
                Radius = 2.6f,
                Lifetime = 6,
                Damage = .35f,
                Icon = Icons.Drop,
                NumberColor = Color.Hex(0xB7A0FF),
            }
        );

    private static GameObject Lob(
        string name,
        Model model,
        PoolData pool,
        PoolData area,
        float radius,
        OskelSoundAsset sound,
        PoolData? burst
    ) =>
        new(name)
        {
            StaffShots.Tumbling(model, size: 1.3f).As(out var body),
            sound.ToObject(out var lands, volume: .7f, pitchDeviation: .1f, reach: 34),
            new LobbedShot
            {
                Pool = pool,
                Body = body,
                Radius = radius,
                BurstPool = burst,
                AreaPool = area,
                OnBurst = { lands.PlaySound },
            },
        };
}
