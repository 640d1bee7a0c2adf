using Topten.RichTextKit;

namespace Engine;

/// <summary>
/// Lays out every script of the world: both directions, joined letters, several lines, markup and icons.
/// </summary>
internal sealed class RichLayout
{
    /// <summary>The highest line of other scripts, as a share of the main font's lines.</summary>
    private const float HighestLine = 1.2f;
    private const string Korean = "ko";
    private const string Japanese = "ja";
    private const string Chinese = "zh";
    private const string Pauses = "\n、，。；：！？…」』）”";

    // The layout library shares its shapers between threads.
    private static readonly Lock Gate = new();
    private static readonly FontChoice Choice = new();
    private readonly TextBlock _block = new();

    /// <summary>Where lines were made to end after a pause.</summary>
    private readonly Stack<int> _breaks = new();

    static RichLayout()
    {
        FontMapper.Default = Choice;
        FontFallback.CharacterMatcher = Choice;
    }

    public string Language { get; set; } = "";

    public void Shape(
        string text,
        TextStyle style,
        float width,
        TextAlign align,
        IIconSet? icons,
        bool hasMarkup,
        ShapedText result
    )
    {
        lock (Gate)
        {
            Choice.Language = Language;
            _block.Clear();
            _block.MaxWidth = width > 0 ? width : null;
            _block.Alignment = align switch
            {
                TextAlign.Left => TextAlignment.Left,
                TextAlign.Center => TextAlignment.Center,
                _ => TextAlignment.Right,
            };
            var run = Run(text, style);
            if (hasMarkup)
                new Markup(_block, icons, TextShaper.Metrics.Ascii(' ').Advance).Read(text, run);
            else
                _block.AddText(text, run);
            _block.Layout();
            if (width > 0 && Language is Korean or Japanese)
                KeepWordsWhole();
            else if (width > 0)
            {
                _breaks.Clear();
                var hasClauses = Language == Chinese && BreakAfterPauses();
                if (align == TextAlign.Center)
                    ShareWords(width, hasClauses ? BreakAfterPauses : BreaksBetweenWords);
            }
            Take(style, align, result);
        }
    }

    public float FindCursor(string line, TextStyle style, int index)
    {
        lock (Gate)
        {
            LayOutPlain(line, style);
            return _block.GetCaretInfo(new CaretPosition(CountCharacters(line.AsSpan(0, index)))).CaretXCoord;
        }
    }

    public int FindIndex(string line, TextStyle style, float distance)
    {
        lock (Gate)
        {
            LayOutPlain(line, style);
            var characters = _block.HitTest(distance, style.Size / 2).ClosestCodePointIndex;
            var index = 0;
            foreach (var character in line.EnumerateRunes())
                if (characters-- > 0)
                    index += character.Utf16SequenceLength;
            return index;
        }
    }

    private static RunStyle Run(string text, TextStyle style)
    {
        var joined = FindJoinedLetter(text);
        return new RunStyle
        {
            Size = style.Size,
            LineHeight = style.LineHeight * (joined == '\0' ? 1 : Closeness(joined)),
            LetterSpacing = joined == '\0' ? style.Spacing : 0,
        };
    }

    /// <summary>
    /// How close the lines may be. Some fonts of such scripts ask for twice the height that their letters need.
    /// </summary>
    private static float Closeness(char letter)
    {
        var wanted = Fonts.Face(Fonts.Match(letter, Choice.Language)).Height;
        return MathF.Min(1, HighestLine * Fonts.Main.Height / wanted);
    }

    private static int CountCharacters(ReadOnlySpan<char> text)
    {
        var count = 0;
        foreach (var _ in text.EnumerateRunes())
            count++;
        return count;
    }

    /// <summary>
    /// The layout library breaks Korean and Japanese after any syllable; readers expect it between words.
    /// </summary>
    private void KeepWordsWhole()
    {
        for (var i = 0; i < _block.Lines.Count - 1; i++)
        {
            var line = _block.Lines[i];
            var word = line.End;
            while (
                word > line.Start && !IsBetweenWords((char)_block.CodePoints[word - 1], (char)_block.CodePoints[word])
            )
                word--;
            if (word > line.Start && word < line.End)
                _block.InsertText(word, "\n");
        }
    }

    /// <summary>Japanese has no spaces, but its words end in hiragana and seldom begin with them.</summary>
    private bool IsBetweenWords(char last, char next)
    {
        const string PoliteBeginnings = "おご";
        if (Language != Japanese || char.IsWhiteSpace(last))
            return char.IsWhiteSpace(last);
        return !Pauses.Contains(next)
            && (Pauses.Contains(last) || IsHiragana(last) && !IsHiragana(next) && !PoliteBeginnings.Contains(last));
    }

    /// <summary>
    /// Nothing shows where a Chinese word ends, so its lines end with a clause where that costs no further line.
    /// </summary>
    /// <returns>Whether all of them do.</returns>
    private bool BreakAfterPauses()
    {
        while (_breaks.TryPop(out var before))
            _block.DeleteText(before, 1);
        var lines = _block.LineCount;
        for (var i = 0; i < lines - 1; i++)
        {
            var line = _block.Lines[i];
            var pause = line.End;
            while (pause > line.Start && !IsAfterPause(pause))
                pause--;
            if (pause == line.Start)
                return false;
            if (pause == line.End)
                continue;
            _block.InsertText(pause, "\n");
            if (_block.LineCount == lines)
            {
                _breaks.Push(pause);
                continue;
            }
            _block.DeleteText(pause, 1);
            return false;
        }
        return true;
    }

    private bool IsAfterPause(int place) =>
        Pauses.Contains((char)_block.CodePoints[place - 1]) && !Pauses.Contains((char)_block.CodePoints[place]);

    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    /// <summary>
    /// A last line of one word looks forgotten: lines in the middle become as narrow as their number allows.
    /// </summary>
    /// <param name="endWell">Whether all lines end where they may.</param>
    private void ShareWords(float width, Func<bool> endWell)
    {
        const float Exactness = 6;
        var lines = _block.LineCount;
        if (lines < 2)
            return;
        var (tooNarrow, wideEnough) = (width / 2, width);
        while (wideEnough - tooNarrow > Exactness)
        {
            var middle = (tooNarrow + wideEnough) / 2;
            _block.MaxWidth = middle;
            if (endWell() && _block.LineCount == lines)
                wideEnough = middle;
            else
                tooNarrow = middle;
        }
        _block.MaxWidth = wideEnough;
        endWell();
    }

    private bool BreaksBetweenWords()
    {
        const int FirstOfScriptsWithoutSpaces = 0x2E80;
        for (var i = 0; i < _block.Lines.Count - 1; i++)
        {
            var last = _block.CodePoints[_block.Lines[i].End - 1];
            if (last < FirstOfScriptsWithoutSpaces && !char.IsWhiteSpace((char)last) && last != '-')
                return false;
        }
        return true;
    }

    private void LayOutPlain(string line, TextStyle style)
    {
        Choice.Language = Language;
        _block.Clear();
        _block.MaxWidth = null;
        _block.Alignment = TextAlignment.Left;
        _block.AddText(line, Run(line, style));
        _block.Layout();
    }

    private void Take(TextStyle style, TextAlign align, ShapedText result)
    {
        result.Size = new Vector2(_block.MeasuredWidth, _block.MeasuredHeight);
        result.Lines = _block.LineCount;
        result.BaseLine = _block.Lines.Count > 0 ? _block.Lines[0].BaseLine : 0;
        var left = _block.MaxWidth.HasValue && align != TextAlign.Left ? -_block.MeasuredPadding.Left : 0;
        foreach (var line in _block.Lines)
        foreach (var run in line.Runs)
            if (run.RunKind == FontRunKind.TrailingWhitespace)
                continue;
            else if (run.Style is RunStyle { Icon: { } icon } iconStyle)
                result.Add(
                    new TextGlyph
                    {
                        Icon = icon,
                        Size = iconStyle.Size * Markup.IconSize,
                        At = new Vector2(run.XCoord + left, line.YCoord + line.BaseLine - iconStyle.Size * 0.93f),
                    }
                );
            else
                AddLetters(run, (RunStyle)run.Style, style, left, result);
    }

    private static void AddLetters(FontRun run, RunStyle runStyle, TextStyle style, float left, ShapedText result)
    {
        var face = Fonts.Face(run.Typeface);
        var glyphs = run.Glyphs;
        var positions = run.GlyphPositions;
        for (var i = 0; i < glyphs.Length; i++)
            result.Add(
                new TextGlyph
                {
                    Face = face,
                    Id = glyphs[i],
                    At = new Vector2(positions[i].X + left, positions[i].Y),
                    Size = runStyle.Size,
                    Weight = (style.Weight + runStyle.ExtraWeight) * face.Stoutness,
                    Color = runStyle.Color,
                }
            );
    }

    /// <summary>
    /// A letter that is joined to its neighbours, as in Arabic or Devanagari. Space between such letters would tear
    /// words apart.
    /// </summary>
    /// <returns>0 without one.</returns>
    private static char FindJoinedLetter(string text)
    {
        foreach (var letter in text)
            if (letter is >= '\u0590' and <= '\u1FFF' or >= '\uFB1D' and <= '\uFEFF')
                return letter;
        return '\0';
    }
}
