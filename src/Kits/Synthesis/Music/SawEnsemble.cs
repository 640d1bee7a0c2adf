/*
 * Renders a note as a sum of detuned saw waves that pass one low-pass filter and are scaled by
 * loudness. Breath sets the loudness, which also drives the filter's cut-off through GetCutOff.
 * Loudness, vibrato and cut-off are worked out once per block of samples, while waves, filter and
 * smoothing run for each sample. The static methods are presets.
 */
namespace Kits;

/// <summary>
/// Several sharp-edged voices slightly out of tune behind a filter that opens with loudness: brass, strings, pads.
/// </summary>
public sealed class SawEnsemble : Instrument
{
    private const int StepsBetweenChanges = 32;

    public int Voices { get; init; } = 3;

    /// <summary>How far the outer voices are out of tune, as a part of the frequency.</summary>
    public float Detune { get; init; } = .004f;
    public Breath Breath { get; init; } = new(.05f, .3f, .7f, .2f);

    /// <summary>
    /// Cut-off frequency at silence and at full loudness, as multiples of the note's frequency or in Hertz.
    /// </summary>
    public Glide Brightness { get; init; } = (300, 3000);
    /// <summary>
    /// If true, Brightness counts in multiples of the note's frequency, otherwise in Hertz.
    /// </summary>
    public bool BrightnessFollowsPitch { get; init; }
    public float Vibrato { get; init; } = .002f;

    public static SawEnsemble Pad(float pan = 0) =>
        new()
        {
            Pan = pan,
            Width = .6f,
            Breath = new Breath(.6f, 3, .8f, 2),
            Brightness = (350, 3800),
            Vibrato = .001f,
        };

    public static SawEnsemble Brass(float pan = 0) =>
        new()
        {
            Pan = pan,
            Width = .35f,
            Voices = 2,
            Detune = .0028f,
            Breath = new Breath(.035f, .25f, .72f, .14f),
            Brightness = (.9f, 9),
            BrightnessFollowsPitch = true,
            Vibrato = .004f,
        };

    /// <summary>Many bows with short strokes.</summary>
    public static SawEnsemble Strings(float pan = 0) =>
        new()
        {
            Pan = pan,
            Width = .5f,
            Voices = 2,
            Detune = .005f,
            Breath = new Breath(.008f, .09f, .35f, .07f),
            Brightness = (300, 5200),
        };

    /// <summary>
    /// At the end of the release Breath has fallen by exp(-5), to about 0.7 percent, so the cut is
    /// hardly heard.
    /// </summary>
    protected override float GetSeconds(in Note note) => note.Seconds + Breath.Release;

    protected override void Render(in Note note, Span<float> sound)
    {
        var random = new SoundRandom(note.Seed);
        Span<float> phases = stackalloc float[Voices];
        Span<float> steps = stackalloc float[Voices];
        for (int voice = 0; voice < Voices; voice++)
        {
            // Spreads the voices evenly from -1 to 1, so three get -1, 0 and 1. A single voice is
            // handled apart, because 0 / 0 would make its step NaN.
            float side = Voices == 1 ? 0 : 2f * voice / (Voices - 1) - 1;
            phases[voice] = random.Share();
            steps[voice] = note.Frequency * Sampling.Step * (1 + Detune * (side + .3f * random.Noise()));
        }

        float vibratoRate = 5.1f + random.Share();
        var filter = new StateFilter();
        float level = 0;
        float target = 0;
        float bend = 1;
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % StepsBetweenChanges == 0)
            {
                float now = i * Sampling.Step;
                target = Breath.At(now, note.Seconds);
                // The vibrato grows from nothing to its full depth over the first half second.
                bend = 1 + Vibrato * Math.Min(1, now * 2) * MathF.Sin(MathF.Tau * vibratoRate * now);
                filter.Tune(GetCutOff(note.Frequency, target), .8f);
            }
            // Moves 3 percent of the way to the target per sample, about 62 percent within a block
            // of 32. Without it the loudness would jump at each block.
            level += (target - level) * .03f;

            float sum = 0;
            for (int voice = 0; voice < Voices; voice++)
                sum += Waves.Saw(ref phases[voice], steps[voice] * bend);
            sound[i] = level * filter.Run(sum, FilterKind.LowPass);
        }
    }

    private float GetCutOff(float frequency, float level)
    {
        float cutOff = Brightness.At(Math.Clamp(level, 0, 1));
        // With the range (.9, 9), full loudness at 440 Hz gives 3960 Hz, but at 880 Hz the product
        // 7920 is held to 6500.
        return BrightnessFollowsPitch ? Math.Min(cutOff * frequency, 6500) : cutOff;
    }
}
