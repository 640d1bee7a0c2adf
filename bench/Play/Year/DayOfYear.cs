/*
 * Plays one evening on the player's saved folder and complains about whatever is wrong, without
 * stopping for it. Live starts the game at the evening's time, compares the belongings with those
 * of the evening before and checks the old promises with Keep. Then the player gets some progress,
 * plays, visits the screens and sometimes sleeps. At the end his belongings and the new promises
 * go into the memory, which links one evening to the next together with the folder. Keep has to
 * run before Promise, because Promise clears the list that Keep reads.
 */
using System.Diagnostics;
using Device;
using Torvik.Caves;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Pass;
using Torvik.Content.Shop;
using Torvik.DevTools;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Pass;
using Torvik.Quests;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Town;
using Torvik.Ui;
using Velmora;

namespace Bench.Play;

/// <summary>One evening of <see cref="Year"/>, from the logo to the end of the program.</summary>
/// <param name="isOld">Whether he has played for many years already, with as much in the purse as it can hold.</param>
internal sealed class DayOfYear(string folder, int day, DateTime evening, int luck, YearMemory memory, bool isOld)
{
    private const float Frame = 1 / 30f;
    private const float LongestStart = 120;
    private const int PlaySeconds = 20;
    private const int FirstPlaySeconds = 900;

    /// <summary>
    /// How far the game's time may be off after a sleep, in either direction, before Doze
    /// complains.
    /// </summary>
    private static readonly TimeSpan Inaccuracy = TimeSpan.FromMinutes(2);

    private static readonly UiAnimState[] Screens =
    [
        ScreenStates.GemShop,
        ScreenStates.Chores,
        ScreenStates.Pass,
        ScreenStates.Matches,
        ScreenStates.Achievements,
        ScreenStates.Leaders,
        ScreenStates.Healer,
        ScreenStates.Inventory,
        ScreenStates.Skills,
    ];

    /// <summary>
    /// Has the same seed as the game's own Random but is a separate generator, so the choices made
    /// here don't depend on how often the game draws.
    /// </summary>
    private readonly Random _random = new(luck);
    private Game _game = null!;

    /// <summary>
    /// The time as the game knows it, not that of the machine. Due times are stored and compared in
    /// it.
    /// </summary>
    private static DateTime Now => ServerTimeGetter.BestNow;

    public void Live()
    {
        using var game = _game = new Game { LogErrors = false, Random = new Random(luck) };
        Application.Folders = ApplicationFolders.Under(folder);
        // The player's clock may be wrong by the error that the memory holds.
        game.Clock.Utc = evening + memory.ClockError;
        game.Log.Written += line =>
        {
            // On the first day only errors count, later warnings do too. The first lines of text
            // and trace are enough for a complaint.
            if (line.Severity >= (day == 0 ? LogSeverity.Error : LogSeverity.Warning))
                Complain($"{line.Severity} {line.Text.Split('\n')[0]} {line.Trace?.Split('\n').FirstOrDefault()}");
        };
        // The time server follows the game's clock, so the leap in Doze reaches the server's time
        // as well.
        Handset.Current.TimeServer.Clock = () => game.Clock.GetUtcNow().UtcDateTime;
        WillingPhone.PutInto(game);
        game.FrameStarted += new Oddities(game, Complain).Look;

        // Measured before the start, so these are the files as the evening found them.
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        var size = files.Sum(static file => new FileInfo(file).Length);
        var start = Stopwatch.GetTimestamp();
        game.Start("Splash Screen");
        if (!game.RunUntil(static () => PlayerFacade.Instance is not null && !CaveLoader.IsLoading, LongestStart))
            Complain("The game does not begin");
        var delay = Stopwatch.GetElapsedTime(start);
        // Compared before anything is played, so play can't explain a difference. On an evening
        // without a predecessor Had is null and nothing is compared.
        if (memory.Had?.Differences(Belongings.Now()).ToList() is { Count: > 0 } differences)
            Complain($"The evening before there were {string.Join(", ", differences)}");

        // The game gets three seconds to replace what fell due meanwhile. Keep comes before
        // Progress, which finishes quests and adds experience and would blur the comparison.
        game.RunFor(3, Frame);
        Keep();
        Progress();
        // The condition is never true, so only the seconds end the play: 900 on day 0 or for an
        // old player, otherwise 20.
        new Newcomer(game).Reaches(static () => false, day == 0 || isOld ? FirstPlaySeconds : PlaySeconds);
        InputState.Current.MoveStick(Stick.Left, default);
        Visit();
        if (_random.Next(5) == 0)
            Doze();
        // Ore is saved some seconds after it was collected, or when the player leaves the game.
        game.Pause(true);
        game.Pause(false);
        // Taken after the pause, so that ore saved on leaving is settled. The next evening is
        // measured against this.
        memory.Had = Belongings.Now();
        Promise();
        if (day % 10 == 0 || isOld)
            Console.WriteLine(
                $"  {evening:yyyy-MM-dd HH:mm} {memory.Had}, season {LevelNodes.Season.Value + 1}, {delay.TotalSeconds:0.0} s to start, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s in all, "
                    + $"{new FileInfo(Path.Combine(Application.Folders.Persistent, "preferences")).Length / 1000} KB progress, "
                    + $"{files.Length} files with {size / 1000} KB"
            );
        game.Quit();
        // One more frame after Quit, so that errors on the way out are still among those reported
        // below.
        game.Step(Frame);
        foreach (var (error, _) in game.Errors)
            Complain(error.ToString().Split('\n')[0]);
    }

    /// <summary>Gives the player some progress, because he does so little himself.</summary>
    private void Progress()
    {
        // Until then the whole step is skipped, including the purchases tied to a single day,
        // which aren't made up for later.
        if (!Blacksmith.IsBuild)
            return;
        if (isOld)
            GrowRich();
        // Just over half of a level: if 100 is required, this adds 51, and two such evenings make
        // 102.
        LevelNodes.Main.AddExp(LevelNodes.Main.RequiredExp / 2 + 1);
        if (day % 3 == 0)
            LevelNodes.NightShift.AddExp(LevelNodes.NightShift.RequiredExp / 2 + 1);
        // Days 14, 29, 44 and so on.
        if (day % 15 == 14)
            AdminOptions.UnlockNextCave();
        if (_random.Next(3) == 0)
            QuestManager.FinishAll();
        if (day == 45)
            Buy(ShopProducts.PremiumLease);
        if (day == 60)
            Buy(ShopProducts.HenFriends);
        // Ends the subscription that was bought on day 60, after 70 days.
        if (day == 130)
            PurchasingController.Instance.StopSubscription(ShopProducts.HenFriends);
    }

    private static void GrowRich()
    {
        // Five below the largest int, so that sums are tried close to their limit.
        const int Most = int.MaxValue - 5;
        foreach (var currency in Currencies.All.List)
            currency.Value = Most;
        LevelNodes.Main.Value = LevelNodes.Season.Value = LevelNodes.NightShift.Value = 500;
        foreach (var upgrade in (UpgradeNode[])[Upgrades.Pickaxe, Upgrades.Weapon, Upgrades.Backpack])
            upgrade.SetLevel(1000);
        AdminOptions.UnlockAllCaves();
        AdminOptions.UnlockAllItems10();
        var life = StatisticCounter.Instance!.Statistics;
        life.ExtractOres = life.GetCoins = life.SoldOres = life.CollectedItems = Most;
    }

    /// <summary>
    /// Goes the way of a real purchase: ask for the product, wait up to 5 s for the store, choose
    /// to pay at the till, then wait up to 20 s for the goods. A till that isn't found is passed
    /// over, and the last wait decides.
    /// </summary>
    private void Buy(ProductNode product)
    {
        PurchasingController.Instance.Buy(product);
        _game.RunUntil(static () => Handset.Current.Store.IsOpen, 5);
        _game.RunFor(1, Frame);
        _game.Scenes.Find<StoreTill>()?.Page.Wish(TillWish.Pay);
        if (!_game.RunUntil(() => PurchasingController.Instance.IsBought(product.Id), 20))
            Complain($"{product.Id} is paid for and not there");
    }

    /// <summary>Looks at everything and takes everything that he can get.</summary>
    private void Visit()
    {
        foreach (var screen in Screens)
        {
            screen.ResetToState();
            // The screen gets a moment to open before anything on it is taken.
            _game.RunFor(.6f, Frame);
            if (screen == ScreenStates.Chores)
                TakeChores();
            else if (screen == ScreenStates.Pass)
                TakePrizes();
            else if (screen == ScreenStates.GemShop)
                Shop();
        }
        ScreenStates.Gameplay.ResetToState();
        _game.RunFor(2, Frame);
    }

    /// <summary>Lets the machine sleep with a screen open, for minutes or days.</summary>
    private void Doze()
    {
        var screen = Screens[_random.Next(Screens.Length)];
        screen.ResetToState();
        _game.RunFor(1, Frame);
        var before = Now;
        // Spreads the sleep evenly over magnitudes, so short and long ones both occur: a draw of 0
        // gives 15 minutes, 0.5 about 4.3 hours, and close to 1 almost 75 hours.
        var sleep = TimeSpan.FromHours(Math.Pow(300, _random.NextDouble()) / 4);
        _game.Clock.Utc += sleep;
        // Waits until the game's time has caught up with the leap, for at most 1000 rounds. Their
        // frames make up only some 33 s, well within the tolerance.
        for (var patience = 1000; patience > 0 && Now < before + sleep - Inaccuracy; patience--)
        {
            // The time server answers in real time.
            Thread.Sleep(10);
            _game.Step(Frame);
        }
        if ((Now - before - sleep).Duration() > Inaccuracy)
            Complain($"A sleep of {sleep} counts as {Now - before}");
        _game.RunFor(3, Frame);
        // Everything is visited again, since the sleep may have brought new wares, chores and
        // prizes.
        Visit();
    }

    private void TakeChores()
    {
        if (QuestManager.Instance is not { } chores || !Blacksmith.IsBuild)
            return;
        foreach (var collection in chores.Collections)
        {
            if (collection.CurrentQuests.Count < QuestCollection.QuestsCount)
                Complain($"Only {collection.CurrentQuests.Count} chores of {collection.Id}");
            // Rewards are taken from a collection in two cases of three, so some stay for later.
            // The list is copied because taking a reward may change it.
            if (_random.Next(3) > 0)
                foreach (var chore in collection.CurrentQuests.Where(static one => one.IsReady).ToList())
                    chore.ObtainReward().Show();
        }
        _game.RunFor(3, Frame);
    }

    private void TakePrizes()
    {
        // Three visits of four leave the prizes lying, so that several can pile up.
        if (_random.Next(4) > 0)
            return;
        foreach (var season in (PassSeason[])[PassSeasons.FirstLease, PassSeasons.NightShift])
        foreach (var reward in season.Claimable.ToList())
            reward.Claim(1, "free").Show();
        _game.RunFor(2, Frame);
    }

    private void Shop()
    {
        var shelves = ShopShelves.Instance;
        // Each pack of today must have its offer, and the tray must hold exactly two.
        if (shelves.Today.Offers.Count() != shelves.Today.Packs.Count || shelves.Tray.Offers.Count != 2)
            Complain("A shelf has gaps");
        foreach (var offer in shelves.Today.Offers.Concat(shelves.Tray.Offers))
            if (offer.Prizes.Count == 0)
                Complain($"{offer.Id} brings nothing");
        foreach (var offer in shelves.Today.Offers.Concat(shelves.Tray.Offers).ToList())
        {
            // Asked anew before each purchase, because the ones before it have emptied the purse
            // further.
            if (!offer.CanAfford)
                continue;
            offer.Buy();
            _game.RunFor(2.5f, Frame);
        }
        if (_random.Next(4) == 0)
            shelves.Boosts[_random.Next(shelves.Boosts.Count)].TryBuyForCurrency();
    }

    /// <summary>Notes the things that the game promises, and when they are due.</summary>
    private void Promise()
    {
        var promises = memory.Promises;
        // Only the promises of the latest evening are kept.
        promises.Clear();
        Add("wares", ShopShelves.Instance.Today.TimeLeft, Wares());
        foreach (var season in (PassSeason[])[PassSeasons.FirstLease, PassSeasons.NightShift])
            if (season.TimeLeft is { } left)
                Add(season.Id, left, $"{season.Level.Value}");
        foreach (var collection in QuestManager.Instance?.Collections ?? [])
            if (collection.TimeLeft is { } left)
                Add(collection.Id, left, Hanging(collection));

        void Add(string name, TimeSpan left, string before)
        {
            // A negative rest means that the change is overdue. It is noted all the same, with a
            // due time in the past.
            if (left < TimeSpan.Zero)
                Complain($"{name} is late by {left}");
            promises[name] = (Now + left, before);
        }
    }

    /// <summary>Checks that the promised things have come, and none of them too early.</summary>
    private void Keep()
    {
        foreach (var (name, (due, before)) in memory.Promises)
        {
            // The names must match those that Promise writes. Any other name is taken for a
            // collection, and First throws if there is none with that id.
            var now = name switch
            {
                "wares" => Wares(),
                "first_lease" => $"{PassSeasons.FirstLease.Level.Value}",
                "night_shift" => $"{PassSeasons.NightShift.Level.Value}",
                _ => Hanging(QuestManager.Instance!.Collections.First(one => one.Id == name)),
            };
            // A few of the things may come again, or be replaced earlier because they are done.
            var old = before.Split(' ');
            // Changed means that fewer than half of the old words are left. Of four wares, one
            // left counts as changed (2 < 4), two don't (4 < 4). A level is a single word, so any
            // other number is a change.
            var hasChanged = now.Split(' ').Intersect(old).Count() * 2 < old.Length;
            // Complains both about a change before the due time and about none after it. An empty
            // list or level 0 is left out, since a renewal may not show there.
            if (before is not ("" or "0") && hasChanged != Now > due)
                Complain($"{name} was to change at {due:MM-dd HH:mm}, now it is {now} instead of {before}");
        }
    }

    private static string Wares() => string.Join(' ', ShopShelves.Instance.Today.Offers.Select(static one => one.Id));

    /// <summary>
    /// Leaves out chores that are ready, because their rewards may be taken and the chores replaced
    /// before the due time.
    /// </summary>
    private static string Hanging(QuestCollection collection) =>
        string.Join(' ', collection.CurrentQuests.Where(static one => !one.IsReady).Select(static one => one.Id));

    private void Complain(string trouble) => memory.Complain($"{evening:yyyy-MM-dd}", trouble);
}
