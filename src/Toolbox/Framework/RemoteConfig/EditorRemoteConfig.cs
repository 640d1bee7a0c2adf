namespace Velmora;

/// <summary>
/// Remote values that are written into the game itself, to try them out. They are there before the game begins.
/// </summary>
public sealed class EditorRemoteConfig : Dictionary<string, string>, IRemoteConfig
{
    public EditorRemoteConfig() { }

    public EditorRemoteConfig(IEnumerable<KeyValuePair<string, string>> texts)
        : base(texts) { }

    public bool IsReady => true;

    public event Action? FetchSuccess;

    public string GetValueForKey(string key) => this.GetValueOrDefault(key, "");

    /// <summary>Tells all listeners that the values have changed.</summary>
    public void Fetch() => FetchSuccess?.Invoke();
}
