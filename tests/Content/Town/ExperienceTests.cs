/*
 * Tests that experience is neither lost nor counted twice between being thrown and reaching the
 * level, whether through orbs or through stars in a cave. Place builds a dropper for orbs and
 * ThrowStar a cave with one star on the ground. The amount still in flight is kept in saved data,
 * which the first test reads and sets directly.
 */
using Torvik.Content.Economy;
using Torvik.Levels;
using Torvik.Town;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class ExperienceTests
{
    [Fact]
    public void WhatWasThrownWhenTheProgramEndedComesAtTheNextStart()
    {
        using var game = new TestGame();
        Place(game).CallDrop(40);
        Assert.Equal(0, LevelNodes.Main.CurrentExp);
        var underWay = DataSaveManager.Instance.GetProperty("experience_under_way", 0);
        Assert.Equal(40, underWay.Value);

        game.WaitFor(() => LevelNodes.Main.CurrentExp == 40, limit: 5);
        Assert.Equal(0, underWay.Value);

        // Stands for a program that ended with 30 in flight. Two droppers start, but only one may
        // pay it out: 40 + 30 = 70, not 100.
        underWay.Value = 30;
        Place(game);
        Place(game);
        game.Step();
        Assert.Equal((70, 0), (LevelNodes.Main.CurrentExp, underWay.Value));
    }

    /// <summary>
    /// The dropper is switched off while the collected star is still on its way, and the 5 points
    /// must arrive all the same.
    /// </summary>
    [Fact]
    public void AStarCountsAlsoForAPlayerWhoTakesItOnTheWayOutOfACave()
    {
        using var game = new TestGame();
        var (stars, star) = ThrowStar(game);

        star.OnCollected(0);
        stars.GameObject.Active = false;
        game.RunFor(4);

        Assert.Equal(5, LevelNodes.Main.CurrentExp);
    }

    /// <summary>
    /// Here the star was not collected, so it must vanish with its dropper.
    /// </summary>
    [Fact]
    public void AStarThatNobodyTookGoesWithItsCave()
    {
        using var game = new TestGame();
        var (stars, star) = ThrowStar(game);

        stars.GameObject.Destroy();
        game.RunFor(1);

        Assert.False(star.GameObject.IsActive);
    }

    /// <summary>
    /// Three seconds let the star land. Single requires that 5 points make exactly one star.
    /// </summary>
    private static (LevelCollectableDropper Stars, LevelCollectable Star) ThrowStar(TestGame game)
    {
        var ground = new GameObject("Ground");
        var stars = new LevelCollectableDropper { ObjectsPool = LooseStars.Pool, DropPoints = [ground.Transform] };
        game.Add(new GameObject("Cave") { ground, stars });
        stars.DropExp(5);
        game.RunFor(3);
        return (stars, game.Game.Scenes.FindAll<LevelCollectable>().Single());
    }

    private static ExpDropper Place(TestGame game)
    {
        var place = new GameObject("Place");
        return game.Add(
            new ExpDropper
            {
                ExpOrbPool = LevelNodes.Orbs,
                LevelNode = LevelNodes.Main,
                StartPoint = place.Transform,
                TargetPoint = place.Transform,
            }
        );
    }
}
