/*
 * Drives the tester's console through its page on a Desk, and its view, colours and filter also
 * directly. Lines enter through GameLog.Current, and the tests read the result as text from
 * desk.Paper. Since the paper also holds buttons and headings, the expected lines are picked out
 * by Intersect, which keeps their order, or by their beginning.
 */
using Orlith.TesterGUI;

namespace Orlith.Tests;

public sealed class ConsoleTests
{
    private const string SmallBuffer = """
        { "TesterGUIConfigNode": { "console": { "bufferLength": 20, "bufferRemoveChunk": 5 } } }
        """;

    [Fact]
    public void TypingFiltersWhatIsThereAndWhatComes()
    {
        using var desk = new Desk();
        desk.Overlay.Show();
        foreach (var line in (string[])["tea", "Teapot", "cake"])
            GameLog.Current.Message(line);

        desk.Paper.Set("Filter", "tea");
        GameLog.Current.Message("steam");
        GameLog.Current.Message("pie");
        // The filter starts without regard to case and looks inside words, so both "Teapot" and
        // "steam" match "tea".
        var filtered = desk.Paper.Read().Intersect(["tea", "Teapot", "cake", "steam", "pie"]);
        Assert.Equal(["tea", "Teapot", "steam"], filtered);

        desk.Paper.Press("More");
        desk.Paper.Press("Case insensitive");
        desk.Paper.Press("Exclude (invert)");
        filtered = desk.Paper.Read().Intersect(["tea", "Teapot", "cake", "steam", "pie"]);
        // With case counting, "Teapot" no longer matches "tea". Turned round, the filter shows it
        // together with the two lines that never matched.
        Assert.Equal(["Teapot", "cake", "pie"], filtered);
    }

    [Fact]
    public void TheOldestLinesGoAtOnceAlsoFromAFilteredView()
    {
        using var desk = new Desk(SmallBuffer);
        desk.Overlay.Show();
        desk.Paper.Press("Clear");
        desk.Paper.Set("Filter", "line");
        for (var i = 1; i <= 26; i++)
        {
            GameLog.Current.Message($"line {i}");
            // Reading in each round has the filtered view drawn between additions, so it must
            // follow a removal that happens while it is in use.
            desk.Paper.Read();
        }

        Assert.Equal(
            Enumerable.Range(6, 21).Select(static i => $"line {i}"),
            desk.Paper.Read().Where(static line => line.StartsWith("line", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void ALineThatIsTooLongForTheListIsReadWholeByAClick()
    {
        using var desk = new Desk();
        desk.Overlay.Show();
        var whole = new string('x', 301);
        GameLog.Current.Message(whole);

        // The list shows the first 300 characters and a note, so 301 is the shortest text that is
        // cut.
        desk.Paper.Press($"{whole[..300]} (log trimmed)");

        Assert.Contains(whole, desk.Paper.Read());
    }

    [Fact]
    public void ARecordingHasTheLinesBeforeAndAfterItsStartAndCanBeReadAgain()
    {
        using var desk = new Desk(
            """
            { "TesterGUIConfigNode": { "enabledStatusConfiguration": { "foldoutStatus": [
                { "foldoutName": "ConsoleLogReplayFoldout", "enabled": true } ] } } }
            """
        );
        GameLog.Current.Message("before");
        desk.Open("Console Log Files");
        desk.Paper.Press("Save current and record");
        GameLog.Current.Message("after");
        desk.Paper.Press("Stop and back to live");
        GameLog.Current.Message("much later");

        var file = Assert.Single(Directory.GetFiles(Application.Folders.Persistent, "Log *.log"));
        desk.Paper.Press("Log files");
        desk.Paper.Press("Log files");
        desk.Paper.Press(Path.GetFileName(file));

        Assert.Equal(["before", "after"], desk.Paper.Read().Intersect(["before", "after", "much later"]));
    }

    [Fact]
    public void OfTwoColoursForALineTheFirstInTheConfigurationCounts()
    {
        using var game = new TestGame();
        var (tea, pot) = (
            new ColorFilterConfiguration { FilterString = "tea", Color = new(0, 1, 0) },
            new ColorFilterConfiguration { FilterString = "pot", Color = new(0, 0, 1) }
        );
        var settings = new ConsoleConfiguration { ColorFilters = [tea, pot] };
        var view = new ConsoleView(settings);
        // "teapot" matches both filters, but without HasColors neither counts. Once colours are
        // on, a line that matches no filter is dimmed.
        Assert.Equal(UIStyles.NormalColor, ColorOf("teapot"));

        view.HasColors = true;
        Assert.Equal(tea.Color, ColorOf("teapot"));
        Assert.Equal(UIStyles.DimColor, ColorOf("cake"));
        view.Colorize("tea", isColored: false);
        Assert.Equal(pot.Color, ColorOf("teapot"));

        // The choice is the same after the next start.
        view = new ConsoleView(settings) { HasColors = true };
        Assert.Equal(pot.Color, ColorOf("teapot"));

        // This reads the variable view at each call, so after the assignment above it asks the new
        // view.
        Color ColorOf(string text) => view.ColorOf(new ConsoleMessage(1, LogSeverity.Message, text, null));
    }

    [Fact]
    public void AHugeLogIsLookedThroughBitByBit()
    {
        using var game = new TestGame();
        var log = new MessageList();
        for (var i = 1; i <= 1_000_000; i++)
            log.Add(new ConsoleMessage(i, LogSeverity.Message, i % 100_000 == 0 ? "a needle" : "a lot of hay", null));
        var filtered = new FilteredMessages(log, new ConsoleMessageFilter(["needle"], true, false));

        // One call must not get through the whole log, or a huge log would hold up a frame.
        filtered.Continue();
        Assert.True(filtered.Found.Count < 10);
        for (var frame = 0; frame < 10_000 && filtered.Found.Count < 10; frame++)
            filtered.Continue();

        Assert.Equal(10, filtered.Found.Count);
    }
}
