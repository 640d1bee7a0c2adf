/*
 * Lets a RollView carry its cards along and checks when they pass the edge, in which order, and
 * where they come in again. The direction changes only which coordinate is read. The second test
 * covers a strip that is empty when it first wakes and gets a card while inactive.
 */
namespace Torvik.Ui.Tests;

public sealed class RollViewTests
{
    [Theory]
    [InlineData(RollView.Direction.Horizontal)]
    [InlineData(RollView.Direction.Vertical)]
    public void WhatHasLeftOnOneSideWaitsOnTheOther(RollView.Direction mode)
    {
        using var game = new TestGame();
        var cards = Enumerable.Range(0, 3).Select(static _ => new GameObject("Card").At(At.BottomLeft)).ToArray();
        var strip = new RollView
        {
            Mode = mode,
            Step = 200,
            Speed = 100,
        };
        var left = new List<GameObject>();
        strip.PanelReachedEdge += left.Add;
        game.Add(
            new GameObject("Screen") { new Canvas { Reference = new(1280, 720) } }[
                new GameObject("Strip") { strip }
                    .Size(300, 300)
                    .At(At.Center)[cards]
            ]
        );

        // A step of 200 at speed 100 takes 2 s, so the first card is still there at 1.9 s and gone
        // at 2.1 s.
        game.RunFor(1.9f);
        Assert.Empty(left);
        game.RunFor(.2f);
        Assert.Equal([cards[0]], left);
        game.RunFor(5.8f);

        Assert.Equal([cards[0], cards[1], cards[2]], left);
        var isVertical = mode == RollView.Direction.Vertical;
        // After 7.9 s the cards have moved 790 and each has left once, at 2, 4 and 6 s, and been
        // set back by 3 × 200 = 600. From 0, 200 and 400 that gives -190, 10 and 210, with some
        // room for the length of a frame.
        Assert.Equal(
            [-190f, 10, 210],
            cards.Select(card => isVertical ? card.Rect.Position.Y : card.Rect.Position.X),
            static (expected, place) => MathF.Abs(expected - place) < 5
        );
    }

    [Fact]
    public void WhatOpensEmptyRollsOnceItIsFilled()
    {
        using var game = new TestGame();
        var strip = new GameObject("Strip") { new RollView { Step = 200 } };
        game.Add(strip);
        game.RunFor(.1f);

        strip.Active = false;
        var card = new GameObject("Card").At(At.BottomLeft);
        strip.Add(card);
        // The place is read without a step, so it has to be right as soon as the strip is active
        // again.
        strip.Active = true;

        Assert.Equal(0, card.Rect.Position.X);
    }
}
