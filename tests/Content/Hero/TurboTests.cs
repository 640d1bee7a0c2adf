using Torvik.Content.Economy;
using Torvik.Hero.Turbo;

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
