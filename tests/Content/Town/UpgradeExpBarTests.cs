using Torvik.Content.Economy;
using Torvik.Economy;

namespace Torvik.Content.Town.Tests;

public sealed class UpgradeExpBarTests
{
    [Fact]
    public void TheBarFillsWithEachLevelAndGivesExperienceWhenFull()
    {
        using var game = new TestGame();
        var fill = new Image();
        var bar = new UpgradeExpBar { Bar = fill, BuyInterval = 3 };
        var given = 0;
        bar.ExpDropped += amount => given += amount;
        var card = UpgradeCard.Build(Upgrades.Pickaxe, "backpack_effect", out var button);
        button.GameObject.Add(new GameObject("Experience") { fill, bar });
        game.Add(card);
        Assert.Equal(1 / 3f, fill.Amount, .001f);

        Upgrades.Pickaxe.BuyLevelForFree();
        game.Step(1f);
        Assert.Equal((2 / 3f, 0), (fill.Amount, given));

        Upgrades.Pickaxe.BuyLevelForFree();
        game.Step(1f);
        Assert.Equal((0, 2500), (fill.Amount, given));
    }
}
