/*
 * Splits a sound into low, band and high parts around one frequency, sample by sample. Tune turns
 * frequency and resonance into coefficients, and Run applies them to two remembered values, so
 * Tune must come before the first Run. Tune leaves those values alone, so the frequency can change
 * in mid-sound. Apply does both for a whole span.
 */
namespace Kits;

/// <summary>A resonant filter that stays stable while its frequency moves. One run gives all three outputs.</summary>
public struct StateFilter
{
    private float _first;
    private float _second;
    private float _damping;
    private float _a1;
    private float _a2;
    private float _a3;

    public float Low { get; private set; }
    public float Band { get; private set; }
    public float High { get; private set; }

    /// <param name="resonance">How strongly the filter's frequency itself rings. .7 is neutral.</param>
    public void Tune(float frequency, float resonance)
    {
        // The cap is 21600 Hz, as the tangent would grow without bound towards 24000.
        float g = MathF.Tan(MathF.PI * Math.Min(frequency, Sampling.Hz * .45f) / Sampling.Hz);
        _damping = 1 / resonance;
        _a1 = 1 / (1 + g * (g + _damping));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    public void Run(float input)
    {
        float rest = input - _second;
        float band = _a1 * _first + _a2 * rest;
        float low = _second + _a2 * _first + _a3 * rest;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        Low = low;
        // Scaled so that the tuned frequency passes at its own strength whatever the resonance.
        Band = band * _damping;
        High = input - Band - low;
    }

    public float Run(float input, FilterKind kind)
    {
        Run(input);
        return kind switch
        {
            FilterKind.LowPass => Low,
            FilterKind.BandPass => Band,
            _ => High,
        };
    }

    public static void Apply(Span<float> sound, FilterKind kind, float frequency, float resonance = .7f)
    {
        var filter = new StateFilter();
        filter.Tune(frequency, resonance);
        for (int i = 0; i < sound.Length; i++)
            sound[i] = filter.Run(sound[i], kind);
    }
}
