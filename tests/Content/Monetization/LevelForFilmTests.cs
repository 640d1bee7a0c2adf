/*
 * Follows a player without enough coins who takes a weapon level for a film. Both upgrade buttons
 * offer one, a click plays it, and CloseAtTheEndAsync closes it once it is over. Then the level,
 * the rest before the next film and the return to paying are checked, and at last the logs that
 * were collected when the game ended.
 */
using Device;
using Torvik.Content.Economy;
using Torvik.Content.Shop.Tests;
using Torvik.Content.Town;
using Torvik.Shop;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class LevelForFilmTests
{
    [Fact]
    public void APlayerWhoCantPayGetsOneLevelADayForAFilmAndReportsSayOfWhat()
    {
        var reports = "";
        // The game has its own block because the logs are read in its Ended handler, and the
        // checks below need them.
        using (var game = new TestGame())
        {
            DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
            Handset.Current.Privacy.AllowAll();
            Handset.Current.AdDisplay.Creatives = ["goose"];
            Handset.Current.AdDisplay.Opened += showing => CloseAtTheEndAsync(showing).Forget();
            Handset.Current.Mediation.Settings = new AdSettings { FillChance = 1 };
            // The studio's own film might be ready sooner, and is reported in another way.
            Handset.Current.Promotion.Settings = new PromotionSettings { IsAway = true };
            StoreGame.Start(game);
            game.WaitFor(static () => Advertisements.WeaponLevel.IsAvailable, limit: 10);
            game.Add(UpgradeCard.Build(Upgrades.Weapon, "weapon_effect", out var button));
            game.Add(UpgradeCard.Build(Upgrades.Pickaxe, "pickaxe_effect", out var other));
            Assert.Equal((UpgradeButton.Look.ForAd, UpgradeButton.Look.ForAd), (button.CurrentLook, other.CurrentLook));

            button.Click();
            game.RunFor(25);
            Assert.Equal((2, UpgradeButton.Look.Disabled), (Upgrades.Weapon.Level, button.CurrentLook));
            // The film was for the weapon, yet the pickaxe has no offer left either: one film puts
            // both to rest.
            Assert.Equal(UpgradeButton.Look.Disabled, other.CurrentLook);

            // The rest lasts 20 hours, and the range allows for 0.1 hours, or 6 minutes, gone
            // since it began.
            Assert.InRange(Advertisements.PickaxeLevel.Rest!.Remaining.TotalHours, 19.9, 20);
            Advertisements.PickaxeLevel.Rest.ResetTimer();
            Assert.True(Advertisements.PickaxeLevel.IsAvailable);
            Currencies.Coins.Add(Upgrades.Weapon.Price);
            Assert.Equal(UpgradeButton.Look.Affordable, button.CurrentLook);

            // Looked up while the game still runs, since the handler is called at its end.
            var folder = Application.Folders.Persistent;
            game.Game.Ended += () =>
                reports = string.Concat(Directory.GetFiles(folder, "*.log").Select(File.ReadAllText));
        }

        foreach (var line in (string[])["rewarded_started_upgrade_2", "rewarded_completed_upgrade_2", "for=weapon 1"])
            Assert.Contains(line, reports);
    }

    private static async Task CloseAtTheEndAsync(AdShowing showing)
    {
        // A film closed before it is over would bring no level.
        await Frames.Until(() => showing.IsOver);
        showing.Close();
    }
}
