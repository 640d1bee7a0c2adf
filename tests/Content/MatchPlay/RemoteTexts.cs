using Velmora;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>Remote values as a server would have sent them before the start.</summary>
internal sealed class RemoteTexts(IReadOnlyDictionary<string, string> texts) : IRemoteConfig
{
    public bool IsReady => true;

    public event Action? FetchSuccess
    {
        add { }
        remove { }
    }

    public string GetValueForKey(string key) => texts.GetValueOrDefault(key, "");
}
