/*
 * Covers the gap between a balance, which changes at once, and its label, which follows when the
 * icons have flown. Open builds one screen with a top bar, a plate holding the label, and an
 * IconFlight that the bar and the test share. Each test then starts a flight through the
 * CurrencyNode and moves game time on to look at the label, the callback or the plate.
 */
using Torvik.Ui;

namespace Torvik.Economy.Tests;

public sealed class FlyingCurrencyTests
{
    private static readonly Sprite Coin = new()
    {
        Name = "coin",
        Size = new(10),
        Paint = _ => { },
    };

    /// <summary>
    /// Every name finds the same sprite, so the flight has an icon to draw without loading
    /// anything.
    /// </summary>
    private sealed class Icons : IIconSet
    {
        public Sprite? Find(string nameOrNumber) => Coin;
    }

    private sealed record Purse(TestGame Game, CurrencyNode Coins, Label Text, IconFlight Flight, GameObject Plate);

    private static Purse Open(TestGame game, bool isHidden = false)
    {
        Canvases.Current.Icons = new Icons();
        var coins = new CurrencyNode { Id = "main", Icon = "coin" };
        coins.Add(10);
        var text = new Label();
        var flight = new IconFlight();
        var plate = new GameObject("Plate")
        {
            new CurrencyLabel { CurrencyNode = coins, OverrideFormat = "{0}" },
            text,
        };
        // The animator is added only on request, because its presence is what lets a test hide the
        // plate and see it come back.
        if (isHidden)
            plate.Add(new UiAnimScalable());
        game.Add(
            new GameObject("Screen")
            {
                new Canvas(),
                new GameObject("Bar")
                {
                    new TopBarView { Flight = flight },
                    plate,
                },
                new GameObject("Flight") { flight },
            }
        );
        // One frame passes before the tests act, so the balance of 10 is already on the label when
        // a flight starts.
        game.Step();
        return new(game, coins, text, flight, plate);
    }

    [Fact]
    public void TheBalanceChangesAtOnceAndTheLabelCountsWhileIconsFly()
    {
        using var game = new TestGame();
        var purse = Open(game);

        purse.Coins.AddWithAnimation(5, new Vector2(100, 100));
        Assert.Equal(15, purse.Coins.Value);
        Assert.True(purse.Flight.IsFlying);
        game.RunFor(.8f);
        // The old number must still stand after .8 seconds although the node already holds 15. By
        // 2.3 seconds the count has ended and the flight is over.
        Assert.Equal("10", purse.Text.Text);
        game.RunFor(1.5f);

        Assert.Equal("15", purse.Text.Text);
        Assert.False(purse.Flight.IsFlying);
    }

    [Fact]
    public void APaymentFliesFromThePurseAndTellsItsArrival()
    {
        using var game = new TestGame();
        var purse = Open(game);
        var isPaid = false;

        purse.Coins.RemoveWithReverseAnimation(3, new Vector2(100, 100), () => isPaid = true);
        // The callback belongs to the arrival of the icons and must not run inside the call
        // itself.
        Assert.False(isPaid);
        game.RunFor(3);

        Assert.True(isPaid);
        Assert.Equal("7", purse.Text.Text);
    }

    [Fact]
    public void ALabelThatIsHiddenAppearsForTheFlightOnly()
    {
        using var game = new TestGame();
        var purse = Open(game, isHidden: true);
        var animator = purse.Plate.Need<UiAnimScalable>();
        animator.InstantHidden();

        purse.Coins.AddWithAnimation(5, new Vector2(100, 100));
        // The plate is shown within the same call, before any frame runs, and is hidden again once
        // the flight is done.
        Assert.True(animator.IsShown);
        game.RunFor(3);

        Assert.False(animator.IsShown);
    }

    [Fact]
    public void WithoutALabelOnlyTheBalanceChanges()
    {
        using var game = new TestGame();
        var purse = Open(game);
        // An inactive plate offers no label to fly to, so the flight is left out while the money
        // is still added.
        purse.Plate.Active = false;

        purse.Coins.AddWithAnimation(5, new Vector2(100, 100));

        Assert.Equal(15, purse.Coins.Value);
        Assert.False(purse.Flight.IsFlying);
    }
}
