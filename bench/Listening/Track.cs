/*
 * Cuts, measures and saves stereo sound held as one array of floats. The constructor splits the
 * samples into left and right once for the measurements, while Cut and Save work on the joined
 * array. FindLoudest and the shares of energy listen to the left side only.
 */
using Kits;

namespace Bench.Listening;

/// <summary>Recorded sound, with the samples for left and right in turn.</summary>
internal sealed class Track(float[] samples)
{
    private const float Silence = -70;

    private readonly float[] _left = [.. samples.Where(static (_, i) => i % 2 == 0)];
    private readonly float[] _right = [.. samples.Where(static (_, i) => i % 2 == 1)];

    public bool IsSilent => Loudness.Loudest(.4f, _left, _right) < Silence;

    /// <summary>
    /// Doubling after the rounding keeps both ends on a whole pair, otherwise left and right would
    /// change places. The end is capped at the length, but the beginning must lie within the sound.
    /// </summary>
    public Track Cut(double from, double to) =>
        new(samples[(2 * (int)(from * Sampling.Hz))..Math.Min(samples.Length, 2 * (int)(to * Sampling.Hz))]);

    /// <summary>The second at which the loudest .4 seconds begin.</summary>
    public double FindLoudest()
    {
        const int Step = Sampling.Hz / 10;
        const int Steps = 4;

        var energy = _left.Chunk(Step).Select(static part => part.Sum(static value => value * value)).ToArray();
        // A sound shorter than .4 seconds still gets one start, with a shorter window. Of equal
        // windows the first wins. Start 12 means 1.2 seconds.
        var best = Enumerable
            .Range(0, Math.Max(1, energy.Length - Steps))
            .MaxBy(i => energy.AsSpan(i).Slice(0, Math.Min(Steps, energy.Length - i)).ToArray().Sum());
        return best * Step / (double)Sampling.Hz;
    }

    /// <summary>Levels in decibels, and the parts of the energy below 200 and above 4000 Hertz.</summary>
    public override string ToString()
    {
        var mean = Loudness.Mean(_left, _right);
        var loud = Loudness.Loudest(3, _left, _right);
        var loudest = Loudness.Loudest(.4f, _left, _right);
        // Full scale is 0 and half of it about -6. Max throws on an empty track.
        var peak = 20 * MathF.Log10(samples.Max(MathF.Abs));
        var low = GetShare(FilterKind.LowPass, 200);
        var high = GetShare(FilterKind.HighPass, 4000);
        return $"{mean, 6:0.0} {loud, 9:0.0} {loudest, 9:0.0} {peak, 7:0.0} {low, 7:0%} {high, 7:0%}";
    }

    /// <summary>Writes a wave file that any player can play.</summary>
    public void Save(string path)
    {
        const int BytesOfFrame = 4;
        // The size field leaves out the first 8 of the 44 header bytes.
        const int BytesOfHeader = 36;

        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(BytesOfHeader + samples.Length * sizeof(short));
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Sampling.Hz);
        file.Write(Sampling.Hz * BytesOfFrame);
        file.Write((short)BytesOfFrame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(samples.Length * sizeof(short));
        // Samples beyond full scale are held at the limit, because the cast alone could wrap them
        // round.
        foreach (var sample in samples)
            file.Write((short)Math.Clamp(sample * short.MaxValue, short.MinValue, short.MaxValue));
    }

    private float GetShare(FilterKind kind, float frequency)
    {
        // The filter works in place, so it gets a copy. The tiny addend keeps silence from
        // dividing by zero.
        float[] part = [.. _left];
        StateFilter.Apply(part, kind, frequency);
        return part.Sum(static value => value * value) / (_left.Sum(static value => value * value) + 1e-9f);
    }
}
