using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Hero.Turbo;
using Torvik.Tests.Shop;

namespace Torvik.Content.Tests;

public sealed class TurboTests
{
    [Fact]
    public void DiggingWithoutAPauseEndsInABurstThatCostsOneCharge()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(TestRock.At(0, 1.8f, health: 1_000_000));
        Currencies.TurboEnergy.Value = 3;

        game.RunFor(12);
        Assert.Equal(0, player.Turbo.Value);

        player.Turbo.Unlock();
        game.WaitFor(() => player.Turbo.CurrentState == PlayerTurboMode.State.Turbo, limit: 20);
        Assert.Equal(2, Currencies.TurboEnergy.Value);
        Assert.True(player.Animator.IsTurbo);

        game.RunFor(3.2f);
        Assert.False(player.Animator.IsTurbo);
    }

    [Fact]
    public void AnEmptyStandFillsInTimeOrForAFilm()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var stand = game.Add(TurboBottles.TurboStand()).Need<TurboModeSpawner>();
        game.WaitFor(() => Currencies.TurboEnergy.Value == 5, limit: 5);
        player.Warp(new(0, 0, 20));
        game.RunFor(5);
        Assert.False(stand.IsSpawned);

        var panel = game.Add(TurboRefill.Window()).GetInChildren<TurboModeAdPanel>(inactive: true)!;
        panel.AdButton.VideoConfig = new Film();
        ScreenStates.TurboStand.ChangeAndRegister();
        game.RunFor(1);
        panel.AdButton.Need<Button>().Clicked.Raise();
        game.RunFor(1);
        Assert.True(stand.IsSpawned);
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(38, 40)]
    [InlineData(45, 45)]
    public void ABottleFillsUpAndTakesNothingAway(int before, int after)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        Currencies.TurboEnergy.Value = before;

        player.Turbo.AddEnergy(default);
        Assert.Equal(after, Currencies.TurboEnergy.Value);
    }
}
