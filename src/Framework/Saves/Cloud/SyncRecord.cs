using Orlith;
using Orlith.Serialization;

namespace Velmora;

/// <summary>
/// What this device remembers of the cloud between runs: the values that belong there, which of them have changed since,
/// and what the cloud held last.
/// </summary>
internal sealed class SyncRecord
{
    private const string SyncedFlagKey = "__csb_synced";
    private const string ValuesKey = "__csb_values";
    private const string ProgressKey = "__csb_progress";
    private const string CloudKey = "__csb_cloud";
    private const string SentCloudKey = "__csb_sent_cloud";

    private readonly Dictionary<string, Entry> _entries = [];
    private readonly HashSet<string> _sending = [];
    private bool _isSaveDue;

    public SyncRecord()
    {
        foreach (var entry in DeviceFormat.Read<List<Entry>>(ValuesKey, []))
            _entries[entry.Key] = entry;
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

    /// <summary>The player has achieved something that the cloud does not know.</summary>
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

    public bool WasSynced => Preferences.GetString(SyncedFlagKey) == "1";

    /// <summary>Whether the cloud is as this device left it.</summary>
    public bool IsKnown(string cloud) =>
        cloud == Preferences.GetString(CloudKey) || cloud == Preferences.GetString(SentCloudKey);

    public Type? TypeOf(string key) =>
        _entries.TryGetValue(key, out var entry) ? BinaryTypeNames.Find(entry.TypeName) : null;

    /// <param name="isProgress">False for what the start of the game itself writes.</param>
    public void NoteChange(string key, Type type, bool isProgress)
    {
        HasProgress |= isProgress;
        _sending.Remove(key);
        if (!_entries.TryGetValue(key, out var entry) || !entry.IsChanged)
            Set(key, type, isChanged: true);
    }

    public void NoteSame(string key, Type type)
    {
        if (!_entries.TryGetValue(key, out var entry) || entry.IsChanged)
            Set(key, type, isChanged: false);
    }

    /// <summary>
    /// Before values are sent. A kill before the answer leaves both pictures of the cloud, and either is this device's own.
    /// </summary>
    public void BeginSending(string cloud)
    {
        Preferences.SetString(SentCloudKey, cloud);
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
        Preferences.SetString(SyncedFlagKey, "1");
        Preferences.SetString(CloudKey, Preferences.GetString(SentCloudKey));
        HasProgress &= HasChanges;
        Save();
        Preferences.Save();
    }

    public void Clear()
    {
        _entries.Clear();
        _sending.Clear();
        HasProgress = false;
    }

    private void Set(string key, Type type, bool isChanged)
    {
        if (BinaryTypeNames.Find(BinaryTypeNames.Of(type)) == null)
            GameLog.Current.Error($"'{key}' stays on this device: the cloud takes no {type}.");
        _entries[key] = new Entry
        {
            Key = key,
            TypeName = BinaryTypeNames.Of(type),
            IsChanged = isChanged,
        };
        if (!_isSaveDue)
            SaveSoon().Forget();
    }

    /// <summary>A place that is entered changes many values in one frame.</summary>
    private async Task SaveSoon()
    {
        _isSaveDue = true;
        await Frames.Next();
        if (_isSaveDue)
            Save();
    }

    private void Save()
    {
        _isSaveDue = false;
        DeviceFormat.Write(ValuesKey, _entries.Values.ToList());
    }
}
