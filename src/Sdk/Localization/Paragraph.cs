/*
 * Splits a text into measured words and lays them out in lines, so that LocalizedLabelController
 * can try line breaks without measuring again. Read fills the list with words and a marker between
 * lines, RewrapInto lays the same words out in another instance, and ToString turns the list back
 * into text. Instances are pooled, so both filling methods first clear what an earlier use left.
 */
using System.Text;

namespace Orlith.Localization;

/// <summary>A text as words and the lines that they stand in.</summary>
internal sealed class Paragraph
{
    /// <summary>Characters that end a word and stay with it.</summary>
    private const string InclusiveWordSplitChars = "，。、";
    private const string ExclusiveWordSplitChars = " \n\r\f";

    private static readonly Word NewLine = new("", 0, IsNewLine: true, AppendSpace: false);

    private readonly List<Word> _words = [];

    public int Lines { get; private set; }

    public float LongestLineLength { get; private set; }

    public float LongestWordLength { get; private set; }

    public void Read(string text, float space, Func<string, float> measure)
    {
        Clear();
        foreach (var line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            // The marker stands between lines only: "a\nb" gives two lines and one marker. An
            // empty text still counts as one line.
            if (Lines++ > 0)
                _words.Add(NewLine);
            ReadLine(line, measure);
        }
        LongestWordLength = _words.Count > 0 ? _words.Max(static word => word.Advance) : 0;
        LongestLineLength = MeasureLines(space);
    }

    /// <summary>Puts the same words into lines of that width, as long as no word is longer.</summary>
    public void RewrapInto(Paragraph wrapped, float target, float space)
    {
        // This has to be another instance, since clearing the present one would lose the words
        // that are read below.
        wrapped.Clear();
        wrapped.Lines = _words.Count > 0 ? 1 : 0;
        wrapped.LongestWordLength = LongestWordLength;
        var (length, gap) = (0f, 0f);
        foreach (var word in _words)
        {
            // The check for a length above 0 keeps a word wider than the target from leaving an
            // empty line before it. With a space of 5 and a target of 60, words of 30, 20 and 40
            // break before the third, as 55 + 5 + 40 is 100.
            if (word.IsNewLine || length > 0 && length + gap + word.Advance > target)
            {
                wrapped._words.Add(NewLine);
                wrapped.Lines++;
                (length, gap) = (0, 0);
            }
            if (word.IsNewLine)
                continue;
            wrapped._words.Add(word);
            length += gap + word.Advance;
            gap = word.AppendSpace ? space : 0;
            wrapped.LongestLineLength = MathF.Max(wrapped.LongestLineLength, length);
        }
    }

    public void Clear()
    {
        _words.Clear();
        (Lines, LongestLineLength, LongestWordLength) = (0, 0, 0);
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        var hasGap = false;
        foreach (var word in _words)
        {
            if (hasGap && !word.IsNewLine)
                text.Append(' ');
            text.Append(word.IsNewLine ? "\n" : word.Text);
            hasGap = word.AppendSpace;
        }
        return text.ToString();
    }

    private void ReadLine(string line, Func<string, float> measure)
    {
        var start = 0;
        for (var i = 0; i < line.Length; i++)
        {
            var isIncluded = InclusiveWordSplitChars.Contains(line[i]);
            if (!isIncluded && !ExclusiveWordSplitChars.Contains(line[i]))
                continue;
            Add(line[start..(isIncluded ? i + 1 : i)], appendSpace: !isIncluded);
            start = i + 1;
        }
        Add(line[start..], appendSpace: true);

        void Add(string word, bool appendSpace)
        {
            // Empty pieces are dropped, so several spaces in a row become one.
            if (word.Length > 0)
                _words.Add(new Word(word, measure(word), IsNewLine: false, appendSpace));
        }
    }

    private float MeasureLines(float space)
    {
        var (longest, length, gap) = (0f, 0f, 0f);
        foreach (var word in _words)
        {
            length = word.IsNewLine ? 0 : length + gap + word.Advance;
            // The gap counts only once another word follows, so the space after a line's last word
            // adds no width.
            gap = word.AppendSpace ? space : 0;
            longest = MathF.Max(longest, length);
        }
        return longest;
    }

    /// <param name="Advance">The width of the word.</param>
    private readonly record struct Word(string Text, float Advance, bool IsNewLine, bool AppendSpace);
}
