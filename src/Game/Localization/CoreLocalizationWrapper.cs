using Orlith;
using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>The SDK's texts, which are there before it runs. They are shown in the player's language.</summary>
public sealed class CoreLocalizationWrapper : ILocalizationSystem
{
    private readonly GameTexts _texts = GameTexts.Current;

    public CoreLocalizationWrapper()
    {
        var languages = GameLanguages.Current;
        languages.Changed += Speak;
        if (languages.Active is { } language)
            Speak(language);
        // A remote change of the configuration may have corrected some texts by now.
        Core.InitializationSucceeded += () => LanguageChanged?.Invoke();
    }

    public event Action? LanguageChanged;

    public string GetString(string key) => _texts.GetString(key);

    public bool TryGetString(string key, out string text) => _texts.TryGetString(key, out text);

    private void Speak(Language language)
    {
        Canvases.Current.Language = language.Code;
        Canvases.Current.IsFromRight = language.RightToLeft;
        LanguageChanged?.Invoke();
    }
}
