using Torvik.Items;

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
        game.Await(() => veil is { IsShown: true, IsPlayingAnimation: false });

        while (WinningsView.IsOverAll)
        {
            Assert.Equal(1, veil.Group.Alpha);
            game.Step();
        }
    }
}
