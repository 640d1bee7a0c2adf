/*
 * Merges the texts of the given pages into one dictionary per language when it is built, and
 * answers lookups from there: first in the active language, then in English. Setting the language
 * to another loaded one raises the event, so that listeners can read their texts again. Pages are
 * read only in the constructor.
 */
namespace Torvik.Localization;

/// <summary>Finds texts on all pages of the content. What a language lacks is read in English.</summary>
public sealed class TextTable : ILocalizationSystem
{
    public const string Fallback = "en";

    private readonly Dictionary<string, Dictionary<string, string>> _languages = [];
    private string _language = Fallback;

    public TextTable(IEnumerable<TextPage> pages)
    {
        foreach (var page in pages)
        {
            if (!_languages.TryGetValue(page.Language, out var texts))
                _languages.Add(page.Language, texts = []);
            // Of two pages with the same language and key, the later one wins.
            foreach (var (key, text) in page.Texts)
                texts[key] = text;
        }
    }

    public event Action? LanguageChanged;

    public IReadOnlyCollection<string> Languages => _languages.Keys;

    /// <summary>One of <see cref="Languages"/>; others are ignored.</summary>
    public string Language
    {
        get => _language;
        set
        {
            if (_language == value || !_languages.ContainsKey(value))
                return;
            _language = value;
            LanguageChanged?.Invoke();
        }
    }

    public string GetString(string key) => TryGetString(key, out var text) ? text : key;

    public bool TryGetString(string key, out string text)
    {
        if (Find(_language, key) is { } found)
        {
            text = found;
            return true;
        }

        text = Find(Fallback, key) ?? key;
        // Without a text in either language the key object itself comes back, hence false; a hit
        // in English alone gives true.
        return !ReferenceEquals(text, key);
    }

    private string? Find(string language, string key) => _languages.GetValueOrDefault(language)?.GetValueOrDefault(key);
}
