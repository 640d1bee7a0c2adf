namespace Kits;

/// <summary>Flute, clarinet or bass: a few overtones, a breath of noise, and a vibrato that comes with time.</summary>
public sealed class WindInstrument(params float[] overtones) : Instrument
{
    public Breath Breath { get; init; } = new(.09f, .6f, .8f, .3f);

    /// <summary>The part of noise in the held tone.</summary>
    public float Air { get; init; }
    public float Vibrato { get; init; }

    public static WindInstrument Flute(float pan = 0) =>
        new(1, .22f, .14f, .07f, .04f)
        {
            Pan = pan,
            Air = .1f,
            Vibrato = .0045f,
        };

    public static WindInstrument Clarinet(float pan = 0) =>
        new(1, .04f, .5f, .05f, .26f, .03f, .12f, .02f, .06f)
        {
            Pan = pan,
            Breath = new Breath(.05f, .5f, .85f, .12f),
            Air = .02f,
            Vibrato = .0015f,
        };

    /// <summary>A bass: low, round and without breath.</summary>
    public static WindInstrument Bass(float pan = 0) =>
        new(1, .28f, .1f) { Pan = pan, Breath = new Breath(.02f, .8f, .6f, .2f) };

    protected override float GetSeconds(in Note note) => note.Seconds + Breath.Release + .05f;

    protected override void Render(in Note note, Span<float> sound)
    {
        var random = new SoundRandom(note.Seed);
        var air = new StateFilter();
        air.Tune(note.Frequency * 2, 2);
        float puff = .5f;
        float shrink = Sampling.GlideFactor(.033f);
        float phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float now = i * Sampling.Step;
            float sway = Math.Clamp((now - .25f) * 2, 0, 1) * MathF.Sin(MathF.Tau * 4.8f * now);
            phase += note.Frequency * Sampling.Step * (1 + Vibrato * sway - .024f * Air * puff);
            phase -= (int)phase;

            float tone = GetTone(phase) * (1 + Vibrato * 26 * sway);
            float noise = Air > 0 ? air.Run(random.Noise(), FilterKind.BandPass) * (Air + 5 * Air * puff) : 0;
            puff *= shrink;
            sound[i] = Breath.At(now, note.Seconds) * (tone + noise);
        }
    }

    /// <summary>
    /// Adds up all overtones from one sine and one cosine. Each overtone follows from the one before it.
    /// </summary>
    private float GetTone(float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        float x = cosine;
        float y = sine;
        float sum = 0;
        foreach (float gain in overtones)
        {
            sum += gain * y;
            (x, y) = (x * cosine - y * sine, x * sine + y * cosine);
        }
        return sum;
    }
}
