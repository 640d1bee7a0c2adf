using Device;
using Orlith;
using Orlith.CloudSave;
using Torvik.Content.Economy;
using Torvik.Content.Shop;
using Torvik.Purchases;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Tests.Shop;

/// <summary>What was paid for is there, once, whatever happens to the program, the progress and the store's answers.</summary>
public sealed class PaidForTests
{
    /// <summary>The first purchase brings twice as much on top.</summary>
    private const int FirstPinch = 240;
    private const int NextPinch = 80;

    private static LocalStore Store => Handset.Current.Store;

    private static int Gems => Currencies.Gems.Value;

    /// <summary>The start of the game without its scenes.</summary>
    private static void Start(TestGame game, Action? prepare = null, StoreSettings? settings = null, bool pays = true)
    {
        ReflectionUtility.Register(typeof(ShopPanel).Assembly);
        Store.Settings = settings ?? new StoreSettings();
        new PhoneStore().BeforeFirstScene();
        if (pays)
            Store.Opened += static checkout =>
            {
                checkout.Pay();
                checkout.Close();
            };
        prepare?.Invoke();
        Core.Initialize();
        game.WaitFor(static () => Core.IsInitialized, 20);
        PurchasingController.Instance.Initialize();
        game.RunFor(2);
    }

    /// <summary>All that the disk holds at a moment: what a program that is killed then leaves behind.</summary>
    private static Dictionary<string, byte[]> Disk()
    {
        var folder = Application.Folders.Persistent;
        while (true)
        {
            try
            {
                return Directory
                    .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                    .ToDictionary(path => Path.GetRelativePath(folder, path), File.ReadAllBytes);
            }
            catch (IOException)
            {
                // A file is being written or takes the place of another.
            }
        }
    }

    private static void Restore(Dictionary<string, byte[]> disk)
    {
        foreach (var (name, content) in disk)
        {
            var path = Path.Combine(Application.Folders.Persistent, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
        }
    }

    public static TheoryData<string, StoreSettings> Ways =>
        new()
        {
            { "at once", new() },
            {
                "late",
                new() { Delay = 3 }
            },
            {
                "twice",
                new() { Doubled = true }
            },
            {
                "pending",
                new() { Pending = 5 }
            },
            {
                "never",
                new() { Silent = [StoreRequest.Purchase] }
            },
            {
                "never finished",
                new() { Silent = [StoreRequest.Finish] }
            },
            {
                "not finished",
                new() { Failing = [StoreRequest.Finish] }
            },
        };

    [Theory]
    [MemberData(nameof(Ways))]
    public void AKillAtAnyStepLosesAndDoublesNothing(string way, StoreSettings settings)
    {
        var moments = new List<(Dictionary<string, byte[]> Disk, bool IsPaid)>();
        using (var game = new TestGame())
        {
            Start(game);
            Store.Settings = settings;
            var isPaid = false;
            Store.Opened += _ => isPaid = true;
            moments.Add((Disk(), false));
            ShopProducts.GemPinch.Buy();
            ShopProducts.GemPinch.Buy();
            for (var frame = 0; frame < 600; frame++)
            {
                game.Step();
                var disk = Disk();
                if (!IsSame(disk, moments[^1].Disk))
                    moments.Add((disk, isPaid));
            }
            Assert.True(isPaid);
            game.RunFor(20);
            Assert.False(WaitingScreen.IsShown);
            Assert.Equal(FirstPinch, Gems);
        }

        Assert.True(moments.Count > 1, $"Too few steps when the store answers {way}.");
        foreach (var (disk, isPaid) in moments)
        {
            using var next = new TestGame();
            Restore(disk);
            next.Game.Clock.Utc = DateTimeOffset.UnixEpoch.AddHours(1);
            Start(next);
            Assert.Equal(isPaid ? FirstPinch : 0, Gems);

            ShopProducts.GemPinch.Buy();
            next.RunFor(2);
            Assert.Equal(isPaid ? FirstPinch + NextPinch : FirstPinch, Gems);
        }
    }

    /// <summary>Six sessions with an impatient buyer, a store in a bad mood, and a program that is killed at any moment.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void InTheEndThereIsExactlyWhatWasPaidFor(int seed)
    {
        var dice = new Random(seed);
        var paid = new Dictionary<string, int>();
        var disk = new Dictionary<string, byte[]>();
        var hour = 1;
        for (var session = 0; session < 6; session++)
        {
            using var game = Continue(BadMood(dice));
            for (var step = dice.Next(4, 14); step > 0; step--)
            {
                ProductNode[] wares =
                [
                    ShopProducts.GemPinch,
                    ShopProducts.GemPurse,
                    ShopProducts.PremiumLease,
                    ShopProducts.PeaceAndQuiet,
                ];
                var ware = wares[dice.Next(wares.Length)];
                for (var clicks = dice.Next(0, 3); clicks > 0; clicks--)
                    ware.Buy();
                if (dice.Next(6) == 0)
                    PurchasingController.Instance.RestoreIAPs();
                if (dice.Next(3) == 0)
                    Store.Settings = BadMood(dice);
                game.RunFor(dice.NextSingle() * dice.Next(1, 9));
            }
            disk = Disk();
        }

        using var last = Continue(new StoreSettings());
        last.RunFor(20);
        var (pinches, purses) = (Count("torvik.gem_pinch"), Count("torvik.gem_purse"));
        Assert.True(Count("torvik.premium_lease") < 2 && Count("torvik.peace_and_quiet") < 2);
        var gems = (pinches + Math.Min(pinches, 1) * 2) * 80 + (purses + Math.Min(purses, 1) * 2) * 200;
        Assert.Equal(gems + 100 * Count("torvik.premium_lease"), Gems);
        Assert.Equal(Count("torvik.peace_and_quiet") == 1, ShopProducts.IsQuiet.IsMet);
        Assert.False(WaitingScreen.IsShown);

        int Count(string product) => paid.GetValueOrDefault(product);

        TestGame Continue(StoreSettings settings)
        {
            var game = new TestGame();
            Restore(disk);
            game.Game.Clock.Utc = DateTimeOffset.UnixEpoch.AddHours(hour++);
            Store.Opened += checkout =>
            {
                if (dice.Next(4) > 0)
                    checkout.Pay();
                if (checkout.State is CheckoutState.Paid or CheckoutState.Awaited)
                    paid[checkout.Ware.ProductId] = Count(checkout.Ware.ProductId) + 1;
                checkout.Close();
            };
            Start(game, settings: settings, pays: false);
            return game;
        }
    }

    private static StoreSettings BadMood(Random dice)
    {
        StoreRequest[] Some() => [.. Enum.GetValues<StoreRequest>().Where(_ => dice.Next(6) == 0)];
        return new()
        {
            Silent = Some(),
            Failing = Some(),
            Doubled = dice.Next(3) == 0,
            Declined = dice.Next(6) == 0,
            Delay = dice.Next(3) * dice.Next(9),
            Pending = dice.Next(3) * dice.Next(20),
        };
    }

    [Fact]
    public void ThePremiumLeaseOpensTheOtherSideOfTheSeasonAndLiftsTheBuyerOnce()
    {
        using var game = new TestGame();
        Start(game);
        var season = Content.Pass.PassSeasons.FirstLease;
        ShopProducts.PremiumLease.Buy();
        ShopProducts.PremiumLease.Buy();
        game.RunFor(2);
        PurchasingController.Instance.RestoreIAPs();
        game.RunFor(2);
        Assert.Equal((2, 100), (season.Level.Value, Gems));
        Assert.Equal(4, season.Claimable.Except(season.FreeRewards).Count());
    }

    [Fact]
    public void AnotherProgressGetsWhatWasPaidForAndARefundTakesItBack()
    {
        Dictionary<string, byte[]> disk;
        using (var game = new TestGame())
        {
            Start(game);
            ShopProducts.GemPurse.Buy();
            game.RunFor(1);
            ShopProducts.PeaceAndHat.Buy();
            game.RunFor(1);
            Assert.Equal(600, Gems);
            Assert.True(ShopProducts.IsQuiet.IsMet);
            disk = Disk();
        }

        // Nothing is left but the store's receipts.
        using (var game = new TestGame())
        {
            Restore(disk.Where(static file => file.Key.Contains("receipts")).ToDictionary());
            Start(game);
            Assert.Equal(600, Gems);
            Assert.True(ShopProducts.IsQuiet.IsMet);
            Assert.True(Content.Items.HelmetItems.CanaryHat.Upgrades.HasItem);

            Currencies.Gems.Value = 450;
            Store.Settings = new StoreSettings { Refunded = ["torvik.gem_purse", "torvik.peace_and_hat"] };
            PurchasingController.Instance.RestoreIAPs();
            game.RunFor(1);
            Assert.Equal(0, Gems);
            Assert.False(ShopProducts.IsQuiet.IsMet);
            PurchasingController.Instance.RestoreIAPs();
            game.RunFor(1);
            Assert.Equal(0, Gems);
        }
    }

    [Fact]
    public void AProgressOutOfTheCloudGetsWhatWasPaidForToo()
    {
        using var other = new TestGame();
        var folder = Path.Combine(Application.Folders.Persistent, "shared");
        using (var first = new TestGame())
        {
            Start(first, () => Handset.Current.SavedGames.Folder = folder);
            UseCloud(first);
            Currencies.Coins.Value = 900;
            first.Game.Quit();
        }

        using var game = new TestGame();
        Start(game, () => Handset.Current.SavedGames.Folder = folder);
        Currencies.Coins.Value = 5;
        ShopProducts.GemPinch.Buy();
        game.RunFor(1);
        Assert.Equal((5, FirstPinch), (Currencies.Coins.Value, Gems));

        UseCloud(game);
        Assert.Equal((900, FirstPinch), (Currencies.Coins.Value, Gems));
    }

    private static void UseCloud(TestGame game)
    {
        DataSaveManager.Instance.MergeResolver = static (_, choose) => choose(SaveMergeSource.Cloud);
        DataSaveManager.Instance.CloudSave.Use(Core.GetService<ICloudSaveService>()!);
        game.WaitFor(static () => DataSaveManager.Instance.IsReady, 10);
        game.RunFor(1);
    }

    [Fact]
    public void WhatThePurseCantPayIsNotGivenAndWhatItPaysIsGivenAsOftenAsPromised()
    {
        using var game = new TestGame();
        var coins = ShopOffers.CoinsOfPostGallery;
        Currencies.Gems.Value = 40;
        coins.Buy();
        Assert.Equal((40, 0), (Gems, Currencies.Coins.Value));

        Content.Caves.CaveList.PostGallery.Unlock();
        for (var times = 0; times < 4; times++)
            coins.Buy();
        Assert.Equal((10, 1200), (Gems, Currencies.Coins.Value));

        Assert.False(Boosts.StrongTea.IsActive);
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        Assert.False(Boosts.GoodShoes.TryBuyForCurrency());
        Assert.Equal(4, Gems);
    }

    [Theory]
    [InlineData("HenHoliday ", CodeAnswer.Accepted, 20)]
    [InlineData("henholiday,", CodeAnswer.Unknown, 0)]
    [InlineData("", CodeAnswer.Unknown, 0)]
    public void ACodeCountsOnce(string code, CodeAnswer answer, int gems)
    {
        using var game = new TestGame();
        Assert.Equal(answer, RedeemCodes.Instance.TryRedeem(code));
        Assert.Equal(gems, Gems);
        Assert.Equal(
            answer == CodeAnswer.Accepted ? CodeAnswer.UsedBefore : answer,
            RedeemCodes.Instance.TryRedeem(code.ToLowerInvariant())
        );
        Assert.Equal(gems, Gems);
    }

    private static bool IsSame(Dictionary<string, byte[]> one, Dictionary<string, byte[]> other) =>
        one.Count == other.Count
        && one.All(file => other.TryGetValue(file.Key, out var content) && content.AsSpan().SequenceEqual(file.Value));
}
