/*
 * Checks when the banner for deeds and best times may appear, and when it must give way. Each test
 * builds its own game, adds the banner, sets the screen state, and reports to AchievementsManager
 * or LeaderboardsManager. The banner is never called directly: the tests let game time run and
 * look at IsShown. The banner has to be in the game, and one step run, before the report is made.
 */
using Torvik.Caves;
using Torvik.Content.Doors;
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Content.Shop;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Honours;
using Torvik.Shop;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Content.Honours.Tests;

public sealed class DeedBannerTests
{
    /// <summary>The banner would flash up for a moment and come back later.</summary>
    [Fact]
    public void ADeedWaitsForWhatIsSaidAboutItAtOnce()
    {
        using var game = new TestGame();
        var deed = game.Add(HonoursContent.Banner()).GetInChildren<DeedBanner>(inactive: true)!.Banner;
        game.Add(Townsfolk.Bubble(game.Add(new GameObject("Captive")).Transform, out var bubble));
        ScreenStates.Gameplay.ResetToState();
        game.Step();

        // The deed is reported before anyone speaks. It must still be hidden .2 s later, which
        // leaves room for a bubble that opens as a result of the same event.
        AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded);
        game.RunFor(.2f);
        Assert.False(deed.IsShown);
        bubble.Show("Dig!");
        game.RunFor(1);
        Assert.False(deed.IsShown);

        // Nothing here hides the bubble, so the deed has to come within 3 s without another call.
        game.WaitFor(() => deed.IsShown, limit: 3);
    }

    /// <summary>If two came at the same place, nobody could read one of them.</summary>
    [Fact]
    public void ADeedIsToldInTheStreetAfterTheNeighboursAndOnceAnOpenFloorHasBeenRead()
    {
        using var game = new TestGame();
        var deed = game.Add(HonoursContent.Banner()).GetInChildren<DeedBanner>(inactive: true)!.Banner;
        var floor = game.Add(OpenFloorNotice.Notice()).GetInChildren<FloorNotice>(inactive: true)!;
        ScreenStates.Shop.ResetToState();
        game.Step();

        AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded);
        game.RunFor(2);
        Assert.False(deed.IsShown);

        game.Add(Townsfolk.Bubble(game.Add(new GameObject("Neighbour")).Transform, out var bubble));
        game.Step();
        // The neighbour speaks before the screen changes to gameplay, so the waiting deed finds
        // the street already taken.
        bubble.Show("Good morning");
        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        Assert.False(deed.IsShown);

        bubble.Hide();
        game.WaitFor(() => deed.IsShown, limit: 1);
        // The notice arrives while the banner is up. The banner yields and the notice stays, hence
        // (false, true).
        floor.Show(CaveList.PostGallery);
        game.RunFor(.3f);
        Assert.Equal((false, true), (deed.IsShown, floor.Panel.IsShown));

        // The limit of 6 s has to cover the notice's own time on screen as well as the banner's
        // return.
        game.WaitFor(() => deed.IsShown, limit: 6);
        Assert.False(floor.Panel.IsShown);
        var note = game.Add(BarnabysNote.Build()).Get<PromoPanel>()!.Window;
        note.Active = true;
        game.RunFor(.5f);
        Assert.False(deed.IsShown);

        note.Active = false;
        game.WaitFor(() => deed.IsShown, limit: 2);
        bubble.Show("Nice hat");
        game.RunFor(.3f);
        Assert.False(deed.IsShown);

        bubble.Hide();
        game.WaitFor(() => deed.IsShown, limit: 2);
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        // The test object is the key of this lock, so the same object must be passed to Unlock.
        player.Films.Lock(this);
        game.RunFor(.3f);
        Assert.False(deed.IsShown);

        player.Films.Unlock(this);
        game.WaitFor(() => deed.IsShown, limit: 2);
        // With nothing in its way any more, the banner ends by itself within 4 s.
        game.RunFor(4);
        Assert.False(deed.IsShown);
    }

    /// <summary>A player who hurries through the town would see the same banner half a dozen times.</summary>
    [Fact]
    public void ADeedCanBeReadBitByBit()
    {
        using var game = new TestGame();
        var deed = game.Add(HonoursContent.Banner()).GetInChildren<DeedBanner>(inactive: true)!.Banner;
        ScreenStates.Gameplay.ResetToState();
        game.Step();
        AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded);

        // Reading time adds up over interruptions: two showings of .7 s make 1.4 s, and after that
        // the deed counts as read and does not return.
        for (var i = 0; i < 2; i++)
        {
            game.WaitFor(() => deed.IsShown, limit: 2);
            game.RunFor(.7f);
            ScreenStates.Shop.ResetToState();
            game.RunFor(.3f);
            Assert.False(deed.IsShown);
            ScreenStates.Gameplay.ResetToState();
        }
        game.RunFor(2);

        Assert.False(deed.IsShown);
    }

    [Fact]
    public void ABestTimeIsNewsAndAWorseOneIsNot()
    {
        using var game = new TestGame();
        var banner = game.Add(HonoursContent.Banner()).GetInChildren<DeedBanner>(inactive: true)!;
        ScreenStates.Gameplay.ResetToState();
        game.Step();

        LeaderboardsManager.Instance.ReportScore(Boards.Bailiff, 75);
        game.RunFor(1);
        Assert.Equal((true, "1:15"), (banner.Banner.IsShown, banner.Page.Shown?.Text));
        // The banner for 75 must be gone by now, or the last check would see that one.
        game.RunFor(5);

        // On this board less is better, so 80 after 75 is no news. The 800 on the ore board stays
        // silent too, though it is the only score reported there.
        LeaderboardsManager.Instance.ReportScore(Boards.Bailiff, 80);
        LeaderboardsManager.Instance.ReportScore(Boards.Ore, 800);
        game.RunFor(1);
        Assert.False(banner.Banner.IsShown);
    }
}
