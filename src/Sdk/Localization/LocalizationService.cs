using System.Globalization;

namespace Orlith.Localization;

[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
public sealed class LocalizationService : CoreService, ILocalizationService
{
    private readonly GameLanguages _languages = GameLanguages.Current;

    public event Action<Language>? LanguageChanged
    {
        add => _languages.Changed += value;
        remove => _languages.Changed -= value;
    }

    public Language? ActiveLanguage => _languages.Active;

    public IReadOnlyList<Language> GetAllLanguages() => _languages.Offered;

    public Language? GetLanguage(string languageName)
    {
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

    public void SetActiveLanguage(string languageName)
    {
        if (GetLanguage(languageName) is { } language)
            _languages.Speak(language);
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
        text = _languages.Settings.ReturnDebugInfoInLocalizedStrings
            ? $"key not found in lang {language} / {key}"
            : key;
        return false;
    }

    protected override void Initialize()
    {
        _languages.Read();
        if (ActiveLanguage == null)
            Log.Error("No language is defined in Config");
        else
            Log.InfoFormat("Starting localization with language identifier '{0}'.", ActiveLanguage.Name);
    }

    protected override void Deinitialize() { }

    private static PropertyTree? TextsOf(string language) =>
        Core
            .Config.PropertyTrees.GetValueOrDefault(LocalizationConfigNode.ConfigKey)
            ?.PropertyTrees.GetValueOrDefault(LocalizationConfigNode.TranslationsKey)
            ?.PropertyTrees.GetValueOrDefault(language.ToLowerInvariant());
}
