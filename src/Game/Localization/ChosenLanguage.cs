using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>
/// Saves the language together with the progress, so that it also counts on other machines. It is the one of the first
/// start, or one that the player has chosen since then.
/// </summary>
public static class ChosenLanguage
{
    private static IDataProperty<string> Saved => DataSaveManager.Instance.GetProperty("last_Selected_Language", "");

    public static void Choose(Language language)
    {
        GameLanguages.Current.Speak(language);
        Saved.Value = language.Name;
    }

    /// <summary>Sets the saved language. Call it once the progress is loaded.</summary>
    public static void Restore()
    {
        var languages = GameLanguages.Current;
        if (Saved.Value.Length == 0 && languages.Active is { } first)
            Saved.Value = first.Name;
        if (languages.Offered.FirstOrDefault(static language => language.IsCalled(Saved.Value)) is { } chosen)
            languages.Speak(chosen);
    }
}
