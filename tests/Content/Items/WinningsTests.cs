/*
 * Checks the view that shows won cards over everything else: its veil between two handfuls, and
 * clicks that hurry it. WinningsView is reached through its static Instance once Winnings.Build
 * has been added and has run.
 */
using Torvik.Items;
using static Kits.Ui;

namespace Torvik.Content.Items.Tests;

public sealed class WinningsTests
{
    [Fact]
    public void TheVeilStaysFromOneHandfulToTheNext()
    {
        using var game = new TestGame();
        game.Add(Winnings.Build());
        game.RunFor(.1f);
        var veil = WinningsView.Instance!.Shower.Layer;
        for (var i = 0; i < 2; i++)
            WinningsView.Instance.Show([new WonCard("pudding_bowl", null, 1)], from: null);
        // The veil has to finish fading in first, because from here on it must be exactly 1 at
        // each step.
        game.Await(() => veil is { IsShown: true, IsPlayingAnimation: false });

        while (WinningsView.IsOverAll)
        {
            Assert.Equal(1, veil.Group.Alpha);
            game.Step();
        }
    }

    /// <summary>
    /// A second click after .35 s hurries the cards, so they are gone 1 s later. After .15 s it
    /// still belongs to a double click and is ignored.
    /// </summary>
    [Theory]
    [InlineData(.35f, true)]
    [InlineData(.15f, false)]
    public void APlayerWhoClicksOnWhereHeTookAPrizeHurriesItsCards(float pause, bool isHurried)
    {
        using var game = new TestGame();
        game.Add(Winnings.Build());
        game.Add(Canvas("Chores", 1)[Box().Fill().With<Image>().OnClick(Take)]);
        game.RunFor(.1f);
        InputState.Current.MoveMouse(new(300, 300));

        Click();
        game.RunFor(pause);
        Click();
        game.RunFor(1);

        Assert.Equal(isHurried, !WinningsView.IsOverAll);

        void Take() => WinningsView.Instance!.Show([new WonCard("pudding_bowl", null, 1)], from: null);

        void Click()
        {
            // Press and release each get a step of their own, so that the game sees both.
            InputState.Current.Press(MouseButton.Left);
            game.Step();
            InputState.Current.Release(MouseButton.Left);
            game.Step();
        }
    }
}
