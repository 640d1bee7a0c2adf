namespace Torvik.Localization;

/// <summary>Knows no texts: the keys stand in for them.</summary>
internal sealed class PlaceholderLocalizationSystem : ILocalizationSystem
{
    public event Action? LanguageChanged
    {
        add { }
        remove { }
    }

    public string GetString(string key) => key;

    public bool TryGetString(string key, out string text)
    {
        text = key;
        return false;
    }
}
