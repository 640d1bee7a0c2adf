/*
 * Checks that a reward reveal holds the time scale at 0 from Show until taps have closed it, and
 * that the scale returns to 1 when its screen is destroyed halfway.
 */
using Torvik.Shop;

namespace Torvik.Content.Shop.Tests;

public sealed class RewardRevealTests
{
    /// <summary>It covers the cave in which somebody may be on his way to the player.</summary>
    [Fact]
    public void TheWorldStandsStillWhileSomethingIsHandedOver()
    {
        using var game = new TestGame();
        var screen = game.Add(RevealScreen.Build(out var reveal));
        reveal.Show(new RewardGiver.Chest("thank_you_box"), [new("gem", 200), new("card", 12)]);
        // The limit of 40 taps makes a reveal that won't close fail the assertion below instead of
        // looping forever.
        for (var tap = 0; reveal.IsShown && tap < 40; tap++)
        {
            Assert.Equal(0, Time.Scale);
            reveal.Tap();
            game.RunFor(.5f);
        }
        Assert.False(reveal.IsShown);
        Assert.Equal(1, Time.Scale);

        reveal.Show(new RewardGiver.Chest("thank_you_box"), [new("gem", 200)]);
        screen.Destroy();
        game.Step();
        Assert.Equal(1, Time.Scale);
    }
}
