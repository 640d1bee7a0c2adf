using System.Buffers;

namespace Engine;

/// <summary>Values by key in one file. A thread of its own writes it, so that no frame waits for the disk.</summary>
public sealed class PreferenceStore : IDisposable
{
    /// <summary>If the program is killed, no more than this much of the last changes is lost.</summary>
    private static readonly TimeSpan WriteDelay = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(5);

    private readonly string _path;
    private readonly GameLog? _log;
    private readonly Lock _valuesLock = new();
    private readonly Lock _fileLock = new();

    /// <summary>
    /// Held while values change that must reach the disk together. Such changes don't wait for a write that is under
    /// way.
    /// </summary>
    private readonly Lock _togetherLock = new();
    private readonly Dictionary<string, object> _values;
    private readonly Timer _timer;

    /// <summary>What the last write gave to the disk; the next one writes over it.</summary>
    private readonly ArrayBufferWriter<byte> _content = new();
    private int _version;
    private int _savedVersion;
    private bool _isWriteDue;
    private bool _isClosed;

    public PreferenceStore(string path, GameLog? log = null)
    {
        _path = path;
        _log = log;
        _timer = new Timer(_ => Save());
        _values = Load();
    }

    /// <summary>True once nothing changes any more. Values that are set while the game ends are left out.</summary>
    public bool IsFrozen { get; private set; }

    /// <summary>True if the disk didn't take the last changes. They are tried again and again.</summary>
    public bool IsRefused { get; private set; }

    public void Freeze() => IsFrozen = true;

    /// <typeparam name="T">int, float or string.</typeparam>
    public T Get<T>(string key, T otherwise)
        where T : notnull
    {
        object? value;
        lock (_valuesLock)
        {
            value = _values.GetValueOrDefault(key);
            if (value is LongText text)
                value = text.ToString();
        }
        if (value is T typed)
            return typed;
        if (value is not null)
            _log?.Error(
                $"'{key}' is stored as {value.GetType().Name} and read as {typeof(T).Name}: {otherwise} counts."
            );
        return otherwise;
    }

    /// <returns>False if it had the value already.</returns>
    public bool Set(string key, int value) => Put(key, value);

    /// <inheritdoc cref="Set(string,int)"/>
    public bool Set(string key, float value) => Put(key, value);

    /// <inheritdoc cref="Set(string,int)"/>
    public bool Set(string key, string value) => Put(key, value);

    /// <summary>
    /// For a long text that changes again and again: it leaves no garbage. It is read like any other.
    /// </summary>
    /// <inheritdoc cref="Set(string,int)"/>
    public bool SetLong(string key, ReadOnlySpan<char> text)
    {
        lock (_valuesLock)
        {
            var old = _values.GetValueOrDefault(key);
            if (IsFrozen || text.SequenceEqual(CharactersOf(old)) && old is string or LongText)
                return false;

            if (old is not LongText stored)
                _values[key] = stored = new LongText();
            stored.Set(text);
            Changed();
            return true;
        }
    }

    public bool Has(string key)
    {
        lock (_valuesLock)
            return _values.ContainsKey(key);
    }

    /// <returns>All keys with this beginning.</returns>
    public string[] KeysFrom(string beginning)
    {
        lock (_valuesLock)
            return [.. _values.Keys.Where(key => key.StartsWith(beginning, StringComparison.Ordinal))];
    }

    public void Delete(string key)
    {
        lock (_valuesLock)
        {
            if (_values.Remove(key))
                Changed();
        }
    }

    public void DeleteAll()
    {
        lock (_valuesLock)
        {
            if (_values.Count == 0)
                return;
            _values.Clear();
            Changed();
        }
    }

    /// <summary>Keeps a copy of all values as they are now in a file beside their own.</summary>
    public void BackUp(string name)
    {
        var content = new ArrayBufferWriter<byte>();
        lock (_valuesLock)
            PreferenceFormat.Write(_values, content);
        try
        {
            SafeFile.Write($"{_path}.{name}", content.WrittenSpan);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log?.Error($"No copy of the preferences could be kept: {error.Message}");
        }
    }

    /// <summary>
    /// Writes what has changed and returns when it is on the disk; inside <see cref="Together"/> that waits for its
    /// end.
    /// </summary>
    public bool Save()
    {
        if (_togetherLock.IsHeldByCurrentThread)
            return true;

        lock (_fileLock)
        {
            int version;
            lock (_togetherLock)
                lock (_valuesLock)
                {
                    _isWriteDue = false;
                    if (_version == _savedVersion)
                        return true;
                    version = _version;
                    _content.ResetWrittenCount();
                    PreferenceFormat.Write(_values, _content);
                }
            return Write(_content.WrittenSpan, version);
        }
    }

    /// <summary>Makes changes of which the disk gets all or none. Calls may be nested.</summary>
    /// <param name="waits">Whether it returns only when the disk has them.</param>
    public bool Together(Action changes, bool waits = true)
    {
        lock (_togetherLock)
            changes();
        return !waits || Save();
    }

    public void Dispose()
    {
        Save();
        lock (_valuesLock)
            _isClosed = true;
        _timer.Dispose();
    }

    private bool Put(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        lock (_valuesLock)
        {
            if (IsFrozen || _values.TryGetValue(key, out var old) && IsSame(old, value))
                return false;
            _values[key] = value;
            Changed();
            return true;
        }
    }

    private static bool IsSame(object old, object value) =>
        old is LongText text ? value is string other && text.Characters.SequenceEqual(other) : old.Equals(value);

    private static ReadOnlySpan<char> CharactersOf(object? value) =>
        value is LongText text ? text.Characters : (value as string).AsSpan();

    private void Changed()
    {
        _version++;
        WriteAfter(WriteDelay);
    }

    private void WriteAfter(TimeSpan delay)
    {
        if (_isWriteDue || _isClosed)
            return;
        _isWriteDue = true;
        _timer.Change(delay, Timeout.InfiniteTimeSpan);
    }

    private bool Write(ReadOnlySpan<byte> content, int version)
    {
        try
        {
            SafeFile.Write(_path, content);
            _savedVersion = version;
            IsRefused = false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full disk stays full for long: one line is enough.
            if (!IsRefused)
                _log?.Error($"Preferences can't be written, will try again: {error.Message}");
            IsRefused = true;
            lock (_valuesLock)
                WriteAfter(RetryDelay);
            return false;
        }
    }

    private Dictionary<string, object> Load()
    {
        Dictionary<string, object> values = [];
        var (content, problem) = SafeFile.Read(_path, content => PreferenceFormat.TryRead(content, out values));
        if (problem != null)
            _log?.Error(
                content == null
                    ? $"{problem} There is no other copy: preferences start empty."
                    : $"{problem} Preferences come from the last good copy."
            );
        return values;
    }
}
