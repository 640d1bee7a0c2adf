using Orlith.CloudSave;
using Orlith.Serialization;

namespace Velmora;

/// <summary>
/// Lets one side go on as a whole. Half of one and half of the other would be progress that nobody has made. A value
/// that a side lacks was never changed there.
/// </summary>
internal sealed class CloudMerge
{
    private readonly ICloudSaveService _cloud;
    private readonly SyncRecord _record;
    private readonly SaveMergeSource? _source;
    private readonly Dictionary<string, object> _taken = [];
    private readonly List<string> _dropped = [];

    /// <param name="source">Null when the cloud is as this device left it.</param>
    public CloudMerge(ICloudSaveService cloud, SyncRecord record, SaveMergeSource? source)
    {
        (_cloud, _record, _source) = (cloud, record, source);
        if (source == SaveMergeSource.Local)
            return;

        HashSet<string> keys = [.. cloud.GetAllKeys()];
        foreach (var key in keys)
        {
            if ((source == SaveMergeSource.Cloud || record.TypeOf(key) == null) && TryRead(key, out var value))
                _taken.Add(key, value);
        }
        if (source == SaveMergeSource.Cloud)
            _dropped.AddRange(record.Keys.Where(key => !keys.Contains(key) && !record.IsOfThisStart(key)));
    }

    /// <summary>True if values change that the game may already have read.</summary>
    public bool ChangesDevice =>
        _dropped.Exists(Preferences.Has) || _taken.Any(taken => !IsStored(taken.Key, taken.Value));

    /// <summary>The same, but without the values that each start of the game writes.</summary>
    public bool ChangesProgress =>
        _dropped.Exists(Preferences.Has)
        || _taken.Any(taken => !_record.IsOfThisStart(taken.Key) && !IsStored(taken.Key, taken.Value));

    /// <summary>Takes over the values. Whenever the program is killed, the device has all values of one side.</summary>
    public void Apply()
    {
        if (_source == SaveMergeSource.Cloud && (_record.HasProgress || !_record.WasSynced))
            Preferences.Store.BackUp("before-cloud");
        if (_source == SaveMergeSource.Local)
            KeepCloud();
        Preferences.Together(TakeOver);
        foreach (var key in _record.Keys)
        {
            if (!_taken.ContainsKey(key))
                _record.SendTo(_cloud, key);
        }
    }

    private void TakeOver()
    {
        foreach (var (key, value) in _taken)
        {
            if (!IsStored(key, value))
                DeviceFormat.Write(key, value);
            _record.NoteSame(key, value.GetType());
        }
        foreach (var key in _dropped)
        {
            Preferences.Delete(key);
            _record.Forget(key);
        }
        if (_source == SaveMergeSource.Cloud)
            _record.NoteCloud(_cloud);
    }

    /// <summary>The copy has a file of its own, because the next synchronisation writes over the cloud.</summary>
    private void KeepCloud()
    {
        using var copy = new PreferenceStore(
            Path.Combine(Application.Folders.Persistent, "cloud.before-device"),
            GameLog.Current
        );
        copy.DeleteAll();
        foreach (var key in _cloud.GetAllKeys().ToArray())
        {
            copy.Set(key, Convert.ToBase64String(_cloud.GetBytes(key)));
            _cloud.RemoveKey(key);
        }
    }

    /// <returns>False if the value can't be read; this device's own then stays.</returns>
    private bool TryRead(string key, out object value)
    {
        value = null!;
        try
        {
            var bytes = _cloud.GetBytes(key);
            value = bytes.Length > 0 ? BinarySerializer.Deserialize<object>(bytes)! : null!;
        }
        catch (InvalidDataException error)
        {
            GameLog.Current.Error($"Can't deserialize value for key {key}: {error.Message}");
        }
        return value != null;
    }

    private static bool IsStored(string key, object value) =>
        DeviceFormat.Read(key, value.GetType()) is { } stored
        && BinarySerializer.Serialize(value).AsSpan().SequenceEqual(BinarySerializer.Serialize(stored));
}
