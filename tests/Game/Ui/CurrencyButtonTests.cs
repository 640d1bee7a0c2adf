/*
 * Checks that a CurrencyButton takes its whole price or nothing, and that its price decides
 * whether it is shown. The tests click the engine's Button on the same object and read the
 * balance, the callbacks and the label.
 */
using Torvik.Economy;
using Velmora;

namespace Torvik.Ui.Tests;

public sealed class CurrencyButtonTests
{
    /// <summary>
    /// Runs once, before the first test of the class.
    /// </summary>
    static CurrencyButtonTests() => Registry.Use(typeof(CurrencyButtonTests).Assembly);

    [Theory]
    [InlineData(100, 100, 0, 1)]
    [InlineData(99, 100, 99, 0)]
    [InlineData(5, 0, 5, 1)]
    public void ItTakesThePriceOrNothing(int balance, int price, int left, int bought)
    {
        using var game = new TestGame();
        var coins = new CurrencyNode { Id = "main", Icon = "coin" };
        coins.Value = balance;
        var (label, engineButton) = (new Label(), new Button());
        var button = new CurrencyButton { CurrencyNode = coins, Label = label };
        var asked = 0;
        var gained = 0;
        button.OnSuccess.Add(() => gained++);
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Button") { label, engineButton, button },
            }
        );
        button.AddListener(() => asked++);
        button.OverridePrice(price);

        engineButton.Click();

        // Both callbacks run only for a purchase, so they share one expected count.
        Assert.Equal((left, bought, bought), (coins.Value, gained, asked));
        // The colour follows the balance left over: after paying 100 of 100 another purchase is
        // out of reach, so the label isn't white.
        Assert.Equal(left >= price, label.Color == Color.White);
    }

    [Fact]
    public void ANegativePriceHidesItUntilThereIsAnotherOne()
    {
        using var game = new TestGame();
        var label = new Label();
        var button = new CurrencyButton
        {
            CurrencyNode = new CurrencyNode { Id = "main" },
            DefaultPrice = new IntRemoteValue("", -1),
            Label = label,
        };
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Button") { label, new Button(), button },
            }
        );

        button.ResetPriceToDefault();
        Assert.False(button.GameObject.Active);
        // Zero counts as a price, and setting it works even while the object is inactive.
        button.OverridePrice(0);
        Assert.True(button.GameObject.Active);
    }
}
