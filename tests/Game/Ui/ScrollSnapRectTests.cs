namespace Torvik.Ui.Tests;

public sealed class ScrollSnapRectTests
{
    [Fact]
    public void PagesKnowWhetherTheyAreOpenAndHowFarTheyAre()
    {
        using var game = new TestGame();
        var told = "";
        var items = Enumerable.Range(0, 3).Select(static i => new Item { Name = $"{i}" }).ToArray();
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
        Assert.Equal("+0-0+1-1+2", told);
        game.RunFor(2);
        Assert.Equal([600, 300, 0], items.Select(static item => item.Distance));
    }

    private sealed class Item : ScrollSnapRectItemBase
    {
        public new string Name { get; init; } = "";
        public float Distance { get; private set; }

        public override void DistanceToFocus(float distance) => Distance = distance;
    }
}
