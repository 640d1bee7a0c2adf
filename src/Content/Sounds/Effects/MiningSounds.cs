/*
 * Computes the sounds of digging, from the blow of the pickaxe to the tune for a cleared chunk.
 * Each recipe array names a private method that fills a SoundSketch from a seed and returns the
 * finished samples. The rock sounds vary their pitch with the seed and go through Drive. The
 * signals for the player are tuned notes: CollectOre and ClearChunk keep them fixed, and
 * FillBackpack shifts them together by a small factor.
 */
namespace Torvik.Content.Sounds;

/// <summary>Pickaxe, rocks and ore.</summary>
public static class MiningSounds
{
    public static readonly ClipRecipe[] PickOnStone = ClipRecipe.Siblings("pick_on_stone", 6, StrikeStone);
    public static readonly ClipRecipe[] RockBreaks = ClipRecipe.Siblings("rock_breaks", 6, BreakRock);
    public static readonly ClipRecipe[] OreCollected = ClipRecipe.Siblings("ore_collected", 6, CollectOre);
    public static readonly ClipRecipe[] ChunkCleared = ClipRecipe.Siblings("chunk_cleared", 2, ClearChunk);
    public static readonly ClipRecipe[] BackpackFull = ClipRecipe.Siblings("backpack_full", 3, FillBackpack);

    private static float[] StrikeStone(int seed)
    {
        // The blow is a click of about 12 ms, a falling thud, the stone and a faint ring of steel
        // at less than a third of the stone's gain. Chips follow from .03 to .38 s. Drive comes
        // last before Finish, so it takes in all of them.
        var sound = new SoundSketch(.6f, seed);
        float size = sound.Vary(.08f);
        return sound
            .Noise(.9f, FilterKind.HighPass, 2500, fade: .012f, attack: .0003f)
            .Tone(.5f, (260 * size, 125 * size), fade: .08f, glide: .012f, attack: .001f)
            .Strike(.55f, Resonance.Stone, 420 * size)
            .Strike(.16f, Resonance.Steel, 2350 * size)
            .Noise(.55f, FilterKind.BandPass, (1900 * size, 900 * size), fade: .07f, resonance: .9f)
            .Rubble(.35f, stones: 14, (700, 3800), seconds: .35f, at: .03f)
            .Drive(2.4f)
            .Finish(-14);
    }

    /// <summary>Four cracks one after the other, then everything comes down.</summary>
    private static float[] BreakRock(int seed)
    {
        var sound = new SoundSketch(1.4f, seed);
        float size = sound.Vary(.08f);
        sound.Tone(.6f, (190 * size, 75 * size), fade: .24f, glide: .05f);
        // The gaps grow from 18 to 29 to 34 ms and the strengths are uneven, so the cracks are
        // heard as a break and not as a roll. Each gain drives the noise fully and the stone by
        // half: .7 gives .7 and .35.
        foreach (var (at, gain) in new[] { (0f, 1f), (.018f, .7f), (.047f, .85f), (.081f, .5f) })
        {
            sound.Noise(gain, FilterKind.BandPass, (2600, 700), fade: .05f, at: at);
            sound.Strike(.5f * gain, Resonance.Stone, 310 * size, at, scatter: .08f);
        }
        return sound
            .Noise(.55f, FilterKind.LowPass, (900, 160), fade: .5f, attack: .004f, at: .01f, flutter: .5f)
            .Rubble(.9f, stones: 80, (260, 3200), seconds: .95f, at: .05f)
            .Drive(2.6f)
            .Finish(-12, 50);
    }

    /// <summary>
    /// Short and round, because fifty of them may come in two seconds, each a little higher than the last.
    /// </summary>
    private static float[] CollectOre(int seed)
    {
        // No random factor is drawn, so all siblings have the same pitch, and a rise from one
        // piece to the next has to come from outside this method. The tone glides to 784 in .012
        // s, just when the bell enters an octave higher at 1568.
        var sound = new SoundSketch(.35f, seed);
        return sound
            .Tone(.5f, (520, 784), fade: .09f, glide: .012f, attack: .001f)
            .Bell(.4f, 1568, fade: .16f, at: .012f, ratio: 2, brightness: .8f)
            .Strike(.1f, Resonance.Stone, 1250)
            .Noise(.1f, FilterKind.HighPass, 5000, fade: .006f)
            .Finish(-22, 120);
    }

    /// <summary>The last lump drops in, the straps groan, and a small horn says no.</summary>
    private static float[] FillBackpack(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float size = sound.Vary(.04f);
        // Eight creaks, from .05 to .197 s. The time also sets the pitch, which climbs from 355 to
        // about 428 as the straps tighten.
        for (float at = .05f; at < .2f; at += .021f)
            sound.Strike(.16f, Resonance.Wood, (330 + 500 * at) * size, at);
        return sound
            .Tone(.7f, (170, 90), fade: .12f, glide: .02f)
            .Noise(.5f, FilterKind.LowPass, (900, 300), fade: .09f)
            .Bell(.4f, 262 * size, fade: .2f, at: .16f, ratio: 1, brightness: 2.2f)
            .Bell(.45f, 196 * size, fade: .32f, at: .3f, ratio: 1, brightness: 2.2f)
            .Finish(-18, 60);
    }

    /// <summary>The last stones settle, and five bells run up to the light.</summary>
    private static float[] ClearChunk(int seed)
    {
        var sound = new SoundSketch(2.4f, seed);
        sound.Rubble(.35f, stones: 30, (300, 2600), seconds: .7f).Swish(.22f, (700, 5200), seconds: .7f);
        // The bells start at .08 s, while the rubble and the swish, each .7 s long, are still
        // running, so the tune grows out of the stones.
        float at = .08f;
        foreach (float note in new[] { 523.25f, 659.25f, 783.99f, 1046.5f, 1318.5f })
        {
            sound.Bell(.34f, note, fade: .7f, at: at, ratio: 2, brightness: 1);
            sound.Bell(.12f, note * 2, fade: .4f, at: at, ratio: 3.5f, brightness: .6f);
            // After five notes at is .455, and the closing chord adds .06. It sounds at .515 s, a
            // little later than the next step of the run would, which sets it apart as the end.
            at += .075f;
        }
        return sound
            .Bell(.3f, 1568, fade: 1.1f, at: at + .06f, ratio: 2, brightness: .8f)
            .Bell(.3f, 1046.5f, fade: 1.2f, at: at + .06f, ratio: 2, brightness: .8f)
            .Bell(.25f, 523.25f, fade: 1.2f, at: at + .06f, ratio: 1, brightness: .8f)
            .Finish(-15, 120);
    }
}
