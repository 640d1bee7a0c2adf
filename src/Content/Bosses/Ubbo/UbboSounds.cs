/*
 * Synthesises King Ubbo's snores from code. Snort is the recipe that Siblings turns into a family
 * of variants, and UbboSnores offers them as one sound asset.
 */
using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Bosses;

/// <summary>The sounds that King Ubbo makes in his sleep.</summary>
[Content]
public static class UbboSounds
{
    private static readonly VoiceCharacter Nose = new()
    {
        Smallness = .8f,
        Roughness = .6f,
        Breath = .3f,
    };

    private static readonly ClipRecipe[] Snores = ClipRecipe.Siblings("ubbo_snores", 4, Snort);

    public static OskelSoundAsset UbboSnores => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, Snores));

    /// <summary>A snore: in through the nose, a rest, and out with a whistle.</summary>
    private static float[] Snort(int seed)
    {
        // The sketch is seeded, and the pitch and the whistle are drawn from it in turn; a further
        // draw before them would change both.
        var sound = new SoundSketch(2.4f, seed);
        float pitch = sound.Between(56, 66);
        // The pitch rises by three tenths, then falls below its start: from 60 it goes to 78 at .7
        // and to 51 at 1.05.
        float[] snore = Throat.Speak(
            Nose with
            {
                Seed = seed,
            },
            [
                new Phone(.14f, 300, 800, 2100, .2f, .2f, 900),
                new Phone(.75f, 430, 950, 2200, 1, .25f, 800),
                new Phone(.14f, 350, 850, 2100, .2f, .2f, 900),
                Phone.Silence(.35f),
                new Phone(.7f, 300, 900, 2400, 0, .22f, sound.Between(2100, 2700)),
            ],
            [(0, pitch), (.7f, pitch * 1.3f), (1.05f, pitch * .85f)]
        );
        return sound.Add(snore, 1, 0).Finish(-21, 150);
    }
}
