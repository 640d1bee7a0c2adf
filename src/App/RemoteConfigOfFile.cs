using Device;
using Velmora;

namespace Torvik.App;

/// <summary>
/// Remote values for a game that begins in any scene. The SDK only fetches them when the game starts with the logo.
/// </summary>
internal sealed class RemoteConfigOfFile : IRemoteConfig
{
    private IReadOnlyDictionary<string, string>? _texts;

    public RemoteConfigOfFile()
    {
        RemoteValueFile.Current.Fetched += Take;
        Fetch();
    }

    public event Action? FetchSuccess;

    public bool IsReady => _texts is not null;

    public string GetValueForKey(string key) => _texts?.GetValueOrDefault(key) ?? "";

    public void Fetch() => RemoteValueFile.Current.Fetch(ignoreCache: true);

    private void Take(IReadOnlyDictionary<string, string> texts)
    {
        _texts = texts;
        FetchSuccess?.Invoke();
    }
}
