namespace Engine.Desktop;

/// <summary>
/// The device's copies of short clips. Those that have not been played for longest give way when they take too much
/// memory: each copy also holds the clip itself.
/// </summary>
internal sealed unsafe class ClipBuffers(long capacity = 16 << 20)
{
    private sealed class Entry(uint buffer, long bytes)
    {
        public readonly uint Buffer = buffer;
        public readonly long Bytes = bytes;
        public int Voices;
        public long LastUse;
    }

    private readonly Dictionary<AudioClip, Entry> _entries = [];
    private long _bytes;
    private long _uses;

    /// <summary>The clip's buffer, for one more voice.</summary>
    public uint Take(AudioClip clip)
    {
        if (!_entries.TryGetValue(clip, out var entry))
            _entries.Add(clip, entry = Create(clip));

        entry.Voices++;
        entry.LastUse = ++_uses;
        return entry.Buffer;
    }

    public void GiveBack(AudioClip clip)
    {
        _entries[clip].Voices--;
        while (_bytes > capacity && FindOldest() is { } oldest)
            Delete(oldest);
    }

    /// <param name="values">Some or all of the clip's values.</param>
    public static void Fill(uint buffer, AudioClip clip, ReadOnlySpan<short> values)
    {
        int format = clip.Channels == 2 ? OpenAl.Stereo16 : OpenAl.Mono16;
        fixed (short* first = values)
            OpenAl.FillBuffer(buffer, format, first, values.Length * sizeof(short), clip.Hz);
    }

    private Entry Create(AudioClip clip)
    {
        uint buffer;
        OpenAl.CreateBuffers(1, &buffer);
        Fill(buffer, clip, clip.Data);
        int bytes = clip.Data.Length * sizeof(short);
        _bytes += bytes;
        return new Entry(buffer, bytes);
    }

    private AudioClip? FindOldest()
    {
        AudioClip? oldest = null;
        long use = long.MaxValue;
        foreach (var (clip, entry) in _entries)
            if (entry.Voices == 0 && entry.LastUse < use)
                (oldest, use) = (clip, entry.LastUse);
        return oldest;
    }

    private void Delete(AudioClip clip)
    {
        _entries.Remove(clip, out var entry);
        uint buffer = entry!.Buffer;
        OpenAl.DeleteBuffers(1, &buffer);
        _bytes -= entry.Bytes;
    }
}
