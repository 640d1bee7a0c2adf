using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Content.Items.Tests;

public sealed class EquipmentScreenTests
{
    [Fact]
    public void ItOpensWhereThereIsSomethingNewAndPutsItOn()
    {
        using var game = new TestGame();
        var (worn, screen) = Open(game);

        Assert.Equal(InventoryView.Mode.Inventory, InventoryView.CurrentMode);
        var card = Assert.Single(screen.List.Views, view => view.IsActive);
        Assert.Same(HelmetItems.CanaryHat, card.Item);

        card.Click();
        screen.Detail.EquipButton.Click();
        Assert.Same(HelmetItems.CanaryHat, worn.HelmetSlot.Item);
        Assert.False(InventoryView.HasNews());

        ScreenStates.Gameplay.ResetToState();
        Assert.Equal(InventoryView.Mode.None, InventoryView.CurrentMode);
    }

    [Fact]
    public void TheKeyThatOpensItClosesIt()
    {
        using var game = new TestGame();
        Open(game);
        ScreenStates.Gameplay.ResetToState();
        ScreenStates.Inventory.ChangeAndRegister();
        game.RunFor(1);

        InputState.Current.Press(Key.I);
        game.Step();

        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);
    }

    [Fact]
    public void SpareCardsBecomeDustAndDustWithCoinsALevel()
    {
        using var game = new TestGame();
        var (_, screen) = Open(game);
        var upgrades = HelmetItems.CanaryHat.Upgrades;
        screen.List.Views[0].Click();
        screen.Detail.UpgradeButton.Click();
        Assert.Equal(1, upgrades.Level);

        // Three spare cards of 3 dust each; the tenth that is lost is less than half a grain of a card.
        screen.Detail.GrindButton.Click();
        Assert.Equal((9, 0), (Currencies.HelmetDust.Value, upgrades.Cards));
        screen.Detail.UpgradeButton.Click();
        Assert.Equal(1, upgrades.Level);

        Currencies.Coins.Value = 100;
        screen.Detail.UpgradeButton.Click();
        Assert.Equal((2, 6, 40), (upgrades.Level, Currencies.HelmetDust.Value, Currencies.Coins.Value));
        Assert.True(upgrades.HasItem);
    }

    /// <summary>A player who has just found a hat looks at it.</summary>
    private static (InventoryController Worn, InventoryView Screen) Open(TestGame game)
    {
        HelmetItems.CanaryHat.Upgrades.AddCard(4);
        var worn = game.Add(Players.Player()).Need<PlayerFacade>().Inventory.Controller;
        var screen = game.Add(EquipmentScreen.Build()).GetInChildren<InventoryView>(inactive: true)!;
        game.RunFor(.5f);
        ScreenStates.Inventory.ResetToState();
        game.RunFor(1);
        return (worn, screen);
    }
}
