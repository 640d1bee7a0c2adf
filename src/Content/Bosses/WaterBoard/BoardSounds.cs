using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>The sounds that are only heard at meetings of the Water Board.</summary>
[Content]
public static class BoardSounds
{
    private static readonly ClipRecipe[] Streams = ClipRecipe.Siblings("ink_stream", 3, Gush);

    public static OskelSoundAsset InkGushes => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Streams));

    /// <summary>One surge of the stream: two are heard at a time.</summary>
    private static float[] Gush(int seed)
    {
        var sound = new SoundSketch(1, seed);
        float size = sound.Vary(.08f);
        return sound
            .Swish(.8f, (420 * size, 900 * size), seconds: .95f, resonance: .9f)
            .Swish(.3f, (1600 * size, 3200 * size), seconds: .65f, resonance: 1, at: .1f)
            .Finish(-21, 120);
    }
}
