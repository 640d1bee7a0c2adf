using Orlith;
using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>
/// Texts in the player's language, which the SDK knows: those of its configuration first, since they can be mended from
/// afar, then the content's own.
/// </summary>
public sealed class CoreLocalizationWrapper : ILocalizationSystem
{
    private readonly TextTable _pages;
    private ILocalizationService? _service;

    public CoreLocalizationWrapper(TextTable pages)
    {
        _pages = pages;
        Core.InitializationSucceeded += Follow;
    }

    public event Action? LanguageChanged;

    public bool IsRightToLeft => _service?.ActiveLanguage?.RightToLeft ?? false;

    public string GetString(string key) => TryGetString(key, out var text) ? text : key;

    public bool TryGetString(string key, out string text) =>
        _service?.TryGetString(key, out text!) == true || _pages.TryGetString(key, out text);

    private void Follow()
    {
        if (_service != null || Core.GetService<ILocalizationService>() is not { } service)
            return;

        _service = service;
        service.LanguageChanged += Speak;
        if (service.ActiveLanguage is { } language)
            Speak(language);
    }

    private void Speak(Language language)
    {
        _pages.Language = language.Code;
        LanguageChanged?.Invoke();
    }
}
