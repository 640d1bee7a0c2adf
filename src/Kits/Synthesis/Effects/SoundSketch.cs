namespace Kits;

/// <summary>
/// A short sound that is put together from layers. All times are seconds and all frequencies Hertz. The same seed gives
/// the same sound, and another seed gives a variant of it.
/// </summary>
public sealed class SoundSketch
{
    private const int TuneEvery = 16;

    // A band-pass lets little noise through. This makes it about as loud as the other filters.
    private const float BandGain = 1.6f;

    private readonly float[] _sound;
    private SoundRandom _random;

    public SoundSketch(float seconds, int seed)
    {
        _sound = new float[Sampling.Count(seconds)];
        _random = new SoundRandom(seed);
    }

    /// <summary>A factor near 1 by which this variant differs from the others.</summary>
    public float Vary(float share) => _random.Between(1 - share, 1 + share);

    public float Between(float low, float high) => _random.Between(low, high);

    public int Choose(int count) => _random.Below(count);

    /// <summary>Noise that is struck and fades: dust, breath, cloth, crumbling.</summary>
    /// <param name="frequency">The frequency of the filter; it glides while the noise fades.</param>
    /// <param name="flutter">How torn the noise is, from 0 for even to 1.</param>
    public SoundSketch Noise(
        float gain,
        FilterKind kind,
        Glide frequency,
        float fade,
        float attack = .0005f,
        float resonance = .7f,
        float at = 0,
        float flutter = 0
    )
    {
        var sound = GetStretch(at, attack + fade * 1.15f);
        var random = new SoundRandom(_random.NextSeed());
        var envelope = new Fade(attack, fade);
        var filter = new StateFilter();
        float level = kind == FilterKind.BandPass ? gain * BandGain : gain;
        float torn = 1;
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % TuneEvery == 0)
                filter.Tune(frequency.At(i / (float)sound.Length), resonance);
            if (flutter > 0 && i % 97 == 0)
                torn = 1 - flutter * random.Share();
            sound[i] += level * torn * envelope.Next() * filter.Run(random.Noise(), kind);
        }
        return this;
    }

    /// <summary>Noise that comes and goes: something passes by. The frequency is highest where it is loudest.</summary>
    public SoundSketch Swish(float gain, Glide frequency, float seconds, float resonance = 3, float at = 0)
    {
        var sound = GetStretch(at, seconds);
        var random = new SoundRandom(_random.NextSeed());
        var filter = new StateFilter();
        float bell = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % TuneEvery == 0)
            {
                bell = MathF.Sin(MathF.PI * MathF.Pow(i / (float)sound.Length, .8f));
                filter.Tune(frequency.At(MathF.Pow(bell, 1.5f)), resonance);
            }
            sound[i] += gain * BandGain * bell * bell * filter.Run(random.Noise(), FilterKind.BandPass);
        }
        return this;
    }

    /// <summary>A pure tone that is struck and fades.</summary>
    /// <param name="glide">The time constant with which the frequency reaches its second value.</param>
    public SoundSketch Tone(
        float gain,
        Glide frequency,
        float fade,
        float glide = .03f,
        float attack = .002f,
        float at = 0
    )
    {
        var sound = GetStretch(at, attack + fade * 1.15f);
        var envelope = new Fade(attack, fade);
        float step = frequency.To * Sampling.Step;
        float extra = (frequency.From - frequency.To) * Sampling.Step;
        float shrink = Sampling.GlideFactor(glide);
        float phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            phase += step + extra;
            phase -= (int)phase;
            extra *= shrink;
            sound[i] += gain * envelope.Next() * MathF.Sin(phase * MathF.Tau);
        }
        return this;
    }

    /// <summary>A bell: a tone whose overtones fade long before it.</summary>
    /// <param name="ratio">Frequency of the overtones' source: whole numbers sound like music boxes, others like metal.</param>
    /// <param name="brightness">The strength of the overtones at the start.</param>
    public SoundSketch Bell(
        float gain,
        float frequency,
        float fade,
        float at = 0,
        float ratio = 3.5f,
        float brightness = 1.6f
    )
    {
        var sound = GetStretch(at, .002f + fade * 1.15f);
        var envelope = new Fade(.002f, fade);
        float step = frequency * Sampling.Step;
        float shrink = Sampling.GlideFactor(fade * .16f);
        float phase = 0;
        float other = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            phase += step;
            phase -= (int)phase;
            other += step * ratio;
            other -= (int)other;
            float bend = brightness * MathF.Sin(other * MathF.Tau);
            brightness *= shrink;
            sound[i] += gain * envelope.Next() * MathF.Sin(phase * MathF.Tau + bend);
        }
        return this;
    }

    /// <summary>Something solid is struck and rings.</summary>
    /// <param name="softness">Seconds that the blow takes. It is short for hard things.</param>
    /// <param name="scatter">How far the overtones stray from the table, so that no two things sound the same.</param>
    public SoundSketch Strike(
        float gain,
        Resonance thing,
        float frequency,
        float at = 0,
        float softness = .0005f,
        float scatter = .04f
    )
    {
        foreach (var (ratio, fade, share) in thing.Overtones)
        {
            float strayed = frequency * ratio * (1 + scatter * _random.Noise());
            float length = fade * (1 + 2 * scatter * _random.Noise());
            float loudness = gain * share * (1 + .3f * _random.Noise());
            if (strayed < Sampling.Hz * .45f)
                Ring(loudness, strayed, length, softness, at);
        }
        return this;
    }

    /// <summary>Many little stones fall, thickest at the start.</summary>
    public SoundSketch Rubble(float gain, int stones, Glide frequency, float seconds, float at = 0)
    {
        for (int i = 0; i < stones; i++)
        {
            float when = _random.Share();
            float stone = frequency.At(_random.Share());
            float size = _random.Share();
            float loudness = gain * (1 - .75f * when) * size * size * MathF.Sqrt(frequency.From / stone);
            Pebble(loudness, stone, at + seconds * when * when);
        }
        return this;
    }

    /// <summary>Puts another sketch on top.</summary>
    public SoundSketch Add(SoundSketch other, float gain = 1, float at = 0)
    {
        var sound = GetStretch(at, other._sound.Length * Sampling.Step);
        for (int i = 0; i < sound.Length; i++)
            sound[i] += gain * other._sound[i];
        return this;
    }

    public SoundSketch Add(ReadOnlySpan<float> other, float gain = 1, float at = 0)
    {
        var sound = GetStretch(at, (other.Length + 1) * Sampling.Step);
        for (int i = 0; i < Math.Min(sound.Length, other.Length); i++)
            sound[i] += gain * other[i];
        return this;
    }

    public SoundSketch Filter(FilterKind kind, float frequency, float resonance = .7f)
    {
        StateFilter.Apply(_sound, kind, frequency, resonance);
        return this;
    }

    /// <summary>Presses the sound against its limit, which makes it denser and rougher.</summary>
    public SoundSketch Drive(float amount)
    {
        float scale = 1 / MathF.Tanh(amount);
        for (int i = 0; i < _sound.Length; i++)
            _sound[i] = MathF.Tanh(_sound[i] * amount) * scale;
        return this;
    }

    /// <summary>Cuts the silent end off, and gives the loudest tenth of a second a certain loudness.</summary>
    /// <param name="lowest">Lower frequencies are removed, because they would only make the sound quieter.</param>
    public float[] Finish(float loudness, float lowest = 30)
    {
        StateFilter.Apply(_sound, FilterKind.HighPass, lowest);
        var sound = _sound[..GetAudibleLength()];
        float gain = Sampling.FromDecibels(loudness - Loudness.Loudest(.1f, sound));
        int fadeOut = Math.Min(sound.Length, Sampling.Hz / 80);
        for (int i = 0; i < sound.Length; i++)
        {
            float left = Math.Min(1, (sound.Length - 1 - i) / (float)fadeOut);
            sound[i] = Round(sound[i] * gain * left);
        }
        return sound;
    }

    private Span<float> GetStretch(float at, float seconds)
    {
        int start = Math.Min(Sampling.Count(at), _sound.Length);
        int count = Math.Min(Sampling.Count(seconds), _sound.Length - start);
        return _sound.AsSpan(start, count);
    }

    /// <summary>Adds one overtone, as a point that runs round a shrinking circle.</summary>
    private void Ring(float gain, float frequency, float fade, float softness, float at)
    {
        var sound = GetStretch(at, fade * 1.15f);
        float angle = MathF.Tau * frequency * Sampling.Step;
        float shrink = Sampling.FadeFactor(fade);
        float cosine = shrink * MathF.Cos(angle);
        float sine = shrink * MathF.Sin(angle);
        float x = 0;
        float y = gain;
        int rise = Sampling.Count(softness) + 1;
        for (int i = 0; i < sound.Length; i++)
        {
            (x, y) = (cosine * x + sine * y, cosine * y - sine * x);
            sound[i] += i < rise ? x * i / rise : x;
        }
    }

    private void Pebble(float gain, float frequency, float at)
    {
        Ring(gain, frequency, _random.Between(.012f, .045f), .0004f, at);
        Ring(gain * .6f, frequency * 1.71f, .018f, .0004f, at);
        Ring(gain * .4f, frequency * 2.63f, .012f, .0004f, at);
        Noise(gain * .7f, FilterKind.BandPass, (frequency * 2.2f, frequency * 1.6f), .014f, .0003f, 1.2f, at);
    }

    private int GetAudibleLength()
    {
        float peak = 0;
        foreach (float value in _sound)
            peak = Math.Max(peak, Math.Abs(value));
        int length = _sound.Length;
        while (length > 480 && Math.Abs(_sound[length - 1]) < peak * .0015f)
            length--;
        return length;
    }

    /// <summary>Leaves quiet parts alone and bends peaks so that they stay below full scale.</summary>
    private static float Round(float value)
    {
        const float straight = .6f;
        const float room = .29f;
        float size = Math.Abs(value);
        return size <= straight ? value : MathF.Sign(value) * (straight + room * MathF.Tanh((size - straight) / room));
    }
}
