/*
 * Offers languages and texts as a service on top of GameLanguages and GameTexts, which hold the
 * state and can be used before the service starts. Overloads that take a language name resolve it
 * with GetLanguage and go on with the Language found. Initialize reads the configuration again,
 * which can change the active language. The service itself keeps only the answers about fonts.
 */
using System.Text;

namespace Orlith.Localization;

[RequiredServices]
public sealed class LocalizationService : CoreService, ILocalizationService
{
    private readonly GameLanguages _languages = GameLanguages.Current;
    private readonly GameTexts _texts = GameTexts.Current;
    /// <summary>
    /// Language defines no equality of its own, so an answer belongs to one instance. It isn't
    /// worked out again when texts change.
    /// </summary>
    private readonly Dictionary<Language, bool> _canBeWritten = [];

    public event Action<Language>? LanguageChanged
    {
        // Handlers are attached to GameLanguages itself, so they also hear of changes made there
        // without this service.
        add => _languages.Changed += value;
        remove => _languages.Changed -= value;
    }

    public Language? ActiveLanguage => _languages.Active;

    public IReadOnlyList<Language> GetAllLanguages() => _languages.Offered;

    public IReadOnlyList<string> GetAllLanguageNames() => [.. _languages.Offered.Select(static one => one.Name)];

    public Language? GetLanguage(string languageName)
    {
        // This searches all configured languages, not just the supported ones, so that the log can
        // tell an unknown name from an unsupported language.
        if (_languages.Settings.Languages.Find(language => language.IsCalled(languageName)) is not { } found)
        {
            Log.ErrorFormat(
                "There's no language with identifier: '{0}' in the Localization Config Node.",
                languageName
            );
            return null;
        }
        if (found.IsSupported)
            return found;
        Log.WarningFormat("Language `{0}` is in config, but is unsupported.", found.Name);
        return null;
    }

    public void SetActiveLanguage(Language language)
    {
        // GetLanguage checks only IsSupported, so a language whose name this machine can't write
        // is stopped here. Contains compares instances: a new Language with the same name is
        // refused too.
        if (_languages.Offered.Contains(language))
            _languages.Speak(language);
        else
            Log.WarningFormat("Language `{0}` is not offered.", language.Name);
    }

    public void SetActiveLanguage(string languageName)
    {
        if (GetLanguage(languageName) is { } language)
            SetActiveLanguage(language);
    }

    public string GetString(string key) => _texts.GetString(key);

    public string GetString(string key, Language language)
    {
        _texts.TryGetString(key, language, out var text);
        return text;
    }

    public string GetString(string key, string languageName)
    {
        TryGetString(key, languageName, out var text);
        return text;
    }

    public IReadOnlyDictionary<string, string> GetAllStrings() => AllIn(ActiveLanguage);

    public IReadOnlyDictionary<string, string> GetAllStrings(Language language) => _texts.GetAll(language);

    public IReadOnlyDictionary<string, string> GetAllStrings(string languageName) => AllIn(GetLanguage(languageName));

    public string GetStringFormat(string key, params object[] values)
    {
        TryGetStringFormat(key, out var text, values);
        return text;
    }

    public bool TryGetString(string key, out string text) => _texts.TryGetString(key, out text);

    public bool TryGetString(string key, Language language, out string text) =>
        _texts.TryGetString(key, language, out text);

    public bool TryGetString(string key, string languageName, out string text)
    {
        // The second call is skipped if the language isn't found, so the key has to be set as the
        // text beforehand.
        text = key;
        return GetLanguage(languageName) is { } language && TryGetString(key, language, out text);
    }

    /// <summary>
    /// The result tells only whether the text was found. "{0} of {1}" with a single value stays
    /// unformatted and still gives true.
    /// </summary>
    public bool TryGetStringFormat(string key, out string text, params object[] values)
    {
        if (!TryGetString(key, out text))
            return false;
        text = GameTexts.Format(text, values);
        return true;
    }

    public bool FontSupportsLanguage(Language language)
    {
        if (!_canBeWritten.TryGetValue(language, out var can))
            _canBeWritten[language] = can = CanWriteAll(GetAllStrings(language).Values, language);
        return can;
    }

    protected override void Initialize()
    {
        // Read must come first, as it chooses the active language checked below. It raises
        // LanguageChanged if a language was active before and the new one has another name.
        _languages.Read();
        if (ActiveLanguage == null)
            Log.Error("No language is defined in Config");
        else
            Log.InfoFormat("Starting localization with language identifier '{0}'.", ActiveLanguage.Name);
    }

    protected override void Deinitialize() { }

    /// <summary>
    /// Null comes from a configuration without usable languages or from a failed GetLanguage; both
    /// give an empty dictionary.
    /// </summary>
    private IReadOnlyDictionary<string, string> AllIn(Language? language) =>
        language == null ? new Dictionary<string, string>() : GetAllStrings(language);

    /// <summary>
    /// Each letter is checked only once: texts consist of few letters, and each check takes its time.
    /// </summary>
    private static bool CanWriteAll(IEnumerable<string> texts, Language language)
    {
        // Runes keep a character made of two chars whole, so that it is checked as one letter.
        var known = new HashSet<Rune>();
        foreach (var text in texts)
        foreach (var letter in text.EnumerateRunes())
        {
            // Add returns false for a letter seen before, which skips the slow check: "hello"
            // needs four checks, not five.
            if (!known.Add(letter) || Lettering.CanWrite($"{letter}", language.Code))
                continue;
            Log.WarningFormat("Unsupported character '{0}' ({1}) in text \"{2}\"", letter, letter.Value, text);
            return false;
        }
        return true;
    }
}
