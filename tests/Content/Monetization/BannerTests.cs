/*
 * Checks when the banner gives way and that its close button keeps clear of the backpack view. The
 * first two tests put a Cinema into AdsConfig before they add the banner layer, then lead the game
 * through chests, a fight or the shop and read HasBanner, which follows the last show or hide
 * call. The third needs no network and compares screen positions after one second of layout.
 */
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Content.Luck;
using Torvik.Content.Shop;
using Torvik.Content.Shop.Tests;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Luck;
using Torvik.Monetization;
using Torvik.Multiplayer;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class BannerTests
{
    [Fact]
    public void TheBannerMakesRoomForAChestAndAFightAndComesBackAfterwards()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["BANNER_FIRST_SESSION"] = "true" };
        var cinema = new Cinema();
        (AdsConfig.Instance.ShowAdConditions, AdsConfig.Instance.AdsSDK) = ([new PeaceCondition()], cinema);
        AdsConfig.Instance.InterruptConditions = [];
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(DrainsFloor.DrainsCave());
        game.Add(Players.Player());
        var chests = game.Add(Chests.Window()).Need<ChestPanel>();
        game.Add(AdLayer.Banner());
        game.RunFor(.4f);
        Assert.True(cinema.HasBanner);

        chests.Show(game.Game.Scenes.Find<AdsChest>()!);
        // No frame runs between Show and this check, so the banner has to go within the call
        // itself. The same holds for its return after Leave.
        Assert.False(cinema.HasBanner);
        chests.Page.Wish(ChestWish.Leave);
        Assert.True(cinema.HasBanner);

        var player = PlayerFacade.Instance!;
        // Zones with ManualSpawn are passed over, because the test only warps the player there and
        // waits for the fight to begin.
        var camp = game.Game.Scenes.FindAll<CombatZone>().First(static one => !one.ManualSpawn);
        // Otherwise the player's death could end the fight before the enemies are beaten.
        player.Hittable.SetInvincibility(true);
        player.Warp(camp.Transform.Position);
        game.WaitFor(() => player.IsInCombat);
        Assert.False(cinema.HasBanner);

        // Kills on every poll instead of once, so enemies that appear later are caught, too, until
        // the zone is completed.
        game.WaitFor(() =>
        {
            foreach (var enemy in game.Game.Scenes.FindAll<Enemy>())
                enemy.Health.Kill();
            return camp.IsCompleted && !player.IsInCombat;
        });
        game.WaitFor(() => cinema.HasBanner, limit: 8);
    }

    [Fact]
    public void APlayerWhoLosesHisPeaceInTheShopReadsOnWithoutABanner()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["BANNER_FIRST_SESSION"] = "true" };
        StoreGame.Start(game);
        var cinema = new Cinema();
        (AdsConfig.Instance.ShowAdConditions, AdsConfig.Instance.AdsSDK) = ([], cinema);
        AdsConfig.Instance.InterruptConditions = [];
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(AdLayer.Banner());
        game.RunFor(1);
        Assert.True(cinema.HasBanner);
        ShopProducts.PeaceAndQuiet.Buy();
        game.RunFor(2);
        Assert.False(cinema.HasBanner);

        // The shop has to be open before the purchase is given back, as the case is about losing
        // it while reading there.
        ScreenStates.GemShop.ChangeAndRegister();
        PurchasingController.Instance.GiveBack(ShopProducts.PeaceAndQuiet);
        game.RunFor(2);
        // The purchase no longer counts, yet the banner stays away until the screen changes back
        // to Gameplay.
        Assert.Equal((false, false), (ShopProducts.IsQuiet.IsMet, cinema.HasBanner));

        ScreenStates.Gameplay.ChangeAndRegister();
        Assert.True(cinema.HasBanner);
    }

    [Theory]
    [InlineData(600, 1000)]
    [InlineData(900, 900)]
    [InlineData(850, 720)]
    public void ItsButtonDoesNotCoverWhatTheBackpackTells(int width, int height)
    {
        using var game = new TestGame();
        Display.Current.Pixels = new(width, height);
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        var backpack = game.Add(GameHud.Hud()).GetInChildren<BackpackFillView>()!.GameObject.Rect;
        var button = game.Add(AdLayer.Banner()).GetInChildren<BannerView>()!.CloseButton.Rect;
        game.RunFor(1);

        // Offsets are measured from the pivot: with a pivot of 0.5 and a width of 100, the right
        // edge lies at +50 and the left edge at -50. The button's right edge must be at 1 or more
        // and not beyond the backpack's left edge.
        var right = button.ToScreen((Vector2.One - button.Pivot) * button.Size).X;
        Assert.InRange(right, 1, backpack.ToScreen(-backpack.Pivot * backpack.Size).X);
    }
}
