using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class MatchSummaryTests
{
    [Fact]
    public void WhoeverPressesAgainOnceTooOftenStaysForTheNextMatch()
    {
        using var game = new TestGame();
        game.Add(MatchOverScreen.Build(out var outcome));
        game.Add(MatchSummaryScreen.Build(out var page));
        var wishes = new List<MatchSummaryWish>();
        page.Wished += wishes.Add;
        var summary = new MatchSummary(
            new(Neighbours.Mode, IsWon: false),
            [new(new("Ada", 2, IsMe: true))],
            [],
            new(10, 1, 1.5f),
            new(new("ticket", 1, 0))
        );
        outcome.Show(summary.Outcome);
        ScreenStates.MatchOver.ResetToState();
        game.RunFor(1);
        Press(Key.Enter);
        page.Show(summary);
        ScreenStates.MatchSummary.ResetToState();
        game.RunFor(1);
        Press(Key.Enter);
        // That one was still for the screen before.
        Assert.Empty(wishes);
        Press(Key.Enter);
        Assert.IsType<MatchSummaryWish.Again>(Assert.Single(wishes));

        page.Show(summary with { Again = summary.Again with { IsAsked = true } });
        for (var i = 0; i < 3; i++)
            Press(Key.Enter);
        Assert.Single(wishes);

        Press(Key.Left);
        Press(Key.Enter);
        Assert.IsType<MatchSummaryWish.GoHome>(wishes[^1]);

        void Press(Key key)
        {
            InputState.Current.Press(key);
            game.Step();
            InputState.Current.Release(key);
            game.RunFor(.5f);
        }
    }
}
