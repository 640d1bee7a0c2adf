/*
 * Makes the drums of the music by computing their samples, with no recordings. Each factory wraps
 * a function from a seed to samples in a Drum and sets its place between left and right. Such a
 * function opens a SoundSketch of a fixed length, layers tones, noises and struck bodies on it and
 * closes with Finish, which yields the samples. Where Vary is used, its factor comes from the
 * seeded sketch and makes one stroke differ a little from another.
 */
namespace Torvik.Content.Sounds;

/// <summary>Drums, and the office equipment that serves as drums.</summary>
internal static class Percussion
{
    /// <summary>
    /// Passes the method itself, not its result, so it is the Drum that supplies the seed.
    /// </summary>
    public static Drum Taiko(float pan = 0) => new(StrikeTaiko) { Pan = pan };

    public static Drum Tom(float pan = 0) => new(StrikeTom) { Pan = pan };

    public static Drum Snare(float pan = 0) => new(StrikeSnare, siblings: 4) { Pan = pan };

    /// <summary>
    /// The lambda fixes Hiss's frequency and times and leaves the seed open, as Drum wants a
    /// function of the seed alone. Hat, shaker and brush differ in just these three numbers.
    /// </summary>
    public static Drum Hat(float pan = 0) => new(seed => Hiss(seed, 7500, .001f, .045f), siblings: 4) { Pan = pan };

    public static Drum Shaker(float pan = 0) => new(seed => Hiss(seed, 5200, .025f, .07f), siblings: 4) { Pan = pan };

    /// <summary>Brushes that are drawn over a drum's skin.</summary>
    public static Drum Brush(float pan = 0) => new(seed => Hiss(seed, 2600, .05f, .16f), siblings: 4) { Pan = pan };

    public static Drum Frame(float pan = 0) => new(StrikeFrame) { Pan = pan };

    public static Drum Crash(float pan = 0) => new(StrikeCrash) { Pan = pan };

    public static Drum RubberStamp(float pan = 0) => new(StrikeStamp) { Pan = pan };

    public static Drum Stapler(float pan = 0) => new(StrikeStapler) { Pan = pan };

    public static Drum Typewriter(float pan = 0) => new(StrikeKey, siblings: 5) { Pan = pan };

    /// <summary>The bell that tells a typewriter's end of the line.</summary>
    public static Drum LineBell(float pan = 0) =>
        new(seed => new SoundSketch(1.2f, seed).Strike(1, Resonance.Coin, 2093, scatter: .002f).Finish(-18))
        {
            Pan = pan,
        };

    private static float[] StrikeTaiko(int seed)
    {
        var sound = new SoundSketch(1.2f, seed);
        // Drawn once and used for both tones, so the drum as a whole gets larger or smaller while
        // the interval between its tones stays the same. A draw for each tone would detune them.
        float size = sound.Vary(.015f);
        // Each pair is a start and an end: the main tone drops from about 130 to 72 within a short
        // glide. Drive follows the three layers, so it works on their mixture.
        return sound
            .Tone(1, (130 * size, 72 * size), fade: .6f, glide: .045f)
            .Tone(.6f, (235 * size, 175 * size), fade: .26f, glide: .05f, attack: .001f)
            .Noise(.7f, FilterKind.LowPass, (900, 300), fade: .05f)
            .Drive(1.5f)
            .Finish(-14);
    }

    private static float[] StrikeTom(int seed) =>
        new SoundSketch(.8f, seed)
            .Tone(1, (215, 130), fade: .4f, glide: .04f)
            .Noise(.4f, FilterKind.LowPass, (1500, 500), fade: .04f)
            .Finish(-16);

    /// <summary>
    /// The band of noise fades over .17 and outlasts both the drum's tone and the higher noise,
    /// which fade over .1.
    /// </summary>
    private static float[] StrikeSnare(int seed) =>
        new SoundSketch(.4f, seed)
            .Tone(.6f, (260, 180), fade: .1f, glide: .012f, attack: .001f)
            .Noise(.9f, FilterKind.BandPass, (2600, 2000), fade: .17f, resonance: .5f)
            .Noise(.4f, FilterKind.HighPass, 5000, fade: .1f)
            .Finish(-16);

    /// <summary>
    /// The filter moves up by a fifth of its frequency: the hat's goes from 7500 to 9000, the
    /// brush's from 2600 to 3120. Mind the order: Hiss takes the attack before the fade, but Noise
    /// is given the fade first.
    /// </summary>
    private static float[] Hiss(int seed, float frequency, float attack, float fade) =>
        new SoundSketch(.4f, seed)
            .Noise(1, FilterKind.HighPass, (frequency, frequency * 1.2f), fade, attack, .8f)
            .Finish(-20);

    private static float[] StrikeFrame(int seed)
    {
        var sound = new SoundSketch(.8f, seed);
        float size = sound.Vary(.015f);
        return sound
            .Tone(1, (105 * size, 78 * size), fade: .45f, glide: .03f, attack: .003f)
            .Tone(.25f, (230 * size, 190 * size), fade: .15f)
            .Noise(.25f, FilterKind.LowPass, (900, 300), fade: .05f, attack: .002f)
            .Finish(-16);
    }

    /// <summary>
    /// The sketch is 2.6 seconds long to hold a fade of 2.2; a shorter one would cut the crash off.
    /// The tin is a mere tinge at .06 beside the noise at 1.
    /// </summary>
    private static float[] StrikeCrash(int seed) =>
        new SoundSketch(2.6f, seed)
            .Noise(1, FilterKind.HighPass, (3600, 3000), fade: 2.2f, attack: .002f)
            .Strike(.06f, Resonance.Tin, 3100, scatter: .05f)
            .Finish(-16);

    private static float[] StrikeStamp(int seed)
    {
        var sound = new SoundSketch(.5f, seed);
        // Tone and wood share this factor, so a larger stamp is deeper in both.
        float size = sound.Vary(.03f);
        return sound
            .Tone(1, (170 * size, 80 * size), fade: .2f, glide: .018f, attack: .001f)
            .Strike(.6f, Resonance.Wood, 340 * size, softness: .001f)
            .Noise(.8f, FilterKind.LowPass, (2200, 400), fade: .07f)
            .Finish(-14);
    }

    private static float[] StrikeStapler(int seed)
    {
        // Kept in a variable because the chain below asks the same sketch for a Vary. It touches
        // the tin alone; noise and tone keep their pitch.
        var sound = new SoundSketch(.4f, seed);
        return sound
            .Strike(.5f, Resonance.Tin, 760 * sound.Vary(.03f))
            .Noise(.8f, FilterKind.BandPass, (3200, 2400), fade: .05f)
            .Tone(.4f, (230, 160), fade: .05f, glide: .01f)
            .Finish(-16);
    }

    private static float[] StrikeKey(int seed)
    {
        // Click and wood draw a factor each, so the interval between them shifts from key to key,
        // unlike the drums that share one size.
        var sound = new SoundSketch(.15f, seed);
        return sound
            .Strike(.5f, Resonance.Click, 1700 * sound.Vary(.12f))
            .Strike(.3f, Resonance.Wood, 620 * sound.Vary(.1f))
            .Noise(.5f, FilterKind.BandPass, (4200, 3000), fade: .012f)
            .Finish(-20);
    }
}
