using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>What only Uncle Sump is heard doing.</summary>
[Content]
public static class SumpSounds
{
    private static readonly ClipRecipe[] Breaths = ClipRecipe.Siblings("sump_breath", 2, Inhale);

    public static OskelSoundAsset SumpBreath => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, Breaths));

    /// <summary>His mouth opens, and a whole hall of air goes in, gust by gust.</summary>
    private static float[] Inhale(int seed)
    {
        const int Gusts = 6;

        var sound = new SoundSketch(4, seed);
        float size = sound.Vary(.08f);
        for (int gust = 0; gust < Gusts; gust++)
        {
            float strength = .4f + .6f * gust / Gusts;
            sound.Swish(strength, (150 * size, 520 * size), seconds: 1.4f, resonance: 1.2f, at: gust * .5f);
            sound.Swish(strength * .4f, (700 * size, 1900 * size), seconds: 1.2f, resonance: 2, at: .1f + gust * .5f);
        }
        return sound.Finish(-19, 80);
    }
}
