/*
 * Feeds descriptions of offers and packs through RemoteConfig and checks what the shop makes of
 * them: which it accepts, which it refuses as a whole, and what a purchase then brings. Entries
 * are found by key, offer_ or pack_ followed by the id. Copy goes the other way: it writes an
 * existing offer as JSON and reads it back under a new id, to show that nothing is lost. The last
 * tests use a running store to check the price that a bundle's things would cost apart.
 */
using Torvik.Content.Boot.Tests;
using Torvik.Content.Economy;
using Torvik.Content.Pass;
using Torvik.Items;
using Torvik.Pass;
using Torvik.Shop;
using Velmora;

namespace Torvik.Content.Shop.Tests;

/// <summary>The studio can change the shop from afar, but only to something that the game has and can sell.</summary>
public sealed class RemoteOfferTests
{
    /// <summary>
    /// The tea's own terms are 5 tea for 15 gems. A former price appears when the same goods become
    /// cheaper, not when they cost more or when the goods change. A negative number, an unknown
    /// currency, item or key, an empty choice or broken JSON makes the whole description void, so
    /// 15 stays. A bad icon is the exception: it is ignored and the price of 9 still holds.
    /// </summary>
    [Theory]
    [InlineData("""{ "price": 9 }""", 9, 15)]
    [InlineData("""{ "price": 20 }""", 20, null)]
    [InlineData("""{ "price": 9, "currencies": [{ "id": "tea", "amount": 9 }] }""", 9, null)]
    [InlineData(
        """
            {
              "currencies": [{ "id": "tea", "amount": 9 }],
              "randomItems": [{ "items": [{ "itemId": "puddle_boots" }], "rarityID": 1, "amount": 2 }],
              "price": 9
            }
            """,
        9,
        null
    )]
    [InlineData("""{ "price": -9 }""", 15, null)]
    [InlineData("""{ "price": 9, "currencies": [{ "id": "tea", "amount": -9 }] }""", 15, null)]
    [InlineData("""{ "price": 9, "currencies": [{ "id": "tea", "amount": 9 }, { "id": "plutonium" }] }""", 15, null)]
    [InlineData("""{ "price": 9, "items": [{ "id": "../../etc/passwd" }] }""", 15, null)]
    [InlineData("""{ "price": 9, "randomItems": [{ "items": [], "amount": 3 }] }""", 15, null)]
    [InlineData("""{ "price": 9, "customIcon": "file:///etc/passwd" }""", 9, 15)]
    [InlineData("""{ "price": 9, "command": "rm" }""", 15, null)]
    [InlineData("""{ "price": 9, """, 15, null)]
    public void ADescriptionWithAFaultChangesNothing(string description, int price, int? former)
    {
        using var game = new TestGame();
        Canvases.Current.Icons = Kits.Icons.Set;
        var tea = DailyWares.Drinks.Offers[0];
        RemoteConfig.Config = new EditorRemoteConfig { [$"offer_{tea.Id}"] = description };

        Assert.Equal((price, former), (tea.Price, tea.FormerPrice));
        // The player has exactly the price, so a balance of 0 afterwards proves that this price
        // was charged.
        Currencies.Gems.Value = price;
        var before = Currencies.Tea.Value;
        tea.Buy();

        // The expected amount is read from the description itself: 9 tea where it ends its list of
        // currencies with that amount and was accepted, otherwise the usual 5.
        var bought = description.Contains("\"amount\": 9 }]") && price == 9 ? 9 : 5;
        Assert.Equal((before + bought, 0), (Currencies.Tea.Value, Currencies.Gems.Value));
    }

    [Fact]
    public void APackSellsWhatIsDescribedButForWhatCannotBeSold()
    {
        using var game = new TestGame();
        var pack = DailyWares.Drinks;
        RemoteConfig.Config = new EditorRemoteConfig
        {
            [$"pack_{pack.Id}"] = """
                { "offersCount": 4, "offers": [
                  { "price": 7, "currencies": [{ "id": "tickets", "amount": 2 }] },
                  { "currencies": [{ "id": "tickets", "amount": 200 }] },
                  { "price": 7, "items": [{ "id": "no_such_hat" }] },
                  { "price": 30, "items": [{ "id": "puddle_boots" }] },
                  { "price": 1, "currencies": [{ "id": "gems", "amount": 999 }] }
                ] }
                """,
        };

        // Of five offers two remain. The second has no price, the third names an unknown item, and
        // the last, a fifth where offersCount says 4, is missing as well.
        Assert.Equal([7, 30], pack.Offers.Select(static offer => offer.Price));
        Currencies.Gems.Value = 100;
        var offer = pack.Offers[0];
        offer.Buy();
        offer.Buy();
        // Two purchases were tried but one was charged: 100 - 7 = 93 gems, and 2 tickets instead
        // of 4.
        Assert.Equal((93, 2), (Currencies.Gems.Value, Currencies.Tickets.Value));
    }

    /// <summary>
    /// A valid description replaces the whole content, so levels that it leaves out become 0, and
    /// an amount that it leaves out counts as 1. An unknown level voids it, and the lease keeps its
    /// own 2 levels and 100 gems.
    /// </summary>
    [Theory]
    [InlineData("""{ "currencies": [{ "id": "gems", "amount": 300 }] }""", 0, 300)]
    [InlineData("""{ "levels": [{ "id": "main", "amount": 3 }], "currencies": [{ "id": "gems" }] }""", 3, 1)]
    [InlineData("""{ "levels": [{ "id": "no_such_level" }] }""", 2, 100)]
    public void ThePremiumLeaseBringsWhatIsDescribed(string description, int levels, int gems)
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["offer_premium_lease"] = description };
        HastyPlayer.Enter(game.Game);
        ScreenStates.GemShop.ChangeAndRegister();
        game.RunFor(1);
        var pass = ShopPanel.Instance!.Page.Shown!.Pass!;
        Assert.Equal((levels, gems), (pass.Levels, pass.Gems));
    }

    [Fact]
    public void WhateverIsSoldCanBeDescribedFromAfar()
    {
        using var game = new TestGame();
        Canvases.Current.Icons = Kits.Icons.Set;
        // The list is fixed before the loop, because Copy makes further offers while it runs.
        foreach (var offer in Assets.All<Offer>().ToList())
        {
            var copy = Copy(offer);
            Assert.Equal(KnownOf(offer), KnownOf(copy));
            Assert.Equal((offer.Price, offer.Icon), (copy.Price, copy.Icon));
        }

        // Leaves out random items, which the next test compares by their chances, and sorts by
        // text, so that the order of the items doesn't matter.
        static IEnumerable<OfferItem> KnownOf(Offer offer) =>
            offer.Items.Where(static one => one is not RandomItems).OrderBy(static one => $"{one}");
    }

    [Fact]
    public void CardsThatGoWithThePlayersWayAreDescribedAsTheyAreNow()
    {
        using var game = new TestGame();
        var cards = DailyWares.Drinks.Offers[1];
        // Relies on the first item of this offer being RandomItems; the casts fail if the pack is
        // rearranged.
        var (before, after) = ((RandomItems)cards.Items[0], (RandomItems)Copy(cards).Items[0]);

        Assert.Equal(before.Amount, after.Amount);
        // The chances may shift by up to .02 on their way through the description.
        Assert.All(
            Enum.GetValues<Rarity>(),
            rarity => Assert.Equal(before.ChanceOf(rarity), after.ChanceOf(rarity), .02f)
        );
        // Although the chances may be rounded, a second trip changes nothing more: the text is the
        // same as the first one.
        Assert.Equal(cards.GetJson(), Copy(Copy(cards)).GetJson());
    }

    [Fact]
    public void AWareOfNothingButUselessLevelsBreaksNoShelf()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig
        {
            ["offer_today_tea"] = """{ "levels": [{ "id": "season", "amount": 2 }] }""",
        };
        LevelNodes.Season.Value = 40;
        // The list of prizes must not be empty even here: one entry with a star is left for the
        // shelf to show.
        Assert.Equal("star", Assert.Single(DailyWares.Drinks.Offers[0].Prizes).Icon);
    }

    [Fact]
    public void WhereNothingIsSoldNobodyFindsTheShop()
    {
        using var game = new TestGame();
        // Set before the player enters, so that the scene is already built without the shop.
        RemoteConfig.Config = new EditorRemoteConfig { ["iaps_enabled"] = "false" };
        HastyPlayer.Enter(game.Game);
        // The search includes inactive objects, so the button is truly absent and not just hidden.
        Assert.Null(game.Game.Scenes.Find<OpenShopButton>(inactive: true));
        Assert.False(ShopPanel.Instance!.SellsNow(Currencies.Gems));

        // Neither a direct call to scroll to a section nor a change of pass may open the way to
        // something for sale.
        ShopPanel.Instance.ScrollToSection(ShopSection.Today);
        Assert.False(ScreenStates.GemShop.IsActive);

        PassPanel.Instance!.ChangePass(PassSeasons.FirstLease);
        Assert.False(PassPanel.Instance.Page.Shown!.HasPremium);
    }

    /// <summary>
    /// Up to some size the bundle is compared with the price of its things apart. At a million gems
    /// the comparison is left out, but the amount is still shown in full.
    /// </summary>
    [Theory]
    [InlineData(90_000, true)]
    [InlineData(1_000_000, false)]
    public void AHugeBundleKeepsNobodyWaiting(int amount, bool isCompared)
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var crate = SpecialOffers.Crate;
        // The crate sells through an offer that shares its product, and it is that offer's id
        // which the description has to name.
        var offer = Assets.All<Offer>().First(one => one.Payment is OfferIAPPayment pay && pay.Node == crate.Product);
        RemoteConfig.Config = new EditorRemoteConfig
        {
            [$"offer_{offer.Id}"] = $$"""{ "currencies": [{ "id": "gems", "amount": {{amount}} }] }""",
        };

        var shown = crate.Show();

        Assert.Equal((amount, isCompared), (shown.Prizes[0].Amount, shown.Apart != null));
    }

    [Fact]
    public void ABundleIsComparedWithWhatItsThingsCostApartAndOnlyIfItIsCheaper()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        // The first purchase of gems brings so many that the bundle wouldn't be cheaper.
        Assert.Null(SpecialOffers.Crate.Show().Apart);

        // Buying each pack once uses up its threefold first purchase. A pinch then brings 80 gems
        // instead of 240, so the bundle's worth of 200 + 95 = 295 takes four of them (320), as
        // three make only 240.
        foreach (var pack in ShopShelves.Instance.Gems)
        {
            ((OfferIAPPayment)pack.Payment).Node.Buy();
            game.RunFor(1);
        }

        // The bundle holds 200 gems, and things worth 95: cards (40), tea (15) and a hat (40). That takes four pinches
        // of 80.
        Assert.Equal("$3.96", SpecialOffers.Crate.Show().Apart);
        Assert.Null(SpecialOffers.Quiet.Show().Apart);
    }

    /// <summary>Makes another offer, which is known only from the description of the first one.</summary>
    private static Offer Copy(Offer offer)
    {
        // The id differs from that of the first offer, so the description applies to the copy
        // alone.
        var copy = new Offer { Id = $"copy_of_{offer.Id}" };
        // This replaces the whole configuration, including the entry of an earlier copy. The JSON
        // is made before that happens, so a copy can be copied again.
        RemoteConfig.Config = new EditorRemoteConfig { [$"offer_{copy.Id}"] = offer.GetJson() };
        // A new offer has no content of its own to fall back on, so an empty list means that the
        // description was refused.
        Assert.NotEmpty(copy.Items);
        return copy;
    }
}
