using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Town;

/// <summary>The sounds of the rockets at the great party for the last boss.</summary>
[Content]
public static class FireworkSounds
{
    private static readonly ClipRecipe[] Bangs = ClipRecipe.Siblings("firework", 6, Bang);

    public static OskelSoundAsset Firework => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Bangs));

    /// <summary>A thud high up in the air, then the sparks crackle.</summary>
    private static float[] Bang(int seed)
    {
        var sound = new SoundSketch(1.5f, seed);
        float size = sound.Vary(.15f);
        return sound
            .Tone(.6f, (320 * size, 130 * size), fade: .16f, glide: .05f)
            .Noise(1, FilterKind.LowPass, (4200 * size, 400), fade: .4f, attack: .002f)
            .Rubble(.35f, stones: 45, (2500, 6000), seconds: .9f, at: .15f)
            .Finish(-18, 130);
    }
}
