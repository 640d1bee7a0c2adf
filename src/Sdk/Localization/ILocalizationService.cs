namespace Orlith.Localization;

/// <summary>Knows the game's languages, which of them is spoken, and the texts.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/localizationServiceType", "Orlith.Localization.LocalizationService")]
public interface ILocalizationService : ICoreService
{
    event Action<Language>? LanguageChanged;

    /// <summary>Null only if the configuration offers none.</summary>
    Language? ActiveLanguage { get; }

    IReadOnlyList<Language> GetAllLanguages();

    IReadOnlyList<string> GetAllLanguageNames();

    /// <returns>Null for a language that isn't offered.</returns>
    Language? GetLanguage(string languageName);

    /// <summary>The choice is remembered.</summary>
    void SetActiveLanguage(Language language);

    /// <inheritdoc cref="SetActiveLanguage(Language)"/>
    void SetActiveLanguage(string languageName);

    /// <returns>The key if there is no such text.</returns>
    string GetString(string key);

    /// <summary>In a language that need not be spoken now.</summary>
    /// <inheritdoc cref="GetString(string)"/>
    string GetString(string key, Language language);

    /// <inheritdoc cref="GetString(string, Language)"/>
    string GetString(string key, string languageName);

    /// <summary>All that is said now, by key.</summary>
    IReadOnlyDictionary<string, string> GetAllStrings();

    /// <summary>All that is said in a language, by key.</summary>
    IReadOnlyDictionary<string, string> GetAllStrings(Language language);

    /// <inheritdoc cref="GetAllStrings(Language)"/>
    IReadOnlyDictionary<string, string> GetAllStrings(string languageName);

    /// <summary>Puts the values in for {0}, {1} and so on.</summary>
    string GetStringFormat(string key, params object[] values);

    /// <returns>False if there is no such text; then the key stands in for it.</returns>
    bool TryGetString(string key, out string text);

    /// <summary>In a language that need not be spoken now.</summary>
    /// <inheritdoc cref="TryGetString(string, out string)"/>
    bool TryGetString(string key, Language language, out string text);

    /// <inheritdoc cref="TryGetString(string, Language, out string)"/>
    bool TryGetString(string key, string languageName, out string text);

    /// <inheritdoc cref="TryGetString(string, out string)"/>
    bool TryGetStringFormat(string key, out string text, params object[] values);

    /// <summary>
    /// Whether this machine can write all that is said in a language. The first text that it can't is in the log. Looks
    /// through all texts once; later answers cost nothing.
    /// </summary>
    bool FontSupportsLanguage(Language language);
}
