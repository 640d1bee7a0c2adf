namespace Kits;

/// <summary>Plays a few variants of one struck sound in turn. The note's pitch doesn't matter.</summary>
/// <param name="strike">Makes the sound for a seed.</param>
public sealed class Drum(Func<int, float[]> strike, int siblings = 3) : Instrument
{
    private readonly Lazy<float[]>[] _sounds =
    [
        .. Enumerable.Range(0, siblings).Select(seed => new Lazy<float[]>(() => strike(seed))),
    ];

    protected override float GetSeconds(in Note note) => (Choose(note).Length + 1) * Sampling.Step;

    protected override void Render(in Note note, Span<float> sound) => Choose(note).CopyTo(sound);

    private float[] Choose(in Note note) => _sounds[note.Seed % _sounds.Length].Value;
}
