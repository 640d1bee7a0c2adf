/*
 * Converts whole numbers to Roman numerals and back with one shared table: writing takes the
 * largest values first, reading looks up single letters.
 */
using System.Text;

namespace Velmora;

/// <summary>Writes and reads Roman numerals.</summary>
public static class StringParser
{
    /// <summary>
    /// Must stay in falling order, since GetRomanNumber uses up each value before the next: 14
    /// gives X, then IV.
    /// </summary>
    private static readonly (int Value, string Letters)[] Numerals =
    [
        (1000, "M"),
        (900, "CM"),
        (500, "D"),
        (400, "CD"),
        (100, "C"),
        (90, "XC"),
        (50, "L"),
        (40, "XL"),
        (10, "X"),
        (9, "IX"),
        (5, "V"),
        (4, "IV"),
        (1, "I"),
    ];

    /// <returns>The numeral; empty for numbers below 1.</returns>
    public static string GetRomanNumber(int number)
    {
        var roman = new StringBuilder();
        foreach (var (value, letters) in Numerals)
            for (; number >= value; number -= value)
                roman.Append(letters);
        return roman.ToString();
    }

    /// <exception cref="ArgumentException">The text has a letter that is no Roman numeral.</exception>
    public static int GetIntFromRoman(string roman)
    {
        var (total, before) = (0, int.MaxValue);
        foreach (var letter in roman)
        {
            // Pairs such as CM never match a single letter. An unknown letter finds the default
            // tuple, whose Value is 0.
            var value = Array.Find(Numerals, numeral => numeral.Letters == $"{letter}").Value;
            if (value == 0)
                throw new ArgumentException($"'{letter}' is no Roman numeral.", nameof(roman));
            // A smaller letter before a larger one was already added, so it comes off twice: XIV
            // runs 10, 11, then 11 + 5 - 2 = 14.
            total += before < value ? value - 2 * before : value;
            before = value;
        }
        return total;
    }
}
