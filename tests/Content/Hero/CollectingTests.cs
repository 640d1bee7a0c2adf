/*
 * Tests how loose gems and ore get to the player and into his backpack. Objects are placed at
 * measured distances, or the bag is filled to its limit, and the game then runs for a while
 * because collecting happens as time passes.
 */
using Torvik.Content.Economy;
using Torvik.Content.Items.Tests;
using Torvik.Content.Mining;
using Torvik.Mining;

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
        // Two seconds with the gems at x = 7 must bring nothing. After the warp to x = 5 they are
        // 2 units away and come within half a second.
        Assert.Equal(0, Currencies.Gems.Value);

        player.Warp(new(5, 0, 0));
        game.RunFor(.5f);

        Assert.Equal(3, Currencies.Gems.Value);
    }

    [Fact]
    public void APlayerWhoPutsOnALargerBagTakesTheOreAtHisFeet()
    {
        using var game = new TestGame();
        game.Add(RockFields.Generator());
        var player = Wardrobe.Place(game);
        var backpack = player.Backpack;
        var ore = game.Game.Scenes.Find<OreFactory>()!;
        // Filled to the last place, so that the free piece beside the player can't be picked up
        // until a larger bag is worn.
        while (backpack.Count < backpack.Size)
            backpack.AddItemToInventory(ore.CreateBySetting(OreSettings.Pennystone));
        var piece = ore.CreateBySetting(OreSettings.Pennystone);
        piece.Transform.Position = new(1, .5f, 0);
        piece.SetFree();
        game.RunFor(1);
        Assert.DoesNotContain(piece, backpack.Items);

        player.Wear(game, "wheeled_trunk");
        game.RunFor(2);

        Assert.Contains(piece, backpack.Items);
    }

    [Theory]
    [InlineData("{\"items\":null}")]
    [InlineData("{\"items\":[null]}")]
    public void AfterADamagedSaveOreIsKeptAgain(string saved)
    {
        using var game = new TestGame();
        // Written before the player is placed, so that his backpack starts from the damaged text:
        // a missing list, or a list with an empty entry.
        Preferences.SetString("player_backpack", saved);
        game.Add(RockFields.Generator());
        var backpack = Wardrobe.Place(game).Backpack;

        backpack.AddItemToInventory(game.Game.Scenes.Find<OreFactory>()!.CreateBySetting(OreSettings.Pennystone));
        // Leaves time for the backpack to be saved. The check reads the stored text, not the bag,
        // so ore that was merely held in memory would fail.
        game.RunFor(5);

        Assert.Contains("pennystone", Preferences.GetString("player_backpack", ""));
    }
}
