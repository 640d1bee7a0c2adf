/*
 * Builds a seamless stereo loop of noise. Each public Blow adds one filtered band to a buffer that
 * is two seconds longer than the loop, and ToSound folds those extra seconds into the beginning
 * and then sets the level. All bands draw from one generator, so the order of the Blow calls
 * changes the result.
 */
namespace Torvik.Content.Sounds;

/// <summary>Bands of noise that swell a whole number of times in a loop.</summary>
internal sealed class WindLoop
{
    private const float SecondsOfOverlap = 2;
    private readonly int _length;
    private readonly StereoSound _sound;
    private SoundRandom _random;

    public WindLoop(float seconds, int seed)
    {
        _length = Sampling.Count(seconds);
        _sound = new StereoSound(seconds + SecondsOfOverlap);
        _random = new SoundRandom(seed);
    }

    public WindLoop Blow(float frequency, float resonance, float gain, int swells)
    {
        Blow(_sound.Left, frequency, resonance, gain, swells, 0);
        Blow(_sound.Right, frequency, resonance, gain, swells, 1);
        return this;
    }

    /// <summary>
    /// The sound of the whole loop. The part that runs over the end fades in under the beginning, so that nobody hears
    /// where the loop turns.
    /// </summary>
    public StereoSound ToSound(float loudness)
    {
        var loop = new StereoSound(_length, isLoop: true);
        Fold(_sound.Left, loop.Left);
        Fold(_sound.Right, loop.Right);
        loop.Scale(Sampling.FromDecibels(loudness - Loudness.Mean(loop.Left, loop.Right)));
        return loop;
    }

    private void Blow(float[] sound, float frequency, float resonance, float gain, int swells, float lag)
    {
        var filter = new StateFilter();
        float start = _random.Between(0, MathF.Tau);
        float swell = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % 64 == 0)
            {
                // Over _length samples the phase gains swells whole turns, so the overlap swells
                // in step with the beginning it is folded into. A fraction of a turn would break
                // that.
                float phase = MathF.Tau * swells * i / _length + start;
                swell = .65f + .35f * MathF.Sin(phase + lag);
                filter.Tune(frequency * (1 + .25f * MathF.Sin(phase)), resonance);
            }
            sound[i] += gain * swell * filter.Run(_random.Noise(), FilterKind.BandPass);
        }
    }

    private void Fold(float[] from, float[] to)
    {
        int overlap = from.Length - _length;
        from.AsSpan(0, _length).CopyTo(to);
        for (int i = 0; i < overlap; i++)
        {
            // The squares of rise and fall add up to 1, which keeps the power of two unrelated
            // noises even. At i = 0 nearly all comes from from[_length], the sample that follows
            // the loop's last one. The loop must be at least as long as the overlap, or to[i] runs
            // past its end.
            var (rise, fall) = MathF.SinCos((i + .5f) / overlap * MathF.PI / 2);
            to[i] = from[i] * rise + from[_length + i] * fall;
        }
    }
}
