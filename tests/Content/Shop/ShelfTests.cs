/*
 * Tests what the shop puts on its shelves and when: the daily shelf, the tray, special offers,
 * gifts paid for with films, and boosts. Each test makes a TestGame of its own and then reads the
 * shop through shared instances and currencies, which it fills by hand. Waiting is imitated by
 * moving Clock.Utc. That alone renews nothing on the shelves, so RenewInTime or BeginInTime has to
 * be called after the clock has moved. Boosts are different: they run with the frames of the game,
 * which RunFor supplies.
 */
using Torvik.Conditions;
using Torvik.Content.Boot.Tests;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Guidance.Tests;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Statistics;
using Torvik.Town;
using Torvik.Turbo;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class ShelfTests
{
    [Fact]
    public void TheShelfChangesEveryDayAndForGemsOnlySoOften()
    {
        using var game = new TestGame();
        var today = ShopShelves.Instance.Today;
        today.RenewInTime();
        var wares = today.Offers.ToArray();
        Assert.Equal(5, wares.Length);
        // Asking again at the same moment has to leave the wares as they are.
        today.RenewInTime();
        Assert.Equal(wares, today.Offers);

        // Four gems are too few for a change, which costs five.
        Currencies.Gems.Value = 4;
        Assert.False(today.ChangeByGems());
        Currencies.Gems.Value = 100;
        for (var times = 0; times < 7; times++)
        {
            // The wares are copied before each change, so that the comparison below is with what
            // lay there a moment ago.
            wares = [.. today.Offers];
            Assert.Equal(times < 5, today.ChangeByGems());
            Assert.Equal(times < 5, !wares.SequenceEqual(today.Offers));
        }
        // Five changes at 5 gems each take 25 of the 100. The sixth and seventh are refused and
        // must cost nothing.
        Assert.Equal(75, Currencies.Gems.Value);

        // The five changes are used up by now. After 21 hours and a renewal there must be new
        // ones.
        game.Game.Clock.Utc += TimeSpan.FromHours(21);
        today.RenewInTime();
        Assert.True(today.CanChangeByGems);
    }

    [Fact]
    public void CardsOfWhatCannotGetBetterLeaveTheShelfForOthers()
    {
        using var game = new TestGame();
        var pack = DailyWares.EpicGear;
        var epics = pack.Offers.Select(static offer => ((GameItem)offer.Items[0]).Item.Upgrades).ToList();
        // Skip(1) gives one round fewer than there are pieces, so one that can still get better is
        // left for the last Choose to find.
        foreach (var item in epics.Skip(1))
        {
            var shown = ((GameItem)pack.Current!.Items[0]).Item.Upgrades;
            shown.AddLevel(shown.MaxLevel);
            pack.Choose();
            Assert.False(((GameItem)pack.Current!.Items[0]).Item.Upgrades.IsMaxLevel);
        }

        // With the last piece at its highest level too, Current must stay what it was until Choose
        // is called, and Choose must then bring something else.
        var last = pack.Current!;
        ((GameItem)last.Items[0]).Item.Upgrades.AddLevel(100);
        Assert.Equal(last, pack.Current);
        Assert.NotEqual(last, pack.Choose());
    }

    [Fact]
    public void WhatIsSoldNoMoreLeavesNoGapOnTheShelf()
    {
        using var game = new TestGame();
        // This is a ware for beginners: no other of its kind is of use yet.
        Assert.True(DailyWares.Handies.Current!.IsOnShelf);
        // Current is read anew after the floor is unlocked, so it may be another offer than
        // before. What counts is that the place isn't empty.
        Floors.CaveList.Drains.Unlock();
        Assert.True(DailyWares.Handies.Current!.IsOnShelf);
    }

    [Fact]
    public void TheTrayChangesEveryFewMinutesAndHoldsWhatFitsTheFloor()
    {
        using var game = new TestGame();
        var tray = ShopShelves.Instance.Tray;
        // This is enough for one purchase in each of the twenty rounds, so a lack of coins can't
        // be why a ware is out of reach.
        Currencies.Coins.Value = 100_000;
        for (var minutes = 0; minutes < 60; minutes += 3)
        {
            tray.RenewInTime();
            var wares = tray.Offers;
            // No time has passed since the renewal above, so this one must change nothing.
            tray.RenewInTime();
            Assert.Equal(wares, tray.Offers);
            Assert.NotEqual(wares[0], wares[1]);
            Assert.True(wares[0].CanAfford);
            // A ware that was bought can't be afforded again. The next round, three minutes later,
            // expects an affordable ware in this place once more.
            wares[0].Buy();
            Assert.False(wares[0].CanAfford);
            game.Game.Clock.Utc += TimeSpan.FromMinutes(3);
        }

        var cheapest = tray.Offers.Min(static offer => offer.Price);
        // Neither the clock nor RenewInTime is touched after this, so the tray has to follow the
        // new floor by itself. Its cheapest ware must then cost more than twice as much: if it was
        // 100, more than 200.
        Floors.CaveList.Drains.Unlock();
        Assert.True(tray.Offers.Min(static offer => offer.Price) > 2 * cheapest);
    }

    [Fact]
    public void TwoOfTheTraysWaresAreNeverTheSameHoweverManyThereAre()
    {
        using var game = new TestGame();
        var isFar = new Switch();
        // The number of wares is part of each Id, so the sets can be told apart: odd_5_0 to
        // odd_5_4, and odd_3_0 to odd_3_2.
        var tray = new LimitedOffersGroup { Id = "odd_tray", OffersSets = [Wares(null, 5), Wares(isFar, 3)] };
        for (var times = 0; times < 20; times++)
        {
            // The second set is open in odd rounds and shut in even ones. Offers is read before
            // the renewal, so two different wares are demanded directly after each change of the
            // switch.
            isFar.IsOn = times % 2 == 1;
            Assert.Equal(2, tray.Offers.Distinct().Count());
            game.Game.Clock.Utc += TimeSpan.FromMinutes(3);
            tray.RenewInTime();
        }

        // Only the first ware of a set has no CanBuyCondition. The others get a switch that nobody
        // turns on, so hardly any ware can be bought, and still the tray has to show two different
        // ones.
        static LimitedOfferSet Wares(Condition? condition, int count) =>
            new(
                condition,
                [
                    .. Enumerable
                        .Range(0, count)
                        .Select(i => new Offer
                        {
                            Id = $"odd_{count}_{i}",
                            Items = [new CurrencyItem(Currencies.Tea, 1)],
                            CanBuyCondition = i > 0 ? new Switch() : null,
                        }),
                ]
            );
    }

    [Fact]
    public void ATrayOutOfDamagedProgressIsFilledAnew()
    {
        using var game = new TestGame();
        var tray = ShopShelves.Instance.Tray;
        // No ware can have the place -1. It is saved before this test reads the tray, which must
        // then come up with two different wares instead of failing.
        DataSaveManager.Instance.GetProperty($"l_offer_1_{tray.Id}", 0).Value = -1;
        Assert.Equal(2, tray.Offers.Distinct().Count());
    }

    /// <summary>Such progress comes out of the cloud, from a machine whose clock was years ahead.</summary>
    [Fact]
    public void AClockThatWasWrongLocksNothingForYearsAndLetsNoBoostLast()
    {
        using var game = new TestGame();
        // Everything up to the next change of the clock happens 4000 days ahead, so the times that
        // are saved lie far in the future later.
        game.Game.Clock.Utc += TimeSpan.FromDays(4000);
        var (shelves, boost) = (ShopShelves.Instance, ShopShelves.Instance.Boosts[0]);
        Currencies.Gems.Value = 100;
        Assert.True(boost.TryBuyForCurrency());
        shelves.Today.RenewInTime();
        shelves.Tray.RenewInTime();
        // The first call only begins the waiting, as in ASpecialOfferWaitsItsTimeAndGoesAgain.
        Assert.False(SpecialOffers.Crate.BeginInTime());

        // The clock now stands 1000 days after the beginning, and 3000 days before the times just
        // saved. Taken literally, these would lock the shelves and keep the boost for more than
        // eight years.
        game.Game.Clock.Utc -= TimeSpan.FromDays(3000);
        shelves.Today.RenewInTime();
        shelves.Tray.RenewInTime();

        Assert.False(boost.IsActive);
        Assert.InRange(shelves.Today.TimeLeft, TimeSpan.Zero, TimeSpan.FromDays(1));
        Assert.InRange(shelves.Tray.TimeLeft, TimeSpan.Zero, TimeSpan.FromDays(1));
        // The offer's waiting began in what is now the future, and that must not hold it back.
        Assert.True(SpecialOffers.Crate.BeginInTime());
    }

    [Fact]
    public void ChargesTicketsAndEggsAreSoldToPlayersWhoCanUseThem()
    {
        using var game = new TestGame();
        // The player has to be in the game before the end of this test, which reads
        // PlayerFacade.Instance to unlock the turbo.
        HastyPlayer.Enter(game.Game);
        var shelves = ShopShelves.Instance;
        (bool Charges, bool Tickets, bool Eggs) FindWaresOfAMonth()
        {
            var sold = new List<Offer>();
            for (var day = 0; day < 30; day++)
            {
                // The clock moves first, so that each round renews the shelves for a new day.
                game.Game.Clock.Utc += TimeSpan.FromDays(1);
                shelves.Today.RenewInTime();
                shelves.Tray.RenewInTime();
                AdBox.Instance.RenewInTime();
                Offer[] all = [.. shelves.Today.Offers, .. shelves.Tray.Offers, .. AdBox.Instance.Offers];
                // The daily shelf may hold nothing that isn't on sale, while wares of the tray and
                // the ad box are merely filtered below.
                Assert.All(shelves.Today.Offers, static offer => Assert.True(offer.IsOnShelf));
                sold.AddRange(all.Where(static offer => offer.IsOnShelf));
            }
            return (Has(Currencies.TurboEnergy), Has(Currencies.Tickets), Has(Currencies.NestEggs));

            // A ware counts by its first item alone. A currency further back in a bundle isn't
            // seen.
            bool Has(CurrencyNode node) =>
                sold.Exists(offer => offer.Items[0] is CurrencyItem item && item.Node == node);
        }

        // Each step opens more: nothing at first, charges once the turbo is unlocked, tickets and
        // eggs once the next floor is.
        Assert.Equal((false, false, false), FindWaresOfAMonth());
        Assert.False(SpecialOffers.Basket.BeginInTime());
        PlayerFacade.Instance!.Turbo.Unlock();
        Assert.Equal((true, false, false), FindWaresOfAMonth());
        CaveList.Drains.Unlock();
        Assert.Equal((true, true, true), FindWaresOfAMonth());
        Assert.True(SpecialOffers.Basket.BeginInTime());
    }

    [Fact]
    public void AClickOnABalanceLeadsToWhereMoreOfItIsSold()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var gems = game
            .Game.Scenes.FindAll<OpenShopCategory>()
            .Single(static one => one.CurrencyNode == Currencies.Gems);
        // Moving, pressing and releasing each get a frame of their own, as the button has to see
        // them one after another. The second at the end leaves time for a screen to open.
        void Press()
        {
            InputState.Current.MoveMouse(gems.Rect.Middle);
            game.Step();
            InputState.Current.Press(MouseButton.Left);
            game.Step();
            InputState.Current.Release(MouseButton.Left);
            game.RunFor(1);
        }

        // Before the smithy is built the click must not open the shop.
        Press();
        Assert.False(ShopPanel.Instance!.State.IsActive);
        Blacksmith.Instance!.BuyBlacksmith();
        // The smithy's counter closes by itself, and many players press the key that closes it just then.
        game.RunFor(1);
        Press();
        Assert.False(ShopPanel.Instance!.State.IsActive);
        // What follows the building of the smithy would close a screen that was opened sooner.
        game.RunFor(8);
        Press();
        Assert.True(ShopPanel.Instance.State.IsActive);
    }

    [Fact]
    public void SomeGiftsCostSeveralFilmsOfWhichEachCounts()
    {
        using var game = new TestGame();
        CaveList.Drains.Unlock();
        var (films, film) = (DailyWares.ThreeFilms, new Film());
        films.RewardedAd = film;
        var egg = DailyWares.Gifts.Offers.Single(static offer => offer.Id == "today_free_egg");
        // A film that fails doesn't count: of three purchases, the first one fails and the counter
        // stands at 2.
        film.Fails = true;
        egg.Buy();
        film.Fails = false;
        egg.Buy();
        egg.Buy();
        Assert.Equal((2, 0), (films.Counter, Currencies.NestEggs.Value));
        // A film that doesn't yet bring the gift promises its place in the count, here the second,
        // and not an egg.
        Assert.Equal((RewardedAdCounter.CountId, 2), film.Promise);

        // After both purchases there is one egg and a counter of 0, so the one that follows the
        // gift neither begins a new count nor brings a second egg.
        egg.Buy();
        egg.Buy();
        Assert.Equal((0, 1), (films.Counter, Currencies.NestEggs.Value));
        Assert.Equal((Currencies.NestEggs.Id, 1), film.Promise);
    }

    [Fact]
    public void ASpecialOfferWaitsItsTimeAndGoesAgain()
    {
        using var game = new TestGame();
        var crate = SpecialOffers.Crate;
        // The first call begins the waiting and therefore says no. Without it the 21 minutes below
        // would count for nothing.
        Assert.False(crate.BeginInTime());

        game.Game.Clock.Utc += TimeSpan.FromMinutes(21);
        Assert.True(crate.BeginInTime());
        Assert.True(crate.IsRunning);
        // An offer that is running can't begin a second time.
        Assert.False(crate.BeginInTime());

        game.Game.Clock.Utc += TimeSpan.FromDays(3);
        // BeginInTime is asked here only if the offer has ended, and it has to refuse as well:
        // after three days the offer is over but not yet due again. Four days later it is.
        Assert.False(crate.IsRunning || crate.BeginInTime());
        game.Game.Clock.Utc += TimeSpan.FromDays(4);
        Assert.True(crate.BeginInTime());
    }

    [Fact]
    public void ABoostIsAtWorkAsLongAsItsTime()
    {
        using var game = new TestGame();
        HastyPlayer.Enter(game.Game);
        // Boosts also wait for what a new player is shown first.
        game.RunFor(6);
        var numbers = PlayerFacade.Instance!.StatHandler.Statistics;
        string[] names = [StatsNames.Damage, StatsNames.Hp, StatsNames.Speed, StatsNames.MiningSpeed];
        // Reads the values in the order of the names, so that Zip pairs each one with its earlier
        // self and the expected list below can rely on places.
        float[] Now() => [.. names.Select(numbers.GetModifiedStatValue)];
        var before = Now();

        Currencies.Gems.Value = 24;
        foreach (var boost in ShopShelves.Instance.Boosts)
            Assert.True(boost.TryBuyForCurrency());
        game.RunFor(1);
        var added = Now().Zip(before, static (now, then) => now - then);
        // Damage grows by a quarter of its unmodified value, while health, speed and mining speed
        // grow by fixed amounts.
        Assert.Equal([numbers.GetStatValue(StatsNames.Damage) / 4, 25, 1.125f, .25f], added, Nearly);

        game.RunFor(180, step: .1f);
        // Together with the second above, 181 seconds have passed since the purchase, so the
        // boosts of three minutes are over. The values must be exactly the old ones, without any
        // rounding left behind.
        Assert.Equal(before, Now());

        static bool Nearly(float one, float other) => MathF.Abs(one - other) < .001f;
    }

    [Fact]
    public void ABoostWaitsWhileTheWorldStandsStill()
    {
        using var game = new TestGame();
        HastyPlayer.Enter(game.Game);
        // Boosts also wait for what a new player is shown first.
        game.RunFor(6);
        var boost = ShopShelves.Instance.Boosts[0];
        Currencies.Gems.Value = boost.Price.Value;
        Assert.True(boost.TryBuyForCurrency());
        game.RunFor(60);

        // The scale stays at 0 until this request is released.
        var stillness = Time.RequestScale(0);
        game.RunFor(1);
        var left = boost.TimeLeft;
        game.RunFor(.3f);
        Assert.Equal(left, boost.TimeLeft);
        game.Game.Clock.Utc += TimeSpan.FromMinutes(10);
        game.RunFor(1);
        stillness.Release();
        game.RunFor(1);
        // A minimised game has no frames, nor has a machine that sleeps.
        game.Game.Clock.Utc += TimeSpan.FromMinutes(10);
        game.RunFor(1);

        // Of 180 seconds, the 60 before the standstill and the two after it count, which leaves
        // about 118. The 2.3 seconds of standstill and both leaps of ten minutes must not be taken
        // off.
        Assert.InRange(boost.TimeLeft.TotalSeconds, 116, 119);
        Assert.True(PlayerFacade.Instance!.EffectsHandler.HasEffect(boost.Effect));
    }

    /// <summary>
    /// A condition that a test turns on and off by hand. It begins unmet.
    /// </summary>
    private sealed class Switch : Condition
    {
        public bool IsOn { get; set; }

        public override bool IsMet => IsOn;
    }
}
