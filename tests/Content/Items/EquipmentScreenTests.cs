using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Content.Items.Tests;

public sealed class EquipmentScreenTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly InventoryController _worn;
    private readonly InventoryView _screen;

    public EquipmentScreenTests()
    {
        HelmetItems.CanaryHat.Upgrades.AddCard(4);
        _worn = _game.Add(Players.Player()).Need<PlayerFacade>().Inventory.Controller;
        _screen = _game.Add(EquipmentScreen.Build()).GetInChildren<InventoryView>(inactive: true)!;
        _game.RunFor(.5f);
        ScreenStates.Inventory.ResetToState();
        _game.RunFor(1);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ItOpensWhereThereIsSomethingNewAndPutsItOn()
    {
        Assert.Equal(InventoryView.Mode.Inventory, InventoryView.CurrentMode);
        var card = Assert.Single(_screen.List.Views, view => view.IsActive);
        Assert.Same(HelmetItems.CanaryHat, card.Item);

        card.Click();
        _screen.Detail.EquipButton.Click();
        Assert.Same(HelmetItems.CanaryHat, _worn.HelmetSlot.Item);
        Assert.False(InventoryView.HasNews());

        ScreenStates.Gameplay.ResetToState();
        Assert.Equal(InventoryView.Mode.None, InventoryView.CurrentMode);
    }

    [Fact]
    public void SpareCardsBecomeDustAndDustWithCoinsALevel()
    {
        var upgrades = HelmetItems.CanaryHat.Upgrades;
        _screen.List.Views[0].Click();
        _screen.Detail.UpgradeButton.Click();
        Assert.Equal(1, upgrades.Level);

        // Three spare cards of 3 dust each, less a tenth.
        _screen.Detail.GrindButton.Click();
        Assert.Equal((8, 0), (Currencies.HelmetDust.Value, upgrades.Cards));
        _screen.Detail.UpgradeButton.Click();
        Assert.Equal(1, upgrades.Level);

        Currencies.Coins.Value = 100;
        _screen.Detail.UpgradeButton.Click();
        Assert.Equal((2, 5, 40), (upgrades.Level, Currencies.HelmetDust.Value, Currencies.Coins.Value));
        Assert.True(upgrades.HasItem);
    }
}
