/*
 * Keeps named values in four lists, one for each type, as the content of a single saved record.
 * The getters and setters go through Find, which searches a list from its start and adds the entry
 * if the key is missing. Nothing here writes to storage: whoever sets a value must then tell its
 * ISaveContainer through Changed. Initialize has to run before a loaded record is used, because
 * the lookups expect every list and entry to exist.
 */
using Orlith;

namespace Velmora;

/// <summary>Many small values under names, saved together as one record.</summary>
public sealed class SaveContainer
{
    /// <summary>
    /// Set by the first Initialize, so that later accesses to the container skip the scan of the
    /// lists.
    /// </summary>
    private bool _isSound;

    /// <summary>
    /// A key is unique only within its list: SetInt("a", 1) and SetBool("a", true) leave two
    /// entries.
    /// </summary>
    public List<Entry<bool>> Bools { get; set; } = [];
    public List<Entry<int>> Ints { get; set; } = [];
    public List<Entry<float>> Floats { get; set; } = [];
    public List<Entry<string>> Strings { get; set; } = [];

    public sealed class Entry<T>
    {
        [SerializeToJsonAs("k")]
        public string Key { get; set; } = "";

        [SerializeToJsonAs("v")]
        public T Value { get; set; } = default!;
    }

    /// <summary>
    /// Reading a missing key adds an entry with the default, so Has is true for that key
    /// afterwards. The other getters do the same.
    /// </summary>
    public bool GetBool(string key) => Find(Bools, key, false).Value;

    public int GetInt(string key) => Find(Ints, key, 0).Value;

    public float GetFloat(string key) => Find(Floats, key, 0).Value;

    public string GetString(string key) => Find(Strings, key, "").Value;

    public void SetBool(string key, bool value) => Find(Bools, key, value).Value = value;

    public void SetInt(string key, int value) => Find(Ints, key, value).Value = value;

    public void SetFloat(string key, float value) => Find(Floats, key, value).Value = value;

    public void SetString(string key, string value) => Find(Strings, key, value).Value = value;

    public bool Has(string key) =>
        IndexOf(Bools, key) >= 0 || IndexOf(Ints, key) >= 0 || IndexOf(Floats, key) >= 0 || IndexOf(Strings, key) >= 0;

    public void Remove(string key)
    {
        Remove(Bools, key);
        Remove(Ints, key);
        Remove(Floats, key);
        Remove(Strings, key);
    }

    public void Clear()
    {
        Bools.Clear();
        Ints.Clear();
        Floats.Clear();
        Strings.Clear();
    }

    /// <summary>
    /// Removes entries that could never be read: a record that comes from elsewhere may lack lists, entries or their
    /// keys.
    /// </summary>
    internal SaveContainer Initialize()
    {
        if (_isSound)
            return this;

        (Bools, Ints, Floats, Strings) = (Mend(Bools), Mend(Ints), Mend(Floats), Mend(Strings));
        _isSound = true;
        return this;
    }

    private static List<Entry<T>> Mend<T>(List<Entry<T>>? entries)
    {
        // A null list counts as no loss and becomes an empty one. Of five entries, one null and
        // one with an empty key, three stay and two are reported.
        var lost = entries?.RemoveAll(static entry => string.IsNullOrEmpty(entry?.Key)) ?? 0;
        if (lost > 0)
            GameLog.Current.Error($"{lost} saved values have no key and are left out.");
        return entries ?? [];
    }

    /// <summary>Finds an entry, and makes it if there is none.</summary>
    private static Entry<T> Find<T>(List<Entry<T>> entries, string key, T first)
    {
        var index = IndexOf(entries, key);
        if (index >= 0)
            return entries[index];

        var entry = new Entry<T> { Key = key, Value = first };
        entries.Add(entry);
        return entry;
    }

    private static int IndexOf<T>(List<Entry<T>> entries, string key)
    {
        for (var index = 0; index < entries.Count; index++)
        {
            if (entries[index].Key == key)
                return index;
        }
        return -1;
    }

    /// <summary>
    /// Takes out the first match only, which is enough for entries made by Find, as it adds a key
    /// just when the list lacks it.
    /// </summary>
    private static void Remove<T>(List<Entry<T>> entries, string key)
    {
        var index = IndexOf(entries, key);
        if (index >= 0)
            entries.RemoveAt(index);
    }
}
