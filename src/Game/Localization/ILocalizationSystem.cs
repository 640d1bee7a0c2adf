namespace Torvik.Localization;

/// <summary>Whoever knows the texts and the player's language.</summary>
public interface ILocalizationSystem
{
    /// <summary>After another language was chosen.</summary>
    event Action? LanguageChanged;

    /// <returns>The text in the active language, or the key when there is none.</returns>
    string GetString(string key);

    /// <returns>False when the active language has no text for the key.</returns>
    bool TryGetString(string key, out string text);
}
