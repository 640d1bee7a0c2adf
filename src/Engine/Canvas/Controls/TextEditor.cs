using System.Globalization;

namespace Engine;

/// <summary>
/// A line of text with a cursor and a selection. Positions count UTF-16 units but never fall inside a letter.
/// </summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Cursor { get; private set; }

    /// <summary>Where the selection began. If it is at the cursor, nothing is selected.</summary>
    public int Anchor { get; private set; }

    public TextKind Kind { get; set; }

    /// <summary>Letters at most; 0 for any number.</summary>
    public int MaxLength { get; set; }

    public int SelectionStart => Math.Min(Cursor, Anchor);

    public int SelectionEnd => Math.Max(Cursor, Anchor);

    public bool HasSelection => Cursor != Anchor;

    public string Selection => Text[SelectionStart..SelectionEnd];

    public void Set(string text)
    {
        Text = text;
        Cursor = Anchor = text.Length;
    }

    public void SelectAll() => (Anchor, Cursor) = (0, Text.Length);

    /// <summary>Puts text in place of the selection.</summary>
    /// <returns>False if the field may not hold what would come out.</returns>
    public bool Insert(string text)
    {
        var line = text.Replace("\r", "").Replace('\n', ' ').Replace('\t', ' ');
        while (line.Length > 0 && MaxLength > 0 && CountLetters(Replace(line)) > MaxLength)
            line = line[..LetterBefore(line, line.Length)];
        if (line.Length == 0 || !Accepts(Replace(line)))
            return false;
        var start = SelectionStart;
        Text = Replace(line);
        Cursor = Anchor = start + line.Length;
        return true;
    }

    /// <summary>Removes the selection, or without one the letter or word before or after the cursor.</summary>
    public bool Delete(bool forward, bool word = false)
    {
        if (!HasSelection)
            Cursor = forward ? Next(word) : Previous(word);
        if (!HasSelection)
            return false;
        var start = SelectionStart;
        Text = Replace("");
        Cursor = Anchor = start;
        return true;
    }

    public void Move(bool forward, bool word = false, bool select = false)
    {
        if (HasSelection && !select)
            MoveTo(forward ? SelectionEnd : SelectionStart);
        else
            MoveTo(forward ? Next(word) : Previous(word), select);
    }

    public void MoveTo(int position, bool select = false)
    {
        Cursor = Math.Clamp(position, 0, Text.Length);
        if (!select)
            Anchor = Cursor;
    }

    private bool Accepts(string text) =>
        Kind switch
        {
            TextKind.Integer => IsNumber(text, mayHavePoint: false),
            TextKind.Decimal => IsNumber(text, mayHavePoint: true),
            _ => !text.Any(char.IsControl),
        };

    /// <summary>Also true for numbers that are still being typed, such as a lone minus.</summary>
    private static bool IsNumber(string text, bool mayHavePoint)
    {
        var digits = text.StartsWith('-') ? text.AsSpan(1) : text;
        var points = 0;
        foreach (var letter in digits)
            if (letter is '.' or ',')
                points++;
            else if (!char.IsAsciiDigit(letter))
                return false;
        return points <= (mayHavePoint ? 1 : 0);
    }

    private string Replace(string by) => string.Concat(Text.AsSpan(0, SelectionStart), by, Text.AsSpan(SelectionEnd));

    private int Next(bool word)
    {
        var at = Cursor;
        if (!word)
            return at < Text.Length ? at + StringInfo.GetNextTextElementLength(Text, at) : at;
        while (at < Text.Length && !char.IsWhiteSpace(Text[at]))
            at++;
        while (at < Text.Length && char.IsWhiteSpace(Text[at]))
            at++;
        return at;
    }

    private int Previous(bool word)
    {
        var at = Cursor;
        if (!word)
            return LetterBefore(Text, at);
        while (at > 0 && char.IsWhiteSpace(Text[at - 1]))
            at--;
        while (at > 0 && !char.IsWhiteSpace(Text[at - 1]))
            at--;
        return at;
    }

    /// <summary>Start of the letter that ends at a position; letters may have several units.</summary>
    private static int LetterBefore(string text, int end)
    {
        var start = 0;
        for (var at = 0; at < end; at += StringInfo.GetNextTextElementLength(text, at))
            start = at;
        return start;
    }

    private static int CountLetters(string text) => new StringInfo(text).LengthInTextElements;
}
