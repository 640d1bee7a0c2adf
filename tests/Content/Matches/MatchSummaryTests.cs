/*
 * Presses keys on the screens around the end of a match and checks which wishes come out, above
 * all that a press too many does nothing. Each test builds its screens in a TestGame, collects the
 * wishes from the page's Wished event and lets time pass, since whether a press counts depends on
 * how long a screen has been open. Other tests watch the reward banner fade and the faces of the
 * players grow while a match is being gathered.
 */
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests the summary by keys, from one match to the next.</summary>
public sealed class MatchSummaryTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APlayerWhoPressesAgainOnceTooOftenStaysForTheNextMatch()
    {
        _game.Add(MatchOverScreen.Build(out var outcome));
        _game.Add(MatchSummaryScreen.Build(out var page));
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
        _game.RunFor(1);
        Press(Key.Enter);
        page.Show(summary);
        ScreenStates.MatchSummary.ResetToState();
        _game.RunFor(1);
        Press(Key.Enter);
        // That press was still meant for the previous screen.
        Assert.Empty(wishes);
        // By now the summary has been open for more than a second and a half, so this press
        // counts.
        Press(Key.Enter);
        Assert.IsType<MatchSummaryWish.Again>(Assert.Single(wishes));

        // Once the wish to play again is marked as asked, more presses of Enter must not send it
        // again.
        page.Show(summary with { Again = summary.Again with { IsAsked = true } });
        for (var i = 0; i < 3; i++)
            Press(Key.Enter);
        Assert.Single(wishes);

        // Moves the choice to going home, which must still work while the other wish is pending.
        Press(Key.Left);
        Press(Key.Enter);
        Assert.IsType<MatchSummaryWish.GoHome>(wishes[^1]);
    }

    [Fact]
    public void APlayerWhoSkipsTheEndOnceTooOftenSeesWhatItHasBrought()
    {
        _game.Add(MatchSummaryScreen.Build(out var page));
        var wishes = new List<MatchSummaryWish>();
        page.Wished += wishes.Add;
        page.Show(
            new(
                new(Neighbours.Mode, IsWon: false),
                [new(new("Ada", 2, IsMe: true))],
                [],
                new(10, 1, 1.5f),
                new(new("ticket", 1, 0))
            )
        );
        ScreenStates.MatchSummary.ResetToState();
        // The first Escape comes after a quarter of a second and is ignored. The half second that
        // Press lets pass is enough for the second one to count.
        _game.RunFor(.25f);
        Press(Key.Escape);
        Assert.Empty(wishes);
        Press(Key.Escape);
        Assert.IsType<MatchSummaryWish.GoHome>(Assert.Single(wishes));
    }

    [Fact]
    public void APlayerWhoPressesOnWhileHeWaitsForOthersStays()
    {
        var screen = ConnectingScreen.Build();
        _game.Add(screen);
        var window = screen.Need<ConnectingWindow>();
        var left = 0;
        window.Page.Wished += _ => left++;
        window.Page.Show(new(Neighbours.Mode, [new("Ada", 2, IsMe: true)], 2, IsAgainst: true, MatchNews.Waiting));
        window.Show();
        _game.RunFor(1);
        PressOn();
        // The others come, and before the next match he waits again.
        Press(Key.Down);
        window.Hide();
        _game.RunFor(1);
        window.Show();
        _game.RunFor(1);
        PressOn();
        Assert.Equal(0, left);

        Press(Key.Down);
        Press(Key.Enter);
        Assert.Equal(1, left);

        void PressOn()
        {
            for (var i = 0; i < 5; i++)
                Press(Key.Enter);
        }
    }

    [Fact]
    public void TheVeilBehindTheStarsStaysUntilTheSummaryCoversThePlace()
    {
        _game.Add(MatchOverScreen.RewardBanner("star", out var banner));
        banner.Show(34, static () => { });
        _game.RunFor(1);
        banner.Click();
        _game.Step();
        // One step after the click the veil must still be nearly opaque. Half a second later its
        // object must be inactive.
        Assert.InRange(banner.Group.Alpha, .8f, 1);
        _game.RunFor(.5f);
        Assert.False(banner.Group.GameObject.Active);
    }

    [Fact]
    public void APlayerWhoWaitsStaysInThePictureWhenOthersComeAndTheyBegin()
    {
        var screen = ConnectingScreen.Build();
        _game.Add(screen);
        var window = screen.Need<ConnectingWindow>();
        var me = new PlayerFace("Ada", 2, IsMe: true);
        window.Begin(MatchModes.ClosingTime, places: 3);
        window.Show();
        PlayersPanel.AddPlayer(PlayerRef.None, me);
        _game.RunFor(1);

        // The same face is added first without a number and then as player 1. It must take over
        // its old place and not grow in again, so Coming is 0, while Bo is new and makes it 1.
        PlayersPanel.AddPlayer(new(1), me);
        window.SetMessage(MatchNews.Waiting);
        Assert.Equal(0, Coming());
        PlayersPanel.AddPlayer(new(2), new("Bo", 3));
        Assert.Equal(1, Coming());
        _game.RunFor(1);
        window.SetMessage(MatchNews.Starting);
        // The new message must not start the animation of the faces again.
        Assert.Equal(0, Coming());

        // Counts the faces that are still growing.
        int Coming() =>
            _game
                .Game.Scenes.FindAll<UiAnimScalable>()
                .Count(static one => one is { IsActive: true, OnEnableShow: true, IsPlayingAnimation: true });
    }

    /// <summary>
    /// Holds the key for one step and then lets half a second pass, so each press also moves the
    /// clock of the screen under test.
    /// </summary>
    private void Press(Key key)
    {
        InputState.Current.Press(key);
        _game.Step();
        InputState.Current.Release(key);
        _game.RunFor(.5f);
    }
}
