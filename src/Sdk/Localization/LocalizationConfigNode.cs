using Orlith.Serialization.JsonSchema;

namespace Orlith.Localization;

/// <summary>
/// The languages of the game. Translations lie beside them, in one subtree for each language, so that a remote change
/// of the configuration can correct a text.
/// </summary>
[JsonDisplayFidelity(DisplayFidelityLevel.Basic)]
public sealed class LocalizationConfigNode : ConfigNode
{
    public const string ConfigKey = "localization";
    public const string TranslationsKey = "languageTranslationsCollection";

    public override string Key => ConfigKey;

    public override bool WantsExternalUpdates => false;

    /// <summary>True to start in the default language instead of the player's.</summary>
    public bool ForceDefaultLanguage { get; set; }

    public string DefaultLanguage { get; set; } = "English";

    /// <summary>True if a missing text shows a message instead of its key.</summary>
    public bool ReturnDebugInfoInLocalizedStrings { get; set; }

    /// <summary>The languages in the order of menus.</summary>
    public List<Language> Languages { get; set; } =
    [
        new()
        {
            Name = "English",
            TranslatedName = "English",
            CultureInfoName = "en-US",
        },
    ];
}
