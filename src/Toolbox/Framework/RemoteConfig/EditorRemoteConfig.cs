namespace Velmora;

/// <summary>
/// Remote values that are written into the game itself, to try them out. They are there before the game begins.
/// </summary>
public sealed class EditorRemoteConfig : Dictionary<string, string>, IRemoteConfig
{
    public EditorRemoteConfig() { }

    /// <summary>Takes the values of a list. If it has two for a key, the last one counts.</summary>
    public EditorRemoteConfig(IEnumerable<KeyValuePair<string, string>> texts)
    {
        foreach (var (key, text) in texts)
            this[key] = text;
    }

    public bool IsReady => true;

    public event Action? FetchSuccess;

    public string GetValueForKey(string key) => this.GetValueOrDefault(key, "");

    /// <summary>Tells all listeners that the values have changed.</summary>
    public void Fetch() => FetchSuccess?.Invoke();
}
