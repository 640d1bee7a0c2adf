/*
 * Checks when the reveal of handed-over goods opens. While somebody has locked the films it stays
 * shut, and it opens within a second of the unlocking. On the gem shop's screen it opens in spite
 * of the lock.
 */
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Hero;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Content.Shop.Tests;

public sealed class GiftTests
{
    [Fact]
    public void AGiftWaitsForTheEndOfAFilmButWhatIsBoughtInTheShopDoesNot()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var (films, reveal) = (PlayerFacade.Instance!.Films, OfferItemObtainer.Instance!.Reveal);
        game.WaitFor(() => ScreenStates.Gameplay.IsActive && !films.IsLocked && !ButtonFocus.HoldsPlayer, limit: 60);

        films.Lock(this);
        Give();
        Assert.False(reveal.IsShown);
        films.Unlock(this);
        game.WaitFor(() => reveal.IsShown, limit: 1);
        // The first reveal must be tapped away, or the last assertion would hold without a second
        // gift.
        while (reveal.IsShown)
        {
            reveal.Tap();
            game.Step();
        }

        films.Lock(this);
        ScreenStates.GemShop.ChangeAndRegister();
        Give();
        Assert.True(reveal.IsShown);

        void Give()
        {
            new Handover([new CurrencyItem(Currencies.Gems, 5)], new RewardGiver.Chest("parcel"), "free").Show();
            game.RunFor(1);
        }
    }
}
