namespace Torvik.Localization;

/// <summary>The texts of one feature in one language. Whoever adds a feature adds pages for it.</summary>
public sealed class TextPage : ConfigAsset
{
    /// <summary>As in "en" or "ar".</summary>
    public string Language { get; set; } = TextTable.Fallback;

    public Dictionary<string, string> Texts { get; set; } = [];
}
