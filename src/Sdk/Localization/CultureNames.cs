/*
 * Finds a culture such as "fr-FR" by the English name of a language, in any letter case;
 * Language.Culture asks here only if its own CultureInfoName is empty.
 */
namespace Orlith.Localization;

internal static class CultureNames
{
    /// <summary>
    /// The keys have to match Language.Name. Language.Code takes the part before the hyphen, so
    /// "nb-NO" gives "nb", and both Chinese entries give "zh".
    /// </summary>
    private static readonly Dictionary<string, string> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["English"] = "en-US",
        ["Arabic"] = "ar-SA",
        ["ChineseSimplified"] = "zh-CN",
        ["ChineseTraditional"] = "zh-HK",
        ["Danish"] = "da-DK",
        ["Dutch"] = "nl-NL",
        ["Finnish"] = "fi-FI",
        ["French"] = "fr-FR",
        ["German"] = "de-DE",
        ["Hindi"] = "hi-IN",
        ["Indonesian"] = "id-ID",
        ["Italian"] = "it-IT",
        ["Japanese"] = "ja-JP",
        ["Korean"] = "ko-KR",
        ["Malay"] = "ms-MY",
        ["Norwegian"] = "nb-NO",
        ["Polish"] = "pl-PL",
        ["Portuguese"] = "pt-PT",
        ["Russian"] = "ru-RU",
        ["Spanish"] = "es-ES",
        ["Swedish"] = "sv-SE",
        ["Thai"] = "th-TH",
        ["Turkish"] = "tr-TR",
        ["Vietnamese"] = "vi-VN",
    };

    /// <returns>Empty for a language that isn't known here.</returns>
    public static string Of(string language) => Known.GetValueOrDefault(language, "");
}
