/*
 * Turns a remote text into a string, bool, int, float or enum, chosen by the type argument. The
 * chosen branch leaves a boxed result or null, and null means failure, so a type without a branch
 * fails too.
 */
using System.Globalization;

namespace Velmora;

/// <summary>Reads values from remote texts. Decimals always have a point before them.</summary>
public static class RemoteText
{
    /// <returns>False when the text is empty or doesn't fit the type.</returns>
    public static bool TryParse<T>(string text, out T value)
    {
        object? parsed = null;
        if (typeof(T) == typeof(string))
            parsed = text.Length > 0 ? text : null;
        else if (typeof(T) == typeof(bool))
            parsed = bool.TryParse(text, out var truth) ? truth : null;
        else if (typeof(T) == typeof(int))
            parsed = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
                ? number
                : null;
        else if (typeof(T) == typeof(float))
            parsed = ParseFloat(text);
        else if (typeof(T).IsEnum)
            parsed = Enum.TryParse(typeof(T), text, out var choice) ? choice : null;

        // On failure this is the type's default, null for a string, so callers must check the
        // result first.
        value = parsed is T fitting ? fitting : default!;
        return parsed != null;
    }

    private static object? ParseFloat(string text)
    {
        const NumberStyles Styles = NumberStyles.Float | NumberStyles.AllowThousands;
        // The text "1,234.5" gives 1234.5 under any system culture, while "NaN" and "1e999" fail
        // as not finite.
        return float.TryParse(text, Styles, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : null;
    }
}
