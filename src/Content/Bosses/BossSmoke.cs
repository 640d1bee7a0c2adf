using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>
/// Smoke that hides a boss who goes home because his opponents have fled, and again when he is back. It is large enough
/// for each boss.
/// </summary>
[Content]
public static class BossSmoke
{
    private const float Seconds = 1.5f;

    private static readonly ClipRecipe[] Puffs = ClipRecipe.Siblings("boss_puff", 3, Billow);

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Cloud);

    /// <summary>Companions of a boss come in the same moment as he does.</summary>
    public static OskelSoundAsset Puff => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, Puffs));

    public static GameObject Cloud() =>
        new("Boss smoke")
        {
            new ReturnToPool { Data = Pool, Delay = Seconds },
            new GameObject("Burst", at: new(0, 3.8f, 0))
            {
                new ParticleSystem
                {
                    PlaysAtOnce = true,
                    Bursts = [new(0, 90)],
                    Duration = .1f,
                    Lifetime = (.6f, 1.3f),
                    Speed = (1, 5),
                    Drag = 2,
                    Size = (1.3f, 2.6f),
                    SizeOverLife = static age => 1 - age * age * age,
                    Color = Color.Hex(0x8E78B0),
                    OtherColor = Color.Hex(0xD9C2DC),
                    Look = new Puff { Hardness = .6f },
                    Shape = new Ball(3.2f),
                },
            },
        };

    private static float[] Billow(int seed)
    {
        var sound = new SoundSketch(1.2f, seed);
        float size = sound.Vary(.1f);
        return sound
            .Tone(.5f, (300 * size, 120 * size), fade: .35f, glide: .08f)
            .Noise(1, FilterKind.LowPass, (3200 * size, 350), fade: .9f, attack: .012f)
            .Finish(-16, 120);
    }
}
