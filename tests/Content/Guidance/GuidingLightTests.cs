using Torvik.Content.Economy;
using Torvik.Content.Hero.Tests;
using Torvik.Guidance;

namespace Torvik.Content.Guidance.Tests;

public sealed class GuidingLightTests
{
    [Fact]
    public void NobodyIsLedBackToADefeatWithTheSameWeapon()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.Add(
            new GameObject("Foe", at: new(20, 0, 0))
            {
                new Goal { Order = 10, IsDue = static () => true },
            }
        );
        game.Add(
            new GameObject("Rocks", at: new(-60, 0, 0))
            {
                new Goal { Order = 20, IsDue = static () => true },
            }
        );
        var body = new GameObject("Body");
        var light = game.Add(
            new GameObject("Light")
            {
                new GuidingLight { Body = body, LeadsAtOnce = static () => true },
            }
        );
        light.Add(body);
        game.RunFor(2);
        Assert.True(light.Transform.Position.X > 1);

        player.Warp(new(20, 0, 0));
        player.IsInCombatZone = true;
        player.Health.Kill();
        game.RunFor(.1f);
        player.IsInCombatZone = false;
        game.RunFor(4);
        player.Warp(default);
        game.RunFor(2);
        Assert.True(light.Transform.Position.X < -1);

        Currencies.Coins.Add(1000);
        Upgrades.Weapon.BuyLevel();
        game.RunFor(3);
        Assert.True(light.Transform.Position.X > 1);
    }
}
