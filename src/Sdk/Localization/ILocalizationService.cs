namespace Orlith.Localization;

/// <summary>Knows the game's languages, the present one, and the texts.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/localizationServiceType", "Orlith.Localization.LocalizationService")]
public interface ILocalizationService : ICoreService
{
    event Action<Language>? LanguageChanged;

    /// <summary>The present language. It is null only if the configuration offers none.</summary>
    Language? ActiveLanguage { get; }

    IReadOnlyList<Language> GetAllLanguages();

    IReadOnlyList<string> GetAllLanguageNames();

    /// <returns>Null for a language that isn't offered.</returns>
    Language? GetLanguage(string languageName);

    /// <summary>Changes to another language, and remembers that.</summary>
    void SetActiveLanguage(Language language);

    /// <inheritdoc cref="SetActiveLanguage(Language)"/>
    void SetActiveLanguage(string languageName);

    /// <returns>The key if there is no such text.</returns>
    string GetString(string key);

    /// <summary>The text in any language, not only the present one.</summary>
    /// <inheritdoc cref="GetString(string)"/>
    string GetString(string key, Language language);

    /// <inheritdoc cref="GetString(string, Language)"/>
    string GetString(string key, string languageName);

    /// <summary>All texts in the present language, by key.</summary>
    IReadOnlyDictionary<string, string> GetAllStrings();

    /// <summary>All texts in a language, by key.</summary>
    IReadOnlyDictionary<string, string> GetAllStrings(Language language);

    /// <inheritdoc cref="GetAllStrings(Language)"/>
    IReadOnlyDictionary<string, string> GetAllStrings(string languageName);

    /// <summary>The text with the values in place of {0}, {1} and so on.</summary>
    string GetStringFormat(string key, params object[] values);

    /// <returns>False if there is no such text. The key is then shown instead.</returns>
    bool TryGetString(string key, out string text);

    /// <summary>Finds a text in any language, not only the present one.</summary>
    /// <inheritdoc cref="TryGetString(string, out string)"/>
    bool TryGetString(string key, Language language, out string text);

    /// <inheritdoc cref="TryGetString(string, Language, out string)"/>
    bool TryGetString(string key, string languageName, out string text);

    /// <inheritdoc cref="TryGetString(string, out string)"/>
    bool TryGetStringFormat(string key, out string text, params object[] values);

    /// <summary>
    /// Whether this machine has letters for all texts of a language. The log shows the first text that it can't write.
    /// This looks through all texts once; later answers cost nothing.
    /// </summary>
    bool FontSupportsLanguage(Language language);
}
