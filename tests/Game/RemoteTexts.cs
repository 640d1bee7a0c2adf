using Velmora;

namespace Torvik.Tests;

/// <summary>Remote texts that have arrived before the game begins.</summary>
internal sealed class RemoteTexts : Dictionary<string, string>, IRemoteConfig
{
    public bool IsReady => true;

    public event Action? FetchSuccess
    {
        add { }
        remove { }
    }

    public string GetValueForKey(string key) => this.GetValueOrDefault(key, "");
}
