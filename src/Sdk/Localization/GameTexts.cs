using System.Globalization;

namespace Orlith.Localization;

/// <summary>
/// The texts in the player's language. Those of the configuration come first, since they can be corrected remotely,
/// then those that came with the game. They can be read before the SDK runs.
/// </summary>
public sealed class GameTexts
{
    private static readonly PerGame<GameTexts> One = new(static () => new GameTexts());

    private readonly GameLanguages _languages = GameLanguages.Current;

    private GameTexts() { }

    public static GameTexts Current => One.Value;

    /// <summary>The texts that came with the game.</summary>
    public TextTable Packaged { get; set; } = new(static () => []);

    /// <returns>False if there is no such text. The key is then shown instead.</returns>
    public bool TryGetString(string key, out string text) => TryGetString(key, _languages.Active, out text);

    /// <summary>Finds a text in any language, not only the present one.</summary>
    /// <inheritdoc cref="TryGetString(string, out string)"/>
    public bool TryGetString(string key, Language? language, out string text)
    {
        if (PatchedIn(language)?.Properties.GetValueOrDefault(key) is { } patched && IsText(patched))
        {
            text = patched.Value;
            return true;
        }
        if (Packaged.TryGetString(key, language?.Code ?? "en", out text))
            return true;

        if (_languages.Settings.ReturnDebugInfoInLocalizedStrings)
            text =
                key.Length == 0 ? "key is empty"
                : language == null ? $"language is null / {key}"
                : $"key not found in lang {language} / {key}";
        return false;
    }

    /// <summary>All texts of a language, by key.</summary>
    public IReadOnlyDictionary<string, string> GetAll(Language language)
    {
        var texts = new Dictionary<string, string>(Packaged.GetAll(language.Code));
        if (PatchedIn(language) is { } changes)
            foreach (var (key, patched) in changes.Properties.Where(static pair => IsText(pair.Value)))
                texts[key] = patched.Value;
        return texts;
    }

    /// <returns>The key if there is no such text.</returns>
    public string GetString(string key)
    {
        TryGetString(key, out var text);
        return text;
    }

    /// <summary>
    /// Puts values in place of {0}, {1} and so on. A text that doesn't fit its values is shown as it is.
    /// </summary>
    internal static string Format(string text, params object[] values)
    {
        try
        {
            return values.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException)
        {
            Log.ErrorFormat("\"{0}\" does not go with {1} values.", text, values.Length);
            return text;
        }
    }

    /// <summary>False for null, which takes a change back.</summary>
    private static bool IsText(SmartProperty<string> patched) =>
        patched is not JsonProperty { ObjectType: JsonObjectType.Null };

    private static PropertyTree? PatchedIn(Language? language) =>
        Core
            .Config.PropertyTrees.GetValueOrDefault(LocalizationConfigNode.ConfigKey)
            ?.PropertyTrees.GetValueOrDefault(LocalizationConfigNode.TranslationsKey)
            ?.PropertyTrees.GetValueOrDefault(language?.Name.ToLowerInvariant() ?? "");
}
