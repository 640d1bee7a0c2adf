using Velmora;

namespace Torvik.Content;

/// <summary>A remote configuration that says one thing.</summary>
internal sealed class OneValue(string key, string value) : IRemoteConfig
{
    public event Action? FetchSuccess
    {
        add { }
        remove { }
    }

    public bool IsReady => true;

    public string GetValueForKey(string wanted) => wanted == key ? value : "";
}
