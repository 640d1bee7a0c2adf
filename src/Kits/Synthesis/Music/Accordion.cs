namespace Kits;

/// <summary>
/// Two reeds a little out of tune with each other, a third an octave higher, and bellows that never press quite evenly.
/// </summary>
public sealed class Accordion : Instrument
{
    private static readonly Breath Bellows = new(.035f, .5f, .82f, .09f);

    /// <summary>Beats a second between the two reeds. The more there are, the more it sounds like a fair.</summary>
    public float Tremolo { get; init; } = 3.2f;
    public float Brightness { get; init; } = 5200;

    protected override float GetSeconds(in Note note) => note.Seconds + Bellows.Release;

    protected override void Render(in Note note, Span<float> sound)
    {
        var random = new SoundRandom(note.Seed);
        float first = random.Share();
        float second = random.Share();
        float octave = random.Share();
        float step = note.Frequency * Sampling.Step;
        float detuned = step + Tremolo * Sampling.Step;
        float sway = random.Between(.8f, 1.6f);

        var box = new StateFilter();
        box.Tune(Math.Min(Brightness, note.Frequency * 14), .7f);
        var nose = new StateFilter();
        nose.Tune(1150, 1.4f);
        var click = new StateFilter();
        click.Tune(2200, 1.2f);
        float keyNoise = .25f;
        for (int i = 0; i < sound.Length; i++)
        {
            float now = i * Sampling.Step;
            float reeds =
                Waves.Pulse(ref first, step, .32f)
                + .85f * Waves.Pulse(ref second, detuned, .3f)
                + .28f * Waves.Pulse(ref octave, 2 * step, .4f);
            float level = Bellows.At(now, note.Seconds) * (1 + .06f * MathF.Sin(MathF.Tau * sway * now));
            float soft = box.Run(reeds, FilterKind.LowPass);
            float key = keyNoise * click.Run(random.Noise(), FilterKind.BandPass);
            keyNoise *= .996f;
            sound[i] = .35f * level * (soft + .8f * nose.Run(soft, FilterKind.BandPass)) + key * .2f;
        }
    }
}
