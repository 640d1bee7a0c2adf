using Orlith;
using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>
/// Texts in the player's language: those of the SDK's configuration first, since they can be mended from afar, then the
/// content's own.
/// </summary>
public sealed class CoreLocalizationWrapper : ILocalizationSystem
{
    private readonly TextTable _table;

    public CoreLocalizationWrapper(TextTable table)
    {
        _table = table;
        var languages = GameLanguages.Current;
        languages.Changed += Speak;
        if (languages.Active is { } language)
            Speak(language);
        // Only now the SDK tells its texts.
        Core.InitializationSucceeded += () => LanguageChanged?.Invoke();
    }

    public event Action? LanguageChanged;

    public string GetString(string key) => TryGetString(key, out var text) ? text : key;

    public bool TryGetString(string key, out string text) =>
        Core.GetService<ILocalizationService>()?.TryGetString(key, out text!) == true
        || _table.TryGetString(key, out text);

    private void Speak(Language language)
    {
        _table.Language = language.Code;
        Canvases.Current.Language = language.Code;
        Canvases.Current.IsFromRight = language.RightToLeft;
        LanguageChanged?.Invoke();
    }
}
