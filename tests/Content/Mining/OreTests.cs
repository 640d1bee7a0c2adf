/*
 * Checks the price of an ore, its values in hard mode and the way of a piece of ore into a
 * backpack. SetupTarget sends a piece off and reserves a place for it; the place is given back if
 * the piece can't get in or is disposed on its way. The pieces come from the cave's OreFactory,
 * while the backpack is the cave's own or a tiny one made for the test.
 */
using Torvik.Economy;
using Torvik.HardMode;
using Torvik.Items;
using Torvik.Mining;

namespace Torvik.Content.Mining.Tests;

public sealed class OreTests
{
    [Theory]
    [InlineData(7, 1.5f, 11)]
    [InlineData(1, .1f, 1)]
    [InlineData(0, 9, 0)]
    [InlineData(int.MaxValue, 2, int.MaxValue)]
    [InlineData(5, float.PositiveInfinity, int.MaxValue)]
    [InlineData(5, -1, 0)]
    public void AMultipliedPriceIsRoundedUpAndNeverADebt(int price, float multiplier, int expected)
    {
        using var game = new TestGame();
        var ore = new RockSettings { BasePrice = price, CoinMultiplier = new("coin_multiplier", multiplier) };

        Assert.Equal(expected, ore.Price);
    }

    [Fact]
    public void HardModeHasItsOwnPrices()
    {
        using var game = new TestGame();
        Assert.Equal((2, 20), (OreSettings.Pennystone.Price, OreSettings.Pennystone.GetFinalHealth()));

        HardModeController.Level = 1;

        // The health is 20 + 517; RockFieldTests finds the same sum in a saved rock.
        Assert.Equal((70, 537), (OreSettings.Pennystone.Price, OreSettings.Pennystone.GetFinalHealth()));
        Assert.Equal("---H1---", HardModeController.PreFix(1));
        // Level 0 has no prefix, so its saved keys are the plain ones.
        Assert.Equal("", HardModeController.PreFix(0));
    }

    [Fact]
    public void APieceFallsDownBesideAFullBackpackAndCanSetOutAgain()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Pennystone, 1, 1));
        cave.Backpack.IsFull = true;
        var piece = cave.Generator.OreFactory.CreateByName("pennystone")!;

        piece.SetupTarget(cave.Backpack, explicitDelay: 0, showAll: true);
        // The piece sets out even though the backpack is full; it is turned away later.
        Assert.True(piece.IsInFly);
        game.RunFor(1);
        Assert.Empty(cave.Backpack.Pieces);
        Assert.True(piece.Collider.Enabled);
        // The reserved place is free again, or the backpack would count a piece that never comes.
        Assert.Equal(0, cave.Backpack.TotalFlyingResources);

        cave.Backpack.IsFull = false;
        piece.SetupTarget(cave.Backpack, showAll: true);
        game.RunFor(2);
        Assert.Equal([piece], cave.Backpack.Pieces);
        // The collider is on only while the piece lies about, not while it is carried.
        Assert.False(piece.Collider.Enabled);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    public void APieceThatIsStoppedOnItsWayLeavesItsPlaceToOthers(float delay)
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Pennystone, 1, 1));
        var holder = game.Add(new GameObject("Holder"));
        var node = new UpgradeNode { Id = "backpack" };
        // It has room for one piece, so a single reservation is enough to fill it.
        var backpack = game.Add(
            new Backpack
            {
                InitSize = 1,
                ItemsHolder = holder,
                Node = node,
            }
        );
        var piece = cave.Generator.OreFactory.CreateByName("pennystone")!;

        piece.SetupTarget(backpack, delay, showAll: true);
        Assert.False(backpack.CanPickupMore);
        piece.Dispose();
        Assert.True(backpack.CanPickupMore);
        // The piece may be used again, and begin in a backpack.
        Assert.False(piece.Trail!.Enabled);
    }

    [Fact]
    public void OnlyEveryEighthPieceOfAWholeLoadIsSeenFlying()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Pennystone, 1, 1));
        // The array matters: without it each later pass over the query would create new pieces.
        var pieces = Enumerable
            .Range(0, 17)
            .Select(_ => cave.Generator.OreFactory.CreateBySetting(OreSettings.Bluebell))
            .ToArray();

        foreach (var piece in pieces)
            piece.SetupTarget(cave.Backpack, explicitDelay: 0, showAll: false);

        Assert.Equal([0, 8, 16], pieces.Where(piece => piece.IsInFly).Select(piece => piece.FlyIndex));
        // No time has passed, so the 17 - 3 = 14 pieces that don't fly are in the backpack at
        // once.
        Assert.Equal(14, cave.Backpack.Pieces.Count);
    }
}
