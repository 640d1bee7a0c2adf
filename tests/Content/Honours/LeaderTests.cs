/*
 * Checks the leaderboard pages, the deeds and the platform's account against each other. Most
 * tests run HonoursStart before StoreGame.Start, then add the pages, report scores or change game
 * values, and let time run, because loading and sending take a while. HonoursBook holds the pages:
 * a LeaderWish asks for a board by its index, Leaders.Shown is what came of it, and LeadersGuard
 * shows either the content, the loading sign or the error.
 */
using Device;
using Orlith;
using Orlith.GameServices;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Shop.Tests;
using Torvik.HardMode;
using Torvik.Honours;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Content.Honours.Tests;

public sealed class LeaderTests
{
    [Fact]
    public void ThePlayerFindsHisPlaceAmongOthersWhoDontStopThere()
    {
        using var game = new TestGame();
        new HonoursStart().BeforeFirstScene();
        StoreGame.Start(game);
        var pages = game.Add(HonoursContent.Pages());
        var book = pages.GetInChildren<HonoursBook>(inactive: true)!;
        var guard = book.LeadersGuard;
        LeaderboardsManager.Instance.ReportScore(Boards.Ore, 1_350);

        book.OpenLeaders();
        game.RunFor(2);
        var page = book.Leaders.Shown!;
        Assert.Equal((1, 0, 0), (guard.Content.Alpha, guard.Loading.Alpha, guard.Error.Alpha));
        Assert.Equal((21, 18), (page.Places.Count, page.Player.Rank));
        Assert.NotEqual("leader_first", page.Outlook);

        // The scroll that reaches furthest down is taken as the list of places. It is moved to its
        // end so that the later check for 0 proves that another board starts at the top.
        var list = pages.GetAllInChildren<Scroll>().MaxBy(static scroll => scroll.End.Y)!;
        list.Offset = list.End;
        // Ten days pass before the second board is opened, so its places are those of a later day
        // than the first page's.
        game.Game.Clock.Utc += TimeSpan.FromDays(10);
        LeaderboardsManager.Instance.ShowLeaderboard(Boards.Chests);
        game.Step();
        // One step after the change the old content is still nearly opaque: changing boards does
        // not blank the page at once.
        Assert.InRange(guard.Content.Alpha, 0.9f, 1);
        game.RunFor(2);
        Assert.Equal(0, list.Offset.Y);
        Assert.Equal(
            (1, 21, "157"),
            (book.Leaders.Shown!.Open, book.Leaders.Shown.Player.Rank, book.Leaders.Shown.Places[0].Score)
        );

        Web.HasNetwork = false;
        // Without a network the wish ends in the error, and the faded content must not take the
        // pointer from the button there.
        book.Leaders.Wish(new LeaderWish(0));
        game.RunFor(2);
        Assert.Equal((0, 1, false), (guard.Content.Alpha, guard.Error.Alpha, guard.Content.TakesPointer));

        Web.HasNetwork = true;
        // The button is "Look again". The first press marks it, the second one presses it.
        for (var i = 0; i < 2; i++)
        {
            InputState.Current.Press(Key.Enter);
            game.Step();
            InputState.Current.Release(Key.Enter);
            game.RunFor(2);
        }
        // Open is 0 now, not 1: the wish made without a network was kept, and the retry has
        // answered it.
        Assert.Equal((1, 0), (guard.Content.Alpha, book.Leaders.Shown.Open));

        // This task never completes. The guard has to give up by itself within 12 s and change
        // from loading to the error.
        guard.Load = static () => new TaskCompletionSource<bool>().Task;
        guard.Refresh();
        game.RunFor(12);
        Assert.Equal((0, 1), (guard.Loading.Alpha, guard.Error.Alpha));
    }

    [Fact]
    public void MoneyInHandGoesDownAgainAndFitsOnItsBoard()
    {
        using var game = new TestGame();
        new HonoursStart().BeforeFirstScene();
        StoreGame.Start(game);
        game.Add(HonoursContent.Pages());
        var account = Handset.Current.Account;

        Currencies.Coins.Value = 20_000_000;
        game.RunFor(2);
        // 20,000,000 coins are sent as 9,999,999, the most this board takes.
        Assert.Equal(9_999_999, account.Scores["torvik.board_purse"]);
        Currencies.Coins.Value = 700;
        game.RunFor(2);
        // The purse follows what the player has now: 700 replaces the far higher score, on the
        // account and in the local best alike.
        Assert.Equal(700, account.Scores["torvik.board_purse"]);
        Assert.Equal(700, LeaderboardsManager.Instance.GetLocalBest(Boards.Purse));
    }

    [Fact]
    public void ThePlatformKnowsAllThatCanBeAchieved()
    {
        using var game = new TestGame();
        var known = Core.Config.GetConfigNode<GameServicesConfigNode>();
        // Both comparisons go by order as well as content, so a deed or board added to the game
        // must stand at the same position in the platform's config.
        Assert.Equal(
            Deeds.All.Achievements.Select(static deed => deed.Key),
            known.AndroidAchievements.Select(static one => one.Name)
        );
        Assert.Equal(
            Boards.All.Leaderboards.Select(static board => (board.Key, Boards.PlatformName(board))),
            known.AndroidLeaderboards.Select(static one => (one.Name, one.Id))
        );
    }

    [Fact]
    public void APlayerWhoHasKeptOutOfUncleSumpAtBothRentsGetsHisSofaAllTheSame()
    {
        using var game = new TestGame();
        game.Add(HonoursContent.Pages());
        // The loop counts with the game's own level, so each Unlock happens at level 0 and then at
        // level 1. The check at the start of the second pass shows that one rent is not enough.
        for (HardModeController.Level = 0; HardModeController.Level <= 1; HardModeController.Level++)
        {
            Assert.False(AchievementsManager.Instance.IsUnlocked(Deeds.SofaIncluded));
            CaveList.Records.Unlock();
            game.RunFor(2);
        }
        Assert.True(AchievementsManager.Instance.IsUnlocked(Deeds.SofaIncluded));
    }

    [Fact]
    public void OnTheBoardOfTimesTheFastestIsFirstAndAPlayerWithoutATimeIsLast()
    {
        using var game = new TestGame();
        new HonoursStart().BeforeFirstScene();
        StoreGame.Start(game);
        var book = game.Add(HonoursContent.Pages()).GetInChildren<HonoursBook>(inactive: true)!;
        var button = new Button();
        game.Add(
            new GameObject("Times")
            {
                button,
                new ShowLeaderboardButton { LeaderboardDefinition = Boards.Bailiff },
            }
        );
        ScreenStates.Gameplay.ChangeAndRegister();
        game.RunFor(1);
        button.Click();
        game.RunFor(2);
        Assert.Equal(3, book.Leaders.Shown!.Open);
        // Without a time the player stands 21st, at the end of the list, with a dash for a score.
        Assert.Equal((21, "–"), PlaceInTimes());

        var knell = new Health();
        knell.Setup(100, 100);
        game.Add(
            new GameObject("Knell")
            {
                knell,
                new FightClock { Board = Boards.Bailiff },
            }
        );
        // These 20 s do not count, because the clock starts with the first hit. Of the 54.5 s in
        // all, the 34.5 s after the hit remain and are written as 0:35.
        game.RunFor(20);
        knell.Add(-10);
        game.RunFor(34.5f);
        knell.Kill();
        Assert.Equal((2, "0:35"), PlaceInTimes());

        // 90 s is slower than 35 s, so neither the local best nor the account may change.
        LeaderboardsManager.Instance.ReportScore(Boards.Bailiff, 90);
        Assert.Equal(35, LeaderboardsManager.Instance.GetLocalBest(Boards.Bailiff));

        Assert.Equal(35, Handset.Current.Account.Scores["torvik.board_bailiff"]);

        (int, string) PlaceInTimes()
        {
            // The wish is made anew at each call, so the page is built from the scores of that
            // moment.
            book.Leaders.Wish(new LeaderWish(3));
            game.RunFor(2);
            return (book.Leaders.Shown!.Player.Rank, book.Leaders.Shown.Player.Score);
        }
    }

    [Fact]
    public void ADeedFromBeforeThePlayerHadSignedInIsToldAlsoWhenTheServicesHaveBegunAnew()
    {
        using var game = new TestGame();
        new HonoursStart().BeforeFirstScene();
        var account = Handset.Current.Account;
        // The trouble must be set before the start, so that signing in already fails.
        account.Trouble = RemoteServiceTrouble.Fails;
        StoreGame.Start(game);
        game.Add(HonoursContent.Pages());
        game.RunFor(2);
        AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded);
        Assert.Empty(account.Achievements);

        account.Trouble = RemoteServiceTrouble.None;
        // Initialize is handed over as the callback of Deinitialize, so the services start again
        // after they have been taken down. The deed is not reported a second time, so it must have
        // been kept in between.
        Core.Deinitialize(static () => Core.Initialize());
        game.RunFor(5);

        Assert.Contains(100, account.Achievements.Values);
    }
}
