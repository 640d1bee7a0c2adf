/*
 * Checks what a player finds in and around the caves: a stamp that revalues rocks, a whetstone, a
 * golden pickaxe, loose tea and biscuits that heal. The tests put a find near the player or the
 * rocks, let the game run for a while and read the level, time, currency or health that changed.
 * Waiting times and ranges leave room for steps of the game, so their bounds belong together.
 */
using Torvik.Collectables;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Trundle;
using Torvik.Mining;
using Torvik.Rover;
using Torvik.Ui;

namespace Torvik.Content.Mining.Tests;

public sealed class FindTests
{
    [Fact]
    public void RevaluedRocksGiveTheDearerOreUntilThePlayerLeaves()
    {
        using var game = new TestGame();
        // One row of nine rocks, so that the first is within the stamp's reach and the last is
        // not.
        var chunk = RockFields.Chunk("chunk", OreSettings.Pennystone, 9, 1, default);
        var cave = TestCave.Enter(game, chunk);
        var (near, far) = (cave.Rock(), cave.Rock(8));
        var stamp = ChunkPrizes.Revaluation(OreSettings.Plumglass);
        cave.GameObject.Add(stamp);
        stamp.Transform.Position = near.Transform.Position;
        game.RunFor(1.2f);

        stamp.Need<ICollectable>().OnCollected(0);
        game.RunFor(2);
        near.Burst();
        far.Burst();
        game.RunFor(3);

        var ores = cave.Backpack.Pieces.Select(static piece => ((ResourceFlying)piece).ResourceSettings).Distinct();
        // Ordered by price, Pennystone comes first. Finding both ores shows that the far rock kept
        // its own.
        Assert.Equal([OreSettings.Pennystone, OreSettings.Plumglass], ores.OrderBy(static ore => ore.Price));

        cave.Leave();
        // The same id brings back the saved chunk, but the dearer ore isn't saved with it.
        var again = TestCave.Enter(game, RockFields.Chunk("chunk", OreSettings.Pennystone, 9, 1, default));
        again.Rock(0).Burst();
        game.RunFor(3);
        Assert.All(
            again.Backpack.Pieces,
            static piece => Assert.Equal(OreSettings.Pennystone, ((ResourceFlying)piece).ResourceSettings)
        );
    }

    [Fact]
    public void WhatLiesAboutSharpensAndLengthensThePickaxe()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        // Read before the finds are added, because the upgrade level is compared with its earlier
        // value.
        var level = Upgrades.Pickaxe.Level;
        game.Add(new GameObject("Whetstone") { ChunkPrizes.LooseWhetstone() });
        game.Add(new GameObject("Golden pickaxe") { ChunkPrizes.GoldenPickaxe() });
        game.RunFor(2);

        Assert.Equal(level + 1, Upgrades.Pickaxe.Level);
        Assert.InRange(player.PowerUp.TimeLeft, 20, 25);

        // Looking at Trundle's wares doesn't shorten the effect.
        game.Add(GameHud.Hud());
        game.Add(TrundleTrade.Window());
        game.RunFor(1);
        ScreenStates.Rover.ChangeAndRegister();
        game.RunFor(1);
        // Both bounds are two lower than before, for the two seconds that have run since then.
        Assert.InRange(player.PowerUp.TimeLeft, 18, 23);

        // The effect of Trundle's bottle begins when the player leaves his screen, and ends when he asks for the next
        // one.
        game.Game.Scenes.Find<PowerUpView>()!.PowerUpFreeButton.Click();
        ScreenStates.Gameplay.ChangeAndRegister();
        game.RunFor(2);
        // The minute counts from leaving the screen, so about two seconds of it are spent by now.
        Assert.InRange(player.PowerUp.TimeLeft, 57, 60);
        ScreenStates.Rover.ChangeAndRegister();
        game.RunFor(1);
        Assert.False(player.PowerUp.Enabled);
    }

    [Fact]
    public void WhatNoBalanceShowsIsToldOverTheHead()
    {
        using var game = new TestGame();
        PlayerWalkTests.Place(game);
        game.Add(FloatingTexts.Root());
        game.Add(new GameObject("Cup") { ChunkPrizes.LooseTea() });
        // Waits for the tea to arrive, as the text over the head belongs to that moment.
        game.WaitFor(static () => Currencies.Tea.Value == 1, limit: 2);

        var told = Assert.Single(FloatingTextsRoot.Instance!.PoolTransform.GetAllInChildren<FloatingText>());
        Assert.Equal("prize_tea +1", told.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void ABiscuitWaitsForAPlayerWhoLacksSomething()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var plate = game.Add(TeaBiscuits.Plate("plate")).Need<CollectableDropper>();
        // The player has full health, so the biscuit stays on the plate although he stands there.
        game.RunFor(3);
        Assert.Equal(1, plate.DroppedCount);

        player.Health.Kill();
        game.RunFor(.5f);
        Assert.True(player.Health.IsDead);

        player.Health.SetPercent(.5f);
        game.WaitFor(() => plate.DroppedCount == 0, limit: 2);
        // The biscuit gives back a quarter of the full health: .5 + .25 = .75.
        Assert.Equal(.75f, player.Health.Percent, .01f);
    }

    [Theory]
    [InlineData(170, false)]
    [InlineData(190, true)]
    [InlineData(-365 * 24 * 3600, true)]
    public void AnEatenBiscuitComesAgainInTimeWhateverTheClockSays(int seconds, bool comes)
    {
        using var game = new TestGame();
        // A fixed start makes the times below independent of the computer's clock.
        game.Game.Clock.Utc = new DateTimeOffset(2030, 1, 1, 0, 0, 0, default);
        var player = PlayerWalkTests.Place(game);
        player.Health.SetPercent(.5f);
        var plate = game.Add(TeaBiscuits.Plate("plate")).Need<CollectableDropper>();
        // The sign follows the plate: it is shown while a biscuit is there or ready, and hidden
        // while the player has to wait.
        var sign = plate.GetInChildren<ShownWhile>()!.Shown;
        Assert.True(sign.Active);
        game.RunFor(3);
        Assert.Equal(0, plate.DroppedCount);

        // The player is at three quarters of his health and would eat the new biscuit at once, so
        // he is moved away before the clock is changed.
        player.Warp(new(9, 0, 0));
        game.Game.Clock.Utc = game.Game.Clock.Utc.AddSeconds(seconds);
        game.RunFor(2);

        Assert.Equal(comes ? 1 : 0, plate.DroppedCount);
        Assert.Equal(comes, sign.Active);
    }
}
