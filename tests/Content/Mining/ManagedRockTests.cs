/*
 * Checks how a single rock takes blows: how many parts break, which ore it gives, when it reports
 * its end and what happens to the snow it wears. Each test enters a cave with one square field, 4
 * by 4 unless told otherwise, and strikes rocks through Hit.
 */
using Torvik.Content.Models;
using Torvik.Mining;

namespace Torvik.Content.Mining.Tests;

public sealed class ManagedRockTests
{
    private static GameObject Chunk(RockSettings ore, int side = 4) => RockFields.Chunk("chunk", ore, side, side);

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(4, 1, true)]
    [InlineData(6, 2, true)]
    [InlineData(15, 5, false)]
    [InlineData(1000, 7, false)]
    public void ABlowBreaksAsManyPartsAsItsDamageIsWorth(int damage, int broken, bool isHard)
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk(OreSettings.Pennystone));
        // The first rock of a field has 7 parts and 20 health, so each part has 2.86.
        var rock = cave.Rock();

        var info = rock.Hit(damage);

        Assert.Equal((7 - broken, isHard, broken == 7), (rock.PartsCount, info.IsHard, info.IsDestroyed));
    }

    [Fact]
    public void ARockGivesEachOfItsOresOnceAndTellsOnceThatItIsGone()
    {
        using var game = new TestGame();
        var cave = TestCave.Enter(game, Chunk(OreSettings.Pennystone));
        var rock = cave.Rock();
        var told = new List<bool>();
        rock.OnDestroyed += broken => told.Add(broken.IsDestroyed);

        var blows = 0;
        // The condition itself strikes. Of seven blows the last one ends the loop uncounted, so
        // six are counted.
        while (!rock.Hit(1).IsDestroyed)
            blows++;
        // A blow on a rock that is already gone must neither tell the listener again nor give more
        // ore.
        rock.Hit(1);
        game.RunFor(2);

        Assert.Equal(6, blows);
        Assert.Equal([true], told);
        Assert.Equal([2, 2, 2], cave.Backpack.Pieces.Select(piece => piece.Price));
        Assert.Equal(15, cave.Chunk().ActiveRocks.Count);
        Assert.Equal(15, cave.Root.Save[0].BlocksCount);
    }

    [Fact]
    public void WhatARockWearsFallsWithTheFirstBlowAndIsNotWornInItsNextCave()
    {
        using var game = new TestGame();
        var dressed = Chunk(OreSettings.Pennystone);
        dressed.Need<RocksChunkBase>().Dress = RockDress.Snowed;
        var cave = TestCave.Enter(game, dressed);
        var rocks = cave.Chunk().ActiveRocks;
        // Taken before the blow, because a lazy query would look at the rocks only afterwards.
        var worn = rocks.Where(WearsSomething).ToArray();
        // Some rocks wear snow and some don't, otherwise the comparisons below would prove little.
        Assert.InRange(worn.Length, 1, rocks.Count - 1);

        worn[0].Hit(1);
        // Going to the distant view and back must not put the fallen snow on again.
        cave.Root.ShowFromAfar(true);
        cave.Root.ShowFromAfar(false);
        Assert.Equal(worn[1..], rocks.Where(WearsSomething));

        cave.Leave();
        Assert.DoesNotContain(TestCave.Enter(game, Chunk(OreSettings.Pennystone)).Chunk().ActiveRocks, WearsSomething);
    }

    /// <summary>
    /// A renderer that is switched off doesn't count, so a dress may fall by being hidden.
    /// </summary>
    private static bool WearsSomething(ManagedRock rock) =>
        rock.GetAllInChildren<MeshRenderer>()
            .Any(static renderer => renderer.Enabled && RockDress.Snowed.Contains(renderer.Model));
}
