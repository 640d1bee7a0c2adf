/*
 * Covers an inventory item that is gained and raised with cards. The first card makes the item
 * owned at level 1 and later ones are spare, Upgrade takes money from the table's PriceCurrency
 * for each whole level, and the Rows give the power of a level. All of it runs on the one helmet
 * that Helmet builds.
 */
using Torvik.Economy;
using Torvik.Equipment;

namespace Torvik.Items.Tests;

public sealed class InventoryItemUpgradesTests
{
    [Fact]
    public void TheFirstCardMakesAnItemOnesOwnAndTheOthersStaySpare()
    {
        using var game = new TestGame();
        var helmet = Helmet();
        List<CardAddedInfo> heard = [];
        InventoryEvents.Instance.CardsAdded += heard.Add;

        Assert.False(helmet.HasItem);
        helmet.AddCard(0);
        helmet.AddCard(1);
        // The single card went into owning the item, so no spare one is left.
        Assert.Equal((true, 0, 1), (helmet.HasItem, helmet.Cards, helmet.Level));
        helmet.AddCard(3);
        // The display count includes the card that was used up for owning the item, hence 3 + 1.
        Assert.Equal((3, 4), (helmet.Cards, helmet.CardsDisplayCount));

        helmet.MarkAsNotNew();
        helmet.AddCard(1);

        // Adding 0 cards raises no event, so four calls give three entries. The item stays new
        // through further cards until MarkAsNotNew is called.
        Assert.Equal([true, true, false], heard.Select(info => info.IsNewItem));
    }

    [Fact]
    public void AnUpgradeIsPaidForWholeLevelsAndKeepsTheRest()
    {
        using var game = new TestGame();
        var helmet = Helmet();
        helmet.CostTable.PriceCurrency.Add(100);
        helmet.AddCard(5);

        helmet.Upgrade(2.4f);

        Assert.Equal((3, 4, 100 - 20 - 30), (helmet.Level, helmet.Cards, helmet.CostTable.PriceCurrency.Value));
        // Two whole levels are paid for with 20 and 30, and the .4 remains as progress toward a
        // next level.
        Assert.Equal(.4f, helmet.ProgressToNextLevel, .001f);
        Assert.Equal(30, helmet.Power);
        // There are three Rows, so level 3 is the last one.
        Assert.True(helmet.IsMaxLevel);

        helmet.Upgrade(5);
        // At the highest level a further upgrade must not take any money.
        Assert.Equal((3, 50), (helmet.Level, helmet.CostTable.PriceCurrency.Value));
    }

    [Fact]
    public void AnItemThatLosesItsLevelsIsStillOnesOwn()
    {
        using var game = new TestGame();
        var helmet = Helmet();
        helmet.AddCard(1);
        helmet.Upgrade(1);

        helmet.RemoveLevel(5);

        // Taking 5 levels stops at 1, because level 1 belongs to owning the item.
        Assert.Equal((1, 0, true), (helmet.Level, helmet.Cards, helmet.HasItem));
    }

    [Fact]
    public void ACardIsWorthMoreDustWhileCardsAreMerged()
    {
        using var game = new TestGame();
        var helmet = Helmet();

        // Outside of merging the worth of a card is EnchantValue, and in Merge mode it is
        // FuseValue. The dust required is twice that worth in both.
        Assert.Equal((3, 6), (helmet.DustPerItem, helmet.RequiredDust));
        InventoryView.CurrentMode = InventoryView.Mode.Merge;
        Assert.Equal((40, 80), (helmet.DustPerItem, helmet.RequiredDust));
    }

    private static InventoryItemUpgradesArmor Helmet() =>
        new()
        {
            Id = "helmet",
            Rows = [new() { Health = 10 }, new() { Health = 20 }, new() { Health = 30 }],
            CostTable = new InventoryItemCostTable
            {
                PriceCurrency = new CurrencyNode { Id = "main" },
                List = [new(1, 0), new(2, 20), new(2, 30)],
                EnchantValue = new("enchant", 3),
                FuseValue = new("fuse", 40),
            },
        };
}
