/*
 * Covers how balances and upgrade levels behave when they are kept by Id and not by object. Nodes
 * built separately with one Id read the same balance, an upgrade pays from its PriceCurrency, and
 * a copy under a new Id levels on its own. The two helpers build fresh nodes on each call, so what
 * two of them have in common comes from the open TestGame.
 */
using Velmora;

namespace Torvik.Economy.Tests;

public sealed class EconomyTests
{
    private static CurrencyNode Coins() => new() { Id = "main", Icon = "coin" };

    private static UpgradeNode Pickaxe(CurrencyNode coins) =>
        new()
        {
            Id = "pickaxe",
            PriceCurrency = coins,
            Values = new("pickaxe_damage", 4, 4, 6),
            PriceValues = new("pickaxe_price", 60, 60, 110),
        };

    [Fact]
    public void AssetsWithOneIdShareABalanceAndHearOfItsChanges()
    {
        using var game = new TestGame();
        var (first, second) = (Coins(), Coins());
        List<int> heard = [];
        second.Changed += node => heard.Add(node.Value);

        first.Add(5);
        first.Subtract(2);

        Assert.Equal([5, 3], heard);
        Assert.Equal("3<sprite name=coin>", second.FormattedValue);
    }

    [Theory]
    [InlineData(59, false, 1, 59)]
    [InlineData(60, true, 2, 0)]
    public void AnUpgradeIsBoughtOnlyByThoseWhoCanPay(int purse, bool isBought, int level, int left)
    {
        using var game = new TestGame();
        var coins = Coins();
        var pickaxe = Pickaxe(coins);
        coins.Add(purse);

        Assert.Equal(isBought, pickaxe.BuyLevel());

        Assert.Equal((level, left), (pickaxe.Level, coins.Value));
    }

    [Fact]
    public void ACopyForAMatchHasALevelOfItsOwn()
    {
        using var game = new TestGame();
        var pickaxe = Pickaxe(Coins());
        pickaxe.SetLevel(5);

        var copy = pickaxe.CopyWithId("match_pickaxe");
        copy.BuyLevelForFree();

        // The copy starts at level 1 and rises to 2, where the table holds 6. Past its end the
        // table goes on by its last step, so level 5 gives 6 + 3 * 2 = 12.
        Assert.Equal((5, 2), (pickaxe.Level, copy.Level));
        Assert.Equal((12f, 6f), (pickaxe.Value, copy.Value));
    }

    [Theory]
    [InlineData(-5, 5)]
    [InlineData(int.MinValue, int.MaxValue)]
    public void ADamagedBalanceIsNoDebt(int saved, int read)
    {
        using var game = new TestGame();
        // The value is planted under the key built from the Id "main" before a node reads it. The
        // sign is dropped on reading, and int.MinValue, which has no positive twin, becomes
        // int.MaxValue.
        DataSaveManager.Instance.GetProperty("currency_main_value", 0).Value = saved;

        Assert.Equal(read, Coins().Value);
    }
}
