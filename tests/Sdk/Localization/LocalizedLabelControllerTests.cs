/*
 * Checks how LocalizedLabelController fits, formats and refreshes the text of a label. The tests
 * drive it through Slate, an ILocalizedLabel with fixed measures that keeps the last text and
 * scale shown to it. A test sets wrap and case options on the controller, gives it a text, then
 * reads the result from the slate. Every test opens a TestGame first and keeps it until its end.
 */
using Orlith.Localization;
using static Orlith.Localization.LocalizedLabelController;

namespace Orlith.Tests;

public sealed class LocalizedLabelControllerTests
{
    /// <summary>
    /// The slate has room for 12 letters by 2 lines at full size. Fifteen letters that may not wrap
    /// shrink to 12 / 15 = 0.8, while with wrapping they keep scale 1 on two lines. The 29 letters
    /// of the fourth row make two lines of 14, so 12 / 14 = 0.857; three lines would need a height
    /// of 6 and shrink to 4 / 6. The Japanese text has no spaces and breaks after a comma, when 12
    /// letters are full.
    /// </summary>
    [Theory]
    [InlineData("one two six", WrapMode.Allowed, 0, "one two six", 1)]
    [InlineData("one two six ten", WrapMode.NotAllowed, 0, "one two six ten", .8f)]
    [InlineData("one two six ten", WrapMode.Allowed, 0, "one two six\nten", 1)]
    [InlineData("aaaa bbbb cccc dddd eeee ffff", WrapMode.Allowed, 2, "aaaa bbbb cccc\ndddd eeee ffff", .857f)]
    [InlineData("one\u00A0two", WrapMode.Allowed, 0, "one two", 1)]
    [InlineData("日本、日本、日本、日本、日本", WrapMode.Allowed, 0, "日本、日本、日本、日本、\n日本", 1)]
    public void ATextIsAsLargeAsItsRoomAllows(string text, WrapMode wrap, int lines, string shown, float scale)
    {
        using var game = new TestGame();
        var label = new Slate();
        var controller = new LocalizedLabelController(label) { Wrap = wrap, MaxWrapLines = lines };

        controller.SetNonLocalizedText(text);

        Assert.Equal(shown, label.Text);
        Assert.Equal(scale, label.Scale, .01f);
    }

    [Fact]
    public void ItFollowsKeysValuesAndTheLanguage()
    {
        using var game = new TestGame();
        // An inactive label is left untouched, but the controller keeps the format and both
        // values. The next change after activation therefore shows "a" from the first call beside
        // the new "c".
        var label = new Slate { IsActive = false };
        var controller = new LocalizedLabelController(label) { CaseFormat = TextCaseFormat.UpperCase };
        controller.SetNonLocalizedText("{0} of {1}", "a", "b");
        Assert.Equal("", label.Text);

        label.IsActive = true;
        controller.SetParameterValue(1, "c");
        Assert.Equal("A OF C", label.Text);
        controller.SetText("no_such_key");
        // A key without a text is shown itself, and the case format applies to it too.
        Assert.Equal("NO_SUCH_KEY", label.Text);
    }

    [Theory]
    [InlineData(TextCaseFormat.Raw, "hello world. GOOD bye.")]
    [InlineData(TextCaseFormat.UpperCase, "HELLO WORLD. GOOD BYE.")]
    [InlineData(TextCaseFormat.LowerCase, "hello world. good bye.")]
    [InlineData(TextCaseFormat.SentenceCase, "Hello world. Good bye.")]
    [InlineData(TextCaseFormat.TitleCase, "Hello World. Good Bye.")]
    public void ItsLettersAreAsLargeAsWanted(TextCaseFormat format, string shown)
    {
        using var game = new TestGame();
        var label = new Slate();

        new LocalizedLabelController(label) { CaseFormat = format }.SetNonLocalizedText("hello world. GOOD bye.");

        // The 22 letters don't fit into a width of 12, so a line break may stand where a space
        // was. Turning it back lets the test compare letters alone.
        Assert.Equal(shown, label.Text.Replace('\n', ' '));
    }

    /// <summary>Each letter is a unit wide and a line two high.</summary>
    private sealed class Slate : ILocalizedLabel
    {
        public string Text = "";
        public float Scale;

        public float MaximumWidth => 12;
        public float MaximumHeight => 4;
        public float LineHeight => 2;
        public bool Resize => true;
        public bool IsActive { get; set; } = true;

        public float Measure(string text) => text.Length;

        public void Show(string text, float scale) => (Text, Scale) = (text, scale);
    }
}
