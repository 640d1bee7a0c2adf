/*
 * Tests the shop as a player with a keyboard uses it: B opens and closes it, Tab moves the choice
 * and Enter presses what is chosen. Each test calls Begin first, which leaves a player in the game
 * with the smithy bought. FindKeys then gets the shop's own ButtonFocus, and TabTo presses Tab
 * until that focus has reached the wanted control. Results are read from ShopPanel.Instance, from
 * the screen state and from the boosts.
 */
using Device;
using Torvik.Content.Boot.Tests;
using Torvik.Content.Economy;
using Torvik.Luck;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class ShopKeyTests
{
    [Fact]
    public void TheKeyThatOpensTheShopClosesItAndNextTimeItBeginsAtTheTop()
    {
        using var game = new TestGame();
        Begin(game);

        game.Press(Key.B, pause: 1);
        Assert.Equal(ScreenStates.GemShop, UiAnimStateMachine.CurrentState);
        var list = ShopPanel.Instance!.Sections.Scroll;
        // The list is scrolled away from the top, as otherwise the zero at the end would prove
        // nothing.
        list.Offset = new(0, 300);

        game.Press(Key.B, pause: 1);
        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);

        game.Press(Key.B, pause: 1);
        Assert.Equal(ScreenStates.GemShop, UiAnimStateMachine.CurrentState);
        Assert.Equal(0, list.Offset.Y);
    }

    [Fact]
    public void AWrongCodeLeavesTheFieldOpenAndOneEnterTooManyBuysNoSecondBoost()
    {
        using var game = new TestGame();
        Begin(game);
        Currencies.Gems.Value = 100;
        game.Press(Key.B, pause: 1);
        var focus = FindKeys(game);

        TabTo(game, static control => control is InputField);
        // The first Enter begins the typing. The text is then set directly, and the second Enter
        // hands it in.
        game.Press(Key.Enter, pause: 1);
        focus.GetInChildren<InputField>()!.Text = "HEN";
        game.Press(Key.Enter, pause: 1);
        Assert.True(InputState.Current.IsTyping);
        game.Press(Key.Escape, pause: 1);

        // The button has no name to look for, so it is found by the price it shows.
        var price = ((Payment.Purse)ShopPanel.Instance!.Page.Shown!.Boosts[0].ByGems).Cost.InLine();
        TabTo(game, control => control.GetInChildren<Label>()?.Text == price);
        var list = ShopPanel.Instance!.Sections.Scroll;
        var place = list.Offset;
        game.Press(Key.Enter, pause: 1);
        // The 100 gems would pay for another boost, so a single active one shows that this Enter
        // bought nothing.
        game.Press(Key.Enter, pause: 1);
        Assert.Single(Boosts.All, static boost => boost.IsActive);
        // The list must not jump either, or the next Enter would meet another ware.
        Assert.Equal(place, list.Offset);
    }

    [Fact]
    public void OneEnterTooManyDoesNotEndWhatIsPaidForEveryMonth()
    {
        using var game = new TestGame();
        // The store answers with a delay, so some of the Enters below come while the purchase is
        // under way and others after it.
        StoreGame.Start(game, settings: new StoreSettings { Delay = 1 });
        Begin(game);
        game.Press(Key.B, pause: 1);
        TabTo(
            game,
            static control =>
                control.GameObject.Parent!.GetInChildren<Label>()?.Text == PagePieces.Say(ShopProducts.HenFriends.Title)
        );

        // Wherever these twelve presses land, the subscription has to be there at the end.
        for (var i = 0; i < 12; i++)
            game.Press(Key.Enter, pause: 1);
        Assert.Contains(ShopPanel.Instance!.Page.Shown!.ForEver, static ware => ware.CanStop);
    }

    [Fact]
    public void WaresStayOnTheShelfWhileTheirPricesComeWithinReach()
    {
        using var game = new TestGame();
        Begin(game);
        // Without gems the prices are out of reach at first. The test then makes them payable
        // while the page is open.
        Currencies.Gems.Value = 0;
        game.Press(Key.B, pause: 1);
        Assert.All(Comings(), static one => Assert.False(one.IsPlayingAnimation));

        Currencies.Gems.Value = 1_000;
        game.WaitFor(
            static () =>
                ShopPanel.Instance!.Page.Shown!.Today.Wares.Any(static ware =>
                    ware.Payment is Payment.Purse { Cost.CanPay: true }
                ),
            limit: 2
        );
        // The page has shown the payable price by now. If the wares had been put up anew for it,
        // their animations would be playing.
        Assert.All(Comings(), static one => Assert.False(one.IsPlayingAnimation));

        static IReadOnlyList<UiAnimScalable> Comings() => ShopPanel.Instance!.Page.GetAllInChildren<UiAnimScalable>();
    }

    [Fact]
    public void BesideTheWindowOfAChestTheKeyStillOpensTheShop()
    {
        using var game = new TestGame();
        Begin(game);
        ChestPanel.Instance!.Show(game.Game.Scenes.Find<AdsChest>()!);
        game.RunFor(1);

        // The first press opens the shop although the chest's window is up, and the second closes
        // it.
        foreach (var isOpen in (bool[])[true, false])
        {
            game.Press(Key.B, pause: 1);
            Assert.Equal(isOpen, ScreenStates.GemShop.IsActive);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADotTellsOfNewWaresUnlessThePlayerSawThemCome(bool isInShop)
    {
        using var game = new TestGame();
        Begin(game);
        var dot = game.Game.Scenes.Find<OpenShopButton>()!.NotyDot;
        Assert.True(dot.Active);
        // As when the player follows a notice or a link.
        ShopPanel.Instance!.ScrollToSection(ShopSection.Boosts);
        game.RunFor(1);
        // The shop was opened in both cases, which puts out the dot. Here the player leaves before
        // the new day, and in the other case he is still inside when the wares change.
        if (!isInShop)
            game.Press(Key.B, pause: 1);
        Assert.False(dot.Active);

        game.Game.Clock.Utc = game.Game.Clock.Utc.AddDays(1);
        game.RunFor(2);
        if (isInShop)
            game.Press(Key.B, pause: 1);
        // A player who was inside saw the new wares, so leaving must not light the dot. For the
        // one who had left, it lights.
        Assert.Equal(!isInShop, dot.Active);
    }

    /// <summary>
    /// The purchase of the smithy is saved before the player enters, because the shop doesn't open
    /// without it.
    /// </summary>
    private static void Begin(TestGame game)
    {
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        HastyPlayer.Enter(game.Game);
        game.RunFor(3);
    }

    /// <summary>
    /// Single fails if no focus, or more than one, has B as its key for going back.
    /// </summary>
    private static ButtonFocus FindKeys(TestGame game) =>
        game.Game.Scenes.FindAll<ButtonFocus>().Single(static one => one.BackKey == Key.B);

    /// <summary>
    /// Gives up silently after 100 presses, so a control that isn't found shows up only in the
    /// assertions of the test. The second at the end lets the list come to rest before its place is
    /// read.
    /// </summary>
    private static void TabTo(TestGame game, Func<Control, bool> isWanted)
    {
        var focus = FindKeys(game);
        for (var i = 0; i < 100 && !(focus.Chosen is { } chosen && isWanted(chosen)); i++)
            game.Press(Key.Tab, .1f);
        game.RunFor(1);
    }
}
