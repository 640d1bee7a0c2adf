/*
 * Checks buttons and calls that offer something for a rewarded film. The first test turns the
 * supply of films on and off through FillChance and the show conditions and watches two kinds of
 * button follow. The second refuses a film and looks at the reward noted for analytics, and the
 * third clicks through a counter that pays after several films.
 */
using Device;
using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Shop.Tests;
using Torvik.Content.Town;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class FilmButtonTests
{
    [Fact]
    public void ButtonsThatHadNoFilmWakeUpWhenOneComesAndSleepAgain()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        Handset.Current.Privacy.AllowAll();
        Handset.Current.AdDisplay.Creatives = ["goose"];
        Handset.Current.Mediation.Settings = new AdSettings { FillChance = 0 };
        // With the studio's own film away, a FillChance of 0 leaves nothing at all to show.
        Handset.Current.Promotion.Settings = new PromotionSettings { IsAway = true };
        StoreGame.Start(game);
        var (button, label) = (new Button(), new Label());
        var film = new AdButton { VideoConfig = Advertisements.Tea, Label = label };
        game.Add(new GameObject("Tea") { label, button, film });
        game.Add(UpgradeCard.Build(Upgrades.Pickaxe, "pickaxe_effect", out var upgrade));
        game.RunFor(5);
        Assert.Equal((false, UpgradeButton.Look.Disabled), (button.IsInteractable, upgrade.CurrentLook));

        Handset.Current.Mediation.Settings = new AdSettings { FillChance = 1 };
        // Both are awaited together, since the two buttons need not wake in the same frame.
        game.WaitFor(() => button.IsInteractable && upgrade.CurrentLook == UpgradeButton.Look.ForAd, limit: 200);

        // As in a fight, no advertisement may be shown.
        AdsConfig.Instance.ShowAdConditions = [new GenericCondition()];
        // A new GenericCondition is not met until SetMetStatus(true) is called, and one step must
        // be enough for the button to notice.
        game.Step();
        Assert.False(button.IsInteractable);
    }

    [Fact]
    public void WhatAFilmWouldHaveBroughtIsNotPromisedByTheNextOne()
    {
        using var game = new TestGame();
        var bought = new GenericCondition();
        bought.SetMetStatus(true);
        AdsConfig.Instance.NoAdsCondition = bought;
        AdsAnalytics.Reward.SetReward(Currencies.Coins.Id, 800);
        // As NoAdsCondition is met, a popup comes up, and its NoButton is the refusal. The 800
        // coins noted above must not outlive it.
        Advertisements.SellBackpack.Show(null, static () => { }, static () => { });
        game.RunFor(1);
        GenericPopup.Instance!.NoButton.Click();

        Assert.Equal(("no_reward", 0), AdsAnalytics.Reward.Current);
    }

    [Fact]
    public void AButtonForSeveralFilmsTellsHowManyWereSeenAndBeginsAnew()
    {
        using var game = new TestGame();
        var (button, label, gained) = (new Button(), new Label(), 0);
        game.Add(
            new GameObject("Hat")
            {
                label,
                button,
                new RewardedAdCounterButton
                {
                    VideoConfig = new RewardedAdCounter
                    {
                        Id = "hat_films",
                        RewardedAd = new Film(),
                        Capacity = 2,
                    },
                    Label = label,
                    OnSuccess = { () => gained++ },
                },
            }
        );
        var told = new List<string>();
        for (var film = 0; film < 3; film++)
        {
            button.Click();
            // Keeps the last word of the label, which is the count, and the prizes so far. With a
            // capacity of 2 the first click gives "1/2 0", the second pays and starts again with
            // "0/2 1", and the third gives "1/2 1".
            told.Add($"{label.Text.Split(' ')[^1]} {gained}");
        }
        Assert.Equal(["1/2 0", "0/2 1", "1/2 1"], told);
    }
}
