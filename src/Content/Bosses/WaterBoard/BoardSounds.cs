using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>What is only heard at meetings of the Water Board.</summary>
[Content]
public static class BoardSounds
{
    private static readonly ClipRecipe[] Streams = ClipRecipe.Siblings("ink_stream", 2, Gush);

    public static OskelSoundAsset InkGushes => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, Streams));

    /// <summary>As long as the stream is seen.</summary>
    private static float[] Gush(int seed)
    {
        const int Surges = 8;

        var sound = new SoundSketch(3.3f, seed);
        float size = sound.Vary(.08f);
        for (int surge = 0; surge < Surges; surge++)
        {
            sound.Swish(.8f, (420 * size, 900 * size), seconds: .9f, resonance: .9f, at: surge * .34f);
            sound.Swish(.3f, (1600 * size, 3200 * size), seconds: .6f, resonance: 1, at: surge * .36f);
        }
        return sound.Finish(-20, 120);
    }
}
