/*
 * Checks that the hint to upgrade the pickaxe comes back, after a pause, for a player who can pay
 * and keeps digging at a hard rock.
 */
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Guidance;
using Torvik.Hero;

namespace Torvik.Content.Hero.Tests;

public sealed class PickaxeHintTests
{
    [Fact]
    public void APlayerWhoDigsOnHearsOfTheSmithAgainAfterAWhile()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var hint = game.Game.Scenes.Find<PlayerHints>()!.UpgradePickaxeScalable;
        Currencies.Coins.Value = 1000;
        // With this much health the rock outlasts the whole test.
        var rock = game.Add(TestRock.At(0, 0, health: 1_000_000));
        rock.Need<TestRock>().IsHard = true;
        rock.Transform.Position = PlayerFacade.Instance!.Transform.Position + new Vector3(0, 0, 1.8f);

        game.WaitFor(() => hint.IsShown, limit: 5);
        game.WaitFor(() => !hint.IsShown, limit: 8);
        // Looked at once a second, the hint must stay away for 25 s and return within 10 more.
        for (var second = 0; second < 25; second++)
        {
            game.RunFor(1);
            Assert.False(hint.IsShown);
        }
        game.WaitFor(() => hint.IsShown, limit: 10);
        Assert.True(PlayerFacade.Instance.IsAttacking);
    }
}
