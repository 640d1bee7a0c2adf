namespace Kits;

/// <summary>Harp, guitar or mandolin: a wave runs along a string and loses its edge on the way.</summary>
public sealed class PluckedString : Instrument
{
    /// <summary>Seconds until a string fades. High strings fade sooner.</summary>
    public float Sustain { get; init; } = 2.8f;

    /// <summary>How hard the string is plucked, from 0 for a finger to 1 for a plectrum.</summary>
    public float Brightness { get; init; } = .7f;

    /// <summary>Seconds until the hand stops the string after the note's end; 0 lets it ring.</summary>
    public float Damping { get; init; }

    /// <summary>How far a second string is out of tune, in Hertz; 0 for a single string.</summary>
    public float Doubling { get; init; }

    protected override float GetSeconds(in Note note) =>
        Damping > 0 ? Math.Min(note.Seconds + Damping, GetFade(note)) : Math.Min(GetFade(note) * 1.1f, 7);

    protected override void Render(in Note note, Span<float> sound)
    {
        AddString(note, note.Frequency, sound);
        if (Doubling > 0)
            AddString(note with { Seed = note.Seed + 1 }, note.Frequency + Doubling, sound);
        if (Damping > 0)
            Damp(note, sound);
        FadeOut(sound);
    }

    private float GetFade(in Note note) => Sustain * Math.Clamp(MathF.Sqrt(330 / note.Frequency), .4f, 1.5f);

    private void AddString(in Note note, float frequency, Span<float> sound)
    {
        // Each turn averages neighbours, which takes the edge off and delays by a part of a sample. An all-pass filter
        // supplies the rest of the wave's exact length.
        float softness = .5f - .42f * Brightness;
        float period = Sampling.Hz / frequency - softness;
        int length = (int)period;
        float rest = period - length;
        if (rest < .1f)
        {
            rest++;
            length--;
        }
        float tuning = (1 - rest) / (1 + rest);
        float loss = MathF.Pow(10, -3 / (frequency * GetFade(note)));

        float[] wave = Pluck(length, note.Seed);
        float last = 0;
        float tuned = 0;
        float before = 0;
        int at = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float soft = loss * ((1 - softness) * wave[at] + softness * last);
            last = wave[at];
            tuned = tuning * (soft - tuned) + before;
            before = soft;
            wave[at] = tuned;
            if (++at == length)
                at = 0;
            sound[i] += tuned;
        }
    }

    /// <summary>
    /// The shape of the string when the finger leaves it: a corner near one end, there and back, and a little
    /// scratching.
    /// </summary>
    private float[] Pluck(int length, int seed)
    {
        var random = new SoundRandom(seed);
        var wave = new float[length];
        float corner = .19f + .03f * random.Share();
        for (int i = 0; i < length; i++)
        {
            float way = 2f * i / length;
            float place = way < 1 ? way : 2 - way;
            float height = place < corner ? place / corner : (1 - place) / (1 - corner);
            wave[i] = (way < 1 ? height : -height) + .06f * Brightness * random.Noise();
        }
        for (int turn = 0; turn < (int)(3 * (1 - Brightness)); turn++)
            Soften(wave);
        Centre(wave);
        return wave;
    }

    private static void Soften(float[] wave)
    {
        float last = wave[^1];
        for (int i = 0; i < wave.Length; i++)
            (last, wave[i]) = (wave[i], .5f * (wave[i] + last));
    }

    private static void Centre(float[] wave)
    {
        float mean = 0;
        foreach (float value in wave)
            mean += value / wave.Length;
        for (int i = 0; i < wave.Length; i++)
            wave[i] -= mean;
    }

    private void Damp(in Note note, Span<float> sound)
    {
        float level = 1;
        float factor = Sampling.FadeFactor(Damping);
        for (int i = Sampling.Count(note.Seconds); i < sound.Length; i++)
            sound[i] *= level *= factor;
    }

    private static void FadeOut(Span<float> sound)
    {
        int count = Math.Min(2000, sound.Length);
        for (int i = 0; i < count; i++)
            sound[^(i + 1)] *= i / (float)count;
    }
}
