namespace Kits;

/// <summary>Kalimba, celesta or music box: small tuned things that are struck.</summary>
public sealed class ChimeInstrument : Instrument
{
    public float Seconds { get; init; } = 1.6f;

    /// <summary>The strength of the overtones at the start. <see cref="Ratio"/> says where they lie.</summary>
    public float Brightness { get; init; } = .5f;
    public float Ratio { get; init; } = 2;

    /// <summary>The strength of a short high ring that makes the difference between wood and metal.</summary>
    public float Ping { get; init; } = .25f;

    public static ChimeInstrument Kalimba(float pan = 0) => new() { Pan = pan };

    public static ChimeInstrument Celesta(float pan = 0) =>
        new()
        {
            Pan = pan,
            Seconds = 1.9f,
            Brightness = .9f,
            Ratio = 4,
            Ping = .12f,
        };

    protected override float GetSeconds(in Note note) => GetFade(note) * 1.15f;

    protected override void Render(in Note note, Span<float> sound)
    {
        var envelope = new Fade(.003f, GetFade(note));
        float shrink = Sampling.GlideFactor(.11f);
        float ringShrink = Sampling.GlideFactor(.07f);
        float bright = Brightness;
        float ping = Ping;
        float phase = 0;
        float ring = 0;
        float step = note.Frequency * Sampling.Step;
        for (int i = 0; i < sound.Length; i++)
        {
            phase += step;
            phase -= (int)phase;
            ring += step * 5.4f;
            ring -= (int)ring;
            float angle = phase * MathF.Tau;
            float tone = MathF.Sin(angle + bright * MathF.Sin(Ratio * angle)) + ping * MathF.Sin(ring * MathF.Tau);
            bright *= shrink;
            ping *= ringShrink;
            sound[i] = envelope.Next() * tone;
        }
    }

    private float GetFade(in Note note) => Seconds * Math.Clamp(MathF.Sqrt(520 / note.Frequency), .5f, 1.4f);
}
