using System.Globalization;
using System.Text;

namespace Torvik.Multiplayer;

/// <summary>What players call themselves. It comes from other machines too, so anything may stand there.</summary>
public static class PlayerName
{
    /// <summary>In UTF-16, as names are sent.</summary>
    public const int Longest = 16;

    /// <summary>More of them only pile up over the lines above.</summary>
    private const int MostMarks = 2;

    /// <summary>Joins the parts of one picture, and shapes letters of several scripts.</summary>
    private const int Joiner = 0x200D;
    private const int NonJoiner = 0x200C;

    /// <summary>Letters by their kind that show nothing: a name of them alone would leave its plate empty.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>One line of what can be seen, cut between two letters.</summary>
    /// <returns>Empty when nothing is left.</returns>
    public static string Clean(string? name)
    {
        var clean = new StringBuilder();
        var letters = StringInfo.GetTextElementEnumerator(KeepVisible(name ?? ""));
        while (letters.MoveNext() && clean.Length + letters.GetTextElement().Length <= Longest)
            clean.Append(letters.GetTextElement());
        return clean.ToString().TrimEnd();
    }

    /// <summary>Without its last letter, however many characters that has.</summary>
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

    /// <summary>Not what turns the direction of everything behind it, nor what a broken text was replaced by.</summary>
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
