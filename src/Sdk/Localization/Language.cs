namespace Orlith.Localization;

/// <summary>A language that the game can speak.</summary>
public sealed class Language
{
    /// <summary>In English, in one word: "French", "ChineseSimplified". Letter case doesn't matter.</summary>
    public string Name { get; set; } = "";

    /// <summary>In itself, for menus.</summary>
    public string TranslatedName { get; set; } = "";

    public bool RightToLeft { get; set; }

    /// <summary>As in "fr-FR"; may be left out for common languages.</summary>
    public string CultureInfoName { get; set; } = "";

    /// <summary>Others are neither offered nor chosen.</summary>
    public bool IsSupported { get; set; } = true;

    /// <summary>As in "fr-FR"; empty if nobody knows.</summary>
    [DontSerializeToJson]
    public string Culture => CultureInfoName.Length > 0 ? CultureInfoName : CultureNames.Of(Name);

    /// <summary>As in "fr".</summary>
    [DontSerializeToJson]
    public string Code => field ??= Culture.Split('-')[0];

    public bool IsCalled(string name) => Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    public override string ToString() => Name;
}
