using System.Globalization;

namespace Orlith.Localization;

[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
public sealed class LocalizationService : CoreService, ILocalizationService
{
    /// <summary>Where the player's choice is kept.</summary>
    public const string LanguagePreference = "game_language";

    private LocalizationConfigNode _settings = new();
    private List<Language> _offered = [];

    public event Action<Language>? LanguageChanged;

    public Language? ActiveLanguage { get; private set; }

    public IReadOnlyList<Language> GetAllLanguages() => _offered;

    public Language? GetLanguage(string languageName)
    {
        if (_settings.Languages.Find(language => language.IsCalled(languageName)) is not { } found)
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

    public void SetActiveLanguage(string languageName)
    {
        if (GetLanguage(languageName) is not { } language || language == ActiveLanguage)
            return;
        ActiveLanguage = language;
        Preferences.SetString(LanguagePreference, language.Name);
        LanguageChanged?.Invoke(language);
    }

    public string GetString(string key)
    {
        TryGetString(key, out var text);
        return text;
    }

    public string GetStringFormat(string key, params object[] values) =>
        TryGetString(key, out var text) ? string.Format(CultureInfo.InvariantCulture, text, values) : text;

    public bool TryGetString(string key, out string text)
    {
        var language = ActiveLanguage?.Name ?? "";
        if (key.Length > 0 && TextsOf(language)?.Properties.GetValueOrDefault(key) is { } found)
        {
            text = found.Value;
            return true;
        }
        text = _settings.ReturnDebugInfoInLocalizedStrings ? $"key not found in lang {language} / {key}" : key;
        return false;
    }

    protected override void Initialize()
    {
        _settings = Core.Config.GetConfigNode<LocalizationConfigNode>();
        _offered = [.. _settings.Languages.Where(language => language.IsSupported)];
        ActiveLanguage = FirstLanguage();
        if (ActiveLanguage == null)
            Log.Error("No language is defined in Config");
        else
            Log.InfoFormat("Starting localization with language identifier '{0}'.", ActiveLanguage.Name);
    }

    protected override void Deinitialize() { }

    /// <summary>The player's choice, else the machine's language, else the default one, else English, else any.</summary>
    private Language? FirstLanguage()
    {
        var wishes = new List<string> { Preferences.GetString(LanguagePreference) };
        if (!_settings.ForceDefaultLanguage)
            wishes.Add(Machine.Locale.LanguageName);
        wishes.Add(_settings.DefaultLanguage);

        foreach (var wish in wishes)
        {
            if (_offered.Find(language => language.IsCalled(wish)) is { } found)
                return found;
        }
        return _offered.Find(language => language.Name.Contains("english", StringComparison.OrdinalIgnoreCase))
            ?? _offered.FirstOrDefault();
    }

    private static PropertyTree? TextsOf(string language) =>
        Core
            .Config.PropertyTrees.GetValueOrDefault(LocalizationConfigNode.ConfigKey)
            ?.PropertyTrees.GetValueOrDefault(LocalizationConfigNode.TranslationsKey)
            ?.PropertyTrees.GetValueOrDefault(language.ToLowerInvariant());
}
