namespace Torvik.Localization;

/// <summary>Has no texts, and returns the keys instead.</summary>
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
