using Device;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Shop.Tests;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Monetization;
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
        Handset.Current.Promotion.Settings = new PromotionSettings { IsAway = true };
        StoreGame.Start(game);
        var (button, label) = (new Button(), new Label());
        var film = new AdButton { VideoConfig = Advertisements.Tea, Label = label };
        game.Add(new GameObject("Tea") { label, button, film });
        game.Add(UpgradeCard.Build(Upgrades.Pickaxe, "pickaxe_effect", out var upgrade));
        game.RunFor(5);
        Assert.Equal((false, UpgradeButton.Look.Disabled), (button.IsInteractable, upgrade.CurrentLook));

        Handset.Current.Mediation.Settings = new AdSettings { FillChance = 1 };
        game.WaitFor(() => button.IsInteractable && upgrade.CurrentLook == UpgradeButton.Look.ForAd, limit: 200);

        // A fight begins.
        AdsConfig.Instance.ShowAdConditions = [new GenericCondition()];
        game.Step();
        Assert.False(button.IsInteractable);
    }
}
