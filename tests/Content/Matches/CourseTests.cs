/*
 * Plays a solo match in simulated time and checks its countdown, fights, fainting, rewards and
 * summary. The constructor loads the scene, starts a runner, registers the scene with it, spawns
 * the local player and begins the countdown, so a test starts with StartDelay still ahead and must
 * run past it before it ends the match or hurts anyone. Controller, flow, match info and player
 * are reached through static instances that exist only once that set-up has run. Purses, level
 * nodes and preferences are static too, and tests read them to see what a match has left behind.
 */
using Torvik.Combat;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Honours;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Multiplayer;
using Torvik.StandingStill;
using Velmora;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests a match from its first second to what it brings home.</summary>
public sealed class CourseTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly NetworkRunner _match;

    public CourseTests()
    {
        Currencies.Coins.Value = 70;
        _game.Game.Scenes.Load(ClosingTime.Scene);
        // Switched off before the runner starts and before any time passes, so the loader gets no
        // turn in the scene that is registered by hand below.
        _game.Game.Scenes.Find<MultiplayerMapLoader>()!.Enabled = false;
        _match = NetworkRunner.StartSolo();
        _match.RegisterScene(_game.Game.Scenes.Active);
        // This tenth of a second lies before OnStartCountdown, so it takes nothing off the
        // StartDelay that the tests wait for.
        _game.RunFor(.1f);
        Course.SpawnPlayer(_match.LocalPlayer);
        Course.OnStartCountdown();
    }

    /// <summary>
    /// Looked up at each use instead of being kept in a field. Like the three below, it is null
    /// until the scene and the match are there.
    /// </summary>
    private static GameStateController Course => GameStateController.Current!;

    private static NetworkMapGameFlow Flow => NetworkMapGameFlow.Instance!;

    private static NetworkMatchInfo Match => NetworkMatchInfo.Instance!;

    private static PlayerFacade Me => PlayerFacade.Instance!;

    public void Dispose()
    {
        // The runner stops before the game whose scene it has registered. A test that goes home
        // has shut it down already, so Shutdown has to bear a second call.
        _match.Shutdown();
        _game.Dispose();
    }

    [Fact]
    public void AMatchBeginsOnceAllAreThere()
    {
        // Stops half a second short of the start. The further second ends half a second past it,
        // so the change must fall between the two checks.
        _game.RunFor(Course.StartDelay - .5f);
        Assert.Equal((GameStateController.GameState.Starting, false), (Course.State, Flow.IsPlaying));
        _game.RunFor(1);
        Assert.Equal((GameStateController.GameState.Running, true), (Course.State, Flow.IsPlaying));
    }

    /// <summary>The next leader finds a place in which nothing has begun.</summary>
    [Fact]
    public void AFightWhoseStartWasLostWithTheLeaderBeginsAllTheSame()
    {
        _game.RunFor(Course.StartDelay + .5f);
        var fight = _game.Game.Scenes.Find<NetworkCombatZone>()!;
        // Puts the fight back after the match has begun, as if its start had never arrived.
        // Nothing here activates it again, so the running match must do so within .2 seconds.
        fight.Restore();

        _game.RunFor(.2f);

        Assert.Equal(CombatZoneState.Active, fight.CurrentState);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(TeamManager.NeutralTeam, 1)]
    public void WhatItBringsIsThePlayersAtOnceAndOnce(int winner, int prizes)
    {
        // Team 0 is the player's: its win must count as one and bring three prizes, while a
        // neutral end counts as no win and still brings one.
        _game.RunFor(Course.StartDelay + .5f);
        Currencies.MatchCoins.Value = 500;
        Me.WeaponUpgrade.SetLevel(4);
        Assert.True(Me.Health.MaxValue > 100);
        Flow.EndGame(new(winner));
        _game.RunFor(.2f);

        Assert.Equal((winner == 0, prizes), (Match.IsWin, Match.Gain.Prizes.Count));
        Assert.True(Match.Gain is { Experience: > 0 } and var gain && gain.To > gain.From);
        var season = LevelNodes.NightShift;
        // Gain.To is a level with its fraction: a Value of 2 and a Percent of .25 would have to
        // match a To of 2.25. This shows that the experience has already been booked, before
        // anyone leaves the match.
        Assert.Equal(Match.Gain.To, season.Value + season.Percent, .001f);

        // Neither a second end nor a second start changes anything.
        Match.TakeHome(Flow.Number);
        // Names another team than the first end did, 1 after 0 for instance, so a second end that
        // was accepted would show up in WinnerTeam.
        Flow.EndGame(new(1 - winner));
        Flow.StartGame();
        _game.RunFor(.2f);
        Assert.Equal(Match.Gain.To, season.Value + season.Percent, .001f);
        Assert.Equal((winner, true), (Flow.WinnerTeam, Flow.IsOver));
        var deed = Deeds.Counted.Single(static deed => deed.Achievement == Deeds.ClosingTimeWon);
        // A win must be counted as 1 although the end and the taking home were both asked for
        // twice.
        Assert.Equal(winner == 0 ? 1 : 0, deed.Count());

        // Back home only the winnings, the tickets and what was read are left.
        DataSaveManager.Instance.GetProperty("met_washing_is_for", false).Value = true;
        // The key is built while the player still exists, because Me can't be relied on after the
        // shutdown and the change of scene.
        var tool = $"upgrade_{Me.WeaponUpgrade.Node.Id}_level";
        _match.Shutdown();
        _game.Game.Scenes.Load("Face Gallery");
        // Prizes may have added coins to the 70 from the constructor, so only a loss would be
        // wrong. The 500 match coins and the saved weapon level must be gone.
        Assert.True(Currencies.Coins.Value >= 70);
        Assert.Equal(0, Currencies.MatchCoins.Value);
        Assert.False(Preferences.Has(tool));
        Assert.True(Preferences.Has("met_washing_is_for"));
    }

    [Fact]
    public void APlayerWhoStopsTheHandOfTheClockTakesSeveralTimesAsMuchHome()
    {
        var areFree = new GenericCondition();
        areFree.SetMetStatus(true);
        // With this condition met, rewarded videos count as disabled, so the button has to pay out
        // without a film.
        AdsConfig.Instance.RewardedVideoDisabled = new ConditionGroup { Conditions = [new(areFree)] };
        _game.RunFor(Course.StartDelay + .5f);
        Flow.EndGame(new(0));
        // The view may not exist yet while the end is being shown. The pattern is simply false for
        // null, so waiting goes on until the clock is active.
        _game.WaitFor(static () => GameOverRewardView.Instance is { Clock.IsActive: true }, limit: 20);
        _game.RunFor(1);
        var once = Match.Gain.Experience;

        var button = GameOverRewardView.Instance!.Clock.Need<Button>();
        button.Click();
        // The second click comes before any step has run. If it multiplied again, the gain would
        // be 4, 6 or 9 times the first amount, which the check below rejects.
        button.Click();
        _game.RunFor(2);

        Assert.True(Match.Gain.Experience == 2 * once || Match.Gain.Experience == 3 * once);
        var season = LevelNodes.NightShift;
        Assert.Equal(Match.Gain.To, season.Value + season.Percent, .001f);
        _game.WaitFor(static () => ScreenStates.MatchSummary.IsActive, limit: 5);
    }

    [Fact]
    public void NobodyWaitsForAPlayerWhoHasGotNoFilmAndLooksAway()
    {
        var films = new EditorAdsWrapper();
        (AdsConfig.Instance.AdsSDK, AdsConfig.Instance.ShowAdConditions) = (films, []);
        _game.RunFor(Course.StartDelay + .5f);
        Flow.EndGame(new(0));
        _game.WaitFor(static () => GameOverRewardView.Instance is { Clock.IsActive: true }, limit: 20);
        // The time for the film runs out while it plays.
        _game.RunFor(9.6f);
        // Set before the click, so the film that the click starts ends without success.
        films.RewardedVideoWillSucceed = false;
        GameOverRewardView.Instance!.Clock.Need<Button>().Click();
        _game.RunFor(2);
        // The view must outlast its own time while the film is on, yet the summary has to follow
        // within 15 seconds although no reward was earned.
        Assert.True(GameOverRewardView.Instance.IsShown);
        _game.WaitFor(static () => ScreenStates.MatchSummary.IsActive, limit: 15);
    }

    [Theory]
    [InlineData(int.MinValue)]
    [InlineData(int.MaxValue)]
    public void WhateverOthersSayItHasBroughtNobodyLosesExperience(int claimed)
    {
        _game.RunFor(Course.StartDelay + .5f);
        // The claim arrives before the end, so it goes into the sum of the reward. The lowest int
        // would make that sum negative, and the highest would wrap round to a negative number as
        // soon as 1 is added.
        Match.RPC_AddExpToReward(claimed);
        Flow.EndGame(new(0));
        _game.RunFor(.2f);
        Assert.True(Match.Gain.Experience > 0);
        Assert.True(LevelNodes.NightShift.CurrentExp >= 0);
    }

    [Fact]
    public void WhateverHappensToThePlayerTheSummaryStays()
    {
        _game.RunFor(Course.StartDelay + .5f);
        Flow.EndGame(new(0));
        _game.WaitFor(static () => ScreenStates.MatchSummary.IsActive, limit: 20);
        // After the end a hit does nothing, however hard. Kill is used next because it takes
        // effect where a hit doesn't, and the summary must survive that as well.
        Me.Hittable.OnHit(new() { Amount = 1000 });
        Assert.True(Me.Health.IsFull);
        Me.Health.Kill();
        _game.RunFor(5);
        Assert.True(ScreenStates.MatchSummary.IsActive);
    }

    [Fact]
    public void APlayerWhoFaintsWakesAfterTheTimeOfTheMatchAndIsSparedAtFirst()
    {
        _game.RunFor(Course.StartDelay + .5f);
        Match.RPC_IncreaseRespawnTime(-10);
        Match.RPC_IncreaseRespawnTime(9);
        // The changes are summed and the minimum applies only to the result. -10 and 9 make -1,
        // which still ends at the minimum, and 3 more make +2 and a time of 5, so the match began
        // with 3. If the time were cut off after each call, the 9 would already have lifted it
        // above the minimum.
        Assert.Equal(Match.MinRespawnTime, Match.RespawnTime);
        Match.RPC_IncreaseRespawnTime(3);
        Assert.Equal(5, Match.RespawnTime);

        Me.Health.Kill();
        // Of the 5 seconds 4.5 pass, so the player is still down; one more second leads to about
        // half a second after waking. The hit there is absorbed, while the one 2.5 seconds later
        // must hurt.
        _game.RunFor(4.5f);
        Assert.True(Me.Health.IsDead);
        _game.RunFor(1);
        Assert.True(Me.Health.IsFull);
        Me.Hittable.OnHit(new() { Amount = 50 });
        Assert.True(Me.Health.IsFull);
        _game.RunFor(2.5f);
        Me.Hittable.OnHit(new() { Amount = 50 });
        Assert.False(Me.Health.IsFull);
    }

    [Fact]
    public void APlayerWhoGetsUpWhileTheBossComesInIsSparedAsLongAsThatIsShown()
    {
        _game.RunFor(Course.StartDelay + .5f);
        Me.Health.Kill();
        // Leads to half a second before the player wakes, so that the entrance has already begun
        // when it happens.
        _game.RunFor(Me.RespawnBehaviour.SecondsLeft - .5f);
        var entrance = NetworkBossIntroController.Instance!;
        entrance.DelayStart(0);
        entrance.InvokeBossIntro();
        _game.WaitFor(static () => !Me.Health.IsDead, limit: 1);
        _game.RunFor(2.5f);

        // Makes sure that the entrance is still being shown when the hit lands; otherwise the test
        // would prove nothing about it.
        Assert.True(Me.Films.IsLocked);
        Me.Hittable.OnHit(new() { Amount = 50 });
        Assert.True(Me.Health.IsFull);
    }

    [Fact]
    public void APlayerWhoFaintsAtAStallFindsItOpenNextTime()
    {
        _game.RunFor(Course.StartDelay + .5f);
        var stall = _game
            .Game.Scenes.FindAll<UiTrigger>()
            .Find(static place => place.State == ScreenStates.MatchTools)!
            .Transform.Position;

        // The first visit ends with a faint while the stall is open. Only the second shows that
        // the stall opens again, which needs the trigger to have let go of the player in between.
        for (var visit = 0; visit < 2; visit++)
        {
            Me.Warp(stall);
            _game.WaitFor(static () => ScreenStates.MatchTools.IsActive, limit: 2);
            Me.Health.Kill();
            _game.WaitFor(static () => !Me.Health.IsDead, limit: 6);
            _game.RunFor(.5f);
            Assert.Null(PlayerUiTriggerInteractor.Instance!.CurrentTrigger);
        }
    }
}
