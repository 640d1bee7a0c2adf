using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>The language that the player has chosen goes with the progress, also to other machines.</summary>
public static class ChosenLanguage
{
    private static IDataProperty<string> Saved => DataSaveManager.Instance.GetProperty("last_Selected_Language", "");

    public static void Choose(Language language)
    {
        GameLanguages.Current.Speak(language);
        Saved.Value = language.Name;
    }

    /// <summary>To be called once the progress is there.</summary>
    public static void Restore()
    {
        var languages = GameLanguages.Current;
        if (languages.Offered.FirstOrDefault(static language => language.IsCalled(Saved.Value)) is { } chosen)
            languages.Speak(chosen);
    }
}
