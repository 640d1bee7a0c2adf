using System.Globalization;
using System.Text;

namespace Torvik.Multiplayer;

/// <summary>
/// The names that players give themselves. They also come from other machines, so they may contain anything.
/// </summary>
public static class PlayerName
{
    /// <summary>The most characters, in UTF-16, as names are sent.</summary>
    public const int Longest = 16;

    /// <summary>The most marks on one letter. More of them only pile up over the lines above.</summary>
    private const int MostMarks = 2;

    /// <summary>Characters that join the parts of one picture, and shape letters of several scripts.</summary>
    private const int Joiner = 0x200D;
    private const int NonJoiner = 0x200C;

    /// <summary>
    /// Characters that count as letters but show nothing: a name of them alone would leave its plate empty.
    /// </summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>
    /// Turns any text into a name: one line of visible characters, cut between two letters if it is too long.
    /// </summary>
    /// <returns>Empty if nothing is left.</returns>
    public static string Clean(string? name)
    {
        var clean = new StringBuilder();
        var letters = StringInfo.GetTextElementEnumerator(KeepVisible(name ?? ""));
        while (letters.MoveNext() && clean.Length + letters.GetTextElement().Length <= Longest)
            clean.Append(letters.GetTextElement());
        return clean.ToString().TrimEnd();
    }

    /// <summary>Takes away the last letter, however many characters that has.</summary>
    public static string Shorten(string name) => name[..StringInfo.ParseCombiningCharacters(name)[^1]].TrimEnd();

    private static string KeepVisible(string name)
    {
        var kept = new StringBuilder();
        var marks = 0;
        foreach (var rune in name.EnumerateRunes())
        {
            var kind = Rune.GetUnicodeCategory(rune);
            marks = kind is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark ? marks + 1 : 0;
            if (Rune.IsWhiteSpace(rune) || Blanks.EnumerateRunes().Contains(rune))
            {
                if (kept.Length > 0 && kept[^1] != ' ')
                    kept.Append(' ');
            }
            else if (marks <= MostMarks && IsVisible(rune, kind))
                kept.Append(rune);
        }
        return kept.ToString();
    }

    /// <summary>
    /// Whether a character may be in a name. Characters that turn the direction of the text behind them may not, nor
    /// may the sign for broken text.
    /// </summary>
    private static bool IsVisible(Rune rune, UnicodeCategory kind) =>
        rune != Rune.ReplacementChar
        && (
            rune.Value is Joiner or NonJoiner
            || kind
                is not (
                    UnicodeCategory.Control
                    or UnicodeCategory.Format
                    or UnicodeCategory.PrivateUse
                    or UnicodeCategory.OtherNotAssigned
                )
        );
}
