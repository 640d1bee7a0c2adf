using Torvik.Content.Economy;
using Torvik.Content.Mining;

namespace Torvik.Content.Hero.Tests;

public sealed class CollectingTests
{
    [Fact]
    public void ThePlayerTakesWhatIsAtHandAndNothingFromAfar()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(new GameObject("Far", at: new(7, 0, 0)) { ChunkPrizes.LooseGems(3) });
        game.Add(TestRock.At(-8, 0));
        game.RunFor(2);
        Assert.Equal(0, Currencies.Gems.Value);

        player.Warp(new(5, 0, 0));
        game.RunFor(.5f);

        Assert.Equal(3, Currencies.Gems.Value);
    }
}
