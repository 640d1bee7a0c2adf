namespace Engine;

/// <summary>Recorded or computed sound. Never changes, so games, sources and threads may share it.</summary>
public sealed class AudioClip : ISharedData
{
    private readonly short[] _data;

    /// <param name="data">16-bit values; those of the channels follow each other sample by sample.</param>
    /// <param name="seamless">The end leads into the beginning without a click: made to be looped.</param>
    public AudioClip(string name, short[] data, int channels = 1, int hz = 48000, bool seamless = false)
    {
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, "A clip is mono or stereo.");
        if (data.Length == 0 || data.Length % channels != 0)
            throw new ArgumentException("A clip needs at least one value for each channel.", nameof(data));

        Name = name;
        _data = data;
        Channels = channels;
        Hz = hz;
        IsSeamless = seamless;
    }

    /// <param name="channels">One or two channels of equal length with values from -1 to 1; what lies beyond is cut off.</param>
    public AudioClip(string name, float[][] channels, int hz = 48000, bool seamless = false)
        : this(name, Interleave(channels), channels.Length, hz, seamless) { }

    public string Name { get; }
    public int Channels { get; }
    public int Hz { get; }
    public bool IsSeamless { get; }

    /// <summary>Length in samples of one channel.</summary>
    public int Samples => _data.Length / Channels;
    public float Seconds => Samples / (float)Hz;
    public ReadOnlySpan<short> Data => _data;

    public override string ToString() => Name;

    private static short[] Interleave(float[][] channels)
    {
        var data = new short[channels.Length * channels[0].Length];
        for (int channel = 0; channel < channels.Length; channel++)
        {
            var values = channels[channel];
            for (int i = 0; i < values.Length; i++)
                data[i * channels.Length + channel] = (short)
                    Math.Clamp(MathF.Round(values[i] * short.MaxValue), short.MinValue, short.MaxValue);
        }
        return data;
    }
}
