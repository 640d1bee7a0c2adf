using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>Turns text keys into texts of the active language.</summary>
public static class LocalizationController
{
    private static readonly PerGame<ILocalizationSystem> Used = new(static () => new PlaceholderLocalizationSystem());

    public static event Action? LanguageChanged
    {
        add => Used.Value.LanguageChanged += value;
        remove => Used.Value.LanguageChanged -= value;
    }

    /// <summary>
    /// The system with the texts. Set it before there are listeners for <see cref="LanguageChanged"/>.
    /// </summary>
    public static ILocalizationSystem System
    {
        get => Used.Value;
        set => Used.Value = value;
    }

    /// <summary>The name of the active language.</summary>
    public static string CurrentLanguage => GameLanguages.Current.Active?.Name ?? "unknown";

    /// <summary>Whether the active language has a text for the key.</summary>
    public static bool ValidateKey(string key) => Used.Value.TryGetString(key, out _);

    /// <returns>The text; the key itself if the active language has none.</returns>
    public static string GetString(string key) => Used.Value.TryGetString(key, out var text) ? text : key;

    public static string GetString(string key, string defaultValue) =>
        Used.Value.TryGetString(key, out var text) ? text : defaultValue;
}
