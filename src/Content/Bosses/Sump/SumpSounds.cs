using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>The sounds that only Uncle Sump makes.</summary>
[Content]
public static class SumpSounds
{
    private static readonly ClipRecipe[] Breaths = ClipRecipe.Siblings("sump_breath", 3, Inhale);

    public static OskelSoundAsset SumpBreath => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Breaths));

    /// <summary>One gust of the air of a whole hall: two or three are heard at a time.</summary>
    private static float[] Inhale(int seed)
    {
        var sound = new SoundSketch(1.3f, seed);
        float size = sound.Vary(.08f);
        return sound
            .Swish(1, (150 * size, 520 * size), seconds: 1.2f, resonance: 1.2f)
            .Swish(.4f, (700 * size, 1900 * size), seconds: 1.1f, resonance: 2, at: .1f)
            .Finish(-21, 80);
    }
}
