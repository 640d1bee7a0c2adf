/*
 * Plays the season pass the way a player would: experience raises a season's level, levels make
 * rewards claimable, the screen shows them, and the clock ends the season. Every test makes its
 * own TestGame and then works on PassSeasons.FirstLease or NightShift, so it has to build the
 * progress it needs itself. Tests of the screen add PassContent.Screen() before they touch
 * PassPanel.Instance, and let game time run before they look at what the panel shows. Dates move
 * by adding to Clock.Utc, and a season notices this when EndInTime is called, which gives null as
 * long as nothing has ended.
 */
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Items;
using Torvik.Pass;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Pass.Tests;

public sealed class PassTests
{
    private static readonly RewardGiver Mayor = new RewardGiver.Villager("pomfrey", "season_left");

    [Fact]
    public void EachLevelGivesItsRewardOnce()
    {
        using var game = new TestGame();
        var season = PassSeasons.FirstLease;
        Assert.False(season.HasSomethingToClaim);

        // The experience is asked of the level itself, so the test holds for whatever the steps
        // between levels cost.
        season.Level.AddExp(season.Level.GetRequiredExpForLevels(2));
        // Free rewards are left out whether they wait or not, which leaves one reward for each of
        // the two levels reached.
        var rewards = season.Claimable.Except(season.FreeRewards).ToList();
        Assert.Equal(2, rewards.Count);
        Assert.All(rewards, static reward => Assert.False(reward.IsPremium));

        // The balances are read before the first claim, because Claim pays at once. Coins must
        // then rise by twice the first reward's amount, not four times, which shows that the
        // repeated claim paid nothing as well as returning nothing.
        var (coins, gems) = (Currencies.Coins.Value, Currencies.Gems.Value);
        Assert.Equal(rewards[0].Item.Amount * 2, rewards[0].Claim(2, "ad").Items[0].Amount);
        Assert.Empty(rewards[0].Claim(2, "ad").Items);
        rewards[1].Claim(1, "free");
        Assert.Equal((coins + rewards[0].Item.Amount * 2, gems + 5), (Currencies.Coins.Value, Currencies.Gems.Value));
        Assert.False(season.HasSomethingToClaim);
    }

    [Fact]
    public void TheScreenOpensAtTheFirstPrizeThatWaits()
    {
        using var game = new TestGame();
        var screen = game.Add(PassContent.Screen());
        var season = PassSeasons.FirstLease;
        season.Level.AddExp(season.Level.GetRequiredExpForLevels(9));
        var rewards = season.Claimable.ToList();
        // Two rewards are left at the end, so the first one that waits lies well below the top of
        // the list. Claiming is done before ChangePass, and the panel has to find the place by
        // itself.
        foreach (var reward in rewards[..^2])
            reward.Claim(1, "free");
        game.RunFor(.2f);

        PassPanel.Instance!.ChangePass(season);
        game.RunFor(.5f);

        var rows = screen.GetInChildren<VirtualList>(inactive: true)!.Rows.Keys.ToList();
        // A lowest key above 3 means that the rows at the top are not among those the list holds,
        // so it did not open at its beginning.
        Assert.True(rows.Min() > 3, $"Rows {string.Join(", ", rows)}");
    }

    [Fact]
    public void APrizeStaysUnderTheFinger()
    {
        using var game = new TestGame();
        var screen = game.Add(PassContent.Screen());
        var season = PassSeasons.FirstLease;
        season.Level.AddExp(season.Level.GetRequiredExpForLevels(9));
        PassPanel.Instance!.ChangePass(season);
        game.RunFor(.5f);

        var prize = screen.GetInChildren<ChosenFirst>();
        game.RunFor(3);
        // The same object is looked at three seconds later, so a prize that was exchanged for
        // another one fails. The pattern also fails on null, when no prize was found at all.
        Assert.True(prize is { IsActive: true });
    }

    [Fact]
    public void OneKeyTakesAllThatWaitsAlsoFurtherDown()
    {
        using var game = new TestGame();
        game.Add(PassContent.Screen());
        var season = PassSeasons.FirstLease;
        season.Level.AddExp(season.Level.GetRequiredExpForLevels(12));
        PassPanel.Instance!.ChangePass(season);
        game.RunFor(.5f);

        // The loop does not stop when all is taken, so the remaining presses also show that Enter
        // does no harm on an empty list. Each press is held for a tenth of a second and then given
        // half a second to take effect.
        for (var presses = 0; presses < 20; presses++)
        {
            InputState.Current.Press(Key.Enter);
            game.RunFor(.1f);
            InputState.Current.Release(Key.Enter);
            game.RunFor(.5f);
        }
        Assert.Empty(season.Claimable);
    }

    [Fact]
    public void KeysBeginAtTheFirstPrizeAndTakeNoneWhileTheyHurryCards()
    {
        using var game = new TestGame();
        game.Add(PassContent.Screen());
        game.Add(Items.Winnings.Build());
        var season = PassSeasons.FirstLease;
        season.Level.AddExp(season.Level.GetRequiredExpForLevels(12));
        PassPanel.Instance!.ChangePass(season);
        game.RunFor(.5f);
        Tap(PadButton.Down);
        var waiting = season.Claimable.ToList();

        WinningsView.Instance!.Show([new WonCard("pudding_bowl", Rarity.Common, 1)], from: null);
        // Taps hurry the cards along until the view is gone. The next tap comes directly after
        // that and still must not claim anything; half a second later the same button takes
        // exactly the first prize.
        while (WinningsView.IsOverAll)
            Tap(PadButton.South);
        Tap(PadButton.South);
        Assert.Equal(waiting, season.Claimable);

        game.RunFor(.5f);
        Tap(PadButton.South);
        Assert.Equal(waiting[1..], season.Claimable);

        // The step between press and release lets one frame see the button held down.
        void Tap(PadButton button)
        {
            InputState.Current.Press(button);
            game.Step();
            InputState.Current.Release(button);
            game.RunFor(.1f);
        }
    }

    [Fact]
    public void ASeasonThatHasNotBegunLeadsBackToTheOther()
    {
        using var game = new TestGame();
        game.Add(PassContent.Screen());
        var panel = PassPanel.Instance!;
        panel.ChangePass(PassSeasons.NightShift);
        Assert.Equal(("night_shift", true), (panel.Page.Shown!.Season, panel.Page.Shown.HasOthers));

        // The same wish that a player makes on the page leads from NightShift to FirstLease, and
        // from there no other season is offered.
        panel.Page.Wish(new PassWish.ChangeSeason());
        Assert.Equal(("first_lease", false), (panel.Page.Shown.Season, panel.Page.Shown.HasOthers));
    }

    [Fact]
    public void APlayerWhoComesBackFindsTheSeasonInWhichSomethingWaits()
    {
        using var game = new TestGame();
        game.Add(PassContent.Screen());
        var panel = PassPanel.Instance!;
        // The order of the two matters. In the first round something waits in NightShift alone; in
        // the second both have an unclaimed reward, and FirstLease is the one shown. Going to
        // Gameplay and back makes the panel choose again.
        foreach (
            var (season, shown) in new[]
            {
                (PassSeasons.NightShift, "night_shift"),
                (PassSeasons.FirstLease, "first_lease"),
            }
        )
        {
            season.Level.AddLevel(1);
            ScreenStates.Gameplay.ResetToState();
            ScreenStates.Pass.ChangeAndRegister();
            Assert.Equal(shown, panel.Page.Shown!.Season);
        }

        // Coming back from the gem shop keeps the season the player chose, although a fresh visit
        // would lead to FirstLease.
        panel.ChangePass(PassSeasons.NightShift);
        ScreenStates.GemShop.ChangeAndRegister();
        UiAnimStateMachine.SetPreviousState();
        Assert.Equal("night_shift", panel.Page.Shown!.Season);
    }

    [Fact]
    public void NoTwoRewardsAreSavedAsOne()
    {
        using var game = new TestGame();
        var rewards = new[] { PassSeasons.FirstLease, PassSeasons.NightShift }
            .SelectMany(static season => season.Rewards.Concat(season.FreeRewards))
            .ToList();
        // The fixed number, 142 in all, keeps the next check from passing on lists that came back
        // empty. Both seasons are in one list, so a key may not be shared between them either.
        Assert.Equal((40 + 30) * 2 + 2, rewards.Count);
        Assert.Equal(rewards.Count, rewards.Select(static reward => reward.DataKey).Distinct().Count());
    }

    /// <summary>
    /// First how often the season ends, then the days by which the clock jumps before each look.
    /// With 61, 1, 61 it ends on day 61, begins anew, is still running on day 62 and ends again on
    /// day 123. With 30, -30, 59 the last look is on day 59, so it never ends.
    /// </summary>
    [Theory]
    [InlineData(0, 59)]
    [InlineData(1, 61)]
    [InlineData(1, 366)]
    [InlineData(0, -366, 59)]
    [InlineData(1, -366, 61)]
    [InlineData(0, 30, -30, 59)]
    [InlineData(2, 61, 1, 61)]
    public void ASeasonIsOverInItsTimeWhateverTheClockSays(int ends, params int[] daysToNextLook)
    {
        using var game = new TestGame();
        var season = PassSeasons.FirstLease;
        var count = 0;
        // The leading 0 gives a first look before the clock has moved, from which the season can
        // count.
        foreach (var days in daysToNextLook.Prepend(0))
        {
            game.Game.Clock.Utc += TimeSpan.FromDays(days);
            if (season.EndInTime(Mayor) != null)
                count++;
            // Progress after each look gives the new or running season something to count down
            // for. The second look at the same moment must not end it again, and the time left
            // stays within 60 days even after the clock went back a year.
            season.Level.AddExp(1);
            Assert.Null(season.EndInTime(Mayor));
            Assert.InRange(season.TimeLeft!.Value, TimeSpan.FromSeconds(1), TimeSpan.FromDays(60));
        }
        Assert.Equal(ends, count);
    }

    [Fact]
    public void ASeasonThatLastsForEverFromNowOnCountsDownToNothing()
    {
        using var game = new TestGame();
        var season = PassSeasons.FirstLease;
        season.Level.AddExp(1);
        season.EndInTime(Mayor);
        Assert.NotNull(season.TimeLeft);
        // Zero days stand for no end. It is set while the countdown already runs, so TimeLeft has
        // to follow the new value and not a stored end.
        season.Days.Value = 0;
        Assert.Null(season.TimeLeft);
    }

    [Fact]
    public void WhatASeasonLeavesIsThePlayersOnceAndTheNextGivesEverythingAgain()
    {
        using var game = new TestGame();
        var season = PassSeasons.FirstLease;
        season.Level.AddExp(season.Level.GetRequiredExpForLevels(2));
        Assert.Null(season.EndInTime(Mayor));
        // Everything is claimed except the reward of the first level, which is what the season can
        // still leave behind.
        foreach (var reward in season.FreeRewards.Append(season.Claimable.Last()))
            reward.Claim(1, "free");
        var (coins, gems) = (Currencies.Coins.Value, Currencies.Gems.Value);

        game.Game.Clock.Utc += TimeSpan.FromDays(100);
        var left = season.EndInTime(Mayor)!.Items;
        Assert.Equal([season.Lists[0].Rows[0].Rewards[0].Item], left);
        // EndInTime pays what it returns, so the coins have risen without a further Claim, and the
        // gems, already claimed, are not paid twice.
        Assert.Equal((coins + left[0].Amount, gems), (Currencies.Coins.Value, Currencies.Gems.Value));
        Assert.Null(season.EndInTime(Mayor));
        Assert.Equal((0, 0), (season.Level.Value, season.Level.CurrentExp));
        Assert.Empty(season.Claimable);

        // One of these two levels was claimed in the season before, so a count of two shows that
        // old claims no longer hold.
        season.Level.AddLevel(2);
        Assert.Equal(2, season.Claimable.Count());
    }

    [Fact]
    public void WhatSeveralSeasonsLeaveComesInOneGo()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var reveal = OfferItemObtainer.Instance!.Reveal;
        foreach (var season in PassPanel.Instance!.Seasons)
            season.Level.AddLevel(2);
        game.RunFor(2);

        game.Game.Clock.Utc += TimeSpan.FromDays(100);
        game.WaitFor(() => reveal.IsShown, limit: 60);
        // Tapping until the reveal closes goes through all it has to show. If another season had a
        // reveal of its own queued, the obtainer would still be busy afterwards.
        while (reveal.IsShown)
        {
            reveal.Tap();
            game.Step();
        }
        Assert.False(OfferItemObtainer.IsBusy);
    }

    [Fact]
    public void TheNextSeasonBeginsAnewAndThePlayerKeepsHisOwnLevel()
    {
        using var game = new TestGame();
        var season = PassSeasons.FirstLease;
        // Progress from before the season has a level of its own.
        LevelNodes.Main.Value = 3;
        season.TakeOverFormerLevel();
        Assert.Equal(3, season.Level.Value);

        // After the takeover, experience for the main level raises the season as well, so both
        // reach 4.
        LevelNodes.Main.AddExp(LevelNodes.Main.RequiredExp);
        Assert.Equal((4, 4), (LevelNodes.Main.Value, season.Level.Value));
        Assert.Null(season.EndInTime(Mayor));
        game.Game.Clock.Utc += TimeSpan.FromDays(100);
        Assert.NotNull(season.EndInTime(Mayor));
        // A second takeover must change nothing, or the new season would start at level 4 rather
        // than 0.
        season.TakeOverFormerLevel();
        Assert.Equal((4, 0), (LevelNodes.Main.Value, season.Level.Value));
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void ClaimsThatWereSavedOneByOneStillCount(bool? saved, bool isClaimed)
    {
        using var game = new TestGame();
        const string Key = "1_1_10";
        if (saved is { } value)
            DataSaveManager.Instance.GetProperty(Key, false).Value = value;
        // The order counts: this question moves a claim out of its own property, the next line
        // sees that the property is gone, and a newly made saver must then find the claim where it
        // was moved to.
        Assert.Equal(isClaimed, PassDataSaver.Instance.IsClaimed(Key));
        Assert.False(DataSaveManager.Instance.HasProperty(Key));
        Assert.Equal(isClaimed, new PassDataSaver().IsClaimed(Key));
    }
}
