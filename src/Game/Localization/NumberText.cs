using System.Globalization;
using Orlith.Localization;

namespace Torvik.Localization;

/// <summary>Writes numbers in the way of the player's language.</summary>
public static class NumberText
{
    private static readonly NumberFormatInfo English = Separate(",", ".");
    private static readonly NumberFormatInfo German = Separate(".", ",");
    private static readonly NumberFormatInfo French = Separate("\u00A0", ",");

    /// <summary>The format for texts with numbers in them.</summary>
    public static IFormatProvider Format =>
        GameLanguages.Current.Active?.Culture is { Length: >= 2 } culture
            ? culture.AsSpan(0, 2) switch
            {
                "de" or "es" or "pt" or "tr" => German,
                "fr" or "pl" => French,
                _ => English,
            }
            : English;

    /// <summary>A whole number, as in "1,300".</summary>
    public static string Written(this int number) => number.ToString("N0", Format);

    private static NumberFormatInfo Separate(string thousands, string fraction) =>
        NumberFormatInfo.ReadOnly(
            new NumberFormatInfo { NumberGroupSeparator = thousands, NumberDecimalSeparator = fraction }
        );
}
