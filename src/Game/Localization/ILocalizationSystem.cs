namespace Torvik.Localization;

/// <summary>A system that knows the texts and the player's language.</summary>
public interface ILocalizationSystem
{
    /// <summary>Raised after another language was chosen.</summary>
    event Action? LanguageChanged;

    /// <returns>The text in the active language, or the key if there is none.</returns>
    string GetString(string key);

    /// <returns>False if the active language has no text for the key.</returns>
    bool TryGetString(string key, out string text);
}
