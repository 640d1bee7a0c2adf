/*
 * Renders the short sounds of the user interface as sets of three seeded siblings. Opening and
 * closing share one method, and the direction of its glide tells them apart.
 */
namespace Torvik.Content.Sounds;

/// <summary>The sounds of buttons and windows.</summary>
public static class ScreenSounds
{
    public static readonly ClipRecipe[] Click = ClipRecipe.Siblings("click", 3, Press);
    public static readonly ClipRecipe[] Open = ClipRecipe.Siblings("screen_opens", 3, seed => Slide(seed, 620, 930));
    /// <summary>
    /// Falls to 560, a little below the 620 at which opening starts.
    /// </summary>
    public static readonly ClipRecipe[] Close = ClipRecipe.Siblings("screen_closes", 3, seed => Slide(seed, 930, 560));
    public static readonly ClipRecipe[] Notice = ClipRecipe.Siblings("notice", 3, Ring);

    private static float[] Press(int seed)
    {
        var sound = new SoundSketch(.1f, seed);
        return sound
            .Strike(.6f, Resonance.Click, 1250 * sound.Vary(.03f), scatter: 0)
            .Noise(.2f, FilterKind.BandPass, (3500, 2500), fade: .008f)
            .Finish(-22, 80);
    }

    /// <summary>A sheet of paper slides over the desk; up for open, down for shut.</summary>
    private static float[] Slide(int seed, float from, float to)
    {
        var sound = new SoundSketch(.25f, seed);
        // Scales the tone alone. The paper's swish runs at three times the unscaled pitches, 1860
        // to 2790 for opening.
        float size = sound.Vary(.02f);
        return sound
            .Tone(.5f, (from * size, to * size), fade: .12f, glide: .03f, attack: .004f)
            .Swish(.12f, (from * 3, to * 3), seconds: .12f, resonance: 1.2f)
            .Finish(-22, 80);
    }

    /// <summary>
    /// The bells start .11 apart but fade over .4 or more, so they overlap into a chord.
    /// </summary>
    private static float[] Ring(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        return sound
            .Bell(.4f, 1319, fade: .4f)
            .Bell(.4f, 1976, fade: .5f, at: .11f)
            .Bell(.2f, 2637, fade: .5f, at: .22f)
            .Finish(-21, 80);
    }
}
