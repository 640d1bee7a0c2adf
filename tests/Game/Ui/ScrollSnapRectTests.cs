/*
 * Checks ScrollSnapRect with three pages in a row, moved by touch in the first test and by calls
 * in the second. After a drag the current page, the offset and the CanvasGroup that takes input
 * must agree. The second test puts items on the pages and follows their focus events and
 * distances. Both let the scene run before they move anything.
 */
namespace Torvik.Ui.Tests;

public sealed class ScrollSnapRectTests
{
    /// <summary>
    /// Pages are 400 wide. A quick drag of 120 turns the page, the same way done slowly falls back,
    /// and a slow 270 is past the half and turns. 900 is 2.25 pages and ends on page 2, and a drag
    /// to the right on the first page stays there.
    /// </summary>
    [Theory]
    [InlineData(-120, 0.1f, 1)]
    [InlineData(-120, 0.6f, 0)]
    [InlineData(-270, 0.6f, 1)]
    [InlineData(-900, 0.6f, 2)]
    [InlineData(120, 0.1f, 0)]
    public void ADragEndsOnAPage(float way, float seconds, int page)
    {
        using var game = new TestGame();
        var pages = Enumerable.Range(0, 3).Select(_ => new CanvasGroup()).ToArray();
        var content = new GameObject("Pages").Size(1200, 200).At(At.TopLeft);
        foreach (var leaf in pages)
            content.Add(new GameObject("Page") { leaf });
        var scroll = new ScrollSnapRect
        {
            Content = content,
            Pages = pages,
            IsHorizontal = true,
            IsVertical = false,
        };
        game.Add(
            new GameObject("Screen") { new Canvas { Reference = new(1280, 720) } }[
                new GameObject("Window") { scroll }
                    .Size(400, 200)
                    .At(At.Center)[content]
            ]
        );
        game.RunFor(0.1f);

        var input = InputState.Current;
        var start = scroll.Rect.Middle;
        input.BeginTouch(1, start);
        game.Step();
        // Five equal moves share the time equally, so the speed at release is that of the whole
        // drag: 120 in 0.1 s is 1200 per second, in 0.6 s only 200.
        for (var step = 1; step <= 5; step++)
        {
            input.MoveTouch(1, start + new Vector2(way * step / 5, 0));
            game.RunFor(seconds / 5);
        }
        input.EndTouch(1);
        // Leaves time to settle, since the offset is compared exactly.
        game.RunFor(1.5f);

        Assert.Equal((page, page * 400f), (scroll.CurrentPage, scroll.Offset.X));
        // FindIndex gives the first match, so this also shows that no earlier page takes input.
        Assert.Equal(page, Array.FindIndex(pages, static leaf => leaf.IsInteractable));
    }

    [Fact]
    public void PagesKnowWhetherTheyAreOpenAndHowFarTheyAre()
    {
        using var game = new TestGame();
        var told = "";
        var items = Enumerable.Range(0, 3).Select(static i => new Item { Name = $"{i}" }).ToArray();
        // The handlers are attached before the scene is built, so the focus that page 0 gets at
        // the start is heard too.
        foreach (var item in items)
        {
            item.OnFocused += focused => told += $"+{((Item)focused).Name}";
            item.OnUnfocused += left => told += $"-{((Item)left).Name}";
        }
        var pages = items
            .Select(static item => new GameObject("Page") { new CanvasGroup(), item }.Size(300, 100))
            .ToArray();
        var content = new GameObject("Pages") { new Group() }
            .FitContent()
            .At(At.Left)[pages];
        var scroll = new ScrollSnapRect
        {
            Content = content,
            IsHorizontal = true,
            IsVertical = false,
            Pages = [.. pages.Select(static page => page.Need<CanvasGroup>())],
        };
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                new GameObject("Window") { scroll }
                    .Size(300, 100)
                    .At(At.Center)[content]
            ]
        );
        game.Step();

        scroll.NextScreen();
        scroll.LerpToPage(9);
        scroll.NextScreen();
        // The start gives +0 and the first call -0+1. Page 9 is cut to the last one and gives
        // -1+2, and a further call at the end adds nothing. No step runs between the calls, so the
        // events come before the view has moved.
        Assert.Equal("+0-0+1-1+2", told);
        game.RunFor(2);
        // With the last page in focus, the others are two and one page widths of 300 away.
        Assert.Equal([600, 300, 0], items.Select(static item => item.Distance));
    }

    /// <summary>
    /// Keeps the last distance it was told so that the test can read it. Name hides the inherited
    /// one, so the handlers cast to Item to get this value.
    /// </summary>
    private sealed class Item : ScrollSnapRectItemBase
    {
        public new string Name { get; init; } = "";
        public float Distance { get; private set; }

        public override void DistanceToFocus(float distance) => Distance = distance;
    }
}
