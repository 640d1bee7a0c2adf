using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>Recorded or computed sound. Never changes, so games, sources and threads may share it.</summary>
public sealed class AudioClip : ISharedData
{
    /// <summary>
    /// The most values that are kept in memory, some ten seconds in stereo. Longer clips, such as music, stay in their
    /// files.
    /// </summary>
    public const int MostInMemory = 1 << 20;

    private readonly short[] _data = [];
    private readonly SafeFileHandle? _file;
    private readonly long _begin;
    private readonly int _length;

    /// <param name="data">16-bit values; those of the channels follow each other sample by sample.</param>
    /// <param name="seamless">The end leads into the beginning without a click: made to be looped.</param>
    public AudioClip(string name, short[] data, int channels = 1, int hz = 48000, bool seamless = false)
        : this(name, data.Length, channels, hz, seamless) => _data = data;

    /// <summary>A clip that stays in its file, and is read from there while it plays.</summary>
    /// <param name="begin">The byte at which its values begin; they go on to the end of the file.</param>
    public AudioClip(string name, SafeFileHandle file, long begin, int channels, int hz, bool seamless)
        : this(name, (int)((RandomAccess.GetLength(file) - begin) / sizeof(short)), channels, hz, seamless) =>
        (_file, _begin) = (file, begin);

    /// <param name="channels">One or two channels of equal length with values from -1 to 1; what lies beyond is cut off.</param>
    public AudioClip(string name, float[][] channels, int hz = 48000, bool seamless = false)
        : this(name, Interleave(channels), channels.Length, hz, seamless) { }

    private AudioClip(string name, int length, int channels, int hz, bool seamless)
    {
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, "A clip is mono or stereo.");
        if (length == 0 || length % channels != 0)
            throw new ArgumentException("A clip needs at least one value for each channel.", nameof(length));

        Name = name;
        _length = length;
        Channels = channels;
        Hz = hz;
        IsSeamless = seamless;
    }

    public string Name { get; }
    public int Channels { get; }
    public int Hz { get; }
    public bool IsSeamless { get; }

    /// <summary>Length in samples of one channel.</summary>
    public int Samples => _length / Channels;
    public float Seconds => Samples / (float)Hz;

    public bool IsLong => _length > MostInMemory;

    /// <summary>All values, unless they stay in a file.</summary>
    public ReadOnlySpan<short> Data => _data;

    /// <summary>Fills the span with the values from a sample on. A disk that fails leaves silence.</summary>
    public void Read(int sample, Span<short> values)
    {
        var first = sample * Channels;
        if (_file is null)
        {
            _data.AsSpan(first, values.Length).CopyTo(values);
            return;
        }

        var bytes = MemoryMarshal.AsBytes(values);
        var read = 0;
        try
        {
            read = RandomAccess.Read(_file, bytes, _begin + first * (long)sizeof(short));
        }
        catch (IOException) { }
        bytes[read..].Clear();
    }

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
