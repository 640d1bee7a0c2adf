using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>The language of the first start, or what the player has chosen since, goes with the progress to other machines.</summary>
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
        if (Saved.Value.Length == 0 && languages.Active is { } first)
            Saved.Value = first.Name;
        if (languages.Offered.FirstOrDefault(static language => language.IsCalled(Saved.Value)) is { } chosen)
            languages.Speak(chosen);
    }
}
