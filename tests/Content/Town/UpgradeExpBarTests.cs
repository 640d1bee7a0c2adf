/*
 * Checks the experience that upgrades bring, first on a single progress bar and then in a whole
 * smithy. The bar test buys levels directly and reads the fill, while the smithy test clicks
 * buttons and follows the player's main level.
 */
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Shop;
using Torvik.Town;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class UpgradeExpBarTests
{
    [Fact]
    public void TheBarFillsWithEachLevelAndBeginsAnew()
    {
        using var game = new TestGame();
        var fill = new Image();
        var bar = new UpgradeExpBar { Bar = fill, BuyInterval = 3 };
        var card = UpgradeCard.Build(Upgrades.Pickaxe, "backpack_effect", out var button);
        button.GameObject.Add(new GameObject("Experience") { fill, bar });
        game.Add(card);
        // The count starts at 1 of 3, so the fill runs 1/3, then 2/3, and the next purchase
        // completes the round and empties the bar.
        Assert.Equal(1 / 3f, fill.Amount, .001f);

        Upgrades.Pickaxe.BuyLevelForFree();
        game.Step(1f);
        Assert.Equal(2, bar.BuyCounter);
        Assert.Equal(2 / 3f, fill.Amount, .001f);

        Upgrades.Pickaxe.BuyLevelForFree();
        game.Step(1f);
        Assert.Equal(0, fill.Amount);
    }

    [Fact]
    public void EveryFifthLevelIsExperienceAlsoWhenItWasFoundInACave()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        game.Add(Players.Player());
        game.Add(TownLife.Trade());
        var screen = game.Add(TradeScreens.Smithy()).GetInChildren<BlacksmithUI>(inactive: true)!;
        // The pickaxe goes from 3 to 4 with the first click, which brings nothing, and to 5 with
        // the second, which does. The weapon waits at 4 for the last part.
        Upgrades.Pickaxe.SetLevel(3);
        Upgrades.Weapon.SetLevel(4);
        Currencies.Coins.Add(1000);
        ScreenStates.Blacksmith.ChangeAndRegister();
        game.RunFor(1);

        screen.MineUpgradeButton.Click();
        game.RunFor(4);
        Assert.Equal((0, 0), (LevelNodes.Main.Value, LevelNodes.Main.CurrentExp));

        screen.MineUpgradeButton.Click();
        game.RunFor(4);
        // The two upgrades bring 400 experience: the first two levels take 150 and 250.
        Assert.Equal((2, 0), (LevelNodes.Main.Value, LevelNodes.Main.CurrentExp));

        ScreenStates.Gameplay.ChangeAndRegister();
        game.RunFor(1);
        // Level 5 comes here without the smithy's button and with its screen closed, as a find in
        // a cave would.
        Upgrades.Weapon.BuyLevelForFree();
        game.RunFor(4);
        // The third level takes all the new experience.
        Assert.Equal((3, 0), (LevelNodes.Main.Value, LevelNodes.Main.CurrentExp));
    }
}
