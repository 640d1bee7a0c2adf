using System.Globalization;
using System.Text;

namespace Orlith;

/// <summary>Changes the case of letters, and tells which letters a text has.</summary>
public static class TextUtility
{
    /// <summary>Letters that are written from the right, as ranges of their hexadecimal numbers.</summary>
    private const string RightToLeft =
        "05BE 05C0 05C3 05C6 05D0-05EA 05F0-05F4 0608 060B 060D 061B 061E-064A 066D-066F 0671-06D5 06E5-06E6 06EE-06EF "
        + "06FA-070D 0710 0712-072F 074D-07A5 07B1 07C0-07EA 07F4-07F5 07FA 0800-0815 081A 0824 0828 0830-083E 0840-0858 "
        + "085E 200F FB1D FB1F-FB28 FB2A-FB36 FB38-FB3C FB3E FB40-FB41 FB43-FB44 FB46-FBC1 FBD3-FD3D FD50-FD8F FD92-FDC7 "
        + "FDF0-FDFC FE70-FE74 FE76-FEFC 10800-10805 10808 1080A-10835 10837-10838 1083C 1083F-10855 10857-1085F "
        + "10900-1091B 10920-10939 1093F 10A00 10A10-10A13 10A15-10A17 10A19-10A33 10A40-10A47 10A50-10A58 10A60-10A7F "
        + "10B00-10B35 10B40-10B55 10B58-10B72 10B78-10B7F";

    private static readonly (int First, int Last)[] RightToLeftRanges = [.. RightToLeft.Split(' ').Select(ReadRange)];

    /// <param name="language">
    /// A code such as "tr", a language whose capital i has a dot. Empty for the usual letters.
    /// </param>
    public static string ToCase(this string text, TextCaseFormat format, string language = "") =>
        format switch
        {
            TextCaseFormat.Raw => text,
            TextCaseFormat.UpperCase => ToUpper(text, language),
            TextCaseFormat.LowerCase => ToLower(text, language),
            TextCaseFormat.SentenceCase => text.ToSentenceCase(language: language),
            TextCaseFormat.TitleCase => text.ToTitleCase(language),
            _ => throw new ArgumentOutOfRangeException(nameof(format), "Unsupported TextCaseFormat"),
        };

    /// <summary>Makes the first letter of each sentence a capital. Spaces around the text are removed.</summary>
    /// <param name="delimiter">The text that ends a sentence.</param>
    /// <inheritdoc cref="ToCase"/>
    public static string ToSentenceCase(this string text, string delimiter = ".", string language = "") =>
        string.Join(delimiter, text.Trim().Split(delimiter).Select(sentence => Capitalize(sentence, language)));

    /// <summary>Makes the first letter of each word a capital, even in words that are all capitals.</summary>
    /// <inheritdoc cref="ToCase"/>
    public static string ToTitleCase(this string text, string language = "")
    {
        var letters = CultureInfo.InvariantCulture.TextInfo;
        var small = ToLower(text, language);
        // Another barred letter stands in for the i without a dot, whose capital .NET doesn't know.
        return HasDottedCapital(language)
            ? letters.ToTitleCase(small.Replace('ı', 'ɨ')).Replace('I', 'İ').Replace('Ɨ', 'I').Replace('ɨ', 'ı')
            : letters.ToTitleCase(small);
    }

    public static string RemoveWhitespaces(this string text) =>
        string.Concat(text.Where(static letter => !char.IsWhiteSpace(letter)));

    public static string Truncate(this string text, int maxChars) => text.Length > maxChars ? text[..maxChars] : text;

    /// <summary>Whether the text has a letter that is written from the right, as in Arabic and Hebrew.</summary>
    public static bool IsAnyCharacterRightToLeft(this string text) => text.EnumerateRunes().Any(IsRightToLeft);

    /// <inheritdoc cref="IsAnyCharacterRightToLeft"/>
    public static bool IsRightToLeft(Rune letter) =>
        Array.Exists(RightToLeftRanges, range => letter.Value >= range.First && letter.Value <= range.Last);

    private static (int, int) ReadRange(string range)
    {
        var ends = range.Split('-');
        return (Convert.ToInt32(ends[0], 16), Convert.ToInt32(ends[^1], 16));
    }

    private static bool HasDottedCapital(string language) => language is "tr" or "az";

    private static string ToUpper(string text, string language) =>
        (HasDottedCapital(language) ? text.Replace('i', 'İ').Replace('ı', 'I') : text).ToUpperInvariant();

    private static string ToLower(string text, string language) =>
        (HasDottedCapital(language) ? text.Replace('I', 'ı').Replace('İ', 'i') : text).ToLowerInvariant();

    private static string Capitalize(string sentence, string language)
    {
        var words = sentence.TrimStart();
        return words.Length == 0
            ? ""
            : sentence[..^words.Length] + ToUpper(words[..1], language) + ToLower(words[1..], language);
    }
}
