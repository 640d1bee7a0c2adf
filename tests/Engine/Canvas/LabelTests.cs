/*
 * Checks how labels measure, wrap, shrink, colour and draw their text. Sizes are read from the
 * label itself and drawn results from the quads that the stage returns after painting a frame.
 * Because widths depend on the font, many tests compare one label with another whose lines are
 * already broken by hand, or allow a range, instead of naming an exact size.
 */
namespace Engine.Tests;

public class LabelTests
{
    /// <summary>
    /// The outline adds quads below the letters, which the tests that count quads or look at the
    /// first vertex have to reckon with.
    /// </summary>
    private static readonly TextStyle Style = new(20) { Outline = 2, Drop = 1 };

    private static Label Make(string text, Action<Label>? set = null)
    {
        var label = new Label { Text = text, Style = Style };
        set?.Invoke(label);
        return label;
    }

    /// <summary>
    /// Each character may take at most two quads, one for its outline and one for its letter;
    /// joined or combined ones take fewer. The last text holds a bracket that opens no tag and has
    /// to be drawn like any other.
    /// </summary>
    [Theory]
    [InlineData("1,234/5,000")]
    [InlineData("Level 12")]
    [InlineData("Печера рівень 12")]
    [InlineData("الكهف المستوى 12")]
    [InlineData("מערה שלב 12")]
    [InlineData("गुफा स्तर 12")]
    [InlineData("ถ้ำเลเวล 12")]
    [InlineData("12级洞穴")]
    [InlineData("洞窟レベル12")]
    [InlineData("동굴 레벨 12")]
    [InlineData("a lone < letter")]
    public void DrawsEveryScriptWithOutlinesBelowLetters(string text)
    {
        var label = Make(text);
        using var stage = new CanvasStage(new GameObject("Text") { label });

        var quads = stage.Paint();

        Assert.InRange(label.PreferredSize.X, 20, 400);
        Assert.InRange(quads.Quads, 8, 2 * text.Length);
        Assert.Equal(1, quads.Runs.Length);
        // The first vertex has the outline's colour and the last one is opaque white, so outlines
        // come before letters and end up beneath them, all within a single run.
        var ink = Color.Hex(0x17122B).ToRgba32();
        Assert.Equal(ink, quads.Vertices[0].Color);
        Assert.Equal(uint.MaxValue, quads.Vertices[^1].Color);
    }

    [Fact]
    public void WrapsAtItsWidthAndTellsItsHeight()
    {
        var label = Make("Every fifth hit calls lightning and breaks ore nearby", text => text.IsWrapping = true);
        // The bar is 1280 - 1080 = 200 wide, and its height follows the label.
        var node = new GameObject("Text") { label }
            .TopBar(0, (0, 0, 1080, 0))
            .FitContent();
        using var stage = new CanvasStage(node);

        Assert.Equal(200, node.Rect.Width);
        Assert.InRange(label.LineCount, 3, 5);
        Assert.Equal(label.PreferredSize.Y, node.Rect.Height);
        var high = node.Rect.Height;

        // A new text has to change the height at once, without a frame. Going from at least three
        // lines to one takes off more than half.
        label.Text = "Short";
        Assert.InRange(node.Rect.Height, 1, high / 2);
    }

    [Fact]
    public void KeepsItsLinesInTheRoomThatItAsksFor()
    {
        var label = Make("Every fifth hit calls lightning and breaks ore nearby");
        using var stage = new CanvasStage(new GameObject("Text") { label });

        // The answer may be narrower than the 300 offered, since it is the width of the longest
        // line. Asked again with just that width, the label has to keep the same lines; a width
        // even slightly too small would push a word onto a further line.
        var room = label.SizeWithin(300);

        Assert.InRange(room.X, 150, 299);
        Assert.Equal(room, label.SizeWithin(room.X));
    }

    /// <summary>
    /// These texts have few or no spaces, so the breaks depend on the language. The expected text
    /// is broken by hand and not wrapped. An equal number of lines and a widest line within 1 unit
    /// show that the wrapped label broke in the same places.
    /// </summary>
    [Theory]
    [InlineData("ko", "부르지않으면 영화가오지 않아요그래요", "부르지않으면\n영화가오지\n않아요그래요")]
    [InlineData("ja", "この空の財布で払えません。", "この空の財布で\n払えません。")]
    [InlineData("zh", "自己装满。没人问是什么。", "自己装满。\n没人问是什么。")]
    public void LinesBreakBetweenWords(string language, string text, string expected)
    {
        var wrapped = Make("", label => label.IsWrapping = true);
        var broken = Make("");
        using var stage = new CanvasStage(
            new GameObject("Wrapped") { wrapped }.Size(170, 100),
            new("Broken") { broken }
        );
        Canvases.Current.Language = language;

        wrapped.Text = text;
        broken.Text = expected;
        stage.Paint();

        Assert.Equal(expected.Split('\n').Length, wrapped.LineCount);
        Assert.InRange(wrapped.PreferredSize.X, broken.PreferredSize.X - 1, broken.PreferredSize.X + 1);
    }

    /// <summary>No last line of a single word, and no word that is torn apart for it.</summary>
    [Theory]
    [InlineData("Keep it together until it is morning again", "Keep it together until\nit is morning again")]
    [InlineData("Der Verwaltungsgerichtspräsident kommt", "Der Verwaltungsgerichtspräsident\nkommt")]
    [InlineData("这些总得有人做。特此任命：你。", "这些总得有人做。\n特此任命：你。", "zh")]
    public void CentredLinesShareTheirWords(string text, string expected, string language = "")
    {
        var (line, broken, wrapped) = (Make(text), Make(expected), Make(text, label => label.IsWrapping = true));
        var narrow = new GameObject("Wrapped") { wrapped };
        using var stage = new CanvasStage(new GameObject("Line") { line }, new GameObject("Broken") { broken }, narrow);
        Canvases.Current.Language = language;

        // The room is 20 less than the whole line needs, whatever the font. Filling the first line
        // as far as possible would leave only the very end of the text below it.
        narrow.Size(line.PreferredSize.X - 20, 100);
        stage.Paint();

        Assert.Equal(2, wrapped.LineCount);
        // The widest line has to match that of the text broken by hand, which a fuller first line
        // would exceed.
        Assert.InRange(wrapped.PreferredSize.X, broken.PreferredSize.X - 1, broken.PreferredSize.X + 1);
    }

    [Fact]
    public void ShrinksToFitItsRectangle()
    {
        var node = new GameObject("Text") { Make("A name too long for it") }.Size(100, 30);
        using var stage = new CanvasStage(node);

        var corners = stage.Paint().Vertices.ToArray();

        // The extent covers letters and outlines. The lower bound matters too: it fails when the
        // text shrinks further than its width of 100 demands.
        Assert.InRange(corners.Max(corner => corner.X) - corners.Min(corner => corner.X), 90, 110);
    }

    /// <summary>
    /// The empty tag pair adds nothing visible but makes the second text one with markup. Both ways
    /// have to agree on pairs such as A and V, which fonts commonly move closer together; adding up
    /// single letter widths would give a wider line.
    /// </summary>
    [Fact]
    public void MeasuresALineAlikeByEveryWayOfLayingOut()
    {
        var plain = Make("AVATAR level");
        var marked = Make("<b></b>AVATAR level");
        using var stage = new CanvasStage(new GameObject("1") { plain }, new GameObject("2") { marked });
        GC.Collect();

        Assert.InRange(plain.PreferredSize.X - marked.PreferredSize.X, -1, 1);
    }

    /// <summary>
    /// Colours are packed with red in the lowest byte and alpha in the highest, so opaque red is
    /// 0xFF0000FF. The third case shows that they are multiplied by alpha: green FF at alpha 80
    /// becomes 80, hence 0x80008000. The short form F00 doubles each digit, a tag without an end
    /// still colours, and an unknown tag leaves the letters white.
    /// </summary>
    [Theory]
    [InlineData("<color=#FF0000>red</color> white", 0xFF0000FF)]
    [InlineData("<color=#F00>red never closed", 0xFF0000FF)]
    [InlineData("<#00FF0080>green", 0x80008000)]
    [InlineData("<unknown>white", 0xFFFFFFFF)]
    public void ReadsColours(string text, uint firstLetter)
    {
        using var stage = new CanvasStage(
            new GameObject("Text") { Make(text, label => label.Style = new TextStyle(20)) }
        );

        Assert.Equal(firstLetter, stage.Paint().Vertices[0].Color);
    }

    [Fact]
    public void PutsIconsIntoTheLineAndLeavesOutUnknownOnes()
    {
        var coin = new Sprite
        {
            Name = "coin",
            Size = new Vector2(100, 50),
            Paint = canvas => canvas.Clear(new SkiaSharp.SKColor(9, 9, 9)),
        };
        var icons = new OneIcon(coin);
        var plain = Make("ab", label => label.Icons = icons);
        var withIcon = Make("a<sprite=3>b", label => label.Icons = icons);
        var unknown = Make("a<sprite name=\"gem\">b", label => label.Icons = icons);
        using var stage = new CanvasStage(
            new GameObject("1") { plain },
            new GameObject("2") { withIcon },
            new GameObject("3") { unknown }
        );

        // The sprite is twice as wide as high and is scaled to the line, so at a text size of 20
        // it takes 40 to 50 units and not its own 100.
        Assert.InRange(withIcon.PreferredSize.X - plain.PreferredSize.X, 40, 50);
        Assert.InRange(unknown.PreferredSize.X - plain.PreferredSize.X, -1, 1);
        // Two letters with outlines make 4 quads. The icon adds a single one, without an outline,
        // and the unknown icon adds none.
        Assert.Equal(4 + 5 + 4, stage.Paint().Quads);
    }

    [Fact]
    public void ASteadyOrCountingScreenMakesNoGarbage()
    {
        // The texts are made beforehand so that creating strings does not count as garbage of the
        // label.
        var numbers = Enumerable.Range(1000, 100).Select(number => number.ToString()).ToArray();
        var counter = Make("0");
        var bar = new Image { Amount = 0.5f };
        using var stage = new CanvasStage(
            new GameObject("Count") { counter }.Size(100, 20),
            new GameObject("Title") { Make("Level 12") },
            new GameObject("Bar") { bar }.Size(100, 20)
        );
        // Two hundred frames show each of the 100 numbers twice, so whatever is created on first
        // use exists before the measuring starts.
        Frames(200);

        // The limit holds for all 100 frames together, during which both the text and the bar
        // change in each frame.
        Assert.InRange(Garbage.Of(() => Frames(100)), 0, 100);

        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                counter.Text = numbers[i % 100];
                bar.Amount = i % 100 / 100f;
                stage.Paint();
            }
        }
    }

    private sealed class OneIcon(Sprite icon) : IIconSet
    {
        /// <summary>
        /// Names and numbers arrive here alike as text: sprite=3 asks for "3" and gets the icon,
        /// while the name gem gets null and is left out of the line.
        /// </summary>
        public Sprite? Find(string nameOrNumber) => nameOrNumber == "3" ? icon : null;
    }
}
