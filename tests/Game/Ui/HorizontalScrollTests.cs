/*
 * Checks that a HorizontalScroll comes to rest with a card in the middle, whether moved by touch,
 * bar, arrows or code, and that dots and arrows keep up with the cards. Each test builds a canvas
 * with a window and its cards, steps once so that the layout exists, moves the scroll and waits
 * 1.5 seconds for it to settle. CurrentPage and Offset are then compared together, because a page
 * near an end can't always be centred.
 */
namespace Torvik.Ui.Tests;

public sealed class HorizontalScrollTests
{
    /// <summary>Seven cards in a window for three. One of them is hidden.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(-105, 2, 100)]
    [InlineData(-230, 3, 200)]
    [InlineData(-900, 5, 300)]
    public void TheNearestCardComesToTheMiddle(float way, int card, float offset)
    {
        using var game = new TestGame();
        var cards = new GameObject("Cards") { new Group() }
            .FitContent()
            .At(At.Left);
        // Card 1 is hidden, so six cards make 600 and the offset ends at 300. Pages count only
        // visible cards: page n is centred at 100 * n - 100, kept within 0 and 300. A drag of -230
        // is nearest to page 3 at 200, and -900 stops at page 5 with 300, not 400.
        for (var i = 0; i < 7; i++)
            cards.Add(new GameObject($"{i}", active: i != 1).Size(100, 100));
        var scroll = new HorizontalScroll { Content = cards };
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                new GameObject("Window") { scroll }
                    .Size(300, 100)
                    .At(At.Center)[cards]
            ]
        );
        game.Step();

        var input = InputState.Current;
        var start = scroll.Rect.Middle;
        input.BeginTouch(1, start);
        game.Step();
        // The finger travels in twenty small moves over a second, as a drag would, instead of
        // jumping to its end.
        for (var step = 1; step <= 20; step++)
        {
            input.MoveTouch(1, start + new Vector2(way * step / 20, 0));
            game.RunFor(.05f);
        }
        input.EndTouch(1);
        game.RunFor(1.5f);

        Assert.Equal(card, scroll.CurrentPage);
        Assert.Equal(offset, scroll.Offset.X, .01f);
    }

    [Fact]
    public void WhereTheLastCardGoesTheOneBeforeItIsShown()
    {
        using var game = new TestGame();
        var (window, scroll, cards) = Window(cardCount: 4);
        game.Add(new GameObject("Screen") { new Canvas() }[window]);
        game.Step();
        scroll.LerpToPage(3);
        game.RunFor(1.5f);
        // The scroll rests at 900 on page 3 when that card disappears. It must move to page 2 at
        // 600 by itself, without another call.
        cards[3].Active = false;
        game.RunFor(1.5f);
        Assert.Equal((2, 600), (scroll.CurrentPage, scroll.Offset.X));
    }

    [Fact]
    public void OneBelowTheOtherTheyComeToTheMiddleToo()
    {
        using var game = new TestGame();
        var cards = new GameObject("Cards").Size(100, 500).At(At.Top);
        for (var i = 0; i < 5; i++)
            cards.Add(new GameObject($"{i}").Size(100, 100).At(At.Top, 0, 100 * i));
        var scroll = new HorizontalScroll
        {
            Content = cards,
            IsHorizontal = false,
            IsVertical = true,
        };
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                new GameObject("Window") { scroll }
                    .Size(100, 300)
                    .At(At.Center)[cards]
            ]
        );
        game.Step();
        // Card 2 is the middle one of five. At offset 100 the window shows 100 to 400 of the 500,
        // whose middle is 250, the middle of that card.
        scroll.LerpToPage(2);
        game.RunFor(1.5f);
        Assert.Equal(100, scroll.Offset.Y, .01f);
    }

    [Fact]
    public void ABarAndKeysMoveItTooAndEachCardHasItsDot()
    {
        using var game = new TestGame();
        var (window, scroll, cards) = Window(cardCount: 4);
        var handle = new GameObject("Handle").Fill();
        var bar = new ScrollBar
        {
            Scroll = scroll,
            Handle = handle,
            IsHorizontal = true,
        };
        var dots = new GameObject("Dots")
        {
            new ScrollDotHelper { ScrollHelper = scroll, DotOrigin = static (_, page) => new GameObject($"{page}") },
        };
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                window,
                new GameObject("Bar") { bar }
                    .Size(300, 20)
                    .At(At.Bottom)[handle],
                dots
            ]
        );
        game.Step();

        var input = InputState.Current;
        // The bar is 300 wide, so 140 from its middle is close to the right end, and the scroll
        // must settle on the last page.
        input.BeginTouch(1, bar.Rect.Middle + new Vector2(140, 0));
        game.Step();
        input.EndTouch(1);
        game.RunFor(1.5f);
        Assert.Equal((3, 900), (scroll.CurrentPage, scroll.Offset.X));

        // As keys do with the card that they choose.
        scroll.Reveal(cards[1]);
        game.RunFor(1.5f);
        Assert.Equal((1, 300), (scroll.CurrentPage, scroll.Offset.X));

        // One hidden card leaves three dots, and two added ones make five. Only active dots are
        // counted, and one step is enough for the change to show.
        cards[0].Active = false;
        game.Step();
        Assert.Equal(3, dots.Transform.Children.Count(static dot => dot.GameObject.Active));
        scroll.Content.Add(new GameObject("4").Size(300, 100));
        scroll.Content.Add(new GameObject("5").Size(300, 100));
        game.Step();
        Assert.Equal(5, dots.Transform.Children.Count(static dot => dot.GameObject.Active));
    }

    [Fact]
    public void ThereIsAnArrowForEachSideOnWhichMoreCardsLie()
    {
        using var game = new TestGame();
        var (window, scroll, cards) = Window(cardCount: 3);
        var (back, on) = (new GameObject("Back") { new Button() }, new GameObject("On") { new Button() });
        game.Add(
            new GameObject("Screen") { new Canvas() }[
                window,
                new GameObject("Arrows")
                {
                    new HorizontalScrollNavigation
                    {
                        HorizontalScroll = scroll,
                        PrevButton = back.Need<Button>(),
                        NextButton = on.Need<Button>(),
                    },
                }[back, on]
            ]
        );
        AssertArrows(false, true);
        on.Need<Button>().Click();
        AssertArrows(true, true);
        on.Need<Button>().Click();
        AssertArrows(true, false);
        // This leads back to the middle card, and with its neighbours hidden no side has anything
        // left, so both arrows go.
        back.Need<Button>().Click();
        (cards[0].Active, cards[2].Active) = (false, false);
        AssertArrows(false, false);

        void AssertArrows(bool isBack, bool isOn)
        {
            // Waits first, because the arrows are judged where the scroll comes to rest.
            game.RunFor(1.5f);
            Assert.Equal((isBack, isOn), (back.Active, on.Active));
        }
    }

    /// <summary>
    /// Cards are as wide as the window, so page n rests at offset 300 * n. The caller still has to
    /// put the window under a canvas and step the game.
    /// </summary>
    private static (GameObject Window, HorizontalScroll Scroll, GameObject[] Cards) Window(int cardCount)
    {
        GameObject[] cards =
        [
            .. Enumerable.Range(0, cardCount).Select(static i => new GameObject($"{i}").Size(300, 100)),
        ];
        var content = new GameObject("Cards") { new Group() }
            .FitContent()
            .At(At.Left)[cards];
        var scroll = new HorizontalScroll { Content = content };
        var window = new GameObject("Window") { scroll }
            .Size(300, 100)
            .At(At.Center)[content];
        return (window, scroll, cards);
    }
}
