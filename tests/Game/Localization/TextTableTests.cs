namespace Torvik.Localization.Tests;

public sealed class TextTableTests
{
    [Fact]
    public void ATextThatALanguageLacksIsReadInEnglish()
    {
        using var game = new TestGame();
        var table = MakeTable();
        LocalizationController.System = table;
        var label = new Label();
        game.Add(
            new GameObject("Text")
            {
                label,
                new LocalizationRichTextLabel { LocalizationKey = "yes" },
            }
        );
        Assert.Equal("Yes", label.Text);

        table.Language = "de";
        // An unknown language is ignored, so the label keeps the German text.
        table.Language = "unknown";

        Assert.Equal("Ja", label.Text);
        // The German page has no such key, so the text comes from a page without a language. An
        // unknown key comes back as itself unless the caller gives a fallback.
        Assert.Equal("Only here", LocalizationController.GetString("only"));
        Assert.Equal("missing", LocalizationController.GetString("missing"));
        Assert.Equal("", LocalizationController.GetString("missing", ""));
    }

    [Fact]
    public void ATextBeginsWhereItsLanguageBegins()
    {
        using var game = new TestGame();
        var system = new ArabicSystem();
        LocalizationController.System = system;
        var (start, middle) = (new Label { Align = TextAlign.Left }, new Label { Align = TextAlign.Center });
        foreach (var label in new[] { start, middle })
            game.Add(new GameObject("Text") { label, new LocalizationRichTextLabel() });
        // Left means the side where reading starts, so it is mirrored; centred text has no such
        // side and stays.
        Assert.Equal((TextAlign.Right, TextAlign.Center), (start.Align, middle.Align));

        system.Change(isRightToLeft: false);
        Assert.Equal((TextAlign.Left, TextAlign.Center), (start.Align, middle.Align));
    }

    private static TextTable MakeTable() =>
        new([
            new TextPage { Texts = new() { ["yes"] = "Yes" } },
            new TextPage { Texts = new() { ["only"] = "Only here" } },
            new TextPage
            {
                Language = "de",
                Texts = new() { ["yes"] = "Ja" },
            },
        ]);

    private sealed class ArabicSystem : ILocalizationSystem
    {
        public event Action? LanguageChanged;

        public bool IsRightToLeft { get; private set; } = true;

        public string GetString(string key) => key;

        public bool TryGetString(string key, out string text)
        {
            text = key;
            return true;
        }

        public void Change(bool isRightToLeft)
        {
            // The direction must be set before the event, because listeners read it while they are
            // being called.
            IsRightToLeft = isRightToLeft;
            LanguageChanged?.Invoke();
        }
    }
}
