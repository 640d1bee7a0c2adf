/*
 * Hands out one LocalDataProperty per key, which reads and writes the preferences itself;
 * existence, deletion and flushing go straight to Preferences.
 */
namespace Velmora;

/// <summary>Saves among the device's preferences.</summary>
public sealed class LocalDataSave : IDataSave
{
    private readonly Dictionary<string, object> _properties = [];

    public bool IsReady => true;

    public IReadOnlyDictionary<string, object> Properties => _properties;

    public IDataProperty<T> GetProperty<T>(string key, T initialValue)
    {
        // The first request fixes type and initial value; another type fails in the cast.
        if (_properties.TryGetValue(key, out var known))
            return (IDataProperty<T>)known;

        var property = new LocalDataProperty<T>(key, initialValue);
        _properties.Add(key, property);
        return property;
    }

    /// <summary>
    /// A key that was requested but never written does not count.
    /// </summary>
    public bool HasProperty(string key) => Preferences.Has(key);

    public void DeleteProperty(string key)
    {
        _properties.Remove(key);
        Preferences.Delete(key);
    }

    public void ClearAllData() => Preferences.DeleteAll();

    public Task FlushAsync()
    {
        Preferences.Save();
        return Task.CompletedTask;
    }
}
