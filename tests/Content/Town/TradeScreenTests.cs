/*
 * Checks the shop and smithy screens against the screen state that opens them. The tests build a
 * screen, change ScreenStates and let the game run for a second so that the window can follow. The
 * smithy test then compares the damage shown on the buttons with what the player really deals
 * after buying.
 */
using Torvik.Content.Economy;
using Torvik.Content.Items.Tests;
using Torvik.Town;
using Torvik.Ui;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Town.Tests;

public sealed class TradeScreenTests
{
    [Fact]
    public void ScreensAreSeenOnlyWhileThePlayerIsThere()
    {
        using var game = new TestGame();
        var window = game.Add(TradeScreens.Shop()).GetInChildren<ShopView>()!;
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        game.RunFor(1);
        Assert.Equal((0, false), (window.Need<CanvasGroup>().Alpha, window.IsActive));

        ScreenStates.Shop.ChangeAndRegister();
        game.RunFor(1);
        Assert.Equal(1, window.Need<CanvasGroup>().Alpha);
    }

    [Fact]
    public void TheSmithPromisesWhatBlowsDoWithTheToolsThatOneHas()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        var smithy = game.Add(TradeScreens.Smithy()).GetInChildren<BlacksmithUI>(inactive: true)!;
        ScreenStates.Blacksmith.ChangeAndRegister();
        game.RunFor(1);
        // The tools change while the smithy is closed, so the second opening must work out its
        // numbers afresh.
        ScreenStates.Gameplay.ChangeAndRegister();
        player.Wear(game, "foreclosure", "last_word");
        ScreenStates.Blacksmith.ChangeAndRegister();
        game.RunFor(1);

        // Read before buying, because a bought level would move the promise on by one.
        var promised = (smithy.MineUpgradeButton.NextValueText!.Text, smithy.AttackUpgradeButton.NextValueText!.Text);
        Upgrades.Pickaxe.BuyLevelForFree();
        Upgrades.Weapon.BuyLevelForFree();
        // First the player holds up the better tool.
        game.RunFor(5);

        // Each total is read with its own tool in hand, as the player holds one at a time.
        player.Inventory.HandSwitch.CurrentToolType = ToolType.Pickaxe;
        var digging = player.Attack.Mining.TotalDamage;
        player.Inventory.HandSwitch.CurrentToolType = ToolType.Weapon;
        Assert.Equal(($"{digging}", $"{player.Attack.Combat.TotalDamage}"), promised);
    }
}
