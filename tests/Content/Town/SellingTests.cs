/*
 * Checks what a sale of ore does to coins, backpack, experience, saves and screens. `MakeShop`
 * sets up the ore generator, a player and a plain `ShopController`; `Carry` then fills the
 * backpack, and the tests sell with `NormalSell` or `AdSell`. Tests about prices or speech in the
 * town add the real stall as well and sell there. `Film` and `Cinema` take the place of
 * advertisements at two levels: the shop's own setting and the whole advertising service. Coins,
 * the player and the upgrades are reached through static members, so `MakeShop` has to come before
 * `Carry`.
 */
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Mining;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Mining;
using Torvik.Monetization;
using Torvik.Quests;
using Torvik.Town;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class SellingTests
{
    [Fact]
    public void ASaleTurnsAllOreIntoItsValueOnce()
    {
        using var game = new TestGame();
        var shop = MakeShop(game);
        var sales = new List<int>();
        shop.StartedSelling += sale => sales.Add(sale.AddAmount);
        Carry(game, (OreSettings.Pennystone, 3), (OreSettings.Bluebell, 2));

        // Two clicks at once, as impatient players do.
        var first = shop.NormalSell(default);
        var second = shop.NormalSell(default);

        // The first sale empties the backpack before it returns, so the second finds nothing to
        // sell and says so.
        Assert.Equal((true, false), (first, second));
        // A pennystone is worth 2 and a bluebell 3, so the load is worth 3 * 2 + 2 * 3 = 12.
        Assert.Equal([12], sales);
        Assert.Equal(12, Currencies.Coins.Value);
        Assert.True(PlayerFacade.Instance!.Backpack.IsEmpty);
        Assert.False(shop.CanSell);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void TheLargeNumbersOfARowDoNotCoverEachOther(int kinds)
    {
        // The height of a digit, as a share of the font's size.
        const float Digits = .8f;

        using var game = new TestGame();
        MakeShop(game);
        var view = game.Add(TradeScreens.Shop()).GetInChildren<ShopView>()!;
        // A thousand pieces of each kind give numbers with many digits, which is where labels
        // would run into each other.
        Carry(game, [.. OreSettings.All.TakeLast(kinds).Select(static ore => (ore, 1000))]);
        UiAnimStateMachine.ResetToState(ScreenStates.Shop);
        game.RunFor(1);

        var rows = view.OreDisplays.Where(static row => row.GameObject.Active).ToList();
        // This makes sure that the loop below really has rows to compare.
        Assert.Equal(kinds, rows.Count);
        foreach (var row in rows)
        {
            AssertApart(row.TextOreCount, row.TextPer1);
            AssertApart(row.TextOreCount, row.TextPerAll);
            AssertApart(row.TextPer1, row.TextPerAll);
        }

        static void AssertApart(Label one, Label other)
        {
            // The middle of the other label is brought into the space of the first, so the
            // distance and the sizes are in the same units.
            var way = Vector2.Abs(one.Rect.FromScreen(other.Rect.Middle) - one.Rect.FromScreen(one.Rect.Middle));
            // Two boxes are apart if twice the distance of their middles reaches the sum of their
            // sizes on at least one axis. For the height only the digits count: with fonts of 40
            // and 30 the sum is .8 * 70 = 56, so middles 28 apart are enough.
            Assert.True(
                2 * way.X >= one.Rect.Width + other.Rect.Width
                    || 2 * way.Y >= Digits * (one.Style.Size + other.Style.Size),
                $"{one.Text} meets {other.Text}"
            );
        }
    }

    [Fact]
    public void AfterAKillThePlayerHasEitherTheOreOrTheCoins()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            using (var game = new TestGame())
            {
                // The folder is set before the shop and the player exist, so that their progress
                // is written where `ReadDisk` looks for it.
                Application.Folders = ApplicationFolders.Under(folder);
                var shop = MakeShop(game);
                Carry(game, (OreSettings.Pennystone, 3), (OreSettings.Bluebell, 1));
                game.RunFor(5);
                Preferences.Save();
                // This fixes the starting point: four pieces of ore and no coins are on the disk
                // before the sale.
                Assert.Equal((0, 4), ReadDisk(folder));

                // Nothing saves after this call, so the sale itself has to write both sides: 3 * 2
                // + 3 = 9 coins and an empty backpack. If only one were written, the player would
                // have both or neither after a restart.
                shop.NormalSell(default);

                // The program isn't closed in order here: this is what a killed program leaves behind.
                Assert.Equal((9, 0), ReadDisk(folder));
            }
        }
        finally
        {
            // The folder goes even if an assertion fails.
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void AListenerThatFailsNeitherDoublesNorLosesASale()
    {
        using var game = new TestGame();
        var shop = MakeShop(game);
        Carry(game, (OreSettings.Pennystone, 5));
        shop.StartedSelling += _ => throw new InvalidOperationException("A clumsy shopkeeper.");

        // The listener's exception comes out of the call, but by then the coins have been paid and
        // the ore is gone. Five pennystones make 10 coins.
        Assert.Throws<InvalidOperationException>(() => shop.NormalSell(default));

        Assert.Equal(10, Currencies.Coins.Value);
        Assert.True(PlayerFacade.Instance!.Backpack.IsEmpty);
    }

    [Theory]
    [InlineData(false, true, 320)]
    [InlineData(false, false, 0)]
    [InlineData(true, true, 320)]
    public void AFilmDoublesTheSaleAlsoForThoseWhoHavePaidForPeace(bool isPeaceBought, bool isSeen, int coins)
    {
        using var game = new TestGame();
        MakeShop(game);
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        var shop = game.Add(TownTrade.Stall()).Need<ShopController>();
        var cinema = new Cinema { IsSeen = isSeen };
        // The whole advertising service is replaced, so the shop still goes through its usual path
        // to show a film.
        AdsConfig.Instance.AdsSDK = cinema;
        if (isPeaceBought)
        {
            var bought = Assets.Create<GenericCondition>("bought");
            // A condition that is met marks the player as one who has paid for a game without
            // advertisements.
            bought.SetMetStatus(true);
            AdsConfig.Instance.NoAdsCondition = bought;
        }
        game.Step();
        Carry(game, (OreSettings.Pennystone, 80));
        var isSold = new List<bool>();

        Assert.True(shop.IsVideoAdAvailable);
        shop.AdSell(default, isSold.Add);
        game.RunFor(2);
        // Somebody who has paid isn't shown a film straight away: a popup asks first, and the film
        // runs only after a yes.
        if (isPeaceBought)
        {
            Assert.Equal(0, cinema.Count);
            GenericPopup.Instance!.YesButton.Clicked.Raise();
            game.RunFor(2);
        }

        Assert.Equal([isSeen], isSold);
        // The ore is worth 80 * 2 = 160, and a film that is seen doubles it to 320. One that isn't
        // seen pays nothing, but has still been shown once.
        Assert.Equal((1, coins), (cinema.Count, Currencies.Coins.Value));
        // After a film that was seen the ore is sold; otherwise the player still has it and can
        // sell.
        Assert.NotEqual(isSeen, shop.CanSell);
    }

    [Theory]
    [InlineData("1.25", 3, 8)]
    [InlineData("2", 0, 0)]
    [InlineData("1e30", 3, int.MaxValue)]
    public void AnAdvertisementPaysMoreButNeverADebt(string multiplier, int ore, int expected)
    {
        using var game = new TestGame();
        // The configuration gives the multiplier as text, and it is set before the shop is made.
        RemoteConfig.Config = new EditorRemoteConfig { ["ad_multiplier"] = multiplier };
        var shop = MakeShop(game);
        Carry(game, (OreSettings.Pennystone, ore));

        shop.RefreshPrices();

        Assert.Equal(expected, shop.AdPrice);
    }

    [Fact]
    public void TheFirstLevelOfBothToolsBuildsTheSmithyForGood()
    {
        using var game = new TestGame();
        var built = 0;
        Blacksmith.Built += () => built++;
        MakeShop(game);
        game.Add(new Blacksmith());
        game.Step();
        // The three levels bought below have to be affordable, or the test would say nothing about
        // the smithy.
        Currencies.Coins.Add(500);

        Upgrades.Pickaxe.BuyLevel();
        Assert.False(Blacksmith.IsBuild);
        Upgrades.Weapon.BuyLevel();
        // A further level must not build the smithy again; the count below stays at 1.
        Upgrades.Weapon.BuyLevel();

        Assert.True(Blacksmith.IsBuild);
        Assert.Equal(1, built);
    }

    [Fact]
    public void ASaleIsExperienceOnceTheSmithyStands()
    {
        using var game = new TestGame();
        MakeShop(game);
        var smith = game.Add(new Blacksmith());
        var shop = game.Add(TownTrade.Stall()).Need<ShopController>();
        game.Step();

        Carry(game, (OreSettings.Pennystone, 5));
        shop.NormalSell(default);
        game.RunFor(4);
        // The sale has paid coins, but without a smithy it yields no experience, even after four
        // seconds.
        Assert.Equal((0, 0), (LevelNodes.Main.Value, LevelNodes.Main.CurrentExp));

        smith.BuyBlacksmith();
        Carry(game, (OreSettings.Pennystone, 80));
        shop.NormalSell(default);
        game.RunFor(4);
        // The experience has been earned but not yet picked up, so the level hasn't moved.
        Assert.Equal(0, LevelNodes.Main.Value);

        // Experience that the player leaves lying follows him.
        PlayerFacade.Instance!.Warp(new(30, 0, 0));
        game.RunFor(1);
        // The ore was worth 160 coins; the first level takes 150.
        Assert.Equal((1, 10), (LevelNodes.Main.Value, LevelNodes.Main.CurrentExp));
    }

    [Theory]
    [InlineData(1, 120)]
    [InlineData(80, 160)]
    public void TheFirstSalePaysForTheFirstTools(int ore, int coins)
    {
        using var game = new TestGame();
        MakeShop(game);
        var shop = game.Add(TownTrade.Stall()).Need<ShopController>();
        game.Step();

        Carry(game, (OreSettings.Pennystone, ore));
        shop.NormalSell(default);
        Assert.Equal(coins, Currencies.Coins.Value);

        // A player who has bought anything gets the ordinary price.
        Assert.True(Upgrades.Backpack.BuyLevel());
        Carry(game, (OreSettings.Pennystone, 1));
        shop.NormalSell(default);
        // The backpack costs 90 and the single pennystone brings 2, so 120 becomes 32 and 160
        // becomes 72.
        Assert.Equal(coins - 90 + 2, Currencies.Coins.Value);
    }

    [Fact]
    public void AFilmPaysMoreAndEverythingIsCountedOnce()
    {
        using var game = new TestGame();
        var shop = MakeShop(game);
        var film = new Film();
        shop.VideoAdConfig = film;
        var statistics = game.Add(new StatisticCounter());
        var sales = new List<int>();
        shop.StartedSelling += sale => sales.Add(sale.AddAmount);
        var answers = new List<bool>();
        Carry(game, (OreSettings.Pennystone, 3));

        shop.AdSell(default, answers.Add);
        // The film only keeps the callbacks, so the test decides how it ends. A failure has to
        // leave the ore in the backpack and the coins unpaid.
        film.Failed!();
        Assert.Equal((0, 3), (Currencies.Coins.Value, PlayerFacade.Instance!.Backpack.Count));
        shop.AdSell(default, answers.Add);
        film.Success!();
        // The backpack is empty by now, so this attempt is answered with false, the last of the
        // three answers below.
        shop.AdSell(default, answers.Add);

        Assert.Equal([false, true, false], answers);
        Assert.Equal((12, 0), (Currencies.Coins.Value, PlayerFacade.Instance!.Backpack.Count));
        // Experience follows the ore's plain value.
        Assert.Equal([6], sales);
        // The statistics count the 12 coins that were really paid and the three pieces, without
        // the failed attempt.
        Assert.Equal((12, 3), (statistics.Statistics.GetCoins, statistics.Statistics.SoldOres));
    }

    [Fact]
    public void WithoutFilmsTheirPriceIsPaidAtOnce()
    {
        using var game = new TestGame();
        var shop = MakeShop(game);
        shop.VideoAdConfig = new Film { IsFree = true };
        // The screen isn't open yet, so the search has to include inactive objects.
        var view = game.Add(TradeScreens.Shop()).GetInChildren<ShopView>(inactive: true)!;
        // The view is told which shop it belongs to before the screen opens.
        ShopView.ActiveShopController = shop;
        Carry(game, (OreSettings.Pennystone, 4));
        ScreenStates.Shop.ChangeAndRegister();
        game.RunFor(1);
        // With nothing to watch there is no choice to offer: the plain button goes, and the other
        // one takes over its label.
        Assert.Equal((false, true), (view.SellButton.IsActive, view.AdSellButton.IsActive));
        Assert.Equal("SELL", view.AdSellText.Text);

        view.AdSellButton.Click();

        // Four pennystones are worth 8, and the doubled price is paid within the click.
        Assert.Equal(16, Currencies.Coins.Value);
    }

    [Fact]
    public void BarnabyFinishesHisGreetingAndCommentsOnTheNextSale()
    {
        using var game = new TestGame();
        MakeShop(game);
        // The very first sale has a comment of its own.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        var stall = game.Add(TownTrade.Stall());
        var words = stall.GetInChildren<Townsperson>()!.Bubble!.Text;
        game.WaitFor(static () => SpeechBubble.IsAnyShown);
        var greeting = words.LocalizedText;

        // A sale during the greeting must not cut it short, so the words stay the same.
        Assert.Equal(greeting, Sell());
        // A minute is enough for the bubble to close, so the next sale finds him silent.
        game.RunFor(60);
        Assert.False(SpeechBubble.IsAnyShown);
        var comment = Sell();
        Assert.NotEqual(greeting, comment);
        game.RunFor(60);
        Assert.NotEqual(comment, words.LocalizedText);

        string Sell()
        {
            Carry(game, (OreSettings.Pennystone, 5));
            stall.Need<ShopController>().NormalSell(default);
            // The words are read one step after the sale, which gives the bubble time to change.
            game.Step();
            return words.LocalizedText;
        }
    }

    private static ShopController MakeShop(TestGame game)
    {
        // The generator brings the `OreFactory` that `Carry` looks for. Tests that add the real
        // stall call this too, for the generator and the player, and leave the returned shop
        // aside.
        game.Add(RockFields.Generator());
        game.Add(Players.Player());
        var shop = game.Add(new ShopController { SellCurrency = Currencies.Coins });
        game.Step();
        return shop;
    }

    /// <summary>Reads what the next start of the game would find.</summary>
    private static (int Coins, int Ore) ReadDisk(string folder)
    {
        using var copy = new TestGame();
        // The progress is copied before the shop and the player are added, so they start from it.
        // This second game works on its own copy and leaves the first one's folder as it was.
        TestGame.CopyProgress(folder, Application.Folders.Persistent);
        MakeShop(copy);
        return (Currencies.Coins.Value, PlayerFacade.Instance!.Backpack.Count);
    }

    private static void Carry(TestGame game, params (RockSettings Ore, int Count)[] load)
    {
        var factory = game.Game.Scenes.Find<OreFactory>()!;
        var pieces = new List<IOrePiece>();
        foreach (var (ore, count) in load)
        {
            for (var index = 0; index < count; index++)
            {
                var piece = factory.CreateBySetting(ore);
                // The price is set by hand on each piece, so a load is worth exactly the sum of
                // its settings' prices.
                piece.Price = ore.Price;
                pieces.Add(piece);
            }
        }
        PlayerFacade.Instance!.Backpack.Restore(pieces);
    }

    /// <summary>
    /// An advertisement whose end the test decides by calling the kept callbacks. They are null
    /// until `Show` has been called.
    /// </summary>
    private sealed class Film : IRewardedAd
    {
        public Action? Success { get; private set; }
        public Action? Failed { get; private set; }

        public bool IsAvailable => !IsFree;

        public bool IsFree { get; init; }

        public void Show(Action? displayed, Action success, Action failed)
        {
            (Success, Failed) = (success, failed);
            // A free one has nothing to wait for, so it succeeds before `Show` returns.
            if (IsFree)
                success();
        }
    }

    /// <summary>
    /// An advertising service that plays each film at once and ends it as `IsSeen` says. It is
    /// always ready, so `Count` shows how often the shop really asked for a film.
    /// </summary>
    private sealed class Cinema : IAdsSDK
    {
        public event Action? InterstitialDisplayEvent;
        public event Action? InterstitialCloseEvent;
        public event Action? VideoDisplayEvent;
        public event Action? VideoSuccessEvent;
        public event Action? VideoFailEvent;

        public bool IsSeen { get; init; }

        public int Count { get; private set; }

        public void ShowBanner() { }

        public void HideBanner() { }

        public bool IsInterstitialReady(string placement) => true;

        public void ShowInterstitial(string placement)
        {
            InterstitialDisplayEvent?.Invoke();
            InterstitialCloseEvent?.Invoke();
        }

        public bool IsRewardedReady(string placement) => true;

        public void ShowRewarded(string placement)
        {
            Count++;
            // The events come in the order display, then result, and both are raised before the
            // call returns.
            VideoDisplayEvent?.Invoke();
            (IsSeen ? VideoSuccessEvent : VideoFailEvent)?.Invoke();
        }
    }
}
