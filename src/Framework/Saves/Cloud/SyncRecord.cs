using System.Security.Cryptography;
using System.Text;
using Orlith;
using Orlith.CloudSave;
using Orlith.Serialization;

namespace Velmora;

/// <summary>
/// What this device remembers of the cloud between runs: the values that belong there, those that have changed since,
/// and what the cloud held last.
/// </summary>
internal sealed class SyncRecord
{
    private const string SyncedFlagKey = "__csb_synced";
    private const string ValuesKey = "__csb_values";

    /// <summary>
    /// Stands before the key of each value that is new to the list. The list is long and is written a frame later. If
    /// the program is killed meanwhile, these keys are still there.
    /// </summary>
    private const string FreshKey = "__csb_fresh ";

    private const string ProgressKey = "__csb_progress";
    private const string CloudKey = "__csb_cloud";
    private const string SentCloudKey = "__csb_sent_cloud";
    private const string EarlierCloudKey = "__csb_earlier_cloud";
    private const string StartedOverKey = "__csb_started_over";

    private readonly Dictionary<string, Entry> _entries = [];
    private readonly List<string> _fresh = [];
    private readonly HashSet<string> _sending = [];
    private readonly HashSet<string> _ofThisStart = [];
    private bool _isSaveDue;

    public SyncRecord()
    {
        foreach (var entry in DeviceFormat.Read<List<Entry>>(ValuesKey, []))
            _entries[entry.Key] = entry;
        TakeInFresh();
        HasProgress = Preferences.GetBool(ProgressKey);
    }

    public sealed class Entry
    {
        public string Key { get; set; } = "";

        [SerializeToJsonAs("type")]
        public string TypeName { get; set; } = "";

        public bool IsChanged { get; set; }
    }

    public IReadOnlyCollection<string> Keys => _entries.Keys;

    public IEnumerable<string> ChangedKeys =>
        _entries.Values.Where(entry => entry.IsChanged).Select(entry => entry.Key);

    public bool HasChanges => _entries.Values.Any(entry => entry.IsChanged);

    /// <summary>True if the player has achieved something that the cloud does not know.</summary>
    public bool HasProgress
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            Preferences.SetBool(ProgressKey, value);
        }
    }

    /// <summary>
    /// True if everything was deleted while the cloud was away. The values that it still holds must not come back.
    /// </summary>
    public bool HasStartedOver
    {
        get => Preferences.GetBool(StartedOverKey);
        set => Preferences.SetBool(StartedOverKey, value);
    }

    public bool WasSynced => Preferences.GetString(SyncedFlagKey) == "1";

    /// <summary>Whether the cloud is as this device left it.</summary>
    public bool IsKnown(ICloudSaveService cloud)
    {
        var text = Describe(cloud);
        return text == Preferences.GetString(CloudKey) || text == Preferences.GetString(SentCloudKey);
    }

    /// <summary>
    /// Whether the cloud is as before this device wrote to it. A damaged cloud goes back to its last good copy.
    /// </summary>
    public bool HasFallenBack(ICloudSaveService cloud) => Describe(cloud) == Preferences.GetString(EarlierCloudKey);

    /// <summary>Whether the start of this run has written the value, as its own bookkeeping.</summary>
    public bool IsOfThisStart(string key) => _ofThisStart.Contains(key);

    public Type? TypeOf(string key) =>
        _entries.TryGetValue(key, out var entry) ? BinaryTypeNames.Find(entry.TypeName) : null;

    /// <param name="isProgress">False for what the start of the game itself writes.</param>
    public void NoteChange(string key, Type type, bool isProgress)
    {
        HasProgress |= isProgress;
        if (!isProgress)
            _ofThisStart.Add(key);
        _sending.Remove(key);
        if (!_entries.TryGetValue(key, out var entry) || !entry.IsChanged)
            Set(key, type, isChanged: true);
    }

    public void NoteSame(string key, Type type)
    {
        if (!_entries.TryGetValue(key, out var entry) || entry.IsChanged)
            Set(key, type, isChanged: false);
    }

    public void Forget(string key)
    {
        _entries.Remove(key);
        _sending.Remove(key);
        _isSaveDue = true;
    }

    /// <summary>Call it when the values of the cloud have been taken over.</summary>
    public void NoteCloud(ICloudSaveService cloud)
    {
        Preferences.SetString(CloudKey, Describe(cloud));
        Agree();
    }

    /// <summary>
    /// Puts the value into what the cloud gets with the next synchronisation, or removes it there if it is gone.
    /// </summary>
    public void SendTo(ICloudSaveService cloud, string key)
    {
        if (!Preferences.Has(key))
            cloud.RemoveKey(key);
        else if (TypeOf(key) is { } type && DeviceFormat.Read(key, type) is { } value)
            cloud.SetBytes(key, BinarySerializer.Serialize(value));
    }

    /// <summary>
    /// Call it before values are sent. If the program is killed before the answer, both states of the cloud are
    /// remembered, and either counts as this device's own.
    /// </summary>
    public void BeginSending(ICloudSaveService cloud)
    {
        Preferences.SetString(SentCloudKey, Describe(cloud));
        Save();
        Preferences.Save();
        _sending.Clear();
        _sending.UnionWith(ChangedKeys);
    }

    public void EndSending()
    {
        foreach (var key in _sending)
            _entries[key].IsChanged = false;
        _sending.Clear();
        Preferences.SetString(EarlierCloudKey, Preferences.GetString(CloudKey));
        Preferences.SetString(CloudKey, Preferences.GetString(SentCloudKey));
        HasStartedOver = false;
        Agree();
        Preferences.Save();
    }

    public void Clear()
    {
        _entries.Clear();
        _fresh.Clear();
        _sending.Clear();
        HasProgress = false;
    }

    /// <summary>
    /// Writes the record. This has to happen before the preferences are written: a value that is not on record never
    /// reaches the cloud.
    /// </summary>
    public void Save()
    {
        if (!_isSaveDue)
            return;

        _isSaveDue = false;
        DeviceFormat.Write(ValuesKey, _entries.Values.ToList());
        foreach (var key in _fresh)
            Preferences.Delete(key);
        _fresh.Clear();
    }

    private void TakeInFresh()
    {
        _fresh.AddRange(Preferences.Store.KeysFrom(FreshKey));
        foreach (var fresh in _fresh)
        {
            var key = fresh[FreshKey.Length..];
            _entries.TryAdd(
                key,
                new Entry
                {
                    Key = key,
                    TypeName = Preferences.GetString(fresh),
                    IsChanged = true,
                }
            );
        }
        _isSaveDue = _fresh.Count > 0;
        Save();
    }

    private void Agree()
    {
        Preferences.SetString(SyncedFlagKey, "1");
        HasProgress &= HasChanges;
        _isSaveDue = true;
        Save();
    }

    private void Set(string key, Type type, bool isChanged)
    {
        if (BinaryTypeNames.Find(BinaryTypeNames.Of(type)) == null)
            GameLog.Current.Error($"'{key}' stays on this device: the cloud takes no {type}.");
        if (!_entries.ContainsKey(key))
        {
            _fresh.Add(FreshKey + key);
            Preferences.SetString(FreshKey + key, BinaryTypeNames.Of(type));
        }
        _entries[key] = new Entry
        {
            Key = key,
            TypeName = BinaryTypeNames.Of(type),
            IsChanged = isChanged,
        };
        if (!_isSaveDue)
            SaveSoon().Forget();
    }

    /// <summary>Saves a frame later, because the entry to a place changes many values in one frame.</summary>
    private async Task SaveSoon()
    {
        _isSaveDue = true;
        await Frames.Next();
        Save();
    }

    /// <summary>A text that is the same for the same values, whichever device wrote them.</summary>
    private static string Describe(ICloudSaveService cloud)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var key in cloud.GetAllKeys().Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(key));
            hash.AppendData(cloud.GetBytes(key));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
