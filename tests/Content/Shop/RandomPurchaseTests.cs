/*
 * Plays random lives of a buyer and compares what he owns at the end with what he paid for. A Life
 * runs six sessions through PlayUntilKilled; each continues from the disk as it was when the
 * session before was killed, while the tally of payments lives outside the game and survives.
 * Check then opens one more session with a well-behaved store, gives it time to deliver what is
 * outstanding, and does the sum. One seeded Random makes all the choices, so a seed repeats its
 * life, and an added or removed roll changes everything after it.
 */
using Device;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using Velmora;
using static Torvik.Content.Shop.Tests.StoreGame;

namespace Torvik.Content.Shop.Tests;

/// <summary>
/// An impatient buyer, a store in a bad mood, a cloud that may bring back old progress, and a program that is killed at
/// any moment: in the end the player has exactly what he paid for.
/// </summary>
public sealed class RandomPurchaseTests
{
    private const int Sessions = 6;
    /// <summary>
    /// The price in gems and the content of one sack of coins. Both must match
    /// ShopOffers.CoinsOfPostGallery, since Check uses them to turn coins back into gems.
    /// </summary>
    private const int CoinPrice = 15;
    private const int CoinSack = 600;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Count)];

    /// <summary>
    /// The number of players' lives to try. PURCHASE_SEEDS=300 tries more of them, with some thousand purchases.
    /// </summary>
    private static int Count =>
        int.TryParse(Environment.GetEnvironmentVariable("PURCHASE_SEEDS"), out var all) ? all : 8;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void InTheEndThereIsExactlyWhatWasPaidFor(int seed)
    {
        // Every fourth life is one with refunds: seeds 4 and 8 of the usual eight.
        var life = new Life(new Random(seed), isRefunded: seed % 4 == 0);
        for (var session = 0; session < Sessions; session++)
            life.PlayUntilKilled();
        life.Check();
    }

    private sealed class Life(Random dice, bool isRefunded)
    {
        /// <summary>
        /// Payments by product id over all sessions. A kill does not roll them back, because the
        /// money is gone even if the program forgets.
        /// </summary>
        private readonly Dictionary<string, int> _paid = [];
        /// <summary>
        /// The disk at the moment of the last kill, from which the next session continues.
        /// </summary>
        private Dictionary<string, byte[]> _disk = [];
        private int _hour = 1;
        private bool _isKilled;

        public void PlayUntilKilled()
        {
            using var game = Continue(BadMood());
            for (var step = dice.Next(6, 30); step > 0; step--)
            {
                Click();
                if (dice.Next(6) == 0)
                    PurchasingController.Instance.RestoreIAPs();
                if (dice.Next(3) == 0)
                    Store.Settings = BadMood();
                if (dice.Next(4) == 0)
                    DataSaveManager.Instance.FlushAsync();
                game.RunFor(dice.NextSingle() * dice.Next(1, 9));
            }
            // With odds of 1 the roll is always 0, so a session that wasn't killed on the way is
            // killed here.
            MayBeKilled(odds: 1);
        }

        public void Check()
        {
            // No request is silent, failing or declined now, so whatever is missing after the run
            // was really lost.
            using var game = Continue(new StoreSettings { Refunded = isRefunded ? ["torvik.gem_purse"] : [] });
            game.RunFor(20);
            // The buyer clicks on these two again and again, but they may be charged once at most.
            Assert.True(Paid("torvik.premium_lease") < 2 && Paid("torvik.peace_and_quiet") < 2);
            var gems =
                Worth(Paid("torvik.gem_pinch"), 80)
                + (isRefunded ? 0 : Worth(Paid("torvik.gem_purse"), 200))
                + 100 * Paid("torvik.premium_lease");
            // Gems spent on coins are counted back. Two pinches, a purse and a lease make 320 +
            // 600 + 100 = 1020; after two sacks that is 990 gems and 1200 coins, and 1200 / 600 *
            // 15 gives the missing 30.
            Assert.Equal(gems, Currencies.Gems.Value + Currencies.Coins.Value / CoinSack * CoinPrice);
            Assert.Equal(Paid("torvik.peace_and_quiet") == 1, ShopProducts.IsQuiet.IsMet);
            Assert.False(WaitingScreen.IsShown);
        }

        /// <summary>The first purchase brings three times as much.</summary>
        private static int Worth(int purchases, int gems) => (purchases + Math.Min(purchases, 1) * 2) * gems;

        private int Paid(string product) => _paid.GetValueOrDefault(product);

        private void Click()
        {
            ProductNode[] wares =
            [
                ShopProducts.GemPinch,
                ShopProducts.GemPurse,
                ShopProducts.PremiumLease,
                ShopProducts.PeaceAndQuiet,
            ];
            // The halved roll gives 0, 0, 1, 1 or 2 and the second adds 0 or 1, so the index stays
            // within 0 to 3. The purse comes up most often (4 in 10), peace and quiet least (1 in
            // 10).
            var ware = wares[dice.Next(5) / 2 + dice.Next(2)];
            // The second click follows at once, before the first purchase can have been answered.
            for (var clicks = dice.Next(1, 3); clicks > 0; clicks--)
                ware.Buy();
            // Gems that are to be refunded are kept: nobody can give back what he has spent.
            if (!isRefunded && dice.Next(3) == 0)
                ShopOffers.CoinsOfPostGallery.Buy();
        }

        /// <summary>Perhaps kills the program here. What happens afterwards leaves no trace.</summary>
        private void MayBeKilled(int odds)
        {
            // The first kill of a session counts. The game plays on after it, but the disk has
            // already been taken.
            if (_isKilled || dice.Next(odds) > 0)
                return;
            _isKilled = true;
            _disk = Disk();
        }

        private TestGame Continue(StoreSettings settings)
        {
            var game = new TestGame();
            Restore(_disk);
            game.Game.Clock.Utc = DateTimeOffset.UnixEpoch.AddHours(_hour++);
            // After a kill nothing is paid any more, so the tally can't run ahead of the disk. A
            // payment is counted before the program may be killed and before the checkout closes,
            // and one that is still awaited counts too, as its goods are owed later.
            Store.Opened += checkout =>
            {
                if (!_isKilled && dice.Next(4) > 0)
                    checkout.Pay();
                if (checkout.State is CheckoutState.Paid or CheckoutState.Awaited)
                    _paid[checkout.Ware.ProductId] = Paid(checkout.Ware.ProductId) + 1;
                MayBeKilled(odds: 40);
                checkout.Close();
            };
            SaveMergeSource? cloud = dice.Next(3) switch
            {
                0 => null,
                1 => SaveMergeSource.Cloud,
                _ => SaveMergeSource.Local,
            };
            // Reset before Start, because goods from earlier sessions may arrive during it and a
            // kill must be possible then.
            _isKilled = false;
            // The program may also be killed while the goods are handed over.
            Currencies.Gems.Changed += _ => MayBeKilled(odds: 40);
            Start(game, settings: settings, pays: false, cloud: cloud);
            CaveList.PostGallery.Unlock();
            return game;
        }

        private StoreSettings BadMood()
        {
            // Each request is picked with a chance of 1 in 15. It is rolled separately for Silent
            // and Failing, so a request can be in both.
            StoreRequest[] Some() => [.. Enum.GetValues<StoreRequest>().Where(_ => dice.Next(15) == 0)];
            return new()
            {
                Silent = Some(),
                Failing = Some(),
                Doubled = dice.Next(3) == 0,
                Declined = dice.Next(6) == 0,
                Delay = dice.Next(3) == 0 ? dice.Next(20) : 0,
                Pending = dice.Next(3) == 0 ? dice.Next(40) : 0,
                Refunded = isRefunded && dice.Next(3) == 0 ? ["torvik.gem_purse"] : [],
            };
        }
    }
}
