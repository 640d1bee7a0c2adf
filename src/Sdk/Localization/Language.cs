namespace Orlith.Localization;

/// <summary>A language that the game can speak.</summary>
public sealed class Language
{
    /// <summary>The name in English, in one word: "French", "ChineseSimplified". Letter case doesn't matter.</summary>
    public string Name { get; set; } = "";

    /// <summary>The name in the language itself, for menus.</summary>
    public string TranslatedName { get; set; } = "";

    public bool RightToLeft { get; set; }

    /// <summary>The culture as in "fr-FR"; may be left out for common languages.</summary>
    public string CultureInfoName { get; set; } = "";

    /// <summary>False if the language is neither offered nor chosen.</summary>
    public bool IsSupported { get; set; } = true;

    /// <summary>The culture as in "fr-FR"; empty if it is unknown.</summary>
    [DontSerializeToJson]
    public string Culture => CultureInfoName.Length > 0 ? CultureInfoName : CultureNames.Of(Name);

    /// <summary>The code as in "fr".</summary>
    [DontSerializeToJson]
    public string Code => field ??= Culture.Split('-')[0];

    public bool IsCalled(string name) => Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    public override string ToString() => Name;
}
