/*
 * Checks the exact lines that game events write to the analytics log. Listen permits tracking and
 * collects the lines from then on, so each test calls it before the events it wants to see. The
 * expected text shows what is carried from one event to the next: the level, the cave and area,
 * the reward set for a video and the counts of advertisements.
 */
using Device;
using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Economy;
using Torvik.Multiplayer;

namespace Torvik.Tests.Analytics;

public sealed class GameEventsTests
{
    /// <summary>
    /// The tail of most events while the level has not been raised.
    /// </summary>
    private const string AtFirstCave = "caves_numer=1 player_status=\"-1\"";

    private static List<string> Listen()
    {
        var lines = new List<string>();
        Handset.Current.Privacy.AllowAll();
        // Lines written before this point are not in the list.
        DevToDev.Log.Written += lines.Add;
        return lines;
    }

    [Fact]
    public void EventsSayWhereThePlayerIsAndHowFarHeHasCome()
    {
        using var game = new TestGame();
        var lines = Listen();

        Assert.True(Player.LevelUp(3));
        // Level 2 is below the 3 already reached, so the call is refused and writes no line.
        Assert.False(Player.LevelUp(2));
        GameEvents.CaveOpened("post_gallery");
        GameEvents.AreaAction("cleared", "resources", "chunk_2");
        // Gives no place itself: the cave comes from CaveOpened and the area from the action
        // before.
        GameEvents.ReturnedToMainScreen(0.5f);
        // Without an area the event falls back to the hub, and the cave and chunk named before are
        // dropped.
        GameEvents.AreaAction("exit");
        GameEvents.TermsAccepted();
        // The second acceptance must not write another line.
        GameEvents.TermsAccepted();

        // The number follows LevelUp(3); without a level-up it is 1.
        const string common = "caves_numer=3 player_status=\"-1\"";
        Assert.Equal(
            [
                "level 3",
                $"event cave_opened cave_name=\"post_gallery\" {common}",
                $"event area_action action=\"cleared\" type_area=\"resources\" name_cave=\"post_gallery\" id_area=\"chunk_2\" {common}",
                $"event returned_main_screen cave_name=\"post_gallery\" id_area=\"chunk_2\" backpack_fullness=0.5 {common}",
                $"event area_action action=\"exit\" type_area=\"hub\" name_cave=\"none\" id_area=\"town\" {common}",
                "event terms_accepted",
            ],
            lines
        );
    }

    [Fact]
    public void AVideoIsReportedWithTheRewardThatWasSetForIt()
    {
        using var game = new TestGame();
        var lines = Listen();

        AdsAnalytics.Reward.SetReward("bridge", 1);
        AdsAnalytics.SendRewardedVideoCompletedEvent("BridgeVideo");
        AdsAnalytics.Reward.SetReward("spin", 1);
        // A failed video writes no line and also uses up its reward. Otherwise the chest video
        // below would be reported with "spin" instead of "no_reward" and 0.
        AdsAnalytics.SendRewardedVideoFailed("SpinVideo");
        AdsAnalytics.SendRewardedVideoCompletedEvent("ChestVideo");

        Assert.Equal(
            [
                $"event ad_watched reward_type=\"BridgeVideo\" currency=\"bridge\" amount=1 {AtFirstCave}",
                $"event ad_watched reward_type=\"ChestVideo\" currency=\"no_reward\" amount=0 {AtFirstCave}",
            ],
            lines
        );
    }

    [Fact]
    public void AdvertisementsAreCountedForThisRunAndForGood()
    {
        using var game = new TestGame();
        var rewarded = new Counter("rewarded_started");
        rewarded.Increase();
        rewarded.Increase();
        var lines = Listen();

        // A second counter of the same name stands for the next run: it goes on from the stored 2
        // to 3, while its count for the session starts again and reaches 1.
        var inTheNextRun = new Counter("rewarded_started");
        inTheNextRun.Increase();
        // The totals add both counters: 0 + 3 for good and 0 + 1 in this session.
        GameEvents.AdStarted(new Counter("interstitials_started"), inTheNextRun);

        Assert.StartsWith(
            "event ad_started interstitials=0 rewarded=3 total=3 total_in_session=1 name_cave=\"none\"",
            Assert.Single(lines)
        );
    }

    [Fact]
    public void AnEnemyIsReportedOnceForEachOfItsLives()
    {
        using var game = new TestGame();
        var lines = Listen();
        var health = new LegacyHealth { ShowBar = false };
        var enemy = new GameObject("Nib")
        {
            health,
            new AnalyticsEnemyKilled { AnalyticsId = "Nib" },
        };
        game.Game.Scenes.Active.Add(enemy);

        health.Kill();
        // Killing an enemy that is already dead is not reported.
        health.Kill();
        enemy.Active = false;
        enemy.Active = true;
        // Being switched off and on and given new health begins another life, so the next kill is
        // reported too. Three kills make two lines.
        health.Setup(5, 5);
        health.Kill();

        var report = $"event enemy_killed enemy_id=\"Nib\" weapon=0 pickaxe=0 damage=0 {AtFirstCave}";
        Assert.Equal([report, report], lines);
    }

    [Fact]
    public void MatchesAreReportedWhileOneIsPlayed()
    {
        using var game = new TestGame();
        var lines = Listen();

        // No match is active yet, so neither this call nor the wave may write anything.
        GameEvents.StartMultiplayerGame();
        GameEvents.WaveStarted(1);
        Assert.Empty(lines);

        MultiplayerGameConfig.Active = new MultiplayerGameConfig
        {
            GameName = "cup",
            Tickets = new CurrencyNode { Id = "multiplayer_ticket" },
        };
        // A free entry is reported with 0 tickets and a price of 0.
        GameEvents.JoinMultiplayerGame(isFree: true);
        GameEvents.StartMultiplayerGame();
        GameEvents.WaveStarted(2);

        Assert.Equal(
            [
                $"event multiplayer_join mode=\"cup\" tickets=0 price=0 {AtFirstCave}",
                $"event multiplayer_start mode=\"cup\" {AtFirstCave}",
                $"event multiplayer_area_action mode=\"cup\" action=\"wave_started\" id=\"2\" {AtFirstCave}",
            ],
            lines
        );
        // During a match its name and kind take the place of the current area.
        Assert.Equal(("cup", "multiplayer"), (GameEvents.CurrentArea, GameEvents.CurrentAreaType));
    }
}
