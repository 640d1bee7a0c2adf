/*
 * Holds the rules for JSON at the level of characters, without any state. AppendTree writes a
 * property tree in compact form and calls itself for subtrees, through AppendElements for lists
 * and AppendMembers for objects. Names and quoted values go through AppendQuoted to AppendEscaped,
 * which Escape uses as well. PrettyPrint works apart from them on finished text and only adds
 * white space.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Orlith;

/// <summary>JSON as text: escaping, indenting and writing of property trees.</summary>
public static partial class JsonText
{
    /// <summary>
    /// Accepts -0.5e10, but not 012, .5, 1. or +1. The \z also refuses a line break at the end,
    /// which a $ would let through.
    /// </summary>
    [GeneratedRegex(@"^-?(0|[1-9][0-9]*)(\.[0-9]+)?([eE][+-]?[0-9]+)?\z")]
    private static partial Regex Number { get; }

    public static bool IsValidJsonNumber(string? text) => text != null && Number.IsMatch(text);

    public static string Escape(string? text)
    {
        var output = new StringBuilder(text?.Length ?? 0);
        AppendEscaped(output, text);
        return output.ToString();
    }

    /// <summary>Breaks compact JSON into lines, one tab a level.</summary>
    public static string PrettyPrint(string json)
    {
        // For {"a":1} this gives three lines: the brace, a tab with "a": 1, and the closing brace.
        var output = new StringBuilder(json.Length * 2);
        var level = 0;
        var isInText = false;
        for (var at = 0; at < json.Length; at++)
        {
            var unit = json[at];
            // An unescaped quote opens or closes a text. Brackets, commas and colons within one
            // are copied as they are.
            if (unit == '"' && !IsEscaped(json, at))
                isInText = !isInText;
            if (isInText || unit is not ('{' or '[' or '}' or ']' or ',' or ':'))
                output.Append(unit);
            else if (unit is '{' or '[')
                NewLine(output.Append(unit), ++level);
            else if (unit is '}' or ']')
                NewLine(output, --level).Append(unit);
            else if (unit == ',')
                NewLine(output.Append(unit), level);
            else
                output.Append(": ");
        }
        return output.ToString();
    }

    internal static void AppendTree(StringBuilder output, PropertyTree tree)
    {
        output.Append(tree.HasSequentialLayout ? '[' : '{');
        if (tree.HasSequentialLayout)
            AppendElements(output, tree);
        else
            AppendMembers(output, tree);
        output.Append(tree.HasSequentialLayout ? ']' : '}');
    }

    internal static StringBuilder AppendQuoted(StringBuilder output, string text)
    {
        output.Append('"');
        AppendEscaped(output, text);
        return output.Append('"');
    }

    private static void AppendMembers(StringBuilder output, PropertyTree tree)
    {
        // Both loops share the separator, so a comma also stands between the last value and the
        // first subtree. Values come before subtrees: {"a":{},"b":1} is written back with b first.
        var separator = "";
        foreach (var (name, property) in tree.Properties)
        {
            AppendQuoted(output.Append(separator), name).Append(':');
            AppendValue(output, property);
            separator = ",";
        }
        foreach (var (name, subtree) in tree.PropertyTrees)
        {
            AppendQuoted(output.Append(separator), name).Append(':');
            AppendTree(output, subtree);
            separator = ",";
        }
    }

    // Writes the elements of a list by their index. So it keeps its order even when values and objects are mixed.
    private static void AppendElements(StringBuilder output, PropertyTree tree)
    {
        var separator = "";
        foreach (var name in tree.ElementNames)
        {
            output.Append(separator);
            // A name that is not among the values has to be that of a subtree.
            if (tree.Properties.TryGetValue(name, out var property))
                AppendValue(output, property);
            else
                AppendTree(output, tree.PropertyTrees[name]);
            separator = ",";
        }
    }

    /// <summary>
    /// Just a JsonProperty of another kind than String is written bare, and its text is copied
    /// unchanged. So the kind must fit the text, or the output is no longer JSON. Other properties
    /// are quoted.
    /// </summary>
    private static void AppendValue(StringBuilder output, SmartProperty<string> property)
    {
        if (property is JsonProperty { EnquoteValue: false })
            output.Append(property.Value);
        else
            AppendQuoted(output, property.Value);
    }

    private static void AppendEscaped(StringBuilder output, string? text)
    {
        foreach (var unit in text ?? "")
        {
            // The two strings are parallel: the position in the first picks the letter in the
            // second, so they must keep the same order. A line feed is at 4 in both and becomes
            // \n.
            var short_ = "\"\\\b\f\n\r\t".IndexOf(unit);
            if (short_ >= 0)
                output.Append('\\').Append("\"\\bfnrt"[short_]);
            else if (NeedsCode(unit))
                output.Append("\\u").Append(((int)unit).ToString("x4"));
            else
                output.Append(unit);
        }
    }

    private static bool NeedsCode(char unit) =>
        unit
            is < ' '
                or >= '\u007f'
                and <= '\u009f'
                or '\u00ad'
                or >= '\u0600'
                and <= '\u0604'
                or '\u070f'
                or '\u17b4'
                or '\u17b5'
                or >= '\u200c'
                and <= '\u200f'
                or >= '\u2028'
                and <= '\u202f'
                or >= '\u2060'
                and <= '\u206f'
                or '\ufeff'
                or >= '\ufff0';

    /// <summary>
    /// Backslashes escape each other in pairs, so a quote is escaped only after an odd number of
    /// them. One before it keeps the text open, two let it close.
    /// </summary>
    private static bool IsEscaped(string json, int at)
    {
        var backslashes = 0;
        while (at - backslashes > 0 && json[at - backslashes - 1] == '\\')
            backslashes++;
        return backslashes % 2 == 1;
    }

    /// <summary>
    /// The level is held at zero, since Append throws on a negative count when the text closes more
    /// brackets than it opens.
    /// </summary>
    private static StringBuilder NewLine(StringBuilder output, int level) =>
        output.Append(Environment.NewLine).Append('\t', Math.Max(0, level));
}
