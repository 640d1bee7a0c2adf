/*
 * Builds the frost wave, the icicle and the ice statue, and gives each one a pool. A pool takes
 * its builder method as a reference, so the assignment itself builds nothing, and a builder may in
 * turn name its own pool. Inside a builder, the visible body and the sound are handed to the
 * component that drives them.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>The things that Madam Rime sends over the ice, lets fall on it, and leaves there.</summary>
[Content]
public static class RimeShots
{
    public static PoolData Waves => Assets.Asset<PoolData>(pool => pool.Reference = Wave);
    public static PoolData Icicles => Assets.Asset<PoolData>(pool => pool.Reference = Icicle);
    public static PoolData Statues => Assets.Asset<PoolData>(pool => pool.Reference = Statue);

    /// <summary>
    /// At a steady 15 a second for 2.1 seconds, a wave covers 31.5.
    /// </summary>
    public static GameObject Wave() =>
        BossParts
            .Shot("Frost wave", RimeEffects.Wave().As(out var body), radius: 1)
            .With(
                new EnemyShot
                {
                    Pool = Waves,
                    Body = body,
                    Speed = 15,
                    Height = .1f,
                    Lifetime = 2.1f,
                }
            );

    /// <summary>Drips from the roof announce it. Then the icicle falls.</summary>
    public static GameObject Icicle() =>
        new("Icicle")
        {
            new GameObject("Body", size: new(1.3f)) { new MeshRenderer { Model = RimeThings.Icicle } }.As(out var body),
            GameSounds.Shatter.ToObject(out var shatter, volume: .6f, reach: 34),
            new LobbedShot
            {
                Pool = Icicles,
                Body = body,
                Radius = 2.3f,
                BurstPool = RimeEffects.ShatterPool,
                OnBurst = { shatter.PlaySound, static () => CameraRig.Main?.Shake(.8f, .25f) },
            },
        };

    /// <summary>
    /// The entries run from top to bottom, and the first two fill ice and shatter. The component
    /// that uses them must therefore stay last.
    /// </summary>
    public static GameObject Statue() =>
        new("Statue", size: new(BorrikFigure.Size))
        {
            new IceFigure().As(out var ice),
            GameSounds.Shatter.ToObject(out var shatter, reach: 40),
            new BurstingStatue { Ice = ice, OnBurst = { shatter.PlaySound } },
        };
}
