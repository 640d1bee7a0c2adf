namespace Velmora;

/// <summary>Remote texts that are written down, to try a value out. They are there before the game begins.</summary>
public sealed class EditorRemoteConfig : Dictionary<string, string>, IRemoteConfig
{
    public EditorRemoteConfig() { }

    public EditorRemoteConfig(IEnumerable<KeyValuePair<string, string>> texts)
        : base(texts) { }

    public bool IsReady => true;

    public event Action? FetchSuccess;

    public string GetValueForKey(string key) => this.GetValueOrDefault(key, "");

    /// <summary>Tells all listeners that the texts have changed.</summary>
    public void Fetch() => FetchSuccess?.Invoke();
}
